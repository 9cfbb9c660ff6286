// The view of a cell: its ground, what covers it, its gate, and the frame of the board around it. A tap on it is a tap
// on the piece there. Without looks there is none.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/board/records/CellData.h"

#include <array>

class Sprite;

class CellElement : public Component {
public:
    CellData* mData = nullptr;

    void SetData(CellData& data);
    void Refresh();
    void RefreshChainNetLinks();

    // None where the cell never had one.
    Object* GetBubble() const { return mCovers[Bubble]; }
    Object* GetCage() const { return mCovers[Cage]; }

    // These answer to a tap or to pieces that fall past. Grass and nets move at most every 0.75 s.
    void PlayClickShake();          // of a cage
    void PlayGrassShake(int index); // the later in a run, the later it moves
    void PlayChainNetShake(int index);
    void PlayChainNetClick();
    void PlayRopeClick();

private:
    enum Cover { Bubble, Cage, Chains, Grass, ChainNet, coverCount };

    bool OnPointer(const PointerEvent& event) override;

    Sprite& AddSprite(const std::string& picture, Vec2 position, int order);
    static Sprite& AddSprite(Object& parent, const std::string& picture, Vec2 position, int order);
    void ShowCover(Cover cover, const std::string& picture, int level);
    void ShowGround();
    void ShowGate();
    void Sway(Cover cover, float delay, float degrees);
    bool IsRested();

    std::array<Ref<Object>, coverCount> mCovers;
    std::vector<Ref<Object>> mLinks;
    Tween mClickTween;
    float mLastReaction = 0;
};
