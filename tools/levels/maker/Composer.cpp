// Finds places for all pieces of a level. Shapes, boosters, cubes, finales and words have source files of their own.
#include "tools/levels/maker/Composer.h"

#include "engine/base/Choose.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/level/LevelText.h"
#include "game/board/records/ItemKinds.h"
#include "tools/levels/maker/Sketch.h"

#include <algorithm>

// A level has another outline than so many neighbours, which are a chapter.
static constexpr int turns = 20;
static constexpr int lastWithoutDoors = 345; // the chapter of the gates ends there

std::optional<Draft> Composer::Compose(const LevelPlan& plan, bool isStrict) {
    mPlan = &plan, mIsStrict = isStrict;
    Cast(plan);
    mHasTrait = WantsTrait();
    const bool isFinale = plan.IsFinale() && PlaceFinale();
    if (!isFinale && !PlaceAll(plan)) return std::nullopt;
    if (!plan.IsSpoken() && !isFinale) { // what is new stands on a plain board
        if (!mIsPicture) Vary();
        if (mRandom.Range(0, 2) == 0) PlaceEmblem();
    }
    if (IsSealed()) return std::nullopt;
    const bool isComplete = mParts.size() > plan.company.size();
    if (!isComplete && !plan.guide.empty()) return std::nullopt; // the fox speaks of both
    if (isStrict && !(isComplete && HasBoardOfItsOwn(isFinale || plan.isPicture))) return std::nullopt;
    if (isFinale) PlacePage();
    ChooseColors();
    for (const Part& part : mParts) Define(part);
    PlaceReady();
    if (mRandom.Range(0, 10) < 8) PourIn();
    if (plan.IsFinale() || mRandom.Range(0, 7) == 0) PlaceUnion();
    PaintCubes();

    std::string fault;
    const std::string text = ListGoals() + ListDrops(plan.wins) + Write();
    std::optional<LevelFile> level = ReadLevelText(text, fault);
    if (!level) return LogError("{} in {}", fault, Describe()), std::nullopt;
    for (LevelTarget& goal : level->mTargets) goal.mRequired = LevelCheck::GetAmount(level->mCells, goal);
    if (!LevelCheck::FindFlaws(*level).empty() || !FindFault(*level).empty()) return std::nullopt;
    return Draft{std::move(*level), Describe()};
}

// Whether the board has an outline that no neighbour can have. It may seldom stand on legs, and few of its cells may
// stay empty.
bool Composer::HasBoardOfItsOwn(bool isDrawn) {
    const int turn = (int(GetChecksum(GetOutline(mBoard)) % turns) + turns - mPlan->number % turns) % turns;
    if (isDrawn) return turn != 1 && turn != turns - 1 && CountDry() <= 8;
    if (turn != 0 || CountDry() > 4) return false;
    return !StandsOnLegs(mBoard) || (!mPlan->IsSpoken() && mRandom.Range(0, 3) == 0);
}

template <class Test>
bool Composer::HasAny(Test test) const {
    return std::ranges::any_of(mParts, [&](const Part& part) { return test(*part.idea); });
}

// Company gets less than half as many pieces, except in a finale. Pieces that a helper takes along come in larger
// numbers.
void Composer::Cast(const LevelPlan& plan) {
    std::vector<const Idea*> cast = {plan.main};
    cast.insert(cast.end(), plan.company.begin(), plan.company.end());
    const bool hasHelper = std::ranges::any_of(cast, &Idea::needsGoal);
    constexpr const char* letters[] = {"MN", "KL", "JH"};
    for (const Idea* const idea : cast) {
        Part part{idea, letters[mParts.size()], idea->fewest, idea->most};
        if (hasHelper && !idea->needsGoal) {
            part.fewest = (idea->fewest + idea->most) / 2, part.most = idea->most * 2;
        } else if (!mParts.empty() && !plan.IsFinale()) {
            part.fewest = std::max(std::min(2, idea->fewest), idea->fewest / 2);
            part.most = (idea->fewest + idea->most + 1) / 2;
        } else if (mParts.empty() && !plan.IsFinale()) { // there are more of them from level to level
            const int range = idea->most - idea->fewest;
            part.fewest += int(plan.climb * range / 3);
            part.most -= int((1 - plan.climb) * range / 3);
        }
        part.fewest += part.fewest * plan.more / 3, part.most += part.most * plan.more / 2;
        mParts.push_back(part);
    }
}

