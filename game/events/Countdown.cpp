// How long an event goes on, on its window or on a button: <Countdown of="SnowmanManager" size="200 40" fontSize="30"/>
#include "game/app/CommonHelper.h"
#include "game/app/Label.h"
#include "game/app/Named.h"

#include "engine/Part.h"
#include "engine/Routine.h"
#include "engine/Text.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

class Countdown : public Text {
    VALUE(std::string, of, "");

    void OnShown() override {
        Text::OnShown();
        Run();
    }

    Routine Run() {
        while (true) {
            constexpr int day = 86400;
            const int seconds = std::max(Ask<int>(*of + ".GetRemainingSeconds"), 0);
            const bool isOver = seconds == 0 && Ask<bool>(*of + ".IsValid"); // only a prize still waits
            if (isOver) text = Localize("{Finished}").value_or("");
            else if (seconds > day) text = fmt::format("{}d {}h", seconds / day, seconds / 3600 % 24);
            else text = CommonHelper::FormatTime(seconds);
            co_await Seconds(1);
        }
    }
};

const ComponentType<Countdown> type("Countdown");

} // namespace
