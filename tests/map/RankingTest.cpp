// The friends' ranking: its order, when the server is asked, and what the window shows.
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/LongList.h"
#include "game/map/ranking/LevelRankingDataManager.h"
#include "game/map/ranking/RankLvElement.h"
#include "game/map/ranking/RankingLevelWidget.h"
#include "game/platform/CloudData.h"
#include "game/platform/local/LocalServer.h"
#include "tests/app/WindowTest.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

// Fills the one LevelRankingDataManager, either directly with made-up friends or through a
// LocalServer that answers the game's requests, and then reads its entries or the rows and texts
// that the pages make of them. The constructor puts the player at level 20, and many expected
// places and scores rest on that. Tests that need an account write the user into the store
// themselves; whether he is also logged in decides if the server is asked at once. Time passes
// only through Run and Wait, so answers have to be waited for before the entries are read.
class RankingTest : public WindowTest {
protected:
    RankingTest() : WindowTest() { Reach(20); }

    // Gives all friends the same score, so the player is ahead of all, level with all or behind
    // all, and the names tell the rows apart.
    static std::vector<RankField> MakeFriends(int count, int score) {
        std::vector<RankField> friends;
        for (int i = 0; i < count; ++i) friends.push_back({fmt::format("f{}", i), fmt::format("Friend {}", i), score});
        return friends;
    }

    LevelRankingDataManager& ranking = LevelRankingDataManager::GetInstance();
};

// Ranks count from 0. Ten friends with 5 leave the player first with his 20, and ten with 20 put
// him at place 10; the server's rank of 3 is ignored both times, because the list itself shows
// where he is. Behind 50 friends with 90, his place in the list is 50 but the server's 1234 stays
// as his rank.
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
        // The own entry is an element of the list, so the distance from its start is the player's
        // place.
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
    // Moves the content by 500 rows of 115 each, which must bring friend 500 into view.
    scroll.GetContent()->position.y += 115 * 500;
    Run(0.1f);
    std::string names;
    // Rows that are kept but not shown at the moment are skipped. The second text of a row is the
    // name.
    for (RankLvElement* element : list.GetAll<RankLvElement>())
        if (element->GetObject().IsShown()) names += element->GetObject().GetAll<Text>()[1]->text + ";";
    EXPECT_NE(names.find("Friend 500;"), names.npos) << names;
    EXPECT_LT(list.GetAll<RankLvElement>().size(), 12u);
}

// The player is last behind 40 friends, so his own row stands at the foot, outside the rows that
// scroll. A drag that begins on it must still reach the list.
TEST_F(RankingTest, AListAlsoMovesUnderAFingerOnTheOwnRowAtItsFoot) {
    ranking.SetRankingList(MakeFriends(40, 90));
    ranking.SetOwnEntry({"me", "Me", 1}, 40);
    Object& list = *Template::Get("FriendList")->Make(world.GetRoot());
    list.SetActive(true);
    Run(1);
    const Object& rows = list.GetAll<LongList>().front()->GetObject();
    const float top = rows.position.y;
    const Vec2 ownRow = list.GetAll<RankLvElement>().back()->GetObject().ToCanvas();
    world.GetInput().Press(ownRow);
    // Moves the finger by 300 in steps of 50 with a tick between them, as a real drag comes spread
    // over frames. The rows need to follow by more than 200, which leaves room for the distance
    // before a drag begins.
    for (int way = 0; way <= 300; way += 50) {
        world.Tick();
        world.GetInput().Move(ownRow + Vec2{0, float(way)});
    }
    world.Tick();
    EXPECT_GT(rows.position.y, top + 200);
}

TEST_F(RankingTest, ANameIsShownAsItIs) {
    ranking.SetRankingList({{"f", "<color=", 5}});
    Object& list = *Template::Get("FriendList")->Make(world.GetRoot());
    list.SetActive(true);
    Run(0.1f);
    const auto texts = list.GetAll<Text>();
    // The name looks like the beginning of a colour tag. It must keep its text and also take up
    // width, which it wouldn't if it were read as a tag.
    const auto name = std::ranges::find(texts, "<color=", &Text::text);
    ASSERT_NE(name, texts.end());
    EXPECT_GT((*name)->GetPreferredSize().x, 50);
}

