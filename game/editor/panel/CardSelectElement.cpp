#include "game/editor/panel/CardSelectElement.h"

#include "game/app/widgets/PointerListener.h"
#include "game/editor/board/PieceLook.h"
#include "game/editor/panel/CardSelectWindow.h"

COMPONENT(CardSelectElement);

void CardSelectElement::Init(CardSelectWindow& palette, const CardInfo& card) {
    mId = card.mId;
    mText->text = card.mLabel;
    OnClick(mBG, {this, [&palette, &card] { palette.SelectCard(card); }});
    PieceLook::AddCard(*mCard, card, 56);
}

void CardSelectElement::RefreshSelectStatus(int id) { mTick->SetActive(id == mId); }
