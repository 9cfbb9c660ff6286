// Lets an object be dragged. Each callback gets the object and where the finger is.
#pragma once

#include "engine/scene/Object.h"

class DragListener : public Component {
public:
    static DragListener& Get(Object* object) { return object->GetOrAdd<DragListener>(); }

    Callback<Object*, const PointerEvent&> onDrag, beginDrag, endDrag;

private:
    bool OnPointer(const PointerEvent& event) override;
};
