// Stars, scores and fails are stored as three texts, each with the numbers of all levels.
#include "game/app/levels/ProgressManager.h"

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "game/app/Only.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/LevelTables.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"

#include <algorithm>
#include <optional>
#include <set>

static constexpr std::string_view starsKey = "pimMap_KeyGameProgress";
static constexpr std::string_view scoresKey = "pimMap_KeyLevelScore_ProgressManager";
static constexpr std::string_view failsKey = "pimMap_KeyFailCount";

ProgressManager& ProgressManager::GetInstance() { return Only<ProgressManager>(); }

void ProgressManager::Load() {
    mLevels.assign(LevelCount, {});
    for (int i = 0; i < LevelCount; ++i) {
        mLevels[i].mIndex = i;
        mLevels[i].mLevelText = std::to_string(i + 1);
        mLevels[i].mFileName = LevelFiles::GetLevelName(i + 1);
        mLevels[i].mGuideFileName = LevelFiles::GetGuideName(i + 1);
    }
    LoadDifficultyRevisions();
    LevelTables::ReadHardness(mLevels);
    ReadList(starsKey, &LevelInfo::mStars);
    ReadList(scoresKey, &LevelInfo::mScore);
    ReadList(failsKey, &LevelInfo::mFailCount);
    UpdateCurrentLevel();
    if (EditorModeSwitch::IsEditorMode) LevelTables::CheckFiles(mLevels);
    SendDayEvents();
}

void ProgressManager::LoadDifficultyRevisions() { LevelTables::ReadVariants(mLevels); }

void ProgressManager::CycleLevelHardness(int index) {
    LevelInfo* const level = GetLevel(index);
    if (!level) return;
    const LevelDifficulty before = level->mDifficulty;
    level->mDifficulty = LevelDifficulty((int(before) + 1) % 3);
    if (!LevelTables::WriteHardness(mLevels)) level->mDifficulty = before;
}

void ProgressManager::ReadList(std::string_view key, int LevelInfo::*value) {
    const std::string text = Store::Get().GetString(key);
    const std::vector<std::string_view> entries = Split(text, ',');
    bool isDamaged = false;
    for (std::size_t i = 0; i < std::min(entries.size(), mLevels.size()); ++i) {
        if (entries[i].empty()) continue;
        const auto number = ParseInt(entries[i]);
        isDamaged |= !number;
        mLevels[i].*value = number.value_or(0);
    }
    if (isDamaged) LogError("some numbers stored under {} can't be read and count as 0", key);
}

void ProgressManager::SaveList(std::string_view key, int LevelInfo::*value) const {
    std::string text;
    text.reserve(mLevels.size() * 2);
    for (const LevelInfo& level : mLevels) fmt::format_to(std::back_inserter(text), "{},", level.*value);
    Store::Get().SetString(key, text);
}

// The last level with a star counts: it opens all before it, too.
void ProgressManager::UpdateCurrentLevel() {
    const auto last = std::find_if(mLevels.rbegin(), mLevels.rend(), [](auto& level) { return level.mStars > 0; });
    mCurrentLevel = int(mLevels.rend() - last);
    for (LevelInfo& level : mLevels) level.mUnlocked = level.mIndex <= mCurrentLevel;
}

LevelInfo* ProgressManager::GetLevel(int index) {
    return index >= 0 && index < int(mLevels.size()) ? &mLevels[index] : nullptr;
}

int ProgressManager::GetTotalStars() const {
    int stars = 0;
    for (const LevelInfo& level : mLevels) stars += std::clamp(level.mStars, 0, 3);
    return stars;
}

void ProgressManager::SetStars(int index, int stars) {
    if (LevelInfo* level = GetLevel(index)) level->mStars = std::max(level->mStars, stars);
    UpdateCurrentLevel();
    SaveList(starsKey, &LevelInfo::mStars);
}

void ProgressManager::SetScore(int index, int score) {
    if (LevelInfo* level = GetLevel(index)) level->mScore = std::max(level->mScore, score);
    SaveList(scoresKey, &LevelInfo::mScore);
}

void ProgressManager::AddFailCount(int index) {
    if (const LevelInfo* level = GetLevel(index)) SetFailCount(index, level->mFailCount + 1);
}

void ProgressManager::SetFailCount(int index, int count) {
    if (LevelInfo* level = GetLevel(index)) level->mFailCount = count;
    SaveList(failsKey, &LevelInfo::mFailCount);
}

void ProgressManager::MarkChestLevels(const std::vector<int>& indices) {
    for (const int index : indices)
        if (LevelInfo* level = GetLevel(index)) level->mHasChest = true;
}

void ProgressManager::Reach(int index) {
    for (LevelInfo& level : mLevels) level.mStars = level.mIndex < index ? 3 : 0;
    UpdateCurrentLevel();
    SaveList(starsKey, &LevelInfo::mStars);
}

void ProgressManager::UploadLevelResult(int index) {
    if (const LevelInfo* level = GetLevel(index))
        NativeBridge::UploadLevelStarCount(index, level->mStars, level->mScore);
}

std::string ProgressManager::ExportCloudProgress() const {
    std::string members;
    for (const LevelInfo& level : mLevels)
        if (level.mStars > 0)
            members += fmt::format(R"({}"Level_{:04}":"{},{},{}")", members.empty() ? "" : ",", level.mIndex,
                                   level.mIndex, level.mStars, level.mScore);
    return "{" + members + "}";
}

void ProgressManager::MergeCloudProgress(const std::string& levels) {
    std::set<int> onServer;
    for (const std::string_view entry : Split(levels, ';')) {
        std::vector<std::string_view> parts = Split(entry, ',');
        std::erase(parts, "");
        if (parts.empty()) continue;
        parts.resize(std::max<std::size_t>(parts.size(), 3));
        const auto index = ParseInt(parts[0]), stars = ParseInt(parts[1]), score = ParseInt(parts[2]);
        LevelInfo* const level = index && stars && score ? GetLevel(*index) : nullptr;
        if (!level) {
            LogError("the server's copy has a level that can't be read: '{}'", entry);
            continue;
        }
        onServer.insert(*index);
        const bool isBetterHere = level->mStars > *stars || level->mScore > *score;
        level->mStars = std::max(level->mStars, std::min(*stars, 3));
        level->mScore = std::max(level->mScore, *score);
        if (isBetterHere) UploadLevelResult(*index);
    }
    SaveList(starsKey, &LevelInfo::mStars);
    SaveList(scoresKey, &LevelInfo::mScore);
    UpdateCurrentLevel();
    for (const LevelInfo& level : mLevels)
        if (level.mStars > 0 && !onServer.contains(level.mIndex)) UploadLevelResult(level.mIndex);
}

// How far players are after almost a week: below 50, then in tens up to 200, in fifties up to 400, and beyond.
void ProgressManager::SendDayEvents() const {
    const int level = mCurrentLevel;
    const int bracket = level < 50 ? 0 : level < 200 ? level / 10 * 10 : std::min(400, level / 50 * 50);
    const AppOpenCountManager& opens = AppOpenCountManager::GetInstance();
    if (opens.IsOnDay6())
        NativeBridge::SetAdjustEventOnce(fmt::format("day_6_from_level_{}", bracket), "key_game_progress_at_day_6");
    if (opens.IsOnDay7())
        NativeBridge::SetAdjustEventOnce(fmt::format("day_7_from_level_{}", bracket), "key_game_progress_at_day_7");
}
