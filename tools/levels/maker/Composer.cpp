// Where everything stands. The words for it are in ComposerWords.cpp.
#include "tools/levels/maker/Composer.h"

#include "engine/Choose.h"
#include "game/board/LevelCheck.h"
#include "game/board/LevelText.h"
#include "tools/levels/maker/Sketch.h"

#include <fmt/format.h>

#include <algorithm>

static constexpr int mostRows = 9;

std::optional<Draft> Composer::Compose(const Idea& main, const Idea* company, double wins, bool isLesson) {
    const Part first{&main, "MN", main.fewest, main.most};
    Part second{company, "KL", 0, 0};
    if (company && main.needsGoal) second.fewest = company->fewest, second.most = company->most;
    else if (company) {
        second.fewest = std::max(std::min(2, company->fewest), company->fewest / 2);
        second.most = (company->fewest + company->most + 1) / 2;
    }
    if (!PlaceBoth(first, second, isLesson)) return std::nullopt;
    company = second.idea;
    ChooseColors(main, company);
    Define(first);
    if (company) Define(second);
    for (const Idea* const idea : {&main, company})
        if (idea && !idea->ready.empty()) {
            PlaceBoosters(idea->ready);
            break;
        }
    if (!mWords.contains('R') && mRandom.Range(0, 7) == 0) PlaceUnion();
    PaintCubes();

    std::string fault;
    const std::string text = ListGoals(first, company ? &second : nullptr) + ListDrops(main, company, wins) + Write();
    std::optional<LevelFile> level = ReadLevelText(text, fault);
    if (!level) throw std::runtime_error(fault + " in\n" + text);
    for (LevelTarget& goal : level->mTargets) goal.mRequired = LevelCheck::GetAmount(level->mCells, goal);
    if (!LevelCheck::FindFlaws(*level).empty() || !FindFault(*level).empty()) return std::nullopt;

    std::string about = main.name;
    if (company) about += " with " + company->name;
    std::string look = fmt::format("{}\n", int(level->mTargets.front().mItemType)) + GetOutline(mBoard);
    return Draft{std::move(*level), about + ": " + mStand + "; " + mShape, {mShape + mGround, std::move(look)}};
}

// Whoever finds no room beside the main piece stays at home, if the level can do without.
bool Composer::PlaceBoth(const Part& main, Part& company, bool isLesson) {
    if (isLesson) mFirstRow = 2;
    const bool isPicture = main.idea->FitsPictures() && !isLesson && mRandom.Range(0, 9) < 4 && PlacePicture(main);
    if (!isPicture && !PlaceMain(main, company.idea ? &company : nullptr)) return false;
    if (!company.idea) return true;
    if (company.idea->StandsOnGround() ? !isPicture : PlaceMotif(company)) return true;
    company.idea = nullptr;
    return !main.idea->needsGoal;
}

bool Composer::PlaceMain(const Part& main, const Part* company) {
    const std::string& place = main.idea->place;
    if (place == "rooms") return PlaceRooms(main);
    if (place == "below") return PlaceCellar(main);
    if (place == "above") {
        Build({}, true);
        return PlaceRowsAbove(main);
    }
    if (main.idea->StandsOnGround()) return PlaceGround(main);
    if (company && company->idea->StandsOnGround()) return PlaceGround(*company) && PlaceMotif(main);
    if (place == "large") Build(MakeFull(9, 1)); // wide pieces need a flat floor to get down
    else if (!main.idea->lies.empty()) Build({}, main.idea->WantsDown());
    else TakeShape();
    return PlaceMotif(main);
}

// A roof, full rows, and a ground or one of the floors.
void Composer::Build(const Sketch& ground, bool mustBeWide) {
    mBoard.clear();
    Sketch bottom = ground;
    std::string name;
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
    const Sketch top = Narrow(roof.rows, width);
    const int most = mostRows - int(top.size() + bottom.size());
    const int fewest = std::min(most, std::max(3, 7 - int(top.size() + bottom.size())));
    mBoard = top;
    Append(mBoard, MakeFull(width, mRandom.Range(fewest, most + 1)));
    Append(mBoard, bottom);
    mShape = name.empty() ? roof.name + " above" : roof.name + " above, " + name;
}

void Composer::TakeShape() {
    if (mRandom.Range(0, 5) == 0) return Build({});
    const Design& outline = ChooseFrom(mIdeas.outlines, mRandom);
    mBoard = outline.rows;
    mShape = outline.name;
}

