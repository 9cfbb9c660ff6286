// What windows have in common: a layer, and an action for the back key when they want one.
#pragma once

#include "engine/scene/Component.h"
#include "game/app/Hook.h"

#include <utility>

// From below to above. Within a layer, the window that was opened last lies on top.
enum class WindowLayer {
    Display, // what belongs to the screen itself, such as the display of a level
    Flights, // passes below all that opens, such as pieces on their way to the display
    Popup,
    Cover,   // hides everything while something loads or is being asked
    Overlay, // flights, toasts
};

// Some windows make no sense everywhere: needs="level" in a template opens it only there.
enum class WindowPlace { Level, Map, Editor, Anywhere };
inline Hook<bool(WindowPlace)> isAt;

// Whether windows of this layer have nothing to tap, and nothing for the back key to close.
inline bool IsPassing(WindowLayer layer) { return layer == WindowLayer::Flights || layer == WindowLayer::Overlay; }

class BaseWindow : public Component {
public:
    Callback<Object*> mAc_ESC;

    void OnEscape() const { mAc_ESC(nullptr); }

    WindowLayer GetLayer() const { return mLayer; }

    bool CanOpen() const; // here

    // Called once, when the window has closed or done its work: there, whoever opened it goes on.
    void SetOnClosed(Callback<> closed) { mOnClosed = std::move(closed); }
    bool IsAwaited() const { return bool(mOnClosed); } // somebody goes on only when this window has called back
    Callback<> TakeOnClosed() { return std::exchange(mOnClosed, {}); } // for what is shown in its place

protected:
    Callback<> mOnClosed;

    void Read(Element& element) override; // layer="popup"

private:
    WindowLayer mLayer = WindowLayer::Popup;
    WindowPlace mNeeds = WindowPlace::Anywhere;
};
