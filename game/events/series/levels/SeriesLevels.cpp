#include "game/events/series/levels/SeriesLevels.h"

#include "game/app/levels/LevelFiles.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/widgets/Label.h"

#include <fmt/format.h>

#include <algorithm>

static constexpr Prize allOf(int coins, int each) { return {coins, each, each, each, each, each, each}; }

static SeriesLevels series[] = {
    {{.name = "MotherDayCopyManager",
      .prefix = "wq",
      .periods = {Days("2021-03-15", "2021-03-28", "wq_MotherDayCopy_2021_3_15_to_28")},
      .popsDaily = true,
      .endsAtStart = false},
     {10001,
      LevelKind::mother_day_level,
      LevelDifficulty::hard,
      "series_levels",
      {{4, {.Coins = 100}},
       {9, {.Coins = 100, .RandomPosRocket = 1, .RandomPosBomb = 1, .RandomPosBall = 1}},
       {14, {.Coins = 100, .HammerNum = 1, .CrossRocketNum = 1, .FerrisWheelNum = 1}},
       {19, {.Coins = 200, .RandomPosRocket = 1, .RandomPosBomb = 1, .RandomPosBall = 1}},
       {24, {.Coins = 200, .HammerNum = 1, .CrossRocketNum = 1, .FerrisWheelNum = 1}},
       {29, {.Coins = 300, .HammerNum = 2, .CrossRocketNum = 2, .FerrisWheelNum = 2}}}}},
    {{.name = "FatherDayCopyManager",
      .periods = {Days("2020-06-14", "2020-06-21", "qv_FatherDayCopy_2020_6_14_to_21")},
      .popsDaily = true,
      .endsAtStart = false},
     {10001, LevelKind::father_day_level, LevelDifficulty::normal, "flower_levels", {{9, allOf(500, 2)}}, true}},
    {{.name = "SummerDayCopyManager",
      .periods = {Days("2020-07-03", "2020-07-12", "qv_SummerDayCopy_2020_7_3_to_7_12")},
      .popsDaily = true,
      .endsAtStart = false},
     {11001, LevelKind::summer_day_level, LevelDifficulty::normal, "series_levels", {{9, allOf(500, 2)}}, true}},
};

static DatedEvent levelNotices[] = {
    DatedEvent({.name = "FatherDayCopyNoticeManager",
                .periods = {Days("2020-06-10", "2020-06-13", "qv_FatherDayCopyNotice_ID_2020_6_10_6_13")},
                .openedWord = "OpenRecord",
                .keepsActivityId = true,
                .opensLocked = true}),
    DatedEvent({.name = "SummerDayCopyNoticeManager",
                .periods = {Days("2020-06-29", "2020-07-02", "qv_SummerDayCopyNotice_ID_2020_6_29_to_7_2")},
                .openedWord = "OpenRecord",
                .keepsActivityId = true}),
};

SeriesLevels::SeriesLevels(EventRow row, Series rules) : DatedEvent(std::move(row)), mSeries(std::move(rules)) {}

std::string SeriesLevels::GetWindow() const {
    return SummerDayActivityManager::ForPlayer(Replace(GetRow().name, "Manager", "Window"));
}

bool SeriesLevels::HasFile(int number) {
    return std::ranges::any_of(series, [number](const SeriesLevels& own) {
        return number >= own.mSeries.firstFile && number < own.mSeries.firstFile + LevelCount;
    });
}

void SeriesLevels::Init() {
    mLevels.resize(LevelCount); // a window may still show them
    for (int index = 0; index < LevelCount; ++index) {
        LevelInfo& level = mLevels[std::size_t(index)];
        level.mIndex = index;
        level.mLevelText = std::to_string(index + 1);
        level.mFileName = LevelFiles::GetLevelName(mSeries.firstFile + index);
        level.mHasChest = GetPrizeAt(index);
        level.mKind = mSeries.kind;
        level.mSeries = GetRow().name;
        level.mDifficulty = mSeries.difficulty;
    }
    ShowStars();
    DatedEvent::Init();
}

void SeriesLevels::ShowStars() {
    const std::vector<int> stars = mStars;
    for (std::size_t i = 0; i < mLevels.size(); ++i) mLevels[i].mStars = i < stars.size() ? stars[i] : 0;
    for (LevelInfo& level : mLevels) level.mUnlocked = level.mIndex <= GetCurrentIndex();
}

void SeriesLevels::OnOpened(const EventPeriod&) {
    mPrizeCount = 0;
    mStars = std::vector<int>(LevelCount);
    ShowStars();
    NativeBridge::SetAdjustEvent(mSeries.milestones + "_opened");
}

LevelInfo* SeriesLevels::GetLevel(int index) {
    return index >= 0 && index < int(mLevels.size()) ? &mLevels[std::size_t(index)] : nullptr;
}

int SeriesLevels::GetCurrentIndex() const {
    const auto won =
        std::find_if(mLevels.rbegin(), mLevels.rend(), [](const LevelInfo& level) { return level.mStars > 0; });
    return int(mLevels.rend() - won);
}

void SeriesLevels::SetLevelStars(int index, int stars) {
    std::vector<int> all = mStars;
    all.resize(LevelCount);
    if (GetLevel(index)) all[std::size_t(index)] = std::max(all[std::size_t(index)], stars);
    mStars = all;
    ShowStars();
}

int SeriesLevels::GetPrizeIndex(int level) const {
    const auto found = std::ranges::find(mSeries.prizes, level, &std::pair<int, Prize>::first);
    return int(found - mSeries.prizes.begin());
}

const Prize* SeriesLevels::GetPrizeAt(int level) const {
    const std::size_t index = std::size_t(GetPrizeIndex(level));
    return index < mSeries.prizes.size() ? &mSeries.prizes[index].second : nullptr;
}

bool SeriesLevels::IsPrizeTaken(int level) const {
    return !IsUnlocked() || !IsValid() || GetPrizeIndex(level) < mPrizeCount;
}

bool SeriesLevels::CanClaimPrize() const {
    const int next = mPrizeCount;
    return IsUnlocked() && IsValid() && next >= 0 && next < int(mSeries.prizes.size()) &&
           GetCurrentIndex() > mSeries.prizes[std::size_t(next)].first;
}

Prize SeriesLevels::ClaimPrize() {
    if (!CanClaimPrize()) return {};
    const Prize prize = mSeries.prizes[std::size_t(mPrizeCount.Get())].second;
    GrantPrize(prize);
    mPrizeCount += 1;
    if (mSeries.endsWithPrize) Close();
    NativeBridge::SetAdjustEvent(fmt::format("{}_prize_{}", mSeries.milestones, mPrizeCount.Get()));
    return prize;
}
