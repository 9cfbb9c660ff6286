// What the windows have in common in which a level begins: the preview on the map, and those that offer another try.
// They share the level's title, the boosters to take along, the question for a life, and the video that adds a prize.
#pragma once

#include "game/app/windows/Dialog.h"
#include "game/levelflow/start/LevelTitle.h"
#include "game/levelflow/start/StartBoosterSlot.h"
#include "game/platform/VideoRewardKind.h"

class LevelStartWindow : public Dialog {
protected:
    // The role begins the names of its milestones, such as "fail_video_clicked".
    LevelStartWindow(VideoRewardKind video, std::string role) : mVideo(video), mRole(std::move(role)) {}

    PART(LevelTitle, mLevelTitle);
    PARTS(StartBoosterSlot, mPropList);
    PART(Object, mButtonPlay);
    PART(Object, mButtonAds);

    void OnStarted() override;
    void ResetBoosters();   // whenever a level is set or the window shown, but never while the player chooses
    virtual void Refresh(); // after a purchase, say

    virtual void Play() { Start(false); } // the button was tapped, and there is a life
    virtual void StartLevel() = 0;        // with what was chosen
    void Start(bool withPrize);

    static bool HasLife();
    static bool IsVideoReady();
    virtual void OnVideoButton();
    void SendEvent(std::string_view event) const;

private:
    void OnPlayButton();

    const VideoRewardKind mVideo;
    const std::string mRole;
};
