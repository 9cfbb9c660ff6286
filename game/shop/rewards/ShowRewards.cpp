#include "game/shop/rewards/ShowRewards.h"

#include "engine/scene/Object.h"
#include "game/app/Only.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/shop/rewards/ItemGetWindow.h"
#include "game/shop/rewards/MultiItemGetWindow.h"
#include "game/shop/rewards/PropCollectWindow.h"

// When the window can't be opened, whoever waits for it goes on at once.
static void OpenOr(const Callback<>& done, const char* window, const std::function<void(Object&)>& show) {
    if (!PanelHelper::TryOpen(window, show)) done();
}

struct UnseenRewards {
    std::vector<RewardItem> list;
};

std::vector<RewardItem> TakeUnseenRewards() { return std::exchange(Only<UnseenRewards>().list, {}); }

static bool HasScreen() { return PanelHelper::GetInstance() && !LevelManager::IsLeaving(); }

void ShowRewards(const std::vector<RewardItem>& rewards, const Callback<>& closed) {
    if (!HasScreen()) {
        std::vector<RewardItem>& unseen = Only<UnseenRewards>().list;
        unseen.insert(unseen.end(), rewards.begin(), rewards.end());
        return closed();
    }
    OpenOr(closed, "MultiItemGetWindow",
           [&](Object& window) { window.Get<MultiItemGetWindow>()->Show(rewards, closed); });
}

bool ShowRewardsInPlaceOf(const std::string& window, const std::vector<RewardItem>& rewards) {
    Object* const seller = PanelHelper::FindShown(window);
    if (!seller) return false;
    seller->SetActive(false);
    ShowRewards(rewards, seller->Get<BaseWindow>()->TakeOnClosed());
    return true;
}

void ShowReward(const RewardItem& reward, const Callback<>& closed) {
    if (!HasScreen()) return ShowRewards({reward}, closed);
    OpenOr(closed, "ItemGetWindow", [&](Object& window) { window.Get<ItemGetWindow>()->Show(reward, closed); });
}

void Award(const Prize& prize) {
    GrantPrize(prize);
    ShowRewards(ListPrize(prize));
}

void FlyCoins(Vec2 from, int count, const Callback<>& landed) {
    OpenOr(landed, "PropCollectWindow",
           [&](Object& window) { window.Get<PropCollectWindow>()->FlyCoins(from, count, landed); });
}
