#include "engine/scene/Routine.h"

#include "engine/base/Log.h"
#include "engine/scene/Object.h"
#include "engine/scene/World.h"

#include <exception>

void Seconds::await_suspend(std::coroutine_handle<RoutineState> routine) const {
    RoutineState& state = routine.promise();
    state.mOwner.GetWorld().CallLater(mSeconds, state.GetLife(), [&state] { state.Resume(); });
}

void RoutineState::Begin() {
    if (mOwner.GetObject().IsShown()) Resume();
    else GetHandle().destroy();
}

void RoutineState::Resume() {
    mIsRunning = true;
    GetHandle().resume();
    mIsRunning = false;
    if (!IsAlive() || GetHandle().done()) GetHandle().destroy();
}

void RoutineState::Stop() {
    Die();
    if (!mIsRunning) GetHandle().destroy(); // while it runs, Resume does this at its next wait
}

void RoutineState::unhandled_exception() const {
    try {
        throw;
    } catch (const std::exception& error) {
        LogError("a routine of {} ended: {}", mOwner.GetObject().name, error.what());
    }
}
