// Shows three closed boxes, or eggs. The player opens one, and after a video the other two.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/player/Prize.h"
#include "game/app/windows/BaseWindow.h"
#include "game/platform/VideoRewardKind.h"
#include "game/shop/rewards/MultiItemGetElement.h"

class GiftManager;

class GiftWindow : public BaseWindow {
public:
    static void OnAdRewarded(); // also when the window is gone

private:
    PART(Object, mUI);
    PART(Image, mBG);
    PART(Object, mText_1); // "choose one"
    PART(Object, mText_2); // "a video opens the others"
    PARTS(Animator, mEggObjectList);
    PARTS(MultiItemGetElement, mElementList); // the prizes
    PART(Object, mButtonAds);
    PART(Object, mButtonNoThanks);
    PART(Object, mButtonClaim);

    VALUE(std::string, mManager, "");
    VALUE(int, mVideoKind, int(VideoRewardKind::eventGift));
    VALUE(std::string, mMilestone);        // the start of its milestones' names
    VALUE(float, mOpeningTime);            // of the clip "Open", until the prize appears
    VALUE(std::string, mOpeningSound);     // heard when the prize appears
    VALUE(bool, mDrops, false);            // they fall from above, one after the other
    VALUE(bool, mSparesFromVideos, false); // offers no video to players who are to see fewer

    void OnCreated() override;
    void OnShown() override;

    GiftManager& Manager() const;
    bool HasVideo() const;
    void TakeTaps(bool areTaken); // by the eggs
    Routine DropEggs();
    Routine OpenFirst(std::size_t egg);
    Routine OpenOthers();
    void PlayOpening(std::size_t egg);
    void ShowOffer(bool isShown);
    void Reveal(std::size_t egg, const Prize& prize);
    void OnVideoClicked();
    void OnClose();

    std::size_t mOpened = 0; // the one that the player chose
    int mCoins = 0;          // they fly when the window closes

    // The window that has asked for the video.
    static inline Ref<GiftWindow> sWindow;
};
