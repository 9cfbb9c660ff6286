// Colors, goals and drops, and the drawing as text.
#include "engine/Choose.h"
#include "game/board/ItemKinds.h"
#include "game/board/LevelCheck.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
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

void Composer::ChooseColors() {
    const bool needsAll = std::ranges::any_of(mParts, [](const Part& part) { return part.idea->needsColors; });
    const auto& palette = palettes[needsAll ? 0 : mRandom.Range(0, int(std::size(palettes)))];
    mColors.assign(std::begin(palette), std::end(palette));
    for (int i = 3; i > 0; --i) std::swap(mColors[std::size_t(i)], mColors[std::size_t(mRandom.Range(0, i + 1))]);
}

bool Composer::HasHelper() const {
    return std::ranges::any_of(mParts, [](const Part& part) { return part.idea->needsGoal; });
}

bool Composer::HasFireworks() const {
    return std::ranges::any_of(mParts, [](const Part& part) { return part.idea->GetSign() == "rocketBox"; });
}

void Composer::Define(const Part& part) {
    for (int i = 0; i < 2; ++i) {
        std::string words = part.idea->words[i].empty() ? part.idea->words[0] : part.idea->words[i];
        if (HasHelper() && !part.idea->tough.empty()) words = part.idea->tough;
        for (const int color : {0, 1})
            if (const std::size_t at = words.find(anyColors[color]); at != words.npos)
                words.replace(at, anyColors[color].size(), mColors[std::size_t(color)]);
        mWords[part.letters[i]] = words;
    }
}

std::string Composer::ListGoals() {
    std::vector<std::string> goals;
    const auto add = [&](const std::string& goal, int amount) {
        const std::string line = fmt::format("goal {} {}\n", goal, amount);
        if (std::ranges::count(goals, line) == 0) goals.push_back(line);
    };
    for (const Part& part : mParts) {
        const Idea& idea = *part.idea;
        if (idea.needsGoal) continue;
        if (!idea.goal.empty()) {
            int machines = 0;
            for (const std::string& row : mBoard)
                machines += int(std::ranges::count(row, part.letters[0]) + std::ranges::count(row, part.letters[1]));
            add(idea.goal, machines * mRandom.Range(idea.leastMade, idea.mostMade + 1));
        } else if (idea.IsCubes()) {
            for (const int color : {0, 1}) add("cube " + mColors[std::size_t(color)], 5 * mRandom.Range(4, 8));
        } else {
            const std::string goal = GetGoal(idea.words[0]);
            add(goal + (HasAnyColor(goal, idea.words[0]) ? " autoMax" : ""), 1);
        }
    }
    if (Has(mBoard, 'X')) add("metalBox", 1);
    // Fireworks would shoot at these.
    if (goals.size() < 2 && !HasFireworks() && mRandom.Range(0, 8) == 0)
        add("cube " + mColors[2], 5 * mRandom.Range(3, 7));
    std::string text;
    for (const std::string& goal : goals) text += goal;
    return text;
}

// The fifth color is what makes a board last, so gentle levels have little of it. Boosters that fall in find the last
// piece, which nobody else reaches.
std::string Composer::ListDrops(double wins) {
    const int least = mParts[0].idea->fifthLeast;
    int most = 20;
    for (const Part& part : mParts) most = std::min(most, part.idea->fifthMost);
    most = std::max(least, most);
    // Helpers alone take enough, unless nothing but boosters does.
    const bool isEasyPrey =
        HasHelper() && std::ranges::all_of(mParts, [](const Part& part) { return part.idea->ready.empty(); });
    const int fifth = isEasyPrey ? 20 : wins > 0.75 ? least / 2 : mRandom.Range(least / 2, most + 1);
    std::string text;
    for (int i = 0; i < 4; ++i) text += fmt::format("drop cube {} {}\n", mColors[std::size_t(i)], (100 - fifth) / 4);
    if (fifth > 0) text += fmt::format("drop cube {} {}\n", mColors[4], fifth);
    for (const Part& part : mParts) {
        if (!mPoursIn || part.idea->falls == 0) continue;
        const std::string &first = mWords[part.letters[0]], &second = mWords[part.letters[1]];
        const int half = first == second ? 0 : part.idea->falls / 2;
        text += fmt::format("drop {} {}\n", first, part.idea->falls - half);
        if (half > 0) text += fmt::format("drop {} {}\n", second, half);
    }
    int boosters = mRandom.Range(mParts[0].idea->fewestBoosters, mParts[0].idea->mostBoosters + 1);
    if (isEasyPrey || HasFireworks()) boosters = std::min(boosters, 1);
    if (boosters == 0) return text;
    return text + fmt::format("drop rocket {0}\ndrop bomb {0}\n", boosters);
}

