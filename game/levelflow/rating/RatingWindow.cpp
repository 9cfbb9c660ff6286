#include "game/levelflow/rating/RatingWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(RatingWindow);

static constexpr int HappyFrom = 4;

void RatingWindow::OnStarted() {
    for (std::size_t i = 0; i < mStarBgList.size(); ++i)
        OnClick(mStarBgList[i], {this, [this, i] { Choose(int(i) + 1); }});
    OnClick(mButtonRate, {this, &RatingWindow::OnRateClick});
}

void RatingWindow::OnShown() {
    Dialog::OnShown();
    Choose(0);
}

void RatingWindow::Choose(int stars) {
    mStars = stars;
    mText_2->SetActive(stars == 0);
    mButtonRate->SetActive(stars > 0);
    for (std::size_t i = 0; i < mStarList.size(); ++i) {
        const bool isLit = int(i) < stars;
        if (isLit && !mStarList[i]->IsActive()) {
            mStarList[i]->scale = {0.5f, 0.5f};
            ScaleTo(mStarList[i], 1, 0.2f, Ease::OutBack);
        }
        mStarList[i]->SetActive(isLit);
    }
}

// A player who has answered isn't asked again.
void RatingWindow::OnRateClick() {
    if (mStars >= HappyFrom) NativeBridge::OnRate();
    else NativeBridge::OnSendMail();
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    players.GetPlayerData().HasRate = 1;
    players.SetPlayerData(players.GetPlayerData());
    Close();
}
