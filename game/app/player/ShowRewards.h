// Shows the player what he has just got. It is his already: whoever calls has granted and saved it.
//
//     ShowRewards(PurchaseGrant::ListGoods(pack), {this, &SignWindow::GoOn});
//
// `closed` is called once: when the player has tapped, and the coins among it have reached their counter.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Geometry.h"
#include "game/app/player/Prize.h"

#include <string>
#include <vector>

void ShowRewards(const std::vector<RewardItem>& rewards, const Callback<>& closed = {}); // one after the other
// The same for what he has had since an earlier visit, without having seen it.
void ShowSavedRewards(const std::vector<RewardItem>& rewards, const Callback<>& closed = {});
// In place of the window that has sold them: whoever waits for it goes on after them. False while it is hidden.
bool ShowRewardsInPlaceOf(const std::string& window, const std::vector<RewardItem>& rewards);
// What has come while there was no scene to show it in, such as a purchase that the store delivers at the next start.
std::vector<RewardItem> TakeUnseenRewards();
int CountUnseenCoins(); // among it

void ShowReward(const RewardItem& reward, const Callback<>& closed = {}); // a single one, large
void Award(const Prize& prize);                                           // grants it first

// From a point of the canvas to the counter of the home screen or of the shop, which counts with them. As many fly as
// count for the eye: a fifth of what the player got will do.
void FlyCoins(Vec2 from, int count, const Callback<>& landed = {});
