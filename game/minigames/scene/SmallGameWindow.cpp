// The buttons that every small game has: to begin again, and to leave.
#include "engine/scene/Part.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/BaseWindow.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

class SmallGameWindow : public BaseWindow {
    PART(Object, mButtonReset);
    PART(Object, mButtonExit);

    void OnStarted() override {
        OnClick(mButtonExit, {this, &SmallGameWindow::Exit});
        OnClick(mButtonReset, {this, [] {
                                   if (auto* const stories = SmallGameRunningManager::GetInstance()) stories->Restart();
                               }});
        for (Object* const button : {mButtonReset.Get(), mButtonExit.Get()})
            button->position.y -= SafeAreaManager::GetTopInset();
    }

    void Exit() {
        if (auto* const stories = SmallGameRunningManager::GetInstance()) stories->End();
        LevelManager::SwitchScene(SceneType::level_SmallGame, SceneType::level_Main);
    }
};
COMPONENT(SmallGameWindow);
