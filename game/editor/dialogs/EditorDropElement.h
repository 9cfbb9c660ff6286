// A thing that may fall in, and the field for its weight.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/board/records/DropInfo.h"

class EditorDropElement : public Component {
public:
    Callback<int> onWeight;

    void Refresh(const DropInfo& drop);

private:
    PART(Object, mIcon);
    PART(InputField, mInputField_Num);

    void OnCreated() override;
};
