// The shape with which an object takes part in a story's physics:
//
//     <with:Collider layer="Ground"/>                            the rectangle of its object
//     <with:Collider layer="Loose" radius="0.45" falls="true"/>  a disc
//
// A trigger touches others, but holds nothing up. Components on the same object that are Touching are told.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

#include <memory>

struct cpBody;
struct cpShape;
struct PhysicsWorld;

enum class PhysicsLayer { Ground, Loose, Stick, StickBlock, SmallGameFail, SmallGameDog, SmallGameWater };

class Collider : public Component {
public:
    ~Collider() override { Leave(); }

    PhysicsLayer GetLayer() const { return mLayer; }
    bool IsTrigger() const { return mIsTrigger; }

private:
    friend class PhysicsSpace;

    void Read(Element& element) override;
    void OnShown() override { Join(); }
    void OnHidden() override { Leave(); }

    void Join();
    void Leave();
    void MoveBody() const;   // to where the object is
    void MoveObject() const; // to where its body has fallen

    PhysicsLayer mLayer = PhysicsLayer::Ground;
    float mRadius = 0;
    bool mIsTrigger = false, mFalls = false, mTurns = true;

    std::shared_ptr<PhysicsWorld> mWorld;
    cpBody* mBody = nullptr;
    cpShape* mShape = nullptr;
};

// Is told what its object's collider touches.
class Touching : public Component {
public:
    virtual void OnTouched(Collider& other, bool isTrigger) = 0; // a trigger is one of the two, or both
    virtual void OnParted(Collider&) {}
};
