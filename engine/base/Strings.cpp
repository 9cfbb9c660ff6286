#include "engine/base/Strings.h"

#include <charconv>

std::vector<std::string_view> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string_view> parts;
    for (;;) {
        const std::size_t end = text.find(separator);
        parts.push_back(text.substr(0, end));
        if (end == text.npos) return parts;
        text.remove_prefix(end + separator.size());
    }
}
std::vector<std::string_view> Split(std::string_view text, char separator) { return Split(text, {&separator, 1}); }

template <class Number>
static std::optional<Number> Parse(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    const std::size_t begin = text.find_first_not_of(blanks);
    if (begin == text.npos) return {};
    text = text.substr(begin, text.find_last_not_of(blanks) + 1 - begin);
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return number;
}

std::optional<int> ParseInt(std::string_view text) { return Parse<int>(text); }
std::optional<float> ParseFloat(std::string_view text) { return Parse<float>(text); }
