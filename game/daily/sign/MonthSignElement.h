// A day of the weekly pass with its two prizes.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"
#include "game/daily/sign/WeekSignManager.h"

class MonthSignElement : public Component {
public:
    void Show(int day);

    Callback<> onClaimFree, onClaimCash;

private:
    PART(Image, mCard);
    PART(Label, mTextDay);
    PART(Object, mToday);
    PARTS(Image, mIcon_Free);
    PARTS(Text, mText_Free);
    PARTS(Image, mIcon_Cash);
    PARTS(Text, mText_Cash);
    PART(Object, mButtonGet_Free);
    PART(Object, mHasGet_Free);
    PART(Object, mButtonGet_Cash);
    PART(Object, mCanNotGet_Cash);
    PART(Object, mHasGet_Cash);
    PART(Object, mCountDown);
    PART(Text, mText_CountDown);

    void OnCreated() override;
    void OnShown() override { KeepCounting(); }
    Routine KeepCounting();

    DateTime mCountDownEnd;
};
