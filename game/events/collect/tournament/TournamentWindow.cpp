// The window of a tournament: where the player stands, who stands around him, and what it earns.
#include "engine/scene/Routine.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/AvatarImage.h"
#include "game/app/widgets/PinnedList.h"
#include "game/app/widgets/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/PrizeChest.h"
#include "game/events/PrizeDetail.h"
#include "game/events/collect/tournament/Tournament.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

class TournamentRow : public Component {
public:
    void SetData(const RankingEntry& entry, bool isOwn, const Prize& prize) {
        mBG->picture = isOwn ? "row_self" : "row";
        for (std::size_t i = 0; i < mRanking.size(); ++i) mRanking[i]->SetActive(int(i) == entry.rank);
        mTextRanking->text = entry.rank < int(mRanking.size()) ? "" : std::to_string(entry.rank + 1);
        ShowPortrait(entry);
        mTextName->text = entry.randomName.empty() ? entry.userName : entry.randomName;
        mTextNum->text = std::to_string(entry.shownScore);
        const std::vector<RewardItem> lines = ListPrize(prize);
        mPrizeIcon->GetObject().SetActive(!lines.empty());
        if (lines.empty()) return;
        mPrizeIcon->picture = lines[0].IconName;
        mTextPrizeNum->text = "×" + lines[0].CountText;
    }

private:
    // The server's portraits "random-avatar-0" to "-8" are the figures from avatar_1 on.
    void ShowPortrait(const RankingEntry& entry) {
        const bool isFigure = !entry.avatarName.empty();
        const int figure = isFigure ? entry.avatarName.back() - '0' + 1 : 1;
        mIcon->picture = fmt::format("avatar_{}", std::clamp(figure, 1, 9));
        mIcon->ShowUser(isFigure ? "" : entry.userId);
    }

    PART(Image, mBG);
    PARTS(Object, mRanking); // medals for the first three
    PART(Text, mTextRanking);
    PART(AvatarImage, mIcon);
    PART(Text, mTextName);
    PART(Text, mTextNum);
    PART(Image, mPrizeIcon);
    PART(Text, mTextPrizeNum);
};
COMPONENT(TournamentRow);

class TournamentList : public PinnedList {
    VALUE(std::string, mManager, "StarCollectActivityManager");

    Tournament& Manager() const { return *FindEvent<Tournament>(*mManager); }
    int GetCount() const override { return int(Manager().GetRanking().GetEntries().size()); }
    int GetOwnIndex() const override {
        const int rank = Manager().GetRanking().GetOwnRank();
        return rank == TournamentRanking::NoRank ? -1 : rank;
    }
    void FillRow(Object& object, int index) override {
        TournamentRanking& ranking = Manager().GetRanking();
        const RankingEntry& entry = ranking.GetEntries()[std::size_t(index)];
        object.Get<TournamentRow>()->SetData(entry, &entry == ranking.GetOwnEntry(), Manager().GetRankingPrize(index));
    }
};
COMPONENT(TournamentList);

// The panel that tells the rules. It lies over all of the window, its cross too.
class TournamentRules : public Component {
public:
    Callback<> onRead;

private:
    PART(Object, mButtonContinue);
    VALUE(std::string, mManager, "StarCollectActivityManager");

    void OnCreated() override {
        OnClick(mButtonContinue, {this, [this] {
                                      GetObject().SetActive(false);
                                      FindEvent<Tournament>(*mManager)->AddRuleContinue();
                                      onRead();
                                  }});
    }
};
COMPONENT(TournamentRules);

// Stands in for the list while there is none, and shows how far the player is. Who plays without an account reads that
// others would see his name and his picture.
class TournamentLogIn : public Component {
    PART(Object, mPanel);
    PART(Text, mTextNum);
    PART(Object, mButtonLogIn);
    VALUE(std::string, mManager, "StarCollectActivityManager");

    void OnCreated() override { OnClick(mButtonLogIn, {this, &NativeBridge::FacebookLogin}); }
    void OnShown() override { KeepLooking(); }

    Routine KeepLooking() {
        while (true) {
            mTextNum->text = std::to_string(FindEvent<Tournament>(*mManager)->GetProgress());
            mPanel->SetActive(!NativeBridge::HasLoginFacebook());
            co_await Seconds(1);
        }
    }
};
COMPONENT(TournamentLogIn);

// When its window closes, a tournament that is over ends, and the next one may begin.
void MakeRoom(Tournament& tournament) {
    tournament.CheckExpiry();
    tournament.TryOpen();
}

