// Lets managers wait, which are no objects and can't do so themselves. It lies in the first scene, and lives until the
// game ends.
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

#include <functional>

class InitDataManager : public Component {
public:
    // Nothing is ever called where no game is running, nor once the life has ended, if there is one.
    static void CallLater(float seconds, std::function<void()> call);
    static void CallLater(float seconds, Mortal::Life life, std::function<void()> call);

private:
    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    Routine GiveBackLives();

    static inline Ref<InitDataManager> sInstance;
};
