// Takes a picture of each level for designers, as players see it: on the real board with its display.
#include "game/app/GameLog.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/play/GameWindow.h"

#include <filesystem>
#include <utility>

void GameWindow::StartScreenshots(const std::function<bool(const std::string& file)>& savePicture) {
    StopRoutines();
    if (EditorModeSwitch::IsEditorMode) TakeScreenshots(savePicture);
}

Routine GameWindow::TakeScreenshots(std::function<bool(const std::string& file)> savePicture) {
    const std::filesystem::path project = std::filesystem::path(EditorModeSwitch::dataPath).parent_path();
    if (!std::exchange(CurrentLevel::mScreenshotRun, true)) mLevelBeforeShots = GamePlay::mLevelInfo;
    for (int index = 0; LevelInfo* const level = ProgressManager::GetInstance().GetLevel(index); ++index) {
        if (!LevelFiles::Has(level->mFileName)) {
            GameLog::Log("仅在编辑器上输出，屏幕截图，文件不存在：{}", level->mFileName);
            continue;
        }
        co_await Seconds(0.2f);
        GamePlay::mLevelInfo = level;
        GamePlay::GetInstance()->ClearBoard();
        GamePlay::GetInstance()->StartLevel(false);
        co_await Seconds(0.5f);
        while (!PanelHelper::IsOnTop(GetObject())) co_await NextTick; // the pause window would be on it
        savePicture((project / "ScreenshotPicture" / (level->mFileName + ".png")).string());
        co_await NextTick;
    }
    EndScreenshots();
    GameLog::Log("仅在编辑器上输出，屏幕截图结束");
    GamePlay::GetInstance()->ClearBoard();
    GamePlay::GetInstance()->StartLevel(false);
}

// A designer who leaves in the middle of it wants to go on with the level that he has played.
void GameWindow::EndScreenshots() {
    if (std::exchange(CurrentLevel::mScreenshotRun, false)) GamePlay::mLevelInfo = mLevelBeforeShots;
}
