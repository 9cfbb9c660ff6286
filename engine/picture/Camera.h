// Lets everything below think in world units, and shows a part of that world in a part of its parent's rectangle.
//
//     <Camera as="mCamera" worldSize="6.4">      6.4 units from the middle to the upper edge, whatever the screen
//       <Sprite picture="cube_red" position="0.76 0"/>
//     </Camera>
//
//     mCamera->LookAt({3.4f, 4.2f});
//     const Vec2 onCanvas = mPiece->ToCanvas();
//
// To shake the view, shake the object within that holds the world.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/picture/Canvas.h"

class Camera : public Canvas {
public:
    // Each takes effect at once.
    void SetSize(float worldSize); // half the height of what is seen
    void SetViewport(Rect parts);  // of the parent's rectangle; nothing is drawn outside
    void LookAt(Vec2 point);       // this point of the world lies in the middle

    float GetSize() const { return mWorldSize; }
    Rect GetViewport() const { return mViewport; }
    Vec2 GetPoint() const { return mPoint; }

private:
    void Read(Element& element) override;
    void OnCreated() override { Place(); }
    void OnShown() override { Place(); }
    void OnLateUpdate() override { Place(); } // the screen may have changed
    void AddLook(Look& look) const override;
    void CopyLook(Object&) const override {}

    void Place();

    float mWorldSize = 5;
    Rect mViewport{{0, 0}, {1, 1}};
    Vec2 mPoint;
};
