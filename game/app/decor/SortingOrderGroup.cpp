// <with:SortingOrderGroup num="5"/> gives all pictures of an object the same sorting order, hidden ones too, at the
// message "Apply".
#include "engine/scene/Part.h"
#include "game/app/widgets/Tint.h"

class SortingOrderGroup : public Component {
    VALUE(int, num, 0);

    void OnMessage(std::string_view message) override {
        if (message == "Apply") CommonHelper::SetSortingOrder(&GetObject(), num);
    }
};
COMPONENT(SortingOrderGroup);
