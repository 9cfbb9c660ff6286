// DrawFrame walks down the tree, sorts what each canvas holds, and lets every drawable paint itself.
#include "engine/picture/Frame.h"

#include "engine/picture/Canvas.h"
#include "engine/picture/Drawable.h"
#include "engine/picture/Look.h"
#include "engine/picture/Mask.h"
#include "engine/picture/Painter.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"

#include <algorithm>
#include <cmath>
#include <deque>

Vec2 GetCanvasSize(int width, int height) {
    const float pixels = std::min(float(width) / SmallestCanvas.x, float(height) / SmallestCanvas.y); // in a unit
    return {float(width) / pixels, float(height) / pixels};
}

void Look::Clip(const Rect& rect) {
    const Vec2 corners[] = {toFrame * rect.min, toFrame * Vec2{rect.max.x, rect.min.y}, toFrame * rect.max,
                            toFrame * Vec2{rect.min.x, rect.max.y}};
    const auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
    const auto [bottom, top] = std::ranges::minmax(corners, {}, &Vec2::y);
    const auto cut = [](int& begin, int& length, float from, float to) {
        const float end = std::clamp(std::round(to), float(begin), float(begin + length));
        begin = int(std::clamp(std::round(from), float(begin), end));
        length = int(end) - begin;
    };
    cut(scissor.x, scissor.width, left.x, right.x);
    cut(scissor.y, scissor.height, bottom.y, top.y);
}

// One for all frames, so that their lists needn't grow anew each time.
class FrameWalk {
public:
    void Draw(const Object& root, int width, int height);

private:
    // The order of drawing: the least comes first.
    struct Key {
        int sortingOrder;
        float nearness;
        std::size_t index; // in the tree

        friend auto operator<=>(const Key&, const Key&) = default;
    };
    struct Item {
        const Drawable* drawable; // or none: then it is a canvas
        const Object* canvas;
        Look look; // of the drawable's object, or of what is above the canvas
    };
    struct Items {
        std::vector<Item> items;
        std::vector<Key> keys;

        void Add(int sortingOrder, float depth, const Item& item) {
            keys.push_back({sortingOrder, -depth, items.size()});
            items.push_back(item);
        }
    };

    void DrawCanvas(const Object& top, const Look& above);
    void Visit(const Object& object, const Look& above, const Object& top, Items& items);
    const Mask::Place* FindMask(const Drawable& drawable) const;

    std::vector<const Drawable*> mDrawables; // of the object that is being visited
    std::vector<Mask::Place> mMasks;
    std::deque<Items> mItems; // for each canvas that is being drawn: they lie in each other
    std::size_t mDepth = 0;
};

void FrameWalk::DrawCanvas(const Object& top, const Look& above) {
    if (mItems.size() == mDepth) mItems.emplace_back();
    Items& found = mItems[mDepth++];
    found.items.clear();
    found.keys.clear();
    Visit(top, above, top, found);
    if (!std::ranges::is_sorted(found.keys)) std::ranges::sort(found.keys);
    for (const Key& key : found.keys) {
        const auto& [drawable, canvas, look] = found.items[key.index];
        if (canvas) {
            DrawCanvas(*canvas, look);
        } else {
            Painter painter(*drawable, look, drawable->masked ? FindMask(*drawable) : nullptr);
            drawable->Draw(painter);
        }
    }
    --mDepth;
}

void FrameWalk::Visit(const Object& object, const Look& above, const Object& top, Items& items) {
    if (!object.IsActive()) return;
    Look look = above;
    look.toFrame = above.toFrame * object.GetTransform();
    look.depth += object.depth;
    look.canvas = nullptr;
    look.mask = nullptr;
    mDrawables.clear();
    for (const auto& component : object.GetComponents()) component->AddLook(look);
    if (look.alpha <= 0 || look.scissor.width == 0 || look.scissor.height == 0) return;
    if (look.canvas && &object != &top)
        return items.Add(look.canvas->sortingOrder, look.depth, {nullptr, &object, above});

    if (look.mask) mMasks.push_back(look.mask->GetPlace(look.toFrame));
    for (const Drawable* drawable : mDrawables)
        items.Add(drawable->sortingOrder, look.depth, {drawable, nullptr, look});
    if (object.clipsChildren) look.Clip(object.GetRect());
    for (const auto& child : object.GetChildren()) Visit(*child, look, top, items);
}

// The mask of the nearest object above that has one.
const Mask::Place* FrameWalk::FindMask(const Drawable& drawable) const {
    for (const Object* above = &drawable.GetObject(); above && !mMasks.empty(); above = above->GetParent())
        for (const Mask::Place& mask : mMasks)
            if (mask.scope == above) return &mask;
    return nullptr;
}

void FrameWalk::Draw(const Object& root, int width, int height) {
    const float pixels = float(width) / root.GetSize().x; // in a unit
    Look look{.drawables = mDrawables};
    look.toFrame = {{pixels, 0}, {0, pixels}, {}};
    look.scissor = {0, 0, width, height};
    Renderer& renderer = Renderer::GetInstance();
    do {
        mMasks.clear();
        renderer.BeginFrame(width, height);
        DrawCanvas(root, look);
    } while (Texture::LoadMissing());
    renderer.EndFrame();
}

void DrawFrame(const Object& root, int width, int height) {
    static FrameWalk walk;
    walk.Draw(root, width, height);
}

Pixels TakePicture(Object& object) {
    Renderer& renderer = Renderer::GetInstance();
    const Vec2 size = object.GetSize();
    const float pixels = std::min({1.0f, float(renderer.GetWidth()) / size.x, float(renderer.GetHeight()) / size.y});
    if (pixels == 0) return {};
    const Vec2 place = std::exchange(object.position, size * object.pivot);
    DrawFrame(object, int(size.x * pixels), int(size.y * pixels));
    object.position = place;
    return renderer.ReadFrame();
}
