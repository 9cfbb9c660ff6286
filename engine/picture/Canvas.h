// What lies below is drawn together, whatever its sorting order: nothing from outside comes between. A window is one.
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
