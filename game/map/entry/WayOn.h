// Lets a sequence wait for others, who get a callback that leads on. When nobody is left who could call it, the
// sequence goes on by itself, so that a window or a flight that is missing never holds it up.
#pragma once

#include "engine/scene/Object.h"

#include <memory>
#include <string>
#include <utility>

class WayOn {
public:
    Callback<> Give(Component* owner, Callback<> next) {
        const auto ticket = std::make_shared<const int>();
        mTicket = ticket;
        mWindow = nullptr;
        mNext = std::move(next);
        return {owner, [this, ticket] {
                    if (mTicket.lock() == ticket) Go();
                }};
    }
    void Watch(const std::string& window); // it has the callback, and may be hidden without calling it

    void GoWhenOver() { // to be called again and again
        if (IsOver()) Go();
    }

private:
    bool IsOver() const;
    void Go() {
        mTicket.reset();
        std::exchange(mNext, {})();
    }

    std::weak_ptr<const int> mTicket; // whoever may still call holds it
    Ref<Object> mWindow;
    Callback<> mNext;
};
