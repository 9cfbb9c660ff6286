// What works on the board over time: rockets, bombs, colour balls, tools. GamePlay::AddEffect makes one at a point,
// then its Play is called; its steps are routines, and it ends by destroying its object. It changes cells only through
// GamePlay, and it waits and flies the same way without looks.
#pragma once

#include "engine/Routine.h"
#include "game/board/GamePlay.h"
#include "game/board/play/TurnHold.h"

class EffectRunner : public Component {
protected:
    static GamePlay& Game() { return *GamePlay::GetInstance(); }

    Routine EndAfter(float seconds) { // destroys the object with all that is below it
        co_await Seconds(seconds);
        GetObject().Destroy();
    }
    void OnDestroyed() override { mHold.ReleaseAll(); }

    TurnHold mHold;
};
