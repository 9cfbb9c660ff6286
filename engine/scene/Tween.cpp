#include "engine/scene/Tween.h"

#include "engine/base/Random.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <cmath>
#include <numbers>

Tween& Tween::Then(Callback<> done) {
    if (mMotion) mMotion->done = std::move(done);
    return *this;
}

Tween& Tween::Delay(float seconds) {
    if (mMotion) mMotion->delay = seconds > 0 ? World::ToTicks(seconds) : 0;
    return *this;
}

Tween& Tween::Loop(int runs) {
    if (!mMotion) return *this;
    mMotion->endless = runs < 0;
    mMotion->runs = std::max(1, runs);
    return *this;
}

Tween& Tween::Yoyo() {
    if (mMotion) mMotion->yoyo = true;
    return Loop();
}

void Tween::Kill() {
    if (mMotion) mMotion->Kill();
}

void Tween::Restart() {
    if (mMotion) mMotion->Begin();
}

void KillTweens(const Object* target) {
    if (target) target->GetWorld().KillMotions(target);
}

void KillTweens(const Component* target) {
    if (target) target->GetWorld().KillMotions(target);
}

Sequence::Sequence(Component* owner) : Tween(std::make_shared<SequenceMotion>(owner->GetWorld(), owner, 0)) {
    mMotion->Begin();
}

Sequence::Sequence(Object* owner) : Tween(std::make_shared<SequenceMotion>(owner->GetWorld(), owner, 0)) {
    mMotion->Begin();
}

void Sequence::Insert(std::int64_t at, const Tween& tween) {
    if (tween.mMotion) Get().Insert(at, tween.mMotion);
}

Sequence& Sequence::Append(const Tween& tween) {
    Insert(mLast = Get().GetRunLength(), tween);
    return *this;
}

Sequence& Sequence::Join(const Tween& tween) {
    Insert(mLast, tween);
    return *this;
}

Sequence& Sequence::Wait(float seconds) {
    if (seconds > 0) Get().Extend(World::ToTicks(seconds));
    return *this;
}

Sequence& Sequence::Call(Callback<> call) {
    Get().Insert(Get().GetRunLength(), std::move(call));
    return *this;
}

Tween Animate(World& world, const Mortal* target, float seconds, Ease ease, std::function<void(float)> move) {
    const auto motion = std::make_shared<ChangeMotion>(world, target, World::ToTicks(seconds), ease, std::move(move));
    motion->Begin();
    return Tween(motion);
}

// Tweens what has a getter and a setter instead of a member. `set` gets the start value and the part of the way.
template <class Value, class Get, class Set>
static Tween AnimateFrom(Object* target, float seconds, Ease ease, Get get, Set set) {
    if (!target) return {};
    return Animate(target->GetWorld(), target, seconds, ease, [=, from = std::optional<Value>()](float part) mutable {
        if (!from) from = get();
        set(*from, part);
    });
}

Tween MoveXTo(Object* target, float x, float seconds, Ease ease) {
    return AnimateFrom<float>(
        target, seconds, ease, [=] { return target->position.x; },
        [=](float from, float part) { target->position.x = Lerp(from, x, part); });
}

Tween MoveYTo(Object* target, float y, float seconds, Ease ease) {
    return AnimateFrom<float>(
        target, seconds, ease, [=] { return target->position.y; },
        [=](float from, float part) { target->position.y = Lerp(from, y, part); });
}

Tween MoveAnchoredTo(Object* target, Vec2 to, float seconds, Ease ease) {
    return AnimateFrom<Vec2>(
        target, seconds, ease, [=] { return target->GetAnchoredPosition(); },
        [=](Vec2 from, float part) { target->SetAnchoredPosition(Lerp(from, to, part)); });
}

Tween SizeTo(Object* target, Vec2 to, float seconds, Ease ease) {
    return AnimateFrom<Vec2>(
        target, seconds, ease, [=] { return target->GetSize(); },
        [=](Vec2 from, float part) { target->SetSize(Lerp(from, to, part)); });
}

Tween JumpTo(Object* target, Vec2 to, float height, int jumps, float seconds, Ease ease) {
    return AnimateFrom<Vec2>(
        target, seconds, ease, [=] { return target->position; },
        [=](Vec2 from, float part) {
            const float hop = std::fmod(part * float(std::max(1, jumps)), 1.0f);
            target->position = Lerp(from, to, part) + Vec2{0, 4 * height * hop * (1 - hop)};
        });
}

