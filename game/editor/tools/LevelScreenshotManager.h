// A picture of every level in the editor's folder, one after the other. It lives in the editor's scene.
#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"

#include <filesystem>
#include <string>
#include <vector>

class LevelScreenshotManager : public Component {
public:
    static LevelScreenshotManager* GetInstance() { return sInstance; }

    static void StartShots(); // begins after the last one taken, when some were taken already
    Callback<> onFinished;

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
};
