#include "game/app/widgets/PointerListener.h"

#include "engine/scene/World.h"
#include "game/app/sound/AudioManager.h"

#include <utility>

void OnClick(Object* button, Callback<Object*> call) {
    PointerListener& listener = PointerListener::Get(button, true);
    listener.mClickSound = true;
    listener.onClick = std::move(call);
}

PointerListener& PointerListener::Get(Object* object, bool pressScale) {
    if (PointerListener* listener = object->Get<PointerListener>()) return *listener;
    PointerListener& added = object->Add<PointerListener>();
    added.mPressScale = pressScale;
    return added;
}

bool PointerListener::OnPointer(const PointerEvent& event) {
    Object* const object = &GetObject();
    const int fingers = GetWorld().GetInput().GetFingerCount();
    switch (event.kind) {
        case PointerKind::Press:
            mPressedAt = GetWorld().GetFrame();
            if (fingers > 1) break;
            onDown(object);
            ShowPressed(true);
            break;
        case PointerKind::Release:
            onUp(object);
            ShowPressed(false);
            break;
        case PointerKind::Click:
            // No click while another finger is down, or when the button says something else than when it was pressed.
            if (fingers > 0 || object->GetNewSince() > mPressedAt) break;
            if (mClickSound) AudioManager::PlaySound("qv_sound_button_clicked");
            onClick(object);
            break;
        default: return false;
    }
    return true;
}

void PointerListener::ShowPressed(bool pressed) {
    if (mPressScale) GetObject().scale = pressed ? Vec2{0.9f, 0.9f} : Vec2{1, 1};
}
