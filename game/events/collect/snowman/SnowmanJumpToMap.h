// Lets the finished snowman jump from his window to his place on the map.
#pragma once

#include "engine/scene/Component.h"

class SnowmanJumpToMap : public Component {
public:
    void Jump(const Callback<>& landed);

private:
    void OnShown() override;
    void OnHidden() override;
};
