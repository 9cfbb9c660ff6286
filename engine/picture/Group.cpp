#include "engine/picture/Group.h"

#include "engine/picture/Look.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

COMPONENT(Group);

void Group::Read(Element& element) { alpha = element.Number("alpha", alpha); }

void Group::AddLook(Look& look) const { look.alpha *= alpha; }

void Group::CopyLook(Object& object) const { object.Add<Group>().alpha = alpha; }
