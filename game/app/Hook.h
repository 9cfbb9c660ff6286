// Lets code call what it may not include. The hook stands in the header of whatever it belongs to, and its handler in a
// source file of whoever hears it:
//
//     inline Hook<void(int coins)> onCoinsSpent;                                    in PlayerData.h
//     onCoinsSpent(15);                                                             in PlayerData.cpp
//     static const Handler counting(onCoinsSpent, [](int coins) { … });             in GoldCounters.cpp
//
// Nothing happens while nobody handles it, and a question is answered with false, 0 or nothing. One that a test handles
// hides the game's handler as long as its own lives. What has happened is told by a name with `on`; the others ask for
// something (`findPack`, `isAt`), or for somebody to do it (`scrollToSnowman`).
#pragma once

#include <functional>
#include <utility>

template <class Signature>
class Handler;

template <class Signature>
class Hook;

template <class Result, class... Args>
class Hook<Result(Args...)> {
public:
    Result operator()(Args... args) const {
        if (!mLatest) return Result();
        const auto call = mLatest->mCall; // its handler may leave while it runs
        return call(std::forward<Args>(args)...);
    }

private:
    friend class Handler<Result(Args...)>;
    Handler<Result(Args...)>* mLatest = nullptr;
};

template <class Signature>
class Handler {
public:
    template <class Call>
    Handler(Hook<Signature>& hook, Call call)
        : mHook(hook), mCall(std::move(call)), mBefore(std::exchange(hook.mLatest, this)) {}
    // Whoever may be on the screen, such as &Mascot::RaiseMascotMood; while there is none, nobody answers.
    template <class Owner, class Method>
    Handler(Hook<Signature>& hook, Method Owner::*method)
        : Handler(hook, [method](const auto&... args) {
              Owner* const owner = Owner::GetInstance();
              return owner ? (owner->*method)(args...) : decltype((owner->*method)(args...))();
          }) {}
    Handler(const Handler&) = delete;
    ~Handler() {
        Handler** place = &mHook.mLatest;
        while (*place != this) place = &(*place)->mBefore;
        *place = mBefore;
    }

private:
    friend class Hook<Signature>;

    Hook<Signature>& mHook;
    std::function<Signature> mCall;
    Handler* mBefore;
};
