// An effect that works on the board over time: a rocket, a bomb, a colour ball or a tool. GamePlay::AddEffect makes one
// at a point, then its Play is called; its steps are routines, and it ends by destroying its object. It changes cells
// only through GamePlay, and it waits and flies the same way without looks.
#pragma once

#include "engine/scene/Routine.h"
#include "game/board/GamePlay.h"
#include "game/board/play/TurnHold.h"

class EffectRunner : public Component {
protected:
    static GamePlay& Game() { return *GamePlay::GetInstance(); }

    Routine EndAfter(float seconds); // destroys the object with all that is below it

    Routine StopParticlesAfter(float seconds);

    // Puts an effect below the runner, for as long as the runner lives. Nothing without looks.
    Object* ShowEffect(std::string_view look, Vec2 point = {});
    // Shows or hides "group" of its template: the booster or tool as it lies there, with its picture "sprite".
    void ShowGroup(bool isShown);
    void ReplaceSprite(std::string_view look); // shows an effect within the group

    // Hits every cell of the square around a cell, with strength 1.
    void HitSquare(int x, int y, int radius);
    static std::vector<CellPos> GetSquare(int x, int y, int radius); // column by column

    void OnDestroyed() override { mHold.ReleaseAll(); }

    TurnHold mHold;
};
