// What the world keeps of a tween: a change over whole ticks, or a sequence of them. Game code uses Tween and Sequence.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Ease.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

class World;

class Motion : public std::enable_shared_from_this<Motion> {
public:
    Motion(World& world, const Mortal* target, std::int64_t ticks) : mWorld(world), mKey(target), mTicks(ticks) {
        if (target) mTarget = target->GetLife();
    }
    virtual ~Motion() = default;

    // Plays from one point of its time to another, backwards too. A whole run reaches from 0 to GetLength().
    void Play(std::int64_t from, std::int64_t to);
    std::int64_t GetLength() const { return delay + mTicks * (endless ? 1 : runs); }

    void Step(std::int64_t tick);
    void Begin();
    void Kill() { mIsRunning = false; }
    bool HasEnded() const { return !mIsRunning || mTarget.expired(); }
    bool IsOf(const Mortal* target) const { return mKey == target; }

    bool isListed = false; // the world steps it

    std::int64_t delay = 0;
    int runs = 1;
    bool endless = false, yoyo = false;
    Callback<> done;

protected:
    friend class SequenceMotion;

    // One run, from a tick of it to another; Rewind puts everything back to how it was at 0.
    virtual void Run(std::int64_t from, std::int64_t to) = 0;
    virtual void Rewind() = 0;

    World& mWorld;
    const Mortal* mKey;
    Mortal::Life mTarget;
    std::int64_t mTicks;
    std::int64_t mBegin = 0;
    bool mIsRunning = false;
};

class ChangeMotion : public Motion {
public:
    ChangeMotion(World& world, const Mortal* target, std::int64_t ticks, Ease ease, std::function<void(float)> move)
        : Motion(world, target, ticks), mEase(ease), mMove(std::move(move)) {}

private:
    void Run(std::int64_t, std::int64_t to) override { mMove(to >= mTicks ? 1 : mEase(float(to) / float(mTicks))); }
    void Rewind() override { mMove(0); }

    Ease mEase;
    std::function<void(float)> mMove; // to a part of the way
};

class SequenceMotion : public Motion {
public:
    using Motion::Motion;

    void Insert(std::int64_t at, std::shared_ptr<Motion> motion);
    void Insert(std::int64_t at, Callback<> call);
    void Extend(std::int64_t ticks) { mTicks += ticks; }
    std::int64_t GetRunLength() const { return mTicks; }

private:
    struct Item {
        std::int64_t at;
        std::shared_ptr<Motion> motion; // or the call
        Callback<> call;
    };

    void Run(std::int64_t from, std::int64_t to) override;
    void Rewind() override;

    std::vector<Item> mItems; // in the order of their time
};
