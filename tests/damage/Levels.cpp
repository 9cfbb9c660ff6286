// Readers of level files, their drawings and guide files. Each level that is accepted is also played.
#include "game/autoplay/AutoPlayer.h"
#include "game/board/level/GuideInfo.h"
#include "game/board/level/LevelFile.h"
#include "game/board/level/LevelText.h"
#include "tests/damage/Reader.h"

#include <algorithm>

static std::vector<std::string> GetLevels() { return ReadExamples("LevelData", "qv_level_", 20); }

static const Reader level("level", GetLevels, [](std::string_view bytes) {
    std::string fault;
    const auto read = ReadLevelFile(std::string(bytes), fault);
    Demand(read.has_value() == fault.empty(), "a refused level says why");
    if (!read) return;
    const std::string written = WriteLevelFile(*read);
    if (written.empty()) return; // too large for the editor
    const auto again = ReadLevelFile(written, fault);
    Demand(again && WriteLevelFile(*again) == written, "a level is read as it was written");
});

static const Reader guide(
    "guide", [] { return ReadExamples("LevelData", "guide_", 5); },
    [](std::string_view bytes) {
        const auto read = ReadGuideFile(std::string(bytes));
        if (!read) return;
        for (int language = -1; language < 12; ++language) read->mText.GetText(LanguageType(language));
        const std::string written = WriteGuideFile(*read);
        if (written.empty()) return;
        const auto again = ReadGuideFile(written);
        Demand(again && WriteGuideFile(*again) == written, "a guide is read as it was written");
    });

static const Reader drawing(
    "leveltext", [] { return ReadExamples("levels", "0", 10); },
    [](std::string_view bytes) {
        std::string fault;
        Demand(ReadLevelText(bytes, fault).has_value() == fault.empty(), "a refused drawing says why");
    });

// No broken board, no endless game, no gate that stays shut.
static const Reader play("play", GetLevels, [](std::string_view bytes) {
    std::string fault;
    auto read = ReadLevelFile(std::string(bytes), fault);
    if (!read) return;
    read->mMoveLimit = std::min(read->mMoveLimit, 15);
    AutoPlayer player;
    player.usesTools = bytes.size() % 2;
    const PlayedGame played = player.Play(*read, 7);
    // A board where nothing fits together is its maker's fault. A gate that never opens is the game's.
    const bool isAtRest = played.trouble.starts_with(
        "nothing to tap; busy 0, input lock 0, moving 0, end hold 0, locked false, idle true");
    Demand(played.outcome != Outcome::stuck || isAtRest, "the board never freezes: " + played.trouble);
});
