#include "game/levelflow/start/LevelTitle.h"

#include "game/app/levels/LevelInfo.h"

COMPONENT(LevelTitle);

void LevelTitle::Show(const LevelInfo& level) {
    static constexpr struct {
        const char *ribbon, *text;
        Color outline;
    } looks[] = {
        {"ribbon_blue", "", {0.05f, 0.27f, 0.58f, 1}},
        {"ribbon_red", "{Hard}", {0.52f, 0.07f, 0.04f, 1}},
        {"ribbon_purple", "{VeryHard}", {0.29f, 0.07f, 0.47f, 1}},
    };
    const auto& look = looks[int(level.mDifficulty)];
    mRibbon->picture = look.ribbon;
    mTextGuanKa->Show("{Level} " + level.mLevelText);
    mTextGuanKa->outlineColor = mTextHard->outlineColor = look.outline;
    mHard->SetActive(level.mDifficulty != LevelDifficulty::normal);
    mTextHard->Show(look.text);
}