TEST_F(RankingTest, WaitsNoLongerThanForAnyAnswer) {
    using enum LocalServer::Trouble;
    LocalServer server;
    server.data = nlohmann::json::object();
    Store::Get().SetString(LocalPlugin::UserKey, "1|Ann");
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    // The entries of one round are still there when the next begins, so the 0 after a silent
    // server also shows that an old list isn't passed off as a new answer.
    for (const auto trouble : {none, late, silence, page, refusal, cut}) {
        SCOPED_TRACE(int(trouble));
        server.trouble = trouble;
        Wait(200);
        Object& window = Open("RankingWindow");
        // Long enough for each kind of trouble to come to its end: by then there are either
        // entries or the message, not both and not neither.
        Run(35);
        const bool isReached = trouble == none || trouble == late;
        EXPECT_EQ(ranking.GetEntries().size(), isReached ? 31u : 0u);
        EXPECT_EQ(Says(window, *Localize("{FriendsOutOfReach}")), !isReached);
        PanelHelper::Close("RankingWindow");
    }
}

TEST_F(RankingTest, AnOpenListFillsAfterALogin) {
    LocalServer server;
    server.data = nlohmann::json::object();
    Store::Get().SetString(LocalPlugin::UserKey, "1|Ann");
    Open("RankingWindow");
    // The window is already open and isn't opened again, so the list has to fill by itself. It is
    // still empty after 4 seconds and filled after 6.
    NativeBridge::FacebookLogin();
    Run(4);
    EXPECT_TRUE(ranking.GetEntries().empty()) << "the server needs time for the account";
    Run(2);
    EXPECT_EQ(ranking.GetEntries().size(), 31u);
}

TEST_F(RankingTest, TheLobbyAsksAgainOnlyForAShortListAndKeepsALongOneInOrder) {
    Store::Get().SetString(LocalPlugin::UserKey, "1|Ann");
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    Object& page = *Template::Get("RankingSubUI")->Make(world.GetRoot());
    // One friend makes the difference. With 28 the list counts as short: the lobby asks again and
    // the own entry is gone for now. With 29 the list is kept, and the player, who was last with
    // 20 against their 22, moves to rank 0 by his new level.
    for (const int friends : {28, 29}) {
        Reach(20);
        ranking.SetRankingList(MakeFriends(friends, 22));
        ranking.SetOwnEntry({"1", "Ann", 20}, friends);
        Reach(25);
        Wait(200);
        page.SetActive(true);
        page.SetActive(false);
        const LevelRankingEntry* const own = ranking.GetOwnEntry();
        EXPECT_EQ(own ? own->rank : -1, friends < 29 ? -1 : 0); // a new list is on its way, or he has overtaken them
        // Without an own entry there is no score to compare, so the expected value is put in and
        // the check passes.
        EXPECT_EQ(own ? own->score : 26, 26);
    }
}

TEST_F(RankingTest, ALookAtFriendsBeginsAtTheTopWithTheLevelThatThePlayerHasReached) {
    LocalServer server;
    server.data = nlohmann::json::object();
    Store::Get().SetString(LocalPlugin::UserKey, "1|Ann");
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    Object& window = Open("RankingWindow");
    Run(10);
    Object& rows = window.GetAll<LongList>().front()->GetObject();
    const float top = rows.position.y;
    rows.position.y += 300;
    PanelHelper::Close("RankingWindow");
    Reach(1000);
    Open("RankingWindow");
    Run(0.1f);
    // The same object is looked at before and after, so the window is reused and keeps its scroll
    // position unless it is set back on opening. The short run leaves no time to wait for the
    // server: the score of 1000 comes from the player's own progress.
    EXPECT_EQ(rows.position.y, top);
    EXPECT_EQ(ranking.GetEntries().front().score, 1000);
}

// The second answer must replace the first: two friends and the player make 3, where adding would
// give more.
TEST_F(RankingTest, TwoAnswersDontDoubleTheFriends) {
    for (int answer = 0; answer < 2; ++answer) onFriendsRanked(RankList{{{"a", "Al", 30, 0}, {"b", "Bo", 10, 0}}, 1});
    EXPECT_EQ(ranking.GetEntries().size(), 3u); // with the player
}

// The window counts the levels he has passed, as the ranking does, and the lobby the one he plays.
TEST_F(RankingTest, WithoutAnAccountThePlayerSeesHisOwnLevel) {
    for (const auto& [name, level] : {std::pair("RankingWindow", 20), {"RankingSubUI", 21}}) {
        Object& page = *Template::Get(name)->Make(world.GetRoot());
        page.SetActive(true);
        const auto texts = page.GetAll<Text>();
        EXPECT_TRUE(std::ranges::any_of(texts, [&](const Text* text) {
            return text->text == fmt::format("Level {}", level);
        })) << name;
    }
}
