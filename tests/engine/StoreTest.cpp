// Nothing that was saved is lost: not when the game is killed, and not when the disk damages the file.
#include "engine/device/Store.h"

#include "engine/base/File.h"

#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <fstream>

namespace fs = std::filesystem;

class StoreTest : public testing::Test {
protected:
    StoreTest() { fs::remove_all(folder); }
    ~StoreTest() override { fs::remove_all(folder); }

    void WriteOver(const char* file, std::size_t from, const std::string& text) {
        std::fstream(folder / file, std::ios::in | std::ios::out).seekp(std::streamoff(from)) << text;
    }

    const fs::path folder = fs::temp_directory_path() / ("store-test-" + std::to_string(getpid()));
    Store store;
};

TEST_F(StoreTest, KeepsWhatWasSetWhenATickEnds) {
    ASSERT_TRUE(store.Open(folder));
    store.SetInt("coins", -5);
    store.SetFloat("cash", 0.1f);
    store.SetString("name", "Zoë's");
    store.SetInt("gone", 1);
    store.Commit();
    store.Delete("gone");
    store.Commit();
    store.SetInt("coins", 7); // the game is killed before the tick ends

    ASSERT_TRUE(store.Open(folder));
    EXPECT_EQ(store.GetInt("coins"), -5);
    EXPECT_EQ(store.GetFloat("coins"), -5);
    EXPECT_EQ(store.GetFloat("cash"), 0.1f);
    EXPECT_EQ(store.GetString("name"), "Zoë's");
    EXPECT_EQ(store.GetInt("name", 3), 3);
    EXPECT_FALSE(store.Has("gone"));
}

TEST_F(StoreTest, RestoresTheNewestGoodCopy) {
    const auto damage = std::string(300, '#');
    const std::function<void()> faults[] = {
        [&] { WriteOver("player.db", 0, damage); },
        [&] { WriteOver("player.db", 4096, damage); },
        [&] { fs::resize_file(folder / "player.db", 0); },
        [&] { fs::remove(folder / "player.db"); },
    };
    for (int i = 0; const auto& fault : faults) {
        ASSERT_TRUE(store.Open(folder));
        EXPECT_EQ(store.GetInt("coins"), i) << "after fault " << i;
        store.SetInt("coins", ++i);
        store.SavePurchase();
        store.Commit();
        store.OpenInMemory(); // closes the file
        fault();
    }
    ASSERT_TRUE(store.Open(folder));
    EXPECT_EQ(store.GetInt("coins"), 4);

    store.OpenInMemory();
    for (const char* file : {"player.db", "player.db.copy"}) WriteOver(file, 0, damage);
    ASSERT_TRUE(store.Open(folder));
    EXPECT_FALSE(store.Has("coins"));
    EXPECT_TRUE(fs::exists(folder / "player.db.damaged"));
}

// SQLite answers each with another error, and some only when something is written.
TEST_F(StoreTest, AWrongByteInTheHeadCostsNothing) {
    for (std::size_t place = 16; place < 60; ++place) {
        ASSERT_TRUE(store.Open(folder)) << "byte " << place;
        ASSERT_EQ(store.GetInt("coins", 16), int(place)) << "byte " << place;
        store.SetInt("coins", int(place) + 1);
        store.SavePurchase();
        store.Commit();
        ASSERT_EQ(store.GetFault(), Store::Fault::None) << "byte " << place;
        store.OpenInMemory();
        const char was = ReadFile(folder / "player.db").value()[place];
        WriteOver("player.db", place, std::string(1, char(was ^ (place % 2 ? 0x80 : 0x04))));
    }
}

TEST_F(StoreTest, TellsWhyItCantSave) {
    std::ofstream(folder.string()) << "a file where the folder should be";
    EXPECT_FALSE(store.Open(folder));
    EXPECT_EQ(store.GetFault(), Store::Fault::NotWritable);
    fs::remove(folder);
    ASSERT_TRUE(store.Open(folder));
    EXPECT_EQ(store.GetFault(), Store::Fault::None);
}

TEST_F(StoreTest, WhatAFullDiskRefusesIsSavedOnceThereIsRoom) {
    ASSERT_TRUE(store.Open(folder));
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit before{};
    getrlimit(RLIMIT_FSIZE, &before);
    const rlimit full{50'000, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    store.SetString("name", std::string(100'000, 'a'));
    store.Commit();
    setrlimit(RLIMIT_FSIZE, &before);
    EXPECT_EQ(store.GetFault(), Store::Fault::NotWritable);

    store.Commit();
    EXPECT_EQ(store.GetFault(), Store::Fault::None);
    ASSERT_TRUE(store.Open(folder));
    EXPECT_EQ(store.GetString("name").size(), 100'000u);
}

TEST_F(StoreTest, ASecondGameLeavesTheDataAlone) {
    ASSERT_TRUE(store.Open(folder));
    Store second;
    WriteOver("player.db", 0, std::string(100, '#')); // not even damage gives it a right to repair anything
    EXPECT_FALSE(second.Open(folder));
    EXPECT_EQ(second.GetFault(), Store::Fault::InUse);
    EXPECT_FALSE(fs::exists(folder / "player.db.damaged"));
    store.SetInt("coins", 1);
    store.Commit();
    ASSERT_TRUE(store.Open(folder));
    EXPECT_EQ(store.GetInt("coins"), 1);
}

// A real process saves as fast as it can, tells after each commit what it has saved, and is killed at any moment.
TEST_F(StoreTest, AKilledGameLosesNoCommittedSave) {
    int last = 0;
    for (int round = 0; round < 15; ++round) {
        int ends[2];
        ASSERT_EQ(pipe(ends), 0);
        const pid_t child = fork();
        if (child == 0) {
            store.Open(folder);
            for (int i = store.GetInt("a") + 1;; ++i) {
                store.SetInt("a", i);
                store.SetInt("b", i);
                if (i % 50 == 0) store.SavePurchase();
                store.Commit();
                if (write(ends[1], &i, sizeof i) != sizeof i) _exit(1);
            }
        }
        close(ends[1]);
        for (int i = 0, said = 0; i < 20 + round * 17 && read(ends[0], &said, sizeof said) == sizeof said; ++i)
            last = said;
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        for (int said; read(ends[0], &said, sizeof said) == sizeof said;) last = said; // committed before the kill
        close(ends[0]);

        ASSERT_TRUE(store.Open(folder));
        ASSERT_GE(store.GetInt("a"), last);
        ASSERT_LE(store.GetInt("a"), last + 1);
        ASSERT_EQ(store.GetInt("a"), store.GetInt("b"));
        store.OpenInMemory();
    }
    EXPECT_GT(last, 15 * 20);
}
