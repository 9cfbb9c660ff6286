// Shows the player what he has just got. It is his already: the caller has granted and saved it.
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
// Shows them in place of the window that sold them: what waits for that window to close then waits for these. False
// while the window is hidden.
bool ShowRewardsInPlaceOf(const std::string& window, const std::vector<RewardItem>& rewards);
// Gives what the player got while no scene could show it: at the start, or while one makes way for the next.
std::vector<RewardItem> TakeUnseenRewards();

void ShowReward(const RewardItem& reward, const Callback<>& closed = {}); // a single one, large
void Award(const Prize& prize);                                           // grants it, and shows it

// Lets coins fly from a point of the canvas to the counter of the home screen or of the shop, which counts up with
// them. `count` is how many are seen: a fifth of what the player got will do.
void FlyCoins(Vec2 from, int count, const Callback<>& landed = {});
