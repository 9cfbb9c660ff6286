#include "game/events/series/crowns/MossaPushLvWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(MossaPushLvWindow);

void MossaPushLvWindow::OnStarted() { OnClick(mButtonContinue, {this, &MossaPushLvWindow::OnContinueClick}); }

void MossaPushLvWindow::OnShown() {
    mCanvasGroup->alpha = 0;
    mButtonContinue->ignoresTaps = true;
    FadeTo(mCanvasGroup, 1, 0.3f).Then({this, [this] { mButtonContinue->ignoresTaps = false; }});
}

void MossaPushLvWindow::OnContinueClick() {
    mButtonContinue->ignoresTaps = true;
    FadeTo(mCanvasGroup, 0, 0.3f).Then({this, [this] {
                                            GetObject().SetActive(false);
                                            std::exchange(mOnClosed, {})();
                                        }});
}
