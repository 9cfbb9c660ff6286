// The real program, driven by scripts without a display.
#include "engine/base/File.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;

class DriverTest : public testing::Test {
protected:
    ~DriverTest() override { fs::remove_all(folder); }

    // Each run has a folder of its own, so they may go on side by side.
    std::FILE* Start(const std::string& run, const std::string& script) {
        fs::create_directories(folder / run);
        std::ofstream(folder / run / "script") << script;
        const std::string command = "cd " + (folder / run).string() +
                                    " && ASAN_OPTIONS=detect_leaks=0 " + // of the graphics driver
                                    (fs::read_symlink("/proc/self/exe").parent_path() / "tileblast").string() +
                                    " --offscreen --data data --drive script 2>&1";
        return popen(command.c_str(), "r");
    }
    // Gives all that it prints; its exit status comes last.
    static std::string Finish(std::FILE* program) {
        std::string printed;
        for (int c; (c = std::fgetc(program)) != EOF;) printed += char(c);
        return printed + std::to_string(WEXITSTATUS(pclose(program)));
    }
    std::string Read(const char* name) { return ReadFile(folder / name).value_or(""); }

    const fs::path folder = fs::temp_directory_path() / ("driver-test-" + std::to_string(getpid()));
};

TEST_F(DriverTest, TakesTheSamePictureEveryTime) {
    const std::string script = "size 450 600\nclock 2026-01-02 10:00:00\nseed 7\nwait 1\ntree\nshot 1.png";
    std::FILE* const programs[] = {Start("first", script), Start("second", script)};
    for (std::FILE* const program : programs) {
        const std::string printed = Finish(program);
        EXPECT_NE(printed.find("root at 480 640, 960 x 1280\n"), std::string::npos) << printed; // three to four
        EXPECT_EQ(printed.back(), '0');
    }
    const std::string picture = Read("first/1.png");
    EXPECT_FALSE(picture.empty());
    EXPECT_EQ(picture, Read("second/1.png"));
}

TEST_F(DriverTest, EndsAtTheFirstFaultyLine) {
    const struct {
        const char *script, *fault;
    } cases[] = {
        {"# begins well\nwait 0.1\njump", "line 3: there is no command jump\n1"},
        {"tap 5", "line 1: it is tap X Y\n1"},
        {"tap 5 high", "line 1: Y has to be a number\n1"},
        {"clock noon", "line 1: the time is written \"2026-01-02 10:00:00\"\n1"},
        {"shot nowhere/1.png", "line 1: there is no picture\n1"},
    };
    std::vector<std::FILE*> programs;
    for (const auto& [script, fault] : cases) programs.push_back(Start(std::to_string(programs.size()), script));
    for (std::size_t i = 0; i < programs.size(); ++i) {
        const std::string printed = Finish(programs[i]);
        EXPECT_TRUE(printed.ends_with(cases[i].fault)) << printed;
    }
}
