// The script command `monkey SEED TAPS [WINDOW]` plays without a plan: it taps, double-taps and goes back on whatever
// is shown. Now and then it wins, loses or lets time pass by itself, to see what follows. WINDOW is opened again and
// again. The same seed plays the same game. It looks for
//
//     taps that nobody takes, and windows that stay whatever is tapped
//     a button that stays dead for somebody who has looked at it
//     coins, lives and boosters that aren't saved, and coin counters (objects called "coins") that show another number
//     a double tap that counts twice, or pays in the window that its first tap has opened
//     a tap that pays or plays a video where nothing says that it costs something (`Object::costs`)
//
// It tells what was done before each fault and before a crash, and at the end how often it saw which window.
#include "engine/base/Choose.h"
#include "engine/base/Random.h"
#include "engine/device/Store.h"
#include "engine/host/Host.h"
#include "engine/scene/World.h"
#include "engine/text/Text.h"
#include "game/app/developer/GameCommand.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/SceneType.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GameStatus.h"

#include <fmt/ranges.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <csignal>
#include <cstdlib>
#include <map>
#include <set>

namespace {

constexpr int second = 60;

// What was done, for the report. A crashed program can still write it.
class Steps {
public:
    void Add(const std::string& step) {
        sText += step + '\n';
        if (sText.size() > 20000) sText.erase(0, sText.find('\n', 10000) + 1);
    }
    static std::string_view GetLast() {
        const std::string_view text = sText;
        return text.substr(text.size() > 4000 ? text.find('\n', text.size() - 4000) + 1 : 0);
    }
    static void TellOfCrash(int fault) {
        const std::string_view last = GetLast();
        if (write(STDERR_FILENO, last.data(), last.size()) > 0) (void)!write(STDERR_FILENO, "CRASH\n", 6);
        std::signal(fault, SIG_DFL);
        std::raise(fault);
    }

private:
    static inline std::string sText;
};

struct Belonging {
    const char* name;
    const char* key;
    int count;
};

std::array<Belonging, 8> GetBelongings() {
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    return {{{"coins", "pimMap_KeyGold", player.Gold},
             {"lives", "pimMap_KeyLive", player.Live},
             {"hammers", "pimMap_KeyHammerNum", player.HammerNum},
             {"cross rockets", "pimMap_KeyCrossRocketNum", player.CrossRocketNum},
             {"Ferris wheels", "pimMap_KeyFerrisWheelNum", player.FerrisWheelNum},
             {"rockets", "pimMap_KeyRandomPosRocket", player.RandomPosRocket},
             {"bombs", "pimMap_KeyRandomPosBomb", player.RandomPosBomb},
             {"colour balls", "pimMap_KeyRandomPosBall", player.RandomPosBall}}};
}

class RandomPlayer {
public:
    RandomPlayer(World& world, std::uint64_t seed, std::string window)
        : mWorld(world), mRandom(seed), mWindow(std::move(window)) {
        LookAround();
        mFirstScene = mPlace.front();
    }

    void Act();
    std::string Sum() const; // what went wrong, or nothing

private:
    bool Happens(int percent) { return mRandom.Range(0, 100) < percent; }

    void Tick();
    void Wait(int ticks) {
        while (ticks-- > 0) Tick();
    }
    void WatchBelongings();
    void WatchCounters();
    void WatchProgress();
    void Report(const std::string& fault);

    std::vector<Object*> FindTargets(bool onlyButtons);
    Vec2 ChoosePoint(const Object& target) {
        return target.ToCanvas(target.GetRect().At({mRandom.Range(0.1f, 0.9f), mRandom.Range(0.1f, 0.9f)}));
    }
    void Tap(Object& target);
    bool TapOnce(Vec2 point); // whether somebody took it
    void TapWithCare(const Ref<Object>& button);
    bool HasPaid(const std::array<Belonging, 8>& before) const;
    void Meddle();
    std::int64_t ChooseAbsence();

    void LookAround();
    std::string DescribeState() const;