// A piece that finds no room beside the main one is left out, if the level can do without it.
bool Composer::PlaceAll(const LevelPlan& plan) {
    if (plan.IsSpoken()) mFirstRow = 2;
    const bool isPicture = plan.isPicture && PlacePicture(mParts[0]);
    if (!isPicture && (!PlaceMain() || (plan.isPicture && mIsStrict))) return false;
    const bool isClose = plan.IsFinale() || mRandom.Range(0, 5) < 2;
    for (std::size_t i = 1; i < mParts.size();)
        if (mParts[i].idea->StandsOnGround() || PlaceCompany(mParts[i], isClose)) ++i;
        else mParts.erase(mParts.begin() + std::ptrdiff_t(i));
    return mParts.size() > 1 || !mParts[0].idea->needsGoal || mParts[0].idea->place == "fuel";
}

bool Composer::PlaceCompany(const Part& part, bool isClose) {
    return (isClose && PlaceGuards(part)) || PlaceMotif(part);
}

bool Composer::PlaceMain() {
    const Part& main = mParts[0];
    const std::string& place = main.idea->place;
    if (place == "rooms") return PlaceRooms(main);
    if (place == "below") return PlaceCellar(main);
    if (place == "above") {
        Build({}, true);
        return PlaceRowsAbove(main);
    }
    if (main.idea->StandsOnGround()) return PlaceGround(main);
    for (const Part& part : mParts)
        if (part.idea->StandsOnGround()) return PlaceGround(part) && PlaceMotif(main);
    if (place == "large") Build(MakeFull(9, 1)); // wide pieces need a flat floor to get down
    else if (!main.idea->lies.empty()) Build({}, main.idea->WantsDown());
    else if (mHasTrait && mPlan->chapter % 4 == 3 && mPlan->number > lastWithoutDoors) return PlaceRooms(main);
    else TakeShape();
    return PlaceMotif(main);
}

// Designs with gates would puzzle players who don't know them yet, and pieces that have to leave below would do so in
// the middle of the board.
bool Composer::MayUse(const Design& design) const {
    return !Has(design.rows, 'a') ||
           (mPlan->number > lastWithoutDoors && !HasAny([](const Idea& idea) { return idea.WantsDown(); }));
}

// Designs that look alike have the same turn, so neighbours never have both. Designs of whole boards take turns in the
// two halves of a chapter, so that the next finale is always another.
const Design* Composer::TakeTurn(const std::vector<Design>& designs, std::vector<const Design*> fitting) {
    if (&designs == &mIdeas.finales || &designs == &mIdeas.pictures)
        std::erase_if(fitting,
                      [&](const Design* design) { return (design - designs.data() + mPlan->GetTurn()) % 2 != 0; });
    if (fitting.empty()) return nullptr;
    if (!mIsStrict) return ChooseFrom(fitting, mRandom);
    if (&designs == &mIdeas.grounds) {
        std::map<int, std::vector<const Design*>> looks;
        for (const Design* const design : fitting) looks[GetLook(design->rows)].push_back(design);
        return ChooseFrom(std::next(looks.begin(), mPlan->GetTurn() % std::ssize(looks))->second, mRandom);
    }
    constexpr int turnsOfAll = 20, step = 7; // a chapter
    const auto getWait = [&](const Design* design) {
        return (int(design - designs.data()) + step * mPlan->GetTurn()) % turnsOfAll;
    };
    std::ranges::stable_sort(fitting, {}, getWait);
    std::size_t next = std::min<std::size_t>(2, fitting.size()); // a choice, at least
    while (next < fitting.size() && getWait(fitting[next]) == 0) ++next;
    return fitting[std::size_t(mRandom.Range(0, int(next)))];
}

const Design* Composer::ChooseDesign(const std::vector<Design>& designs, const Part& part,
                                     const std::vector<std::string>& uses) {
    std::vector<const Design*> fitting;
    for (const Design& design : designs) {
        const int count = CountPieces(design);
        const bool isLarge = Has(design.rows, covered);
        if (uses.empty() ? isLarge != (part.idea->place == "large") : std::ranges::count(uses, design.use) == 0)
            continue;
        if (count >= part.fewest && count <= part.most && MayUse(design)) fitting.push_back(&design);
    }
    return TakeTurn(designs, fitting);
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
    mStand = ground->name;
    mWords.insert(ground->words.begin(), ground->words.end());
    Build(Letter(ground->rows, part));
    return true;
}

static constexpr int forLong = 3, fewSteps = 1;

