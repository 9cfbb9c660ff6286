#include "game/app/developer/Stage.h"

#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/developer/WindowSample.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/app/windows/Veil.h"

// Waits for a change of scene that has begun, or the new scene would lie over what is opened.
static void WaitForScene(World& world) {
    const std::string cover = GetTemplateName(SceneType::level_Loading);
    for (int tick = 0; tick < 600 && world.GetScenes().Get(cover); ++tick) world.Tick();
}

// A window opens in the present scene, while a scene replaces it. That of a level begins with the one that the player
// has reached.
std::string OpenTemplate(World& world, const std::string& name) {
    const Template* const found = Template::Get(name);
    if (!found) return "there is no template " + name;
    if (world.IsStandingStill()) RemovePanels(world); // below an advert it would never come
    WaitForScene(world);
    // Offers ask where the player is, and tell the store.
    for (const SceneType scene : {SceneType::level_Main, SceneType::level_GamePlay})
        if (name == GetTemplateName(scene)) LevelManager::SetToScene(scene);
    if (name == GetTemplateName(SceneType::level_GamePlay)) CurrentLevel::mLevelInfo = nullptr;
    if (name.ends_with("Scene")) return world.GetScenes().Load(name), "";
    PanelHelper* const panels = PanelHelper::GetInstance();
    if (!panels) return "one scene just makes way for another";
    const auto sample = WindowSample::GetAll().find(name);
    panels->OpenWindow(found, [&](Object& opened) {
        if (sample != WindowSample::GetAll().end()) sample->second(opened);
    });
    return PanelHelper::IsShown(name) ? "" : name + " can't be shown";
}

void HidePopupsBut(const Object* shown) {
    const Object& windows = PanelHelper::GetInstance()->GetObject();
    std::vector<Object*> popups; // their order may change while they go
    for (const auto& window : windows.GetChildren()) {
        const BaseWindow* const base = window->Get<BaseWindow>();
        if (window.get() != shown && (!base || base->GetLayer() == WindowLayer::Popup)) popups.push_back(window.get());
    }
    for (Object* const popup : popups) popup->SetActive(false);
    Veil::Lift(); // nor does any darkness stay
}

bool RemovePanels(World& world) {
    std::vector<Object*> panels;
    world.GetRoot().ForEach([&](Object& object) {
        if (object.name.starts_with("Local") && object.name.ends_with("Panel")) panels.push_back(&object);
    });
    for (Object* const panel : panels) panel->Destroy();
    return !panels.empty();
}

// Afterwards only what belongs to the scene stays open, since others may need it.
bool Stage(World& world, const std::string& name, const std::function<void(Object&)>& look) {
    HidePopupsBut(nullptr);
    const bool isOfScene = PanelHelper::IsShown(name);
    if (!OpenTemplate(world, name).empty()) return false;
    for (int tick = 0; tick < 90; ++tick) { // until it stands
        world.Tick();
        if (world.IsStandingStill()) RemovePanels(world);
    }
    Object* const window = PanelHelper::GetInstance()->GetWindow(name);
    HidePopupsBut(window); // where one was hidden, another may have come
    if (!window) return false;
    look(*window);
    if (!isOfScene) window->Destroy();
    return true;
}
