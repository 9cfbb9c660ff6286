// Reads lists and numbers from texts that may hold anything: stored values, tables, answers from outside.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Gives all parts, also empty ones. They point into the text, which has to live as long. `std::erase(parts, "")` drops
// the empty ones.
std::vector<std::string_view> Split(std::string_view text, std::string_view separator);
std::vector<std::string_view> Split(std::string_view text, char separator);
std::vector<std::string_view> Split(const std::string&& text, char separator) = delete;
inline std::vector<std::string_view> Split(const char* text, char separator) {
    return Split(std::string_view(text), separator);
}

// The number, if the text holds nothing else. Blanks around it don't matter.
std::optional<int> ParseInt(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
