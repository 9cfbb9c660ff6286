// What works on the board over time: rockets, bombs, colour balls, tools. GamePlay::AddEffect makes one at a point,
// then its Play is called; its steps are routines, and it ends by destroying its object. It changes cells only through
// GamePlay, and it waits and flies the same way without looks.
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
    // A template's "group" is the booster or tool as it lies there, with its picture, "sprite".
    void ShowGroup(bool isShown);
    void ReplaceSprite(std::string_view look); // shows an effect within the group

    // Strength 1 on every cell of the square around a cell.
    void HitSquare(int x, int y, int radius);
    static std::vector<CellPos> GetSquare(int x, int y, int radius); // column by column

    void OnDestroyed() override { mHold.ReleaseAll(); }

    TurnHold mHold;
};
