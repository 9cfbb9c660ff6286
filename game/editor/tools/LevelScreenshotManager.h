// Takes pictures of the levels in the editor's folder. It lives in the editor's scene.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

#include <filesystem>
#include <string>
#include <vector>

class LevelScreenshotManager : public Component {
public:
    static LevelScreenshotManager* GetInstance() { return sInstance; }

    static void StartShots(); // of all levels; begins after the last one taken, when some were taken already
    void Stop() { mIsShooting = false; }

    bool IsShooting() const { return mIsShooting; }
    std::size_t GetTaken() const { return mNextIndex; }
    std::size_t GetCount() const { return mLevelPaths.size(); }

    // The part of a screen that a phone has, 9 : 16, in its middle.
    static Rect GetCaptureRect(Vec2 screen);
    static bool SavePicture(const std::string& file); // of what is shown there now

private:
    void OnCreated() override { sInstance = this; }
    void ListLevelFiles();
    Routine ShootAll();
    void FitCamera();

    static inline Ref<LevelScreenshotManager> sInstance;

    std::vector<std::filesystem::path> mLevelPaths;
    std::size_t mNextIndex = 0;
    bool mIsShooting = false;
};
