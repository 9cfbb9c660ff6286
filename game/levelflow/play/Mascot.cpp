#include "game/levelflow/play/Mascot.h"

#include "engine/base/Random.h"
#include "engine/scene/Template.h"
#include "game/board/Outside.h"

COMPONENT(Mascot);

void Mascot::RaiseMascotMood(MascotMood mood) {
    if (mood <= mMood) return;
    mMood = mood;
    if (mIsAwake) PlayMood();
}

struct Performance {
    const char *first, *then; // once, and then again and again
    float seconds = 0;        // after which the mood passes, unless it has risen to `end`
    MascotMood end = MascotMood::none;
};

static Performance Choose(MascotMood mood) {
    static constexpr Performance idle[] = {{"", "idle_1", 4.567f, MascotMood::smile},
                                           {"", "idle_2", 2.667f, MascotMood::smile},
                                           {"idle_3", "idle_2", 5.333f, MascotMood::smile}};
    switch (mood) {
        case MascotMood::idle: return idle[LookRandom().Range(0, 3)];
        case MascotMood::smile: return {"win_1", "idle_1", 1.333f, MascotMood::nervous};
        case MascotMood::nervous: return {"nervous_1", "nervous_2"};
        case MascotMood::sad: return {"fail_1", "fail_2"};
        case MascotMood::victory: return {"", "win_4"};
        default: return {"", "idle_1"};
    }
}

Routine Mascot::PlayMood() {
    const Performance chosen = Choose(mMood);
    mFox->Clear();
    if (*chosen.first) mFox->Play(chosen.first);
    mFox->Queue(chosen.then);
    if (chosen.seconds == 0) co_return;
    co_await Seconds(chosen.seconds);
    if (mMood < chosen.end) mMood = MascotMood::none;
}

void Mascot::SpawnMascot() {
    RemoveMascot();
    Greet();
}

Routine Mascot::Greet() {
    co_await Seconds(0.5f);
    mIsAwake = true;
    mFox->Play("appear_1");
    mFox->Queue("idle_1");
}

void Mascot::RemoveMascot() {
    StopRoutines();
    mFox->Clear();
    mIsAwake = false;
    mMood = MascotMood::none;
}

static const Handler feeling(onMood, &Mascot::RaiseMascotMood);
static const Handler greeting(onBoardEntry, &Mascot::SpawnMascot);
