#include "game/platform/PurchaseResultWindow.h"

#include "engine/scene/Template.h"
#include "game/app/sound/AudioManager.h"

COMPONENT(PurchaseResultWindow);

void PurchaseResultWindow::ShowResult(PurchaseResult result) {
    static constexpr const char* texts[][2] = {{"", ""},
                                               {"{PurchaseSuccess}", "{PurchaseSuccessDesc}"},
                                               {"{NoConnection}", "{NoConnectionDesc}"},
                                               {"{PurchaseFail}", "{PurchaseFailDesc}"},
                                               {"{NoConnection}", "{NoConnectionDesc}"}};
    if (result == PurchaseResult::none) return;
    AudioManager::PlaySound(result == PurchaseResult::success ? "sound_prize" : "sound_locked");
    mTextTitle->Show(texts[int(result)][0]);
    mTextDesc->Show(texts[int(result)][1]);
    if (result == PurchaseResult::error && !mMessage.empty()) mTextDesc->text = mMessage;
}

void PurchaseResultWindow::ShowResultWithMessage(PurchaseResult result, const std::string& message) {
    mMessage = message;
    ShowResult(result);
}

void PurchaseResultWindow::ShowMonthSignSuccess() {
    AudioManager::PlaySound("sound_prize");
    mTextTitle->Show("{PurchaseSuccess}");
    mTextDesc->Show("{BuyMonthSignSuccess}");
}
