// No damaged byte ends the game. Each reader runs in a process of its own, beside the others.
#include "engine/base/File.h"
#include "engine/base/Random.h"
#include "engine/picture/Pictures.h"
#include "tests/damage/Reader.h"

#include <fmt/format.h>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <ctime>

namespace fs = std::filesystem;

namespace {

// What damage often looks like: a bit, an extreme number, something that is missing or there twice.
std::string Damage(std::string bytes, Random& random) {
    static constexpr const char* numbers[] = {"2147483647", "-2147483648", "99999999999", "-1", "0", "1e300", ""};
    for (int changes = random.Range(1, 4); changes > 0 && !bytes.empty(); --changes) {
        const auto place = std::size_t(random.Range(0, int(bytes.size())));
        const auto length = std::size_t(random.Range(1, 20));
        switch (random.Range(0, 6)) {
            case 0: bytes[place] = char(bytes[place] ^ 1 << random.Range(0, 8)); break;
            case 1: bytes.replace(place, std::size_t(random.Range(1, 5)), 4, char(random.Range(0, 2) * 0xFF)); break;
            case 2: bytes.erase(place, length); break;
            case 3: bytes.insert(place, bytes.substr(place, length)); break;
            case 4: bytes.resize(place); break;
            case 5: // a number in a text
                if (const std::size_t digit = bytes.find_first_of("0123456789", place); digit != bytes.npos)
                    bytes.replace(digit, 1, numbers[random.Range(0, int(std::size(numbers)))]);
        }
    }
    return bytes;
}

void Survive(const Reader& reader, const fs::path& known) {
    std::error_code none;
    for (const auto& file : fs::directory_iterator(known, none)) {
        fmt::print(stderr, "\n--- {}\n", file.path().string());
        reader.read(ReadFile(file).value());
    }
    const std::vector<std::string> examples = reader.examples();
    Demand(!examples.empty(), "there is something to damage");
    for (const std::string& example : examples) {
        fmt::print(stderr, "\n--- {}\n", example.substr(0, 1000));
        reader.read(example);
    }
    for (int seed = 0; seed < 50 || std::clock() < CLOCKS_PER_SEC / 4; ++seed) {
        fmt::print(stderr, "\n--- seed {}\n", seed);
        Random random{std::uint64_t(seed)};
        reader.read(Damage(examples[std::size_t(seed) % examples.size()], random));
    }
}

// Its process, and what that says.
struct Child {
    Child(const std::string& name, const Reader& reader) : log(std::tmpfile()), process(fork()) {
        if (process != 0) return;
        for (const int fault : {SIGSEGV, SIGABRT, SIGFPE}) std::signal(fault, SIG_DFL);
        dup2(fileno(log), STDERR_FILENO);
        alarm(100);
        Survive(reader, fs::path("tests/damage/known") / name);
        _exit(0);
    }
    bool Wait() const {
        int status = 0;
        waitpid(process, &status, 0);
        RemoveAssets(process);
        return status == 0;
    }
    std::string GetLastWords() const {
        std::string words(100000, 0);
        std::fseek(log, 0, SEEK_SET);
        std::string all;
        while (const std::size_t read = std::fread(words.data(), 1, words.size(), log)) all.append(words, 0, read);
        const std::size_t last = all.rfind("\n---");
        return all.substr(last == all.npos ? 0 : last, 4000);
    }

    std::FILE* const log;
    const pid_t process;
};

} // namespace

TEST(Damage, EndsNoReader) {
    Pictures::GetInstance().Reload(); // ends threads that load some: they wouldn't follow into the processes
    std::map<std::string, Child> runs;
    for (const auto& [name, reader] : Reader::GetAll()) runs.try_emplace(name, name, *reader);
    for (const auto& [name, run] : runs) EXPECT_TRUE(run.Wait()) << name << run.GetLastWords();
}
