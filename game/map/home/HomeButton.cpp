#include "game/map/home/HomeButton.h"

#include "engine/scene/Tween.h"
#include "engine/scene/World.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/ShowEffect.h"
#include "game/map/home/HomeButtonInfo.h"
#include "game/map/home/TelescopicStrip.h"

#include <algorithm>

COMPONENT(HomeButton);

static constexpr Color Dark{0.68f, 0.66f, 0.7f};

void HomeButton::SetInfo(const HomeButtonInfo& info) {
    mInfo = &info;
    GetObject().costs = info.costs;
    mIcon->picture = info.picture;
    mRing->SetActive(info.progress);
    OnClick(mButton, {this, [this] {
                          TelescopicStrip::Close();
                          if (!mInfo->GetCaption().empty()) mInfo->Tap(); // it may have ended a moment ago
                      }});
}

bool HomeButton::Refresh() {
    const std::string caption = mInfo->GetCaption();
    if (caption.empty()) return false;
    mTextCaption->Show(caption);
    const std::string tag = mInfo->tag ? mInfo->tag(*mInfo) : "";
    mTextTag->Show(tag);
    if (mInfo->look) mIcon->picture = mInfo->look(*mInfo);
    mIcon->color = mInfo->sleeps && mInfo->sleeps(*mInfo) ? Dark : Color();
    const bool isFree = mInfo->badge && mInfo->badge(*mInfo);
    const bool isForVideo = !isFree && mInfo->video && mInfo->video(*mInfo);
    mTag->GetObject().SetActive(!tag.empty());
    mTag->picture = isFree ? "badge_red" : "badge_brown";
    mBadge->SetActive(tag.empty() && isFree);
    mVideo->SetActive(tag.empty() && isForVideo);
    mIsWaiting = isFree || isForVideo;
    return true;
}

void HomeButton::CountSecond() {
    if (mInfo->waves > 0 && ++mSeconds % mInfo->waves == 0 && mIsWaiting) Wave();
}

void HomeButton::Wave() {
    Sequence wave(this);
    for (const float degrees : {12.f, -12.f, 9.f, -9.f, 0.f})
        wave.Append(RotateTo(mIcon, degrees, 0.1f, Ease::InOutSine));
}

void HomeButton::RefreshProgress(bool animated) {
    if (!mInfo->progress) return;
    const float part = std::min(mInfo->progress(*mInfo), 1.0f);
    KillTweens(mRingFill.Get());
    if (!animated) return void(mRingFill->fill = part);
    FillTo(mRingFill, part, 0.3f);
    Shake();
}

void HomeButton::Shake() {
    if (!GetObject().IsShown()) return;
    ShakeScale(&GetObject(), {0.3f, 0.3f}, 0.3f);
    Sparkle();
}

void HomeButton::Sparkle() { ShowEffect(*mEffect_collect, GetObject(), mButton->position); }

// The points of the way here, in an arc from the middle of the screen.
std::vector<Vec2> HomeButton::GetFlyTargets() const {
    if (!GetObject().IsShown()) return {};
    const Vec2 end = GetIconPosition();
    const float inwards = end.x < GetWorld().GetRoot().GetSize().x / 2 ? 1 : -1;
    return {end + Vec2{230 * inwards, -90}, end + Vec2{150 * inwards, 60}, end};
}
