#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/host/Host.h"
#include "engine/render/Png.h"
#include "game/app/GameLog.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/Lots.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/widgets/IconContainer.h"

#include <fmt/format.h>

#include <algorithm>

// An outline names the sides from the top on, clockwise: flat, with a tab (a), or with a hole for one (v).
static constexpr Puzzle::Info infos[] = {
    {0,
     "FatherDay",
     "fatherDay_Pic",
     "PuzzleFatherDay",
     "2020-06-12",
     "2020-06-21",
     {"vaff", "aaaf", "aavf", "fvvf", "aafv", "avvv", "aavv", "fvva", "vafv", "avaa", "avvv", "fava", "affv", "vfva",
      "vfaa", "ffav"}},
    {1,
     "SummerDay",
     "summerDay_Pic",
     "PuzzleSummerDay",
     "2020-07-01",
     "2020-07-12",
     {"avff", "avvf", "aavf", "fvvf", "vvfa", "aaaa", "vvvv", "fvaa", "vafa", "aaav", "vava", "faaa", "vffv", "vfav",
      "vfav", "ffav"}},
    {2,
     "Anniversary",
     "Anniversary_Pic",
     "PuzzleAnniversary",
     "2020-08-28",
     "2020-09-13",
     {"aaff", "vvvf", "vvaf", "faaf", "vvfv", "avaa", "vvva", "fvav", "aafa", "aava", "avva", "fava", "affv", "afvv",
      "vfva", "ffav"}},
    {3,
     "MaritimeFestival",
     "Navigation_Pic",
     "PuzzleNavigation",
     "2020-09-23",
     "2020-10-12",
     {"aaff", "vavf", "vaaf", "faaf", "vvfv", "aaav", "vavv", "faav", "vafa", "vvav", "vvav", "faav", "affv", "afva",
      "afva", "ffvv"}},
    {4,
     "Thanksgiving",
     "Thanksgiving_Pic",
     "PuzzleThanksgiving",
     "2020-11-13",
     "2020-11-29",
     {"vaff", "avaf", "avvf", "favf", "aafv", "aava", "vvva", "faav", "vafv", "vaav", "avaa", "favv", "vffv", "afav",
      "vfva", "ffav"}},
    {5,
     "Christmas",
     "Christmas_Pic",
     "PuzzleChristmas",
     "2020-12-11",
     "2020-12-20",
     {"vaff", "aaaf", "vavf", "faaf", "vvfv", "vaav", "aaav", "fvvv", "vafa", "vaav", "vvav", "faaa", "vffv", "vfav",
      "afaa", "ffvv"}},
    {6,
     "SpringFestival",
     "SpringFestival_Pic",
     "PuzzleSpringFestival",
     "2021-01-25",
     "2021-02-07",
     {"avff", "vvvf", "aaaf", "fvvf", "aafa", "vava", "vaav", "fvaa", "vafv", "vaav", "vaav", "fvaa", "affv", "afvv",
      "vfvv", "ffaa"}},
};

EVENT(PuzzleActivityManager);

static DatedEvent puzzleNotice({.name = "PuzzleActivityNoticeManager",
                                .periods = {Days("2020-11-09", "2020-11-12", "qv_PuzzleNotice_ID_2020_11_9_to_11_12")},
                                .unlockLevel = 20,
                                .openedWord = "OpenRecord"});

Puzzle::Puzzle(const Info& info)
    : mInfo(info), mGot(info.key + std::string("_HasGet")), mPlaced(info.key + std::string("_HasPlace")) {}

std::string Puzzle::GetTitle() const { return SummerDayActivityManager::ForPlayer(mInfo.title); }
std::string Puzzle::GetPicture() const { return SummerDayActivityManager::ForPlayer(mInfo.picture); }

std::vector<int> Puzzle::KeepPieces(const std::vector<int>& pieces) {
    std::vector<int> kept;
    for (const int piece : pieces)
        if (piece >= 0 && piece < PieceCount && std::ranges::find(kept, piece) == kept.end()) kept.push_back(piece);
    return kept;
}

bool Puzzle::IsUnlocked() const {
    return DateTime::Parse(mInfo.first) < PuzzleActivityManager::GetInstance().GetLastVisit();
}

bool Puzzle::GivePiece() {
    std::vector<int> pieces = GetGotPieces(), missing;
    for (int piece = 0; piece < PieceCount; ++piece)
        if (std::ranges::find(pieces, piece) == pieces.end()) missing.push_back(piece);
    if (missing.empty()) return false;
    pieces.push_back(missing[std::size_t(GetLots().Range(0, int(missing.size())))]);
    mGot = pieces;
    return true;
}

static std::filesystem::path GetFile(const Puzzle& puzzle) {
    return Host::GetInstance().GetDataFolder() / puzzle.GetSavedPicture();
}

void Puzzle::PlacePiece(int piece) {
    std::vector<int> pieces = GetPlacedPieces();
    pieces.push_back(piece);
    mPlaced = KeepPieces(pieces);
}

