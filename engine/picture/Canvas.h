// Draws all that lies below it together, whatever its sorting orders are: nothing from outside comes between. Every
// window is a canvas.
#pragma once

#include "engine/scene/Component.h"

class Canvas : public Component {
public:
    int sortingOrder = 0; // among the pictures and canvases around it

protected:
    void Read(Element& element) override;
    void AddLook(Look& look) const override;
    void CopyLook(Object& object) const override;
};
