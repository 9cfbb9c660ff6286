// Whole runs of the real game by scripts, with the seed that they name; each begins as a new player.
#include <gtest/gtest.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <future>
#include <map>
#include <semaphore>
#include <thread>

namespace fs = std::filesystem;

// Plays one script. Gives what the game has said when it ended early, and otherwise nothing.
static std::string Play(const std::string& run, const char* order = "") {
    const fs::path game = fs::read_symlink("/proc/self/exe").parent_path() / "tileblast";
    const fs::path data = fs::path(testing::TempDir()) / (run + std::to_string(getpid()));
    const std::string log = data.string() + ".log";
    // Graphics drivers keep some memory to the end; that is no leak of the game.
    const std::string command = "ASAN_OPTIONS=detect_leaks=0 " + game.string() + order + " --offscreen --data " +
                                data.string() + " --drive tests/runs/" + run + ".txt > " + log + " 2>&1";
    std::ostringstream said;
    if (std::system(command.c_str()) != 0) said << "ended early: " << std::ifstream(log).rdbuf();
    fs::remove_all(data);
    fs::remove(log);
    return said.str().substr(said.str().size() - std::min<std::size_t>(said.str().size(), 1000));
}

// The scripts are played side by side, one on each processor.
class Runs : public testing::TestWithParam<const char*> {
protected:
    static void SetUpTestSuite() {
        static std::counting_semaphore processors(std::ptrdiff_t(std::max(std::thread::hardware_concurrency(), 1u)));
        const testing::TestSuite& all = *testing::UnitTest::GetInstance()->current_test_suite();
        for (int i = 0; i < all.total_test_count(); ++i) {
            const std::string name = all.GetTestInfo(i)->name(), run = name.substr(name.find('/') + 1);
            if (!all.GetTestInfo(i)->should_run()) continue;
            played[run] = std::async(std::launch::async, [run] {
                processors.acquire();
                const std::string fault = Play(run);
                processors.release();
                return fault;
            });
        }
    }
    static inline std::map<std::string, std::future<std::string>> played;
};

TEST_P(Runs, GoAsWritten) { EXPECT_EQ(played[GetParam()].get(), ""); }

INSTANTIATE_TEST_SUITE_P(Game, Runs,
                         testing::Values("texts", "first_levels", "lost_level", "left_level", "small_games_won",
                                         "small_games_lost", "small_games_left", "small_game_unlocked", "home_again",
                                         "gold_level", "daily_gifts", "events", "series_levels", "snowman", "shop",
                                         "jigsaw", "tournament", "random_player"),
                         [](const auto& run) { return std::string(run.param); });

TEST(LevelEditor, LeadsFromTheFirstCellToTheGame) { EXPECT_EQ(Play("level_editor", " --editor"), ""); }

TEST(RandomPlayer, FindsThatTapsAreBlocked) {
    EXPECT_NE(Play("blocked_taps").find("nobody takes taps in"), std::string::npos);
}

TEST(Scripts, EndAtAButtonThatAWindowCovers) {
    EXPECT_NE(Play("covered_button").find("ShopWindow lies over Level 9"), std::string::npos);
}
