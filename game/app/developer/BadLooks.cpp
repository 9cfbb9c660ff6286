#include "game/app/developer/BadLooks.h"

#include "engine/scene/World.h"
#include "engine/text/Text.h"
#include "game/app/widgets/PointerListener.h"

#include <fmt/format.h>

#include <algorithm>

static Rect GetCanvasRect(const Object& object, const Rect& rect) {
    return {object.ToCanvas(rect.min), object.ToCanvas(rect.max)};
}

// The list that an object lies in, if any. What is beyond its edges can be scrolled into view.
static const Object* FindList(const Object& object) {
    const Object* above = &object;
    while (above && !above->clipsChildren) above = above->GetParent();
    return above;
}

static Rect GetSeen(const Object& object, const Rect& rect) {
    const Rect whole = GetCanvasRect(object, rect);
    const Object* const list = FindList(object);
    if (!list) return whole;
    const Rect room = GetCanvasRect(*list, list->GetRect());
    return {Max(whole.min, room.min), Min(whole.max, room.max)};
}

static Rect GetInk(const Text& text) { return GetSeen(text.GetObject(), text.GetInk()); }

static bool Meet(const Rect& one, const Rect& other, float depth) {
    const Vec2 shared = Min(one.max, other.max) - Max(one.min, other.min);
    return shared.x > depth && shared.y > depth;
}

// Whether something else in the same window lies over the text, such as the rules of an event.
static bool IsCovered(const Text& text, Object& window) {
    const Vec2 middle = GetInk(text).Center();
    Object* const top = window.GetWorld().GetRoot().HitTest(middle);
    bool isAbove = false, isCovered = false;
    window.ForEach([&](const Object& object) {
        if (&object == &text.GetObject()) isAbove = true;
        if (isAbove && &object == top) isCovered = true;
    });
    return isCovered;
}

static bool IsWithin(const Object* object, const Object& above) {
    while (object && object != &above) object = object->GetParent();
    return object;
}

static constexpr float screen = 600; // what is larger takes taps for the whole screen

static bool IsOnTop(const Object& button, const Rect& place) {
    return IsWithin(button.GetWorld().GetRoot().HitTest(place.Center()), button);
}

// Sentences have to keep away from buttons. Labels may lie on a button, but not under it. What opens above everything
// else, such as the rules of an event, may cover other buttons and have its own anywhere.
static bool RunsIntoButton(const Text& text, Object& window) {
    const Rect ink = GetInk(text);
    bool isAbove = false, isCovered = false, runsInto = false;
    window.ForEach([&](Object& object) {
        if (&object == &text.GetObject()) isAbove = true;
        if (runsInto || isCovered || !(isAbove || text.wraps) || !object.IsShown()) return;
        const Rect place = GetSeen(object, object.GetRect());
        if (place.Size().x >= screen) isCovered = isAbove && object.catchesTaps && Meet(ink, place, 0);
        else if (object.Get<PointerListener>())
            runsInto =
                Meet(ink, place, 0) && !IsWithin(&text.GetObject(), object) && (isAbove || IsOnTop(object, place));
    });
    return runsInto;
}

static bool IsScrolledAway(const Text& text) {
    const Vec2 seen = GetInk(text).Size();
    return FindList(text.GetObject()) && (seen.x <= 0 || seen.y <= 0);
}

static std::vector<const Object*> ListButtons(Object& window) {
    const Rect all = GetCanvasRect(window, window.GetRect());
    std::vector<const Object*> buttons;
    window.ForEach([&](const Object& object) {
        if (!object.IsShown() || !object.Get<PointerListener>() || FindList(object)) return;
        const Rect place = GetCanvasRect(object, object.GetRect());
        if (place.Size().x < screen && Meet(place, all, 0)) buttons.push_back(&object);
    });
    return buttons;
}

// Buttons need room beside the edge of the phone, and a finger must not meet two of them.
static void FindBadButtons(Object& window, std::vector<std::string>& faults) {
    static constexpr float edge = 15, overlap = 8;
    const Vec2 canvas = window.GetWorld().GetRoot().GetSize();
    const std::vector<const Object*> buttons = ListButtons(window);
    for (std::size_t i = 0; i < buttons.size(); ++i) {
        const Rect place = GetCanvasRect(*buttons[i], buttons[i]->GetRect());
        const Vec2 middle = place.Center();
        const float room = std::min({place.min.x, place.min.y, canvas.x - place.max.x, canvas.y - place.max.y});
        if (room < edge)
            faults.push_back(fmt::format("the button at {:.0f} {:.0f} is too near to the edge", middle.x, middle.y));
        for (std::size_t j = 0; j < i; ++j)
            if (Meet(place, GetCanvasRect(*buttons[j], buttons[j]->GetRect()), overlap) &&
                !IsWithin(buttons[i], *buttons[j]))
                faults.push_back(fmt::format("the button at {:.0f} {:.0f} covers another", middle.x, middle.y));
    }
}

std::vector<std::string> FindBadLooks(Object& window) {
    static constexpr float smallest = 18, edge = 8;
    std::vector<Text*> texts = window.GetAll<Text>();
    std::erase_if(texts, [](const Text* text) {
        return !text->GetObject().IsShown() || text->text.empty() ||
               text->GetObject().GetCanvasTransform().xAxis.x <= 0 || IsScrolledAway(*text);
    });
    std::vector<std::string> faults;
    FindBadButtons(window, faults);
    const float width = window.GetWorld().GetRoot().GetSize().x;
    for (std::size_t i = 0; i < texts.size(); ++i) {
        const Text& text = *texts[i];
        const float size = text.GetFittedSize() * text.GetObject().GetCanvasTransform().xAxis.Length();
        const Rect ink = GetInk(text);
        const auto add = [&](const std::string& fault) {
            const Vec2 middle = ink.Center();
            faults.push_back(fmt::format("\"{}\" at {:.0f} {:.0f} {}", text.text, middle.x, middle.y, fault));
        };
        if (size < smallest) add(fmt::format("is only {:.0f} high", size));
        const bool isHalfOff = (ink.min.x < edge && ink.max.x > 0) || (ink.max.x > width - edge && ink.min.x < width);
        if (isHalfOff && !FindList(text.GetObject())) add("runs off the screen");
        if (RunsIntoButton(text, window)) add("runs into a button");
        for (std::size_t j = 0; j < i; ++j)
            if (Meet(ink, GetInk(*texts[j]), 3) && !IsCovered(*texts[j], window))
                add(fmt::format("runs into \"{}\"", texts[j]->text));
    }
    return faults;
}
