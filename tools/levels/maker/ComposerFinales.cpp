// Composes finales: whole boards with a part for each piece of the chapter, and figures of cubes where there is room.
#include "engine/base/Choose.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <algorithm>

static constexpr char roles[] = {'M', 'K', 'J'};

// Leaves only what one of the roles says, with the signs that Letter knows.
static Sketch GetRole(const Design& design, char role) {
    Sketch rows = design.rows;
    for (std::string& row : rows)
        for (char& sign : row) {
            const bool isMain = role == 'M' && (sign == 'N' || sign == covered || design.words.contains(sign));
            sign = sign == role ? 'M' : isMain ? sign : anyCube;
        }
    return rows;
}

// Whether a design has fitting numbers of pieces. Finales may have a few more than other levels.
bool Composer::FitsFinale(const Design& design, const std::vector<const Part*>& parts) const {
    for (std::size_t i = 0; i < parts.size(); ++i) {
        const Idea& idea = *parts[i]->idea;
        const int count = CountPieces(design, roles[i]);
        const int fewest = i == 0 ? idea.fewest : (idea.fewest + 1) / 2;
        const int most = std::max(idea.most + 1, idea.most * (5 + 2 * mPlan->more) / 4);
        if (count < fewest + (idea.most - fewest) * mPlan->more / 4 || count > most) return false;
        if (!idea.WantsDown()) continue;
        for (std::size_t y = 0; y < design.rows.size(); ++y)
            for (std::size_t x = 0; x < design.rows[y].size(); ++x)
                if (design.rows[y][x] == roles[i] && CountBelow(design.rows, y, x) < 2) return false;
    }
    return true;
}

bool Composer::PlaceFinale() {
    std::vector<const Part*> parts;
    for (const Part& part : mParts) parts.push_back(&part);
    const auto ground = std::ranges::find_if(parts, [](const Part* part) { return !part->idea->IsSmall(); });
    const std::string use = ground == parts.end() ? "motif" : (*ground)->idea->place;
    if (ground != parts.end()) std::iter_swap(parts.begin(), ground);
    const std::ptrdiff_t fixed = use != "motif";
    std::vector<const Design*> fitting;
    for (const Design& design : mIdeas.finales)
        if (design.use == use && MayUse(design)) fitting.push_back(&design);
    for (int tries = 0; tries < 12; ++tries) {
        const Design* const chosen = TakeTurn(mIdeas.finales, fitting);
        if (!chosen) return false;
        const Design& design = *chosen;
        for (auto i = std::ssize(parts) - 1; i > fixed; --i)
            std::swap(parts[std::size_t(i)], parts[std::size_t(mRandom.Range(int(fixed), int(i) + 1))]);
        if (!FitsFinale(design, parts)) continue;
        mBoard = design.rows;
        for (std::string& row : mBoard)
            for (char& sign : row)
                if (sign == 'K' || sign == 'J' || sign == 'M') sign = cubeSign;
        for (std::size_t i = 0; i < parts.size(); ++i) Stamp(Letter(GetRole(design, roles[i]), *parts[i]), 0);
        mWords.insert(design.words.begin(), design.words.end());
        mStand = design.name;
        mShape = "a finale";
        return true;
    }
    return false;
}

// Rows of mere cubes above the others would tell nothing.
void Composer::PlaceEmblem() {
    if (mBoard.size() < 6 || IsPicture(mBoard)) return;
    for (int tries = 0; tries < 8; ++tries) {
        const Design& emblem = ChooseFrom(mIdeas.emblems, mRandom);
        const Sketch figure = Narrow(emblem.rows, GetWidth(mBoard));
        const std::vector<int> rows = FindFreeRows(figure, 0);
        if (rows.empty()) continue;
        Stamp(figure, ChooseFrom(rows, mRandom));
        mStand += ", " + emblem.name;
        return;
    }
}

// One of three chapters has a finale that goes on below, if nothing on the board would hold up the next page.
bool Composer::MayGoOnBelow() const {
    constexpr int firstWithPages = 620;
    if (mPlan->climb < 1 || mPlan->chapter % 3 > 0 || mPlan->number < firstWithPages) return false;
    if (Has(mBoard, 'X') || Has(mBoard, 'B')) return false; // it waits for whatever doesn't fall
    return std::ranges::all_of(mParts, [](const Part& part) {
        return part.idea->goal.empty() && !part.idea->WantsDown() && !part.idea->words[0].starts_with("cube");
    });
}

// Lays pieces onto the lowest rows of a page, unless they would lie in a hole.
static bool LayOn(Sketch& page, const Sketch& pieces) {
    Sketch laid = page;
    const std::size_t top = page.size() - pieces.size();
    for (std::size_t y = 0; y < pieces.size(); ++y)
        for (std::size_t x = 0; x < pieces[y].size(); ++x) {
            if (pieces[y][x] == anyCube) continue;
            if (page[top + y][x] == hole) return false;
            laid[top + y][x] = pieces[y][x];
        }
    page = laid;
    return true;
}

// The finale goes on below: four more rows, with what may fall and nothing else.
void Composer::PlacePage() {
    constexpr int pageRows = 4;
    if (!MayGoOnBelow()) return;
    const Part& part = mParts.back();
    Sketch page(mBoard.end() - pageRows, mBoard.end());
    for (std::string& row : page)
        for (char& sign : row)
            if (sign != hole) sign = cubeSign;
    for (int tries = 0; tries < 20; ++tries) {
        const Design& motif = ChooseFrom(mIdeas.motifs, mRandom);
        const int count = CountPieces(motif);
        if (motif.rows.size() > pageRows || count < part.fewest / 2 || count > part.most || Has(motif.rows, covered))
            continue;
        if (!LayOn(page, Letter(Narrow(motif.rows, GetWidth(mBoard)), part))) continue;
        mBelow = page;
        mStand += ", " + motif.name + " below";
        return;
    }
}
