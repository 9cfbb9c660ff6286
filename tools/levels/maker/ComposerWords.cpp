// Chooses colors, goals and drops, and writes the drawing as text.
#include "engine/base/Choose.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/records/ItemKinds.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>

namespace {

// The first four colors lie on the board as 1 to 4, and the fifth can only fall in. The first
// palette stands here twice, so it comes up twice as often as any other; it is also the one for
// parts that need certain colors.
const char* const palettes[][5] = {
    {"red", "yellow", "blue", "green", "purple"}, {"red", "yellow", "blue", "green", "purple"},
    {"purple", "yellow", "blue", "green", "red"}, {"orange", "blue", "green", "purple", "red"},
    {"red", "yellow", "blue", "purple", "green"}, {"orange", "yellow", "blue", "purple", "green"},
    {"red", "yellow", "green", "purple", "blue"},
};

// A picture has two warm colors and lies on cool ones, or the other way round. The first paintings have all four colors
// that some pieces need.
const char* const paintings[][5] = {
    {"red", "yellow", "blue", "green", "purple"},    {"blue", "green", "red", "yellow", "purple"},
    {"red", "yellow", "blue", "purple", "green"},    {"red", "yellow", "blue", "purple", "green"},
    {"orange", "yellow", "blue", "purple", "green"}, {"orange", "yellow", "blue", "green", "purple"},
    {"blue", "green", "orange", "yellow", "red"},    {"blue", "purple", "orange", "red", "green"},
    {"red", "orange", "blue", "green", "yellow"},
};

constexpr std::string_view anyColors[] = {"color1", "color2"};

// The goal that a piece counts for, when that isn't the piece itself.
std::string GetGoal(const std::string& words) {
    std::istringstream stream(words);
    std::string kind, word;
    stream >> kind;
    // A cover counts before the cube under it: "cube blue cage" gives "cage". A cube with none of
    // these covers counts as "chainNet"; ideas of mere cubes don't come here, as ListGoals handles
    // them before.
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

// Needs the finished outline, as IsPicture looks at the board, and must run before Define, which
// writes the colors into the words.
void Composer::ChooseColors() {
    const bool needsAll = std::ranges::any_of(mParts, [](const Part& part) { return part.idea->needsColors; });
    if (IsPicture(mBoard)) {
        const auto& palette = paintings[mRandom.Range(0, needsAll ? 2 : int(std::size(paintings)))];
        mColors.assign(std::begin(palette), std::end(palette));
        // Only the first two change places. A full shuffle would mix the colors of the picture
        // with those of the carpet.
        if (mRandom.Range(0, 2) == 0) std::swap(mColors[0], mColors[1]);
        return;
    }
    const auto& palette = palettes[needsAll ? 0 : mRandom.Range(0, int(std::size(palettes)))];
    mColors.assign(std::begin(palette), std::end(palette));
    // Shuffles the first four evenly, as each may also stay where it is. The fifth is left out, so
    // it remains the one that only falls.
    for (int i = 3; i > 0; --i) std::swap(mColors[std::size_t(i)], mColors[std::size_t(mRandom.Range(0, i + 1))]);
}

// ListGoals skips such parts, Define makes the other pieces tougher for them, and ListDrops may
// give them more of the fifth color and fewer boosters.
bool Composer::HasHelper() const {
    return std::ranges::any_of(mParts, [](const Part& part) { return part.idea->needsGoal; });
}

bool Composer::HasFireworks() const {
    return std::ranges::any_of(mParts, [](const Part& part) { return part.idea->GetSign() == "rocketBox"; });
}

void Composer::Define(const Part& part) {
    for (int i = 0; i < 2; ++i) {
        // Both letters get words, the second one those of the first if it has none of its own.
        // Beside a helper the tough words replace both, so the two letters then mean the same.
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
        // Whole lines are compared, so two parts with the same goal and amount give one line, but
        // different amounts would give two.
        const std::string line = fmt::format("goal {} {}\n", goal, amount);
        if (std::ranges::count(goals, line) == 0) goals.push_back(line);
    };
    for (const Part& part : mParts) {
        const Idea& idea = *part.idea;
        if (idea.needsGoal) continue;
        if (!idea.goal.empty()) {
            // Three letters that make 2 to 4 each ask for 6, 9 or 12.
            add(idea.goal, CountLetters(part) * mRandom.Range(idea.leastMade, idea.mostMade + 1));
        } else if (idea.IsCubes()) {
            for (const int color : {0, 1}) add("cube " + mColors[std::size_t(color)], 5 * mRandom.Range(4, 8));
        } else {
            const std::string goal = GetGoal(idea.words[0]);
            add(goal + (HasAnyColor(goal, idea.words[0]) ? " autoMax" : ""), 1);
        }
    }
    // The size is checked again for each sign: after one goal from the parts, metalBox becomes the
    // second and box is left out.
    for (const auto& [sign, goal] : {std::pair('X', "metalBox"), std::pair('B', "box")})
        if (Has(mBoard, sign) && goals.size() < 2) add(goal, 1); // three are for finales
    std::string text;
    for (const std::string& goal : goals) text += goal;
    return text;
}

// A fifth color makes a level harder, so gentle ones have little of it. The boosters that fall in reach a last piece
// that nothing else does.
std::string Composer::ListDrops(double wins) {
    int most = 20;
    // The part that bears least of the fifth color decides for all; a single 0 rules it out,
    // except in the ways below that ask for most first.
    for (const Part& part : mParts) most = std::min(most, part.idea->fifthMost);
    const int least = std::min(most, mParts[0].idea->fifthLeast);
    // Helpers alone take enough, unless nothing but boosters does.
    const bool isEasyPrey =
        HasHelper() && std::ranges::all_of(mParts, [](const Part& part) { return part.idea->ready.empty(); });
    constexpr int fewest = 12; // less of it would be single stones that nobody gets rid of
    // Starting at half of least leaves room for none at all: with 10 and 20 the range is 5 to 20,
    // and whatever is below fewest becomes 0 further down.
    int fifth = isEasyPrey && most > 0 ? 20 : wins > 0.75 ? 0 : mRandom.Range(least / 2, most + 1);
    // This comes last and so overrides both the 20 of easy prey and the 0 of gentle levels.
    if (mPlan->more > 0 && most >= fewest) fifth = mRandom.Range(fewest, most + 1);
    if (fifth < fewest) fifth = 0;
    std::string text;
    // A fifth of 12 leaves 22 for each of the four, 100 in all; one of 13 leaves 21, as the
    // division rounds down, and the sum is 97.
    for (int i = 0; i < 4; ++i) text += fmt::format("drop cube {} {}\n", mColors[std::size_t(i)], (100 - fifth) / 4);
    if (fifth > 0) text += fmt::format("drop cube {} {}\n", mColors[4], fifth);
    for (const Part& part : mParts) {
        if (!mPoursIn || part.idea->falls == 0) continue;
        // Define must have run, as looking up an unknown letter here would add an empty entry that
        // Write then prints.
        const std::string &first = mWords[part.letters[0]], &second = mWords[part.letters[1]];
        // Two different pieces share the amount, and the first gets the odd one: 5 becomes 3 and
        // 2. Equal words stay on one line.
        const int half = first == second ? 0 : part.idea->falls / 2;
        text += fmt::format("drop {} {}\n", first, part.idea->falls - half);
        if (half > 0) text += fmt::format("drop {} {}\n", second, half);
    }
    // Only the first part decides about boosters, and rockets and bombs get the same amount.
    int boosters = mRandom.Range(mParts[0].idea->fewestBoosters, mParts[0].idea->mostBoosters + 1);
    if (isEasyPrey || HasFireworks()) boosters = std::min(boosters, 1);
    if (boosters == 0) return text;
    return text + fmt::format("drop rocket {0}\ndrop bomb {0}\n", boosters);
}

// Three parts read as "first with second and third", followed by what stands on the board and its
// shape.
std::string Composer::Describe() const {
    std::string about = mParts[0].idea->name;
    for (std::size_t i = 1; i < mParts.size(); ++i) about += (i == 1 ? " with " : " and ") + mParts[i].idea->name;
    return about + ": " + mStand + "; " + mShape;
}

std::string Composer::Write() const {
    std::string text;
    for (const auto& [letter, words] : mWords) text += fmt::format("{} = {}\n", letter, words);
    // These are the signs that PaintCubes leaves on the board. The fifth color has none, as it
    // never lies there at the start.
    for (int color = 0; color < 4; ++color)
        text += fmt::format("{} = cube {}\n", color + 1, mColors[std::size_t(color)]);
    text +=
        "X = metalBox\nB = box\na = cube autoMax gate in_1\nA = cube autoMax gate out_1\ne = cube autoMax gate in_2\n"
        "E = cube autoMax gate out_2\ni = cube autoMax gate in_3\nI = cube autoMax gate out_3\n"
        "u = cube autoMax gate in_4\nU = cube autoMax gate out_4\n";
    for (const auto& [name, rows] :
         {std::pair("above", &mAbove), std::pair("board", &mBoard), std::pair("below", &mBelow)}) {
        if (rows->empty()) continue;
        text += fmt::format("{}\n", name);
        for (const std::string& row : *rows) {
            // The mark for covered cells matters only while composing, so it is written as a plain
            // dot.
            for (const char sign : row) text += {sign == covered ? '.' : sign, ' '};
            text += '\n';
        }
    }
    return text;
}
