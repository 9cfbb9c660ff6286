// The friends' ranking: its order, when the server is asked, and what the window shows.
#include "game/app/LongList.h"
#include "game/map/ranking/LevelRankingDataManager.h"
#include "game/map/ranking/RankLvElement.h"
#include "game/map/ranking/RankingLevelWidget.h"
#include "game/platform/GameInterfaceManager.h"
#include "tests/app/WindowTest.h"

#include <fmt/format.h>

class RankingTest : public WindowTest {
protected:
    RankingTest() : WindowTest() { ProgressManager::GetInstance().mCurrentLevel = 20; }

    static std::vector<FriendScore> MakeFriends(int count, int score) {
        std::vector<FriendScore> friends;
        for (int i = 0; i < count; ++i) friends.push_back({fmt::format("f{}", i), fmt::format("Friend {}", i), score});
        return friends;
    }

    LevelRankingDataManager& ranking = LevelRankingDataManager::GetInstance();
};

TEST_F(RankingTest, PutsThePlayerWhereHeBelongs) {
    const struct {
        int friends, score, serverRank, place, rank;
    } cases[] = {
        {10, 5, 3, 0, 0},         // ahead of all
        {10, 20, 3, 10, 10},      // level with them, but they came first
        {50, 90, 1234, 50, 1234}, // behind all that the server sends: it knows the place
        {51, 5, 1234, 0, 0},
    };
    for (const auto& [friends, score, serverRank, place, rank] : cases) {
        ranking.SetRankingList(MakeFriends(friends, score));
        ranking.SetOwnEntry({"me", "Me", 1}, serverRank);
        const LevelRankingEntry* const own = ranking.GetOwnEntry();
        ASSERT_TRUE(own);
        EXPECT_EQ(own - ranking.GetEntries().data(), place) << friends;
        EXPECT_EQ(own->rank, rank) << friends;
        EXPECT_EQ(own->score, 20) << "his level is known better here";
    }
}

TEST_F(RankingTest, AListHasObjectsOnlyForWhatIsInView) {
    ranking.SetRankingList(MakeFriends(1000, 5));
    Object& list = *Template::Get("FriendList")->Make(world.GetRoot());
    list.SetActive(true);
    Run(0.1f);
    ScrollView& scroll = *list.GetAll<ScrollView>().front();
    scroll.GetContent()->position.y += 112 * 500;
    Run(0.1f);
    std::string names;
    for (RankLvElement* element : list.GetAll<RankLvElement>())
        if (element->GetObject().IsShown()) names += element->GetObject().GetAll<Text>()[1]->text + ";";
    EXPECT_NE(names.find("Friend 500;"), names.npos) << names;
    EXPECT_LT(list.GetAll<RankLvElement>().size(), 12u);
}
