// Builds the outlines of boards: whole ones, or a roof and a floor with full rows between.
#include "engine/base/Choose.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <algorithm>

// Build subtracts the roof and the ground from this to learn how many full rows still fit between
// them.
static constexpr int mostRows = 9;

// Builds a board from a roof, full rows, and a ground or one of the floors.
void Composer::Build(const Sketch& ground, bool mustBeWide) {
    // A trait cuts the edges itself, so there is no roof or floor here: 8 or 9 rows, the ground
    // included, go to TakeTrait, which also sets mShape.
    if (mHasTrait) {
        const int width = ground.empty() ? 9 : GetWidth(ground);
        mBoard = MakeFull(width, mRandom.Range(8, 10) - int(ground.size()));
        Append(mBoard, ground);
        return TakeTrait();
    }
    Sketch bottom = ground;
    std::string name;
    // Without a ground one of the floors takes its place, and only then does mShape name what lies
    // below.
    if (ground.empty()) {
        std::vector<const Design*> floors;
        for (const Design& floor : mIdeas.floors)
            if (!mustBeWide || IsWide(floor.rows)) floors.push_back(&floor);
        const Design& floor = *ChooseFrom(floors, mRandom);
        bottom = floor.rows;
        name = floor.name + " below";
    }
    const int width = ground.empty() ? 9 : GetWidth(ground);
    const Design& roof = ChooseFrom(mIdeas.roofs, mRandom);
    // A bottom of more than six rows gets no roof, or hardly a full row would fit between.
    const Sketch top = bottom.size() > 6 ? Sketch() : Narrow(roof.rows, width);
    const int most = mostRows - int(top.size() + bottom.size());
    // With a roof of 2 rows and a bottom of 2, most is 5 and fewest is 3, so the board ends up
    // with 7 to 9 rows. Under a bottom of 7 both are 2; without std::min the range would be upside
    // down.
    const int fewest = std::min(most, std::max(3, 7 - int(top.size() + bottom.size())));
    mBoard = top;
    Append(mBoard, MakeFull(width, mRandom.Range(fewest, most + 1)));
    Append(mBoard, bottom);
    mShape = top.empty() ? "flat above" : roof.name + " above";
    if (!name.empty()) mShape += ", " + name;
}

void Composer::TakeShape() {
    // Outlines are whole boards, so a trait needs Build; one in five of the other levels is built
    // as well, with an empty ground that lets Build choose a floor.
    if (mHasTrait || mRandom.Range(0, 5) == 0) return Build({});
    const Design& outline = ChooseFrom(mIdeas.outlines, mRandom);
    mBoard = outline.rows;
    mShape = outline.name;
}

// Now and then gives a board a window, or makes its halves differ.
void Composer::Vary() {
    const bool isDelicate = std::ranges::any_of(mParts, [](const Part& part) {
        return part.idea->HasOwnBoard() || part.idea->WantsDown() || part.idea->place == "fuel";
    });
    if (isDelicate || mHasTrait) return;
    // The window comes first. It keeps two rows away from the top and the bottom, so it never
    // makes BiteCorner give up, which looks for holes in the outermost row.
    if (mRandom.Range(0, 6) == 0) OpenWindow();
    if (mRandom.Range(0, 4) > 0) return;
    // Depths from the side of the board inwards: {3, 2, 1} takes three cells off the outermost
    // column, then two, then one, which makes a stair.
    static const std::vector<int> bites[] = {{2, 1}, {3, 2, 1},    {2, 2}, {1, 1, 1},    {3, 3},
                                             {4, 2}, {4, 3, 2, 1}, {3, 1}, {2, 2, 1, 1}, {5, 5}};
    const std::vector<int>& bite = ChooseFrom(bites, mRandom);
    const bool isLeft = mRandom.Range(0, 2) == 0, isTop = mRandom.Range(0, 3) > 0;
    BiteCorner(isLeft, isTop, bite);
    // Every other time the opposite corner gets the same bite, so that the board looks turned
    // around its middle.
    if (mRandom.Range(0, 2) == 0) BiteCorner(!isLeft, !isTop, bite);
}

