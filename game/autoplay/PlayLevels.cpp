// A line of the output says: file, seed, outcome, moves, score, ticks and the hash of the board, with tabs between
// them.
#include "game/autoplay/PlayLevels.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "game/autoplay/AutoPlayer.h"
#include "game/board/level/LevelFile.h"

#include <getopt.h>

#include <charconv>
#include <string_view>

namespace {

struct Order {
    std::vector<std::string> files;
    std::uint64_t seed = 1;
    int games = 1;
    bool hasSense = false;
};

template <class Number>
bool ReadNumber(std::string_view text, Number& number) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

// Without files there is nothing to do.
std::optional<Order> ReadOrder(int argc, char** argv) {
    static constexpr option known[] = {{"levels", no_argument, nullptr, 'l'},
                                       {"seed", required_argument, nullptr, 's'},
                                       {"games", required_argument, nullptr, 'g'},
                                       {"sense", no_argument, nullptr, 't'},
                                       {}};
    Order order;
    optind = 1;
    for (int found; (found = getopt_long(argc, argv, "", known, nullptr)) != -1;) {
        if (found == '?' || (found == 's' && !ReadNumber(optarg, order.seed)) ||
            (found == 'g' && !ReadNumber(optarg, order.games)))
            return std::nullopt;
        order.hasSense |= found == 't';
    }
    order.files.assign(argv + optind, argv + argc);
    if (order.files.empty() || order.games < 1) return std::nullopt;
    return order;
}

constexpr const char* names[] = {"won", "moves", "failed", "stuck"};

} // namespace

int PlayLevels(int argc, char** argv) {
    const std::optional<Order> order = ReadOrder(argc, argv);
    if (!order) {
        fmt::print(stderr, "{}", PlayLevelsUsage);
        return 2;
    }
    SetLeastLogLevel(LogLevel::Warning);
    AutoPlayer player;
    player.hasSense = order->hasSense;
    int status = 0;
    for (const std::string& file : order->files) {
        const std::optional<std::string> bytes = ReadFile(file);
        std::string fault = "there is no such file";
        const std::optional<LevelFile> level = bytes ? ReadLevelFile(*bytes, fault) : std::nullopt;
        if (!level) {
            LogError("{}: {}", file, fault);
            fmt::print("{}\t{}\trefused\t0\t0\t0\t0\n", file, order->seed);
            status = 1;
            continue;
        }
        for (int game = 0; game < order->games; ++game) {
            const std::uint64_t seed = order->seed + std::uint64_t(game);
            const PlayedGame played = player.Play(*level, seed);
            fmt::print("{}\t{}\t{}\t{}\t{}\t{}\t{:016x}\n", file, seed, names[int(played.outcome)], played.moves,
                       played.score, played.ticks, played.hash);
            if (played.outcome != Outcome::stuck) continue;
            LogWarning("{}: {}", file, played.trouble);
            status = 1;
        }
    }
    return status;
}
