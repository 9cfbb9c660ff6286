// What the board tells the rest of the game, and asks it. While a board plays alone nobody hears it, and its questions
// are answered with false or nothing.
#pragma once

#include "game/app/Hook.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/board/play/overlays/ItemCollectInfo.h"
#include "game/board/records/EveryDayTaskType.h"
#include "game/board/records/LevelFileCell.h"
#include "game/board/records/MascotMood.h"

#include <vector>

namespace outside {
inline bool isSilent = false;
}

template <class Signature>
class BoardHook;

template <class Result, class... Args>
class BoardHook<Result(Args...)> : public Hook<Result(Args...)> {
public:
    Result operator()(Args... args) const {
        return outside::isSilent ? Result() : Hook<Result(Args...)>::operator()(std::forward<Args>(args)...);
    }
};

// From its file to the first tap
inline BoardHook<void()> onLevelRefused; // the file can't be played
inline BoardHook<void(const std::vector<LevelFileCell>& cells)> onLevelLoaded;
inline BoardHook<bool()> offerHelp;    // for money, before a hard level; false when it isn't time
inline BoardHook<void()> onBoardEntry; // it scrolls in
inline BoardHook<void()> onFirstTurn;  // a lesson may begin

// While it is played
inline BoardHook<void()> onMoveMade;
inline BoardHook<void(PropMode tool, Vec2 point, CellPos cell)> onToolUsed; // the hammer still has to strike there
inline BoardHook<void()> onToolPutBack;
inline BoardHook<void()> onFiveMovesLeft;
inline BoardHook<void(MascotMood)> onMood;
inline BoardHook<void(EveryDayTaskType, int count, int x, int y)> onTaskStep;
inline BoardHook<bool()> hasBells; // whether some cubes carry one
inline BoardHook<void(int x, int y)> onBellTaken;
inline BoardHook<bool(int x, int y)> findGift; // whether one jumps off this cell

// Goals
inline BoardHook<Vec2(int slot)> findCounter;               // on the canvas
inline BoardHook<void(const ItemCollectInfo&)> onCollected; // it has reached its counter
inline BoardHook<void(const ItemCollectInfo&)> startTrail;  // against the clock, the display lets it fly there
inline BoardHook<bool()> areTrailsFlying;

// The end
inline BoardHook<void()> onGoalsMet;
inline BoardHook<bool()> isGiftShown;

// As silent as these
inline void PlaySound(const std::string& name) {
    if (!outside::isSilent) AudioManager::PlaySound(name);
}
inline void SetPlayerInGame(bool isInGame) { // whoever closes the game then loses a life
    if (!outside::isSilent) PlayerDataManager::GetInstance().SetPlayerInGame(isInGame);
}
