// Operations that nobody has written yet. Whoever writes one takes it from here to its own file; in the end this file
// goes.
#include "game/board/GamePlay.h"
#include "game/board/play/effects/RocketBoxLauncher.h"
#include "game/board/play/overlays/BallLauncherWindow.h"
#include "game/board/play/overlays/BalloonLauncherWindow.h"
#include "game/board/play/overlays/BigRocketPowerCollectWindow.h"
#include "game/board/play/overlays/BreadDropWindow.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"
#include "game/board/play/overlays/ItemCollectWindow.h"
#include "game/board/play/overlays/RocketBoxWindow.h"

// Overlays
void ItemCollectWindow::AddRequest(const ItemCollectInfo&) {}
bool ItemCollectWindow::IsBusy() const { return mFlying > 0; }
void BreadDropWindow::QueueBread(Vec2, int) {}
bool BreadDropWindow::HasPendingBread(int) const { return false; }
bool BreadDropWindow::HasAnyPendingBread() const { return false; }
void BubbleCannonWindow::LaunchBubble(Vec2, EDir, int) {}
void BubbleCannonWindow::ReleaseBubble(Vec2) {}
void BubbleCannonWindow::LaunchMissiles(const std::vector<CellPos>&, Vec2) {}
void BigRocketPowerCollectWindow::Enqueue(const RocketPowerCollectInfo&) {}
void BalloonLauncherWindow::LaunchBalloon(Vec2, EDir, int) {}
void RocketBoxWindow::LaunchRockets(const std::vector<Vec2>&) {}
void BallLauncherWindow::LaunchBall(Vec2) {}

// Views
void CellElement::SetData(CellData& data) { mData = &data; }
void CellElement::Refresh() {}
void CellElement::RefreshChainNetLinks() {}
void CellElement::PlayClickShake() {}
void CellElement::PlayGrassShake(int) {}
void CellElement::PlayChainNetShake(int) {}
void CellElement::PlayChainNetClick() {}
void CellElement::PlayRopeClick() {}

// Runners
void RocketBoxLauncher::Play(int, int) { GetObject().Destroy(); }
