// The one on top darkens in full, and those below only add what it lacks.
#include "game/app/Shade.h"

#include "engine/Look.h"
#include "engine/Object.h"
#include "engine/Template.h"

#include <algorithm>

COMPONENT(Shade);

static std::vector<const Shade*>& GetShown() {
    static std::vector<const Shade*> shown;
    return shown;
}

void Shade::OnShown() {
    Image::OnShown();
    GetShown().push_back(this);
}

void Shade::OnHidden() { std::erase(GetShown(), this); }

static std::vector<int> GetPath(const Object* object) {
    std::vector<int> path;
    for (; object->GetParent(); object = object->GetParent()) path.push_back(object->GetIndex());
    std::ranges::reverse(path);
    return path;
}

void Shade::AddLook(Look& look) const {
    Image::AddLook(look);
    float above = 0;
    const std::vector<int> path = GetPath(&GetObject());
    for (const Shade* const other : GetShown())
        if (other != this && other->color.a > above && GetPath(&other->GetObject()) > path) above = other->color.a;
    if (above > 0) look.alpha *= above < color.a ? (1 - (1 - color.a) / (1 - above)) / color.a : 0;
}
