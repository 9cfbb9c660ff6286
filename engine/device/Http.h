// Posts to servers and downloads from them, and never holds up the game.
//
//     mRequest = Http::GetInstance().Post(address, {{"fbid", id}, {"count", "50"}}, {this, &CloudData::OnFriendsRanked});
//     Http::GetInstance().Get(address, {this, [this](const HttpAnswer& answer) { ShowPicture(answer.body); }});
//
// Any number may run at once. The answers come at the begin of a tick, in the order in which they arrive.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/DateTime.h"

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

struct HttpAnswer {
    std::string error; // why there is no answer, such as no connection or the status 404; empty when all is well
    std::string body;
    std::optional<DateTime> sentAt = {}; // by the server's clock, as local time
};

class Http {
public:
    using Form = std::vector<std::pair<std::string, std::string>>;
    using Request = int; // a number that is never used again
    using OnAnswer = Callback<const HttpAnswer&>;
    static constexpr std::size_t MostBytes = 8 << 20; // of an answer; a longer one is an error

    static Http& GetInstance();
    Http();
    ~Http();

    Request Post(const std::string& address, const Form& form, OnAnswer onAnswer);
    Request Get(const std::string& address, OnAnswer onAnswer);
    void Cancel(Request request); // its callback is never called; does nothing for one that is over
    // After a pause of the game: takes the answer, however old it is. What nobody can have got yet is cancelled instead,
    // and gives false.
    bool Resume(Request request);

    // Puts a server within the game in the place of one elsewhere. It is handed each post whose address begins with
    // this one, in the tick after it was sent, and says how many seconds of the game its answer takes. An empty
    // function removes it.
    struct Reply {
        HttpAnswer answer;
        float seconds = 0;
    };
    using Server = std::function<Reply(const std::string& address, const Form& form)>;
    void Serve(std::string address, Server server);
    const std::string& GetServedAddress() const { return mServedAddress; } // empty when there is none

    // How long requests may make no progress before they are given up. It holds for those that begin from now on.
    void SetPatience(int seconds) { mPatience = seconds; }

    void Deliver(); // called by the world

private:
    struct Transfer;
    struct Visit { // a post to the server within the game
        std::string address;
        Form form;
        OnAnswer onAnswer;
        HttpAnswer answer = {};
        int ticks = 0; // until the answer arrives; 0 until the server was asked
    };

    void DeliverVisits();
    Request Begin(const std::string& address, const std::string* body, OnAnswer onAnswer);

    void* mCurl = nullptr; // made for the first request
    std::map<Request, std::unique_ptr<Transfer>> mTransfers;
    std::map<Request, Visit> mVisits;
    std::string mServedAddress;
    Server mServer;
    Request mLast = 0;
    int mPatience = 30;
};
