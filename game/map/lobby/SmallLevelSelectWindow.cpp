// How its pages and tabs move.
#include "game/map/lobby/SmallLevelSelectWindow.h"

#include "engine/Template.h"
#include "game/app/AudioManager.h"
#include "game/app/DragListener.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/PointerListener.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/VideoReadyCache.h"

#include <algorithm>

COMPONENT(SmallLevelSelectWindow);

static constexpr float SlideTime = 0.3f, SwipeLength = 50;

void SmallLevelSelectWindow::OnCreated() {
    sInstance = this;
    mAc_ESC = {this, [] { PanelHelper::Open("ExitConfirmWindow"); }};
}

void SmallLevelSelectWindow::OnStarted() {
    mTopBarWidget->onGold = {this, [this] { ShowTab(LobbyTab::shop); }};
    OnClick(mButtonConfig, {this, [] {
                                NativeBridge::SetAdjustEvent("settings_opened");
                                PanelHelper::Open("SettingWindow");
                            }});
    OnClick(mButtonTurnTable, {this, [] { PanelHelper::TryOpen("TurnTableWindow"); }});
    mButtonTurnTable->SetActive(Template::Get("TurnTableWindow"));
    for (std::size_t i = 0; i < mButtonList.size(); ++i)
        OnClick(mButtonList[i], {this, [this, i] { ShowTab(LobbyTab(i + 1)); }});
    DragListener& drag = DragListener::Get(mDragBG);
    drag.onDrag = {this, &SmallLevelSelectWindow::OnDrag};
    drag.endDrag = {this, &SmallLevelSelectWindow::OnEndDrag};
}

void SmallLevelSelectWindow::OnShown() {
    VideoReadyCache::GetInstance().CheckVideoReady("spin");
    Arrange();
}

void SmallLevelSelectWindow::ShowTab(LobbyTab tab) {
    if (tab != mTab) AudioManager::PlaySound("sound_page_turn");
    mTab = tab;
    Place(true);
    Object* const icon = mSelectList[std::size_t(tab) - 1]->Find("Image");
    Sequence(icon).Append(ScaleTo(icon, 1.3f, 0.15f, Ease::Linear)).Append(ScaleTo(icon, 1, 0.15f, Ease::Linear));
}

void SmallLevelSelectWindow::Arrange() {
    for (std::size_t i = 0; i < mSubUIList.size(); ++i) {
        mSubUIList[i]->SetSize({GetPageWidth(), mContent->GetSize().y});
        mSubUIList[i]->position = {GetPageWidth() * (float(i) - 1), 0};
    }
    Place(false);
}

// The chosen tab takes what the two others leave.
void SmallLevelSelectWindow::Place(bool animated) {
    const auto move = [&](Object* object, float x) {
        KillTweens(object);
        if (animated) MoveXTo(object, x, SlideTime, Ease::OutSine);
        else object->position.x = x;
    };
    const int chosen = int(mTab) - 1;
    const float width = GetPageWidth(), chosenWidth = width - 2 * TabWidth;
    move(mContent, -width * float(chosen - 1));
    float left = -width / 2;
    for (int i = 0; i < int(mButtonList.size()); ++i) {
        const float own = i == chosen ? chosenWidth : TabWidth;
        move(mButtonList[std::size_t(i)], left + own / 2);
        move(mSelectList[std::size_t(i)], left + own / 2);
        mButtonList[std::size_t(i)]->SetActive(i != chosen);
        mSelectList[std::size_t(i)]->SetActive(i == chosen);
        if (i == chosen) move(mSelectBG, left + own / 2);
        left += own;
    }
    mSelectBG->SetSize({chosenWidth, mSelectBG->GetSize().y});
}

// Lists on the pages take what goes up and down; the rest arrives here.
void SmallLevelSelectWindow::OnDrag(Object*, const PointerEvent& event) {
    mDragged += event.delta.x;
    mContent->position.x += event.delta.x;
}

void SmallLevelSelectWindow::OnEndDrag(Object*, const PointerEvent&) {
    const float way = std::exchange(mDragged, 0.f);
    const int step = way < -SwipeLength ? 1 : way > SwipeLength ? -1 : 0;
    const LobbyTab tab = std::clamp(LobbyTab(int(mTab) + step), LobbyTab::shop, LobbyTab::ranking);
    if (tab != mTab) ShowTab(tab);
    else Place(true);
}
