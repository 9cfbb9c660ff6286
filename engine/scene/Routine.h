// Routines: functions that wait. A member function of a component that returns Routine runs at once up to its first
// co_await, and goes on in a later tick.
//
//     Routine Countdown::Run(int from) {
//         for (; from > 0; --from) {
//             mText->Set(from);
//             co_await Seconds(1);
//         }
//     }
//
// A routine ends for good when its object is hidden or destroyed, and doesn't begin while that is hidden. It may hide
// or destroy its own object: the code still runs on to the next wait.
//
// Across a wait keep values, indices and Refs: pointers, references and iterators may lead nowhere afterwards, those
// inside a range-for included. For a condition write `while (!IsReady()) co_await NextTick;`.
#pragma once

#include "engine/scene/Component.h"

#include <concepts>
#include <coroutine>
#include <type_traits>

struct Routine {}; // what a function returns to be one

// Waits take a number and give nothing, because g++ 12 destroys some temporaries twice that share an expression with a
// co_await. Work out anything more on the line before.
class Seconds {
public:
    explicit constexpr Seconds(float seconds) : mSeconds(seconds) {}

    bool await_ready() const noexcept { return false; }
    void await_suspend(std::coroutine_handle<RoutineState> routine) const;
    void await_resume() const noexcept {}

private:
    float mSeconds;
};
inline constexpr Seconds NextTick(0);

// What the compiler keeps with the frame of a routine.
class RoutineState : public Mortal {
public:
    // Owner is left open because g++ 12 doesn't convert it to its base here.
    template <class Owner, class... Args>
    explicit RoutineState(Owner& owner, Args&...) : mOwner(owner) {
        mOwner.mRoutines.push_back(this);
    }
    ~RoutineState() { std::erase(mOwner.mRoutines, this); }

    void Begin();
    void Resume();
    void Stop();

    struct FirstStretch {
        bool await_ready() const noexcept { return false; }
        void await_suspend(std::coroutine_handle<RoutineState> routine) const { routine.promise().Begin(); }
        void await_resume() const noexcept {}
    };
    Routine get_return_object() const { return {}; }
    FirstStretch initial_suspend() const noexcept { return {}; }
    std::suspend_always final_suspend() const noexcept { return {}; }
    void return_void() const noexcept {}
    void unhandled_exception() const;

private:
    friend class Seconds;
    auto GetHandle() { return std::coroutine_handle<RoutineState>::from_promise(*this); }

    Component& mOwner;
    bool mIsRunning = false;
};

// Only member functions of components can be routines: the captures of a lambda would be gone after the first wait, and
// so would be whatever a parameter refers to.
// clang-format off
template <class Owner, class... Args>
    requires(!std::is_const_v<Owner> && std::derived_from<Owner, Component>)
struct std::coroutine_traits<Routine, Owner&, Args...> {
    static_assert(((!std::is_reference_v<Args> && !std::is_pointer_v<Args>) && ...),
                  "a routine outlives its caller: give it values, std::string and Ref, no references or pointers");
    using promise_type = RoutineState;
};
// clang-format on
