// Shows on other windows how far the next ticket of the lucky draw is, and leads there. It hides while there is no
// draw.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/levelflow/end/WinStrip.h"

class LuckDrawStrip : public WinStrip {
public:
    void Refresh();
    void PlayWon() override; // the last win has completed one: it flies to the others

private:
    PART(Object, mButtonLuckDraw);
    PART(Text, mTextJackpot);
    PART(Text, mTextProgress);
    PART(Text, mTextTicketNum);
    PART(Object, mTicketObj);
    PART(Object, mT_Shake); // where the tickets are

    void OnCreated() override;
    void OnShown() override { Refresh(); }
    void Show(int wins, int tickets);
    void OnDrawClosed();
};
