// Plays the pictures that stand in the rows and columns of one, from its upper-left corner on:
//
//     <Image picture="flames" size="80 80"><with:TextureSheetAnimation Rows="2" Columns="8"/></Image>
#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Pictures.h"
#include "engine/Random.h"
#include "engine/Routine.h"

class TextureSheetAnimation : public Component {
    VALUE(int, Rows, 4);
    VALUE(int, Columns, 4);
    VALUE(float, Fps, 20);
    VALUE(bool, IsLoop, true);
    VALUE(bool, IsReverse, false);
    VALUE(bool, IsRandomOffsetForInctance, false); // so that a row of torches doesn't burn alike

    void OnShown() override {
        if (Rows > 0 && Columns > 0 && Fps > 0) Play();
    }

    Routine Play() {
        const int count = Rows * Columns;
        const int first = IsRandomOffsetForInctance ? LookRandom().Range(0, count) : 0;
        for (int step = 0; IsLoop || step < count; ++step) {
            const int frame = (first + step) % count;
            Show(IsReverse ? count - 1 - frame : frame);
            co_await Seconds(1 / Fps);
        }
    }

    // The whole sheet lies behind the rectangle, moved so that one of its cells fills it.
    void Show(int frame) {
        Image* const image = GetObject().Get<Image>();
        const Picture* const sheet = image ? image->GetPicture() : nullptr;
        if (!sheet) return;
        const Vec2 cells{float(Columns), float(Rows)}, size = GetObject().GetSize();
        image->repeats = true;
        image->repeatScale = {cells.x * size.x / sheet->size.x, cells.y * size.y / sheet->size.y};
        image->offset = {-float(frame % Columns) / cells.x, -float(Rows - 1 - frame / Columns) / cells.y};
    }
};
COMPONENT(TextureSheetAnimation);
