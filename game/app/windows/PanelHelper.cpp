#include "game/app/windows/PanelHelper.h"

#include "engine/base/Log.h"
#include "engine/picture/Canvas.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/GameLog.h"
#include "game/app/loading/LoadingWindow.h"
#include "game/app/windows/BaseWindow.h"

#include <algorithm>
#include <ranges>

COMPONENT(PanelHelper);

void PanelHelper::OnCreated() {
    sInstance = this;
    GetWorld().GetInput().onKey = {this, &PanelHelper::OnBackKey};
}

void PanelHelper::OpenWindow(const Template* window, const std::function<void(Object&)>& onOpened) {
    Ref<Object>& opened = mWindows[window->GetName()];
    if (!opened && (opened = window->Make(GetObject()))) {
        opened->SetAnchors({0, 0}, {1, 1});
        opened->SetEdges({});
        opened->GetOrAdd<Canvas>(); // no effect of a window below shines through
    }
    if (!opened) return;
    const BaseWindow* const base = opened->Get<BaseWindow>();
    if (!opened->IsActive() && base && !base->CanOpen()) return LogError("{} can't be opened here", window->GetName());
    if (GetTop() != opened) { // the lives lead to the shop, and the shop to the lives
        Raise(*opened);
        opened->Renew();
    }
    opened->SetActive(true);
    if (opened) onOpened(*opened);
}

static WindowLayer GetLayer(const Object& window) {
    const BaseWindow* const base = window.Get<BaseWindow>();
    return base ? base->GetLayer() : WindowLayer::Popup;
}

void PanelHelper::Raise(Object& window) {
    window.SetIndex(0);
    const auto& windows = GetObject().GetChildren();
    const auto isAbove = [&](const auto& other) { return GetLayer(*other) > GetLayer(window); };
    const auto last = std::find_if_not(windows.rbegin(), windows.rend(), isAbove);
    window.SetIndex(int(windows.rend() - last) - 1);
}

// The topmost window with an action for the back key answers.
void PanelHelper::OnBackKey(const KeyEvent& event) {
    if (event.key != Key::Back || LoadingWindow::HidesScreen()) return;
    for (const auto& object : std::views::reverse(GetObject().GetChildren())) {
        const BaseWindow* const window = object->Get<BaseWindow>();
        if (window && object->IsActive() && window->mAc_ESC) return window->OnEscape();
    }
}

Object* PanelHelper::GetTop() const {
    const auto& windows = GetObject().GetChildren();
    const auto takesKeys = [](const auto& window) { return window->IsActive() && !IsPassing(GetLayer(*window)); };
    const auto top = std::find_if(windows.rbegin(), windows.rend(), takesKeys);
    return top == windows.rend() ? nullptr : top->get();
}

void PanelHelper::CloseWindow(const std::string& name) {
    if (Object* window = GetWindow(name)) window->SetActive(false);
}

void PanelHelper::DestroyWindow(const std::string& name) {
    if (Object* window = GetWindow(name)) window->Destroy();
}

Object* PanelHelper::GetWindow(const std::string& name) const {
    const auto found = mWindows.find(name);
    return found == mWindows.end() ? nullptr : found->second.Get();
}

void PanelHelper::Open(const std::string& name, const std::function<void(Object&)>& onOpened) {
    const Template* const window = Template::Get(name);
    if (!window) return GameLog::LogWarning("there is no window {}", name);
    if (sInstance) sInstance->OpenWindow(window, onOpened);
}

bool PanelHelper::TryOpen(const std::string& name, const std::function<void(Object&)>& onOpened) {
    bool isOpen = false;
    Open(name, [&](Object& window) {
        isOpen = true;
        onOpened(window);
    });
    return isOpen;
}

void PanelHelper::Close(const std::string& name) {
    if (sInstance) sInstance->CloseWindow(name);
}

bool PanelHelper::IsOnTop(const Object& window) { return sInstance && sInstance->GetTop() == &window; }

Object* PanelHelper::FindShown(const std::string& name) {
    Object* const window = sInstance ? sInstance->GetWindow(name) : nullptr;
    return window && window->IsShown() ? window : nullptr;
}
