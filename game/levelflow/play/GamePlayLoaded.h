// Starts the level when its scene has come, and chooses the music.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"

class GamePlayLoaded : public Component {
public:
    static GamePlayLoaded* GetInstance() { return sInstance; }

    Routine PlayLevelMusic();                             // once the level has scrolled in
    Object* GetBackground() const { return mBackground; } // what lies behind the board

private:
    PART(Object, mBackground);

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;

    static inline Ref<GamePlayLoaded> sInstance;
};
