// The game's pictures by name: those that the build made of assets/art, and those that the game makes while it runs.
//
//     mIcon->picture = "coin";                                            an Image asks by itself
//     mAvatar = Pictures::GetInstance().Add("avatar 7", pixels);          seen as long as somebody keeps it or shows it
//     Pictures::GetInstance().ReleaseUnused();                            textures that nobody shows
//     Pictures::GetInstance().SetDresses({"winter"});                     winter_coin takes the place of coin
#pragma once

#include "engine/base/Geometry.h"
#include "engine/render/Renderer.h"

#include <functional>
#include <future>
#include <initializer_list>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class World;

// A texture that is loaded when it is first drawn, or ahead.
class Texture {
public:
    using Load = std::function<std::optional<Pixels>()>;
    explicit Texture(Load load) : mLoad(std::move(load)) {}
    Texture(const Texture&) = delete;
    ~Texture();

    TextureId Get(); // none where LoadMissing is still to load it
    void Prepare();  // begins to load it beside the game; then SendPrepared hands it to the graphics chip
    void Release();  // unless it is still being loaded

    // Loads at once all textures that Get has missed. False when there were none; otherwise the frame has to be drawn
    // again.
    static bool LoadMissing();

    // Called with every frame. Hands the graphics chip a part of what is prepared, so that no frame takes long.
    static void SendPrepared();

    // Says that a cover hides everything for so long. Until then, missing textures aren't drawn but prepared, and hold
    // up nothing.
    static void LoadBehindCover(World& world, float seconds);

private:
    bool IsLoading() const;
    void Begin();
    void Send(std::size_t bytes);

    static inline std::vector<Texture*> sPrepared, sMissing;
    static inline std::weak_ptr<const void> sCover; // expires when the cover opens

    Load mLoad;
    std::future<std::optional<Pixels>> mLoading;
    std::optional<Pixels> mPixels; // mSent of its rows have been sent
    int mSent = 0;
    TextureId mId = 0;
    int mRenderer = 0; // the number of the renderer that has the texture
};

struct Picture {
    Vec2 size;   // in canvas units
    Rect border; // of a nine-slice picture: the widths at left and bottom (min), right and top (max)
    Rect inner;  // the part of the size that isn't empty, from the lower-left corner
    Rect part;   // of the texture, from its upper-left corner
    std::shared_ptr<Texture> texture;

    bool IsNineSlice() const { return border != Rect{}; }
};

class Pictures {
public:
    static Pictures& GetInstance();

    // None, and once a line in the log, when there is no such picture.
    std::shared_ptr<const Picture> Find(const std::string& name);
    bool Has(const std::string& name) const { return mBuilt.contains(name) || mMade.contains(name); }

    // Takes the place of one with the same name. Each pixel fills a canvas unit.
    std::shared_ptr<const Picture> Add(const std::string& name, Pixels pixels);

    // For pictures that will be shown soon: loading their textures then holds up nothing. Who keeps the answer keeps them
    // also through a change of scene.
    std::vector<std::shared_ptr<const Picture>> Prepare(std::initializer_list<const char*> names);

    // From now on, a picture gives way to one whose name has one of these words in front of it. The first that exists
    // is shown.
    void SetDresses(std::vector<std::string> dresses);
    bool IsDressed(const std::string& name) const { return FindDressed(name) != nullptr; }

    int GetVersion() const { return mVersion; } // changes when a name may have got another picture

    void ReleaseUnused();
    void Reload(); // takes over what the build has made since

private:
    Pictures();
    std::shared_ptr<const Picture> FindDressed(const std::string& name) const;

    std::map<std::string, std::shared_ptr<const Picture>> mBuilt; // empty under names that were asked for in vain
    std::map<std::string, std::weak_ptr<const Picture>> mMade;
    std::vector<std::string> mDresses;
    int mVersion = 0;
};
