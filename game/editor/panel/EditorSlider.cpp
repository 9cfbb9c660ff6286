#include "game/editor/panel/EditorSlider.h"

#include <algorithm>

COMPONENT(EditorSlider);

void EditorSlider::SetValue(float value) {
    const Rect track = GetObject().GetRect();
    mKnob->position.y = Lerp(track.max.y, track.min.y, std::clamp(value, 0.f, 1.f));
}

bool EditorSlider::OnPointer(const PointerEvent& event) {
    using enum PointerKind;
    if (event.kind == Lift || event.kind == Scroll) return false;
    if (event.kind != Press && event.kind != BeginDrag && event.kind != Drag) return true;
    const Rect track = GetObject().GetRect();
    const float y = GetObject().FromCanvas(event.position).y;
    const float value = std::clamp((track.max.y - y) / track.Size().y, 0.f, 1.f);
    SetValue(value);
    onChanged(value);
    return true;
}
