// Leads from a collider to the stick that it belongs to.
#pragma once

#include "game/minigames/physics/Collider.h"

class StickBase;

class StickRoot : public Touching {
public:
    StickBase* GetStick() const; // or none

private:
    void OnCreated() override;
    void OnTouched(Collider& other, bool isTrigger) override;

    Ref<Object> mRoot;
};
