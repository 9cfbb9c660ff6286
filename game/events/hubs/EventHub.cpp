// A small panel on the home screen with the events of a season. It shows while the season's main event is open:
//
//     <EventHub mManager="SummerDayPackManager"> <Image as="mGroup" …> <HubButton …/> … </Image> </EventHub>
//
// Each of its buttons opens an event, or what tells of it while it isn't open.
#include "game/events/hubs/EventHub.h"

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/EventWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/series/packs/SeasonPackManager.h"
#include "game/levelflow/start/LevelEntry.h"

namespace {

bool IsOpen(const std::string& event) { return DatedEvent::Find(event)->IsValid(); }

class HubButton : public Component {
    VALUE(std::string, mManager, "");
    VALUE(std::string, mWindow, "");   // gold levels have none: see LevelEntry.h
    VALUE(std::string, mNotice, "");   // while the event isn't open
    VALUE(std::string, mLeadsTo, "");  // the window behind Play, in place of the next level
    VALUE(bool, mClosesInTime, false); // although a prize may still wait

    void OnCreated() override { OnClick(&GetObject(), {this, &HubButton::Open}); }

    void Open() {
        if (!IsOpen(*mManager)) {
            if (!mNotice->empty()) EventWindow::Open(*mNotice);
        } else if (mWindow->empty()) OpenGoldLevel();
        else if (!*mClosesInTime || DatedEvent::Find(*mManager)->GetRemainingSeconds() > 0)
            EventWindow::Open(*mWindow, {this, &HubButton::Play});
    }

    void Play() {
        if (!mLeadsTo->empty()) return PanelHelper::Open(*mLeadsTo);
        if (LevelInfo* const level = FindCurrentLevel()) OpenLevel(*level);
    }
};

Ref<Object> shownGroup; // there is room for one

class EventHub : public Component {
    PART(Object, mGroup);
    VALUE(std::string, mManager);
    VALUE(std::string, mUnless, ""); // another event that needs the place

    void OnShown() override { Follow(); }

    Routine Follow() {
        while (true) {
            mGroup->SetActive(IsOpen(*mManager) && (mUnless->empty() || !IsOpen(*mUnless)));
            if (mGroup->IsActive()) shownGroup = mGroup;
            co_await Seconds(1);
        }
    }
};

// How much a season's pack saves, by its size.
class PackDiscount : public Component {
    VALUE(std::string, mManager, "");
    PARTS(Object, mOffTags);

    void OnShown() override { Follow(); }

    Routine Follow() {
        while (const SeasonPackManager* const packs = FindEvent<SeasonPackManager>(*mManager)) {
            const int size = packs->GetSize(packs->GetPackForPlayer());
            for (std::size_t i = 0; i < mOffTags.size(); ++i) mOffTags[i]->SetActive(int(i) == size);
            co_await Seconds(1);
        }
    }
};

COMPONENT(EventHub);
COMPONENT(PackDiscount);
COMPONENT(HubButton);

} // namespace

bool IsEventHubShown() { return shownGroup && shownGroup->IsShown(); }
