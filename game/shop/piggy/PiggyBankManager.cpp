#include "game/shop/piggy/PiggyBankManager.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/RewardItem.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/shop/piggy/PiggyBankWindow.h"
#include "game/shop/rewards/ShowRewards.h"

#include <fmt/format.h>

static constexpr PiggyBankLevelInfo levels[] = {
    {"1.", 800, 500, 4.99f, false},  {"2.", 800, 500, 4.99f, false},  {"3.", 800, 500, 4.99f, false},
    {"4.", 800, 500, 4.99f, false},  {"5.", 800, 500, 0, false},      {"6.", 1000, 500, 4.99f, true},
    {"1.", 1000, 500, 4.99f, false}, {"2.", 1000, 500, 4.99f, false}, {"3.", 1000, 500, 4.99f, false},
    {"4.", 1000, 500, 4.99f, false}, {"5.", 1000, 500, 0, false},     {"6.", 1200, 500, 4.99f, true},
    {"1.", 1200, 500, 4.99f, false}, {"2.", 1200, 500, 4.99f, false}, {"3.", 1200, 500, 4.99f, false},
    {"4.", 1200, 500, 4.99f, false}, {"5.", 1200, 500, 0, false},     {"6.", 1200, 500, 4.99f, false},
};
static constexpr int days = 7;
static constexpr int levelCount = int(std::size(levels)), lastRound = 12; // which is played again and again

PiggyBankManager& PiggyBankManager::GetInstance() { return Only<PiggyBankManager>(); }

std::span<const PiggyBankLevelInfo> PiggyBankManager::GetLevels() { return levels; }

int PiggyBankManager::GetLevelIndex() const {
    const int index = mBuyCount;
    return index >= 0 && index < levelCount ? index : levelCount - 1;
}

bool PiggyBankManager::IsUnlocked() {
    return GetReachedLevel() >= GameConfigManager::GetInstance().GetUnlockLevels().PiggyBankLevel;
}

void PiggyBankManager::Init() {
    SyncShownCoins();
    LanguageManager::GetInstance().CheckKeys({"PiggyBankTitleDesc_1", "UnlockOn45Level"});
}

void PiggyBankManager::CheckExpiry() {
    EndBy(mEndTime, DateTime::Now().AddDays(days));
    if (!mIsValid || DateTime::Now() < mEndTime) return;
    mIsValid = false;
    SetSavedCoins(0);
}

void PiggyBankManager::TryOpen() {
    const DateTime now = DateTime::Now();
    if (!IsUnlocked() || mIsValid || now < mEndTime) return;
    mIsValid = true;
    mEndTime = now.AddDays(days);
    mPopCount = 0;
    SetSavedCoins(0);
    mWasBuyable = mWasFull = false;
    if (mWasOpened) return;
    mWasOpened = true;
    NativeBridge::SetAdjustEvent("piggy_bank_first_opened");
}

bool PiggyBankManager::CanAutoPop() const { return IsUnlocked() && mIsValid && mPopCount <= 0; }

int PiggyBankManager::GetRemainingSeconds() const {
    const std::int64_t left = mEndTime - DateTime::Now();
    return IsUnlocked() && mIsValid && left > 0 ? int(left) : -1;
}

void PiggyBankManager::AddCoins(int coins) {
    if (!mIsValid) return;
    const PiggyBankLevelInfo& level = GetCurrentLevel();
    const int saved = mSaved + coins;
    mSaved = std::min(saved, level.Capacity);
    if (saved >= level.BuyThreshold && !mWasBuyable) {
        mWasBuyable = true;
        NativeBridge::SetAdjustEvent("piggy_bank_can_be_bought");
    }
    if (saved >= level.Capacity && !mWasFull) {
        mWasFull = true;
        NativeBridge::SetAdjustEvent("piggy_bank_full");
    }
}

void PiggyBankManager::SetSavedCoins(int coins) {
    mSaved = coins;
    SyncShownCoins();
}

bool PiggyBankManager::CanBuy() const { return IsUnlocked() && mIsValid && mSaved >= GetCurrentLevel().BuyThreshold; }

bool PiggyBankManager::IsFull() const { return IsUnlocked() && mIsValid && mSaved >= GetCurrentLevel().Capacity; }

void PiggyBankManager::Claim() {
    const int coins = mSaved;
    GrantPrize({.Coins = coins});
    mIsValid = false;
    SetSavedCoins(0);
    mEndTime = DateTime::Now().AddSeconds(-1);
    CountClaim();
    TryOpen();
    const std::vector<RewardItem> line{{0, PrizeType::gold, coins, IconNames::CoinPack3, std::to_string(coins)}};
    if (PanelHelper::IsShown("PiggyBankWindow")) PiggyBankWindow::GetInstance()->ShowClaimedCoins(line);
    else ShowRewards(line);
}

void PiggyBankManager::ClaimFree() {
    const bool isForThieves = !IsLevelFree();
    Claim();
    if (isForThieves) mThieves = 0;
}

// The store may have taken so long that the week of the bank is over, and the next one is empty. The player still gets
// what he has paid for.
void PiggyBankManager::ClaimBought() {
    mSaved = std::max<int>(mSaved, GetCurrentLevel().BuyThreshold);
    Claim();
}

void PiggyBankManager::CountClaim() {
    const int count = mBuyCount + 1;
    if (count <= 6 || count == 12) NativeBridge::SetAdjustEvent(fmt::format("piggy_bank_bought_{}", count));
    if (count == 6) NativeBridge::SetAdjustEvent("piggy_bank_first_round");
    mBuyCount = count >= levelCount ? lastRound : count;
}
