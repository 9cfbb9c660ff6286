// Offers four gifts for following the game's page.
#pragma once

#include "game/app/windows/Dialog.h"

class FaceBookPrizeWindow : public Dialog {
public:
    static FaceBookPrizeWindow* GetInstance() { return sInstance; }

    void GrantPrize(); // the page was opened

private:
    PART(Object, mButtonOK);

    void OnCreated() override;

    static inline Ref<FaceBookPrizeWindow> sInstance;
};
