// A function that somebody else keeps and calls later: a click, the end of a tween, an answer from the network.
//
// A callback names the component that it works for, and does nothing once that is destroyed. There is deliberately no
// way to make one from a lambda alone: a lambda that holds `this` would sooner or later outlive its window.
#pragma once

#include "engine/base/Ref.h"

#include <functional>
#include <type_traits>
#include <utility>

template <class... Args>
class Callback {
public:
    Callback() = default;

    // {this, &ShopWindow::OnBuy} or {this, [this] { ... }}. Either may leave out the arguments.
    template <class Owner, class Function>
    Callback(Owner* owner, Function function) : mOwner(owner->GetLife()) {
        if constexpr (std::is_member_pointer_v<Function>) Keep(std::bind_front(function, owner));
        else Keep(std::move(function));
    }

    void operator()(Args... args) const {
        const auto function = mFunction; // the call may replace or clear this very callback
        if (!mOwner.expired()) function(args...);
    }

    explicit operator bool() const { return !mOwner.expired(); }

private:
    template <class Function>
    void Keep(Function function) {
        if constexpr (std::is_invocable_v<Function&, Args...>) mFunction = std::move(function);
        else mFunction = [function](Args...) mutable { function(); };
    }

    Mortal::Life mOwner;
    std::function<void(Args...)> mFunction;
};
