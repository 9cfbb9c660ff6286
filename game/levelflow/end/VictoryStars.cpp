#include "game/levelflow/end/VictoryStars.h"

#include "engine/picture/Group.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"

#include <fmt/format.h>

COMPONENT(VictoryStars);

void VictoryStars::OnCreated() {
    for (const Object* star : mStarList) mPlaces.push_back(star->position);
}

Routine VictoryStars::Play(int stars) {
    co_await Seconds(0.5f);
    for (int star = 0; star < stars; ++star) {
        PlayStar(star);
        co_await Seconds(0.3f);
    }
}

Routine VictoryStars::PlayStar(int index) {
    Object* const star = mStarList[std::size_t(index)];
    const Vec2 place = mPlaces[std::size_t(index)];
    star->SetActive(true);
    star->position = place + Vec2{0, -240};
    star->scale = {6, 6};
    Group* const look = star->Get<Group>();
    look->alpha = 0;
    FadeTo(look, 1, 0.15f);
    Sequence(star)
        .Append(ScaleTo(star, 0.9f, 0.3f, Ease::InSine))
        .Join(MoveTo(star, place, 0.3f, Ease::InSine))
        .Append(ScaleTo(star, 1.05f, 0.08f, Ease::Linear))
        .Append(ScaleTo(star, 1, 0.08f, Ease::Linear));
    co_await Seconds(0.3f);
    AudioManager::PlaySound(fmt::format("qv_star{}", index + 1));
    star->Find("effect")->SetActive(true);
    ShakePosition(GetObject().GetParent(), {40, 40}, 0.06f, {100, 180}); // the whole window
    onLanded(index);
    co_await Seconds(1);
    star->Find("mask")->SetActive(true);
}

void VictoryStars::OnHidden() {
    for (Object* star : mStarList) {
        star->SetActive(false);
        for (const char* const part : {"effect", "mask"}) star->Find(part)->SetActive(false);
    }
}
