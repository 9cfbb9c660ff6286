// Shows a part of its first child, the content, which can be dragged and flung. It gives way a little at its ends and
// springs back.
//
//     <ScrollView as="mScrollRect" size="640 800">
//       <Object anchors="0 1 1 1" pivot="0.5 1" size="640 2000"> … </Object>
//     </ScrollView>
//
// The content may also be moved by code, at once or by a tween: setting `velocity` to nothing keeps a fling from
// disturbing it.
#pragma once

#include "engine/base/CallbackList.h"
#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

class ScrollView : public Component {
public:
    bool horizontal = false, vertical = true;
    Vec2 velocity;             // units a second
    CallbackList<> onScrolled; // after every movement, by hand or by code

    Object* GetContent() const; // or none

    // How far the content lies outside of where it comes to rest; nothing while all is well.
    Vec2 GetExcess() const;

    // Public because something that lies in the content may pass on a drag that began as its own.
    bool OnPointer(const PointerEvent& event) override;

private:
    void Read(Element& element) override;
    void OnCreated() override;
    void OnStarted() override;
    void OnHidden() override;
    void OnUpdate() override;
    void OnLateUpdate() override;

    bool Takes(Vec2 direction) const;
    bool Push(Vec2 way);
    void Drag(Vec2 delta);
    void Glide();

    bool mIsDragged = false;
    bool mIsWheeled = false; // whether the mouse's wheel moved it last
    Vec2 mMoved;             // by the finger, since the last tick
    Vec2 mReported;          // where the content was when everybody was told
};
