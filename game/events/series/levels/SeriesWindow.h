// Shows a series of levels: thirty places along a trail, with presents on the way. One that the player has reached opens
// by itself.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/events/PrizeDetail.h"
#include "game/events/series/levels/SeriesLevelElement.h"
#include "game/events/series/levels/SeriesLevels.h"

class SeriesWindow : public Dialog {
public:
    void ShowPrizeDetail(int level, const Object& box);
    const std::string& GetBoxPicture() const { return *mBoxPicture; }

private:
    PARTS(SeriesLevelElement, mLevelElement_List);
    PART(Object, mBlock_WaitLoading);
    PART(PrizeDetail, mPrizeDetail);
    VALUE(std::string, mManager, "MotherDayCopyManager");
    VALUE(std::string, mPrizeWindow, "");
    VALUE(std::string, mBoxPicture, "gift");
    VALUE(std::string, mFirstEnterKey, "wq_first_enter_father_day_copy");

    SeriesLevels& Manager() const { return *FindEvent<SeriesLevels>(*mManager); }
    void OnShown() override;
    void SendFirstEnterEvent();
    void RefreshLevels();
    Routine WaitLoadingThenCheckPrize();
    void CheckPrize();
    void OnPrizeClaimed();
};
