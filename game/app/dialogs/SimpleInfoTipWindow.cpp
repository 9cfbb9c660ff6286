#include "game/app/dialogs/SimpleInfoTipWindow.h"

#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"

#include <algorithm>

COMPONENT(SimpleInfoTipWindow);

void SimpleInfoTipWindow::Open(const std::string& text) {
    PanelHelper::Open("SimpleInfoTipWindow", [&](Object& window) { window.Get<SimpleInfoTipWindow>()->ShowTip(text); });
}

void SimpleInfoTipWindow::Refuse(const std::string& text) {
    AudioManager::PlaySound("sound_locked");
    Open(text);
}

void SimpleInfoTipWindow::ShowTip(const std::string& text) {
    mTipSequence.Kill();
    mTip->SetActive(true);
    mTextTip->text = text;
    const Vec2 size = mTextTip->GetPreferredSize(), room = mTextTip->GetObject().GetSize();
    mTip->SetSize({std::min(size.x, room.x) + 72, size.y + 40});
    mTip->position = {0, -60};
    mTip->scale = {0.1f, 0.1f};
    mTipSequence = Sequence(this)
                       .Append(ScaleTo(mTip, 1, 0.2f, Ease::OutBack))
                       .Join(MoveYTo(mTip, -44, 0.2f, Ease::Linear))
                       .Append(MoveYTo(mTip, 36, 1, Ease::Linear))
                       .Wait(1)
                       .Call({this, &SimpleInfoTipWindow::OnTipFinished});
}

void SimpleInfoTipWindow::OnTipFinished() { mTip->SetActive(false); }

void SimpleInfoTipWindow::OnHidden() {
    mTipSequence.Kill();
    OnTipFinished();
}
