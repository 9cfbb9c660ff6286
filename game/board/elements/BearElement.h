// A bear looks scared while it falls, and waves or jumps now and then.
#pragma once

#include "game/board/elements/ItemElement.h"

class BearElement : public ItemElement {
public:
    void PlayClick() override;

private:
    void OnUpdate() override;
    void ShowData() override;
    void Play();

    float mNextPlay = 0; // when, in seconds of the world
    float mWaveEnd = 0;
};
