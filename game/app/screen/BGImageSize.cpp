#include "game/app/screen/BGImageSize.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "game/app/levels/CurrentLevel.h"

#include <algorithm>
#include <utility>

COMPONENT(BGImageSize);
void BGImageSize::OnShown() {
    FitToParent();
    ShowGround();
    Image::OnShown();
}

void BGImageSize::OnUpdate() {
    FitToParent(); // the screen may change its shape
    const int version = Pictures::GetInstance().GetVersion();
    if (std::exchange(mPicturesVersion, version) != version) ShowGround();
}

void BGImageSize::FitToParent() {
    const Vec2 size = GetObject().GetParent()->GetSize();
    const float scale = std::max(size.x / 720, size.y / 1280);
    GetObject().scale = {scale, scale};
}

// A picture without alpha leaves the screen black. Lessons, which tint the scene and light it again, keep alphas.
void BGImageSize::RefreshSprite() {
    color = {1, 1, 1, CurrentLevel::IsLevelKind(LevelKind::time_limited_level) ? 0.f : 1.f};
    ShowGround();
}

void BGImageSize::ShowGround() {
    const std::string next = ChooseGround();
    if (next == overridePicture) return;
    if (const Picture* const left = overridePicture == "white" ? nullptr : GetPicture()) left->texture->Release();
    overridePicture = next;
}

// An empty name stands for the scene's own picture.
std::string BGImageSize::ChooseGround() const {
    if (color.a == 0) return "white";
    const Pictures& pictures = Pictures::GetInstance();
    const std::string ground = picture + "_" + findLandscape();
    return pictures.Has(ground) && !pictures.IsDressed(picture) ? ground : "";
}
