// An animation as a template describes it: how properties of its objects change over time.
#pragma once

#include "engine/base/Ease.h"

#include <string>
#include <vector>

class Element;

struct Clip {
    // Values count from how the object rests: a place or an angle is added; the size and the alpha are multiplied.
    enum class Property { X, Y, Rotation, Scale, ScaleX, ScaleY, Alpha, Active };

    struct KeyFrame {
        float time, value;
        Ease ease; // on the way to it
    };
    struct Track {
        std::string path; // leads to the object that moves, from the one with the animator; empty for that one
        Property property;
        std::vector<KeyFrame> keys;

        float GetValue(float time) const;
    };

    explicit Clip(Element& element);

    std::string name;
    float length = 0; // seconds
    bool loops = false;
    std::vector<Track> tracks;
};
