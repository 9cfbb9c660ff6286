// Tells how long an event goes on, on its window or on a button:
//
//     <Countdown of="SnowmanManager" size="200 40" fontSize="30"/>       13d 4h, or 316:00:59 with inHours="true"
//
// and on which days there is one; with counts="true" also how long it goes on while it runs:
//
//     <EventDays of="SnowmanManager" size="200 40" fontSize="30"/>       12.21~1.3
//
// When no time is left, both say 00:00, or what stands in end="{Finished}".
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/DatedEvent.h"
#include "game/app/widgets/Label.h"

class Countdown : public Label {
public:
    // For windows of what is no dated event, and so stands in no `of`.
    void Follow(std::function<int()> getSeconds) { mGetSeconds = std::move(getSeconds); }

protected:
    VALUE(std::string, of, "");
    VALUE(std::string, end, "");
    VALUE(bool, inHours, false);

    const DatedEvent& GetEvent() const { return *DatedEvent::Find(*of); }
    virtual std::string GetTime() const;

private:
    void OnShown() override;
    Routine Run();

    std::function<int()> mGetSeconds;
};
