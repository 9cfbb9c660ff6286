// A named thing in the scene: a place in the tree, a rectangle, and the components that make it do something.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Object : public Mortal {
public:
    Object(World& world, Object* parent, std::string name, bool active = true);
    ~Object();

    std::string name;
    Vec2 position;      // of its pivot, from the parent's
    float depth = 0;    // what lies deeper is drawn earlier, among pictures of one sorting order
    float rotation = 0; // degrees, anticlockwise
    Vec2 scale{1, 1};
    Vec2 pivot{0.5f, 0.5f};     // the point that stays when it grows or turns, as a part of the size
    bool catchesTaps = false;   // also while nothing of it can be seen
    bool ignoresTaps = false;   // it and everything below let taps through
    bool clipsChildren = false; // what sticks out of its rectangle is neither seen nor tapped
    bool costs = false;         // a tap on it or below pays, spends or gives up something

    World& GetWorld() const { return mWorld; }
    Object* GetParent() const { return mParent; }
    const std::vector<std::unique_ptr<Object>>& GetChildren() const { return mChildren; }
    const std::vector<std::unique_ptr<Component>>& GetComponents() const { return mComponents; }
    Object& AddChild(std::string childName, bool active = true);
    Object* Find(std::string_view path) const; // the one below at a path such as "group/open", or none

    // Its place on the screen stays as it is, unless `keepPlace` is false: then its position counts from the new
    // parent.
    void SetParent(Object& parent, bool keepPlace = true);
    int GetIndex() const; // among its siblings; the last lies on top
    void SetIndex(int index);

    // The rectangle. Anchors are points of the parent's rectangle, as parts of its size; where the two differ, the
    // object grows with its parent. The anchored position counts from the anchors.
    Vec2 GetSize() const { return mSize; }
    void SetSize(Vec2 size);
    void SetAnchors(Vec2 min, Vec2 max);
    Vec2 GetAnchorSpan() const { return mAnchorMax - mAnchorMin; }
    Vec2 GetAnchoredPosition() const { return position - GetAnchorPoint(); }
    void SetAnchoredPosition(Vec2 anchored) { position = anchored + GetAnchorPoint(); }
    void SetEdges(Rect offsets); // how far its corners lie inside (min) and outside (max) of the anchors
    Rect GetRect() const { return {pivot * mSize * -1, (Vec2{1, 1} - pivot) * mSize}; } // as seen from its pivot

    // GetTransform leads from its own space to that of its parent, the others to the canvas or back.
    Transform GetTransform() const { return Transform::From(position, rotation, scale); }
    Transform GetCanvasTransform() const;
    Vec2 ToCanvas(Vec2 point = {}) const { return GetCanvasTransform() * point; }
    Vec2 FromCanvas(Vec2 point) const { return GetCanvasTransform().Inverse() * point; }
    void SetCanvasPosition(Vec2 point) { position = mParent ? mParent->FromCanvas(point) : point; }

    // Takes effect at once and down the tree. Showing what is already shown does nothing.
    void SetActive(bool active);
    bool IsActive() const { return mIsActive; }
    bool IsShown() const;               // it and everything above it is active
    std::int64_t GetShownSince() const; // the frame in which it came into sight

    // Call this when it comes up, or shows something else, where the player may be about to tap what was there before.
    void Renew() { mNewSince = GetFrame(); }
    std::int64_t GetNewSince() const; // the frame of the last Renew, here or above
    bool CostsSomething() const { return costs || (mParent && mParent->CostsSomething()); }

    // When this returns, it is gone for everybody. Code of its own that is running may run on.
    void Destroy();
    void DestroyChildren();

    // A picture of this object as it looks now, without the classes that drive it.
    Object& CopyLooks(Object& parent) const;

    // The topmost object, here or below, that gets a tap at this point of its parent's space.
    Object* HitTest(Vec2 point);

    // Tells all its components; nobody has to care.
    void Send(std::string_view message);

    template <class T>
    T& Add() {
        auto component = std::make_unique<T>();
        T& added = *component;
        Adopt(std::move(component));
        return added;
    }

    template <class T>
    T* Get() const {
        for (const auto& component : mComponents)
            if (T* match = dynamic_cast<T*>(component.get())) return match;
        return nullptr;
    }
    template <class T>
    T& GetOrAdd() {
        T* const found = Get<T>();
        return found ? *found : Add<T>();
    }
    template <class T>
    T* GetAbove() const { // on this object or the nearest above
        for (const Object* object = this; object; object = object->mParent)
            if (T* match = object->Get<T>()) return match;
        return nullptr;
    }

    // All components of a kind on this object and below, in tree order, hidden ones too.
    template <class T>
    std::vector<T*> GetAll() {
        std::vector<T*> all;
        ForEach([&](Object& object) {
            for (const auto& component : object.mComponents)
                if (T* match = dynamic_cast<T*>(component.get())) all.push_back(match);
        });
        return all;
    }

    // This object and everything below, in tree order, hidden ones too. The visitor mustn't change the tree.
    template <class Visit>
    void ForEach(const Visit& visit) {
        visit(*this);
        for (const auto& child : mChildren) child->ForEach(visit);
    }

private:
    friend class Template;
    friend class World;

    void Adopt(std::unique_ptr<Component> component);
    void UpdateShown();
    std::int64_t GetFrame() const;
    Vec2 GetAnchorPoint() const;

    World& mWorld;
    Object* mParent;
    Vec2 mSize, mAnchorMin{0.5f, 0.5f}, mAnchorMax{0.5f, 0.5f};
    bool mIsActive;
    std::int64_t mActiveSince = -1000, mNewSince = -1000; // frames
    std::vector<std::unique_ptr<Component>> mComponents;
    std::vector<std::unique_ptr<Object>> mChildren;
};
