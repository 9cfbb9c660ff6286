// Lists and numbers in texts that somebody else wrote: stored ones, tables, answers from outside.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// All parts, the empty ones too; they point into the text, which has to stay. `std::erase(parts, "")` drops empty ones.
std::vector<std::string_view> Split(std::string_view text, std::string_view separator);
std::vector<std::string_view> Split(std::string_view text, char separator);
std::vector<std::string_view> Split(const std::string&& text, char separator) = delete;
inline std::vector<std::string_view> Split(const char* text, char separator) {
    return Split(std::string_view(text), separator);
}

// The number when the text is one, with blanks around it or not.
std::optional<int> ParseInt(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
