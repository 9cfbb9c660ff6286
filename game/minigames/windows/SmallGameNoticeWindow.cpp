// Tells when the first small game comes, and closes by itself. So far only scripts open it.
#include "engine/picture/Group.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"

class SmallGameNoticeWindow : public BaseWindow {
    PART(Group, mCanvasGroup);
    PART(Label, mTextDesc);

    void OnStarted() override { mTextDesc->Show("{SmallGameReachLv3}", "55", "3"); }

    void OnShown() override {
        mCanvasGroup->alpha = 0;
        FadeTo(mCanvasGroup, 1, 0.5f).Then({this, [this] { CloseSoon(); }});
    }

    Routine CloseSoon() {
        co_await Seconds(2);
        GetObject().SetActive(false);
        std::exchange(mOnClosed, {})();
    }
};
COMPONENT(SmallGameNoticeWindow);
