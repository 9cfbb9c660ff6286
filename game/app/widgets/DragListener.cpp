#include "game/app/widgets/DragListener.h"

#include "engine/scene/World.h"

bool DragListener::OnPointer(const PointerEvent& event) {
    switch (event.kind) {
        case PointerKind::BeginDrag:
            if (GetWorld().GetInput().GetFingerCount() <= 1) beginDrag(&GetObject(), event);
            return true;
        case PointerKind::Drag: onDrag(&GetObject(), event); return true;
        case PointerKind::EndDrag: endDrag(&GetObject(), event); return true;
        default: return false;
    }
}