// Cuts so many cells off each column, beginning at the side. Pieces stay, and so do columns that would be too short. A
// board whose edge has a shape already would only look broken.
void Composer::BiteCorner(bool isLeft, bool isTop, const std::vector<int>& depths) {
    if ((isTop ? mBoard.front() : mBoard.back()).find(hole) != std::string::npos) return;
    const int width = GetWidth(mBoard);
    for (int i = 0; i < int(depths.size()); ++i) {
        const auto column = std::size_t(isLeft ? i : width - 1 - i);
        Cut(column, isTop, depths[std::size_t(i)]);
    }
    DropEmptyRows(mBoard);
}

void Composer::Cut(std::size_t column, bool isTop, int depth) {
    const int rows = int(mBoard.size());
    // Walks from the edge inwards. Holes that are there already cost no depth, while anything but
    // a plain cube ends the cut. So does a column of three cells: of five cells a depth of 4 takes
    // only two.
    for (int step = 0; step < rows && depth > 0; ++step) {
        char& sign = mBoard[std::size_t(isTop ? step : rows - 1 - step)][column];
        if (sign == hole) continue;
        if (sign != cubeSign || CountCells(mBoard, column) < 4) break;
        sign = hole, --depth;
    }
}

// Three of five levels have a trait of their own.
bool Composer::WantsTrait() const {
    const bool isDelicate = std::ranges::any_of(
        mParts, [](const Part& part) { return part.idea->HasOwnBoard() || part.idea->WantsDown(); });
    return mIsStrict && !isDelicate && !mPlan->IsSpoken() && !mPlan->isPicture && !mPlan->IsForEvents() &&
           mPlan->place % 5 < 3;
}

void Composer::TakeTrait() {
    // The chapter chooses the trait and the place chooses one of its rows, so levels of one
    // chapter share a trait but not the same cuts.
    const Design& trait = mIdeas.traits[std::size_t(mPlan->chapter) % mIdeas.traits.size()];
    const std::size_t turn = std::size_t(mPlan->place), width = std::size_t(GetWidth(mBoard));
    const std::string& cuts = trait.rows[turn % trait.rows.size()];
    // Digits before the blank are depths for the top, those after it for the bottom. Without a
    // blank, half + 1 wraps around to 0 and both edges get the whole row.
    const std::size_t half = cuts.find(' ');
    Sketch depths = Narrow({cuts.substr(0, half), cuts.substr(half + 1)}, int(width));
    // Each second pass through the rows is mirrored: with four rows, places 0 to 3 take them as
    // written and 4 to 7 reversed.
    if (turn / trait.rows.size() % 2 == 1)
        for (std::string& row : depths) std::ranges::reverse(row);
    for (std::size_t column = 0; column < width; ++column)
        for (const bool isTop : {true, false}) Cut(column, isTop, depths[isTop ? 0 : 1][column] - '0');
    DropEmptyRows(mBoard);
    mShape = trait.name;
}

void Composer::OpenWindow() {
    static const Sketch windows[] = {
        {"-"},          {"---"},          {"-", "-"}, {"-.-"},        {"-...-"},
        {"-.-", "-.-"}, {"-..-", "-..-"}, {"--.--"},  {"---", "---"}, {".-.", "---", ".-."}};
    const Sketch& window = ChooseFrom(windows, mRandom);
    const int width = GetWidth(mBoard), size = GetWidth(window), height = int(window.size());
    // The window must lie exactly in the middle, so an even one doesn't fit a board of odd width.
    // There is no second try; the board then stays closed. The four extra rows keep the range
    // below from being empty: 9 rows and a height of 2 give tops from 2 to 5.
    if ((width - size) % 2 != 0 || int(mBoard.size()) < height + 4) return;
    const int left = (width - size) / 2, top = mRandom.Range(2, int(mBoard.size()) - height - 1);
    const auto getCell = [&](int x, int y) -> char& { return mBoard[std::size_t(top + y)][std::size_t(left + x)]; };
    // All cells of the rectangle must be plain cubes, even those that the window leaves closed,
    // and nothing is opened before all are checked.
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < size; ++x)
            if (getCell(x, y) != cubeSign) return;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < size; ++x)
            if (window[std::size_t(y)][std::size_t(x)] == hole) getCell(x, y) = hole;
}
