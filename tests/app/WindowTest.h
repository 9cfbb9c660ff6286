// For tests that open the game's own windows and tap their buttons.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "tests/app/AppTest.h"

#include <algorithm>

class WindowTest : public AppTest {
protected:
    WindowTest() {
        Template::LoadAll("game");
        world.Tick(); // what is there from the beginning takes taps at once
    }

    Object& Open(const std::string& name) {
        PanelHelper::Open(name);
        return Get(name);
    }
    Object& Get(const std::string& name) { // a window that somebody has opened
        world.Tick();
        Object* const window = PanelHelper::GetInstance()->GetWindow(name);
        if (!window) throw std::runtime_error(name + " isn't there");
        return *window;
    }

    static bool Says(Object& window, const std::string& words) { // for all to see
        return std::ranges::any_of(window.GetAll<Text>(), [&](const Text* text) {
            return text->text == words && text->GetObject().IsShown();
        });
    }
    static void Tap(Object& window, const std::string& label) { // the button that says so
        for (PointerListener* button : window.GetAll<PointerListener>())
            for (const Text* text : button->GetObject().GetAll<Text>())
                if (text->text == label && button->GetObject().IsShown()) return button->onClick(&button->GetObject());
        ADD_FAILURE() << "there is no button called " << label;
    }
    static void TapClose(Object& window) {
        for (PointerListener* button : window.GetAll<PointerListener>()) {
            const Image* const image = button->GetObject().Get<Image>();
            if (image && image->picture == "button_close") return button->onClick(&button->GetObject());
        }
        ADD_FAILURE() << "there is nothing to close it";
    }

    PanelHelper& panels = world.GetRoot().AddChild("windows").Add<PanelHelper>();
};
