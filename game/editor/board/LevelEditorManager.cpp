// A change of the level is shown in the same tick. Only cells in view have objects that are drawn.
#include "game/editor/board/LevelEditorManager.h"

#include "engine/base/File.h"
#include "engine/picture/Image.h"
#include "engine/scene/World.h"
#include "game/app/GameLog.h"
#include "game/app/Only.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemTraits.h"
#include "game/editor/InChinese.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/board/CardEditElement.h"
#include "game/editor/dialogs/EditorIceBreakerWindow.h"
#include "game/editor/panel/LevelEditorWindow.h"
#include "game/editor/tools/DifficultyReviseTable.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <optional>
#include <utility>

COMPONENT(LevelEditorManager);

// Lies under the board, and gets the mouse where no panel does. A drag that began here pauses while it is below a
// panel, where nobody would see what it changes.
class EditorPlane : public Component {
    bool OnPointer(const PointerEvent& event) override {
        const bool isDrag = event.kind == PointerKind::BeginDrag || event.kind == PointerKind::Drag;
        if (isDrag && GetWorld().GetRoot().HitTest(event.position) != &GetObject())
            LevelEditorManager::GetInstance()->PauseDrag();
        else LevelEditorManager::GetInstance()->HandleMouseEdit(event);
        return event.kind != PointerKind::Click;
    }
};
COMPONENT(EditorPlane);

void LevelEditorManager::OnCreated() {
    sInstance = this;
    DifficultyReviseTable::GetInstance().Load();
}

struct TriedOut {
    std::optional<EditorBoard> board;
};
void LevelEditorManager::KeepForReturn() const { Only<TriedOut>().board = *this; }

void LevelEditorManager::OnStarted() {
    PanelHelper::Open("LevelEditorWindow");
    PanelHelper::Open("CardSelectWindow");
    int last = CurrentLevel::mLevelInfo ? LevelFolder::GetLevelId(CurrentLevel::mLevelInfo->mFileName) : 0;
    SetCameraSize(0);
    const std::optional<EditorBoard> before = std::exchange(Only<TriedOut>().board, std::nullopt);
    if (before && last == 0) last = before->mEditorLevelInfo.mId; // he comes back by way of the map
    const bool returns = before && before->mEditorLevelInfo.mId == last;
    if (!returns) mFailNum = 0;
    mEditorLevelInfo.mId = 0; // that nothing is saved under a number whose file was refused
    if (!OpenLevel(std::max(last, 1), mFailNum)) SetDefaultBoard(), OnEdited();
    if (returns) {
        static_cast<EditorBoard&>(*this) = *before;
        OnEdited();
        if (LevelEditorWindow* const panel = LevelEditorWindow::GetInstance()) panel->Refresh();
    }
    CenterCamera();
}

std::string LevelEditorManager::GetFileName() const { return LevelFiles::GetLevelName(mEditorLevelInfo.mId, mFailNum); }

bool LevelEditorManager::OpenLevel(int id, int fails) {
    if (!LoadLevelFile(LevelFiles::GetLevelName(id, fails))) return false;
    mEditorLevelInfo.mId = id;
    mFailNum = fails;
    CenterCamera();
    if (LevelEditorWindow* const panel = LevelEditorWindow::GetInstance()) panel->Refresh();
    return true;
}

bool LevelEditorManager::LoadLevelFile(const std::string& name) {
    const std::filesystem::path path = LevelFolder::GetPath(name);
    if (!std::filesystem::exists(path)) {
        SimpleInfoTipWindow::Open("关卡文件不存在：" + name);
        ResetLevel();
        SetDefaultBoard();
        OnEdited();
        return true;
    }
    std::string fault = "it can't be read";
    const auto bytes = ReadFile(path);
    const auto level = bytes ? ReadLevelFile(*bytes, fault, GoalLines::All) : std::nullopt;
    if (level) fault = TakeLevel(*level);
    if (!fault.empty()) SimpleInfoTipWindow::Open(fmt::format("无法打开 {}：{}", name, InChinese(fault)));
    else OnEdited();
    return fault.empty();
}

bool LevelEditorManager::SaveLevelFile(const std::string& name) {
    std::string fault = mEditorLevelInfo.mId > 0 ? FindSaveFault() : "关卡id 必须大于 0";
    const std::string bytes = fault.empty() ? WriteLevelFile(GetLevel()) : "";
    if (fault.empty() && bytes.empty()) fault = "无法保存：关卡太大";
    else if (fault.empty() && !WriteFile(LevelFolder::GetPath(name), bytes)) fault = "保存失败：" + name;
    SimpleInfoTipWindow::Open(fault.empty() ? "保存成功：" + name : fault);
    return fault.empty();
}

void LevelEditorManager::OnEdited() {
    ClearOutsideBounds();
    mIsChanged = true;
}

void LevelEditorManager::HandleMouseEdit(const PointerEvent& event) {
    if (event.kind == PointerKind::Release || event.kind == PointerKind::EndDrag) {
        mEditMode = EditMode::none;
        mLastCell = {};
        if (event.kind == PointerKind::Release) GameLog::Log("编辑器，鼠标抬起");
        return;
    }
    if (!mSelectElement || event.kind == PointerKind::Click || event.kind == PointerKind::Lift) return;
    const CellPos cell = GetCellAt(mContent->FromCanvas(event.position));
    if (event.kind == PointerKind::Press) {
        LevelFileCell* const pressed = GetCell(cell.mX, cell.mY);
        if (!pressed && mSelectElement->mIsCellCard) return; // the first cell decides, and there is none
        mEditMode = pressed && pressed->mOnBoard == 1 ? EditMode::delete_ : EditMode::add;
        if (mSelectElement->mIsCellCard) GameLog::Log("{}", mEditMode == EditMode::delete_ ? "删除" : "添加");
        if (mSelectElement->mIsEditCard) GameLog::Log("编辑物品");
        if (pressed && mSelectElement->mIsEditCard && IsIceBreaker(pressed->GetItemType()))
            return EditorIceBreakerWindow::Open(cell);
    }
    if (mEditMode == EditMode::none) return;

    // A quick mouse passes over several cells in a tick.
    const CellPos from = mLastCell == CellPos() ? cell : mLastCell;
    const int steps = std::max({std::abs(cell.mX - from.mX), std::abs(cell.mY - from.mY), 1});
    for (int step = 1; step <= steps; ++step)
        ApplyAt({from.mX + int(std::lround(float((cell.mX - from.mX) * step) / float(steps))),
                 from.mY + int(std::lround(float((cell.mY - from.mY) * step) / float(steps)))});
}

