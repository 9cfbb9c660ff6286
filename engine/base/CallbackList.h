// Calls everybody who wants to know of something, in the order in which they joined.
//
//     LanguageManager::GetInstance().onLanguageChanged.Add({this, &GameWindow::RefreshTexts});
//
// A callback may add others, which are called from the next time on. It may also clear the list: then the rest isn't
// called.
#pragma once

#include "engine/base/Callback.h"

#include <cstddef>
#include <memory>
#include <vector>

template <class... Args>
class CallbackList {
public:
    void Add(Callback<Args...> callback) { mCallbacks->push_back(std::move(callback)); }
    void Clear() { mCallbacks = std::make_shared<Callbacks>(); }

    void operator()(Args... args) const {
        const auto callbacks = mCallbacks;
        const std::size_t count = callbacks->size();
        for (std::size_t i = 0; i < count && callbacks == mCallbacks; ++i) {
            const Callback<Args...> callback = (*callbacks)[i];
            callback(args...);
        }
    }

private:
    using Callbacks = std::vector<Callback<Args...>>;
    std::shared_ptr<Callbacks> mCallbacks = std::make_shared<Callbacks>();
};