bool Puzzle::HasSavedPicture() const { return IconContainer::GetInstance().Has(GetSavedPicture()); }

void Puzzle::SavePicture(Pixels board) const {
    if (board.rgba.empty()) return;
    if (SavePng(GetFile(*this), board)) GameLog::Log("{} is saved", GetFile(*this).string());
    IconContainer::GetInstance().SetSprite(GetSavedPicture(), std::move(board));
}

void Puzzle::LoadSavedPicture() const {
    const std::optional<std::string> file = ReadFile(GetFile(*this));
    std::optional<Pixels> board = DecodePicture(file.value_or(""));
    if (file && !board) LogError("{} is damaged", GetSavedPicture());
    if (!board) return;
    IconContainer::GetInstance().SetSprite(GetSavedPicture(), std::move(*board));
    GameLog::Log("{} is loaded", GetSavedPicture());
}

PuzzleActivityManager& PuzzleActivityManager::GetInstance() {
    static PuzzleActivityManager manager;
    return manager;
}

PuzzleActivityManager::PuzzleActivityManager()
    : DatedEvent({.name = "PuzzleActivityManager", .unlockLevel = 20, .endsAtStart = false}) {
    for (const Puzzle::Info& info : infos)
        GetRow().periods.push_back(Days(info.first, info.last, std::to_string(info.id)));
}

// A player who came after a festival never sees its picture.
void PuzzleActivityManager::Init() {
    mPictures.clear();
    mLatest = nullptr;
    UnlockPictures();
    const DateTime firstRun = AppOpenCountManager::GetInstance().GetFirstRunTime();
    for (const Puzzle::Info& info : infos)
        if (Days(info.first, info.last, "").end >= firstRun) mPictures.push_back(std::make_unique<Puzzle>(info));
    for (const auto& picture : mPictures) picture->LoadSavedPicture();
    DatedEvent::Init();
}

Puzzle* PuzzleActivityManager::GetPicture(int id) const {
    const auto found = std::ranges::find(mPictures, id, [](const auto& picture) { return picture->GetInfo().id; });
    return found == mPictures.end() ? nullptr : found->get();
}

void PuzzleActivityManager::Refresh() {
    DatedEvent::Refresh();
    UnlockPictures();
}

// Who reaches their level with a win first comes home.
void PuzzleActivityManager::UnlockPictures() { mLastVisit = IsUnlocked() ? DateTime::Now() : DateTime(); }

// No festival opens for a player without its picture: his clock was ahead when he came.
bool PuzzleActivityManager::MayOpen() const {
    const std::optional<EventPeriod> festival = FindPeriod(DateTime::Now());
    return festival && GetPicture(std::stoi(festival->id));
}

void PuzzleActivityManager::OnOpened(const EventPeriod& period) {
    const int lastLevel = int(ProgressManager::GetInstance().GetLevels().size()) - 50;
    mActivityId = std::stoi(period.id);
    mClaimed = {};
    mRate = GetReachedLevel() < lastLevel ? 1 : 2;
    mWinCount = 0;
    NativeBridge::SetAdjustEvent("puzzle_opened");
}

// The picture of the last festival comes first, then the latest of the others.
Puzzle* PuzzleActivityManager::GetUnfinishedPicture() const {
    if (!IsUnlocked()) return nullptr;
    if (Puzzle* const last = GetPicture(mActivityId); last && !last->IsAllGot()) return last;
    for (auto picture = mPictures.rbegin(); picture != mPictures.rend(); ++picture)
        if ((*picture)->IsUnlocked() && !(*picture)->IsAllGot()) return picture->get();
    return nullptr;
}

bool PuzzleActivityManager::AddLevelWin() {
    if (!IsUnlocked()) return false;
    mWinCount += mRate;
    if (mWinCount < 2) return false;
    mWinCount = 0;
    mLatest = GetUnfinishedPicture();
    return mLatest && mLatest->GivePiece();
}

const Prize& PuzzleActivityManager::GetPrize(int step) {
    static constexpr Prize prizes[] = {{0, 1, 1, 1, 0, 0, 0, 30}, {100, 0, 0, 0, 1, 1, 1}, {200, 0, 0, 0, 2, 2, 2}};
    return prizes[step];
}

bool PuzzleActivityManager::CanClaimStep(int step) const {
    const Puzzle* const picture = GetCurrentPicture();
    return IsUnlocked() && picture && !IsPrizeTaken(step) &&
           int(picture->GetGotPieces().size()) >= Steps[std::size_t(step)];
}

bool PuzzleActivityManager::HasClaimablePrize() const { return CanClaimStep(0) || CanClaimStep(1) || CanClaimStep(2); }

Prize PuzzleActivityManager::ClaimPrize(int step) {
    if (!CanClaimStep(step)) return {};
    GrantPrize(GetPrize(step));
    mClaimed.Add(step);
    NativeBridge::SetAdjustEvent(fmt::format("puzzle_prize_{}", step + 1));
    return GetPrize(step);
}
