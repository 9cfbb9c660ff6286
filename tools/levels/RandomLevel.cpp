// Cells are filled one after the other. What doesn't fit, or would be refused, is left out or drawn again.
#include "tools/levels/RandomLevel.h"

#include "engine/base/Choose.h"
#include "engine/base/Random.h"
#include "game/board/records/Grid.h"
#include "game/board/records/ItemKinds.h"

#include <algorithm>

namespace {

using enum EItemType;

struct Sample {
    EItemType kind;
    int mostLevel = 1;
};
constexpr Sample samples[] = {
    {rocket},
    {bomb},
    {colorBall},
    {balloon},
    {box, 3},
    {pencil_box},
    {bear},
    {metalBox},
    {nanGua},
    {paintedEggshell, 2},
    {smallPig, 2},
    {horse, 2},
    {candy, 2},
    {moneyBag, 3},
    {smallChicken},
    {ufo, 2},
    {movingPig},
    {helicopter},
    {magicPotion},
    {virus},
    {compass},
    {windmill, 4},
    {clock, 2},
    {penguin},
    {bowling, 6},
    {snowman, 5},
    {huoJian, 4},
    {dieHanTa, 4},
    {timeBomb},
    {duck_cage, 2},
    {paint_box},
    {big_rocket},
    {breadMachine},
    {bread, 2},
    {oven},
    {bird, 3},
    {lockObj, 2},
    {coconut, 2},
    {bubbleContainer},
    {jelly, 2},
    {propBox, 2},
    {shelf, 4},
    {birdHouse},
    {cakeBox},
    {can_group, 6},
    {mouse},
    {soda, 5},
    {flower, 3},
    {cementWall, 3},
    {smallTower, 4},
    {bubbleCannon_left},
    {bubbleCannon_right},
    {balloonLauncher_left},
    {balloonLauncher_right},
    {tortoise, 2},
    {rocketBox},
    {bubbleBox_2_2, 3},
    {colorChange_3_3, 9},
    {ball, 2},
    {ball_basket, 3},
    {gold_element},
    {ice_breaker_up, 3},
    {ice_breaker_down, 3},
    {ice_breaker_left, 3},
    {ice_breaker_right, 3},
    {grass_generator, 3},
    {gold_box, 11},
    {nuclear_device, 8},
};

class Maker {
public:
    explicit Maker(std::uint64_t seed) : mRandom(seed) {
        mOnly = mRandom.Range(0, 2) ? &samples[seed % std::size(samples)] : nullptr;
        mColors = mRandom.Range(3, 7);
        mPieces = mRandom.Range(0, 40);
        mCovers = OneIn(2) ? mRandom.Range(0, 25) : 0;
        const int x = mRandom.Range(0, 60), y = mRandom.Range(16, 60);
        mBoard = mArea = {x, x + mRandom.Range(2, 9), y, y + mRandom.Range(2, 9)};
    }

    LevelFile Make() {
        FillBoard();
        if (OneIn(3)) AddGates();
        if (OneIn(3)) AddRows(mBoard.mMaxY + 1, mRandom.Range(1, 13));
        if (OneIn(4)) {
            const int rows = 4 * mRandom.Range(1, 4);
            AddRows(mBoard.mMinY - rows, rows);
        }
        AddTargets();
        AddDrops();
        mLevel.mMoveLimit = mRandom.Range(5, 40);
        mLevel.mStarScore1 = 1000, mLevel.mStarScore2 = 2000, mLevel.mStarScore3 = 3000;
        mLevel.mEarlyDropMoves = OneIn(5) ? mRandom.Range(1, 6) : 0;
        return mLevel;
    }

private:
    bool OneIn(int count) { return mRandom.Range(0, count) == 0; }
    bool Percent(int percent) { return mRandom.Range(0, 100) < percent; }

    // A piece with all that its kind may have, or a cube when it doesn't fit on the board.
    void PutPiece(LevelFileCell& cell) {
        cell.mItemType = int(cube);
        cell.mColor = std::uint8_t(OneIn(3) ? int(EColorType::autoMax) : mRandom.Range(1, mColors + 1));
        if (!Percent(mPieces)) return;
        const Sample& sample = mOnly ? *mOnly : ChooseFrom(samples, mRandom);
        LevelFileCell piece = cell;
        piece.mItemType = int(sample.kind);
        piece.mLevel = std::uint8_t(mRandom.Range(1, sample.mostLevel + 1));
        piece.mSize = std::uint8_t(CreateDefaultItem(sample.kind).mSize);
        piece.mColor = std::uint8_t(HasColor(sample.kind) ? mRandom.Range(1, mColors + 1) : 0);
        piece.mDir = std::uint8_t(mRandom.Range(sample.kind == big_rocket ? 1 : 0, 5));
        piece.mOpenStatus = std::uint8_t(mRandom.Range(0, 3));
        piece.mRocketType = std::uint8_t(mRandom.Range(0, 3));
        piece.mTimer = std::uint8_t(mRandom.Range(1, 20));
        if (sample.kind == bear && OneIn(2)) piece.mSize = 2;
        if (Fits(piece)) cell = piece;
    }

    bool HasColor(EItemType kind) {
        switch (kind) {
            case colorBall:
            case big_rocket:
            case magicPotion:
            case colorChange_3_3: return true;
            case balloon:
            case box:
            case bowling:
            case timeBomb: return OneIn(2);
            default: return false;
        }
    }

