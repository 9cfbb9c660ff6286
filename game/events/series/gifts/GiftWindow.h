// Three closed boxes, or eggs. The player opens one, and after a video the other two.
#pragma once

#include "engine/Animator.h"
#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Routine.h"
#include "game/app/BaseWindow.h"
#include "game/app/Label.h"
#include "game/app/Prize.h"
#include "game/events/series/gifts/GiftManager.h"
#include "game/platform/VideoRewardKind.h"

class GiftWindow : public BaseWindow {
public:
    VideoRewardKind GetVideoKind() const;
    void OnAdRewarded();

private:
    struct Skin;

    PART(Object, mUI);
    PART(Image, mBG);
    PART(Label, mText_1); // "choose one"
    PART(Label, mText_2); // "a video opens the others"
    PARTS(Animator, mEggObjectList);
    PARTS(Image, mElementList); // the prizes, each with its number
    PART(Object, mButtonAds);
    PART(Object, mButtonNoThanks);
    PART(Object, mButtonClaim);
    VALUE(std::string, mManager, "");
    VALUE(int, mVideoKind, int(VideoRewardKind::autoMax));

    void OnCreated() override;
    void OnShown() override;

    Routine DropEggs();
    Routine OpenFirst(std::size_t egg);
    Routine OpenOthers();
    void Reveal(std::size_t egg, const Prize& prize);
    void Offer();
    void OnClose();

    std::size_t mOpened = 0; // the one that the player chose
    int mCoins = 0;          // they fly when the window closes
    bool mTakesTaps = false;
};
