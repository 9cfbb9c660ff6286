// The lobby: shop, home and friends as three pages side by side, changed by tabs or by a swipe.
#pragma once

#include "engine/Part.h"
#include "engine/Tween.h"
#include "game/app/BaseWindow.h"
#include "game/map/lobby/HomeSubUI.h"
#include "game/shop/TopBarWidget.h"

enum class LobbyTab { leveNone, shop, home, ranking, rightNone };

class SmallLevelSelectWindow : public BaseWindow {
public:
    static constexpr float TabWidth = 210; // of a tab that isn't chosen

    static SmallLevelSelectWindow* GetInstance() { return sInstance; }

    void ShowTab(LobbyTab tab);

    Vec2 GetCoinScreenPoint() const { return mTopBarWidget->GetCoinPosition(); }
    Vec2 GetLivesScreenPoint() const { return mTopBarWidget->GetHeartPosition(); }
    Vec2 GetStarPrizeScreenPoint() const { return mSubUI_Home->GetStarPrizePosition(); }
    void StepGoldCounter() { mTopBarWidget->StepGoldCounter(); }

private:
    PART(TopBarWidget, mTopBarWidget);
    PART(Object, mButtonConfig);
    PART(Object, mButtonTurnTable);
    PART(Object, mDragBG);
    PART(Object, mContent);    // the strip of pages
    PARTS(Object, mSubUIList); // the pages
    PART(HomeSubUI, mSubUI_Home);
    PARTS(Object, mButtonList); // the tabs
    PARTS(Object, mSelectList); // the same, chosen
    PART(Object, mSelectBG);

    void OnCreated() override;
    void OnStarted() override;
    void OnShown() override;
    void OnResized() override { Arrange(); }

    float GetPageWidth() const { return GetObject().GetSize().x; }
    void Arrange();
    void Place(bool animated);
    void OnDrag(Object*, const PointerEvent& event);
    void OnEndDrag(Object*, const PointerEvent& event);

    static inline Ref<SmallLevelSelectWindow> sInstance;

    LobbyTab mTab = LobbyTab::home;
    float mDragged = 0;
};
