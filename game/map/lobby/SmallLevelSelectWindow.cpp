#include "game/map/lobby/SmallLevelSelectWindow.h"

#include "engine/picture/Group.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/DragListener.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/VideoReadyCache.h"

#include <algorithm>
#include <cmath>

COMPONENT(SmallLevelSelectWindow);

static constexpr float SlideTime = 0.3f, SwipeLength = 50, ScrollLength = 20;

void SmallLevelSelectWindow::OnStarted() {
    mTopBarWidget->onGold = {this, [this] {
                                 if (mTab != LobbyTab::shop) ShowTab(LobbyTab::shop);
                             }};
    OnClick(mButtonConfig, {this, [] {
                                NativeBridge::SetAdjustEvent("settings_opened");
                                PanelHelper::Open("SettingWindow");
                            }});
    for (std::size_t i = 0; i < mButtonList.size(); ++i)
        for (Object* const tab : {mButtonList[i], mSelectList[i]})
            OnClick(tab, {this, [this, i] { ShowTab(LobbyTab(i + 1)); }});
    ListenToDrags(mDragBG);
    for (const ScrollView* const list : mContent->GetAll<ScrollView>()) ListenToDrags(list->GetContent());
}

void SmallLevelSelectWindow::OnShown() {
    VideoReadyCache::GetInstance().CheckVideoReady("spin");
    Arrange();
    Group& all = GetObject().GetOrAdd<Group>();
    all.alpha = 0;
    FadeTo(&all, 1, 0.25f);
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

// The chosen tab is as wide as the two others leave room for.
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
        if (std::size_t(i) < mLineList.size()) move(mLineList[std::size_t(i)], left);
    }
    mSelectBG->SetSize({chosenWidth, mSelectBG->GetSize().y});
}

ScrollView* SmallLevelSelectWindow::GetList() const {
    for (ScrollView* const list : mSubUIList[std::size_t(mTab) - 1]->GetAll<ScrollView>())
        if (list->GetObject().IsShown()) return list;
    return nullptr;
}

// Drags on the list of a page count, too: the list moves only once it is clear that no page is being turned.
void SmallLevelSelectWindow::ListenToDrags(Object* object) {
    DragListener& drag = DragListener::Get(object);
    drag.beginDrag = {this, &SmallLevelSelectWindow::OnBeginDrag};
    drag.onDrag = {this, &SmallLevelSelectWindow::OnDrag};
    drag.endDrag = {this, &SmallLevelSelectWindow::OnEndDrag};
}

void SmallLevelSelectWindow::OnBeginDrag(Object*, const PointerEvent&) {
    mDirection = DragDirection::none;
    mDragged = {};
}

void SmallLevelSelectWindow::ChooseDirection(Vec2 position) {
    ScrollView* const list = GetList();
    if (list && std::abs(mDragged.y) > ScrollLength) {
        mDirection = DragDirection::vertical;
        list->OnPointer({PointerKind::BeginDrag, position, {0, mDragged.y}});
    } else if (std::abs(mDragged.x) > SwipeLength) {
        mDirection = DragDirection::horizontal;
        KillTweens(mContent);
        KillTweens(mSelectBG);
    }
}

void SmallLevelSelectWindow::OnDrag(Object*, const PointerEvent& event) {
    mDragged += event.delta;
    if (mDirection == DragDirection::none) ChooseDirection(event.position);
    if (mDirection == DragDirection::horizontal) {
        mContent->position.x += event.delta.x;
        mSelectBG->position.x = -mContent->position.x / GetPageWidth() * TabWidth;
    } else if (ScrollView* const list = GetList(); list && mDirection == DragDirection::vertical) {
        list->OnPointer(event);
    }
}

void SmallLevelSelectWindow::OnEndDrag(Object*, const PointerEvent& event) {
    if (ScrollView* const list = GetList()) list->OnPointer(event);
    if (std::exchange(mDirection, DragDirection::none) != DragDirection::horizontal) return;
    const float way = std::exchange(mDragged, {}).x;
    const int step = way < -SwipeLength ? 1 : way > SwipeLength ? -1 : 0;
    const LobbyTab tab = std::clamp(LobbyTab(int(mTab) + step), LobbyTab::shop, LobbyTab::ranking);
    if (tab != mTab) ShowTab(tab);
    else Place(true);
}
