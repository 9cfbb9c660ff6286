// A thing that may fall in, and the field for its weight.
#pragma once

#include "engine/InputField.h"
#include "engine/Part.h"
#include "game/board/DropInfo.h"

class EditorDropElement : public Component {
public:
    Callback<int> onWeight;

    void Refresh(const DropInfo& drop);

private:
    PART(Object, mIcon);
    PART(InputField, mInputField_Num);

    void OnCreated() override;
};
