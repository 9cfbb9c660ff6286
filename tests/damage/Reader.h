// Whatever the game reads that others may have written or damaged: files, and what comes over the network.
//
//     static const Reader dates("date", [] { return std::vector<std::string>{"2026-01-02 10:00:00"}; },
//                               [](std::string_view bytes) { DateTime::Parse(bytes); });
//
// ./test damages the bytes a little and sees that each reader survives; ./test --damage SECONDS [READER…] searches with
// all its might, and keeps what it finds in build/fuzz/found. A small file for each fault that was mended lies in
// known/.
#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

struct Reader {
    using Examples = std::function<std::vector<std::string>()>;
    using Read = std::function<void(std::string_view bytes)>;

    Reader(const std::string& name, Examples whole, Read toSurvive)
        : examples(std::move(whole)), read(std::move(toSurvive)) {
        GetAll()[name] = this;
    }
    static std::map<std::string, const Reader*>& GetAll() {
        static std::map<std::string, const Reader*> all;
        return all;
    }

    const Examples examples; // to begin with: undamaged, and small
    const Read read;
};

// Ends the program, as a crash does.
void Demand(bool holds, const std::string& promise);

std::vector<std::string> ReadExamples(const std::filesystem::path& folder, const std::string& begin, std::size_t most);

// For readers that want a file: a folder of this process, which is the first that the game looks for assets in.
std::filesystem::path WriteAsset(const std::filesystem::path& name, std::string_view bytes);
void RemoveAssets(int process);
