#include "game/events/collect/snowman/SnowmanFigure.h"

#include "game/app/sound/AudioManager.h"

#include <fmt/format.h>

COMPONENT(SnowmanFigure);

void SnowmanFigure::SetPieces(int stage) {
    for (int i = 0; i < int(mPieces.size()); ++i) {
        mPieces[std::size_t(i)]->GetObject().SetActive(i <= stage);
        mPieces[std::size_t(i)]->color.a = i < stage ? 1 : 0.3f;
    }
    mBody->Clear();
}

void SnowmanFigure::Show(int stage) {
    SetPieces(stage);
    mBody->Play(fmt::format("normal_stage{}", stage));
}

void SnowmanFigure::Grow(int stage) {
    if (stage <= 0) return Show(stage);
    SetPieces(stage);
    Play(fmt::format("grew_stage{}", stage), stage);
    AudioManager::PlaySound("sound_puzzle_snap");
}

void SnowmanFigure::Land() {
    Play("landed", int(mPieces.size()));
    AudioManager::PlaySound("qv_sound_boxDropDown");
}

void SnowmanFigure::Play(const std::string& clip, int stage) {
    mBody->Play(clip);
    mBody->Queue(fmt::format("normal_stage{}", stage));
    mFlakes->SetActive(false);
    mFlakes->SetActive(true);
}
