// Real requests to a small server of our own.
#include "engine/Http.h"

#include "engine/World.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <thread>

// Answers each request with what was asked, except "GET /missing", and "GET /never" which it leaves hanging.
class EchoServer {
public:
    EchoServer() {
        sockaddr_in any{AF_INET, 0, {htonl(INADDR_LOOPBACK)}, {}};
        socklen_t size = sizeof any;
        bind(mSocket, reinterpret_cast<sockaddr*>(&any), size);
        listen(mSocket, 10);
        getsockname(mSocket, reinterpret_cast<sockaddr*>(&any), &size);
        address = "http://127.0.0.1:" + std::to_string(ntohs(any.sin_port));
        mThread = std::thread([this] { Serve(); });
    }
    ~EchoServer() {
        shutdown(mSocket, SHUT_RDWR); // wakes the thread
        mThread.join();
        close(mSocket);
        for (const int hanging : mHanging) close(hanging);
    }

    std::string address;

private:
    void Serve() {
        for (int client; (client = accept(mSocket, nullptr, nullptr)) >= 0;) {
            std::string asked(10000, '\0');
            asked.resize(std::size_t(std::max<ssize_t>(0, recv(client, asked.data(), asked.size(), 0))));
            if (asked.starts_with("GET /never")) {
                mHanging.push_back(client);
                continue;
            }
            const std::string status = asked.starts_with("GET /missing") ? "404 Not Found" : "200 OK";
            const std::string line = asked.substr(0, asked.find(" HTTP")),
                              body = asked.substr(asked.find("\r\n\r\n") + 4);
            const std::string answer = "HTTP/1.1 " + status + "\r\nConnection: close\r\n\r\n" + line + ' ' + body;
            send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
            close(client);
        }
    }

    const int mSocket = socket(AF_INET, SOCK_STREAM, 0);
    std::vector<int> mHanging;
    std::thread mThread;
};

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

    EchoServer server;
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

TEST_F(HttpTest, OneThatHangsHoldsUpNobodyAndIsGivenUp) {
    http.SetPatience(1);
    http.Get(server.address + "/never", Note());
    http.Get(server.address + "/quick", Note());
    WaitFor(1);
    EXPECT_EQ(bodies.size(), 1u);
    WaitFor(2);
    EXPECT_EQ(errors.size(), 1u);
}

TEST_F(HttpTest, ReportsWhatFails) {
    for (const std::string& address : {server.address + "/missing", std::string("http://127.0.0.1:1"),
                                       std::string("file:///etc/passwd"), std::string("no address")})
        http.Get(address, Note());
    WaitFor(4);
    EXPECT_EQ(errors.size(), 4u);
    EXPECT_TRUE(bodies.empty());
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
