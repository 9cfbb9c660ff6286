// Runs the tests, in a world of their own: a clock that only they move, and nothing on the disk. What a test logs is seen
// only when it fails or crashes.
#include "engine/base/DateTime.h"
#include "engine/base/Log.h"
#include "engine/host/Host.h"
#include "engine/scene/Template.h"
#include "game/app/levels/LevelFiles.h"
#include "tests/FreshStart.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

class LogKeeper : public testing::EmptyTestEventListener {
public:
    LogKeeper() {
        for (const int fault : {SIGSEGV, SIGABRT, SIGFPE}) std::signal(fault, &Crash);
    }

private:
    void OnTestStart(const testing::TestInfo&) override {
        sLog = std::tmpfile();
        sScreen = dup(STDERR_FILENO);
        dup2(fileno(sLog), STDERR_FILENO);
    }

    void OnTestEnd(const testing::TestInfo& test) override {
        if (test.result()->Failed()) Show();
        dup2(sScreen, STDERR_FILENO);
        close(sScreen);
        std::fclose(sLog);
        sLog = nullptr;
    }

    static void Show() { // nothing that a crashed program can't do
        char part[4096];
        lseek(fileno(sLog), 0, SEEK_SET);
        for (ssize_t size; (size = read(fileno(sLog), part, sizeof part)) > 0;)
            if (write(sScreen, part, std::size_t(size)) < 0) return;
    }

    static void Crash(int fault) {
        if (sLog) {
            const std::string_view name = testing::UnitTest::GetInstance()->current_test_info()->name();
            Show();
            if (write(sScreen, name.data(), name.size()) > 0) (void)!write(sScreen, " crashed\n", 9);
        }
        std::signal(fault, SIG_DFL);
        std::raise(fault);
    }

    static inline std::FILE* sLog = nullptr;
    static inline int sScreen = 0;
};

// No test sees what another has left behind, so their order doesn't matter. Each run has a data folder of its own.
class FreshStart : public testing::EmptyTestEventListener {
    void OnTestSuiteStart(const testing::TestSuite&) override { Template::GetAll().clear(); }
    void OnTestStart(const testing::TestInfo&) override {
        Host::GetInstance().SetDataFolder(mFolder);
        EditorModeSwitch::dataPath = mFolder / "data"; // what a designer has saved changes no test
        ForgetLastGame();
    }
    void OnTestProgramEnd(const testing::UnitTest&) override { std::filesystem::remove_all(mFolder); }

    const std::filesystem::path mFolder = testing::TempDir() + "tileblast-tests-" + std::to_string(getpid());
};

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    for (const char* name : {"LANG", "LANGUAGE"}) unsetenv(name); // the game is in English then
    DateTime::FollowTicks(DateTime::From({2026, 1, 1, 12}));
    SetLeastLogLevel(LogLevel::Warning); // as in the game: the rest would bury what has failed
    testing::UnitTest& tests = *testing::UnitTest::GetInstance();
    tests.listeners().Append(new FreshStart);
#ifndef __SANITIZE_ADDRESS__ // it reports there, too, and ends the program by itself
    tests.listeners().Append(new LogKeeper);
#endif
    const int status = RUN_ALL_TESTS();
    std::printf("%d passed, %d failed\n", tests.successful_test_count(), tests.failed_test_count());
    return status;
}
