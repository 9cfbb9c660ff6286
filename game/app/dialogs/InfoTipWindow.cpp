#include "game/app/dialogs/InfoTipWindow.h"

#include "game/app/widgets/PointerListener.h"

COMPONENT(InfoTipWindow);

void InfoTipWindow::OnCreated() {
    const auto hideAndCall = [this](Callback<> InfoTipWindow::*call) {
        GetObject().SetActive(false);
        (this->*call)();
    };
    OnClick(mButtonConfirm, {this, [=] { hideAndCall(&InfoTipWindow::mOnConfirm); }});
    OnClick(mButtonCancel, {this, [=] { hideAndCall(&InfoTipWindow::mOnCancel); }});
}

void InfoTipWindow::Show(TipKind kind, Callback<> onConfirm, Callback<> onCancel, const std::string& title,
                         const std::string& description, const std::string& confirm, const std::string& cancel) {
    const bool hasTwo = kind == TipKind::two_button;
    mButtonConfirm->position = hasTwo ? mLeft->position : mMid->position;
    mButtonCancel->position = mRight->position;
    mButtonCancel->SetActive(hasTwo);

    mTextTitle->Show('{' + title + '}');
    mTextDesc->text = description;
    Label::On(mButtonConfirm).Show('{' + confirm + '}');
    Label::On(mButtonCancel).Show('{' + cancel + '}');
    mOnConfirm = std::move(onConfirm);
    mOnCancel = std::move(onCancel);
}
