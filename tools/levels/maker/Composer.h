// Makes one draft of a level: a shape, a place for the main piece that suits it, company, goals and colors. The same
// plan and seed give the same draft.
#pragma once

#include "game/board/level/LevelFile.h"
#include "tools/levels/maker/Plan.h"

#include <map>
#include <optional>

struct Draft {
    LevelFile level;   // without moves and scores
    std::string about; // for whoever opens the drawing
};

class Composer {
public:
    Composer(const Ideas& ideas, std::uint64_t seed) : mIdeas(ideas), mRandom(seed) {}

    // None when these pieces found no place: another seed may do. Strictly, all of them have to be there, on a board
    // that no neighbour can have, and seldom on legs.
    std::optional<Draft> Compose(const LevelPlan& plan, bool isStrict);

private:
    struct Part { // a piece on this board, with its two letters
        const Idea* idea;
        const char* letters;
        int fewest, most;
    };

    // Shapes
    bool HasBoardOfItsOwn(bool isDrawn); // drawn as a whole, as finales and pictures are
    void Build(const Sketch& ground, bool mustBeWide = false);
    void TakeShape();
    void Vary();
    bool WantsTrait() const;
    void TakeTrait();
    void Cut(std::size_t column, bool isTop, int depth);
    void BiteCorner(bool isLeft, bool isTop, const std::vector<int>& depths);
    void OpenWindow();

    // Places
    void Cast(const LevelPlan& plan);
    bool PlaceAll(const LevelPlan& plan);
    bool PlaceCompany(const Part& part, bool isClose);
    bool PlaceMain();
    bool PlaceGround(const Part& part);
    bool PlacePicture(const Part& part);
    bool PlaceMotif(const Part& part);
    bool PlaceFinale();
    bool FitsFinale(const Design& design, const std::vector<const Part*>& parts) const;
    void PlaceEmblem();
    bool MayGoOnBelow() const;
    void PlacePage();
    bool PlaceGuards(const Part& part);
    bool PlaceRooms(const Part& part);
    bool PlaceRowsAbove(const Part& part);
    bool PlaceCellar(const Part& part);
    void Stamp(const Sketch& motif, int top);
    void PourIn();
    int CountLetters(const Part& part) const; // on the board
    int CountHits(const std::string& booster, int row, int column) const;
    void PlaceReady();
    void PlaceBoosters(const std::string& booster);
    void PlaceUnion();
    std::map<char, int> FindFixed() const;
    bool IsSealed() const;
    int CountDry() const;
    std::vector<int> FindRows(const Sketch& motif, const Idea& idea) const;
    std::vector<int> FindFreeRows(const Sketch& motif, int way) const;
    bool MayUse(const Design& design) const;
    const Design* TakeTurn(const std::vector<Design>& designs, std::vector<const Design*> fitting);
    const Design* ChooseDesign(const std::vector<Design>& designs, const Part& part,
                               const std::vector<std::string>& uses);
    Sketch Letter(const Sketch& rows, const Part& part);
    template <class Test>
    bool HasAny(Test test) const;

    // Colors, goals and words
    void ChooseColors();
    void PaintCubes();
    void Paint(const Sketch& carpet, int shift, int middle);
    bool PaintRings();
    void GrowGroup();
    void PaintPairs();
    void PaintGaps();
    char* GetCube(int x, int y); // none where no painted cube lies
    bool HasHelper() const;
    bool HasFireworks() const;
    void Define(const Part& part);
    std::string ListGoals();
    std::string ListDrops(double wins);
    std::string Write() const;
    std::string Describe() const;

    const Ideas& mIdeas;
    Random mRandom;
    const LevelPlan* mPlan = nullptr;
    bool mIsStrict = false;
    bool mHasTrait = false;   // of the chapter's boards
    bool mIsPicture = false;  // which stays as it was drawn
    std::vector<Part> mParts; // the main one first
    int mFirstRow = 0;        // for pieces that have to be seen
    bool mPoursIn = false;    // more of the pieces fall in than the goals ask for
    Sketch mBoard, mAbove, mBelow;
    std::map<char, std::string> mWords;
    std::vector<std::string> mColors; // four, and a fifth
    std::string mShape, mStand;       // what they are called
};
