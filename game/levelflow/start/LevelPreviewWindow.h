// Opens on the map before a level is played.
//
//     PanelHelper::Open("LevelPreviewWindow", [&](Object& window) { window.Get<LevelPreviewWindow>()->SetLevel(level); });
#pragma once

#include "engine/picture/Pictures.h"
#include "game/levelflow/start/LevelStartWindow.h"

class LevelPreviewWindow : public LevelStartWindow {
public:
    LevelPreviewWindow() : LevelStartWindow(VideoRewardKind::levelPreviewFreeProp, "preview") {}
    static LevelPreviewWindow* GetInstance() { return sInstance; }

    void SetLevel(LevelInfo& level);
    void OnAdRewarded(); // the video was watched, and the level starts with its prize

private:
    PARTS(Object, mStarList);
    PARTS(Object, mCrownList); // for one, two, and three or more wins in a row
    PART(Image, mAdsGroup);    // as the difficulty colours it
    PART(Label, mTextAds);

    void OnCreated() override;
    void OnShown() override;
    void Refresh() override;
    void StartLevel() override;
    void ColorVideoOffer();

    static void GrantFirstBoosters(const LevelInfo& level);

    static inline Ref<LevelPreviewWindow> sInstance;

    LevelInfo* mLevel = nullptr;
    std::vector<std::shared_ptr<const Picture>> mNext; // what will be seen: the curtain, and the pieces behind it
};
