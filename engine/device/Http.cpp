#include "engine/device/Http.h"

#include <curl/curl.h>

#include <algorithm>
#include <ctime>

struct Http::Transfer {
    Transfer(CURLM* all, OnAnswer toCall) : multi(all), onAnswer(std::move(toCall)) {}
    ~Transfer() {
        curl_multi_remove_handle(multi, easy);
        curl_easy_cleanup(easy);
    }
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

    CURLM* const multi;
    CURL* const easy = curl_easy_init();
    OnAnswer onAnswer;
    HttpAnswer answer;
    char fault[CURL_ERROR_SIZE] = "";
};

Http& Http::GetInstance() {
    static Http http;
    return http;
}

Http::Http() = default;

Http::~Http() {
    mTransfers.clear();
    curl_multi_cleanup(mCurl);
}

static std::string Encode(const std::string& text) {
    const std::unique_ptr<char, void (*)(void*)> encoded(curl_easy_escape(nullptr, text.data(), int(text.size())),
                                                         &curl_free);
    return encoded.get();
}

Http::Request Http::Post(const std::string& address, const Form& form, OnAnswer onAnswer) {
    if (mServer && address.starts_with(mServedAddress)) {
        mVisits[++mLast] = {address, form, std::move(onAnswer)};
        return mLast;
    }
    std::string body;
    for (const auto& [name, value] : form) body += (body.empty() ? "" : "&") + Encode(name) + '=' + Encode(value);
    return Begin(address, &body, std::move(onAnswer));
}

Http::Request Http::Get(const std::string& address, OnAnswer onAnswer) {
    return Begin(address, nullptr, std::move(onAnswer));
}

// A packed answer counts with its unpacked length. Taking less than there is ends the transfer.
static std::size_t Receive(char* bytes, std::size_t, std::size_t count, std::string* body) {
    if (body->size() + count > Http::MostBytes) return 0;
    body->append(bytes, count);
    return count;
}

Http::Request Http::Begin(const std::string& address, const std::string* body, OnAnswer onAnswer) {
    if (!mCurl) {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        mCurl = curl_multi_init();
    }
    const Request request = ++mLast;
    Transfer& transfer = *(mTransfers[request] = std::make_unique<Transfer>(mCurl, std::move(onAnswer)));
    CURL* const easy = transfer.easy;
    curl_easy_setopt(easy, CURLOPT_URL, address.c_str());
    curl_easy_setopt(easy, CURLOPT_PRIVATE, std::intptr_t(request));
    if (body) curl_easy_setopt(easy, CURLOPT_COPYPOSTFIELDS, body->c_str()); // encoded, so it holds no zeros
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, &Receive);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, &transfer.answer.body);
    curl_easy_setopt(easy, CURLOPT_ERRORBUFFER, transfer.fault);
    curl_easy_setopt(easy, CURLOPT_FAILONERROR, 1L);
    curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L); // pictures lie elsewhere than they are asked for
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
    if (address.starts_with("https:")) curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "https");
    curl_easy_setopt(easy, CURLOPT_ACCEPT_ENCODING, "");
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(easy, CURLOPT_QUICK_EXIT, 1L); // cancelling doesn't wait for a name to be looked up
    curl_easy_setopt(easy, CURLOPT_CONNECTTIMEOUT, long(mPatience));
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_TIME, long(mPatience));
    curl_easy_setopt(easy, CURLOPT_TIMEOUT, 10L * mPatience); // a byte now and then is no answer either
    curl_multi_add_handle(mCurl, easy);
    return request;
}

void Http::Cancel(Request request) {
    mTransfers.erase(request);
    mVisits.erase(request);
}

bool Http::Resume(Request request) {
    const auto visit = mVisits.find(request);
    const auto transfer = mTransfers.find(request);
    long sent = visit == mVisits.end() ? 0 : visit->second.ticks;
    if (transfer != mTransfers.end()) {
        CURL* const easy = transfer->second->easy;
        curl_easy_getinfo(easy, CURLINFO_REQUEST_SIZE, &sent);
        curl_easy_setopt(easy, CURLOPT_TIMEOUT, 0L);
        curl_easy_setopt(easy, CURLOPT_LOW_SPEED_TIME, 0L);
    }
    if (sent == 0) Cancel(request);
    return sent != 0;
}

void Http::Serve(std::string address, Server server) {
    mVisits.clear();
    mServedAddress = server ? std::move(address) : "";
    mServer = std::move(server);
}

static std::optional<DateTime> GetDate(CURL* easy) {
    curl_header* date = nullptr;
    if (curl_easy_header(easy, "Date", 0, CURLH_HEADER, -1, &date) != CURLHE_OK) return {};
    const std::time_t seconds = curl_getdate(date->value, nullptr);
    return seconds < 0 ? std::nullopt : std::optional(DateTime::FromUnix(seconds));
}

void Http::DeliverVisits() {
    std::vector<Request> answered;
    for (auto& [request, visit] : mVisits) {
        if (visit.ticks == 0) {
            Reply reply = mServer(visit.address, visit.form);
            visit.answer = std::move(reply.answer);
            visit.ticks = std::max(1, int(reply.seconds * 60));
        } else if (--visit.ticks == 0) {
            answered.push_back(request);
        }
    }
    for (const Request request : answered) {
        const auto visit = mVisits.extract(request); // callers may begin and cancel
        if (visit) visit.mapped().onAnswer(visit.mapped().answer);
    }
}

void Http::Deliver() {
    DeliverVisits();
    if (mTransfers.empty()) return;
    int running = 0, waiting = 0;
    curl_multi_perform(mCurl, &running);
    while (const CURLMsg* message = curl_multi_info_read(mCurl, &waiting)) {
        std::intptr_t request = 0;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &request);
        const CURLcode result = message->data.result;
        const auto transfer = std::move(mTransfers.extract(Request(request)).mapped()); // callers may begin and cancel
        if (result == CURLE_WRITE_ERROR) transfer->answer.error = "the answer is longer than anybody should send";
        else if (result != CURLE_OK)
            transfer->answer.error = *transfer->fault ? transfer->fault : curl_easy_strerror(result);
        transfer->answer.sentAt = GetDate(transfer->easy);
        transfer->onAnswer(transfer->answer);
    }
}
