// <with:ForceBreak/> on a blocker: when sticks press on it from opposite sides, all that touch it go back to their
// start.
#include "engine/scene/Template.h"
#include "game/minigames/physics/Collider.h"
#include "game/minigames/physics/PhysicsSpace.h"
#include "game/minigames/sticks/StickControl.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

enum ObjDir { OBJ_DIR_UP, OBJ_DIR_RIGHT, OBJ_DIR_DOWN, OBJ_DIR_LEFT }; // opposite sides are two apart

static ObjDir GetSide(Vec2 way) {
    if (std::abs(way.x) > std::abs(way.y)) return way.x >= 0 ? OBJ_DIR_RIGHT : OBJ_DIR_LEFT;
    return way.y >= 0 ? OBJ_DIR_UP : OBJ_DIR_DOWN;
}

class ForceBreak : public Touching {
    struct Contact {
        Ref<Collider> stick;
        ObjDir side;
    };

    void OnTouched(Collider& other, bool isTrigger) override {
        if (isTrigger || other.GetLayer() != PhysicsLayer::Stick) return;
        OnParted(other);
        const Vec2 way = PhysicsSpace::GetPosition(other.GetObject()) - PhysicsSpace::GetPosition(GetObject());
        mContacts.push_back({&other, GetSide(way)});
        const bool isPressed = std::ranges::any_of(mContacts, [&](const Contact& one) {
            return std::ranges::any_of(mContacts,
                                       [&](const Contact& two) { return std::abs(one.side - two.side) == 2; });
        });
        if (isPressed) SendAllBack();
    }

    void OnParted(Collider& other) override {
        std::erase_if(mContacts, [&](const Contact& contact) { return !contact.stick || contact.stick == &other; });
    }

    void SendAllBack() const {
        for (const Contact& contact : mContacts)
            if (StickControl* const stick = contact.stick->GetObject().GetAbove<StickControl>()) stick->ResetToStart();
    }

    std::vector<Contact> mContacts;
};
COMPONENT(ForceBreak);
