// Real requests to a small server of our own.
#include "engine/device/Http.h"

#include "engine/scene/World.h"

#include "tests/engine/LoopbackServer.h"

#include <gtest/gtest.h>

#include <atomic>

static std::atomic<bool> isLateAsked;

// Repeats what was asked, but finds no "GET /missing", never gets to "GET /never", and knows no end at "GET /endless".
static std::string Echo(const std::string& request) {
    if (request.starts_with("GET /never")) return LoopbackServer::hang;
    if (request.starts_with("GET /endless")) return LoopbackServer::Ok(std::string(2 * Http::MostBytes, ' '));
    if (request.starts_with("GET /late")) {
        isLateAsked = true;
        usleep(300000);
        return LoopbackServer::Ok("");
    }
    if (request.starts_with("GET /dated"))
        return "HTTP/1.1 200 OK\r\nConnection: close\r\nDate: Fri, 01 Jan 2027 12:00:00 GMT\r\n\r\n";
    if (request.starts_with("GET /missing")) return "HTTP/1.1 404 Not Found\r\nConnection: close\r\n\r\n";
    return LoopbackServer::Ok(request.substr(0, request.find(" HTTP")) + ' ' + LoopbackServer::GetBody(request));
}

class HttpTest : public testing::Test {
protected:
    Http::OnAnswer Note() {
        return {&owner, [this](const HttpAnswer& answer) {
                    (answer.error.empty() ? bodies : errors).push_back(answer.error + answer.body);
                }};
    }
    void WaitFor(std::size_t answers) {
        for (int ms = 0; ms < 10000 && bodies.size() + errors.size() < answers; ++ms) {
            http.Deliver();
            usleep(1000);
        }
    }

    LoopbackServer server{Echo};
    World world;
    Component& owner = world.GetRoot().AddChild("owner").Add<Component>();
    Http http;
    std::vector<std::string> bodies, errors;
};

TEST_F(HttpTest, PostsFormsAndDownloads) {
    http.Post(server.address + "/rank", {{"name", "Zoë & Co"}, {"count", "50"}}, Note());
    WaitFor(1);
    http.Get(server.address + "/picture", Note());
    WaitFor(2);
    EXPECT_EQ(bodies, std::vector<std::string>({"POST /rank name=Zo%C3%AB%20%26%20Co&count=50", "GET /picture "}));
}

TEST_F(HttpTest, AServerWithinTheGameKeepsItsTime) {
    http.Serve("http://here", [](const std::string& address, const Http::Form& form) {
        return Http::Reply{{"", address.substr(11) + form[0].second}, form[0].second == "slow" ? 0.1f : 0};
    });
    http.Post("http://here/a", {{"pace", "slow"}}, Note());
    http.Post("http://here/b", {{"pace", "quick"}}, Note());
    http.Cancel(http.Post("http://here/c", {{"pace", "quick"}}, Note()));
    const auto deliver = [this](int ticks) {
        while (ticks-- > 0) http.Deliver();
    };
    deliver(1);
    EXPECT_TRUE(bodies.empty()) << "no answer comes in the tick that asks";
    deliver(5);
    EXPECT_EQ(bodies, std::vector<std::string>({"/bquick"}));
    deliver(2);
    EXPECT_EQ(bodies, std::vector<std::string>({"/bquick", "/aslow"}));
}

TEST_F(HttpTest, OneThatHangsHoldsUpNobodyAndIsGivenUp) {
    http.SetPatience(1);
    http.Get(server.address + "/never", Note());
    http.Get(server.address + "/quick", Note());
    WaitFor(1);
    EXPECT_EQ(bodies.size(), 1u);
    WaitFor(2);
    EXPECT_EQ(errors.size(), 1u);
}

TEST_F(HttpTest, HearsWhatCameDuringAPauseThatWasLongerThanItsPatience) {
    isLateAsked = false;
    http.SetPatience(1);
    EXPECT_FALSE(http.Resume(http.Get(server.address + "/unsent", Note())));
    const Http::Request request = http.Get(server.address + "/late", Note());
    while (!isLateAsked) {
        http.Deliver();
        usleep(1000);
    }
    usleep(1500000);
    EXPECT_TRUE(http.Resume(request));
    http.Deliver();
    EXPECT_EQ(bodies, std::vector<std::string>{""});
}

TEST_F(HttpTest, ReportsWhatFails) {
    for (const std::string& address :
         {server.address + "/missing", server.address + "/endless", std::string("http://127.0.0.1:1"),
          std::string("file:///etc/passwd"), std::string("no address")})
        http.Get(address, Note());
    WaitFor(5);
    EXPECT_EQ(errors.size(), 5u);
    EXPECT_TRUE(bodies.empty());
}

TEST_F(HttpTest, TellsTheTimeOfTheServer) {
    std::vector<std::optional<DateTime>> times;
    for (const char* path : {"/dated", "/undated"}) {
        http.Get(server.address + path, {&owner, [&](const HttpAnswer& answer) {
                                             times.push_back(answer.sentAt);
                                             bodies.push_back(answer.body);
                                         }});
        WaitFor(times.size() + 1);
    }
    EXPECT_EQ(times, (std::vector<std::optional<DateTime>>{DateTime::FromUnix(1798804800), {}}));
}

TEST_F(HttpTest, IsSilentWhenCancelledOrWhenNobodyListensAnyMore) {
    http.Cancel(http.Get(server.address + "/cancelled", Note()));
    Component& mortal = world.GetRoot().AddChild("mortal").Add<Component>();
    http.Get(server.address + "/dead", {&mortal, [this] { bodies.push_back("a ghost"); }});
    mortal.GetObject().Destroy();
    http.Get(server.address + "/last", Note());
    WaitFor(1);
    EXPECT_EQ(bodies, std::vector<std::string>{"GET /last "});
}