const Design* Composer::ChooseDesign(const std::vector<Design>& designs, const Part& part,
                                     const std::vector<std::string>& uses) {
    std::vector<const Design*> fitting;
    for (const Design& design : designs) {
        const int count = CountPieces(design.rows);
        const bool isLarge = Has(design.rows, covered);
        if (uses.empty() ? isLarge != (part.idea->place == "large") : std::ranges::count(uses, design.use) == 0)
            continue;
        if (count >= part.fewest && count <= part.most) fitting.push_back(&design);
    }
    return fitting.empty() ? nullptr : ChooseFrom(fitting, mRandom);
}

// Gives the pieces of a design the letters of their part. A second kind that the design doesn't ask for stands in every
// other row or column; where that leaves only one of them, and for twins, it has the right half.
Sketch Composer::Letter(const Sketch& rows, const Part& part) {
    enum Order { asDrawn, byRow, byColumn, byHalf };
    const std::string& second = part.idea->words[1];
    const bool areTwins = second.find("left") != second.npos && part.idea->place == "one";
    const bool isDrawn = second.empty() || Has(rows, 'N') || part.idea->place == "ice" || part.idea->place == "fuel";
    int order = areTwins ? byHalf : isDrawn ? asDrawn : mRandom.Range(byRow, byHalf);
    const int width = GetWidth(rows);
    Sketch lettered;
    do {
        lettered = rows;
        for (std::size_t y = 0; y < rows.size(); ++y)
            for (int x = 0; x < width; ++x) {
                char& sign = lettered[y][std::size_t(x)];
                if (sign != 'M' && sign != 'N') continue;
                const bool isSecond = order == asDrawn    ? sign == 'N' && !second.empty()
                                      : order == byRow    ? y % 2 == 1
                                      : order == byColumn ? std::min(x, width - 1 - x) % 2 == 1
                                                          : 2 * x >= width;
                sign = part.letters[isSecond];
            }
    } while (order != asDrawn && !(Has(lettered, part.letters[0]) && Has(lettered, part.letters[1])) &&
             order++ != byHalf);
    return lettered;
}

bool Composer::PlaceGround(const Part& part) {
    std::vector<std::string> uses = {part.idea->place};
    if (part.idea->place == "solid") uses.push_back("one");
    const Design* const ground = ChooseDesign(mIdeas.grounds, part, uses);
    if (!ground) return false;
    mStand = mGround = ground->name;
    Build(Letter(ground->rows, part));
    return true;
}

// The places of a motif's top row where all of its pieces lie on cubes.
std::vector<int> Composer::FindRows(const Sketch& motif, const Idea& idea) const {
    std::vector<int> rows;
    const int way = idea.WantsDown() ? 2 : 0; // or it would be out with the first move
    for (int top = mFirstRow; top + motif.size() <= mBoard.size(); ++top) {
        bool fits = !HasPieces(mBoard, top, int(motif.size())); // two patterns in one place are none
        for (std::size_t y = 0; y < motif.size(); ++y)
            for (std::size_t x = 0; x < motif[y].size(); ++x)
                fits &= motif[y][x] == anyCube || (mBoard[std::size_t(top) + y][x] == cubeSign &&
                                                   CountBelow(mBoard, std::size_t(top) + y, x) >= way);
        if (fits) rows.push_back(top);
    }
    if (rows.size() < 2) return rows;
    const std::size_t half = (rows.size() + 1) / 2;
    if (idea.lies == "high") rows.resize(std::min<std::size_t>(2, rows.size()));
    else if (idea.lies == "low") rows.erase(rows.begin(), rows.end() - std::ptrdiff_t(half));
    return rows;
}

bool Composer::PlacePicture(const Part& part) {
    const Design* const picture = ChooseDesign(mIdeas.pictures, part, {});
    if (!picture) return false;
    mBoard = Letter(picture->rows, part);
    mStand = mShape = picture->name;
    return true;
}

bool Composer::PlaceMotif(const Part& part) {
    if (part.idea->IsCubes()) return true; // the carpet is enough
    for (int tries = 0; tries < 12; ++tries) {
        const Design* const design = ChooseDesign(mIdeas.motifs, part, {});
        if (!design) return false;
        const Sketch motif = Letter(Narrow(design->rows, GetWidth(mBoard)), part);
        const std::vector<int> rows = FindRows(motif, *part.idea);
        if (rows.empty()) continue;
        const int top = ChooseFrom(rows, mRandom);
        for (std::size_t y = 0; y < motif.size(); ++y)
            for (std::size_t x = 0; x < motif[y].size(); ++x)
                if (motif[y][x] != anyCube) mBoard[std::size_t(top) + y][x] = motif[y][x];
        mStand += (mStand.empty() ? "" : ", ") + design->name;
        return true;
    }
    return false;
}

