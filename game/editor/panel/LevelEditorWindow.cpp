// The level takes each number as it was typed. Only saving insists on what a game needs.
#include "game/editor/panel/LevelEditorWindow.h"

#include "engine/base/Strings.h"
#include "engine/scene/World.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/panel/EditorNumber.h"
#include "game/editor/tools/DifficultyReviseTable.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/minigames/SmallGameManager.h"

#include <algorithm>

COMPONENT(LevelEditorWindow);

static LevelEditorManager& GetEditor() { return *LevelEditorManager::GetInstance(); }
static EditorLevelInfo& GetLevel() { return GetEditor().mEditorLevelInfo; }

static void WarnOf(const char* what, int value) {
    if (value <= 0) SimpleInfoTipWindow::Open(what + std::to_string(value));
}

void LevelEditorWindow::OnStarted() {
    if (!LevelEditorManager::GetInstance()) return; // there is nothing to edit
    ListenToFields();
    ListenToButtons();
    ListenToSpace();
    mSliderCameraPos->onChanged = {this, [](float value) { GetEditor().SetCameraScroll(value); }};
    mSliderCameraSize->onChanged = {this, [](float value) { GetEditor().SetCameraSize(value); }};
    mSliderCameraSize->SetValue(0);
    for (int i = 0; i < int(mTargetElementList.size()); ++i) mTargetElementList[std::size_t(i)]->Init(i);
    Refresh();
}

void LevelEditorWindow::ListenToFields() {
    const auto listen = [this](InputField* field, auto take) {
        EditorNumber::OnEnded(field, this, [this, take](int value) {
            take(value);
            GetEditor().OnEdited(); // groups decide what stays
            Refresh();
        });
    };
    listen(mInputField_MaxScore, [](int value) {
        GetLevel().mTotalScore = value;
        WarnOf("总分：", value);
    });
    listen(mInputField_TimeBomb, [](int value) {
        GetLevel().mTimeBomb = std::uint8_t(std::clamp(value, 0, 255));
        WarnOf("定时炸弹：", value);
    });
    listen(mInputField_Moves, [](int value) {
        GetLevel().mMoves = std::clamp(value, 0, 99);
        WarnOf("步数：", value);
    });
    listen(mInputField_DropGroup, [](int value) { GetLevel().mDropGroups = std::max(value, 0); });
    listen(mInputField_ScrollGroup, [](int value) { GetLevel().mScrollGroups = std::max(value, 0); });
    mInputField_ID->onEnded = {this, &LevelEditorWindow::OpenTyped};
}

// The number of the edited file: "31", or "31_5" for players who have failed five times.
static std::string GetNumber() {
    const int fails = LevelEditorManager::mFailNum;
    return std::to_string(GetLevel().mId) + (fails == 0 ? "" : "_" + std::to_string(fails));
}

// Opens the level whose number was typed. Unless that has changed, what isn't saved yet stays.
void LevelEditorWindow::OpenTyped(const std::string& text) {
    if (text.empty() || text == GetNumber()) return Refresh();
    std::vector<std::string_view> parts = Split(std::string_view(text), '_');
    std::erase(parts, "");
    const int id = parts.empty() ? 0 : ParseInt(parts[0]).value_or(0);
    const int fails = parts.size() < 2 ? 0 : ParseInt(parts[1]).value_or(0);
    if (id <= 0) SimpleInfoTipWindow::Open("关卡id 必须大于 0");
    else GetEditor().OpenLevel(id, std::max(fails, 0));
    Refresh();
}

