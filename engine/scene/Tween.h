// Tweens: changes spread over time. They go on while their target is hidden and end with it, silently. Without a target
// nothing happens, so an optional child needs no test.
//
//     FadeTo(mPanel, 0, 0.2f, Ease::OutSine).Then({this, &ShopWindow::OnFaded});
//     RotateTo(mRays, 360, 8, Ease::Linear).Loop();
//
//     Sequence(this).Append(ScaleTo(mStar, 1.2f, 0.2f)).Join(FadeTo(mGlow, 1, 0.2f)).Append(ScaleTo(mStar, 1, 0.1f));
//
// A target is an object or one of its components, by pointer, Ref or Part.
#pragma once

#include "engine/scene/Motion.h"
#include "engine/scene/Object.h"

#include <memory>
#include <optional>
#include <type_traits>
#include <vector>

// A tween that was begun. Callers may keep it, to end it or to ask for it later.
class Tween {
public:
    Tween() = default;
    explicit Tween(std::shared_ptr<Motion> motion) : mMotion(std::move(motion)) {}

    Tween& Then(Callback<> done);
    Tween& Delay(float seconds);
    Tween& Loop(int runs = -1); // each from the start again; for ever unless told how often
    Tween& Yoyo();              // to and fro, for ever
    void Kill();                // stops where it is, without its callback
    void Restart();             // from where it once began, also after its end
    bool IsRunning() const { return mMotion && !mMotion->HasEnded(); }

protected:
    friend class Sequence;
    std::shared_ptr<Motion> mMotion;
};

// Ends all tweens of an object or component, where they are.
void KillTweens(const Object* target);
void KillTweens(const Component* target);

// Tweens and calls one after the other, or side by side. Each takes its start value when its turn comes. It ends with
// its owner.
class Sequence : public Tween {
public:
    explicit Sequence(Component* owner);
    explicit Sequence(Object* owner);

    Sequence& Append(const Tween& tween);
    Sequence& Join(const Tween& tween); // beside what was appended last
    Sequence& Wait(float seconds);
    Sequence& Call(Callback<> call);

private:
    SequenceMotion& Get() { return static_cast<SequenceMotion&>(*mMotion); }
    void Insert(std::int64_t at, const Tween& tween);

    std::int64_t mLast = 0; // where the last one was appended
};

// Calls `move` in each tick with the part of the way that is done, from near 0 to 1.
Tween Animate(World& world, const Mortal* target, float seconds, Ease ease, std::function<void(float)> move);

template <class Target>
Object* ObjectOf(const Target& target) {
    auto* const found = std::to_address(target);
    if constexpr (std::is_convertible_v<decltype(found), const Object*>) return found;
    else return found ? &found->GetObject() : nullptr;
}

// Moves a member of the target from the value that it has when the tween sets off.
template <class Target, class Member, class Value>
Tween Change(Target* target, Member member, Value to, float seconds, Ease ease) {
    if (!target) return {};
    return Animate(target->GetWorld(), target, seconds, ease, [=, from = std::optional<Value>()](float part) mutable {
        if (!from) from = target->*member;
        target->*member = Lerp(*from, to, part);
    });
}

template <class Target>
Tween MoveTo(const Target& target, Vec2 to, float seconds, Ease ease = {}) {
    return Change(ObjectOf(target), &Object::position, to, seconds, ease);
}
template <class Target>
Tween ScaleTo(const Target& target, Vec2 to, float seconds, Ease ease = {}) {
    return Change(ObjectOf(target), &Object::scale, to, seconds, ease);
}
template <class Target>
Tween ScaleTo(const Target& target, float to, float seconds, Ease ease = {}) {
    return ScaleTo(target, Vec2{to, to}, seconds, ease);
}
template <class Target>
Tween RotateTo(const Target& target, float degrees, float seconds, Ease ease = {}) { // more than a turn counts in full
    return Change(ObjectOf(target), &Object::rotation, degrees, seconds, ease);
}
template <class Target> // an Image, a Text, or a Group of them
Tween FadeTo(const Target& target, float to, float seconds, Ease ease = {}) {
    auto* const found = std::to_address(target);
    if constexpr (requires { found->color; }) {
        if (!found) return {};
        return Animate(found->GetWorld(), found, seconds, ease, [=, from = std::optional<float>()](float part) mutable {
            if (!from) from = found->color.a;
            found->color.a = Lerp(*from, to, part);
        });
    } else {
        return Change(found, &std::remove_pointer_t<decltype(found)>::alpha, to, seconds, ease);
    }
}
template <class Target>
Tween ColorTo(const Target& target, Color to, float seconds, Ease ease = {}) {
    auto* const found = std::to_address(target);
    return Change(found, &std::remove_pointer_t<decltype(found)>::color, to, seconds, ease);
}
template <class Target>
Tween FillTo(const Target& target, float to, float seconds, Ease ease = {}) {
    auto* const found = std::to_address(target);
    return Change(found, &std::remove_pointer_t<decltype(found)>::fill, to, seconds, ease);
}

Tween MoveXTo(Object* target, float x, float seconds, Ease ease = {});
Tween MoveYTo(Object* target, float y, float seconds, Ease ease = {});
Tween MoveAnchoredTo(Object* target, Vec2 to, float seconds, Ease ease = {});
Tween SizeTo(Object* target, Vec2 to, float seconds, Ease ease = {});
Tween JumpTo(Object* target, Vec2 to, float height, int jumps, float seconds, Ease ease = {});
// Moves along a smooth curve through these points, at an even speed but for the ease.
Tween PathTo(Object* target, std::vector<Vec2> points, float seconds, Ease ease = {});

// Swings around where it is and comes to rest there: `vibrato` swings a second, each turned by up to `randomness`
// degrees from the way back.
struct Shake {
    float vibrato = 10, randomness = 90;
    bool fadeOut = true;
};
Tween ShakePosition(Object* target, Vec2 strength, float seconds, Shake shake = {});
Tween ShakeRotation(Object* target, float degrees, float seconds, Shake shake = {});
Tween ShakeScale(Object* target, Vec2 strength, float seconds, Shake shake = {});

// Calls `step` in each tick with a number on the way from one to the other, such as for coins that count up.
Tween NumberTo(Component* owner, float from, float to, float seconds, std::function<void(float)> step, Ease ease = {});
