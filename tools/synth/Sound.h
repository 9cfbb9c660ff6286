// Two channels of samples.
#pragma once

#include <string>
#include <vector>

struct Sound {
    std::vector<float> left, right;
};
