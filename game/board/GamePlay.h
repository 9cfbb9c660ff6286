// Runs a level: loads it, lets pieces fall, answers taps, and knows when it is over.
//
// For its callers it is one class, but each topic has a source file, which the sections below name. README.md tells how
// a frame runs, who holds which gate, and what keeps a game the same for the same seed and taps.
#pragma once

#include "engine/base/Random.h"
#include "engine/scene/Object.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/board/Board.h"
#include "game/board/GameStatus.h"
#include "game/board/Groups.h"
#include "game/board/Outside.h"
#include "game/board/elements/CellElement.h"
#include "game/board/elements/ItemElement.h"
#include "game/board/level/LevelFile.h"
#include "game/board/records/DropTable.h"

#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

struct Hit;
struct ItemCollectInfo;

class GamePlay : public Component, public Board, public CurrentLevel {
public:
    // --- The scene and the frame: GamePlay.cpp -----------------------------------------------------------------------
    static GamePlay* GetInstance() { return sInstance; } // while the game scene lives
    static constexpr GameStatus& mGameStatus = GameStatus::sCurrent;
    static inline Ref<GamePlay> sInstance;

    // While looks are off, pieces, runners and overlays exist without pictures: all that decides still runs.
    static inline bool hasLooks = true;

    Ref<Object> mContent;     // the parent of pieces and effects; the entry scroll moves it
    Ref<Object> mCellContent; // the parent of the cells' views
    Ref<Object> mOverlays;

    Random& GetRandom() { return mRandom; } // for all that changes the game; looks draw from LookRandom()
    void SetSeed(std::uint64_t seed) { mRandom = Random(seed); }
    std::uint64_t GetHash() const; // of all that decides how the game goes on

    int GetLevelRun() const { return mLevelRun; } // another one after every ClearBoard

    void RunFrame();

    // The gates: each holds something up until it is given back. Runners use a TurnHold, which gives back what it took.
    void BeginEffect() { ++mGameStatus.mBusyCount; }
    void EndEffect();
    void BeginInputLock() { ++mGameStatus.mInputLockCount; }
    void EndInputLock();
    void BeginEndHold() { ++mGameStatus.mEndHoldCount; }
    void EndEndHold();
    void EndEffectAfter(float seconds);   // gives back a BeginEffect, later
    void LockBoardFor(float seconds);     // one flag: whoever unlocks first unlocks for all
    void UnlockBoardAfter(float seconds); // for a lock that was set before
    void ReserveCells(const std::vector<CellPos>& cells, bool release = false); // something flies there
    void BlockCells(const std::vector<CellPos>& cells, bool release = false);   // a machine works there
    bool IsBoardIdle() const; // nothing falls, and nothing flies to a cell

    static bool IsBooster(EItemType kind);
    static EDir GetDirection(CellPos from, CellPos to); // sideways before up and down

    // --- From "play this level" to the first tap: GamePlayStart.cpp --------------------------------------------------
    static bool HasLevel() { return sInstance && mLevelInfo; }
    static bool IsCurrentLevel(); // the one that the player has to win next

    void StartLevel(bool fromResultWindow);
    void ShowStartWindows();
    void ClearBoard(); // ends everything that is on the board or in the air

    // --- The level file: GamePlayLoad.cpp ----------------------------------------------------------------------------
    bool LoadLevelFile(const std::string& name); // false when it can't be played: then nothing changes
    void LoadLevel(LevelFile level);

    // --- Making the board: GamePlayBuild.cpp -------------------------------------------------------------------------
    // The piece that a level puts on a cell, with all that it leaves open drawn.
    ItemData CreateItemData(const LevelFileCell& cell);
    // Puts a piece on the board, with its view at a point; its cells hold its index.
    ItemData& AddElement(ItemData item, Vec2 viewPosition);
    // Takes a piece off the board: cells, record and view. Counting and scoring are up to the caller.
    void RemoveElement(ItemData& item);
    // The same, but its view stays for a last animation, and has to end by itself. There may be none.
    ItemElement* DetachElement(ItemData& item);

    // An object for an effect, with a component of its own; without looks only the component is there.
    template <class T>
    T& AddEffect(std::string_view look, Vec2 point) {
        return MakeEffect(look, point).Add<T>();
    }
    Object& MakeEffect(std::string_view look, Vec2 point);
    // An effect that is only seen, and goes after some seconds. Nothing without looks.
    void PlayEffect(std::string_view look, Vec2 point, float seconds = 3, float scale = 1);

    ItemElement* GetItemView(int index) const;            // or none
    CellElement* GetCellView(const CellData& cell) const; // or none
    void RefreshElementView(int index);
    void RefreshCellView(const CellData& cell);
    TeleportKind GetTeleportKind(CellPos cell) const;
    bool IsTopCellOfColumn(int x, int y) const;
    void PlayBoardEntry(); // scrolls the first page in, and then unlocks the board

