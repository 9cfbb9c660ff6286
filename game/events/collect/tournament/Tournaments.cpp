// The tournaments, their times and their prizes.
#include "game/board/Outside.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/platform/CloudData.h"

static const std::vector<std::pair<int, Prize>> bellPlaces = {
    {1, {.Coins = 1000}}, {2, {.Coins = 500}}, {3, {.Coins = 250}}, {10, {.HammerNum = 3}}};
static const std::vector<std::pair<int, Prize>> bellTargets = {
    {100, {.Coins = 25, .RandomPosRocket = 1}},
    {300, {.Coins = 50, .RandomPosRocket = 1, .HammerNum = 1}},
    {600, {.Coins = 100, .RandomPosRocket = 1, .HammerNum = 1, .CrossRocketNum = 1}}};

static BellTournament bells({.name = "CollectActivityManager",
                             .periods = {Days("2021-07-05", "2021-07-06", "qv_CollectActivity_2021_7_5_to_7_6"),
                                         Days("2021-07-07", "2021-07-08", "qv_CollectActivity_2021_7_7_to_7_8"),
                                         Days("2021-07-09", "2021-07-11", "qv_CollectActivity_2021_7_9_to_7_11")},
                             .openedSuffix = "_20201013",
                             .popsDaily = true},
                            {"BellRankingDataManager", RankBoardKind::collect_activity, bellPlaces, bellTargets});

static BellTournament thanksgiving(
    {.name = "ThanksgivingCollectManager",
     .periods = {Days("2020-11-20", "2020-11-22", "qv_CollectActivity_2020_11_20_to_11_22"),
                 Days("2020-11-23", "2020-11-24", "qv_CollectActivity_2020_11_23_to_11_24"),
                 Days("2020-11-25", "2020-11-26", "qv_CollectActivity_2020_11_25_to_11_26"),
                 Days("2020-11-27", "2020-11-29", "qv_CollectActivity_2020_11_27_to_11_29")},
     .openedSuffix = "_20201026",
     .popsDaily = true},
    {"ThanksgivingCollectDataManager", RankBoardKind::collect_activity, bellPlaces, bellTargets});

std::array<BellTournament*, 2> BellTournament::GetBoth() { return {&bells, &thanksgiving}; }

static const Handler ringing(hasBells, [] { return bells.IsValid() || thanksgiving.IsValid(); });
static const Handler taking(onBellTaken, [](int x, int y) {
    for (BellTournament* const tournament : BellTournament::GetBoth()) tournament->AddLevelCollect(1, x, y);
});

// The star tournament never pauses: game/platform/TournamentDays.h says when one ends and the next begins.
static StarTournament stars(
    {.name = "StarCollectActivityManager", .unlockLevel = 50},
    {"StarRankingDataManager",
     RankBoardKind::star,
     {{1, {.Coins = 500}}, {2, {.Coins = 250}}, {3, {.Coins = 100}}, {5, {.HammerNum = 3}}, {10, {.HammerNum = 1}}}});

static const Handler collecting(onStarsWon, [](int count) { stars.Add(count); });
static const Handler rankingPlayers(onTournamentRanked, [](RankBoardKind board, const RankList& answer) {
    if (board == RankBoardKind::star) return stars.GetRanking().MergeServerRanking(answer.list);
    for (Tournament* const tournament : BellTournament::GetBoth())
        if (tournament->IsValid()) tournament->GetRanking().MergeServerRanking(answer.list);
});

static DatedEvent tournamentNotices[] = {
    DatedEvent({.name = "CollectActivityNoticeManager",
                .periods = {Days("2021-07-02", "2021-07-04", "qv_CollectActivityNotice_2021_6_24_to_7_4")},
                .openedWord = "OpenRecord"}),
    DatedEvent({.name = "ThanksgivingCollectNoticeManager",
                .periods = {Days("2020-11-18", "2020-11-19", "qv_Notice_ID_2020_11_18_to_11_19")},
                .openedWord = "OpenRecord",
                .keepsActivityId = true}),
};
