#include "engine/scene/Element.h"

#include "engine/scene/Template.h"

#include <charconv>
#include <cstring>

std::string_view Element::Find(const char* attribute) {
    int index = 0;
    for (pugi::xml_attribute found = mNode.first_attribute(); found; found = found.next_attribute()) {
        const char* const name = found.name();
        if (*name == *attribute && std::strcmp(name, attribute) == 0) { // mostly the first letter is enough
            mRead |= 1ull << index;
            const std::string_view value = found.value();
            if (!value.starts_with('$')) return value;
            return mIncluder ? mIncluder->Find(value.data() + 1) : std::string_view();
        }
        ++index;
    }
    return {};
}

std::string Element::Text(const char* attribute, const char* otherwise) {
    const std::string_view value = Find(attribute);
    return std::string(value.empty() ? otherwise : value);
}

int Element::ReadNumbers(const char* attribute, float* numbers, int most) {
    const std::string_view value = Find(attribute);
    const char *at = value.data(), *const end = at + value.size();
    for (int count = 0;; ++count) {
        while (at < end && *at == ' ') ++at;
        if (at == end) return count;
        if (count == most) break;
        const auto read = std::from_chars(at, end, numbers[count]);
        if (read.ec != std::errc() || (read.ptr < end && *read.ptr != ' ')) break;
        at = read.ptr;
    }
    Fail(std::string(attribute) + "=\"" + std::string(value) + "\" isn't what belongs there");
}

float Element::Number(const char* attribute, float otherwise) {
    ReadNumbers(attribute, &otherwise, 1);
    return otherwise;
}

bool Element::Flag(const char* attribute, bool otherwise) {
    const std::string_view value = Find(attribute);
    if (value.empty()) return otherwise;
    if (value != "true" && value != "false") Fail(std::string(attribute) + " is either true or false");
    return value == "true";
}

Vec2 Element::Pair(const char* attribute, Vec2 otherwise) {
    float numbers[2];
    const int count = ReadNumbers(attribute, numbers, 2);
    return count == 0 ? otherwise : Vec2{numbers[0], numbers[count - 1]};
}

Rect Element::Edges(const char* attribute, Rect otherwise) {
    float numbers[4];
    const int count = ReadNumbers(attribute, numbers, 4);
    if (count == 0) return otherwise;
    if (count != 4) Fail(std::string(attribute) + " takes four numbers");
    return {{numbers[0], numbers[1]}, {numbers[2], numbers[3]}};
}

std::optional<Color> ParseColor(std::string_view text) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return std::nullopt;
    unsigned rgba = 0;
    const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), rgba, 16);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    if (text.size() == 7) rgba = rgba << 8 | 255;
    const auto part = [&](int shift) { return float(rgba >> shift & 255) / 255; };
    return Color{part(24), part(16), part(8), part(0)};
}

Color Element::Tint(const char* attribute, Color otherwise) {
    const std::string_view value = Find(attribute);
    if (value.empty()) return otherwise;
    const auto color = ParseColor(value);
    if (!color) Fail(std::string(attribute) + " isn't a colour");
    return *color;
}

int Element::FindWord(const char* attribute, const char* const* words, std::size_t count) {
    const std::string_view value = Find(attribute);
    if (value.empty()) return -1;
    for (std::size_t i = 0; i < count; ++i)
        if (value == words[i]) return int(i);
    Fail("there is no " + std::string(attribute) + " called " + std::string(value));
}

std::vector<Element> Element::GetChildren() const {
    std::vector<Element> children;
    for (const pugi::xml_node& child : mNode.children()) children.emplace_back(mFile, child, mIncluder);
    return children;
}

void Element::CheckAllRead() {
    int index = 0;
    for (const pugi::xml_attribute& attribute : mNode.attributes())
        if (!(mRead >> index++ & 1)) Fail(std::string("nobody knows the attribute ") + attribute.name());
}

void Element::Fail(const std::string& fault) const { mFile.Fail(mNode, fault); }
