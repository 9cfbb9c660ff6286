// Makes one draft of a level: a shape, a place for the main piece that suits it, company, goals and colors. The same
// order and numbers give the same draft.
#pragma once

#include "engine/Random.h"
#include "game/board/LevelFile.h"
#include "tools/levels/maker/Ideas.h"

#include <map>
#include <optional>

struct Draft {
    LevelFile level;                 // without moves and scores
    std::string about;               // for whoever opens the drawing
    std::vector<std::string> traits; // its neighbours have others
};

class Composer {
public:
    Composer(const Ideas& ideas, std::uint64_t seed) : mIdeas(ideas), mRandom(seed) {}

    // For somebody who should win such a share of his games. None when these pieces found no place: another seed may
    // do. In a lesson, the fox speaks in front of the two upper rows.
    std::optional<Draft> Compose(const Idea& main, const Idea* company, double wins, bool isLesson = false);

private:
    struct Part { // a piece on this board, with its two letters
        const Idea* idea;
        const char* letters;
        int fewest, most;
    };

    // Shapes
    void Build(const Sketch& ground, bool mustBeWide = false);
    void TakeShape();

    // Places
    bool PlaceBoth(const Part& main, Part& company, bool isLesson);
    bool PlaceMain(const Part& main, const Part* company);
    bool PlaceGround(const Part& part);
    bool PlacePicture(const Part& part);
    bool PlaceMotif(const Part& part);
    bool PlaceRooms(const Part& part);
    bool PlaceRowsAbove(const Part& part);
    bool PlaceCellar(const Part& part);
    int CountHits(const std::string& booster, int row, int column) const;
    void PlaceBoosters(const std::string& booster);
    void PlaceUnion();
    std::vector<int> FindRows(const Sketch& motif, const Idea& idea) const;
    const Design* ChooseDesign(const std::vector<Design>& designs, const Part& part,
                               const std::vector<std::string>& uses);
    Sketch Letter(const Sketch& rows, const Part& part);

    // Colors, goals and words
    void ChooseColors(const Idea& main, const Idea* company);
    void PaintCubes();
    void Define(const Part& part);
    std::string ListGoals(const Part& main, const Part* company);
    std::string ListDrops(const Idea& main, const Idea* company, double wins);
    std::string Write() const;

    const Ideas& mIdeas;
    Random mRandom;
    int mFirstRow = 0; // for pieces that have to be seen
    Sketch mBoard, mAbove, mBelow;
    std::map<char, std::string> mWords;
    std::vector<std::string> mColors;    // four, and a fifth
    std::string mShape, mGround, mStand; // what they are called
};
