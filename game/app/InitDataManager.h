// The object of the boot scene that lives until the game ends. It lends the managers, which are no objects, its time.
#pragma once

#include "engine/base/DateTime.h"
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

#include <functional>

class InitDataManager : public Component {
public:
    static InitDataManager* GetInstance() { return sInstance; }

    // For a manager. Where no game is running, nothing is ever called; nor once the life has ended, if there is one.
    static void CallLater(float seconds, std::function<void()> call);
    static void CallLater(float seconds, Mortal::Life life, std::function<void()> call);

private:
    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    Routine GiveBackLives();

    DateTime mLeftOn; // the day on which the game was last put aside

    static inline Ref<InitDataManager> sInstance;
};