    bool Fits(const LevelFileCell& piece) {
        const BoardBorder place = GetFootprint(piece);
        for (int x = place.mMinX; x <= place.mMaxX; ++x)
            for (int y = place.mMinY; y <= place.mMaxY; ++y)
                if (!mArea.Contains(x, y) || mTaken.Get(x, y)) return false;
        for (int x = place.mMinX; x <= place.mMaxX; ++x)
            for (int y = place.mMinY; y <= place.mMaxY; ++y) mTaken.Set(x, y, 1);
        return true;
    }

    void PutCover(LevelFileCell& cell) {
        switch (mRandom.Range(0, 5)) {
            case 0: cell.mBubble = 1; break;
            case 1: cell.mCage = std::uint8_t(mRandom.Range(1, 3)); break;
            case 2: cell.mChains = std::uint8_t(mRandom.Range(1, 3)); break;
            case 3: cell.mGrass = mRandom.Range(1, 3); break;
            default: cell.mChainNet = mRandom.Range(1, 3);
        }
    }

    void FillBoard() {
        const int holes = OneIn(2) ? mRandom.Range(0, 20) : 0, empty = OneIn(4) ? mRandom.Range(0, 60) : 0;
        for (int x = mBoard.mMinX; x <= mBoard.mMaxX; ++x)
            for (int y = mBoard.mMinY; y <= mBoard.mMaxY; ++y) {
                if (!mTaken.Get(x, y) && Percent(holes)) continue;
                LevelFileCell cell;
                cell.mX = x, cell.mY = y;
                if (!mTaken.Get(x, y) && !Percent(empty)) PutPiece(cell);
                if (Percent(mCovers)) PutCover(cell);
                mLevel.mCells.push_back(cell);
            }
    }

    void AddGates() {
        for (int pair = mRandom.Range(1, 4); pair > 0 && !mLevel.mCells.empty(); --pair)
            for (const int gate : {2 * pair - 1, 2 * pair})
                ChooseFrom(mLevel.mCells, mRandom).mTeleportId = std::uint8_t(gate);
    }

    void AddRows(int lowest, int rows) {
        mArea.mMinY = lowest, mArea.mMaxY = lowest + rows - 1;
        for (int y = lowest; y < lowest + rows; ++y)
            for (int x = mBoard.mMinX; x <= mBoard.mMaxX; ++x) {
                if (mTaken.Get(x, y) || OneIn(6)) continue;
                LevelFileCell cell;
                cell.mX = x, cell.mY = y, cell.mOnBoard = 0;
                PutPiece(cell);
                mLevel.mCells.push_back(cell);
            }
    }

    void AddTargets() {
        for (int count = mRandom.Range(1, 5); count > 0; --count) {
            const LevelFileCell& cell = ChooseFrom(mLevel.mCells, mRandom);
            LevelTarget target;
            target.mItemType = GetGoal(cell);
            const bool hasColor = cell.mColor != 0 && cell.mColor != int(EColorType::autoMax);
            if (target.mItemType == cube) target.mColor = EColorType(hasColor ? cell.mColor : 1);
            else if (hasColor || TakesAnyColor(target.mItemType)) target.mColor = EColorType::autoMax;
            target.mRequired = mRandom.Range(1, target.mItemType == cube ? 40 : 8);
            mLevel.mTargets.push_back(target);
        }
    }

    EItemType GetGoal(const LevelFileCell& cell) {
        if (cell.mBubble) return bubble;
        if (cell.mCage) return cage;
        if (cell.mChains) return chains;
        if (cell.mGrass) return grass;
        if (cell.mChainNet) return chainNet;
        switch (cell.GetItemType()) {
            case none:
            case gold_element: return cube;
            case smallChicken: return cakeBox;
            case pencil_box: return pencil;
            case oven: return cake;
            case birdHouse: return flyBird;
            default: return cell.GetItemType();
        }
    }
    static bool TakesAnyColor(EItemType kind) {
        return kind == paintedEggshell || kind == magicPotion || kind == huoJian || kind == dieHanTa ||
               kind == paint_box || kind == colorChange_3_3;
    }

    void AddDrops() {
        for (int color = 1; color <= mColors; ++color)
            mLevel.mDrops.push_back({cube, EColorType(color), 1, mRandom.Range(5, 30)});
        for (int count = OneIn(2) ? mRandom.Range(0, 4) : 0; count > 0; --count) {
            const Sample& sample = ChooseFrom(samples, mRandom);
            if (CreateDefaultItem(sample.kind).mSize == 1 && sample.kind != big_rocket && sample.kind < ice_breaker_up)
                mLevel.mDrops.push_back({sample.kind, EColorType(HasColor(sample.kind)), 1, mRandom.Range(1, 6)});
        }
    }

    Random mRandom;
    const Sample* mOnly; // or all of them
    int mColors, mPieces, mCovers;
    BoardBorder mBoard, mArea; // mArea is what is being filled: the board, or rows above or below it
    Grid<std::uint8_t> mTaken;
    LevelFile mLevel;
};

} // namespace

LevelFile MakeRandomLevel(std::uint64_t seed) {
    while (true) {
        const LevelFile level = Maker(seed).Make();
        if (FindFault(level).empty()) return level;
        seed += 1'000'000'007;
    }
}
