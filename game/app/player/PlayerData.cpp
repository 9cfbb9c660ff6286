#include "game/app/player/PlayerData.h"

#include "engine/base/Log.h"

void PlayerData::CountCoins(int held, int written) {
    onCoinsChanged(written - held);
    LogInfo("coins: {}", written);
}
