// Knows which boosters can be put on the board when a level starts, and what was chosen.
#pragma once

#include "game/app/levels/LevelInfo.h"
#include "game/app/player/PrizeType.h"
#include "game/board/records/ItemTypes.h"

inline constexpr int StartBoostersLevel = 6; // from this level index on the player has them

inline constexpr PrizeType StartBoosterKinds[] = {PrizeType::prop_RandomPosRocket, PrizeType::prop_RandomPosBomb,
                                                  PrizeType::prop_RandomPosBall};

EItemType GetStartBoosterPiece(PrizeType booster); // what it becomes on the board

void AddStreakBombs(const LevelInfo& level); // if it is the next new one: what the crown brings

// The prize of a video before a level: one more booster, or three more moves.
void AddVideoPrize();
void ForgetVideoPrize(); // once the board has it: when the game ends before, the next start gives a booster for later
void KeepVideoPrize();   // a booster for later: no level is there to begin with it
void KeepLostPrize();    // called by the start
