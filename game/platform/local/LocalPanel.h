// A panel in place of the store's or an advert's own screen. It lies above everything, and what is below has to wait.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/World.h"
#include "game/platform/local/LocalAnswers.h"

#include <functional>
#include <string_view>

class LocalPanel : public Component {
public:
    static void Open(World& world, std::string_view name, std::function<void(LocalChoice)> onChosen);

private:
    OPTIONAL_PART(Object, mYes);
    OPTIONAL_PART(Object, mNo);
    OPTIONAL_PART(Object, mFail);
    VALUE(float, mSeconds, 0);      // after so long it says yes by itself
    VALUE(bool, mStopsGame, false); // until it is closed, as an advert on a phone does

    void OnCreated() override { GetWorld().GetInput().SetFocus(this); }
    void OnStarted() override;
    bool OnKey(const KeyEvent&) override { return true; } // the back key isn't for what lies below
    void OfferChoice(Object* button, LocalChoice choice);
    void Choose(LocalChoice choice);

    std::function<void(LocalChoice)> mOnChosen;
};
