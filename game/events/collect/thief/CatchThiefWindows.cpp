// The two moments of a chase: he runs off, and he is caught.
#include "engine/Image.h"
#include "engine/Tween.h"
#include "game/app/AudioManager.h"
#include "game/app/Dialog.h"
#include "game/events/PrizeList.h"
#include "game/events/collect/thief/CatchThiefManager.h"
#include "game/shop/rewards/CollectWindow.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

class CatchThiefEndWindow : public Dialog {
    PART(PrizeList, mPrizes);
    PART(Object, mPiggyBank);
    PART(Image, mPiggyProgress);
    PART(Text, mTextPiggy);

    CatchThiefManager& mManager = CatchThiefManager::GetInstance();

    void OnShown() override {
        Dialog::OnShown();
        AudioManager::PlaySound("sound_thief_caught");
        ShowProgress(false); // as it was before
        mPrizes->Show(mManager.ClaimCatchPrize());
        mHasFilled = mManager.IsPiggyBankJustFilled();
        CallLater(0.5f, {this, [this] { ShowProgress(true); }});
        if (mHasFilled) SetOnClosedAfterFlight();
    }

    void ShowProgress(bool isAnimated) {
        const int progress = std::min(mManager.GetPiggyBankProgress(), CatchThiefManager::PiggyBankTarget);
        const float part = float(progress) / CatchThiefManager::PiggyBankTarget;
        mTextPiggy->text = fmt::format("{}/{}", progress, CatchThiefManager::PiggyBankTarget);
        if (isAnimated) FillTo(mPiggyProgress, part, 0.5f);
        else mPiggyProgress->fill = part;
    }

    // A full piggy bank flies home first. Whoever opened this window says a moment later what comes then.
    void SetOnClosedAfterFlight() {
        CallLater(0.1f, {this, [this] {
                             const Callback<> next = std::exchange(mOnClosed, {});
                             SetOnClosed({this, [this, next] {
                                              CollectWindow::Fly("PiggyBankCollectWindow",
                                                                 {.from = mPiggyBank->ToCanvas()}, next);
                                          }});
                         }});
    }

    bool mHasFilled = false;
};

COMPONENT(CatchThiefEndWindow);

} // namespace
