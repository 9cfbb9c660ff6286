// Chooses the background of the start by season and region.
#pragma once

#include "engine/scene/Part.h"

class LoadingBackgroundSwitch : public Component {
public:
    void Refresh();

private:
    PART(Object, mNormal);
    OPTIONAL_PART(Object, mIndependce);
    OPTIONAL_PART(Object, mSummer);
};
