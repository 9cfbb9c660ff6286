#include "engine/scene/Component.h"

#include "engine/scene/Object.h"
#include "engine/scene/Routine.h"
#include "engine/scene/World.h"

#include <utility>

World& Component::GetWorld() const { return mObject->GetWorld(); }

void Component::CallLater(float seconds, Callback<> call) {
    if (!mCalls) mCalls = std::make_shared<char>();
    GetWorld().CallLater(seconds, mCalls, std::move(call));
}

void Component::StopRoutines() {
    const std::vector<Ref<RoutineState>> routines(mRoutines.begin(), mRoutines.end()); // stopping one may end others
    for (RoutineState* routine : routines)
        if (routine) routine->Stop();
}

void Component::Create() {
    if (mObject->IsShown() && !std::exchange(mIsCreated, true)) OnCreated();
}

void Component::Show() {
    if (!mObject->IsShown() || std::exchange(mIsShown, true)) return;
    if (!mIsStarted) GetWorld().mStarting.push_back(this);
    OnShown();
}

void Component::Start() {
    if (mIsShown && !std::exchange(mIsStarted, true)) OnStarted();
}

void Component::Update() {
    if (mIsShown && mIsStarted) OnUpdate();
}

void Component::Animate() {
    if (mIsShown && mIsStarted) OnAnimate();
}

void Component::LateUpdate() {
    if (mIsShown && mIsStarted) OnLateUpdate();
}

void Component::Hide() {
    if (mObject->IsShown()) return;
    StopRoutines();
    if (std::exchange(mIsShown, false)) OnHidden();
}

void Component::Destroy() {
    if (std::exchange(mIsCreated, false)) OnDestroyed();
}
