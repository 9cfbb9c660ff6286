// Colors, goals and drops, and the drawing as text.
#include "engine/Choose.h"
#include "game/board/ItemKinds.h"
#include "game/board/LevelCheck.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>

namespace {

const char* const palettes[][5] = {
    {"red", "yellow", "blue", "green", "purple"}, {"red", "yellow", "blue", "green", "purple"},
    {"purple", "yellow", "blue", "green", "red"}, {"orange", "blue", "green", "purple", "red"},
    {"red", "yellow", "blue", "purple", "green"}, {"orange", "yellow", "blue", "purple", "green"},
    {"red", "yellow", "green", "purple", "blue"},
};

constexpr std::string_view anyColors[] = {"color1", "color2"};

// What a piece counts for, if it is something else.
std::string GetGoal(const std::string& words) {
    std::istringstream stream(words);
    std::string kind, word;
    stream >> kind;
    if (kind == "cube")
        while (stream >> word)
            for (const char* const cover : {"cage", "chains", "grass", "bubble"})
                if (word == cover) return word;
    if (kind == "cube") return "chainNet";
    if (kind == "bubbleContainer") return "bubble";
    if (kind == "ball_basket") return "ball";
    return kind.starts_with("ice_breaker") ? "ice_breaker_up" : kind;
}

bool HasAnyColor(const std::string& goal, const std::string& words) {
    return words.find(anyColors[0]) != words.npos || LevelCheck::MustBeAnyColor(ParseItemType(goal));
}

} // namespace

void Composer::ChooseColors(const Idea& main, const Idea* company) {
    const bool needsAll = main.needsColors || (company && company->needsColors);
    const auto& palette = palettes[needsAll ? 0 : mRandom.Range(0, int(std::size(palettes)))];
    mColors.assign(std::begin(palette), std::end(palette));
    for (int i = 3; i > 0; --i) std::swap(mColors[std::size_t(i)], mColors[std::size_t(mRandom.Range(0, i + 1))]);
}

void Composer::Define(const Part& part) {
    for (int i = 0; i < 2; ++i) {
        std::string words = part.idea->words[i].empty() ? part.idea->words[0] : part.idea->words[i];
        for (const int color : {0, 1})
            if (const std::size_t at = words.find(anyColors[color]); at != words.npos)
                words.replace(at, anyColors[color].size(), mColors[std::size_t(color)]);
        mWords[part.letters[i]] = words;
    }
}

std::string Composer::ListGoals(const Part& main, const Part* company) {
    std::vector<std::string> goals;
    const auto add = [&](const std::string& goal, int amount) {
        const std::string line = fmt::format("goal {} {}\n", goal, amount);
        if (std::ranges::count(goals, line) == 0) goals.push_back(line);
    };
    for (const Part* const part : {&main, company}) {
        if (!part || part->idea->needsGoal) continue;
        if (!part->idea->goal.empty()) {
            int machines = 0;
            for (const std::string& row : mBoard)
                machines += int(std::ranges::count(row, part->letters[0]) + std::ranges::count(row, part->letters[1]));
            add(part->idea->goal, machines * mRandom.Range(part->idea->leastMade, part->idea->mostMade + 1));
            continue;
        }
        const std::string& words = part->idea->words[0];
        if (words.starts_with("cube color")) {
            for (const int color : {0, 1}) add("cube " + mColors[std::size_t(color)], 5 * mRandom.Range(4, 8));
            continue;
        }
        const std::string goal = GetGoal(words);
        add(goal + (HasAnyColor(goal, words) ? " autoMax" : ""), 1);
    }
    if (Has(mBoard, 'X')) add("metalBox", 1);
    const bool isShort = main.idea->IsAlone(); // and over soon without another goal
    if (goals.size() < 3 && (isShort || mRandom.Range(0, 6) == 0))
        add("cube " + mColors[2], 5 * mRandom.Range(4, 9) + (isShort ? 20 : 0));
    std::string text;
    for (const std::string& goal : goals) text += goal;
    return text;
}

// The fifth color is what makes a board last, so gentle levels have little of it.
std::string Composer::ListDrops(const Idea& main, const Idea* company, double wins) {
    const int least = main.fifthLeast;
    const int most = std::max(least, company ? std::min(main.fifthMost, company->fifthMost) : main.fifthMost);
    const float part = std::clamp(float(0.85 - wins) * 2 + mRandom.Range(-0.3f, 0.3f), 0.0f, 1.0f);
    const int fifth = wins > 0.75 ? least / 2 : least + int(part * float(most - least));
    std::string text;
    for (int i = 0; i < 4; ++i) text += fmt::format("drop cube {} {}\n", mColors[std::size_t(i)], (100 - fifth) / 4);
    if (fifth > 0) text += fmt::format("drop cube {} {}\n", mColors[4], fifth);
    if (mWords.contains('R')) text += fmt::format("drop {} 2\n", mWords['R']);
    return text;
}

// A board that was set up, not poured out. Behind a picture lies a calm carpet, of the two colors that it seldom has.
void Composer::PaintCubes() {
    const bool isPicture = Has(mBoard, '1') || Has(mBoard, '2');
    std::vector<const Design*> carpets;
    for (const Design& carpet : mIdeas.carpets)
        if (isPicture != Has(carpet.rows, '1')) carpets.push_back(&carpet);
    const Sketch& carpet = ChooseFrom(carpets, mRandom)->rows;
    const int shift = mRandom.Range(0, int(carpet.size())), width = GetWidth(mBoard);
    for (int y = 0; y < int(mBoard.size()); ++y)
        for (int x = 0; x < width; ++x) {
            char& sign = mBoard[std::size_t(y)][std::size_t(x)];
            const int column = std::max(x, width - 1 - x) - width / 2;
            if (sign == cubeSign) sign = carpet[std::size_t(y + shift) % carpet.size()][std::size_t(column)];
        }
}

std::string Composer::Write() const {
    std::string text;
    for (const auto& [letter, words] : mWords) text += fmt::format("{} = {}\n", letter, words);
    for (int color = 0; color < 4; ++color)
        text += fmt::format("{} = cube {}\n", color + 1, mColors[std::size_t(color)]);
    text += "X = metalBox\na = cube autoMax gate in_1\nA = cube autoMax gate out_1\ne = cube autoMax gate in_2\n"
            "E = cube autoMax gate out_2\ni = cube autoMax gate in_3\nI = cube autoMax gate out_3\n"
            "u = cube autoMax gate in_4\nU = cube autoMax gate out_4\n";
    for (const auto& [name, rows] :
         {std::pair("above", &mAbove), std::pair("board", &mBoard), std::pair("below", &mBelow)}) {
        if (rows->empty()) continue;
        text += fmt::format("{}\n", name);
        for (const std::string& row : *rows) {
            for (const char sign : row) text += {sign == covered ? '.' : sign, ' '};
            text += '\n';
        }
    }
    return text;
}
