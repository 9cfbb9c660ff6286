// The window of an event that gives prizes. While one waits it can only be claimed; otherwise the window offers to play
// or to go on.
//
//     class SnowmanWindow : public ClaimWindow {
//         bool CanClaim() const override { return SnowmanManager::GetInstance().CanClaimStagePrize(); }
//         Prize Claim() override { return SnowmanManager::GetInstance().ClaimStagePrize(); }
//         void Refresh() override;      // whenever it is shown
//     };
#pragma once

#include "game/app/EventWindow.h"
#include "game/app/Prize.h"

class ClaimWindow : public EventWindow {
public:
    void SetCallbacks(Callback<> onPlay, Callback<> onClose) override;

protected:
    PART(Object, mButtonClaim);

    void OnCreated() override;
    void OnShown() override;

    virtual bool CanClaim() const = 0;
    virtual Prize Claim() = 0; // granted and saved
    virtual void Refresh() {}

private:
    void OnClaim();
};
