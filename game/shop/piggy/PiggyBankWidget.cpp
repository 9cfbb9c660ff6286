// The coins were saved before; the counter only catches up with them.
#include "game/shop/piggy/PiggyBankWidget.h"

#include "engine/base/Curves.h"
#include "engine/scene/Template.h"
#include "game/app/GameConfigManager.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/ShowEffect.h"
#include "game/shop/piggy/PiggyBankManager.h"

COMPONENT(PiggyBankWidget);

static constexpr int coinsPerStar = 5, worth = PiggyBankManager::CoinsPerStar / coinsPerStar;

static PiggyBankManager& GetBank() { return PiggyBankManager::GetInstance(); }

void PiggyBankWidget::OnShown() {
    const int firstLevel = GameConfigManager::GetInstance().GetUnlockLevels().PiggyBankLevel + 1;
    const bool isUnlocked = GetReachedLevel() >= firstLevel;
    const bool hasBank = isUnlocked && GetBank().IsValid();
    mTextGoldNum->GetObject().SetActive(hasBank);
    mTextDesc->GetObject().SetActive(!hasBank);
    if (isUnlocked) mTextDesc->Show("{UnOpen}");
    else mTextDesc->Show("{UnlockOn45Level}", "55", std::to_string(firstLevel));
    mShown = mTarget = GetBank().GetShownCoins();
    if (hasBank && !GetBank().CanAddCoins()) Wiggle();
}

void PiggyBankWidget::OnUpdate() {
    if (mShown < mTarget) ++mShown;
    if (mShown < GetBank().GetCurrentLevel().Capacity) mTextGoldNum->text = std::to_string(mShown);
    else mTextGoldNum->Show("{IsFull}");
}

void PiggyBankWidget::OnHidden() { GetBank().SyncShownCoins(); }

// The pig wiggles when it is full.
Routine PiggyBankWidget::Wiggle() {
    co_await Seconds(1.8f);
    AudioManager::PlaySound("qv_sound_gold_collect");
    Sequence swing(mPig.Get());
    swing.Append(RotateTo(mPig, 10, 0.05f));
    for (const float degrees : {-10, 10, -10, 10, -10, 10}) swing.Append(RotateTo(mPig, degrees, 0.1f));
    swing.Append(RotateTo(mPig, 0, 0.05f));
}

Routine PiggyBankWidget::CollectFrom(Vec2 star) {
    if (!GetBank().IsValid() || !GetBank().CanAddCoins()) co_return;
    for (int i = 0; i < coinsPerStar; ++i) {
        FlyCoin(GetObject().FromCanvas(star));
        co_await Seconds(0.1f);
    }
}

void PiggyBankWidget::FlyCoin(Vec2 from) {
    Object* const coin = (*mCoinTemplate)->Make(GetObject());
    const Vec2 to = mPig->position, above{(from.x + to.x) / 2, std::max(from.y, to.y) + 400};
    coin->position = from;
    coin->SetActive(true);
    ::Animate(GetWorld(), coin, 1, Ease::Linear, [=](float part) {
        coin->position = BezierCurve::GetQuadraticPoint(part, from, above, to);
    }).Then({this, [this, coin] {
                 coin->Destroy();
                 OnCoinArrived();
             }});
}

void PiggyBankWidget::OnCoinArrived() {
    if (!GetObject().IsShown()) return;
    mTarget = std::min(mTarget + worth, GetBank().GetSavedCoins());
    ShowEffect(*mArrivalTemplate, *mPig);
    AudioManager::PlaySound("qv_sound_gold_collect");
}
