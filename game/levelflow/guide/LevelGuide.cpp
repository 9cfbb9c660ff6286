#include "game/levelflow/guide/LevelGuide.h"

#include "engine/base/Log.h"
#include "engine/device/Store.h"
#include "game/app/GameLog.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GameStatus.h"
#include "game/board/Outside.h"
#include "game/board/level/GuideInfo.h"
#include "game/levelflow/guide/GuideWindow.h"

#include <algorithm>

static const Handler teaching(onFirstTurn, LevelGuide::ShowLevelGuide);
static const Handler goingOn(onMoveMade, LevelGuide::GuideNext);

// A lesson is about the pieces of the level that `isAbout` chooses, and then about some fixed cells.
struct Lesson {
    int level; // an index
    const char* window;
    bool (*isAbout)(const LevelFileCell& cell);
    std::vector<CellPos> cells;
};

static bool IsNone(const LevelFileCell&) { return false; }
template <EItemType... kinds>
static bool IsAny(const LevelFileCell& cell) {
    return ((cell.GetItemType() == kinds) || ...);
}
static bool IsBubble(const LevelFileCell& cell) { return cell.mBubble != 0; }

static const Lesson lessons[] = {
    {0, "Guide_1_Window", IsNone, {{50, 84}, {50, 85}}},
    {1, "Guide_2_Window", IsNone, {{49, 48}, {49, 49}, {50, 48}, {50, 49}, {51, 48}}},
    {2, "Guide_3_Window", IsNone, {{49, 49}, {49, 50}, {50, 48}, {50, 49}, {50, 50}, {51, 49}, {51, 50}}},
    {3,
     "Guide_4_Window",
     IsNone,
     {{49, 47}, {49, 48}, {49, 49}, {50, 47}, {50, 48}, {50, 49}, {50, 50}, {51, 47}, {51, 48}, {51, 49}}},
    {4, "Guide_5_Window", IsAny<EItemType::rocket, EItemType::colorBall>, {}},
    {5, "GuideWindow_Balloon", IsAny<EItemType::balloon>, {{49, 85}, {50, 85}, {51, 85}}},
    {8, "GuideWindow_Bear", IsAny<EItemType::bear>, {}},
    {9, "GuideWindow_Hammer", IsNone, {}},
    {12, "GuideWindow_CrossRocket", IsNone, {}},
    {14, "GuideWindow_Bubble", IsBubble, {}},
    {16, "GuideWindow_FerrisWheel", IsNone, {}},
};

// Only levels of the map have lessons. Those of other kinds have numbers, too, which mean something else.
static const Lesson* FindLesson(const LevelInfo& level) {
    const auto found = std::ranges::find(lessons, level.mIndex, &Lesson::level);
    return found == std::end(lessons) || level.mKind != LevelKind::normal ? nullptr : found;
}

bool LevelGuide::HasLesson(int level) { return std::ranges::count(lessons, level, &Lesson::level) > 0; }

void LevelGuide::SetGuideCells(const std::vector<LevelFileCell>& cells) {
    std::vector<CellPos>& chosen = GameStatus::sCurrent.mGuideCells;
    chosen.clear();
    const Lesson* const lesson = CurrentLevel::mLevelInfo ? FindLesson(*CurrentLevel::mLevelInfo) : nullptr;
    if (!lesson) return;
    for (const LevelFileCell& cell : cells)
        if (lesson->isAbout(cell)) chosen.push_back({cell.mX, cell.mY});
    chosen.insert(chosen.end(), lesson->cells.begin(), lesson->cells.end());
}

static constexpr const char* knowsGoldLevels = "has_guide_gold_level";

static bool MayShowFile(const LevelInfo& level) {
    const bool isReached = level.mIndex == GetReachedLevel();
    switch (level.mKind) {
        case LevelKind::time_limited_level: return true;
        case LevelKind::normal: return isReached;
        case LevelKind::gold_level: return isReached && Store::Get().GetInt(knowsGoldLevels) == 0;
        default: return false;
    }
}

bool LevelGuide::WillTeach() {
    if (!CurrentLevel::mLevelInfo) return false;
    const LevelInfo& level = *CurrentLevel::mLevelInfo;
    if (FindLesson(level)) return ProgressManager::GetInstance().IsCurrent(level);
    return MayShowFile(level) && LevelFiles::Has(level.mGuideFileName);
}

static void ShowGuideFromFile() {
    const LevelInfo& level = *CurrentLevel::mLevelInfo;
    if (!MayShowFile(level)) return;
    if (level.mKind == LevelKind::gold_level) Store::Get().SetInt(knowsGoldLevels, 1);
    GameLog::Log("仅在编辑器上输出，关卡引导：{}", level.mGuideFileName);
    if (!LevelFiles::Has(level.mGuideFileName))
        return GameLog::Log("仅在编辑器下输出，文件不存在：{}", level.mGuideFileName);
    const auto bytes = LevelFiles::Read(level.mGuideFileName);
    if (!bytes) return;
    const auto guide = ReadGuideFile(*bytes);
    if (!guide) return LogError("{} is damaged, so it teaches nothing", level.mGuideFileName);
    GameStatus::sCurrent.mGuideCells = guide->mCells;
    const std::string text = guide->mText.GetText(LanguageManager::GetInstance().GetCurrentLanguage());
    const bool isRace = level.mKind == LevelKind::time_limited_level;
    PanelHelper::Open("GuideWindow_Simple", [&](Object& window) { window.Get<GuideWindow>()->ShowText(text, isRace); });
}

// Only the level that the player has just reached teaches.
void LevelGuide::ShowLevelGuide() {
    const LevelInfo& level = *CurrentLevel::mLevelInfo;
    const Lesson* const lesson = FindLesson(level);
    if (!lesson) ShowGuideFromFile();
    else if (ProgressManager::GetInstance().IsCurrent(level)) PanelHelper::Open(lesson->window);
}

void LevelGuide::GuideNext() {
    for (const Lesson& lesson : lessons)
        if (Object* const window = PanelHelper::FindShown(lesson.window)) window->Get<GuideWindow>()->GuideNext();
}
