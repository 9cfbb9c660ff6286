// Counts coins, money and adverts for the outside statistics, and for the rules that suit the game to the player.
#pragma once

#include <string>

void StartCounters(); // days and weeks may have ended since the last start
void CountPurchase(float dollars);
void CountInterstitial();
void CountVideo(const std::string& network);