// The signs of pieces that don't fall, and for how long they don't. Money bags fall after a knock.
std::map<char, int> Composer::FindFixed() const {
    std::map<char, int> fixed{{'X', forLong}, {'B', forLong}};
    for (const Part& part : mParts) {
        const std::string& words = part.idea->words[0];
        const bool falls = CreateDefaultItem(ParseItemType(words.substr(0, words.find(' ')))).mCanFall;
        if (falls && !part.idea->Holds()) continue;
        const int weight = part.idea->GetSign() == "moneyBag" ? fewSteps : forLong;
        for (const char sign : {part.letters[0], part.letters[1], covered}) fixed[sign] = weight;
    }
    return fixed;
}

// Whether nothing can fall in. A player who has tapped away the cubes would sit before an empty board.
bool Composer::IsSealed() const {
    const std::map<char, int> fixed = FindFixed();
    for (std::size_t x = 0; x < std::size_t(GetWidth(mBoard)); ++x) {
        const auto top = std::ranges::find_if(mBoard, [x](const std::string& row) { return row[x] != hole; });
        if (top != mBoard.end() && !fixed.contains((*top)[x])) return false;
    }
    return true;
}

// Counts cubes below something that doesn't fall. Once they are gone, their cells stay empty.
int Composer::CountDry() const {
    const std::map<char, int> fixed = FindFixed();
    int count = 0;
    for (std::size_t x = 0; x < std::size_t(GetWidth(mBoard)); ++x) {
        int weight = 0;
        for (const std::string& row : mBoard) {
            const char sign = row[x];
            if (std::string_view("AEIU").find(sign) != std::string_view::npos) weight = 0; // it falls in here
            else if (const auto found = fixed.find(sign); found != fixed.end()) weight = found->second;
            else if (sign != hole) count += weight;
        }
    }
    return count / forLong;
}

// The places of a motif's top row where all of its pieces lie on cubes.
std::vector<int> Composer::FindRows(const Sketch& motif, const Idea& idea) const {
    std::vector<int> rows = FindFreeRows(motif, idea.WantsDown() ? 2 : 0); // or it would be out with the first move
    if (rows.size() < 2) return rows;
    if (idea.Holds()) return {rows.back()};
    const std::size_t half = (rows.size() + 1) / 2;
    if (idea.lies == "high") rows.resize(std::min<std::size_t>(2, rows.size()));
    else if (idea.lies == "low") rows.erase(rows.begin(), rows.end() - std::ptrdiff_t(half));
    return rows;
}

std::vector<int> Composer::FindFreeRows(const Sketch& motif, int way) const {
    std::vector<int> rows;
    for (int top = mFirstRow; top + motif.size() <= mBoard.size(); ++top) {
        bool fits = !HasPieces(mBoard, top, int(motif.size())); // two patterns in one place are none
        for (std::size_t y = 0; y < motif.size(); ++y)
            for (std::size_t x = 0; x < motif[y].size(); ++x)
                fits &= motif[y][x] == anyCube || (mBoard[std::size_t(top) + y][x] == cubeSign &&
                                                   CountBelow(mBoard, std::size_t(top) + y, x) >= way);
        if (fits) rows.push_back(top);
    }
    return rows;
}

bool Composer::PlacePicture(const Part& part) {
    Part wish = part; // for something to see, a few more or less don't matter
    wish.fewest = part.idea->fewest * 3 / 4, wish.most = part.idea->most * 4 / 3;
    const Design* const picture = ChooseDesign(mIdeas.pictures, wish, {});
    if (!picture) return false;
    mBoard = Letter(picture->rows, part);
    mStand = mShape = picture->name;
    mIsPicture = true;
    return true;
}

bool Composer::PlaceMotif(const Part& part) {
    if (part.idea->IsCubes()) return true; // the carpet is enough
    for (int tries = 0; tries < 12; ++tries) {
        const Design* const design = ChooseDesign(mIdeas.motifs, part, {});
        if (!design) return false;
        const Sketch motif = Letter(Narrow(design->rows, GetWidth(mBoard)), part);
        if (part.idea->isApart && mPlan->more == 0 && HavePiecesMet(motif)) continue;
        const std::vector<int> rows = FindRows(motif, *part.idea);
        if (rows.empty()) continue;
        const int top = ChooseFrom(rows, mRandom);
        Stamp(motif, top);
        mStand += (mStand.empty() ? "" : ", ") + design->name;
        return true;
    }
    return false;
}

void Composer::Stamp(const Sketch& motif, int top) {
    for (std::size_t y = 0; y < motif.size(); ++y)
        for (std::size_t x = 0; x < motif[y].size(); ++x)
            if (motif[y][x] != anyCube) mBoard[std::size_t(top) + y][x] = motif[y][x];
}