namespace {

// A Catmull-Rom curve, measured out so that equal parts are equally long.
class Path {
public:
    explicit Path(std::vector<Vec2> points) : mPoints(std::move(points)) {
        const int steps = 16 * (int(mPoints.size()) - 1);
        for (int i = 0; i <= steps; ++i) {
            const Vec2 point = At(float(i) / 16);
            mLengths.push_back(i ? mLengths.back() + (point - mLast).Length() : 0);
            mLast = point;
        }
    }

    Vec2 GetPoint(float part) const {
        const float length = part * mLengths.back();
        const auto next = std::ranges::upper_bound(mLengths, length);
        if (next == mLengths.end()) return mPoints.back();
        if (next == mLengths.begin()) return mPoints.front();
        const float before = *(next - 1), within = (length - before) / (*next - before);
        return At((float(next - mLengths.begin() - 1) + within) / 16);
    }

private:
    Vec2 At(float t) const {
        const int last = int(mPoints.size()) - 1, i = std::min(int(t), last - 1);
        const auto get = [&](int index) { return mPoints[std::clamp(index, 0, last)]; };
        const Vec2 a = get(i - 1), b = get(i), c = get(i + 1), d = get(i + 2);
        const float f = t - float(i);
        return (b * 2 + (c - a) * f + (a * 2 - b * 5 + c * 4 - d) * (f * f) + (b * 3 - a - c * 3 + d) * (f * f * f)) *
               0.5f;
    }

    std::vector<Vec2> mPoints;
    std::vector<float> mLengths; // up to each of 16 steps a piece
    Vec2 mLast;
};

} // namespace

Tween PathTo(Object* target, std::vector<Vec2> points, float seconds, Ease ease) {
    if (!target || points.empty()) return {};
    return Animate(target->GetWorld(), target, seconds, ease,
                   [=, path = std::optional<Path>(), points = std::move(points)](float part) mutable {
                       if (!path) {
                           points.insert(points.begin(), target->position);
                           path.emplace(std::move(points));
                       }
                       target->position = path->GetPoint(part);
                   });
}

// Where a shake stands, as parts of its strength: a chain of swings, each roughly against the one before.
static std::function<Vec2(float)> MakeSwings(float seconds, const Shake& shake) {
    const int count = std::max(2, int(std::lround(shake.vibrato * seconds)));
    std::vector<Vec2> swings{{0, 0}};
    float angle = LookRandom().Range(0.0f, 360.0f);
    for (int i = 1; i < count; ++i) {
        const float size = shake.fadeOut ? 1 - float(i) / float(count) : 1;
        const float radians = angle * std::numbers::pi_v<float> / 180;
        swings.push_back(Vec2{std::cos(radians), std::sin(radians)} * size);
        angle += 180 + LookRandom().Range(-shake.randomness, shake.randomness);
    }
    swings.push_back({0, 0});
    return [swings](float part) {
        const float place = part * float(swings.size() - 1);
        const auto i = std::min(std::size_t(place), swings.size() - 2);
        return Lerp(swings[i], swings[i + 1], place - float(i));
    };
}

Tween ShakePosition(Object* target, Vec2 strength, float seconds, Shake shake) {
    return AnimateFrom<Vec2>(
        target, seconds, Ease::Linear, [=] { return target->position; },
        [=, swing = MakeSwings(seconds, shake)](Vec2 from, float part) {
            target->position = from + swing(part) * strength;
        });
}

Tween ShakeRotation(Object* target, float degrees, float seconds, Shake shake) {
    shake.randomness = 0; // an angle only swings to and fro
    return AnimateFrom<float>(
        target, seconds, Ease::Linear, [=] { return target->rotation; },
        [=, swing = MakeSwings(seconds, shake)](float from, float part) {
            const Vec2 at = swing(part);
            target->rotation = from + std::copysign(at.Length(), at.x) * degrees;
        });
}

Tween ShakeScale(Object* target, Vec2 strength, float seconds, Shake shake) {
    return AnimateFrom<Vec2>(
        target, seconds, Ease::Linear, [=] { return target->scale; },
        [=, swing = MakeSwings(seconds, shake)](Vec2 from, float part) {
            target->scale = from + swing(part) * strength;
        });
}

Tween NumberTo(Component* owner, float from, float to, float seconds, std::function<void(float)> step, Ease ease) {
    if (!owner) return {};
    return Animate(owner->GetWorld(), owner, seconds, ease,
                   [=, step = std::move(step)](float part) { step(Lerp(from, to, part)); });
}
