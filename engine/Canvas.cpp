// Marks where a sorting of its own begins.
#include "engine/Canvas.h"

#include "engine/Look.h"
#include "engine/Object.h"
#include "engine/Template.h"

COMPONENT(Canvas);

void Canvas::Read(Element& element) { sortingOrder = element.Int("sortingOrder", sortingOrder); }

void Canvas::AddLook(Look& look) const { look.canvas = this; }

void Canvas::CopyLook(Object& object) const { object.Add<Canvas>().sortingOrder = sortingOrder; }
