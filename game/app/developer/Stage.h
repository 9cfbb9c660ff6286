// For whoever looks at one window at a time.
#pragma once

class Object;

void HidePopupsBut(const Object* shown); // of the scene that is shown; where one goes, another may come
