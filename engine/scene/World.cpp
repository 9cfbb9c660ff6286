#include "engine/scene/World.h"

#include "engine/base/DateTime.h"
#include "engine/device/Http.h"
#include "engine/device/Store.h"

#include <algorithm>
#include <cmath>
#include <utility>

World::World() = default;

World::~World() {
    mRoot.DestroyChildren();
    Bury();
}

void World::SetCanvasSize(Vec2 size) {
    mRoot.position = size * 0.5f;
    mRoot.SetSize(size);
}

void World::Tick() {
    DateTime::Tick();
    ++mFrame;
    if (IsStandingStill()) mInput.Deliver(mRoot);
    else Advance();
    Bury();
    Store::Get().Commit();
}

// Whatever begins in a tick counts its time from the next one on, so it doesn't matter which step began it.
void World::Advance() {
    ++mTick;
    Http::GetInstance().Deliver();
    mInput.Deliver(mRoot);
    mScenes.Step();
    RunStarts();
    RunUpdates(mUpdating, &Component::Update, &Component::mUpdates);
    RunCalls();
    StepMotions();
    RunUpdates(mAnimating, &Component::Animate, &Component::mAnimates);
    RunUpdates(mLateUpdating, &Component::LateUpdate, &Component::mLateUpdates);
    RunStarts(); // nothing is drawn before it has started
}

std::int64_t World::ToTicks(float seconds) { return std::max(1LL, std::llround(std::ceil(seconds * 60.0 - 0.001))); }

void World::Tap(Vec2 point) {
    mInput.Press(point);
    mInput.Release(point);
}

void World::CallLater(float seconds, Mortal::Life life, std::function<void()> call) {
    mCalls[mTick + ToTicks(seconds)].push_back({std::move(life), std::move(call)});
}

void World::KillMotions(const Mortal* target) {
    for (const auto& motion : mMotions)
        if (motion->IsOf(target)) motion->Kill();
}

void World::RunStarts() {
    for (std::size_t i = 0; i < mStarting.size(); ++i) mStarting[i]->Start(); // the list may grow meanwhile
    mStarting.clear();
}

void World::RunUpdates(std::vector<Component*>& components, void (Component::*step)(), bool Component::*wants) {
    bool isIdle = false;
    for (std::size_t i = 0; i < components.size(); ++i) {
        (components[i]->*step)();
        isIdle |= !(components[i]->*wants);
    }
    if (isIdle) std::erase_if(components, [&](const Component* component) { return !(component->*wants); });
}

void World::RunCalls() {
    const auto due = mCalls.extract(mTick);
    if (due.empty()) return;
    for (const Call& call : due.mapped())
        if (!call.life.expired()) call.call();
}

void World::StepMotions() {
    for (std::size_t i = 0; i < mMotions.size(); ++i) std::shared_ptr(mMotions[i])->Step(mTick);
    std::erase_if(mMotions, [](const auto& motion) {
        motion->isListed = !motion->HasEnded();
        return !motion->isListed;
    });
}

// A callback or routine may have destroyed the object that it belongs to. By now none of them is running any more.
void World::Bury() {
    if (mGraveyard.empty()) return;
    const auto isDead = [](const Component* component) { return !component->IsAlive(); };
    for (auto* list : {&mStarting, &mUpdating, &mAnimating, &mLateUpdating}) std::erase_if(*list, isDead);
    mGraveyard.clear();
}
