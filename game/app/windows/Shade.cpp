// Of several shades, the one on top darkens in full, and those below only add what it lacks.
#include "game/app/windows/Shade.h"

#include "engine/picture/Group.h"
#include "engine/picture/Look.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/windows/Backdrop.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/Veil.h"

#include <algorithm>

COMPONENT(Shade);

static std::vector<const Shade*>& GetShown() {
    static std::vector<const Shade*> shown;
    return shown;
}

Shade::~Shade() { std::erase(GetShown(), this); }

void Shade::OnShown() {
    Image::OnShown();
    Come();
    GetShown().push_back(this);
}

void Shade::OnHidden() {
    if (!mIsFading) Leave(0.1f);
    std::erase(GetShown(), this);
}

static constexpr float ComingTime = 0.3f;

void Shade::Come(bool atOnce) {
    mHasLeft = mIsFading = false;
    mComesFrom = GetWorld().GetTick() - (atOnce ? World::ToTicks(ComingTime) : 0);
}

void Shade::Leave(float seconds) {
    mHasLeft = Veil::TakeOver(*this, seconds);
    mIsFading = mHasLeft && seconds <= 0;
}

// How much is left of an object after all groups above it have faded it.
static float GetFade(const Object* object) {
    float fade = 1;
    for (; object; object = object->GetParent())
        if (const Group* const group = object->Get<Group>()) fade *= group->alpha;
    return fade;
}

float Shade::GetDarkness() const {
    if (mHasLeft) return 0;
    const std::int64_t ticks = GetWorld().GetTick() - mComesFrom;
    return std::min(color.a, Dark * float(ticks) / float(World::ToTicks(ComingTime))) * GetFade(&GetObject());
}

bool Shade::HasBackdrop() const {
    const BaseWindow* const window = GetObject().GetAbove<BaseWindow>();
    if (!window) return false;
    const std::vector<Backdrop*> backdrops = window->GetObject().GetAll<Backdrop>();
    return !backdrops.empty() && backdrops[0]->GetObject().IsActive();
}

static std::vector<int> GetPath(const Object* object) {
    std::vector<int> path;
    for (; object->GetParent(); object = object->GetParent()) path.push_back(object->GetIndex());
    std::ranges::reverse(path);
    return path;
}

const Shade* Shade::FindDarkestAbove() const {
    const Shade* darkest = nullptr;
    const std::vector<int> path = GetPath(&GetObject());
    for (const Shade* const other : GetShown())
        if (other != this && (!darkest || other->GetDarkness() > darkest->GetDarkness()) &&
            GetPath(&other->GetObject()) > path)
            darkest = other;
    return darkest;
}

void Shade::AddLook(Look& look) const {
    Image::AddLook(look);
    const float full = color.a * GetFade(&GetObject());
    if (full <= 0) return;
    const Shade* const other = FindDarkestAbove();
    const float above = other ? other->GetDarkness() : 0, own = GetDarkness();
    look.alpha *= above < own ? (1 - (1 - own) / (1 - above)) / full : 0;
}
