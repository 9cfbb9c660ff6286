// The game can be killed at any moment. Whatever the player has seen by then is there at the next start.
#include "tests/app/AppTest.h"

#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

namespace {

struct Seen {
    int gold, hammers, stars;
};

class KillTest : public AppTest {
protected:
    ~KillTest() override {
        Store::Get().OpenInMemory();
        std::filesystem::remove_all(folder);
    }

    Seen Look() const { return {player.Gold, player.HammerNum, ProgressManager::GetInstance().GetTotalStars()}; }

    // Wins something in every tick, and prints what the player can see after it.
    [[noreturn]] void Play(int seen) {
        Store::Get().Open(folder);
        LoadManagers();
        for (int level = Look().stars;; ++level) {
            player.Gold += 5;
            player.HammerNum += 1;
            players.SetPlayerData(player);
            ProgressManager::GetInstance().SetStars(level, 1);
            world.Tick();
            const Seen now = Look();
            if (write(seen, &now, sizeof now) < 0) _exit(1);
        }
    }

    const std::filesystem::path folder = testing::TempDir() + "kill" + std::to_string(getpid());
};

} // namespace

TEST_F(KillTest, NothingThatWasSeenGetsLost) {
    Seen last{100, 1, 0};
    for (const int ticks : {1, 7, 30}) {
        int ends[2];
        ASSERT_EQ(pipe(ends), 0);
        const pid_t game = fork();
        if (game == 0) Play(ends[1]);
        close(ends[1]);
        for (int i = 0; i < ticks; ++i) ASSERT_EQ(read(ends[0], &last, sizeof last), ssize_t(sizeof last));
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);
        while (read(ends[0], &last, sizeof last) > 0) {}
        close(ends[0]);

        ASSERT_TRUE(Store::Get().Open(folder));
        LoadManagers();
        EXPECT_GE(player.Gold, last.gold);
        EXPECT_EQ(player.Gold - 100, 5 * (player.HammerNum - 1)) << "half a tick was kept";
        EXPECT_EQ(player.HammerNum - 1, Look().stars);
        Store::Get().OpenInMemory();
    }
}
