// Shows the weekly pass, as a page of the shop.
#pragma once

#include "engine/layout/ScrollView.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/text/Text.h"
#include "game/daily/sign/MonthSignElement.h"

class MonthSignWidget : public Component {
    PART(Object, mText_BeforeBuy);
    PART(Object, mText_AfterBuy);
    PART(Label, mTextCountDown);
    PART(Object, mButtonBuy);
    PART(Text, mTextPrice);
    PART(ScrollView, mScrollRect);
    PARTS(MonthSignElement, mElementList);

    void OnCreated() override;
    void OnShown() override;
    void OnStarted() override { ScrollToProgress(); }
    void Refresh();
    Routine KeepCounting();
    void ScrollToProgress();
    void ShowPrize(const WeekSignPrize& prize);
};
