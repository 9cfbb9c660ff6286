// Plays an animation whose pictures stand in rows and columns of a single one, from its upper-left corner on:
//
//     <Image picture="flames" size="80 80"><with:TextureSheetAnimation Rows="2" Columns="8"/></Image>
//
// On an object without a picture of its own it plays all that lie below, each OffsetMat steps ahead of the one before.
#include "engine/base/Random.h"
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/World.h"

#include <algorithm>

class TextureSheetAnimation : public Component {
    VALUE(int, Rows, 4);
    VALUE(int, Columns, 4);
    VALUE(float, Fps, 20);
    VALUE(int, OffsetMat, 0);
    VALUE(Vec2, SelfTiling, Vec2()); // the part of the sheet that is seen at once; usually one of its pictures
    VALUE(bool, IsLoop, true);
    VALUE(bool, IsReverse, false);
    VALUE(bool, IsRandomOffsetForInctance, false); // so that a row of torches doesn't burn alike

    void OnShown() override {
        if (Rows > 0 && Columns > 0 && Fps > 0) Play();
    }

    Routine Play() {
        const int count = Rows * Columns;
        const int first = IsRandomOffsetForInctance ? LookRandom().Range(0, count) : 0;
        Show(first);
        for (int step = 1; IsLoop || step < count;) {
            co_await Seconds(1 / Fps);
            if (IsInView()) Show(first + step++);
        }
    }

    // What leaves the screen goes on from there when it comes back.
    bool IsInView() const {
        const Rect screen{{}, GetWorld().GetRoot().GetSize()};
        return std::ranges::any_of(GetObject().GetAll<Image>(), [&](const Image* image) {
            const Rect own = image->GetObject().GetRect();
            const Vec2 first = image->GetObject().ToCanvas(own.min), last = image->GetObject().ToCanvas(own.max);
            return Rect{Min(first, last), Max(first, last)}.Overlaps(screen);
        });
    }

    void Show(int step) {
        if (Image* const own = GetObject().Get<Image>()) return Show(*own, step);
        for (Image* const image : GetObject().GetAll<Image>()) {
            Show(*image, step);
            step += OffsetMat;
        }
    }

    // The whole sheet lies behind the rectangle, moved so that one of its cells fills it.
    void Show(Image& image, int step) const {
        const Picture* const sheet = image.GetPicture();
        if (!sheet) return;
        const int count = Rows * Columns, passed = (step % count + count) % count;
        const int frame = IsReverse ? count - 1 - passed : passed;
        const Vec2 cells{float(Columns), float(Rows)}, size = image.GetObject().GetSize();
        const Vec2 seen = SelfTiling->x > 0 && SelfTiling->y > 0 ? *SelfTiling : Vec2{1 / cells.x, 1 / cells.y};
        image.repeats = true;
        image.repeatScale = {size.x / (seen.x * sheet->size.x), size.y / (seen.y * sheet->size.y)};
        image.offset = {-float(frame % Columns) / cells.x, -float(Rows - 1 - frame / Columns) / cells.y};
    }
};
COMPONENT(TextureSheetAnimation);