    // --- Goals: GamePlayTargets.cpp ----------------------------------------------------------------------------------
    // Counts one piece for the first goal it fits; with a flight, its icon flies from the point to the counter. It may
    // be seen to leave from a part of the piece.
    void CountTarget(EItemType kind, EColorType color, int size, EDir dir, Vec2 point, bool withFlight = true,
                     std::optional<Vec2> part = {});
    void CountTarget(const ItemData& item, bool withFlight = true);
    void CountCover(EItemType cover); // a bubble, chains, grass, a cage or a chain net
    bool IsTargetMet(EItemType kind) const;
    bool AreAllTargetsMet() const;
    void DecreaseTargetCount(EItemType kind) { ChangeRequirement(kind, -1); } // one less is required
    void IncreaseTargetCount(EItemType kind) { ChangeRequirement(kind, 1); }
    void OnCollectArrived(const ItemCollectInfo& info);
    float GetRemainingTargetFraction() const;
    float GetDifficultyFactor() const { return mDifficultyFactor; }

    // --- Falling: GamePlayFall.cpp -----------------------------------------------------------------------------------
    void FallAndRefill();
    void PutOnPath(ItemData& item) const; // by its cell; off all paths it never falls

    // --- What falls in: GamePlaySpawn.cpp ----------------------------------------------------------------------------
    const DropInfo& ChooseDrop(bool cubesOnly);
    EColorType ChooseDropColor(); // of a cube

    // --- Groups: GamePlayGroups.cpp ----------------------------------------------------------------------------------
    std::vector<ElementGroup> mTapGroups, mHintGroups;
    void UpdateGroups(bool includeFalling); // hints every frame, tap groups when somebody taps or looks for a tap
    const std::vector<int>* GetGroupOf(int index) const; // the tap group of a piece, or none

    // --- Once a move, when all is at rest: GamePlayAfterMove.cpp -----------------------------------------------------
    void UpdateAfterMove();

    // --- How it ends: GamePlayEnd.cpp, GamePlayResult.cpp, GamePlayShuffle.cpp, GamePlayPages.cpp --------------------
    void CheckLevelEnd();
    bool IsAnythingInTheAir() const; // icons, breads, rockets and whatever else may change the result
    static void ChangeMoves(int change) { mGameStatus.mMoveLimit += change; }
    static void PlayOn(); // when the player has got more moves
    static void GiveUp(); // when he has declined them: the next end check shows that he has lost
    void ShowFailWindow();

    // --- Taps and tools: play/GamePlayInput.cpp ----------------------------------------------------------------------
    void TapCell(CellPos cell); // taken in the next frame, at most one a frame
    bool CanTap() const;        // otherwise taps are lost
    void HandleInput();

    // --- A group goes: play/GamePlayBlast.cpp ------------------------------------------------------------------------
    bool BlastGroup(ItemData& cube); // false when it is alone; otherwise it was a move
    int CreateBooster(EItemType kind, EColorType color, int x, int y, bool canGroup); // any kind; gives its index

    // --- Boosters: play/GamePlayBoosters.cpp -------------------------------------------------------------------------
    void ActivateBooster(ItemData& booster, bool useTapGroup);
    bool ActivateNextBooster(const std::vector<int>& indices); // false when none of them is left
    void ChargeBigRocket(EColorType color, Vec2 from, float delay = -1);

    // --- What is seen and heard when something breaks: play/GamePlayEffects.cpp --------------------------------------
    void PlayDestroyEffect(EItemType kind, EColorType color, int size, int x, int y, int stage);
    void PlayBallDestroyEffect(Vec2 point);
    void PlayPartEffect(EItemType kind, Vec2 point, EColorType color);
    void ShakeCamera();

    // --- Questions to the board: play/GamePlayQueries.cpp ------------------------------------------------------------
    std::vector<ItemData*> GetElementsOfKind(EItemType kind, bool moving, bool covered, bool chained) const;
    std::vector<ItemData*> GetCubesOfColor(EColorType color, bool covered, bool chained) const;
    int CountElementsOfKind(EItemType kind, bool moving) const;
    std::vector<CellPos> GetEmptyCells() const;
    std::vector<CellPos> GetCellsWithOverlay(EItemType cover) const;
    std::vector<CellPos> GetBubbleFreeCells() const;
    static bool ThrowsThings(EItemType kind); // a machine that stays free of covers
    bool AreBubblesNeeded() const;
    bool AreBalloonsNeeded() const;

    // --- Hits: play/GamePlayHits.cpp, play/GamePlayRings.cpp ---------------------------------------------------------
    void HitCell(int x, int y, int strength = 1);         // covers first, then the piece; any place may be given
    void HitNeighbours(int x, int y, EColorType color);   // what a cube of this colour does to the four beside it
    void HitRing(int x, int y, float inner, float outer); // every cell from this distance up to, but not at, that one

