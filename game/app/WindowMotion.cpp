// The steps and times of both motions.
#include "game/app/WindowMotion.h"

#include "engine/Image.h"
#include "engine/Tween.h"
#include "engine/World.h"

namespace CommonHelper {

static Image* GetImage(Object* object) { return object ? object->Get<Image>() : nullptr; }

void PopInWindow(Object* dialog, Object* background) {
    KillTweens(dialog);
    dialog->SetActive(true);
    dialog->scale = {0.2f, 0.2f};
    Sequence(dialog)
        .Append(ScaleTo(dialog, 1.05f, 0.1f, Ease::OutSine))
        .Append(ScaleTo(dialog, {0.95f, 0.975f}, 0.1f, Ease::OutSine))
        .Append(ScaleTo(dialog, 1, 0.1f, Ease::OutSine));
    if (Image* const image = GetImage(background)) {
        KillTweens(image);
        image->color = {0, 0, 0, 0};
        FadeTo(image, 0.8f, 0.3f);
    }
}

void PopOutWindow(Object* dialog, Object* background, Callback<> done) {
    dialog->SetActive(false);
    dialog->GetWorld().CallLater(0.2f, dialog->GetLife(), done);
    if (Image* const image = GetImage(background)) {
        KillTweens(image);
        FadeTo(image, 0, 0.2f);
    }
}

} // namespace CommonHelper
