#include "game/editor/tools/CheckGuideFile.h"

#include "engine/base/Log.h"
#include "game/app/levels/LevelFiles.h"
#include "game/board/level/GuideInfo.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/tools/CheckLevelFile.h"

bool CheckGuideFile::RunCheck() {
    mReport.clear();
    mFaults.clear();
    const auto files = LevelFolder::List(LevelFiles::guidePrefix);
    for (const std::filesystem::path& file : files) CheckFile(file);
    mReport += fmt::format("数量：{}\r\n\r\n", files.size());
    LogInfo("仅在编辑器下输出，引导文件信息：\r\n{}", mReport);
    return CheckLevelFile::WriteReport("引导文件信息", mReport);
}

void CheckGuideFile::CheckFile(const std::filesystem::path& file) {
    const std::string name = file.stem();
    const auto bytes = LevelFiles::Has(name) ? LevelFiles::Read(name) : std::nullopt;
    if (!bytes) return; // what lies only in a folder below is no guide
    if (const auto guide = ReadGuideFile(*bytes))
        mReport +=
            fmt::format("{} {} {} {}\r\n\r\n", name, guide->mTipX, guide->mTipY, guide->mText.mSimplifiedChinese);
    else mFaults.push_back(name + ": the file is damaged");
}
