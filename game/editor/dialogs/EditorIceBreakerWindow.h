// How much ice a machine has to clear.
#pragma once

#include "engine/InputField.h"
#include "engine/Part.h"
#include "game/app/BaseWindow.h"
#include "game/board/CellPos.h"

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
