// What an object can do or show: a picture, a button, a window. Derive from it and override the moments you need.
//
// In the constructor there is no object yet; life begins with OnCreated.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Ref.h"
#include "engine/scene/PointerEvent.h"

#include <string_view>
#include <vector>

class Element;
struct KeyEvent;
struct Look;
class Object;
class PartBase;
class RoutineState;
class World;

class Component : public Mortal {
public:
    virtual ~Component() = default;

    Object& GetObject() const { return *mObject; }
    World& GetWorld() const;

    // Calls later, hidden or not, unless this component is destroyed or cancels its calls before.
    void CallLater(float seconds, Callback<> call);
    void CancelCalls() { mCalls.reset(); }

    void StopRoutines();

protected:
    // The moments, in their order.
    virtual void OnCreated() {} // once, at the first activation, before anything that appears with it is shown
    virtual void OnShown() {}   // at every activation
    virtual void OnStarted() {} // once, before the first update and picture; by now the opener has set what it wants
    virtual void OnUpdate() { mUpdates = false; }         // every tick while shown
    virtual void OnAnimate() { mAnimates = false; }       // the same, beside the tweens: for what moves by itself
    virtual void OnLateUpdate() { mLateUpdates = false; } // the same, after all updates, routines and tweens
    virtual void OnHidden() {}
    virtual void OnDestroyed() {}

    virtual void OnResized() {} // its object got another size
    // True when it is taken; otherwise the parent is asked.
    virtual bool OnPointer(const PointerEvent&) { return false; }
    virtual bool OnKey(const KeyEvent&) { return false; } // only while it has the input's focus
    virtual void OnMessage(std::string_view) {}           // sent by name, by Object::Send

    virtual void Read(Element&) {}          // takes its own attributes from a template
    virtual void AddLook(Look&) const {}    // for every picture: what is drawn of its object, and how
    virtual void CopyLook(Object&) const {} // adds the same look to another object; only what is a look does this

private:
    friend class FrameWalk;
    friend class Input;
    friend class Object;
    friend class PartBase;
    friend class RoutineState;
    friend class Template;
    friend class World;

    // Each checks whether it is due, because any moment of one component may hide or destroy the next.
    void Create();
    void Show();
    void Start();
    void Update();
    void Animate();
    void LateUpdate();
    void Hide();
    void Destroy();

    Object* mObject = nullptr;
    bool mIsCreated = false, mIsShown = false, mIsStarted = false;
    bool mUpdates = true, mAnimates = true, mLateUpdates = true; // until it turns out that it has nothing to do
    std::vector<PartBase*> mParts;
    std::vector<RoutineState*> mRoutines;
    std::shared_ptr<const void> mCalls; // the delayed calls live as long as this
};
