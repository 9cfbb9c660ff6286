// Shows the piggy banks that follow each other, six on a page, with the present one marked.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"

class PiggyBankLvUpElement : public Component {
public:
    void SetLevel(int level, bool isCurrent);

private:
    PART(Object, mBG_Normal);
    PART(Object, mBG_Current);
    PART(Label, mTextName);
};

class PiggyBankLvUpWidget : public Component {
public:
    void Refresh(bool animate);

private:
    PART(Object, mContent);
    PARTS(PiggyBankLvUpElement, mElementList);
};
