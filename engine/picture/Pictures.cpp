// Reads the table of pictures that tools/packer writes, and loads and frees their textures.
#include "engine/picture/Pictures.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/render/Mipmaps.h"
#include "engine/render/PackedPixels.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <chrono>
#include <limits>
#include <set>
#include <sstream>
#include <utility>

Texture::~Texture() {
    mLoading = {}; // waits for it
    std::erase(sMissing, this);
    Release();
}

bool Texture::IsLoading() const {
    return mLoading.valid() && mLoading.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

static std::optional<Pixels> LoadWithMipmaps(const Texture::Load& load) {
    std::optional<Pixels> pixels = load();
    if (pixels) AddMipmaps(*pixels);
    return pixels;
}

void Texture::Begin() {
    Renderer& renderer = Renderer::GetInstance();
    if (mRenderer == renderer.number) return;
    mRenderer = renderer.number;
    mPixels = mLoading.valid() ? mLoading.get() : LoadWithMipmaps(mLoad);
    mId = mPixels ? renderer.BeginTexture(mPixels->width, mPixels->height) : 0;
    mSent = 0;
}

void Texture::Send(std::size_t bytes) {
    if (!mPixels) return;
    const int all = CountRows(*mPixels), rows = std::clamp(int(bytes / (4u * mPixels->width)), 1, all - mSent);
    Renderer::GetInstance().SendRows(mId, *mPixels, mSent, rows);
    mSent += rows;
    if (mSent == all) mPixels.reset();
}

TextureId Texture::Get() {
    if (mRenderer == Renderer::GetInstance().number && !mPixels) return mId;
    if (sCover.expired()) sMissing.push_back(this);
    Prepare();
    return 0;
}

bool Texture::LoadMissing() {
    const bool areMissing = !sMissing.empty();
    for (Texture* const texture : std::exchange(sMissing, {})) {
        texture->Begin();
        texture->Send(std::numeric_limits<int>::max());
    }
    return areMissing;
}

void Texture::Prepare() {
    if (mLoading.valid() || mRenderer == Renderer::GetInstance().number) return;
    mLoading = std::async(std::launch::async, LoadWithMipmaps, mLoad);
    sPrepared.push_back(this);
}

void Texture::SendPrepared() {
    const std::size_t part = sCover.expired() ? 1 << 20 : 4 << 20; // bytes; a million takes a millisecond or two
    std::erase_if(sPrepared, [](const Texture* texture) { return !texture->mLoading.valid() && !texture->mPixels; });
    for (Texture* const texture : sPrepared) {
        if (texture->IsLoading()) continue;
        texture->Begin();
        return texture->Send(part);
    }
}

void Texture::LoadBehindCover(World& world, float seconds) {
    const auto cover = std::make_shared<int>();
    sCover = cover;
    world.CallLater(seconds, world.GetRoot().GetLife(), [cover] {});
}

void Texture::Release() {
    if (IsLoading()) return;
    if (mId && mRenderer == Renderer::GetInstance().number) Renderer::GetInstance().ReleaseTexture(mId);
    std::erase(sPrepared, this);
    mLoading = {};
    mPixels.reset();
    mRenderer = 0;
    mId = 0;
}

Pictures& Pictures::GetInstance() {
    static Pictures instance;
    return instance;
}

Pictures::Pictures() {
    Renderer::GetInstance(); // which then outlives the textures
    Reload();
}

static std::optional<Pixels> LoadPixels(const std::string& file, const std::filesystem::path& path) {
    std::optional<Pixels> pixels = UnpackPixels(ReadFile(path).value_or(""));
    if (!pixels) LogError("{} is missing or damaged", file);
    return pixels;
}

void Pictures::Reload() {
    mBuilt.clear();
    ++mVersion;
    std::istringstream table(Assets::Read("art/pictures.txt").value_or(""));
    std::map<std::string, std::shared_ptr<Texture>> textures;
    std::string name, file;
    const auto read = [&](Rect& rect) { table >> rect.min.x >> rect.min.y >> rect.max.x >> rect.max.y; };
    while (table >> name >> file) {
        Picture picture;
        table >> picture.size.x >> picture.size.y;
        read(picture.border);
        read(picture.inner);
        read(picture.part);
        auto& texture = textures[file];
        if (!texture) // found now: other threads load it, and the folders of the assets may change meanwhile
            texture = std::make_shared<Texture>(
                [file, path = Assets::Find("art/" + file + ".pixels")] { return LoadPixels(file, path); });
        picture.texture = texture;
        mBuilt[name] = std::make_shared<Picture>(picture);
    }
    if (!table.eof()) LogError("the table of pictures is damaged at {}", name);
}

std::shared_ptr<const Picture> Pictures::Find(const std::string& name) {
    const auto made = mMade.find(name);
    if (made != mMade.end())
        if (auto picture = made->second.lock()) return picture;
    if (auto dressed = FindDressed(name)) return dressed;
    const auto [built, isNew] = mBuilt.try_emplace(name);
    if (isNew) LogError("there is no picture {}", name);
    return built->second;
}

std::shared_ptr<const Picture> Pictures::FindDressed(const std::string& name) const {
    for (const std::string& dress : mDresses) {
        const auto dressed = mBuilt.find(dress + "_" + name);
        if (dressed != mBuilt.end() && dressed->second) return dressed->second;
    }
    return nullptr;
}

void Pictures::SetDresses(std::vector<std::string> dresses) {
    mDresses = std::move(dresses);
    ++mVersion;
}

std::vector<std::shared_ptr<const Picture>> Pictures::Prepare(std::initializer_list<const char*> names) {
    std::vector<std::shared_ptr<const Picture>> found;
    for (const char* name : names)
        if (const auto picture = Find(name)) found.push_back(picture), picture->texture->Prepare();
    return found;
}

std::shared_ptr<const Picture> Pictures::Add(const std::string& name, Pixels pixels) {
    std::erase_if(mMade, [](const auto& made) { return made.second.expired(); });
    const Vec2 size{float(pixels.width), float(pixels.height)};
    const auto texture = std::make_shared<Texture>([pixels = std::move(pixels)] { return pixels; });
    const auto picture = std::make_shared<const Picture>(Picture{size, {}, {{}, size}, {{0, 0}, {1, 1}}, texture});
    mMade[name] = picture;
    ++mVersion;
    return picture;
}

// Whoever shows a picture keeps it.
void Pictures::ReleaseUnused() {
    std::set<Texture*> used;
    for (const auto& [name, picture] : mBuilt)
        if (picture.use_count() > 1) used.insert(picture->texture.get());
    for (const auto& [name, picture] : mBuilt)
        if (picture && !used.contains(picture->texture.get())) picture->texture->Release();
}
