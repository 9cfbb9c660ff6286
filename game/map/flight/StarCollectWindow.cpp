#include "game/map/flight/StarCollectWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/sound/AudioManager.h"
#include "game/map/home/MainWindow.h"
#include "game/map/level/ZazeMap.h"

COMPONENT(StarCollectWindow);

void StarCollectWindow::Setup(int stars, Callback<> done) {
    mDone = std::move(done);
    mCount = stars;
    mArrived = 0;
    for (Object* star : mStarList) star->SetActive(false);
    BeginRoutine();
}

Routine StarCollectWindow::BeginRoutine() {
    co_await Seconds(0.1f);
    const Vec2 from =
        GetObject().FromCanvas(ZazeMap::GetInstance()->GetLevelScreenPosition(CurrentLevel::mMapFromLevel));
    const Vec2 to = GetObject().FromCanvas(MainWindow::GetInstance()->GetStarPrizeScreenPosition());
    for (int star = 0; star < mCount; ++star) {
        LaunchStar(star, from, to);
        co_await Seconds(0.2f);
    }
}

void StarCollectWindow::LaunchStar(int index, Vec2 from, Vec2 to) {
    Object* const star = mStarList[std::size_t(index)];
    const Vec2 popped = from + Vec2{90 * (float(index) - float(mCount - 1) / 2), 50};
    star->SetActive(true);
    star->position = from;
    star->scale = {0.1f, 0.1f};
    star->rotation = 0;
    AudioManager::PlaySound("qv_sound_StarMove");
    Sequence(star)
        .Append(MoveTo(star, popped, 0.4f, Ease::InOutSine))
        .Join(ScaleTo(star, 1, 0.4f, Ease::OutBack))
        .Join(RotateTo(star, -90, 0.4f, Ease::Linear))
        .Wait(0.2f)
        .Append(MoveYTo(star, popped.y - 100, 0.4f, Ease::OutSine))
        .Join(RotateTo(star, 0, 0.4f, Ease::Linear))
        .Append(MoveTo(star, to, 0.6f, Ease::OutSine))
        .Join(RotateTo(star, 360, 0.6f, Ease::Linear))
        .Join(ScaleTo(star, 0.6f, 0.6f, Ease::OutSine))
        .Then({this, [this, star] {
                   star->SetActive(false);
                   OnStarArrived();
               }});
}

void StarCollectWindow::OnStarArrived() {
    MainWindow::GetInstance()->AddStarPrizeStar();
    AudioManager::PlaySound("qv_sound_StarArrival");
    if (++mArrived == mCount) CloseRoutine();
}

Routine StarCollectWindow::CloseRoutine() {
    co_await Seconds(0.5f);
    GetObject().SetActive(false);
    std::exchange(mDone, {})();
}
