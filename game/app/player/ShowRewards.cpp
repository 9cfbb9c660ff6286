#include "game/app/player/ShowRewards.h"

#include "engine/scene/Object.h"
#include "game/app/Named.h"
#include "game/app/Only.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"

// When the window can't be opened, whoever waits for it goes on at once.
template <class... Args>
static void OpenAndTell(const std::string& window, const std::string& method, const Callback<>& done,
                        const Args&... args) {
    if (!PanelHelper::TryOpen(window, [&](Object&) { Tell(window + "." + method, args..., done); })) done();
}

struct UnseenRewards {
    std::vector<RewardItem> list;
};

std::vector<RewardItem> TakeUnseenRewards() { return std::exchange(Only<UnseenRewards>().list, {}); }

void ShowRewards(const std::vector<RewardItem>& rewards, const Callback<>& closed) {
    std::vector<RewardItem>& unseen = Only<UnseenRewards>().list;
    if (!PanelHelper::GetInstance()) unseen.insert(unseen.end(), rewards.begin(), rewards.end());
    OpenAndTell("MultiItemGetWindow", "Show", closed, rewards);
}

bool ShowRewardsInPlaceOf(const std::string& window, const std::vector<RewardItem>& rewards) {
    Object* const seller = PanelHelper::FindShown(window);
    if (!seller) return false;
    seller->SetActive(false);
    ShowRewards(rewards, seller->Get<BaseWindow>()->TakeOnClosed());
    return true;
}

void ShowReward(const RewardItem& reward, const Callback<>& closed) {
    if (!PanelHelper::GetInstance()) return ShowRewards({reward}, closed);
    OpenAndTell("ItemGetWindow", "ShowWithCallback", closed, reward);
}

void Award(const Prize& prize) {
    GrantPrize(prize);
    ShowRewards(ListPrize(prize));
}

void FlyCoins(Vec2 from, int count, const Callback<>& landed) {
    OpenAndTell("PropCollectWindow", "FlyCoins", landed, from, count);
}
