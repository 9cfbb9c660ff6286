// Which small games wait for the player, and what they pay.
#include "game/minigames/SmallGameManager.h"

#include "tests/app/AppTest.h"

// Follows the lists of waiting and finished games, which the manager keeps in the store as numbers
// with a comma after each, while levels are reached and games are won.
struct SmallGameManagerTest : AppTest {
    SmallGameManager& games = SmallGameManager::GetInstance();

    // Hides the Reach of the base, because the manager learns of a new level only when it is told
    // to update.
    void Reach(int level) {
        AppTest::Reach(level);
        games.UpdateUnlocked();
    }
    std::string GetStored(const char* list) const {
        return Store::Get().GetString(std::string("qv_Key") + list + "_SmallGameManager");
    }
};

TEST_F(SmallGameManagerTest, GamesWaitUntilTheyAreWon) {
    games.Init();
    EXPECT_EQ(games.GetFirstUndone(), -1);
    EXPECT_TRUE(Store::Get().Has("qv_KeyUnDone_SmallGameManager"));
    Reach(3);
    // Reaching the same level twice must not enter game 0 twice.
    Reach(3);
    EXPECT_EQ(GetStored("UnDone"), "0,");
    EXPECT_TRUE(games.IsUnlockedAtLevel(3));
    EXPECT_FALSE(games.IsUnlockedAtLevel(4));
    Reach(40);
    EXPECT_EQ(GetStored("UnDone"), "0,1,2,3,");

    const int coins = player.Gold;
    games.mCurrentId = 2;
    games.FinishCurrent();
    games.FinishCurrent(); // shown again, it pays nothing
    EXPECT_EQ(player.Gold, coins + 50);
    EXPECT_EQ(GetStored("UnDone"), "0,1,3,");
    EXPECT_EQ(GetStored("HasDone"), "2,");
    games.Init(); // the next start
    EXPECT_EQ(games.GetLastUndone(), 3);
    EXPECT_FALSE(games.IsUnlockedAtLevel(25));
}

TEST_F(SmallGameManagerTest, DamagedListsAreReadAsFarAsPossible) {
    // The empty part and the letter are dropped, and the numbers around them survive.
    Store::Get().SetString("qv_KeyUnDone_SmallGameManager", "1,,x,3");
    games.Init();
    EXPECT_EQ(GetStored("UnDone"), "1,3,");
}
