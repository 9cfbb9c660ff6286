// The scene of the small games: it holds the one that is played, and knows when nobody may set off.
#pragma once

#include "engine/scene/Part.h"

class SmallGameRunningManager : public Component {
public:
    static SmallGameRunningManager* GetInstance() { return sInstance; }

    void Restart();                // from its begin
    void End() { mIsOver = true; } // without a result: whoever leaves while the dog runs to the rabbit finds both again

    // Above 0 while the camera shows the scene or a stick moves: then no actor sets off. Without the scene it is 0.
    static int IsBusy();
    static void AddBusy();
    static void RemoveBusy();

    static void EndCameraIntro() { mCameraTween = false; }
    static bool IsCameraIntro() { return mCameraTween; }

    // The first result counts: who has won can't lose any more. False when there was one.
    static bool OpenResult(const char* window);

private:
    VALUES(const Template*, mGameTemplates); // by the games' ids
    VALUE(std::string, mMusic);

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    void LoadCurrentGame();

    static inline Ref<SmallGameRunningManager> sInstance;
    static inline bool mCameraTween = true;

    int mBusyCount = 0;
    bool mIsOver = false;
    Ref<Object> mRunningGame;
};
