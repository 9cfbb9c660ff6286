#include "engine/picture/Canvas.h"

#include "engine/picture/Look.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

COMPONENT(Canvas);

void Canvas::Read(Element& element) { sortingOrder = element.Int("sortingOrder", sortingOrder); }

void Canvas::AddLook(Look& look) const { look.canvas = this; }

void Canvas::CopyLook(Object& object) const { object.Add<Canvas>().sortingOrder = sortingOrder; }
