#include "engine/picture/Clip.h"

#include "engine/scene/Element.h"

#include <algorithm>
#include <sstream>

static constexpr const char* Properties[] = {"x", "y", "rotation", "scale", "scaleX", "scaleY", "alpha", "active"};
static constexpr const char* Eases[] = {
    "Linear",    "InSine",      "OutSine",    "InOutSine",  "InQuad",       "OutQuad",   "InOutQuad",
    "InCubic",   "OutCubic",    "InOutCubic", "InBack",     "OutBack",      "InOutBack", "InBounce",
    "OutBounce", "InOutBounce", "InElastic",  "OutElastic", "InOutElastic",
};

// "0 0, 0.6 5 OutSine, 1.2 0": time, value and, unless it is InOutSine, the ease on the way there.
static std::vector<Clip::KeyFrame> ReadKeys(Element& element) {
    std::vector<Clip::KeyFrame> keys;
    std::istringstream all(element.Text("keys"));
    for (std::string one; std::getline(all, one, ',');) {
        std::istringstream words(one);
        Clip::KeyFrame key{0, 0, Ease::InOutSine};
        if (!(words >> key.time >> key.value)) element.Fail("a key is a time and a value, not " + one);
        if (std::string ease; words >> ease) {
            const auto found = std::ranges::find(Eases, ease);
            if (found == std::end(Eases)) element.Fail("there is no ease " + ease);
            key.ease = Ease::Kind(found - Eases);
        }
        if (!keys.empty() && key.time < keys.back().time) element.Fail("the keys aren't in their order");
        keys.push_back(key);
    }
    if (keys.empty()) element.Fail("a track needs keys");
    return keys;
}

Clip::Clip(Element& element) : name(element.Text("name")), loops(element.Flag("loop")) {
    for (Element part : element.GetChildren()) {
        if (part.GetName() != "Track") part.Fail("a clip has only tracks");
        const Property property = part.Choice("property", Properties, Property::X);
        tracks.push_back({part.Text("of"), property, ReadKeys(part)});
        length = std::max(length, tracks.back().keys.back().time);
        part.CheckAllRead();
    }
    length = element.Number("length", length);
    if (length <= 0) element.Fail("a clip takes time");
}

float Clip::Track::GetValue(float time) const {
    const auto next = std::ranges::upper_bound(keys, time, {}, &KeyFrame::time);
    if (next == keys.begin()) return next->value;
    const KeyFrame& last = *(next - 1);
    if (next == keys.end() || property == Property::Active) return last.value;
    return last.value + (next->value - last.value) * next->ease((time - last.time) / (next->time - last.time));
}
