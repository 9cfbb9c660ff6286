// What the player sees between two levels until there is a map: the next level, lives and coins.
#pragma once

#include "engine/Part.h"
#include "engine/Routine.h"
#include "game/app/Label.h"

struct LevelInfo;

class MapHome : public Component {
    PART(Label, mTextLevel);
    PART(Text, mTextLive);
    PART(Label, mTextTime); // until the next life
    PART(Text, mTextGold);
    PART(Object, mButtonPlay);
    PART(Object, mButtonLive);
    PART(Object, mButtonGold);

    void OnStarted() override;
    static void LearnAboutPlayer();
    void ShowLevel();
    Routine OpenPreviewAfterWin();
    void OpenPreview();
    Routine KeepCounting();

    LevelInfo* mLevel = nullptr; // none when all are won that there are
};
