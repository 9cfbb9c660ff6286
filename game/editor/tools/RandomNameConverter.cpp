// The list begins with the number of names; then they follow.
#include "game/editor/tools/RandomNameConverter.h"

#include "engine/base/ByteBuffer.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"

std::optional<int> RandomNameConverter::ConvertNames(const std::filesystem::path& text,
                                                     const std::filesystem::path& list) {
    const std::optional<std::string> lines = ReadFile(text);
    if (!lines) {
        LogError("there is no {}", text.string());
        return std::nullopt;
    }
    std::vector<std::string_view> names = Split(*lines, "\r\n");
    std::erase(names, "");
    ByteBuffer buffer;
    buffer.Allocate(ByteBuffer::LargestFile);
    buffer.WriteInt(int(names.size()));
    for (const std::string_view name : names) buffer.WriteString(name);
    if (buffer.HasFailed() || !WriteFile(list, buffer.ToBytes())) return std::nullopt;
    return int(names.size());
}
