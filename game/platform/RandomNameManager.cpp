#include "game/platform/RandomNameManager.h"

#include "engine/base/Assets.h"
#include "engine/base/ByteBuffer.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "engine/text/Font.h"

#include <algorithm>

RandomNameManager& RandomNameManager::GetInstance() {
    static RandomNameManager manager;
    return manager;
}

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

// Without hearts, flags and faces a name is still the same. Without one of its letters it wouldn't be.
static std::u32string LeaveOutSigns(std::string_view name) {
    std::u32string letters = DecodeUtf8(name);
    std::erase_if(letters, [](char32_t letter) {
        const bool isSign = (letter >= 0x2000 && letter < 0x2c00) || (letter >= 0xfe00 && letter < 0xfe10) ||
                            (letter >= 0x1f000 && letter < 0x20000);
        return isSign && !Font::Get().Has(letter);
    });
    while (letters.ends_with(U' ')) letters.pop_back();
    return letters;
}

static bool HasAll(std::u32string_view letters) {
    return !letters.empty() && std::ranges::all_of(letters, [](char32_t letter) { return Font::Get().Has(letter); });
}

bool RandomNameManager::IsReadable(std::string_view name) { return HasAll(LeaveOutSigns(name)); }

std::string RandomNameManager::GetReadableName(std::string_view name, std::string_view id) const {
    constexpr std::size_t longest = 16;
    std::u32string letters = LeaveOutSigns(name);
    if (!HasAll(letters)) return GetNickname(id);
    if (letters.size() > longest) letters.replace(longest - 1, letters.npos, U"…");
    return EncodeUtf8(letters);
}