class TournamentWindow : public ClaimWindow {
    PART(TournamentList, mRankingListObj);
    PART(Object, mNobody); // there is no list yet
    PART(Object, mLoading);
    OPTIONAL_PART(Object, mPlace);
    OPTIONAL_PART(Text, mTextRanking);
    OPTIONAL_PART(Image, mProgressFG);
    OPTIONAL_PART(Text, mTextProgress);
    PART(Object, mPersonalPrizes); // holds a chest for each target, if there are any
    OPTIONAL_PART(PrizeDetail, mPrizeDetail);
    PART(Object, mButtonRules);
    PART(TournamentRules, mRules);
    VALUE(std::string, mManager, "StarCollectActivityManager");
    VALUE(bool, mRulesLeadToTop, false); // of the list, when they have been read

    Tournament& Manager() const { return *FindEvent<Tournament>(*mManager); }

    void OnCreated() override {
        ClaimWindow::OnCreated();
        OnClick(mButtonRules, {this, [this] { mRules->GetObject().SetActive(true); }});
        if (*mRulesLeadToTop) mRules->onRead = {this, [this] { mShownVersion = -1; }};
        const auto& chests = mPersonalPrizes->GetChildren();
        for (std::size_t i = 0; i < chests.size(); ++i) OnClick(chests[i].get(), {this, [this, i] { ShowDetail(i); }});
    }

    void OnShown() override {
        Manager().AddPopCount();
        ClaimWindow::OnShown();
        mShownVersion = -1;
        mLoading->SetActive(Manager().GetRanking().RequestRanking());
        CallLater(5, {this, [this] { mLoading->SetActive(false); }}); // there may be no answer
    }

    void OnHidden() override {
        mRules->GetObject().SetActive(false);
        MakeRoom(Manager());
    }

    void OnUpdate() override {
        if (mButtonClose[0]->IsActive() == CanClaim()) ShowButtons(); // its time may end while it is open
        mButtonClaim->SetActive(CanClaim() && !mLoading->IsActive());
        const TournamentRanking& ranking = Manager().GetRanking();
        mNobody->SetActive(ranking.GetEntries().empty() && !mLoading->IsActive());
        if (std::exchange(mShownVersion, ranking.GetVersion()) == ranking.GetVersion()) return;
        if (!ranking.IsWaiting()) mLoading->SetActive(false);
        mRankingListObj->Refresh();
        const int rank = ranking.GetOwnRank(), before = std::exchange(mShownRank, rank);
        if (rank < before && before != TournamentRanking::NoRank) AudioManager::PlaySound("sound_rank_up");
        Refresh();
    }

    void Refresh() override {
        ShowPlace();
        Tournament& tournament = Manager();
        const auto& targets = tournament.GetTargets();
        if (!mProgressFG || !mTextProgress || targets.empty()) return;
        const int progress = tournament.GetProgress(), last = targets.back().first;
        mTextProgress->text = progress <= last ? fmt::format("{}/{}", progress, last) : std::to_string(progress);
        mProgressFG->fill = std::min(float(progress) / float(last), 1.0f);
        const auto& chests = mPersonalPrizes->GetChildren();
        for (std::size_t i = 0; i < std::min(chests.size(), targets.size()); ++i) {
            chests[i]->position.x = mPersonalPrizes->GetSize().x * (float(targets[i].first) / float(last) - 0.5f);
            const bool isOpened = int(i) < tournament.GetPersonalPrizeCount();
            chests[i]->Get<PrizeChest>()->Show(isOpened, progress >= targets[i].first);
            chests[i]->GetAll<Text>().front()->text = std::to_string(targets[i].first);
        }
    }

    void ShowPlace() {
        if (!mPlace || !mTextRanking) return;
        constexpr int mostShown = 9999; // who is further behind isn't told so
        const int rank = Manager().GetRanking().GetOwnRank();
        mPlace->SetActive(rank < mostShown);
        mTextRanking->text = mPlace->IsActive() ? std::to_string(rank + 1) : "";
    }

    void ShowDetail(std::size_t target) {
        const auto& targets = Manager().GetTargets();
        if (mPrizeDetail && target < targets.size())
            mPrizeDetail->ShowDetail(targets[target].second, *mPersonalPrizes->GetChildren()[target]);
    }

    // The last answer decides who won what: whoever left before it came would lose his prize.
    bool CanClaim() const override {
        const bool mayHaveWon = Manager().HasEndToShow() && Manager().GetProgress() > 0;
        return Manager().CanClaimPrize() || (mayHaveWon && mLoading->IsActive());
    }
    Prize Claim() override { return Manager().ClaimPrizes(); }

    int mShownVersion = -1, mShownRank = TournamentRanking::NoRank;
};
COMPONENT(TournamentWindow);

// The window that tells of a tournament before it begins, and while the player has nothing to show in it yet.
class TournamentNoticeWindow : public Dialog {
    VALUE(std::string, mManager, "StarCollectActivityManager");

    void OnShown() override {
        Dialog::OnShown();
        FindEvent<Tournament>(*mManager)->AddPopCount();
    }
    void OnHidden() override { MakeRoom(*FindEvent<Tournament>(*mManager)); }
};
COMPONENT(TournamentNoticeWindow);

} // namespace
