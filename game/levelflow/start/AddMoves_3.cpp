#include "game/levelflow/start/AddMoves_3.h"

#include "engine/picture/Group.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"

COMPONENT(AddMoves_3);

void AddMoves_3::Fly(Vec2 target, Callback<> done) {
    Object* const label = &GetObject();
    mTextNum->text = "+3";
    label->scale = {1, 1};
    Group* const group = label->Get<Group>();
    if (group) group->alpha = 0;
    AudioManager::PlaySound("qv_sound_StarMove");
    Sequence(this)
        .Append(ScaleTo(label, 1.1f, 0.5f, Ease::OutBack))
        .Join(MoveYTo(label, label->position.y + 150, 0.5f, Ease::OutBack))
        .Join(FadeTo(group, 1, 0.5f))
        .Wait(0.5f)
        .Append(MoveTo(label, target, 0.5f, Ease::InBack))
        .Join(ScaleTo(label, 1, 0.5f, Ease::InBack))
        .Then({this, [this, done] {
                   GetObject().SetActive(false);
                   AudioManager::PlaySound("qv_sound_StarArrival");
                   done();
               }});
}
