// Arranges the shown children of its object, whenever one comes, goes or changes its size. In between they may move as
// they like. Use Row, Column or GridLayout:
//
//     <Object size="400 80"> <with:Row spacing="16"/> … </Object>
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

#include <vector>

class Layout : public Component {
public:
    Vec2 spacing;
    Rect padding;      // left, bottom, right and top
    bool fits = false; // its object becomes as long as its children need

    void Arrange(); // at once: after a member has changed, or before somebody asks for positions

protected:
    struct Slot {
        Object* child;
        Vec2 size;
        Vec2 corner; // lower left, from that of all children together

        friend bool operator==(const Slot& a, const Slot& b) { return a.child == b.child && a.size == b.size; }
    };

    explicit Layout(Vec2 direction) : mDirection(direction) {}

    void Read(Element& element) override;
    void OnStarted() override { Arrange(); }
    void OnLateUpdate() override;

    virtual Vec2 Place(std::vector<Slot>& slots) const = 0; // sets the corners, and gives the size of all together

private:
    std::vector<Slot> Measure() const;

    const Vec2 mDirection;
    std::vector<Slot> mSlots; // as they were arranged
    Vec2 mSize;
};
