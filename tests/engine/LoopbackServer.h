// A small server on this machine, for tests that send real requests.
#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <functional>
#include <string>
#include <thread>
#include <vector>

class LoopbackServer {
public:
    // Gives all that goes back for a request, head and body; nothing closes the connection, and `hang` leaves it open.
    // Called on the server's thread.
    using Answer = std::function<std::string(const std::string& request)>;
    static inline const std::string hang = "hang";

    explicit LoopbackServer(Answer answer) : mAnswer(std::move(answer)) {
        sockaddr_in any{AF_INET, 0, {htonl(INADDR_LOOPBACK)}, {}};
        socklen_t size = sizeof any;
        bind(mSocket, reinterpret_cast<sockaddr*>(&any), size);
        listen(mSocket, 100);
        getsockname(mSocket, reinterpret_cast<sockaddr*>(&any), &size);
        address = "http://127.0.0.1:" + std::to_string(ntohs(any.sin_port));
        mThread = std::thread([this] { Serve(); });
    }
    ~LoopbackServer() {
        shutdown(mSocket, SHUT_RDWR); // wakes the thread
        mThread.join();
        close(mSocket);
        for (const int hanging : mHanging) close(hanging);
    }

    static std::string Ok(const std::string& body) { return "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + body; }
    static std::string GetBody(const std::string& message) {
        return message.substr(std::min(message.size(), message.find("\r\n\r\n") + 4));
    }

    std::string address;

private:
    void Serve() {
        for (int client; (client = accept(mSocket, nullptr, nullptr)) >= 0;) {
            const std::string answer = mAnswer(Receive(client));
            if (answer == hang) {
                mHanging.push_back(client);
                continue;
            }
            send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
            close(client);
        }
    }

    // The head, and as much of a body as it announces.
    static std::string Receive(int client) {
        std::string request;
        for (;;) {
            const std::size_t head = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
            if (head != request.npos &&
                (length == request.npos || request.size() >= head + 4 + std::stoul(request.substr(length + 16))))
                return request;
            char part[4096];
            const ssize_t size = recv(client, part, sizeof part, 0);
            if (size <= 0) return request;
            request.append(part, std::size_t(size));
        }
    }

    const Answer mAnswer;
    const int mSocket = socket(AF_INET, SOCK_STREAM, 0);
    std::vector<int> mHanging;
    std::thread mThread;
};