int Composer::CountLetters(const Part& part) const {
    int count = 0;
    for (const std::string& row : mBoard)
        count += int(std::ranges::count(row, part.letters[0]) + std::ranges::count(row, part.letters[1]));
    return count;
}

// Lets some of the pieces wait above the board, and others fall in after them. Otherwise the player may miss only the
// last one, deep in a corner.
void Composer::PourIn() {
    if (!mBelow.empty() || HasAny([](const Idea& idea) { return idea.HasOwnBoard(); })) return;
    std::vector<const Part*> falling;
    for (const Part& part : mParts)
        if (part.idea->falls > 0) falling.push_back(&part);
    if (falling.empty()) return;
    mPoursIn = true;
    // Pieces only wait above columns that let them in when these are half empty: the player couldn't hurry others.
    const int width = GetWidth(mBoard), middle = width / 2, shift = mRandom.Range(0, 5);
    Sketch rows;
    std::map<const Part*, int> waiting; // never more than lie on the board
    for (int row = 0, count = mRandom.Range(2, 6); row < count; ++row) {
        std::string cells(std::size_t(width), cubeSign);
        const Part& part = *falling[std::size_t(row) % falling.size()];
        const char letter = part.letters[std::size_t(row) / 2 % 2];
        for (int pair = mRandom.Range(1, 4); pair > 0; --pair) {
            const int step = std::min((2 * (row + pair) + shift) % 5, middle);
            const int left = middle - step, right = std::min(width - 1, middle + step);
            const int cellsBelow =
                std::min(CountCells(mBoard, std::size_t(left)), CountCells(mBoard, std::size_t(right)));
            if (cellsBelow < 2 * (row + 1) || waiting[&part] + 2 > CountLetters(part) * (1 + mPlan->more)) continue;
            if (cells[std::size_t(left)] == cubeSign) waiting[&part] += 2;
            cells[std::size_t(left)] = cells[std::size_t(right)] = letter;
        }
        for (std::size_t x = 0; x < cells.size(); ++x)
            if (CountCells(mBoard, x) == 0) cells[x] = hole; // it would wait for ever
        rows.push_back(cells);
    }
    mAbove.assign(rows.rbegin(), rows.rend());
}

using Steps = std::vector<std::pair<int, int>>; // to the right and down

// Puts a guard on each cube that lies so many steps from a piece.
static Sketch GetGuards(const Sketch& board, int firstRow, const Steps& steps) {
    const int rows = int(board.size()), width = GetWidth(board);
    Sketch guards(board.size(), std::string(std::size_t(width), anyCube));
    for (int y = 0; y < rows; ++y)
        for (int x = 0; x < width; ++x) {
            const char sign = board[std::size_t(y)][std::size_t(x)];
            if (!IsPiece(sign) && sign != covered) continue;
            for (const auto& [dx, dy] : steps) {
                const int column = x + dx, row = y + dy;
                if (row < firstRow || row >= rows || column < 0 || column >= width) continue;
                if (board[std::size_t(row)][std::size_t(column)] == cubeSign)
                    guards[std::size_t(row)][std::size_t(column)] = 'M';
            }
        }
    return guards;
}

// Puts pieces around the others, so that the player has to begin with these guards.
bool Composer::PlaceGuards(const Part& part) {
    if (!part.idea->lies.empty() || part.idea->IsCubes() || part.idea->place != "motif") return false;
    static const std::pair<const char*, Steps> ways[] = {
        {"all around", {{-1, -1}, {0, -1}, {1, -1}, {-1, 0}, {1, 0}, {-1, 1}, {0, 1}, {1, 1}}},
        {"on all sides", {{0, -1}, {-1, 0}, {1, 0}, {0, 1}}},
        {"above", {{0, -1}}},
        {"on top", {{-1, -1}, {0, -1}, {1, -1}}},
        {"at both sides", {{-1, 0}, {1, 0}}},
        {"at the corners", {{-1, -1}, {1, -1}, {-1, 1}, {1, 1}}},
    };
    for (int tries = 0; tries < 6; ++tries) {
        const auto& [name, steps] = ChooseFrom(ways, mRandom);
        const Sketch guards = GetGuards(mBoard, mFirstRow, steps);
        const int count = CountPieces({{}, {}, guards, {}});
        if (count < part.fewest || count > part.most ||
            (part.idea->isApart && mPlan->more == 0 && HavePiecesMet(guards)))
            continue;
        Stamp(Letter(guards, part), 0);
        mStand += std::string(", ") + name;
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
