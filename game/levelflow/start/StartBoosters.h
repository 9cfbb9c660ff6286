// The boosters that are put on the board when a level starts: which there are, and what was chosen.
#pragma once

#include "game/app/player/PlayerData.h"
#include "game/app/player/PrizeType.h"
#include "game/board/records/ItemTypes.h"

inline constexpr int StartBoostersLevel = 6; // from this level index on the player has them

inline constexpr PrizeType StartBoosterKinds[] = {PrizeType::prop_RandomPosRocket, PrizeType::prop_RandomPosBomb,
                                                  PrizeType::prop_RandomPosBall};

CloudCount PlayerData::*GetStartBoosterCount(PrizeType booster); // none for what isn't one
EItemType GetStartBoosterPiece(PrizeType booster);               // what it becomes on the board

// The prize of a video before a level: one more booster, or three more moves.
void AddVideoPrize();
