#include "game/app/widgets/FlyIn.h"

#include "engine/picture/Group.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/ShowEffect.h"

void FlyIn(Object* prize, Object* place, const Callback<>& arrived) {
    const Vec2 from{0, 111}, to = place->position;
    Group* const all = &prize->GetOrAdd<Group>();
    all->alpha = 0;
    prize->position = from;
    prize->scale = {1, 1};
    prize->SetActive(true);
    Sequence(prize)
        .Wait(1)
        .Call({prize, [] { AudioManager::PlaySound("qv_sound_StarMove"); }})
        .Append(MoveYTo(prize, from.y + 10, 0.5f, Ease::OutBack))
        .Join(FadeTo(all, 1, 0.5f))
        .Wait(0.25f)
        .Append(PathTo(prize, {from, (from + to) * 0.5f + Vec2{0, 90}, to}, 0.75f, Ease::InBack))
        .Join(ScaleTo(prize, 0.8f, 0.75f, Ease::InBack))
        .Then({prize, [prize, place, arrived] {
                   prize->SetActive(false);
                   ShakeScale(place, {0.3f, 0.3f}, 0.3f);
                   ShowEffect(Template::Get("CollectEffect"), *place);
                   AudioManager::PlaySound("qv_sound_StarArrival");
                   arrived();
               }});
}
