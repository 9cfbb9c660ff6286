#include "game/app/loading/CoverWindow.h"

#include "engine/base/Random.h"
#include "engine/scene/Tween.h"

#include <algorithm>

float CoverWindow::GetFillScale() const {
    const Vec2 size = GetObject().GetSize();
    return std::max(size.x / 720, size.y / 1280);
}

void CoverWindow::ShowRandomPicture() {
    const int chosen = LookRandom().Range(0, int(mImageList.size()));
    for (int i = 0; i < int(mImageList.size()); ++i) mImageList[std::size_t(i)]->SetActive(i == chosen);
    mShownPicture = mImageList[std::size_t(chosen)];
    mShownPicture->scale = {0, 0};
    ScaleTo(mShownPicture, 0.9f, 0.2f, Ease::OutBack);
}

void CoverWindow::Uncover() {
    sClosed = nullptr;
    mTextLoading->text = "";
    ScaleTo(mShownPicture, 0, 0.5f, Ease::InBack).Then({this, &CoverWindow::OnCloseFinished});
}

void CoverWindow::OnCloseFinished() {
    for (Object* picture : mImageList) picture->SetActive(false);
    mSpine_Loading->Clear();
    mSpine_Loading->Queue("open");
}
