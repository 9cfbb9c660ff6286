// Says which level is being played: "Level 12".
#pragma once

#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"

class LevelNumberLabel : public Component {
public:
    void Refresh();

private:
    PART(Label, mTextGuanKa);

    void OnShown() override { Refresh(); }
};
