#include "engine/scene/Motion.h"

#include "engine/scene/World.h"

#include <algorithm>
#include <ranges>

void Motion::Begin() {
    mBegin = mWorld.GetTick();
    mIsRunning = true;
    if (!std::exchange(isListed, true)) mWorld.Add(shared_from_this());
}

void Motion::Step(std::int64_t tick) {
    if (HasEnded() || tick == mBegin) return;
    const std::int64_t time = tick - mBegin;
    Play(time - 1, time);
    if (HasEnded() || endless || time < GetLength() || mBegin == tick) return; // it may have been begun again
    mIsRunning = false;
    done();
}

// Runs are counted from 0; in yoyo every second one goes backwards.
void Motion::Play(std::int64_t from, std::int64_t to) {
    if (mTarget.expired()) return;
    if (mTicks <= 0) return Run(0, 0); // a sequence of nothing but calls
    const auto until = endless ? INT64_MAX : mTicks * runs;
    from = std::clamp<std::int64_t>(from - delay, 0, until);
    to = std::clamp<std::int64_t>(to - delay, 0, until);
    if (to < from) return Run(std::min(from, mTicks), std::min(to, mTicks)); // within a sequence that goes back
    while (from < to) {
        const std::int64_t run = from / mTicks, end = std::min(to, (run + 1) * mTicks);
        const bool back = yoyo && run % 2;
        if (!yoyo && run > 0 && from == run * mTicks) Rewind();
        const std::int64_t a = from - run * mTicks, b = end - run * mTicks;
        if (back) Run(mTicks - a, mTicks - b);
        else Run(a, b);
        from = end;
    }
}

void SequenceMotion::Insert(std::int64_t at, std::shared_ptr<Motion> motion) {
    motion->Kill(); // from now on the sequence plays it
    mTicks = std::max(mTicks, at + motion->GetLength());
    const auto place = std::ranges::upper_bound(mItems, at, {}, &Item::at);
    mItems.insert(place, {at, std::move(motion), {}});
}

void SequenceMotion::Insert(std::int64_t at, Callback<> call) {
    mTicks = std::max(mTicks, at);
    mItems.insert(std::ranges::upper_bound(mItems, at, {}, &Item::at), {at, nullptr, std::move(call)});
}

// By index: a call may add to the sequence, or kill it.
void SequenceMotion::Run(std::int64_t from, std::int64_t to) {
    const bool back = to < from;
    for (std::size_t i = 0; i < mItems.size(); ++i) {
        const Item item = mItems[back ? mItems.size() - 1 - i : i];
        if (!item.motion) {
            const bool isDue = back ? to <= item.at && item.at < from
                                    : (from < item.at || (from == 0 && item.at == 0)) && item.at <= to;
            if (isDue) item.call();
            continue;
        }
        const std::int64_t length = item.motion->GetLength();
        const std::int64_t a = std::clamp<std::int64_t>(from - item.at, 0, length);
        const std::int64_t b = std::clamp<std::int64_t>(to - item.at, 0, length);
        if (a == b) continue;
        item.motion->Play(a, b);
        if (b == length) item.motion->done();
    }
}

void SequenceMotion::Rewind() {
    for (const Item& item : mItems | std::views::reverse)
        if (item.motion && !item.motion->mTarget.expired()) item.motion->Rewind();
}
