#include "game/daily/chests/WinPrizeWidget.h"

#include "engine/scene/Tween.h"
#include "game/daily/chests/WinPrize.h"

#include <algorithm>

COMPONENT(WinPrizeWidget);

void WinPrizeWidget::RefreshProgress(float seconds) {
    const WinPrize& wins = WinPrize::GetInstance();
    const float part = std::min(float(wins.GetWinCount()) / float(wins.GetWinsNeeded()), 1.f);
    MoveXTo(mGirl, GetX(part), seconds);
    FillTo(mProgress, part, seconds).Then({this, [this] {
                                               const Callback<> closed{this, [this] {
                                                                           RefreshLines();
                                                                           RefreshProgress(0);
                                                                       }};
                                               WinPrize::GetInstance().TryClaim(closed);
                                           }});
}

void WinPrizeWidget::RefreshLines() {
    const int needed = WinPrize::GetInstance().GetWinsNeeded();
    for (int line = 0; line < int(mLineList.size()); ++line) {
        Object& mark = *mLineList[std::size_t(line)];
        mark.SetActive(line <= needed);
        mark.position.x = GetX(float(line) / float(needed));
    }
}
