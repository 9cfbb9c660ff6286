// Opens and closes the windows of a scene. A window is made at its first opening, and afterwards only shown and hidden.
//
//     PanelHelper::Open("BuyLiveWindow");
//     PanelHelper::Open("QuitConfirmWindow", [](Object& window) { window.Get<QuitConfirmWindow>()->SetQuitAction(…); });
#pragma once

#include "engine/scene/Component.h"

#include <functional>
#include <map>
#include <string>

class Template;

class PanelHelper : public Component {
public:
    static PanelHelper* GetInstance() { return sInstance; }

    // The callback gets the window when it is shown, but not yet started: time to hand it its parameters.
    void OpenWindow(
        const Template* window, const std::function<void(Object&)>& onOpened = [](Object&) {});
    void CloseWindow(const std::string& name);
    void DestroyWindow(const std::string& name);
    Object* GetWindow(const std::string& name) const;
    Object* GetTop() const; // of those that can be tapped

    // The same by name, and from anywhere. Without a scene nothing happens.
    static void Open(
        const std::string& name, const std::function<void(Object&)>& onOpened = [](Object&) {});
    // For callers that have to go on without the window: false when there is none.
    static bool TryOpen(
        const std::string& name, const std::function<void(Object&)>& onOpened = [](Object&) {});
    static void Close(const std::string& name);
    static Object* FindShown(const std::string& name); // none while it is hidden
    static bool IsShown(const std::string& name) { return FindShown(name); }
    static bool IsOnTop(const Object& window);

private:
    void OnCreated() override;
    void OnBackKey(const KeyEvent& event);
    void Raise(Object& window);

    // While scenes overlap, this belongs to the new one.
    static inline Ref<PanelHelper> sInstance;

    std::map<std::string, Ref<Object>> mWindows;
};
