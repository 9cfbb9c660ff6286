#include "game/platform/RandomNameManager.h"

#include "engine/base/Assets.h"
#include "engine/base/ByteBuffer.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "engine/text/Font.h"
#include "game/app/Only.h"

#include <algorithm>

RandomNameManager& RandomNameManager::GetInstance() { return Only<RandomNameManager>(); }

void RandomNameManager::Init() {
    mNames.clear();
    std::optional<std::string> list = ReadFile(Assets::Find("platform/random_name_bin.bytes"));
    if (!list) return LogError("随机名称文件 random_name_bin 读取错误，严重错误！");
    ByteBuffer buffer;
    buffer.SetBytes(*std::move(list));
    int count;
    buffer.ReadInt(count);
    constexpr int most = ByteBuffer::LargestFile / 2; // each takes two bytes at least
    mNames.resize(std::size_t(std::clamp(count, 0, most)));
    for (std::string& name : mNames)
        if (!buffer.ReadString(name)) break; // what a damaged list has lost stays empty
}

std::string RandomNameManager::GetRandomName() const {
    return mNames.empty() ? "" : mNames[std::size_t(LookRandom().Range(0, int(mNames.size())))];
}

std::string RandomNameManager::GetNickname(std::string_view id) const {
    std::size_t number = 0; // neighbours get names that lie apart
    for (const char sign : id) number = number * 31 + std::size_t(sign) * 7;
    return mNames.empty() ? "" : mNames[number % mNames.size()];
}

std::string RandomNameManager::GetShownName(std::string name, std::string_view id) const {
    const std::u32string letters = DecodeUtf8(name);
    const auto isSeen = [](char32_t letter) { return letter != U' ' && Font::Get().Has(letter); };
    // Anybody can send any name, and a page of text would cover the rows of others.
    const bool isPage = letters.size() > 100 || letters.find(U'\n') != letters.npos;
    return name.empty() || (!isPage && std::ranges::any_of(letters, isSeen)) ? name : GetNickname(id);
}
