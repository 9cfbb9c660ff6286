// Where its buttons lead.
#include "game/map/home/FatherDayWidget.h"

#include "engine/Tween.h"
#include "game/app/EventWindow.h"
#include "game/app/Named.h"
#include "game/app/PointerListener.h"
#include "game/map/home/MainWindow.h"

static const ComponentType<FatherDayWidget> type("FatherDayWidget");
ENTER(FatherDayWidget, IsGroupShown);

static constexpr int FirstPack = 61;

static void OpenWithPlay(const char* manager, const char* window) {
    if (Ask<bool>(std::string(manager) + ".IsValid"))
        EventWindow::Open(window, {MainWindow::GetInstance(), &MainWindow::OpenCurrentLevel});
}

static void OpenPack() {
    if (Ask<bool>("FatherDayPackManager.IsValid")) EventWindow::Open("FatherDayPackWindow");
}

static void OpenLuckDraw() {
    EventWindow::Open(Ask<bool>("LuckDrawManager.IsValid") ? "LuckDrawWindow" : "LuckDrawNoticeWindow");
}

static void OpenPuzzle() {
    EventWindow::Open(Ask<bool>("PuzzleActivityManager.IsValid") ? "PinTuWindow" : "PuzzleNoticeWindow");
}

void FatherDayWidget::OnStarted() {
    OnClick(mButtonFatherDayPack, {this, OpenPack});
    OnClick(mButtonPuzzle, {this, OpenPuzzle});
    OnClick(mButtonSnowman, {this, [] { OpenWithPlay("SnowmanManager", "SnowmanActivityWindow"); }});
    OnClick(mButtonPushLv, {this, [] { OpenWithPlay("EasterPushLvManager", "EasterPushLvWindow"); }});
    OnClick(mButtonLuckDraw, {this, OpenLuckDraw});
}

Routine FatherDayWidget::RefreshLoop() {
    while (true) {
        mGroup->SetActive(Ask<bool>("FatherDayPackManager.IsValid"));
        const int offered = Ask<int>("FatherDayPackManager.GetCommodityForPlayer") - FirstPack;
        if (offered >= 0 && offered < int(mOffTags.size()))
            for (int i = 0; i < int(mOffTags.size()); ++i) mOffTags[std::size_t(i)]->SetActive(i == offered);
        co_await Seconds(1);
    }
}

std::vector<Vec2> FatherDayWidget::GetSnowmanFlyTargets() const {
    if (!mButtonSnowman->IsShown()) return {};
    const Vec2 end = mButtonSnowman->ToCanvas();
    return {end + Vec2{0, 260}, end + Vec2{80, 180}, end};
}

void FatherDayWidget::ShakeSnowmanButton() { ShakeScale(mButtonSnowman, {0.3f, 0.3f}, 0.3f); }
