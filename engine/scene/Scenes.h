// Scenes are templates that fill the canvas: one shown alone, or several on top of each other.
//
//     world.GetScenes().Load("MapScene");                                    // replaces what is shown
//     world.GetScenes().Load("LoadingScene", Scenes::Mode::OnTop);           // over it
//     world.GetScenes().Load("GameScene", Scenes::Mode::Below);              // under all that is shown
//
//     mLoad = GetWorld().GetScenes().Load("MapScene", Scenes::Mode::Alone, false); // made, but held back
//     mLoad->mayShow = true;                                                 // now it may take over
#pragma once

#include "engine/base/Ref.h"

#include <memory>
#include <string>
#include <vector>

class Object;

enum class SceneMode { Alone, OnTop, Below };

// Tells how far a scene is with loading, and lets it show.
struct SceneLoad {
    std::string name;
    SceneMode mode = SceneMode::Alone;
    bool mayShow = true;
    bool isReady = false; // made; it is shown as soon as it may be
    bool isDone = false;  // shown, or there is no such scene
};

class Scenes {
public:
    using Mode = SceneMode;

    explicit Scenes(Object& root) : mRoot(root) {}

    // Takes effect in the next tick at the earliest.
    std::shared_ptr<SceneLoad> Load(const std::string& name, Mode mode = Mode::Alone, bool mayShow = true);
    void Unload(const std::string& name);
    Object* Get(const std::string& name) const; // the scene's top object, when it is shown

    // The object survives all changes of scene, and lies on top of them.
    void Keep(Object& object);

    void Step();

private:
    struct Shown {
        std::string name;
        Ref<Object> top;
    };
    struct Pending {
        std::shared_ptr<SceneLoad> load;
        Ref<Object> top;
    };

    bool Advance(Pending& pending); // true when it is done

    Object& mRoot;
    Ref<Object> mKept;
    std::vector<Shown> mShown;
    std::vector<Pending> mPending;
};
