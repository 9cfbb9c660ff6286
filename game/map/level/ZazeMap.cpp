#include "game/map/level/ZazeMap.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Template.h"
#include "game/app/GameLog.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/events/collect/snowman/SnowManWidget.h"
#include "game/events/collect/thief/CatchThiefManager.h"
#include "game/events/hubs/EventHub.h"
#include "game/map/home/TelescopicStrip.h"

#include <algorithm>
#include <cmath>
#include <iterator>

COMPONENT(ZazeMap);

static constexpr float LevelHeight = 0.7f; // how far below the upper edge a level comes to rest, as a part of the view
static constexpr float Margin = 0.1f;      // beyond the view, where everything is there already

void ZazeMap::OnCreated() {
    sInstance = this;
    GameLog::Log("长地图，关卡数据还没有：{}", mBlocks.GetBlocks().back().start - MapBlocks::ID_Offset);
    GameLog::Log("长地图，地图块的数量：{}", mBlocks.GetBlocks().size());
}

void ZazeMap::OnStarted() {
    PointerListener::Get(&mScrollRect->GetObject(), false).onDown = {this, [] { TelescopicStrip::Close(); }};
    for (Object* button : {mButtonHomingUp.Get(), mButtonHomingDown.Get()}) OnClick(button, {this, &ZazeMap::GoHome});
    mScrollRect->onScrolled.Add({this, &ZazeMap::OnScrollChanged});
    PlayerDataManager::GetInstance().mAc_Refresh.Add({this, &ZazeMap::Refresh});
    FitToWidth();
    Refresh();
    GetObject().scale = {1.12f, 1.12f}; // the player arrives from above
    ScaleTo(&GetObject(), 1, 1.4f, Ease::OutSine);
}

void ZazeMap::OnResized() {
    if (!mContent) return;
    FitToWidth();
    Refresh();
}

void ZazeMap::FitToWidth() {
    const float scale = GetObject().GetSize().x / Width;
    mContent->scale = {scale, scale};
    mContent->SetSize({Width, mBlocks.GetHeight()});
}

void ZazeMap::LayOut() {
    mScrolling.Kill(); // it would glide away below what is moved
    for (MapLandscape*& landscape : mLandscapes)
        if (MapLandscape* const old = std::exchange(landscape, nullptr)) old->GetObject().Destroy();
    FitToWidth();
    mAinIcon->Place(GetLevelPosition(LevelPoint::GetShownLevel()));
    OnScrollChanged();
}

void ZazeMap::Refresh() {
    ScrollToTargetLevel(false);
    mAinIcon->Place(GetLevelPosition(LevelPoint::GetShownLevel()));
    OnScrollChanged();
    RefreshLevelPoints();
}

void ZazeMap::RefreshLevelPoints() {
    for (MapLandscape* landscape : mLandscapes)
        if (landscape && landscape->GetObject().IsActive()) landscape->RefreshLevels();
}

// What is in view

bool ZazeMap::IsInView(float top, float height) const {
    const float view = GetViewHeight(), y = GetScroll() + top * GetScale();
    return y >= -(1 + Margin) * view && y - height * GetScale() <= Margin * view;
}

void ZazeMap::OnScrollChanged() {
    ShowLandscapes();
    mCommingSoon->SetActive(IsInView(0, mCommingSoon->GetSize().y));
    RefreshHomingButtons();
}

// A landscape that goes out of view may be needed again further on, so those that go do so first.
void ZazeMap::ShowLandscapes() {
    const std::vector<MapBlock>& blocks = mBlocks.GetBlocks();
    const MapBlock* seen[MapBlocks::KindCount] = {};
    for (const MapBlock& block : blocks)
        if (IsInView(block.top, block.height)) seen[block.kind] = &block;
    for (int kind = 0; kind < MapBlocks::KindCount; ++kind)
        if (!seen[kind] && mLandscapes[kind]) mLandscapes[kind]->GetObject().SetActive(false);
    for (int kind = 0; kind < MapBlocks::KindCount; ++kind) {
        if (!seen[kind]) continue;
        const bool isNew = !mLandscapes[kind] || !mLandscapes[kind]->GetObject().IsActive();
        GetLandscape(kind).Show(*seen[kind], seen[kind] == &blocks.back() ? nullptr : seen[kind] + 1);
        if (isNew) KeepTexturesNear(*seen[kind]);
    }
}

static void PlaceSnowman(Object& landscape) {
    Object* const made = Template::Get("SnowManWidget")->Make(landscape);
    made->position = ZazeMap::SnowmanPlace;
    made->SetActive(true);
}

