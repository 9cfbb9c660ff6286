// Shows a short message with one or two buttons.
#pragma once

#include "game/app/windows/Dialog.h"

enum class TipKind { one_button, two_button };

class InfoTipWindow : public Dialog {
public:
    // `title`, `confirm` and `cancel` are keys of texts, but `description` is shown as it is.
    void Show(TipKind kind, Callback<> onConfirm, Callback<> onCancel, const std::string& title,
              const std::string& description, const std::string& confirm, const std::string& cancel);

private:
    PART(Label, mTextDesc);
    PART(Object, mButtonConfirm);
    PART(Object, mButtonCancel);
    PART(Object, mLeft);
    PART(Object, mMid);
    PART(Object, mRight);

    void OnCreated() override;

    Callback<> mOnConfirm, mOnCancel;
};
