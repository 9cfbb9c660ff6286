// A backdrop comes faster than the shade below it, so that little is seen of what it hides.
#include "game/app/windows/Backdrop.h"

#include "engine/picture/Look.h"
#include "engine/picture/Painter.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/Shade.h"

COMPONENT(Backdrop);

void Backdrop::OnCreated() {
    GetObject().SetEdges({}); // whatever the size of its picture
    const BaseWindow* const window = GetObject().GetAbove<BaseWindow>();
    if (!window) return;
    mShade = window->GetObject().GetAll<Shade>().front();
    mShade->sortingOrder = -2; // both lie below all else in the window
    sortingOrder = -1;
}

void Backdrop::AddLook(Look& look) const {
    Image::AddLook(look);
    if (mShade) look.alpha *= std::min(1.f, 1.5f * mShade->GetDarkness() / Shade::Dark);
}

// Mostly it hides the whole scene, which then needn't be drawn.
void Backdrop::Draw(Painter& painter) const {
    painter.opaque = true;
    Image::Draw(painter);
}
