// On other windows: how far the next ticket of the lucky draw is, and the way there. It hides while there is none.
#pragma once

#include "engine/Part.h"
#include "engine/Text.h"
#include "game/levelflow/WinStrip.h"

class LuckDrawStrip : public WinStrip {
public:
    void Refresh();
    void PlayWon() override; // the last win has completed one: it flies to the others

private:
    PART(Object, mButtonLuckDraw);
    PART(Text, mTextProgress);
    PART(Text, mTextTicketNum);
    PART(Object, mTicketObj);
    PART(Object, mT_Shake); // where the tickets are

    void OnCreated() override;
    void OnShown() override { Refresh(); }
    void Show(int wins, int tickets);
    void OnDrawClosed();
};
