// Lays out the map on the map itself: each level hangs on a marker, and so does what stands beside the road. All blocks
// of a kind follow at once.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/app/windows/BaseWindow.h"
#include "game/editor/map/MapDraft.h"
#include "game/map/level/ZazeMap.h"

#include <vector>

class ZazeMapEditor : public BaseWindow {
public:
    void Save(const std::filesystem::path& folder);

private:
    PART(ZazeMap, mMap);
    PART(InputField, mInputField_ID);
    PART(Object, mButtonMarkers);
    PART(Object, mButtonLevelPoints);
    PART(Object, mButtonSave);
    PART(Object, mButtonExit);
    PART(Object, mQuestion); // before unsaved moves are lost
    PART(Object, mButtonSaveFirst);
    PART(Object, mButtonForget);
    PART(Object, mButtonStay);
    PART(Object, mMarkerLayer); // lies on the map, and lets no tap through to it
    PARTS(Object, mBlockList);  // of markers, one for each kind
    VALUE(const Template*, mMarker);

    struct PosMarker {
        Object* object;
        int kind;
        std::size_t number; // of the level, or the place, in its block
        bool isLevel;
    };

    void OnCreated() override;
    void OnStarted() override;
    void OnLateUpdate() override { LayoutBlocks(); }
    void OnDestroyed() override;

    void ListenToButtons();
    void AddMarkers(int kind, const std::vector<Vec2>& points, bool isLevel);
    void Drag(const PosMarker& marker, const PointerEvent& event);
    void LayoutBlocks();
    void Exit();

    MapDraft mDraft{MapBlocks::GetInstance()};
    std::vector<PosMarker> mMarkers;
    Vec2 mGrabbed; // where a marker is held
    bool mHasLevelPoints = true;
};