MapLandscape& ZazeMap::GetLandscape(int kind) {
    if (!mLandscapes[kind]) {
        Object* const made = (*mLandscape)->Make(*mContent);
        made->SetIndex(0); // below the avatar
        mLandscapes[kind] = made->Get<MapLandscape>();
        mLandscapes[kind]->SetKind(kind);
        if (kind == SnowmanKind) PlaceSnowman(*made);
    }
    return *mLandscapes[kind];
}

// The pictures of the next landscapes are loaded ahead, beside the game, and those of landscapes far away are freed.
void ZazeMap::KeepTexturesNear(const MapBlock& block) const {
    constexpr int count = std::size(MapBlocks::Landscapes);
    for (int other = 0; other < count; ++other) {
        const int distance = std::abs(other - block.landscape), around = std::min(distance, count - distance);
        const auto ground = Pictures::GetInstance().Find(std::string(MapBlocks::Landscapes[other]) + "_ground");
        if (!ground) continue;
        if (around <= 2) ground->texture->Prepare();
        else if (around > 3) ground->texture->Release(); // no screen shows so many
    }
}

// Ways to a level

Vec2 ZazeMap::GetLevelScreenPosition(int level) const {
    return mContent->ToCanvas(GetLevelPosition(level)); // its pivot is the upper edge's middle
}

void ZazeMap::ScrollTo(int level, bool animated) {
    const float most = mBlocks.GetHeight() * GetScale() - GetViewHeight();
    const float wanted = -LevelHeight * GetViewHeight() - GetLevelPosition(level).y * GetScale();
    const Vec2 place = {0, std::clamp(wanted, 0.f, std::max(most, 0.f))};
    mScrolling.Kill();
    mScrollRect->velocity = {};
    if (animated) mScrolling = MoveAnchoredTo(mContent, place, 0.5f, Ease::OutSine);
    else mContent->SetAnchoredPosition(place);
}

void ZazeMap::ScrollToTargetLevel(bool animated) { ScrollTo(CurrentLevel::mMapToLevel, animated); }

void ZazeMap::GoHome() {
    CurrentLevel::StandOnMap(GetReachedLevel());
    ScrollToTargetLevel(true);
}

static void ShowHomingButton(Object* button, bool isShown) {
    if (isShown == button->IsActive()) return;
    button->SetActive(isShown);
    Object* const image = button->Find("Image");
    image->scale = {0.2f, 0.2f};
    if (isShown) ScaleTo(image, 1, 0.2f, Ease::OutBack);
}

void ZazeMap::RefreshHomingButtons() {
    const float view = GetViewHeight(), avatar = mAinIcon->GetStripPosition().y * GetScale() + GetScroll();
    ShowHomingButton(mButtonHomingUp, avatar > Margin * view);
    ShowHomingButton(mButtonHomingDown, avatar < -(1 + 2 * Margin) * view);
    const bool hasPanel = IsEventHubShown() || TelescopicStrip::IsOpen();
    mButtonHomingDown->SetAnchoredPosition({0, hasPanel ? 400.f : 222.f});
}

void ZazeMap::MoveAvatarToLevel(Callback<> arrived) {
    if (CurrentLevel::mMapFromLevel >= CurrentLevel::mMapToLevel) return arrived();
    mAinIcon->WalkTo(GetLevelPosition(CurrentLevel::mMapToLevel), std::move(arrived));
}

// Guests on the map

// The snowman stands in the last round of landscapes that the player has reached. The first round has room for him,
// too.
static int GetSnowmanLevel() {
    const int levelsInCycle = 108;
    return std::max(62, GetReachedLevel() / levelsInCycle * levelsInCycle - 46);
}

static const Handler showingSnowman(scrollToSnowman, [] {
    if (ZazeMap* const map = ZazeMap::GetInstance()) map->ScrollToLevel(GetSnowmanLevel());
});

void ZazeMap::ShowThief() {
    const CatchThiefManager& chase = CatchThiefManager::GetInstance();
    const int level = chase.GetThiefLevel();
    if (!chase.IsValid() || level < 0) return;
    if (!mThief) mThief = Template::Get("ThiefWidget")->Make(*mContent)->Get<ThiefWidget>();
    Object& thief = mThief->GetObject();
    thief.SetAnchors({0.5f, 1}, {0.5f, 1});
    thief.SetAnchoredPosition(GetLevelPosition(level));
    thief.SetActive(true);
}

void ZazeMap::HideThief() {
    if (mThief && !CatchThiefManager::GetInstance().IsValid()) mThief->GetObject().SetActive(false);
}

void ZazeMap::PlayThiefPath(const std::vector<Vec2>& points, Callback<> arrived) {
    if (points.empty() || !mThief || !mThief->GetObject().IsActive()) return arrived();
    AudioManager::PlaySound("sound_thief");
    mThief->RunAlong(points, std::move(arrived));
}
