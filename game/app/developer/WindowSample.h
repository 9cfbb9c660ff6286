// Fills a window that a developer opens by hand. In the game, somebody always tells these windows what to show:
//
//     static const WindowSample bomb("BuyPropWindow", [](Object& window) {
//         window.Get<BuyPropWindow>()->SetProp(PrizeType::prop_RandomPosBomb, {});
//     });
#pragma once

#include <functional>
#include <map>
#include <string>

class Object;

struct WindowSample {
    using Fill = std::function<void(Object&)>;

    WindowSample(const std::string& window, Fill fill) { GetAll()[window] = std::move(fill); }

    static std::map<std::string, Fill>& GetAll() {
        static std::map<std::string, Fill> samples;
        return samples;
    }
};
