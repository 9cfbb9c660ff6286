// A player without sense taps whatever it finds, mostly when the board is at rest, and now and then before.
#include "game/autoplay/AutoPlayer.h"

#include "engine/base/Choose.h"
#include "game/autoplay/BoardText.h"
#include "game/autoplay/TapJudge.h"
#include "game/board/GamePlay.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"

#include <fmt/format.h>

#include <algorithm>

static constexpr int mostIdleTicks = 30 * 60; // no effect keeps the board for half a minute

static std::string Describe(const GamePlay& game, const std::string& why) {
    const GameStatus& status = GamePlay::mGameStatus;
    return fmt::format("{}; busy {}, input lock {}, moving {}, end hold {}, locked {}, idle {}\n{}{}", why,
                       status.mBusyCount, status.mInputLockCount, status.mMovingCount, status.mEndHoldCount,
                       status.mBoardLocked, game.IsBoardIdle(), DrawBoard(game), ListPieces(game));
}

static int CountDone(const std::vector<LevelTarget>& goals) {
    int done = 0;
    for (const LevelTarget& goal : goals) done += std::min(goal.mCount, goal.mRequired);
    return done;
}

// Notes in which move each goal was met. Some goals grow, and are open again.
static void NoteMet(const std::vector<LevelTarget>& goals, int moves, std::vector<int>& met) {
    met.resize(goals.size());
    for (std::size_t i = 0; i < goals.size(); ++i)
        if (goals[i].mCount < goals[i].mRequired) met[i] = 0;
        else if (met[i] == 0) met[i] = moves;
}

static double GetGaps(const GamePlay& game) {
    int cells = 0, empty = 0;
    game.ForEachCell([&](const CellData& cell) { ++cells, empty += cell.mItemIndex < 0; });
    return double(empty) / std::max(1, cells);
}

namespace {

// Notes what a level is like to play: which moves bring its goals nearer, and how full its board stays.
class Notes {
public:
    Notes(const GamePlay& game, PlayedGame& played) : mGame(game), mPlayed(played) {}

    void TakeGoals(bool tookBooster) { // after each move
        const int moves = GamePlay::mGameStatus.mMovesUsed, gain = CountDone(mGame.mTargetList) - mDone;
        if (gain > 0) {
            mDone += gain;
            mBoosted += tookBooster ? gain : 0;
            mLastGain = moves;
        }
        NoteMet(mGame.mTargetList, moves, mPlayed.met);
        mPlayed.boosted = double(mBoosted) / std::max(1, mDone);
    }
    void TakeBoard() { // before the next one
        mPlayed.longestWait = std::max(mPlayed.longestWait, GamePlay::mGameStatus.mMovesUsed - mLastGain);
        mPlayed.gaps += (GetGaps(mGame) - mPlayed.gaps) / ++mLooks;
    }

private:
    const GamePlay& mGame;
    PlayedGame& mPlayed;
    int mDone = 0, mBoosted = 0, mLastGain = 0, mLooks = 0;
};

} // namespace

static GamePlay& MakeBoard(World& world) {
    GamePlay::hasLooks = false;
    outside::isSilent = true;
    return world.GetRoot().AddChild("board").Add<GamePlay>();
}

AutoPlayer::AutoPlayer() : mGame(MakeBoard(mWorld)) {}
AutoPlayer::~AutoPlayer() {
    GamePlay::hasLooks = true;
    outside::isSilent = false;
}

PlayedGame AutoPlayer::Play(LevelFile level, std::uint64_t seed) {
    mGame.SetSeed(seed);
    mTaste = Random(~seed);
    mGame.LoadLevel(std::move(level));
    mGame.PlayBoardEntry();
    PlayedGame played;
    Notes notes(mGame, played);
    int lastTap = 0, rest = 0;
    mTookBooster = false;
    while (!IsOver(played.outcome)) {
        if (played.ticks - lastTap > mostIdleTicks) {
            played.trouble = Describe(mGame, "nothing to tap");
            break;
        }
        rest = IsAtRest() ? rest + 1 : 0;
        if (mGame.CanTap() && (rest > int(hasSense) || (!hasSense && mTaste.Range(0, 64) == 0))) {
            if (const std::string mixUp = FindMixUp(mGame); !mixUp.empty()) {
                played.trouble = Describe(mGame, mixUp);
                break;
            }
            notes.TakeGoals(mTookBooster);
            notes.TakeBoard();
            const bool isLively = played.ticks - lastTap < mostIdleTicks / 3; // otherwise only tools still work
            if (usesTools && isLively && mTaste.Range(0, 16) == 0) UseTool();
            else if (TapSomething()) lastTap = played.ticks;
        }
        mWorld.Tick();
        ++played.ticks;
    }
    notes.TakeGoals(mTookBooster);
    played.moves = GamePlay::mGameStatus.mMovesUsed;
    played.shuffles = GamePlay::mGameStatus.mShuffleCount;
    played.score = GamePlay::mGameStatus.mScore;
    played.hash = mGame.GetHash();
    return played;
}

bool AutoPlayer::IsOver(Outcome& outcome) const {
    const GameStatus& status = GamePlay::mGameStatus;
    if (!status.mResultShown) return false;
    outcome = status.mLevelWon ? Outcome::won : status.mFailPending ? Outcome::failed : Outcome::moves;
    return true;
}

// A player with sense also waits for what is still under way: it may win the level, and further taps would waste moves.
bool AutoPlayer::IsAtRest() const {
    const GameStatus& status = GamePlay::mGameStatus;
    return status.mBusyCount == 0 && status.mMovesAtLastUpdate == status.mMovesUsed && mGame.IsBoardIdle() &&
           !(hasSense && (status.mEndHoldCount > 0 || mGame.IsAnythingInTheAir() ||
                          BubbleCannonWindow::GetInstance().GetFlyingCount() > 0));
}

bool AutoPlayer::TapSomething() {
    mGame.UpdateGroups(false);
    const std::vector<CellPos> taps = FindTaps(mGame);
    if (taps.empty()) return false;
    const CellPos tap = hasSense ? ChooseBestTap(mGame, taps, mTaste) : ChooseLargest(taps);
    mTookBooster = GamePlay::IsBooster(mGame.GetItemAt(tap.mX, tap.mY)->mItemType);
    mGame.TapCell(tap);
    return true;
}

CellPos AutoPlayer::ChooseLargest(const std::vector<CellPos>& taps) {
    CellPos best;
    std::size_t largest = 0;
    for (int look = 0; look < 3; ++look) {
        const CellPos tap = ChooseFrom(taps, mTaste);
        const ItemData& item = *mGame.GetItemAt(tap.mX, tap.mY);
        const auto* const group = mGame.GetGroupOf(item.mIndex);
        const std::size_t size = GamePlay::IsBooster(item.mItemType) ? 6 : group ? group->size() : 1;
        if (size > largest) largest = size, best = tap;
    }
    return best;
}

// Uses a tool anywhere. It may hit a hole or a piece that the tool leaves alone: then it stays in the hand.
void AutoPlayer::UseTool() {
    GamePlay::mGameStatus.mPropMode = mTaste.Range(0, 2) ? PropMode::rocket_cross : PropMode::ferrisWheel;
    const BoardBorder& border = mGame.mBorder;
    mGame.TapCell({mTaste.Range(border.mMinX, border.mMaxX + 1), mTaste.Range(border.mMinY, border.mMaxY + 1)});
}
