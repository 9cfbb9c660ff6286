// Holds a jigsaw of sixteen pieces for each festival. Won levels bring the pieces, and the second, the eighth and the
// last piece also bring a prize. A jigsaw keeps its pieces when its festival is over.
#pragma once

#include "engine/render/Renderer.h"
#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"

#include <array>
#include <memory>

class Puzzle {
public:
    static constexpr int Side = 4, PieceCount = Side * Side;

    struct Info {
        int id;
        const char *title, *picture, *key;            // `key` begins those of its stored lists
        const char *first, *last;                     // days
        std::array<const char*, PieceCount> outlines; // up the columns, from the left
    };
    explicit Puzzle(const Info& info);

    const Info& GetInfo() const { return mInfo; }
    std::string GetTitle() const; // players in the US see another one in summer
    std::string GetPicture() const;

    bool IsUnlocked() const; // its festival had begun when the player last came home

    // Pieces by number, in the order in which they came.
    std::vector<int> GetGotPieces() const { return KeepPieces(mGot); }
    std::vector<int> GetPlacedPieces() const { return KeepPieces(mPlaced); }
    bool IsAllGot() const { return GetGotPieces().size() == PieceCount; }
    bool IsAllPlaced() const { return GetPlacedPieces().size() == PieceCount; }
    bool GivePiece(); // one that is still missing
    void PlacePiece(int piece);

    // How its board looked when the player closed it: a file of this name in the data folder, loaded at the start.
    std::string GetSavedPicture() const { return GetPicture() + ".png"; }
    bool HasSavedPicture() const;
    void SavePicture(Pixels board) const;
    void LoadSavedPicture() const;

private:
    static std::vector<int> KeepPieces(const std::vector<int>& pieces); // without doubled ones, and what is no piece

    const Info& mInfo;
    Stored<std::vector<int>> mGot, mPlaced;
};

class PuzzleActivityManager final : public DatedEvent {
public:
    static constexpr std::array Steps{2, 8, 16}; // pieces for each prize

    static PuzzleActivityManager& GetInstance();

    void Init() override;
    void Refresh() override;
    DateTime GetLastVisit() const { return mLastVisit; }

    const std::vector<std::unique_ptr<Puzzle>>& GetPictures() const { return mPictures; }
    Puzzle* GetPicture(int id) const;
    Puzzle* GetCurrentPicture() const { return IsValid() ? GetPicture(mActivityId) : nullptr; }
    Puzzle* GetUnfinishedPicture() const; // which the next piece belongs to
    bool IsInVictoryWindow() const override { return GetUnfinishedPicture(); }
    Puzzle* GetLatestPicture() const { return mLatest; } // which the last one belongs to

    bool AddLevelWin() override; // true when it brought a piece
    int GetWinCount() const { return mWinCount; }
    int GetWinsPerPiece() const { return mRate == 1 ? 2 : 1; }

    static const Prize& GetPrize(int step);
    bool IsPrizeTaken(int step) const { return mClaimed.Contains(step); }
    bool CanClaimStep(int step) const;
    bool HasClaimablePrize() const;
    Prize ClaimPrize(int step);

private:
    PuzzleActivityManager();
    bool MayOpen() const override;
    void OnOpened(const EventPeriod& period) override;
    void OnExpired() override { mActivityId = -1; }
    void UnlockPictures();

    std::vector<std::unique_ptr<Puzzle>> mPictures;
    Puzzle* mLatest = nullptr;
    DateTime mLastVisit;
    Stored<int> mActivityId{Key("CurActivityID"), -1};
    Stored<std::vector<int>> mClaimed{Key("GetPrizeStatus")};
    Stored<int> mRate{Key("CountRate"), 1}; // near the last level each win brings a piece
    Stored<int> mWinCount{Key("Count")};
};

void OpenPuzzle(Puzzle& picture); // shows its board
void RefreshPuzzleList();         // shows them as they have been left, if the list is open
