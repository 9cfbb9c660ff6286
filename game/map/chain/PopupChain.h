// Opens one window after the other when the player comes home: whatever ChainSteps.cpp says is due. Meanwhile home
// takes no taps, so the chain has to end whatever becomes of a window.
#pragma once

#include "engine/scene/Component.h"
#include "game/map/chain/ChainStep.h"
#include "game/map/entry/WayOn.h"

class PopupChain : public Component {
public:
    void Begin(Callback<> ended, std::span<const ChainStep> steps = GetChainSteps());

private:
    void OnUpdate() override { mWayOn.GoWhenOver(); }
    void OpenFrom(std::size_t step);
    bool Open(const ChainStep& step);
    void GoOn();

    int mPopupCount = 0; // during this visit
    std::span<const ChainStep> mSteps;
    std::size_t mStep = 0;
    WayOn mWayOn;
    Callback<> mEnded;
};
