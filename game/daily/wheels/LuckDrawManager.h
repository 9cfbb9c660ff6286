// The lucky draw, an event around a wheel with a jackpot. New levels won in a row earn its tickets, and three videos a
// day turn it too.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"

class LuckDrawManager final : public DatedEvent {
public:
    static constexpr const char* AdsName = "tryagain";

    static LuckDrawManager& GetInstance();

    void Refresh() override;
    bool AddLevelWin() override; // true when it completes a ticket
    void OnLevelFailed() override { mProgress = 0; }
    bool IsInVictoryWindow() const override { return IsValid(); }

    // Tickets
    int GetProgress() const { return mProgress; } // wins towards the next ticket
    static int GetWinsPerTicket();
    int GetTicketCount() const { return mTicketNum; }
    void SetTicketCount(int count) { mTicketNum = count; }

    // Spins for a video
    bool CanWatchAdSpin() const;
    void AddAdSpin();

    // The wheel
    static int GetJackpot();                    // in coins
    static std::vector<RewardItem> GetPrizes(); // one for each slot, with its minutes where it is a time
    static int PickPrizeSlot();
    static void GrantPrize(int slot);

    std::vector<std::string> GetTipTexts() const; // those that have come so far

private:
    LuckDrawManager();
    void OnOpened(const EventPeriod&) override { Clear(); }
    void OnExpired() override { Clear(); }
    void Clear();

    Stored<int> mProgress{Key("Progress")};
    Stored<int> mTicketNum{Key("TicketNum")};
    Stored<int> mAdsCount{Key("AdsCount")};
    Stored<DateTime> mLastResetAdsCountTime{Key("LastResetAdsCountTime")};
    Stored<DateTime> mLastAdsTime{Key("LastAdsTime")};
};