void LevelEditorWindow::ListenToButtons() {
    const auto listen = [this](Object* button, auto act) {
        OnClick(button, {this, [this, act] {
                             act();
                             Refresh();
                         }});
    };
    const auto opens = [](const char* window) { return [window] { PanelHelper::Open(window); }; };
    listen(mButtonLoad, [] { GetEditor().OpenLevel(std::max(GetLevel().mId, 1), LevelEditorManager::mFailNum); });
    listen(mButtonSave, [] { GetEditor().SaveLevelFile(GetEditor().GetFileName()); });
    listen(mButtonLast, [] { GetEditor().OpenLevel(std::max(GetLevel().mId - 1, 1), 0); });
    listen(mButtonNext, [] { GetEditor().OpenLevel(GetLevel().mId + 1, 0); });
    listen(mButtonHard, [] { ProgressManager::GetInstance().CycleLevelHardness(GetLevel().mId - 1); });
    listen(mButtonCheckTarget, [] { GetEditor().RecountTargets(); });
    listen(mButtonShowXY, [] {
        GetLevel().mShowXY = !GetLevel().mShowXY;
        GetEditor().OnEdited();
    });
    listen(mButtonGuide, opens("EditorGuideWindow"));
    listen(mButtonDifficultyRevise, opens("EditorDifficultyReviseWindow"));
    listen(mButtonDropWeight, opens("EditorDropWindow"));
    listen(mButton_Lv_Convert, opens("EditorConvertWindow"));
    listen(mButtonMap, opens("ZazeMapEditor"));
    OnClick(mButtonPlay, {this, &LevelEditorWindow::Play});
    OnClick(mButtonScreenShot, {this, opens("EditorScreenshotWindow")}); // a refresh would tell of its first picture
    OnClick(mButtonExit, {this, [] {
                              LevelEditorManager::mFailNum = 0;
                              LevelManager::SwitchScene(SceneType::level_Editor, SceneType::level_Main);
                          }});
}

// The space bar is for the panel, unless somebody types a text. All other keys go on to the windows.
void LevelEditorWindow::ListenToSpace() {
    Callback<const KeyEvent&>& onKey = GetWorld().GetInput().onKey;
    onKey = {this, [this, onWindows = onKey](const KeyEvent& event) {
                 if (event.key != Key::Space || PanelHelper::IsShown("ZazeMapEditor")) return onWindows(event);
                 mTopGroup->SetActive(!mTopGroup->IsActive());
                 if (Object* const palette = PanelHelper::GetInstance()->GetWindow("CardSelectWindow"))
                     palette->SetActive(mTopGroup->IsActive());
             }};
}

// A level of the map is tried as somebody meets it who has failed as often as the edited file says.
static LevelInfo* PrepareLevel(int index) {
    ProgressManager& progress = ProgressManager::GetInstance();
    LevelInfo* const level = progress.GetLevel(index);
    if (!level) return nullptr;
    DifficultyReviseTable::GetInstance().Load();
    DifficultyReviseTable::GetInstance().Save();
    progress.SetFailCount(index, LevelEditorManager::mFailNum);
    progress.LoadDifficultyRevisions();
    CurrentLevel::StandOnMap(index);
    return level;
}

// Levels of events, and those that the game doesn't know yet, are tried without counting for an event or for progress.
static LevelInfo* PrepareTrial(int id) {
    static LevelInfo level;
    level = LevelInfo();
    level.mIndex = id - 1;
    level.mLevelText = std::to_string(id);
    level.mFailCount = LevelEditorManager::mFailNum;
    level.mFileName = LevelFiles::GetLevelName(id);
    if (!LevelFolder::IsOfEvent(id)) level.mGuideFileName = LevelFiles::GetGuideName(id);
    if (LevelEditorManager::mFailNum > 0) level.mVariantThresholds = {LevelEditorManager::mFailNum};
    level.mSeries = "LevelEditor";
    return &level;
}

