#include "game/shop/rewards/CollectWindow.h"

#include "engine/base/Curves.h"
#include "engine/picture/Group.h"
#include "engine/picture/Image.h"
#include "engine/scene/Tween.h"
#include "engine/text/Text.h"
#include "game/app/DatedEvent.h"
#include "game/app/Named.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/records/EveryDayTaskType.h"

#include <fmt/format.h>

COMPONENT(CollectWindow);

void CollectWindow::Fly(const Flight& flight, Callback<> done) {
    std::vector<Vec2> way = Ask<std::vector<Vec2>>(flight.button.empty() ? *mButton : flight.button);
    const bool isKnown = flight.picture >= 0 && flight.picture < int(mPictures.size());
    if (way.size() < 3 || !isKnown) {
        if (isKnown) TellArrival(); // it needn't fly later
        if (mInFlight == 0) GetObject().SetActive(false);
        return done();
    }
    if (flight.from) way[0] = *flight.from;
    for (Vec2& point : way) point = GetObject().FromCanvas(point);
    Object& marker = *(*mMarker)->Make(GetObject());
    marker.GetAll<Image>().front()->picture = mPictures[std::size_t(flight.picture)];
    marker.GetAll<Text>().front()->text = flight.text;
    mDone = std::move(done);
    ++mInFlight;
    mBlock->SetActive(true);
    marker.position = way[0];
    marker.SetActive(true);
    if (mSwings) SwingMarker(marker, way.front(), way.back());
    else FlyMarker(marker, way);
}

void CollectWindow::FlyMarker(Object& marker, const std::vector<Vec2>& way) {
    Group* const group = marker.Get<Group>();
    group->alpha = 0;
    AudioManager::PlaySound("qv_sound_StarMove");
    Sequence(&marker)
        .Append(ScaleTo(&marker, 0.9f, 0.5f, Ease::OutBack))
        .Join(MoveYTo(&marker, way[0].y + 10, 0.5f, Ease::OutBack))
        .Join(FadeTo(group, 1, 0.5f))
        .Wait(0.25f)
        .Append(PathTo(&marker, {way[0], way[1], way[2]}, 0.75f, Ease::InBack))
        .Join(ScaleTo(&marker, 0.8f, 0.75f, Ease::InBack))
        .Then({this, [this, &marker] { Land(marker); }});
}

void CollectWindow::SwingMarker(Object& marker, Vec2 from, Vec2 to) {
    static constexpr float seconds = 0.75f;
    const Vec2 aside{from.x + 1.5f * (to - from).Length(), to.y};
    ScaleTo(&marker, 0.7f, seconds);
    ::Animate(GetWorld(), &marker, seconds, Ease::Linear, [=, &marker](float part) {
        marker.position = BezierCurve::GetQuadraticPoint(part, from, aside, to);
    }).Then({this, [this, &marker] { Land(marker); }});
}

void CollectWindow::Land(Object& marker) {
    marker.Destroy();
    OnArrived();
}

void CollectWindow::TellArrival() {
    for (const std::string& name : mTold) Tell(name);
    for (const std::string& name : mFilled) Tell(name, true);
}

void CollectWindow::OnArrived() {
    AudioManager::PlaySound("qv_sound_StarArrival");
    --mInFlight;
    TellArrival();
    if (mInFlight > 0) return;
    mBlock->SetActive(false);
    GetObject().SetActive(false);
    std::exchange(mDone, {})(); // it may open this window again
}

void CollectWindow::Fly(const std::string& window, const Flight& flight, const Callback<>& done) {
    if (!PanelHelper::TryOpen(window, [&](Object& opened) { opened.Get<CollectWindow>()->Fly(flight, done); })) done();
}

void CollectWindow::FlyTaskItem(EveryDayTaskType task, int count, const Callback<>& done) {
    Fly("EveryDayCollectWindow", {fmt::format("+{}", count), int(task)}, done);
}

void CollectWindow::FlyBells(int count, const Callback<>& done) {
    const bool isThanksgiving = DatedEvent::Find("ThanksgivingCollectManager")->IsValid();
    const char* const button = isThanksgiving ? "MainWindow.GetThanksgivingCollectFlyTargets" : "";
    Fly("BellCollectWindow", {fmt::format("+{}", count), 0, button}, done);
}
