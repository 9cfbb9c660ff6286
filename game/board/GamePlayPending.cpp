// Operations that nobody has written yet. Whoever writes one takes it from here to its own file; in the end this file
// goes.
#include "game/board/GamePlay.h"
#include "game/board/play/TurnHold.h"
#include "game/board/play/effects/RocketBoxLauncher.h"
#include "game/board/play/overlays/BallLauncherWindow.h"
#include "game/board/play/overlays/BalloonLauncherWindow.h"
#include "game/board/play/overlays/BigRocketPowerCollectWindow.h"
#include "game/board/play/overlays/BreadDropWindow.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"
#include "game/board/play/overlays/ItemCollectWindow.h"
#include "game/board/play/overlays/RocketBoxWindow.h"
#include "game/board/play/overlays/TargetPicker.h"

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

// Subsystem of the board's records: being written now
std::uint64_t GamePlay::GetHash() const { return 0; }
void GamePlay::StartLevel(bool) {}
void GamePlay::ShowStartWindows() {}
void GamePlay::ClearBoard() {}
bool GamePlay::LoadLevelFile(const std::string&) { return false; }
bool GamePlay::HasDropOfKind(EItemType) const { return false; }
Object& GamePlay::MakeEffect(std::string_view look, Vec2) { return mContent->AddChild(std::string(look)); }
void GamePlay::PlayEffect(std::string_view, Vec2, float, float) {}
ItemData& GamePlay::AddElement(ItemData item, Vec2) { return Keep(std::move(item)); }
void GamePlay::RemoveElement(ItemData&) {}
ItemElement* GamePlay::DetachElement(ItemData&) { return nullptr; }
ItemElement* GamePlay::GetItemView(int) const { return nullptr; }
CellElement* GamePlay::GetCellView(const CellData&) const { return nullptr; }
void GamePlay::RefreshElementView(int) {}
void GamePlay::RefreshCellView(const CellData&) {}
TeleportKind GamePlay::GetTeleportKind(CellPos) const { return TeleportKind::none; }
bool GamePlay::IsTopCellOfColumn(int, int) const { return false; }
void GamePlay::PlayBoardEntry() {}
void GamePlay::CountTarget(EItemType, EColorType, int, EDir, Vec2, bool) {}
void GamePlay::CountTarget(const ItemData&, bool) {}
void GamePlay::CountCover(EItemType) {}
bool GamePlay::IsTargetMet(EItemType) const { return false; }
bool GamePlay::AreAllTargetsMet() const { return false; }
void GamePlay::DecreaseTargetCount(EItemType) {}
void GamePlay::IncreaseTargetCount(EItemType) {}
void GamePlay::OnCollectArrived(const ItemCollectInfo&) {}
float GamePlay::GetRemainingTargetFraction() const { return 0; }
void GamePlay::FallAndRefill() {}
bool GamePlay::PutOnPath(ItemData&) const { return false; }
const DropInfo& GamePlay::ChooseDrop(bool) {
    static const DropInfo none;
    return none;
}
bool GamePlay::RollBell() { return false; }
void GamePlay::UpdateDifficulty() {}
void GamePlay::UpdateGroups(bool) {}
void GamePlay::UpdateAfterMove() {}
void GamePlay::CheckLevelEnd() {}
void GamePlay::ShowFailWindow() {}
void GamePlay::Shuffle() {}
void GamePlay::AdvancePage() {}
void GamePlay::TapCell(CellPos) {}
void GamePlay::HandleInput() {}

// Runners
void RocketBoxLauncher::Play(int, int) { GetObject().Destroy(); }
