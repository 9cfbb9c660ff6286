// Each of the other games has its own folder, names and order of fields.
#include "game/editor/tools/LevelConvert.h"

#include "engine/base/ByteBuffer.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/widgets/Label.h"
#include "game/board/level/GuideInfo.h"
#include "game/board/level/LevelFile.h"
#include "game/board/records/ItemKinds.h"
#include "game/editor/LevelFolder.h"

#include <algorithm>
#include <functional>

namespace {

using Cells = std::vector<LevelFileCell>;

constexpr std::size_t mostTargets = 4;

// Writes cells without what covers them in later games: that follows in lists of its own.
void WriteShortCells(ByteBuffer& buffer, const Cells& cells) {
    buffer.WriteInt(int(cells.size()));
    for (const LevelFileCell& cell : cells) {
        buffer.WriteInt(cell.mX);
        buffer.WriteInt(cell.mY);
        for (const std::uint8_t value : {cell.mOnBoard, cell.mBubble, cell.mCage}) buffer.WriteByte(value);
        buffer.WriteInt(cell.mItemType);
        for (const std::uint8_t value : {cell.mColor, cell.mLevel, cell.mSize, cell.mDir, cell.mOpenStatus, cell.mTimer,
                                         cell.mRocketType, cell.mTeleportId})
            buffer.WriteByte(value);
    }
}

void WriteNumbersAndCovers(ByteBuffer& buffer, const LevelFile& level) {
    for (const int number : {level.mMoveLimit, level.mStarScore1, level.mStarScore2, level.mStarScore3,
                             level.mEarlyDropMoves, level.mReserved})
        buffer.WriteInt(number);
    const int count = int(level.mCells.size());
    buffer.WriteInt(count);
    for (const LevelFileCell& cell : level.mCells) buffer.WriteByte(cell.mChains);
    buffer.WriteInt(count);
    for (const LevelFileCell& cell : level.mCells) buffer.WriteInt(cell.mGrass);
    buffer.WriteInt(count);
    for (const LevelFileCell& cell : level.mCells) buffer.WriteInt(cell.mChainNet);
}

std::string Finish(const ByteBuffer& buffer) { return buffer.HasFailed() ? "" : buffer.ToBytes(); }

std::string WriteVkr(const LevelFile& level) {
    ByteBuffer buffer;
    buffer.Allocate(ByteBuffer::LargestFile);
    WriteShortCells(buffer, level.mCells);
    buffer.WriteString(WriteGoalText(level.mTargets));
    buffer.WriteString(WriteDropText(level.mDrops));
    WriteNumbersAndCovers(buffer, level);
    return Finish(buffer);
}

std::string WriteWq(const LevelFile& level) {
    ByteBuffer buffer;
    buffer.Allocate(ByteBuffer::LargestFile);
    buffer.WriteString(WriteGoalText(level.mTargets));
    WriteShortCells(buffer, level.mCells);
    buffer.WriteString(WriteDropText(level.mDrops));
    WriteNumbersAndCovers(buffer, level);
    return Finish(buffer);
}

std::string Prefix(std::string_view text, const std::string& bytes) {
    ByteBuffer buffer;
    buffer.Allocate(ByteBuffer::LargestFile);
    buffer.WriteString(text);
    if (bytes.empty() || buffer.ToBytes().size() + bytes.size() > ByteBuffer::LargestFile) return "";
    return buffer.ToBytes() + bytes;
}

void SplitBears(LevelFile& level) {
    const int bigBears = int(std::ranges::count_if(level.mCells, [](const LevelFileCell& cell) {
        return cell.GetItemType() == EItemType::bear && cell.mSize == 2;
    }));
    std::vector<LevelTarget>& targets = level.mTargets;
    if (bigBears > 0) {
        for (LevelTarget& target : targets)
            if (target.mItemType == EItemType::bear) target.mRequired = std::max(0, target.mRequired - bigBears);
        LevelTarget bigDogs;
        bigDogs.mItemType = EItemType::bigDog;
        bigDogs.mRequired = bigBears;
        targets.push_back(bigDogs);
    }
    if (targets.size() <= mostTargets) return;
    const auto empty = std::ranges::find_if(targets, [](const LevelTarget& target) {
        return target.mItemType == EItemType::none || target.mRequired <= 0;
    });
    if (empty != targets.end()) targets.erase(empty);
}

std::string WriteWanderlore(LevelFile level, std::string& fault) {
    SplitBears(level);
    if (level.mTargets.size() > mostTargets) fault = fmt::format("游戏目标数量：{}", level.mTargets.size());
    return Prefix("wanderlore", WriteLevelFile(level));
}

// The other game reads with the same two values.
constexpr unsigned char OffsetValue = 37;
constexpr std::string_view alphabet = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_";

std::string Veil(std::string bytes) {
    for (char& byte : bytes) byte = char(static_cast<unsigned char>(byte) + OffsetValue);
    return bytes;
}

std::string WriteZpx(const std::string& bytes) {
    std::string prefix;
    for (int letters = LookRandom().Range(5, 25); letters > 0; --letters)
        prefix += alphabet[std::size_t(LookRandom().Range(0, int(alphabet.size())))];
    return Veil(Prefix(prefix, bytes));
}

using Rename = std::pair<std::string_view, std::string_view>;
using Write = std::function<std::string(const std::string& bytes, std::string& fault)>;

Conversion Convert(std::string_view kind, const char* folder, Rename rename, const Write& write) {
    const auto files = LevelFolder::List(kind);
    Conversion done{int(files.size()), {}};
    LogInfo("{0}转换，{0}数量：{1}", kind == LevelFiles::guidePrefix ? "引导文件" : "关卡文件", done.listed);
    for (const std::filesystem::path& file : files) {
        const std::string name = file.stem();
        const std::optional<std::string> bytes = ReadFile(LevelFolder::GetPath(name));
        if (!bytes) continue; // what lies only in a folder below is no level
        std::string fault;
        const std::string converted = write(*bytes, fault);
        if (converted.empty() && fault.empty()) fault = "it is too large";
        if (!converted.empty() && !fault.empty())
            LogError("{} {}", std::exchange(fault, ""), name); // it is written all the same
        const std::string target = fmt::format("{}/{}.bytes", folder, Replace(name, rename.first, rename.second));
        if (!converted.empty() && !WriteFile(LevelFolder::GetProjectPath(target), converted))
            fault = "it can't be written";
        if (!fault.empty()) done.faults.push_back(name + ": " + fault);
    }
    return done;
}

Conversion ConvertLevels(const char* folder, Rename rename, std::string (*write)(LevelFile, std::string& fault)) {
    return Convert(LevelFiles::levelPrefix, folder, rename, [write](const std::string& bytes, std::string& fault) {
        std::optional<LevelFile> level = ReadLevelFile(bytes, fault, GoalLines::All);
        if (!level) return std::string();
        for (LevelFileCell& cell : level->mCells) ReplaceFormerKind(cell);
        return write(*std::move(level), fault);
    });
}

} // namespace

Conversion LevelConvertToVkr() {
    return ConvertLevels("to_vkr", {"qv_", ""}, [](LevelFile level, std::string&) { return WriteVkr(level); });
}
Conversion LevelConvertToWq() {
    return ConvertLevels("to_wq", {"qv", "wq"}, [](LevelFile level, std::string&) { return WriteWq(level); });
}
Conversion LevelConvertToWanderlore() { return ConvertLevels("to_wanderlore", {"qv", "wanderlore"}, &WriteWanderlore); }

Conversion LevelConvertToZpx() {
    return Convert(LevelFiles::levelPrefix, "to_zpx", {"qv", "zpx"}, [](const std::string& bytes, std::string& fault) {
        return ReadLevelFile(bytes, fault) ? WriteZpx(bytes) : "";
    });
}
Conversion GuideConvertToZpx() {
    return Convert(LevelFiles::guidePrefix, "to_zpx", {"guide", "zpxguide"},
                   [](const std::string& bytes, std::string& fault) {
                       if (!ReadGuideFile(bytes)) fault = "the file is damaged";
                       return fault.empty() ? Veil(bytes) : "";
                   });
}
