// Reads one element of a template file while its object is made: gives attributes by name, and reports faults with file
// and line.
//
//     void Image::Read(Element& element) {
//         mPicture = element.Text("picture");
//         fill = element.Number("fill", 1);
//     }
//
// An attribute that nobody asks for is a fault too: it is misspelt.
#pragma once

#include "engine/base/Geometry.h"

#include <pugixml.hpp>

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Template;

std::optional<Color> ParseColor(std::string_view text); // "#ffcc00" or "#ffcc0080"

class Element {
public:
    // Within an included template, `$title` stands for the attribute `title` of the element that includes it. Where
    // nobody includes it, or gives no title, the attribute counts as missing.
    Element(const Template& file, pugi::xml_node node, Element* includer = nullptr)
        : mFile(file), mNode(node), mIncluder(includer) {}

    bool Has(const char* attribute) { return !Find(attribute).empty(); }
    std::string Text(const char* attribute, const char* otherwise = "");
    float Number(const char* attribute, float otherwise = 0);
    int Int(const char* attribute, int otherwise = 0) { return int(Number(attribute, float(otherwise))); }
    bool Flag(const char* attribute, bool otherwise = false);
    Vec2 Pair(const char* attribute, Vec2 otherwise = {});   // "16 24"; one number counts for both
    Rect Edges(const char* attribute, Rect otherwise = {});  // "left bottom right top"
    Color Tint(const char* attribute, Color otherwise = {}); // "#ffcc00" or "#ffcc0080"

    // The place of a word in a list such as {"left", "middle", "right"}.
    template <class Enum, std::size_t N>
    Enum Choice(const char* attribute, const char* const (&words)[N], Enum otherwise) {
        const int place = FindWord(attribute, words, N);
        return place < 0 ? otherwise : Enum(place);
    }

    [[noreturn]] void Fail(const std::string& fault) const;

    // For components that read elements of their own in a template. They ask each of these whether all of it was read.
    std::string_view GetName() const { return mNode.name(); }
    std::vector<Element> GetChildren() const;
    void CheckAllRead();

private:
    friend class Template;

    std::string_view Find(const char* attribute);
    int ReadNumbers(const char* attribute, float* numbers, int most);
    int FindWord(const char* attribute, const char* const* words, std::size_t count);

    const Template& mFile;
    pugi::xml_node mNode;
    Element* mIncluder;
    bool mIsFilled = false;       // its children have gone into the slot of the template that it includes
    unsigned long long mRead = 0; // a bit for each attribute that somebody asked for
};
