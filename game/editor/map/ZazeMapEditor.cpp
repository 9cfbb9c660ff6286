#include "game/editor/map/ZazeMapEditor.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/widgets/DragListener.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/panel/EditorNumber.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

COMPONENT(ZazeMapEditor);

void ZazeMapEditor::OnCreated() {
    const LevelEditorManager* const editor = LevelEditorManager::GetInstance();
    const LevelInfo* const level =
        editor ? ProgressManager::GetInstance().GetLevel(editor->mEditorLevelInfo.mId - 1) : nullptr;
    if (level) CurrentLevel::StandOnMap(level->mIndex);
    mInputField_ID->text = std::to_string(CurrentLevel::mMapToLevel + 1);
}

void ZazeMapEditor::OnStarted() {
    mMarkerLayer->SetParent(*mMap->GetObject().GetAll<ScrollView>()[0]->GetContent(), false);
    mMarkerLayer->SetEdges({});
    mMap->GetObject().Find("WaysBack")->SetActive(false); // to the player
    for (int kind = 0; kind < MapBlocks::KindCount; ++kind) {
        AddMarkers(kind, MapBlocks::GetInstance().GetPlaces()[std::size_t(kind)], false);
        AddMarkers(kind, MapBlocks::GetInstance().GetPoints()[std::size_t(kind)], true);
    }
    EditorNumber::OnEnded(mInputField_ID, this, [this](int level) {
        const int shown = std::clamp(level, 1, ProgressManager::LevelCount);
        mInputField_ID->text = std::to_string(shown);
        CurrentLevel::StandOnMap(shown - 1);
        mMap->ScrollToTargetLevel(true);
    });
    ListenToButtons();
}

void ZazeMapEditor::OnDestroyed() {
    mDraft.Forget();
    CurrentLevel::StandOnMap(GetReachedLevel()); // the players' map begins there again
}

void ZazeMapEditor::ListenToButtons() {
    // The build has copies of the tables, but not of this picture, which lies beside the real ones.
    const auto save = [this] { Save(Assets::Find("art/map/node.svg").parent_path()); };
    OnClick(mButtonMarkers, {this, [this] {
                                 for (const PosMarker& marker : mMarkers)
                                     marker.object->SetActive(!marker.object->IsActive());
                             }});
    OnClick(mButtonLevelPoints, {this, [this] {
                                     mHasLevelPoints = !mHasLevelPoints;
                                     if (mHasLevelPoints) mMap->RefreshLevelPoints();
                                 }});
    OnClick(mButtonSave, {this, save});
    OnClick(mButtonExit, {this, &ZazeMapEditor::Exit});
    OnClick(mButtonSaveFirst, {this, [this, save] {
                                   mQuestion->SetActive(false);
                                   save();
                                   if (mDraft.IsSaved()) Exit();
                               }});
    OnClick(mButtonForget, {this, [this] {
                                mDraft.Forget();
                                Exit();
                            }});
    OnClick(mButtonStay, {this, [this] { mQuestion->SetActive(false); }});
    mAc_ESC = {this, &ZazeMapEditor::Exit};
}

void ZazeMapEditor::Exit() {
    if (mDraft.IsSaved()) GetObject().Destroy();
    else mQuestion->SetActive(!mQuestion->IsActive());
}

void ZazeMapEditor::Save(const std::filesystem::path& folder) {
    if (folder.empty()) LogError("the map can't be saved: this build has no sources");
    const bool isSaved = !folder.empty() && mDraft.Save(folder);
    SimpleInfoTipWindow::Open(isSaved ? "保存成功：assets/art/map" : "保存失败：assets/art/map");
}

void ZazeMapEditor::AddMarkers(int kind, const std::vector<Vec2>& points, bool isLevel) {
    for (std::size_t i = 0; i < points.size(); ++i) {
        Object& marker = *(*mMarker)->Make(*mBlockList[std::size_t(kind)]);
        marker.name = (isLevel ? "pos-" : "place-") + std::to_string(i);
        marker.Find("Image")->Get<Image>()->picture = isLevel ? "badge_orange" : "badge_blue";
        marker.Find("Image/Text")->Get<Text>()->text = isLevel ? marker.name : std::to_string(i);
        marker.SetActive(true);
        mMarkers.push_back({&marker, kind, i, isLevel});
        DragListener& listener = DragListener::Get(&marker);
        listener.beginDrag = {this, [this](Object* held, const PointerEvent& event) {
                                  mGrabbed =
                                      held->position - held->GetParent()->FromCanvas(event.position - event.delta);
                              }};
        listener.onDrag = {
            this, [this, dragged = mMarkers.back()](Object*, const PointerEvent& event) { Drag(dragged, event); }};
    }
}

void ZazeMapEditor::Drag(const PosMarker& marker, const PointerEvent& event) {
    const MapBlocks& map = MapBlocks::GetInstance();
    const float top = map.GetBlocks()[0].top;
    const Vec2 to = marker.object->GetParent()->FromCanvas(event.position) + mGrabbed;
    if (marker.isLevel) mDraft.MoveLevel(marker.kind, marker.number, to);
    else mDraft.MovePlace(marker.kind, marker.number, to);

    // The strip begins above the last level. When that moves, what lies under the mouse stays there.
    Object& content = *mMarkerLayer->GetParent();
    content.position.y -= (map.GetBlocks()[0].top - top) * content.scale.y;
    mMap->LayOut();
    LayoutBlocks();
}

// Each kind of block is seen only once at a time.
static std::size_t FindNearest(int kind, float height) {
    const std::vector<MapBlock>& blocks = MapBlocks::GetInstance().GetBlocks();
    const auto getDistance = [&](std::size_t i) { return std::abs(blocks[i].top - blocks[i].height / 2 - height); };
    std::size_t nearest = std::size_t(kind);
    for (std::size_t i = nearest; i < blocks.size(); i += MapBlocks::KindCount)
        if (getDistance(i) < getDistance(nearest)) nearest = i;
    return nearest;
}

void ZazeMapEditor::LayoutBlocks() {
    const MapBlocks& map = MapBlocks::GetInstance();
    const float middle = mMarkerLayer->FromCanvas(GetObject().ToCanvas()).y - mMarkerLayer->GetRect().max.y;
    for (int kind = 0; kind < MapBlocks::KindCount; ++kind) {
        const std::size_t number = FindNearest(kind, middle);
        const MapBlock& block = map.GetBlocks()[number];
        Object& markers = *mBlockList[std::size_t(kind)];
        markers.SetAnchoredPosition({0, block.top - block.height / 2});
        Object* const caption = markers.Find("caption");
        caption->position.y = block.height / 2 - 20;
        caption->Find("Text")->Get<Text>()->text =
            fmt::format("地图块 {}　类型 {}　起始关卡点 {}", number, kind, block.start);
    }
    for (const PosMarker& marker : mMarkers) {
        const Vec2 at = (marker.isLevel ? map.GetPoints() : map.GetPlaces())[std::size_t(marker.kind)][marker.number];
        marker.object->position = at;
        marker.object->Find("Image")->position.x = std::clamp(at.x, -308.f, 308.f) - at.x; // all of it is seen
    }
    if (mHasLevelPoints) return;
    for (LevelPoint* level : mMap->GetObject().GetAll<LevelPoint>()) level->GetObject().SetActive(false);
}
