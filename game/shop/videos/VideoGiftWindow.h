// Offers one thing for one video. All such windows are this class; VideoGiftWindows.xml says where each video plays.
#pragma once

#include "game/app/windows/Dialog.h"

class VideoGiftWindow : public Dialog {
public:
    static VideoGiftWindow* Find(const std::string& name); // while it is shown

    // For gifts that aren't coins: the caller has to give them. Only one of the two is called, once.
    void SetCallbacks(Callback<> rewarded, Callback<> closed);

    void OnAdRewarded(); // the coins are granted already

private:
    PART(Label, mText_1);
    PART(Object, mButtonGet);
    VALUE(std::string, mPlacement, "");
    VALUE(std::string, mEvent); // the start of its milestones' names

    void OnCreated() override;
    void OnShown() override;
    void OnGetClicked();
    void OnCloseClicked();
    bool IsAfterLevel() const { return *mPlacement == "gameover"; }

    Callback<> mRewarded;
};
