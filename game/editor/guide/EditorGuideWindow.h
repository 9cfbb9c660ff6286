// Edits the text tutorial of a level: what it says in every language, where, and which cells stay lit.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/level/GuideInfo.h"

class EditorGuideWindow : public BaseWindow {
public:
    // The guide that one of the window's panels works on.
    static GuideInfo& GetGuide(const Component& panel);
    static void ToggleCell(GuideInfo& guide, CellPos cell);

private:
    PART(Object, mTextEntryObj);
    PART(Object, mTextPosObj);
    PART(Object, mWhiteItemObj);
    PART(Object, mButtonSetText);
    PART(Object, mButtonSetPos);
    PART(Object, mButtonSetWhite);
    PART(Object, mButtonSave);
    PART(Object, mButtonCancel);

    void OnStarted() override;
    void OnShown() override;
    void LoadGuide();
    bool SaveGuide();

    GuideInfo mData;
};
