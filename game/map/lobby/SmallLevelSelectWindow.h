// The lobby: shop, home and friends as three pages side by side, changed by tabs or by a swipe. It lies over the map.
//
// Players never see it yet. `open SmallLevelSelectWindow` in a script shows it.
#pragma once

#include "engine/layout/ScrollView.h"
#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"
#include "game/map/lobby/HomeSubUI.h"
#include "game/shop/TopBarWidget.h"

enum class LobbyTab { leveNone, shop, home, ranking, rightNone };

class SmallLevelSelectWindow : public BaseWindow {
public:
    static constexpr float TabWidth = 210; // of a tab that isn't chosen

    static SmallLevelSelectWindow* GetInstance() { return sInstance; }

    void ShowTab(LobbyTab tab);
    static void SelectLevel(const LevelInfo&) {} // a tap in the list of levels, which leads nowhere yet

    // For what flies here
    Vec2 GetCoinScreenPoint() const { return mTopBarWidget->GetCoinScreenPosition(); }
    Vec2 GetLivesScreenPoint() const { return mTopBarWidget->GetHeartPosition(); }
    Vec2 GetStarPrizeScreenPoint() const { return mSubUI_Home->GetStarPrizePosition(); }
    Vec2 GetPlayButtonScreenPoint() const { return mSubUI_Home->GetPlayButtonPosition(); }
    void StepGoldCounter() { mTopBarWidget->StepGoldCounter(); }
    void StepLivesCounter() { mTopBarWidget->StepLivesCounter(); }

private:
    enum class DragDirection { none, horizontal, vertical };

    PART(TopBarWidget, mTopBarWidget);
    PART(Object, mButtonConfig);
    PART(Object, mDragBG);
    PART(Object, mContent);    // the strip of pages
    PARTS(Object, mSubUIList); // the pages
    PART(HomeSubUI, mSubUI_Home);
    PARTS(Object, mButtonList); // the tabs
    PARTS(Object, mSelectList); // the same, chosen
    PARTS(Object, mLineList);   // between them
    PART(Object, mSelectBG);

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    void OnShown() override;
    void OnResized() override { Arrange(); }

    float GetPageWidth() const { return GetObject().GetSize().x; }
    ScrollView* GetList() const; // of the page that is shown, or none
    void Arrange();
    void Place(bool animated);

    void ListenToDrags(Object* object);
    void OnBeginDrag(Object*, const PointerEvent&);
    void OnDrag(Object*, const PointerEvent& event);
    void OnEndDrag(Object*, const PointerEvent& event);
    void ChooseDirection(Vec2 position);

    static inline Ref<SmallLevelSelectWindow> sInstance;

    LobbyTab mTab = LobbyTab::home;
    DragDirection mDirection = DragDirection::none;
    Vec2 mDragged; // since the drag began
};
