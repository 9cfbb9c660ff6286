// LevelCheck has the rules. The texts are Chinese, because designers read them.
#include "game/editor/tools/CheckLevelFile.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "game/app/Only.h"
#include "game/app/dialogs/InfoTipWindow.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/records/ItemKinds.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/tools/CheckGuideFile.h"
#include "game/map/entry/ZazeMapLoaded.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"

#include <algorithm>

static constexpr const char* newLine = "\r\n";

CheckLevelFile& CheckLevelFile::GetInstance() { return Only<CheckLevelFile>(); }

std::string& CheckLevelFile::Index::operator[](const std::string& key) {
    const auto [place, isNew] = mPlaces.try_emplace(key, mEntries.size());
    if (isNew) mEntries.push_back({key, ""});
    return mEntries[place->second].second;
}

bool CheckLevelFile::WriteReport(const std::string& title, const std::string& text) {
    return WriteFile(LevelFolder::GetProjectPath(title + ".txt"), "\xEF\xBB\xBF" + text);
}

bool CheckLevelFile::RunCheck() {
    *this = CheckLevelFile();
    const auto files = LevelFolder::List(LevelFiles::levelPrefix);
    LogInfo("仅在编辑器下输出，关卡文件数量：{}", files.size());
    for (const std::filesystem::path& file : files) CheckFile(file);

    std::string pieces;
    for (const auto& [key, names] : mItemIndex.GetAll()) pieces += key + names + newLine + newLine;
    LogInfo("传送：{}", mTeleportLevels);
    LogInfo("滚动：{}", mScrollLevels);
    bool isWritten = true;
    for (const auto& [title, text] :
         {std::pair("游戏目标数量太多", ListManyTargets()), std::pair("方块数量较少", mFewCubes),
          std::pair("游戏目标统计", ListTargetGroups()), std::pair("物品分布", pieces),
          std::pair("步数太多", mManyMoves), std::pair("传送", "传送：" + mTeleportLevels),
          std::pair("游戏目标检查", mTargetCheck)})
        isWritten &= WriteReport(title, text);
    return isWritten;
}

void CheckLevelFile::CheckFile(const std::filesystem::path& file) {
    const std::string name = file.stem();
    const auto bytes = LevelFiles::Has(name) ? LevelFiles::Read(name) : std::nullopt;
    if (!bytes) return; // what lies only in a folder below is no level
    std::string fault;
    std::optional<LevelFile> level = ReadLevelFile(*bytes, fault);
    if (!level) return mFaults.push_back(name + ": " + fault);
    for (LevelFileCell& cell : level->mCells) ReplaceFormerKind(cell);
    std::erase_if(level->mTargets, [](const LevelTarget& target) { // asks for nothing, and nobody misses it
        return target.mRequired <= 0 && target.mItemType == EItemType::grass;
    });

    if (level->mMoveLimit < 1) mFaults.push_back(name + ": " + LevelCheck::noMoves);
    if (!TimeLimitedLevelManager::HasFile(LevelFolder::GetLevelId(name))) // what those ask for falls in without end
        for (const std::string& flaw : LevelCheck::FindFlaws(*level)) mFaults.push_back(name + ": " + flaw);
    NoteNumbers(name, *level);
    NotePieces(name.substr(LevelFiles::levelPrefix.size()), *level);
}

void CheckLevelFile::NoteNumbers(const std::string& name, const LevelFile& level) {
    if (level.mMoveLimit > LevelCheck::mostMoves) mManyMoves += fmt::format("{}:{},", name, level.mMoveLimit);
    if (const int cubes = LevelCheck::CountCubes(level.mCells); cubes < LevelCheck::fewestCubes)
        mFewCubes += fmt::format("{}:{}{}", name, cubes, newLine);
    mTargetCountIndex[std::to_string(level.mTargets.size())] += name + " ";
    for (const LevelTarget& target : level.mTargets)
        if (const int amount = LevelCheck::GetAmount(level.mCells, target); amount != target.mRequired)
            mTargetCheck += fmt::format("游戏目标数量不等：{0} {1}  实际数量：{2}  目标数量：{3}{4}{4}", name,
                                        GetName(target.mItemType), amount, target.mRequired, newLine);
}

void CheckLevelFile::NotePieces(const std::string& shortName, const LevelFile& level) {
    for (const LevelTarget& target : level.mTargets)
        mTargetIndex[fmt::format("{} {}:{}", GetName(target.mItemType), GetName(target.mColor), newLine)] +=
            shortName + ",";
    std::set<std::string> noted;
    for (const LevelFileCell& cell : level.mCells) {
        const EItemType kind = cell.GetItemType();
        if (LevelCheck::IsForbidden(kind)) mWrongItems.insert(kind);
        std::string key(GetName(kind));
        if (kind == EItemType::nanGua) key += fmt::format(" {}", cell.mLevel);
        if (noted.insert(key).second) mItemIndex[key + ":" + newLine] += shortName + ",";
    }
    if (LevelCheck::HasGates(level.mCells)) mTeleportLevels += shortName + ",";
    if (LevelCheck::HasLaterPages(level.mCells)) mScrollLevels += shortName + ",";
}

std::string CheckLevelFile::ListManyTargets() const {
    std::string text;
    for (const auto& [number, names] : mTargetCountIndex.GetAll())
        if (std::stoi(number) > LevelCheck::mostGoals)
            text += fmt::format("游戏目标数量：{} / {}{}", number, names, newLine);
    return text;
}

// Lists goals in groups of five: always fifteen groups, and more when they don't suffice.
std::string CheckLevelFile::ListTargetGroups() const {
    constexpr std::size_t fewest = 15, size = 5;
    const auto& targets = mTargetIndex.GetAll();
    std::string text;
    for (std::size_t group = 0; group < std::max(fewest, (targets.size() + size - 1) / size); ++group) {
        text += fmt::format("第{}组：{}", group + 1, newLine);
        for (std::size_t i = group * size; i < std::min(targets.size(), (group + 1) * size); ++i)
            text += targets[i].first + targets[i].second + newLine + newLine;
    }
    return text;
}

std::string CheckLevelFile::WrongItemsText() const {
    if (mWrongItems.empty()) return "";
    std::string text = "错误的物品：";
    for (const EItemType kind : mWrongItems) text += fmt::format("{},", GetName(kind));
    return text + "请检查物品分布";
}

// While levels are being edited, all reports are written anew whenever the map is shown, that of guides too.
static const Handler checking(onMapShown, [] {
    if (!EditorModeSwitch::IsEditorMode) return;
    CheckLevelFile& check = CheckLevelFile::GetInstance();
    check.RunCheck();
    CheckGuideFile().RunCheck();
    for (const std::string& fault : check.GetFaults()) LogError("{}", fault);
    const std::string wrongItems = check.WrongItemsText();
    if (wrongItems.empty()) return;
    PanelHelper::Open("InfoTipWindow", [&](Object& window) {
        window.Get<InfoTipWindow>()->Show(TipKind::one_button, {}, {}, "", wrongItems, "Confirm", "Cancel");
    });
});
