// Recipes word by word. A mistake ends the program with file and line, so that the build stops at the recipe.
#pragma once

#include <string>
#include <vector>

struct Line {
    std::string file;
    int number = 0;
    std::vector<std::string> words;

    [[noreturn]] void Fail(const std::string& message) const;
    float Number(const std::string& word) const;
    // The word after the one called name, and off the list with both; empty when there is none.
    std::string Take(const std::string& name);
    float Take(const std::string& name, float otherwise);
};

// Lines with at least one word; from "#" on a line is a comment.
std::vector<Line> ReadLines(const std::string& file);
