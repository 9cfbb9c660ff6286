#include "game/board/play/effects/BigRocketEffect.h"

#include "game/board/records/ItemKinds.h"

void BigRocketEffect::Launch(EColorType color, EDir direction, Vec2 from) {
    GetObject().position = from;
    mHold.BeginEffect();
    SetOut(direction, 0, 10);
    std::vector<Object*> looks; // each direction has one for every colour
    GetObject().ForEach([&](Object& object) {
        if (ParseColorType(object.name) != EColorType::autoMax) looks.push_back(&object);
    });
    for (Object* const look : looks) look->SetActive(look->name == GetName(color));
    Ignite();
}

Routine BigRocketEffect::Ignite() {
    co_await Seconds(0.66f);
    mSpeed = 25;
    PlaySound("qv_sound_CrossRocket");
}

void BigRocketEffect::OnLeftBoard() {
    mHold.EndEffect();
    StopParticlesAfter(0.16f);
    EndAfter(1);
}
