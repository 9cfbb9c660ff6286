// Leads from the home screen to the next small game; <SmallGameEntryWidget/> includes it. It is there while a game
// waits and no offer needs the place.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"

class SmallGameEntryWidget : public Component {
public:
    static SmallGameEntryWidget* GetInstance() { return sInstance; }

    const Object* GetGroup() const { return mGroup; } // what is seen of it

private:
    PART(Object, mGroup);
    PART(Object, mButtonPlay);

    void OnCreated() override;
    void OnShown() override { VisibilityRoutine(); }
    Routine VisibilityRoutine();

    static inline Ref<SmallGameEntryWidget> sInstance;
};
