#include "game/app/player/CloudCount.h"

#include "game/app/native/NativeBridge.h"

CloudCount& CloudCount::operator=(int value) {
    if (value == mValue) return *this;
    if (mOnChange) mOnChange(mValue, value);
    Upload(value);
    mValue = value;
    return *this;
}

void CloudCount::Upload(int value) const { NativeBridge::UploadCount(mField, value); }
