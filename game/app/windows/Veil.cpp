#include "game/app/windows/Veil.h"

#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/loading/CoverWindow.h"
#include "game/app/windows/PanelHelper.h"

#include <algorithm>

COMPONENT(Veil);

static Object* FindWindow(const Shade& shade, const Object& windows) {
    for (Object* object = &shade.GetObject(); object; object = object->GetParent())
        if (object->GetParent() == &windows) return object;
    return nullptr;
}

bool Veil::TakeOver(const Shade& shade, float seconds) {
    const PanelHelper* const panels = shade.GetObject().GetAbove<PanelHelper>();
    if (!panels || !panels->GetObject().IsShown() || shade.GetObject().GetAbove<Veil>()) return false;
    Object& windows = panels->GetObject();
    const Object& window = *FindWindow(shade, windows);
    if (window.GetIndex() == int(windows.GetChildren().size())) return false; // it is being destroyed
    Object* object = windows.Find("Veil");
    if (!object) object = Template::Get("Veil")->Make(windows);
    object->Get<Veil>()->LieBelow(window, shade, seconds);
    return true;
}

void Veil::Lift() {
    const PanelHelper* const panels = PanelHelper::GetInstance();
    if (Object* const veil = panels ? panels->GetObject().Find("Veil") : nullptr) veil->SetActive(false);
}

void Veil::LieBelow(const Object& window, const Shade& shade, float seconds) {
    constexpr float visible = 0.1f;
    const float dark = std::max(GetObject().IsActive() ? mBG->color.a : 0, shade.GetDarkness());
    if (dark < visible) return;
    const int place = window.GetIndex();
    GetObject().SetIndex(GetObject().GetIndex() < place ? place - 1 : place);
    GetObject().SetActive(true);
    mBG->Come(true);
    mBG->color.a = dark;
    mBackdrop->SetActive(shade.HasBackdrop());
    mHeldUntil = GetWorld().GetTick() + World::ToTicks(seconds);
}

void Veil::OnLateUpdate() {
    constexpr float fadeTime = 0.2f;
    const Shade* const above = mBG->FindDarkestAbove();
    const float next = above ? above->GetDarkness() : 0;
    const bool comes = next > std::exchange(mNext, next);
    float& dark = mBG->color.a;
    const bool isCovered = above && next >= dark && (!mBackdrop->IsActive() || above->HasBackdrop());
    if (isCovered || dark <= 0) return GetObject().SetActive(false);
    if (comes || GetWorld().GetTick() < mHeldUntil || CoverWindow::HidesAll()) return;
    dark -= Shade::Dark / float(World::ToTicks(fadeTime));
}
