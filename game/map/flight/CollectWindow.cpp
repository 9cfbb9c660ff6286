#include "game/map/flight/CollectWindow.h"

#include "engine/base/Curves.h"
#include "engine/picture/Group.h"
#include "engine/picture/Image.h"
#include "engine/scene/Tween.h"
#include "engine/text/Text.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/collect/thief/CatchThiefManager.h"
#include "game/map/home/MainWindow.h"

COMPONENT(CollectWindow);

void CollectWindow::Fly(const Flight& flight, Callback<> done) {
    const MainWindow* const home = MainWindow::GetInstance();
    Flight own = flight;
    if (own.button.empty()) own.button = *mButton;
    if (own.picture.empty()) own.picture = *mPicture;
    std::vector<Vec2> way = home ? home->GetFlyTargets(own.button) : std::vector<Vec2>();
    if (way.empty()) {
        Show(own); // it needn't fly later
        if (mInFlight == 0) GetObject().SetActive(false);
        return done();
    }
    if (flight.from) way[0] = *flight.from;
    for (Vec2& point : way) point = GetObject().FromCanvas(point);
    Object& marker = *(*mMarker)->Make(GetObject());
    marker.GetAll<Image>().front()->picture = own.picture;
    marker.GetAll<Text>().front()->text = flight.text;
    mDone = std::move(done);
    ++mInFlight;
    mBlock->SetActive(true);
    marker.position = way[0];
    marker.SetActive(true);
    const Callback<> landed{this, [this, &marker, own] { OnLanded(marker, own); }};
    if (mSwings) SwingMarker(marker, way.front(), way.back(), landed);
    else FlyMarker(marker, way, landed);
}

void CollectWindow::FlyMarker(Object& marker, const std::vector<Vec2>& way, const Callback<>& landed) {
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
        .Then(landed);
}

void CollectWindow::SwingMarker(Object& marker, Vec2 from, Vec2 to, const Callback<>& landed) {
    static constexpr float seconds = 0.75f;
    const Vec2 aside{from.x + 1.5f * (to - from).Length(), to.y};
    ScaleTo(&marker, 0.7f, seconds);
    ::Animate(GetWorld(), &marker, seconds, Ease::Linear, [=, &marker](float part) {
        marker.position = BezierCurve::GetQuadraticPoint(part, from, aside, to);
    }).Then(landed);
}

void CollectWindow::OnLanded(Object& marker, const Flight& flight) {
    marker.Destroy();
    AudioManager::PlaySound("qv_sound_StarArrival");
    --mInFlight;
    Show(flight);
    if (mInFlight > 0) return;
    mBlock->SetActive(false);
    GetObject().SetActive(false);
    std::exchange(mDone, {})(); // it may open this window again
}

void CollectWindow::Show(const Flight& flight) const {
    flight.arrived();
    if (MainWindow* const home = MainWindow::GetInstance()) home->ShowArrival(flight.button);
}

void CollectWindow::Fly(const std::string& window, const Flight& flight, const Callback<>& done) {
    if (!PanelHelper::TryOpen(window, [&](Object& opened) { opened.Get<CollectWindow>()->Fly(flight, done); })) done();
}

static const Handler flyingPiggyBank(flyPiggyBankHome, [](Vec2 from, const Callback<>& landed) {
    CollectWindow::Fly("PiggyBankCollectWindow", {.from = from}, landed);
});
