// A gift that jumps off the board once in a while. For a video it gives a booster, which flies onto a cube.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/board/records/ItemTypes.h"

struct ItemData;

class LevelGift : public Component {
public:
    static LevelGift* GetInstance() { return sInstance; }

    void ShowGiftBoxFound(int x, int y); // the cell that it jumps off
    void HideGiftBox();
    bool IsGiftShown() const { return mGiftObj->IsActive(); }
    void OnAdRewarded(); // the video has been watched

private:
    PART(Object, mGiftObj);
    PART(Object, mButtonGift);
    PART(Animator, mGiftBox);
    PART(Object, mBooster);
    PART(Image, mBoosterIcon);

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    void OnGiftButton();
    Routine OpenGiftBox();
    void SendBooster();

    static inline Ref<LevelGift> sInstance;
};
