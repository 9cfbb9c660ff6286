// Asks how much ice a machine has to clear.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/records/CellPos.h"

class EditorIceBreakerWindow : public BaseWindow {
public:
    static void Open(CellPos machine);

private:
    PART(InputField, mInputField_HP);
    PART(Object, mButtonConfirm);

    void OnStarted() override;
    void SetCell(CellPos cell);

    CellPos mCell;
};
