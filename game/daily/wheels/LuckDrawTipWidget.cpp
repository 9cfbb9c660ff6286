// Shows the day's lines one after the other: one rolls up and out, the next comes from below.
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "engine/text/Text.h"
#include "game/daily/wheels/LuckDrawManager.h"

namespace {

class LuckDrawTipWidget : public Component {
    PART(Text, mText_0);
    PART(Text, mText_1);

    void OnShown() override {
        for (Text* text : {&*mText_0, &*mText_1}) text->text = "";
        mTips = LuckDrawManager::GetInstance().GetTipTexts();
        if (mTips.size() == 1) PlaceFirst();
        else if (!mTips.empty()) Roll();
    }

    void PlaceFirst() {
        mText_0->GetObject().position = {};
        mText_0->text = mTips.front();
    }

    Routine Roll() {
        for (std::size_t tip = 0;; ++tip) {
            ShowNext(tip);
            co_await Seconds(5);
        }
    }

    void ShowNext(std::size_t tip) {
        const float height = GetObject().GetSize().y;
        Text& leaving = tip % 2 == 0 ? *mText_0 : *mText_1;
        Text& coming = tip % 2 == 0 ? *mText_1 : *mText_0;
        MoveTo(&leaving, {0, height}, 1, Ease::OutSine);
        coming.text = mTips[tip % mTips.size()];
        coming.GetObject().position = {0, -height};
        MoveTo(&coming, {}, 1, Ease::OutSine);
    }

    std::vector<std::string> mTips;
};

COMPONENT(LuckDrawTipWidget);

} // namespace
