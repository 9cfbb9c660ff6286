#include "game/daily/wheels/LuckDrawManager.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/Lots.h"
#include "game/app/widgets/Label.h"

#include <fmt/format.h>

EVENT(LuckDrawManager);

static DatedEvent notice({.name = "LuckDrawNoticeManager",
                          .periods = {Days("2021-06-24", "2021-07-01", "qv_LuckDrawNotice_2021_6_24_to_7_1")},
                          .openedWord = "OpenRecord"});

LuckDrawManager& LuckDrawManager::GetInstance() {
    static LuckDrawManager manager;
    return manager;
}

LuckDrawManager::LuckDrawManager()
    : DatedEvent({.name = "LuckDrawManager",
                  .periods = {Days("2021-07-02", "2021-07-11", "qv_LuckDrawManager_2021_7_2_to_7_11")},
                  .end = EventRow::End::passed}) {}

void LuckDrawManager::Refresh() {
    DatedEvent::Refresh();
    if (IsUnlocked() && IsValid() && BeginsNewDay(mLastResetAdsCountTime)) mAdsCount = 0;
}

void LuckDrawManager::Clear() {
    mProgress = 0;
    mTicketNum = 0;
}

int LuckDrawManager::GetWinsPerTicket() { return GetReachedLevel() < 200 ? 5 : 3; }

bool LuckDrawManager::AddLevelWin() {
    if (!IsValid()) return false;
    const int wins = mProgress + 1, needed = GetWinsPerTicket();
    mProgress = wins >= needed ? wins - needed : wins;
    if (wins >= needed) mTicketNum += 1;
    return wins >= needed;
}

bool LuckDrawManager::CanWatchAdSpin() const {
    static constexpr int spinsADay = 3, pause = 30 * 60;
    return IsUnlocked() && IsValid() && mAdsCount < spinsADay && DateTime::Now() - mLastAdsTime > pause &&
           NativeBridge::IsRewardedVideoReady(AdsName);
}

void LuckDrawManager::AddAdSpin() {
    mAdsCount += 1;
    mLastAdsTime = DateTime::Now();
}

// What each slot brings, and the number up to which it is drawn.
struct LuckyPrize {
    PrizeType type;
    int count, upTo;
};
static constexpr LuckyPrize prizes[] = {
    {PrizeType::gold, 10000, 1},
    {PrizeType::live_Infinite, 120, 25},
    {PrizeType::prop_hammer, 1, 40},
    {PrizeType::prop_rocket_cross, 1, 55},
    {PrizeType::prop_ferrisWheel, 1, 70},
    {PrizeType::prop_RandomPosRocket, 1, 80},
    {PrizeType::prop_RandomPosBomb, 1, 90},
    {PrizeType::prop_RandomPosBall, 1, 100},
};

int LuckDrawManager::GetJackpot() { return prizes[0].count; }

std::vector<RewardItem> LuckDrawManager::GetPrizes() {
    std::vector<RewardItem> rewards;
    for (const LuckyPrize& prize : prizes)
        rewards.push_back(ListPrize(MakePrize(prize.type, prize.count), LifeTime::largestUnit).front());
    rewards.front().IconName = IconNames::CoinPack1;
    return rewards;
}

int LuckDrawManager::PickPrizeSlot() {
    std::vector<int> slots;
    for (const LuckyPrize& prize : prizes) slots.push_back(prize.upTo);
    return DrawSlot(slots, 99);
}

void LuckDrawManager::GrantPrize(int slot) {
    ::GrantPrize(MakePrize(prizes[slot].type, prizes[slot].count), LifeCap::five);
}

// Two or three tips come at noon of each day. Those without a text are left out.
std::vector<std::string> LuckDrawManager::GetTipTexts() const {
    static constexpr int firstDay = 2, tipsOfDays[] = {2, 2, 3, 2, 2, 2, 2, 3, 2, 3};
    std::vector<std::string> texts;
    for (int day = firstDay; const int tips : tipsOfDays) {
        const DateTime noon = DateTime::From({2021, 7, day, 12});
        for (int tip = 1; tip <= tips && noon < DateTime::Now(); ++tip)
            if (const auto text = Localize(fmt::format("{{LuckDrawTip_2021_7_{}_{}}}", day, tip)))
                texts.push_back(*text);
        ++day;
    }
    return texts;
}
