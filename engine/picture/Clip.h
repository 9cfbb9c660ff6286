// An animation as a template describes it: how properties of its objects change over time, and what is said on the way.
#pragma once

#include "engine/base/Ease.h"

#include <string>
#include <vector>

class Element;

struct Clip {
    // Counted from how the object rests: a place or an angle to add, a factor for the size and the alpha.
    enum class Property { X, Y, Rotation, Scale, ScaleX, ScaleY, Alpha, Active };

    struct KeyFrame {
        float time, value;
        Ease ease; // on the way to it
    };
    struct Track {
        std::string path; // of the object, from the one that has the animator; empty for that one
        Property property;
        std::vector<KeyFrame> keys;

        float GetValue(float time) const;
    };
    struct Event {
        float time;
        std::string message;
    };

    explicit Clip(Element& element);

    std::string name;
    float length = 0; // seconds
    bool loops = false;
    std::vector<Track> tracks;
    std::vector<Event> events;
};
