// The map: a road through ten landscapes, as long as the game has levels. Only what is in view has objects, so the last
// level costs what the first one does.
#pragma once

#include "engine/layout/ScrollView.h"
#include "engine/scene/Tween.h"
#include "game/events/collect/thief/ThiefWidget.h"
#include "game/map/level/MapAvatar.h"
#include "game/map/level/MapBlocks.h"
#include "game/map/level/MapLandscape.h"

#include <vector>

class ZazeMap : public Component {
public:
    static constexpr float Width = 720;               // of the landscapes as they are drawn
    static constexpr int SnowmanKind = 8;             // the block on which the snowman stands,
    static constexpr Vec2 SnowmanPlace = {-192, -24}; // and where, from its middle

    static ZazeMap* GetInstance() { return sInstance; }

    Vec2 GetLevelPosition(int level) const { return mBlocks.GetLevelPosition(level); } // on the strip
    Vec2 GetLevelScreenPosition(int level) const;                                      // on the canvas

    void ScrollToLevel(int level) { ScrollTo(level, true); }
    void ScrollToTargetLevel(bool animated); // where the avatar stands or is about to go

    void MoveAvatarToLevel(Callback<> arrived); // to the level that was won last

    void ShowThief();
    void HideThief();
    void PlayThiefPath(const std::vector<Vec2>& points, Callback<> arrived);

    void LayOut(); // anew, after MapBlocks has changed
    void Refresh();
    void RefreshLevelPoints();
    void RefreshHomingButtons(); // also when something takes or leaves the place below them

private:
    PART(ScrollView, mScrollRect);
    PART(Object, mContent);
    PART(MapAvatar, mAinIcon);
    PART(Object, mCommingSoon);
    PART(Object, mButtonHomingUp);
    PART(Object, mButtonHomingDown);
    VALUE(const Template*, mLandscape);

    void OnCreated() override;
    void OnStarted() override;
    void OnResized() override;

    float GetScale() const { return mContent->scale.x; }
    float GetViewHeight() const { return GetObject().GetSize().y; }
    float GetScroll() const { return mContent->GetAnchoredPosition().y; }
    void FitToWidth();
    void ScrollTo(int level, bool animated);
    void OnScrollChanged();
    void ShowLandscapes();
    bool IsInView(float top, float height) const;
    MapLandscape& GetLandscape(int kind);
    void KeepTexturesNear(const MapBlock& block) const;
    void GoHome();

    static inline Ref<ZazeMap> sInstance;

    const MapBlocks& mBlocks = MapBlocks::GetInstance();
    MapLandscape* mLandscapes[MapBlocks::KindCount] = {};
    Ref<ThiefWidget> mThief;
    Tween mScrolling;
};
