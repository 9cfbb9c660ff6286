#include "engine/scene/Scenes.h"

#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <utility>

std::shared_ptr<SceneLoad> Scenes::Load(const std::string& name, Mode mode, bool mayShow) {
    const auto load = std::make_shared<SceneLoad>(SceneLoad{name, mode, mayShow});
    mPending.push_back({load, nullptr});
    return load;
}

void Scenes::Unload(const std::string& name) {
    const auto shown = std::ranges::find(mShown, name, &Shown::name);
    if (shown == mShown.end()) return;
    const Ref<Object> top = shown->top;
    mShown.erase(shown);
    if (top) top->Destroy();
}

Object* Scenes::Get(const std::string& name) const {
    const auto shown = std::ranges::find(mShown, name, &Shown::name);
    return shown == mShown.end() ? nullptr : shown->top.Get();
}

void Scenes::Keep(Object& object) {
    if (!mKept) {
        mKept = &mRoot.AddChild("kept");
        mKept->SetAnchors({0, 0}, {1, 1}); // what fills the window still does when that changes
        mKept->SetEdges({});
    }
    object.SetParent(*mKept);
}

// Scenes come in the order in which they were asked for: one that is held back holds back those behind it.
void Scenes::Step() {
    while (!mPending.empty()) {
        Pending first = mPending.front();
        const bool isDone = Advance(first);
        if (!isDone) {
            mPending.front() = first;
            return;
        }
        mPending.erase(mPending.begin());
    }
}

// Until the scene may show itself, its textures are loaded.
static void PreparePictures(Object& scene) {
    for (const Image* image : scene.GetAll<Image>())
        if (const Picture* const picture = image->GetPicture()) picture->texture->Prepare();
}

bool Scenes::Advance(Pending& pending) {
    SceneLoad& load = *pending.load;
    if (!std::exchange(load.isReady, true)) {
        const Template* const scene = Template::Get(load.name);
        if (scene) pending.top = scene->Make(mRoot);
        if (!pending.top) return load.isDone = true;
        if (!load.mayShow) PreparePictures(*pending.top);
        pending.top->SetAnchors({0, 0}, {1, 1});
        pending.top->SetEdges({});
    }
    if (!load.mayShow) return false;
    if (load.mode == Mode::Alone)
        for (const Shown& left : std::exchange(mShown, {}))
            if (left.top) left.top->Destroy();
    mShown.push_back({load.name, pending.top});
    if (pending.top && load.mode == Mode::Below) pending.top->SetIndex(0);
    if (pending.top) pending.top->SetActive(true);
    if (mKept) mKept->SetIndex(int(mRoot.GetChildren().size()) - 1);
    // By then the scenes that have left no longer hold their pictures, and the new one has shown its own.
    mRoot.GetWorld().CallLater(0.2f, mRoot.GetLife(), [] { Pictures::GetInstance().ReleaseUnused(); });
    return load.isDone = true;
}
