// Shows the way to the next present, on the home page of the lobby: the fox walks along a bar, a step for each won
// level.
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/app/Named.h"
#include "game/daily/chests/WinPrize.h"

#include <algorithm>

namespace {

class WinPrizeWidget : public Component {
public:
    static WinPrizeWidget* GetInstance() { return sInstance; }

    // When the bar is full, it gives the present and begins anew.
    void RefreshProgress(float seconds) {
        const WinPrize& wins = WinPrize::GetInstance();
        const float part = std::min(float(wins.GetWinCount()) / float(wins.GetWinsNeeded()), 1.f);
        MoveXTo(mGirl, GetX(part), seconds);
        FillTo(mProgress, part, seconds).Then({this, [this] {
                                                   const Callback<> closed{this, [this] {
                                                                               RefreshLines();
                                                                               RefreshProgress(0);
                                                                           }};
                                                   WinPrize::GetInstance().TryClaim(closed);
                                               }});
    }

private:
    PART(Object, mGirl);
    PART(Image, mProgress);
    PARTS(Object, mLineList); // one more than wins are ever needed

    void OnCreated() override {
        sInstance = this;
        mGirl->position.x = GetX(0);
    }
    void OnShown() override { RefreshLines(); }

    float GetX(float part) const { return mProgress->GetObject().GetSize().x * (part - 0.5f); }

    void RefreshLines() {
        const int needed = WinPrize::GetInstance().GetWinsNeeded();
        for (int line = 0; line < int(mLineList.size()); ++line) {
            Object& mark = *mLineList[std::size_t(line)];
            mark.SetActive(line <= needed);
            mark.position.x = GetX(float(line) / float(needed));
        }
    }

    static inline Ref<WinPrizeWidget> sInstance;
};

COMPONENT(WinPrizeWidget);
ENTER(WinPrizeWidget, RefreshProgress);

} // namespace
