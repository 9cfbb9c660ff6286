// Hands its alpha down.
#include "engine/Group.h"

#include "engine/Look.h"
#include "engine/Object.h"
#include "engine/Template.h"

COMPONENT(Group);

void Group::Read(Element& element) { alpha = element.Number("alpha", alpha); }

void Group::AddLook(Look& look) const { look.alpha *= alpha; }

void Group::CopyLook(Object& object) const { object.Add<Group>().alpha = alpha; }
