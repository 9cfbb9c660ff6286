// Tells a number of the rules, so that no window can promise another one. It takes the place of the braces in the text:
//
//     <RuleNumber text="+{}" of="MovesUseOutWindow.Moves" …/>
#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/Named.h"

#include <fmt/format.h>

class RuleNumber : public Text {
    VALUE(std::string, of);

    void OnCreated() override { text = fmt::format(fmt::runtime(text), Ask<int>(*of)); }
};
COMPONENT(RuleNumber);
