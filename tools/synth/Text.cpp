/*
 * Splits a text file into lines of words and lets callers pick named values out of them. ReadLines
 * keeps the file name and line number with each line, and Fail prints both before it ends the
 * program, so callers need not handle errors.
 */
#include "Text.h"

#include <fmt/core.h>

#include <algorithm>
#include <charconv>
#include <cstdlib>
#include <fstream>
#include <sstream>

void Line::Fail(const std::string& message) const {
    fmt::print(stderr, "{}:{}: {}\n", file, number, message);
    std::exit(1);
}

float Line::Number(const std::string& word) const {
    float value = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
    // The whole word must be used up: "3s" fails although it begins with a number.
    if (error != std::errc() || end != word.data() + word.size()) Fail(fmt::format("\"{}\" should be a number", word));
    return value;
}

std::string Line::Take(const std::string& name) {
    const auto found = std::find(words.begin(), words.end(), name);
    if (found == words.end()) return {};
    if (found + 1 == words.end()) Fail(fmt::format("\"{}\" lacks its value", name));
    // Copied first, because erasing destroys the word.
    std::string value = found[1];
    words.erase(found, found + 2);
    return value;
}

float Line::Take(const std::string& name, float otherwise) {
    const std::string word = Take(name);
    return word.empty() ? otherwise : Number(word);
}

std::vector<Line> ReadLines(const std::string& file) {
    std::ifstream stream(file);
    std::vector<Line> lines;
    std::string text;
    // Skipped lines count too, so that numbers match the file.
    for (int number = 1; std::getline(stream, text); ++number) {
        std::istringstream words(text.substr(0, text.find('#')));
        Line line{file, number, {}};
        for (std::string word; words >> word;) line.words.push_back(word);
        if (!line.words.empty()) lines.push_back(line);
    }
    // A file that can't be opened yields no lines and ends here as well.
    if (lines.empty()) Line{file, 1, {}}.Fail("there is nothing to read here");
    return lines;
}