    World& mWorld;
    Random mRandom;
    const std::string mWindow;
    Steps mSteps;
    std::vector<std::string> mFaults; // each once
    std::array<Belonging, 8> mBelongings = GetBelongings();
    std::set<std::string> mChanges; // in the double tap that goes on
    bool mIsDoubleTap = false;
    std::int64_t mCoinsChanged = 0, mPlaceChanged = 0, mOpened = 0, mTapped = 0, mTaken = 0, mProgressed = 0;
    std::vector<std::string> mPlace; // the scenes, and the windows of the one that has them, from below to above
    std::string mState, mFirstScene;
    std::map<std::string, int> mSeen;
};

std::string RandomPlayer::Sum() const {
    for (const auto& [name, count] : mSeen) fmt::print("{} {}\n", count, name);
    return mFaults.empty() ? "" : fmt::format("{} faults, the first: {}", mFaults.size(), mFaults.front());
}

void RandomPlayer::LookAround() {
    std::vector<std::string> place;
    const auto add = [&place](const Object& object) {
        for (const auto& child : object.GetChildren()) {
            const BaseWindow* const window = child->Get<BaseWindow>();
            if (child->IsShown() && !(window && IsPassing(window->GetLayer()))) place.push_back(child->name);
        }
    };
    add(mWorld.GetRoot());
    if (const PanelHelper* const panels = PanelHelper::GetInstance()) add(panels->GetObject());
    if (place == mPlace) return;
    for (const std::string& name : place)
        if (std::ranges::find(mPlace, name) == mPlace.end()) ++mSeen[name];
    if (std::ranges::find(mPlace, place.back()) == mPlace.end()) mOpened = mWorld.GetTick();
    mPlace = std::move(place);
    mPlaceChanged = mWorld.GetTick();
    mSteps.Add(fmt::format("    {:.1f} s: {}", mWorld.GetSeconds(), fmt::join(mPlace, " ")));
}

std::string RandomPlayer::DescribeState() const {
    std::string state = fmt::format("{}, level {}, {} moves used", fmt::join(mPlace, " "), GetReachedLevel() + 1,
                                    GameStatus::sCurrent.mMovesUsed);
    for (const auto& [name, key, count] : mBelongings) state += fmt::format(", {} {}", count, name);
    return state;
}

void RandomPlayer::Report(const std::string& fault) {
    if (std::ranges::find(mFaults, fault) != mFaults.end()) return;
    mFaults.push_back(fault);
    fmt::print("{}--- {}\n    {}\n", Steps::GetLast(), fault, DescribeState());
}

void RandomPlayer::Tick() {
    mWorld.Tick();
    WatchBelongings();
    LookAround();
}

void RandomPlayer::WatchBelongings() {
    const auto now = GetBelongings();
    for (std::size_t i = 0; i < now.size(); ++i) {
        const auto& [name, key, count] = now[i];
        if (Store::Get().GetInt(key, count) != count) Report(fmt::format("the {} aren't saved", name));
        const int change = count - mBelongings[i].count;
        if (change == 0) continue;
        mSteps.Add(fmt::format("    {} {}: {:+}", count, name, change));
        if (i == 0) mCoinsChanged = mWorld.GetTick();
        const std::string text = fmt::format("{:+} {}", change, name);
        if (mIsDoubleTap && (i == 0 || change > 0) && !mChanges.insert(text).second)
            Report("a double tap counts twice: " + text);
        if (mIsDoubleTap && i == 0 && change < 0 && mOpened > mTapped)
            Report(fmt::format("a double tap pays {} in {}, which has just opened", -change, mPlace.back()));
    }
    mBelongings = now;
}

// Looks whether coin counters show the right number. That takes a while: coins may be on their way, or wait behind a
// window.
void RandomPlayer::WatchCounters() {
    if (mWorld.GetTick() - std::max(mCoinsChanged, mPlaceChanged) < 5 * second) return;
    const std::string coins = std::to_string(mBelongings[0].count);
    for (Object* const target : FindTargets(true)) {
        const Object* const counter = target->Find("coins");
        const std::string shown = counter && counter->IsShown() ? counter->Get<Text>()->text : coins;
        if (shown != coins) Report(fmt::format("a counter shows other coins in {}", mPlace.back()));
    }
}

void RandomPlayer::WatchProgress() {
    const std::string state = DescribeState();
    const std::int64_t now = mWorld.GetTick();
    if (state != mState) mProgressed = now;
    mState = state;
    if (mTaken == 0) mTaken = now;
    const bool isBlocked = now - mTaken > 20 * second;
    if (!isBlocked && now - mProgressed < 240 * second) return;
    Report(fmt::format("{} {}", isBlocked ? "nobody takes taps in" : "nothing leads on from", fmt::join(mPlace, " ")));
    mWorld.GetScenes().Load("MapScene");
    mTaken = mProgressed = now;
}

std::vector<Object*> RandomPlayer::FindTargets(bool onlyButtons) {
    std::vector<Object*> targets;
    const Rect screen{{}, mWorld.GetRoot().GetSize()};
    mWorld.GetRoot().ForEach([&](Object& object) {
        if (!object.catchesTaps || !object.IsShown() || (onlyButtons && !object.Get<PointerListener>())) return;
        const Vec2 middle = object.ToCanvas(object.GetRect().Center());
        if (screen.Contains(middle) && mWorld.GetRoot().HitTest(middle) == &object) targets.push_back(&object);
    });
    return targets;
}

static std::string GetLabel(Object& button) {
    std::string label;
    for (const Text* text : button.GetAll<Text>())
        if (text->GetObject().IsShown()) label += ' ' + text->text;
    return label;
}

// Whether a tap has cost coins, money or time. Tools, boosters and lives don't count: everybody knows what spends them.
bool RandomPlayer::HasPaid(const std::array<Belonging, 8>& before) const {
    for (const char* panel : {"kept/LocalPurchasePanel", "kept/LocalVideoPanel"})
        if (const Object* const asking = mWorld.GetRoot().Find(panel); asking && asking->IsShown()) return true;
    return mBelongings[0].count < before[0].count;
}

bool RandomPlayer::TapOnce(Vec2 point) {
    const Ref<Object> hit = mWorld.GetRoot().HitTest(point);
    const bool mayPay = !hit || hit->CostsSomething() || HasPaid(mBelongings);
    const auto before = mBelongings;
    mWorld.GetInput().Press(point);
    Tick();
    const bool isTaken = mWorld.GetInput().IsTaken();
    if (isTaken) mTaken = mWorld.GetTick();
    Wait(mRandom.Range(0, 4));
    mWorld.GetInput().Release(point);
    Tick();
    if (!mayPay && HasPaid(before))
        Report(fmt::format("{} in {} costs something, but doesn't say so", hit ? hit->name : "what has gone",
                           mPlace.back()));
    return isTaken;
}

void RandomPlayer::Tap(Object& target) {
    const std::string label = GetLabel(target);
    if (label == " Buy" && Happens(95)) return Wait(1); // whoever has lives for ever never runs out of them
    const Vec2 point = ChoosePoint(target);
    mIsDoubleTap = Happens(30);
    mTapped = mWorld.GetTick();
    mSteps.Add(
        fmt::format("{}tap {:.0f} {:.0f} {}{}", mIsDoubleTap ? "double " : "", point.x, point.y, target.name, label));
    TapOnce(point);
    if (mIsDoubleTap) {
        Wait(mRandom.Range(2, 15));
        // In a window that has just opened, the second tap may hit any button: in another language, or next year, they
        // stand elsewhere.
        const auto targets = mOpened > mTapped ? FindTargets(true) : std::vector<Object*>();
        TapOnce(targets.empty() ? point : ChoosePoint(*ChooseFrom(targets, mRandom)));
    }
    Wait(mRandom.Range(1, 20));
    mIsDoubleTap = false;
    mChanges.clear();
}

void RandomPlayer::TapWithCare(const Ref<Object>& button) {
    const Vec2 point = button->ToCanvas(button->GetRect().Center());
    const std::string label = GetLabel(*button);
    const std::int64_t news = button->GetNewSince();
    for (int tick = 0; tick < second * 4 / 5; ++tick) {
        Tick();
        const bool isThere = button && mWorld.GetRoot().HitTest(point) == button;
        if (!isThere || button->GetNewSince() != news || GetLabel(*button) != label) return; // it is no longer the same
    }
    mSteps.Add(fmt::format("tap {:.0f} {:.0f} with care{}", point.x, point.y, label));
    if (!TapOnce(point) && button) Report(fmt::format("{} is dead in {}", label, mPlace.back())); // or it has just gone
}

// The game is left for a moment, for an hour, until after midnight, or for a flight.
std::int64_t RandomPlayer::ChooseAbsence() {
    const DateTime now = DateTime::Now();
    const std::int64_t absences[] = {10, 3600, now.Date().AddDays(1) - now + 60, mRandom.Range(-12, 13) * 3600};
    return absences[mRandom.Range(0, int(std::size(absences)))];
}

// Helps the random player to what he would hardly reach: a won or a lost level, or a game months old.
void RandomPlayer::Meddle() {
    const std::string fates[] = {"goals",
                                 "moves 0",
                                 "moves 1",
                                 fmt::format("coins {}", mRandom.Range(0, 2) * 1000),
                                 fmt::format("lives {}", mRandom.Range(0, 6)),
                                 fmt::format("win {}", mRandom.Range(0, Happens(50) ? 21 : 200)),
                                 fmt::format("clock \"{}\"", DateTime::Now().AddDays(mRandom.Range(1, 30)).ToString()),
                                 fmt::format("away {}", ChooseAbsence()),
                                 fmt::format("delay {}", mRandom.Range(0, 3) * 4)};
    const std::string& fate = fates[mRandom.Range(0, int(std::size(fates)))];
    const bool leadsOn = fate.starts_with("win");
    if (leadsOn && mPlace.front() != "MapScene") return;                    // nobody moves on while a level is played
    if (fate.starts_with("moves") && mPlace.back() != "GameWindow") return; // or runs out of moves before it begins
    mSteps.Add(fate);
    DriverCommand::Do(mWorld, fate); // some need a board
    WatchBelongings();               // what fate takes, no tap has paid
    if (leadsOn) DriverCommand::Do(mWorld, "open MapScene");
    if (Happens(20)) LanguageManager::GetInstance().SetCurrentLanguage(LanguageType(mRandom.Range(0, LanguageCount)));
}

void RandomPlayer::Act() {
    WatchCounters();
    WatchProgress();
    if (PanelHelper::IsShown("ExitConfirmWindow")) PanelHelper::Close("ExitConfirmWindow"); // the game would be over
    if (Happens(1)) Meddle();
    // One that is on its way out would block what it leads to, and in the next scene it may have no business.
    if (!mWindow.empty() && mPlace.front() == mFirstScene && Happens(5) && !PanelHelper::IsShown(mWindow) &&
        !mWorld.GetScenes().Get(GetTemplateName(SceneType::level_Loading)))
        DriverCommand::Do(mWorld, "open " + mWindow);
    if (Happens(5)) {
        mSteps.Add("back");
        mWorld.GetInput().Type({Key::Back, ""});
    } else if (const auto buttons = FindTargets(true); !buttons.empty() && Happens(20)) {
        return TapWithCare(ChooseFrom(buttons, mRandom));
    } else if (const auto targets = FindTargets(Happens(50)); !targets.empty()) {
        return Tap(*ChooseFrom(targets, mRandom));
    }
    Wait(mRandom.Range(1, second));
}

std::string Play(World& world, const DriverCommand::Words& words) {
    for (const int fault : {SIGSEGV, SIGABRT, SIGFPE}) std::signal(fault, &Steps::TellOfCrash);
    RandomPlayer player(world, std::strtoull(words[0].c_str(), nullptr, 10), words[2]);
    for (long taps = std::atol(words[1].c_str()); taps > 0 && Host::GetInstance().IsRunning(); --taps) player.Act();
    return player.Sum();
}

const GameCommand monkey("monkey", "SEED TAPS [WINDOW]", "taps at random and finds faults", &Play);

} // namespace
