// Leads back to the player's place on the map.
#pragma once

#include "engine/scene/Part.h"

class HomingButton : public Component {
public:
    void SetShown(bool isShown); // pops in when it was hidden
    void SetHeight(float height) { GetObject().SetAnchoredPosition({0, height}); }

private:
    PART(Object, mImage);
};
