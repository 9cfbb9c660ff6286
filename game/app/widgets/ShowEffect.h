// Plays an effect once, where it is put: ShowEffect(mEffect_Collect, *mPig);
#pragma once

#include "engine/base/Geometry.h"

class Object;
class Template;

void ShowEffect(const Template* effect, Object& parent, Vec2 position = {});
