#include "game/app/windows/WindowMotion.h"

#include "engine/picture/Image.h"
#include "engine/scene/Tween.h"
#include "engine/scene/World.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/Shade.h"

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
        if (Shade* const shade = background->Get<Shade>()) shade->Come();
        KillTweens(image);
        image->color = {0, 0, 0, 0};
        FadeTo(image, Shade::Dark, 0.3f);
    }
}

// Whether somebody waits for the window to close: then another one may follow.
static bool IsAwaited(const Object& background) {
    const BaseWindow* const window = background.GetAbove<BaseWindow>();
    return window && window->IsAwaited();
}

void PopOutWindow(Object* dialog, Object* background, Callback<> done, float seconds) {
    dialog->SetActive(false);
    dialog->GetWorld().CallLater(seconds, dialog->GetLife(), done);
    if (Image* const image = GetImage(background)) {
        if (Shade* const shade = background->Get<Shade>()) shade->Leave(IsAwaited(*background) ? seconds : 0);
        KillTweens(image);
        FadeTo(image, 0, seconds);
    }
}

void PopIn(Object* part) {
    part->SetActive(true);
    part->scale = {};
    ScaleTo(part, 1, 0.25f, Ease::OutBack);
}

} // namespace CommonHelper
