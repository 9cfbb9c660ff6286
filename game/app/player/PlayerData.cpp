#include "game/app/player/PlayerData.h"

#include "engine/base/Log.h"
#include "game/app/Named.h"

void PlayerData::CountCoins(int held, int written) {
    if (written > held) {
        Tell("GoldGetInSevenDay.AddGold", written - held);
        Tell("GoldGetAtDay_5_To_7.AddGold", written - held);
        Tell("FeatureAndStrategyManager.AddGoldGot", written - held);
    } else {
        Tell("GoldPayInSevenDay.AddGold", held - written);
        Tell("GoldPayAtDay_5_To_7.AddGold", held - written);
        Tell("FeatureAndStrategyManager.AddGoldUsed", held - written);
    }
    LogInfo("coins: {}", written);
}
