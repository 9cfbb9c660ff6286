// Where a sequence goes on when somebody else has finished, as a callback to hand out. When nobody is left who could
// call it, the sequence goes on without, so that a window or a flight that is missing never holds it up.
#pragma once

#include "engine/Component.h"

#include <memory>
#include <utility>

class WayOn {
public:
    Callback<> Give(Component* owner, Callback<> next) {
        const auto ticket = std::make_shared<const int>();
        mTicket = ticket;
        mNext = std::move(next);
        return {owner, [this, ticket] {
                    if (mTicket.lock() == ticket) Go();
                }};
    }
    void Go() {
        mTicket.reset();
        std::exchange(mNext, {})();
    }
    bool IsOpen() const { return bool(mNext); }
    bool IsLost() const { return IsOpen() && mTicket.expired(); }

private:
    std::weak_ptr<const int> mTicket; // whoever may still call holds it
    Callback<> mNext;
};