// A board that was set up, not poured out. Behind a picture lies a calm carpet, of the two colors that it seldom has.
void Composer::PaintCubes() {
    const bool isPicture = Has(mBoard, '1') || Has(mBoard, '2');
    std::vector<const Design*> carpets;
    for (const Design& carpet : mIdeas.carpets)
        if (isPicture != Has(carpet.rows, '1')) carpets.push_back(&carpet);
    const Sketch bare = mBoard;
    constexpr int tooLarge = 9; // such groups leave little to do
    for (int tries = 0; tries == 0 || (tries < 8 && !isPicture && GetLargestGroup() >= tooLarge); ++tries) {
        mBoard = bare;
        const Sketch& carpet = ChooseFrom(carpets, mRandom)->rows;
        Paint(carpet, mRandom.Range(0, int(carpet.size())), mRandom.Range(0, GetWidth(mBoard)));
    }
    const bool wantsBooster = !isPicture && mRandom.Range(0, 10) < 6;
    for (int tries = 0; wantsBooster && tries < 4 && GetLargestGroup() < 5; ++tries) GrowGroup();
}

// Two or three cubes take the color of a neighbour, so that somewhere lies a group that makes a booster.
void Composer::GrowGroup() {
    constexpr std::pair<int, int> steps[] = {{0, 0}, {1, 0}, {0, 1}, {1, 1}, {0, 2}, {1, 2}};
    const int width = GetWidth(mBoard);
    const int left = mRandom.Range(0, width / 2), top = mRandom.Range(0, std::max(1, int(mBoard.size()) - 2));
    const bool isUpright = mRandom.Range(0, 2) == 0;
    const auto getCell = [&](int x, int y) -> char* {
        const bool isInside = x >= 0 && x < width && y >= 0 && y < int(mBoard.size());
        char* const sign = isInside ? &mBoard[std::size_t(y)][std::size_t(x)] : nullptr;
        return sign && *sign >= '1' && *sign <= '4' ? sign : nullptr;
    };
    const char* const first = getCell(left, top);
    if (!first) return;
    const char color = *first;
    for (const auto& [across, along] : steps) {
        const int x = left + (isUpright ? across : along), y = top + (isUpright ? along : across);
        if (char* const sign = getCell(x, y)) *sign = color;
        if (char* const sign = mIsEven ? getCell(width - 1 - x, y) : nullptr) *sign = color;
    }
}

void Composer::Paint(const Sketch& carpet, int shift, int middle) {
    const int width = GetWidth(mBoard);
    for (int y = 0; y < int(mBoard.size()); ++y)
        for (int x = 0; x < width; ++x) {
            char& sign = mBoard[std::size_t(y)][std::size_t(x)];
            if (sign != cubeSign) continue;
            const int column = mIsEven ? std::max(x, width - 1 - x) - width / 2 : std::abs(x - middle);
            const std::string& row = carpet[std::size_t(y + shift) % carpet.size()];
            sign = row[std::size_t(column) % row.size()];
        }
}

int Composer::GetLargestGroup() const {
    Sketch left = mBoard;
    const std::function<int(int, int, char)> take = [&](int x, int y, char color) {
        if (y < 0 || y >= int(left.size()) || x < 0 || x >= GetWidth(left)) return 0;
        char& sign = left[std::size_t(y)][std::size_t(x)];
        if (sign != color) return 0;
        sign = hole;
        return 1 + take(x + 1, y, color) + take(x - 1, y, color) + take(x, y + 1, color) + take(x, y - 1, color);
    };
    int largest = 0;
    for (int y = 0; y < int(left.size()); ++y)
        for (int x = 0; x < GetWidth(left); ++x)
            if (const char color = left[std::size_t(y)][std::size_t(x)]; color >= '1' && color <= '4')
                largest = std::max(largest, take(x, y, color));
    return largest;
}

std::string Composer::Describe() const {
    std::string about = mParts[0].idea->name;
    for (std::size_t i = 1; i < mParts.size(); ++i) about += (i == 1 ? " with " : " and ") + mParts[i].idea->name;
    return about + ": " + mStand + "; " + mShape;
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