void LevelEditorManager::ApplyAt(CellPos cell) {
    if (cell == mLastCell || IsOutsideArea(cell.mX, cell.mY)) return;
    mLastCell = cell;
    ApplyCard(*mSelectElement, cell.mX, cell.mY, mEditMode == EditMode::add);
    OnEdited();
}

float LevelEditorManager::GetCentreHeight() const {
    const BoardBorder& border = mEditorLevelInfo.mBorder;
    const BoardBorder shown = border.mMaxY < border.mMinY ? BoardBorder{46, 54, 45, 53} : border;
    return float(shown.mMinY + shown.mMaxY) / 2 * cellSize + cellSize / 2 + CameraOffset_Y;
}

static void SetHeight(Camera& camera, float height) { camera.LookAt({camera.GetPoint().x, height}); }

void LevelEditorManager::CenterCamera() {
    UpdateBounds();
    SetHeight(*mGameCamera, GetCentreHeight());
}

// The heights of what waits above the board and below it.
static std::pair<float, float> GetGroupHeights(const EditorLevelInfo& level) {
    return {float(level.mDropGroups * EditorBoard::dropRows) * cellSize,
            float(level.mScrollGroups * EditorBoard::scrollRows) * cellSize};
}

void LevelEditorManager::SetCameraScroll(float value) {
    const auto [above, below] = GetGroupHeights(mEditorLevelInfo);
    SetHeight(*mGameCamera, GetCentreHeight() + above - (above + below) * value);
}

float LevelEditorManager::GetCameraScroll() const {
    const auto [above, below] = GetGroupHeights(mEditorLevelInfo);
    if (above + below <= 0) return 0;
    return std::clamp((GetCentreHeight() + above - mGameCamera->GetPoint().y) / (above + below), 0.f, 1.f);
}

void LevelEditorManager::SetCameraSize(float value) { mGameCamera->SetSize(value * 11 + 7.5f); }

void LevelEditorManager::OnUpdate() {
    const Vec2 point = mGameCamera->GetPoint();
    const float size = mGameCamera->GetSize();
    if (!mIsChanged && point == mShownPoint && size == mShownSize) return;
    mShownPoint = point;
    mShownSize = size;
    mIsChanged = false;
    RefreshCellViews();
    PlaceGroupLines();
}

void LevelEditorManager::RefreshCellViews() {
    const Vec2 screen = GetWorld().GetRoot().GetSize();
    if (screen.y <= 0) return; // nothing can be seen yet
    const Vec2 half{mGameCamera->GetSize() * screen.x / screen.y, mGameCamera->GetSize()};
    const CellPos first = GetCellAt(mGameCamera->GetPoint() - half), last = GetCellAt(mGameCamera->GetPoint() + half);
    for (auto& [cell, view] : mViews) {
        const bool isInView = cell.first >= first.mX - 2 && cell.first <= last.mX && cell.second >= first.mY - 2 &&
                              cell.second <= last.mY &&
                              CardEditElement::IsSeen(*this, *GetCell(cell.first, cell.second));
        view->GetObject().SetActive(isInView);
        if (isInView) view->Refresh();
    }
    for (int x = std::max(first.mX - 2, area.mMinX); x <= std::min(last.mX, area.mMaxX); ++x)
        for (int y = std::max(first.mY - 2, area.mMinY); y <= std::min(last.mY, area.mMaxY); ++y) {
            if (!CardEditElement::IsSeen(*this, *GetCell(x, y)) || mViews.contains({x, y})) continue;
            Object* const object = (*mCellTemplate)->Make(*mContent);
            if (!object) return;
            object->name = fmt::format("{} {}", x, y);
            object->SetActive(true);
            mViews[{x, y}] = object->Get<CardEditElement>();
            mViews[{x, y}]->Bind(*this, {x, y});
        }
}

// Draws lines below each page, and above each group that waits.
void LevelEditorManager::PlaceGroupLines() {
    mLines->DestroyChildren();
    const EditorLevelInfo& level = mEditorLevelInfo;
    if (level.mBorder.mMaxY < level.mBorder.mMinY) return;
    const float left = float(level.mBorder.mMinX) * cellSize, right = float(level.mBorder.mMaxX + 1) * cellSize;
    const auto add = [&](int row) {
        Object& line = mLines->AddChild("line");
        line.position = {(left + right) / 2, float(row) * cellSize};
        line.SetSize({right - left, 0.05f});
        Image& look = line.Add<Image>();
        look.picture = "white";
        look.color = {1, 0.85f, 0.2f, 0.9f};
        look.sortingOrder = 4;
    };
    const int most = area.mMaxY - area.mMinY;
    for (int i = 1; i <= std::min(level.mScrollGroups, most); ++i) add(level.mBorder.mMinY - i * scrollRows);
    for (int i = 1; i <= std::min(level.mDropGroups, most); ++i) add(level.mBorder.mMaxY + 1 + i * dropRows);
}