    // --- Changes of single cells: play/GamePlayCells.cpp -------------------------------------------------------------
    void PopBubble(int x, int y);
    void AddBubbleAt(int x, int y, bool raiseTarget);
    void AddGrassAt(int x, int y, bool raiseTarget);
    void ReplaceCubeWith(int x, int y, EItemType kind);
    int ReplaceCellContent(int x, int y, EItemType kind, EColorType color, bool canGroup, bool count); // index or -1
    void DropBreadAt(int x, int y);
    void SpawnVirus(int x, int y);
    void RemoveElementAt(int x, int y); // without any rule
    void AddHitCount(int index);
    void HighlightCube(int x, int y);

    // --- What a removed piece sets going: play/GamePlayMachines.cpp --------------------------------------------------
    void BurstBubbleBox(int x, int y, Vec2 from);
    void BurstGrassGenerator(int x, int y, Vec2 from);
    void StartWallChain(int index, int x, int y);

private:
    void OnCreated() override;
    void OnUpdate() override { RunFrame(); }
    void OnDestroyed() override;

    // GamePlayStart.cpp
    static void ReportAbTestGameMode();
    void OpenWindow(const std::string& name, void (GamePlay::*then)());
    void ShowStartTools();
    void ShowLevelGuide();

    // GamePlayLoad.cpp, GamePlayBuild.cpp
    std::optional<LevelFile> ReadLevel(const std::string& name); // none, and a line in the log, when it can't be played
    void ResetBoard();
    void TakeSettings(LevelFile& level);
    void TakeCells(const std::vector<LevelFileCell>& cells);
    void QueuePendingSpawns();
    void CreateBoardObjects(const std::vector<LevelFileCell>& cells);
    void ShowOffBoardPages();
    void EndBoardEntry();
    void FitCamera();
    ItemElement* CreateElementObject(ItemData& item, Vec2 position);

    void ChangeRequirement(EItemType kind, int change); // GamePlayTargets.cpp

    // GamePlayFall.cpp, GamePlaySpawn.cpp
    void RunFallPasses();
    void PlayFallWaves();
    std::vector<ItemData> SpawnAtPathHeads();
    ItemData DrawItem();
    void DrawOpenValues(ItemData& item);
    std::vector<ItemData> InjectTargetItems(int cubes);
    bool DressTargetItem(ItemData& item, const LevelTarget& target);
    void ChooseCubeColors(const std::vector<int>& spawned);
    void UpdateDifficulty();

    void ShowHints(); // GamePlayGroups.cpp

    // GamePlayAfterMove.cpp
    void WarnOfLastMoves();
    void ChangePieces();
    bool FindStep(const ItemData& mover, CellPos& to);
    void MovePieces();
    void PlaceAt(ItemData& item, CellPos cell);
    bool FindVirusTarget(CellPos& to);
    void SpreadVirus(int times);

    // GamePlayEnd.cpp, GamePlayResult.cpp, GamePlayShuffle.cpp, GamePlayPages.cpp
    void ExitCollectables();
    bool LaunchBigRocket();
    bool RemoveMachines(EItemType machine, EItemType goal, const std::string& sound);
    bool RemoveFinishedGroups(); // shelves that have nothing left; whether there were any
    void HandleOutOfMoves();
    void Shuffle();
    void AdvancePage();
    void LiftPieces();
    void FailLevel(); // a time bomb went off
    void LoseLevel(); // no moves are left
    void WinLevel();
    void CloseLevelMenus();
    void OnEndRocketsFinished();
    void OpenVictoryWindow();

    // play/GamePlayInput.cpp
    void Tap(CellData& cell);
    void TapPiece(ItemData& item);

    // play/GamePlayBlast.cpp
    void BlastCube(ItemData& cube, const ItemData& tapped, bool merges, int place);
    void LeaveBooster(EItemType booster, const ItemData& tapped);

    // play/GamePlayHits.cpp
    bool HitCover(CellData& cell, int strength); // false when it has none
    void WearCover(CellData& cell, EItemType kind, int& level, int strength);
    void HitElement(ItemData& item, const Hit& hit);
    bool HitMachine(ItemData& item); // false when it is none
    void RemoveHitElement(ItemData& item);

    // play/GamePlayCells.cpp, play/GamePlayMachines.cpp
    void TakeAway(ItemData& item, bool count);
    void LeaveBehind(const ItemData& item);
    void LeaveAnyBooster(int x, int y);

    // play/GamePlayBoosters.cpp
    void StartBoosterEffect(EItemType combination, const ItemData& booster, EColorType color,
                            const std::vector<CellPos>& cells);

    int mFrame = 1; // when a level is loaded, and one more each tick
    int mLevelRun = 0;
    Random mRandom{TakeSeed()};
    float mDifficultyFactor = 1; // how often new cubes take a colour that lies beside them; more is easier
    CubeColorPicker mCubeColorPicker;

    Tween mShakeTween;
    std::vector<Ref<ItemElement>> mItemViews; // by the pieces' indices
    std::vector<Ref<CellElement>> mCellViews;
    std::vector<Ref<ItemElement>> mEntryViews; // later pages, as long as the first one scrolls in
    Tween mEntryScroll;
    std::vector<CellPos> mTaps;
};
