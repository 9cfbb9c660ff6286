// Shows the board, to choose the cells that stay lit while the level teaches.
#pragma once

#include "engine/scene/Part.h"
#include "game/board/records/CellPos.h"

#include <vector>

class EditorGuideWhiteItem : public Component {
private:
    PART(Object, mContent_Item);    // what lies on the cells
    PART(Object, mContent_Element); // a marker above each
    PART(Object, mButtonClose);

    struct Marker {
        CellPos cell;
        Ref<Object> select, black;
    };

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void BuildCells();
    void AddMarker(CellPos cell);
    void RefreshCells();

    std::vector<Marker> mElements;
};
