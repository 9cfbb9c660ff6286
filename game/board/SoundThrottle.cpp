#include "game/board/SoundThrottle.h"

#include "engine/scene/World.h"
#include "game/app/Only.h"
#include "game/board/GamePlay.h"

SoundThrottle& SoundThrottle::GetInstance() { return Only<SoundThrottle>(); }

void SoundThrottle::Play(const std::string& sound, float interval) {
    const GamePlay* const game = GamePlay::GetInstance();
    if (!game) return;
    const float now = game->GetWorld().GetSeconds();
    const auto [last, isNew] = mLastPlayTimes.emplace(sound, now);
    if (!isNew && now <= last->second + interval) return;
    last->second = now;
    PlaySound(sound);
}