// The game plays the file, so changes that weren't saved are missing.
void LevelEditorWindow::Play() {
    const int id = GetLevel().mId;
    const std::string file = LevelFiles::GetLevelName(id);
    if (!std::filesystem::exists(LevelFolder::GetPath(GetEditor().GetFileName())))
        return SimpleInfoTipWindow::Open("请先保存关卡：" + GetEditor().GetFileName());
    LevelInfo* level = PrepareLevel(id - 1);
    if (!level) level = GoldLevelManager::GetInstance().FindByFile(file);
    if (!level) level = SmallGameManager::GetInstance().ChooseByFile(file);
    CurrentLevel::mLevelInfo = level ? level : PrepareTrial(id);
    GetEditor().KeepForReturn();
    LevelManager::SwitchScene(SceneType::level_Editor, SceneType::level_GamePlay);
}

void LevelEditorWindow::SetTargetKind(int slot, const EditorTargetInfo& chosen) {
    std::vector<EditorTargetInfo>& targets = GetLevel().mTargets;
    const auto isSame = [&](const EditorTargetInfo& target) {
        return target.mItemType == chosen.mItemType && target.mColor == chosen.mColor;
    };
    if (chosen.mItemType != EItemType::none && std::ranges::any_of(targets, isSame)) {
        SimpleInfoTipWindow::Open("游戏目标重复，本次操作无效");
    } else {
        EditorTargetInfo& target = targets[std::size_t(slot)];
        target.mItemType = chosen.mItemType;
        target.mColor = chosen.mColor;
    }
    RefreshLists();
}

void LevelEditorWindow::SetTargetCount(int slot, int count) {
    GetLevel().mTargets[std::size_t(slot)].mCount = count;
    WarnOf("关卡目标数量：", count);
    RefreshLists();
}

void LevelEditorWindow::Refresh() {
    const EditorLevelInfo& level = GetLevel();
    mInputField_MaxScore->text = std::to_string(level.mTotalScore);
    mInputField_TimeBomb->text = std::to_string(level.mTimeBomb);
    mInputField_Moves->text = std::to_string(level.mMoves);
    mInputField_DropGroup->text = std::to_string(level.mDropGroups);
    mInputField_ScrollGroup->text = std::to_string(level.mScrollGroups);
    mInputField_ID->text = GetNumber();

    const bool scrolls = level.mDropGroups > 0 || level.mScrollGroups > 0;
    mSliderCameraPos->GetObject().SetActive(scrolls);
    const float scroll = GetEditor().GetCameraScroll();
    mSliderCameraPos->SetValue(scroll);
    if (scrolls) GetEditor().SetCameraScroll(scroll); // there may be fewer groups now
    else GetEditor().CenterCamera();

    mButtonGuide->Find("sign")->SetActive(
        std::filesystem::exists(LevelFolder::GetPath(LevelFiles::GetGuideName(level.mId))));
    mButtonDifficultyRevise->Find("sign")->SetActive(DifficultyReviseTable::GetInstance().HasVariants(level.mId));
    RefreshLists();
    RefreshHardness();
}

void LevelEditorWindow::RefreshLists() {
    const EditorLevelInfo& level = GetLevel();
    for (std::size_t i = 0; i < mTargetElementList.size(); ++i)
        if (i < level.mTargets.size()) mTargetElementList[i]->Refresh(level.mTargets[i]);
    const std::vector<DropInfo> drops = GetEditor().GetActiveDrops();
    for (std::size_t i = 0; i < mDropElementList.size(); ++i) {
        mDropElementList[i]->GetObject().SetActive(i < drops.size());
        if (i < drops.size()) mDropElementList[i]->Refresh(drops[i]);
    }
}

void LevelEditorWindow::RefreshHardness() {
    constexpr const char* names[] = {"<color=#ffffffff>普通关卡</color>", "<color=#ffff00ff>困难关卡</color>",
                                     "<color=#ff0000ff>非常困难</color>"};
    const LevelInfo* const info = ProgressManager::GetInstance().GetLevel(GetLevel().mId - 1);
    mButtonHard->Find("Text")->Get<Text>()->text = names[info ? int(info->mDifficulty) : 0];
}
