// Leads the editor: its board under the mouse, its camera, and the way of a level from and to its file.
#pragma once

#include "engine/picture/Camera.h"
#include "engine/scene/Part.h"
#include "game/editor/model/EditorBoard.h"

#include <map>
#include <string>

class CardEditElement;

enum class EditMode { none, add, delete_ };

class LevelEditorManager : public Component, public EditorBoard {
public:
    static constexpr float CameraOffset_Y = -0.5f;
    static inline int mFailNum = 0; // which of a level's files is edited; it stays while the level is tried out

    static LevelEditorManager* GetInstance() { return sInstance; }
    static bool IsOpen() { return sInstance; }

    const CardInfo* mSelectElement = nullptr; // without one the mouse does nothing

    // A file that can't be edited changes nothing, neither the level nor its number, and a toast says why.
    bool OpenLevel(int id, int fails);
    bool LoadLevelFile(const std::string& name);
    bool SaveLevelFile(const std::string& name);
    std::string GetFileName() const; // of what is edited

    void OnEdited();            // whoever has changed the level calls this
    void KeepForReturn() const; // what isn't saved yet, while the level is tried out

    void HandleMouseEdit(const PointerEvent& event);
    void PauseDrag() { mLastCell = {}; } // the cells between the last one and the next are left out

    void CenterCamera();
    void SetCameraScroll(float value); // 0 shows what waits above, 1 the last page
    float GetCameraScroll() const;
    void SetCameraSize(float value); // from 0, near, to 1
    Camera& GetCamera() const { return *mGameCamera; }

    void RefreshCellViews();

private:
    PART(Camera, mGameCamera);
    PART(Object, mContent);
    PART(Object, mLines);
    VALUE(const Template*, mCellTemplate);

    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;

    void ApplyAt(CellPos cell);
    float GetCentreHeight() const;
    void PlaceGroupLines();

    static inline Ref<LevelEditorManager> sInstance;

    std::map<std::pair<int, int>, Ref<CardEditElement>> mViews; // of cells that have been seen
    EditMode mEditMode = EditMode::none;
    CellPos mLastCell; // of this drag; {0, 0} while there is none
    Vec2 mShownPoint;
    float mShownSize = 0;
    bool mIsChanged = true;
};