bool Composer::PlaceRooms(const Part& part) {
    const Design& rooms = ChooseFrom(mIdeas.rooms, mRandom);
    mBoard = rooms.rows;
    mShape = rooms.name;
    const std::string turned = mRandom.Range(0, 2) ? "AE" : "EA"; // straight down, or across
    const Sketch before = mBoard;
    for (std::size_t y = 0; y < mBoard.size(); ++y)
        for (std::size_t x = 0; x < mBoard[y].size(); ++x)
            if (const auto exit = std::string("AE").find(before[y][x]); exit != std::string::npos)
                mBoard[y][x] = turned[exit];
    return PlaceMotif(part);
}

bool Composer::PlaceRowsAbove(const Part& part) {
    const Design* const design = ChooseDesign(mIdeas.motifs, part, {});
    if (!design) return false;
    for (const std::string& row : Letter(design->rows, part)) {
        Append(mAbove, {row});
        Append(mAbove, MakeFull(9, mRandom.Range(0, 2)));
    }
    Replace(mAbove, anyCube, cubeSign);
    mStand = design->name + " above the board";
    const auto middle = std::size_t(GetWidth(mBoard) / 2); // where the first one is on its way already
    const auto row = std::ranges::find(mBoard, cubeSign, [&](const std::string& cells) { return cells[middle]; });
    if (row - mBoard.begin() > 2) return false;
    (*row)[middle] = part.letters[0];
    return true;
}

// Each floor has four rows, and its pieces stand at the bottom.
bool Composer::PlaceCellar(const Part& part) {
    const Part floor{part.idea, part.letters, part.fewest / 2, part.most / 2 + 2};
    std::vector<Sketch> floors;
    for (int count = mRandom.Range(2, 4); count > 0; --count) {
        const Design* const ground = ChooseDesign(mIdeas.grounds, floor, {"solid"});
        if (!ground) return false;
        mStand += (mStand.empty() ? "" : ", ") + ground->name;
        floors.push_back(Letter(ground->rows, part));
    }
    Build(floors.front());
    for (std::size_t i = 1; i < floors.size(); ++i) {
        Append(mBelow, MakeFull(9, 4 - int(floors[i].size())));
        Append(mBelow, floors[i]);
    }
    return true;
}

// So many pieces a booster would hit from there.
int Composer::CountHits(const std::string& booster, int row, int column) const {
    const bool isBomb = booster == "bomb", isLevel = booster == "rocket horizontal";
    int hits = 0;
    for (int y = 0; y < int(mBoard.size()); ++y)
        for (int x = 0; x < GetWidth(mBoard); ++x) {
            const bool isNear = std::abs(y - row) < 2 && std::abs(x - column) < 2;
            if (isBomb ? !isNear : isLevel ? y != row : x != column) continue;
            hits += std::string_view("MNKL").find(mBoard[std::size_t(y)][std::size_t(x)]) != std::string_view::npos;
        }
    return hits;
}

// Two of them in mirrored places of the upper half, where they reach much: the best of a few.
void Composer::PlaceBoosters(const std::string& booster) {
    mWords['R'] = booster; // falls in, too
    const int width = GetWidth(mBoard);
    int row = -1, column = 0, most = -1;
    for (int tries = 0; tries < 12; ++tries) {
        const int y = mRandom.Range(1, int(mBoard.size()) / 2 + 1), x = mRandom.Range(1, width / 2);
        const std::string& cells = mBoard[std::size_t(y)];
        if (cells[std::size_t(x)] != cubeSign || cells[std::size_t(width - 1 - x)] != cubeSign) continue;
        for (const char* const way : {"", " horizontal", " vertical"}) {
            if ((booster == "rocket") != (*way != 0)) continue;
            const int hits = CountHits(booster + way, y, x);
            if (hits > most) most = hits, row = y, column = x, mWords['Q'] = booster + way;
        }
    }
    if (row < 0) return;
    for (const int x : {column, width - 1 - column}) mBoard[std::size_t(row)][std::size_t(x)] = 'Q';
}

// One above the other with two cubes between them: who pops these brings them together.
void Composer::PlaceUnion() {
    const int width = GetWidth(mBoard), rows = int(mBoard.size());
    for (int tries = 0; tries < 20; ++tries) {
        const int x = mRandom.Range(0, (width + 1) / 2), top = mRandom.Range(0, std::max(1, rows - 4));
        const auto isFree = [&](int y) { return y < rows && mBoard[std::size_t(y)][std::size_t(x)] == cubeSign; };
        if (!isFree(top) || !isFree(top + 1) || !isFree(top + 2) || !isFree(top + 3)) continue;
        for (const int column : {x, width - 1 - x})
            for (int y = 0; y < 4; ++y) mBoard[std::size_t(top + y)][std::size_t(column)] = "Q11Z"[y];
        mWords['Q'] = "rocket";
        mWords['Z'] = "bomb";
        return;
    }
}
