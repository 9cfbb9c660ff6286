// Two windows of a chase: the thief runs off, and he is caught.
#include "engine/picture/Image.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/Dialog.h"
#include "game/events/Countdown.h"
#include "game/events/collect/thief/CatchThiefManager.h"
#include "game/shop/packs/PrizeList.h"
#include "game/shop/piggy/PiggyBankManager.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

// Its buttons come when it has faded in, and are gone before it fades out.
class CatchThiefWindow : public Dialog {
protected:
    void OnCreated() override {
        for (Object* button : mButtonClose) PointerListener::Get(button, false);
        Dialog::OnCreated();
    }
    void Appear() override {
        Dialog::Appear();
        ShowButtons(false);
        CallLater(mClosingTime, {this, [this] { ShowButtons(!IsClosing()); }});
    }
    void Close() override {
        ShowButtons(false);
        Dialog::Close();
    }

private:
    void ShowButtons(bool isShown) {
        for (Object* button : mButtonClose) button->SetActive(isShown);
    }
};

class CatchThiefStartWindow : public CatchThiefWindow {
    void OnCreated() override {
        CatchThiefWindow::OnCreated();
        const CatchThiefManager& chase = CatchThiefManager::GetInstance();
        GetObject().GetAll<Countdown>().front()->Follow([&chase] { return chase.GetRemainingSeconds(); });
    }
};

class CatchThiefEndWindow : public CatchThiefWindow {
    PART(PrizeList, mPrizes);
    PART(Object, mPiggyBank);
    PART(Image, mPiggyProgress);
    PART(Text, mTextPiggy);

    CatchThiefManager& mManager = CatchThiefManager::GetInstance();

    void OnShown() override {
        Dialog::OnShown();
        AudioManager::PlaySound("sound_thief_caught");
        ShowProgress(false); // as it was before
        mPrizes->Show(ListRows(mManager.ClaimCatchPrize()));
        CallLater(0.5f, {this, [this] { ShowProgress(true); }});
    }

    // Lists the life right after the coins.
    static std::vector<RewardItem> ListRows(const Prize& prize) {
        std::vector<RewardItem> rows = ListPrize(prize);
        if (rows.size() > 1) std::rotate(rows.begin() + 1, rows.end() - 1, rows.end());
        return rows;
    }

    void ShowProgress(bool isAnimated) {
        constexpr int all = PiggyBankManager::ThievesForOne;
        const int thieves = std::min(PiggyBankManager::GetInstance().GetThieves(), all);
        const float part = float(thieves) / all;
        mTextPiggy->text = fmt::format("{}/{}", thieves, all);
        if (isAnimated) FillTo(mPiggyProgress, part, 0.5f);
        else mPiggyProgress->fill = part;
    }

    // Before anything else comes, a full piggy bank flies home.
    void Close() override {
        if (IsClosing()) return;
        SetOnClosed({this, [this, next = std::exchange(mOnClosed, {})] { FlyPiggyBank(next); }});
        CatchThiefWindow::Close();
    }

    void FlyPiggyBank(const Callback<>& next) {
        const bool isJustFull = PiggyBankManager::GetInstance().GetThieves() == PiggyBankManager::ThievesForOne;
        if (isJustFull) flyPiggyBankHome(mPiggyBank->ToCanvas(), next);
        else next();
    }
};

COMPONENT(CatchThiefStartWindow);
COMPONENT(CatchThiefEndWindow);

} // namespace
