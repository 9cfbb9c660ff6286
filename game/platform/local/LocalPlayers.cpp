#include "game/platform/local/LocalPlayers.h"

#include "engine/base/Random.h"
#include "game/app/levels/ProgressManager.h"
#include "game/platform/RandomNameManager.h"
#include "game/platform/TournamentDays.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

static constexpr int localPeople = 30;

// How often a person plays: from 1 for every evening down to almost 0.
static float GetDiligence(int person) { return 1 - std::pow(float(person) / localPeople, 1.5f); }

std::vector<RankField> LocalPlayers::ListFriends(DateTime since, int level) {
    const float days = float(std::max<std::int64_t>(0, DateTime::Now() - since)) / DateTime::Day;
    std::vector<RankField> friends;
    for (int person = 0; person < localPeople; ++person) {
        Random random(std::uint64_t(person) + 1);
        const float luck = random.Range(0.0f, 1.0f), begin = float(level + 3) * (0.3f + 2 * luck * luck * luck);
        const int now = std::min(int(begin + 6 * GetDiligence(person) * days), ProgressManager::LevelCount);
        const std::string id = fmt::format("77{:08}", person);
        friends.push_back({id, RandomNameManager::GetInstance().GetNickname(id), now, now * 5 / 2});
    }
    return friends;
}

// A ranking's id is a date, and a digit for how far its players are.
DateTime LocalPlayers::GetFirstDay(int rankId) {
    return DateTime::From({rankId / 1000000, rankId / 10000 % 100, rankId / 100 % 100});
}

std::vector<RankField> LocalPlayers::ListRivals(int rankId, float daily) {
    constexpr int earnest = 10, least = 3; // so many always have so much: a prize takes more than a star or two
    const DateTime first = GetFirstDay(rankId), last = GetLastTournamentDay(first), now = DateTime::Now();
    // Strong and weak rivals take turns, so that nobody is lucky or unlucky for long.
    const double turn = double(first.seconds / DateTime::Day) * 0.618033988749895;
    const float field = 0.78f + 0.65f * float(turn - std::floor(turn));
    std::vector<RankField> rivals;
    for (int person = 0; person < localPeople; ++person) {
        Random random(std::uint64_t(rankId) * localPeople + std::uint64_t(person));
        float score = 0;
        for (DateTime day = first; day <= last; day = day.AddDays(1)) {
            const float hours = float(now - day) / 3600 - random.Range(7.0f, 20.0f); // since he began to play
            const float share = std::clamp(hours / random.Range(0.5f, 3.5f), 0.0f, 1.0f);
            const float stars = daily * field * GetDiligence(person) * random.Range(0.75f, 1.25f);
            const bool hasTime = random.Range(0.0f, 1.0f) < 0.25f + GetDiligence(person);
            score += hasTime ? std::round(stars * share) : 0;
        }
        rivals.push_back(
            {fmt::format("{:032x}", random.GetState()), "", std::max(int(score), person < earnest ? least : 0), 0});
    }
    return rivals;
}
