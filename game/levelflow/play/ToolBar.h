// The player's three tools: taking one into the hand dims all but the board, and the board reports where it was used.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/board/records/CellPos.h"
#include "game/levelflow/play/PropElement.h"

class ToolBar : public Component {
public:
    static ToolBar* GetInstance() { return sInstance; }

    Object* GetTool(int index) const { return &mPropElementList[std::size_t(index)]->GetObject(); }
    void OnToolButton(PrizeType prize); // as if its button were tapped
    void ClearToolHighlight();
    void UseBooster(PropMode mode, Vec2 point, CellPos cell);

private:
    PARTS(PropElement, mPropElementList);
    PART(Object, mHammerObj);

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    void OnUpdate() override;

    void TintDisplay(Color color);
    void HighlightTool(std::size_t index);
    void Pay(const PropElement::Tool& tool);
    void StrikeHammer(Vec2 point, CellPos cell);
    Routine HitAfterDelay(Vec2 point, CellPos cell);

    Object* mTaken = nullptr; // the button of the last tool
    static inline Ref<ToolBar> sInstance;
};
