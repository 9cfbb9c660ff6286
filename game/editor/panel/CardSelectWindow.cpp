#include "game/editor/panel/CardSelectWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/widgets/PointerListener.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/panel/CardSelectElement.h"

#include <algorithm>

COMPONENT(CardSelectWindow);

static constexpr int cardsARow = 8;
static constexpr float rowHeight = 96, unfoldedHeight = 925.4f;

void CardSelectWindow::OnStarted() {
    OnClick(mButtonUp, {this, [this] { Unfold(true); }});
    OnClick(mButtonDown, {this, [this] { Unfold(false); }});
    for (const CardInfo& card : GetCards()) {
        Object* const row = (*mCardTemplate)->Make(*mContent);
        if (!row) return;
        row->name = std::to_string(card.mId);
        row->SetActive(true);
        row->Get<CardSelectElement>()->Init(*this, card);
    }
    Unfold(false);
}

void CardSelectWindow::SelectCard(const CardInfo& card) {
    mSelectedId = card.mId == mSelectedId ? -1 : card.mId;
    LevelEditorManager::GetInstance()->mSelectElement = mSelectedId < 0 ? nullptr : &card;
    for (CardSelectElement* const row : mContent->GetAll<CardSelectElement>()) row->RefreshSelectStatus(mSelectedId);
}

void CardSelectWindow::Unfold(bool isExpanded) {
    mButtonUp->SetActive(!isExpanded);
    mButtonDown->SetActive(isExpanded);
    const float top = (isExpanded ? mPos_1 : mPos_2)->position.y;
    const float height = unfoldedHeight + top - mPos_1->position.y;
    MoveYTo(mUI, top, 0.2f, Ease::OutSine);
    Object& view = mScrollView->GetObject();
    view.SetSize({view.GetSize().x, height});
    if (mSelectedId < 0) return;
    const float rest = std::max(mContent->GetSize().y - height, 0.f);
    mContent->SetAnchoredPosition({0, std::clamp(float(mSelectedId / cardsARow) * rowHeight, 0.f, rest)});
}
