// Tells of the lucky draw before it begins.
#include "game/app/windows/Dialog.h"
#include "game/daily/wheels/LuckDrawManager.h"

namespace {

class LuckDrawNoticeWindow : public Dialog {
    PART(Text, mTextJackpot);
    PART(Label, mTextDesc);

    void OnShown() override {
        Dialog::OnShown();
        DatedEvent::Find("LuckDrawNoticeManager")->AddPopCount();
        mTextJackpot->text = std::to_string(LuckDrawManager::GetJackpot());
        mTextDesc->Show("{JackpotDesc}", "3", std::to_string(LuckDrawManager::GetWinsPerTicket()));
    }
};

COMPONENT(LuckDrawNoticeWindow);

} // namespace
