// Gives the only manager of its class, and makes it when it is first asked for:
//
//     CloudData& CloudData::GetInstance() { return Only<CloudData>(); }
//
// Tests forget them all, so that each begins like a fresh start of the game.
#pragma once

#include <functional>
#include <utility>
#include <vector>

inline std::vector<std::function<void()>>& GetManagersToForget() {
    static std::vector<std::function<void()>> all;
    return all;
}

template <class Manager>
Manager& Only() {
    static Manager* only = nullptr;
    if (!only) {
        only = new Manager;
        GetManagersToForget().push_back([] { delete std::exchange(only, nullptr); });
    }
    return *only;
}

inline void ForgetManagers() {
    for (const auto& forget : std::exchange(GetManagersToForget(), {})) forget();
}
