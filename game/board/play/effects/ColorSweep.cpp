#include "game/board/play/effects/ColorSweep.h"

#include "engine/base/Choose.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/board/play/EffectNames.h"

#include <utility>

void ColorSweep::Sweep(const Style& style, float delay, std::vector<CellPos> more) {
    mHold.BeginEffect();
    mHold.BeginInputLock();
    ShowGroup(false);
    Run(style, delay, std::move(more));
}

Routine ColorSweep::Run(Style style, float delay, std::vector<CellPos> more) {
    co_await Seconds(delay);
    ReplaceSprite(GetEffectName(style.look, mColor));
    PlaySound(style.sound);
    CollectTargets(more);
    co_await Seconds(style.secondsBefore);
    const std::vector<CellPos> targets = mTargets;
    const std::int64_t start = GetWorld().GetTick(); // between two there may be no whole ticks, so all count from here
    for (std::size_t sent = 0; sent < targets.size();) {
        SendTo(targets[sent++]);
        const std::int64_t next = start + World::ToTicks(float(sent) * style.secondsBetween);
        while (GetWorld().GetTick() < next) co_await NextTick;
    }
    co_await Seconds(style.secondsAfter);

    ShowGroup(false);
    for (const CellPos cell : std::exchange(mTargets, {})) Replace(cell);
    Game().PlayEffect(GetEffectName(style.endLook, mColor), GetObject().position, style.endSeconds, style.endScale);
    PlaySound("qv_sound_jichuxiaochu");
    co_await Seconds(0.3f);
    mHold.EndEffect();
    OnSwept();
}

void ColorSweep::CollectTargets(std::vector<CellPos> cells) {
    std::vector<CellPos> found;
    for (const ItemData* const cube : Game().GetCubesOfColor(mColor, false, true))
        found.push_back({cube->mX, cube->mY});
    found.insert(found.end(), cells.begin(), cells.end());
    while (!found.empty()) mTargets.push_back(TakeFrom(found, Game().GetRandom()));
}

void ColorSweep::OnArrived(CellPos cell) { Game().HighlightCube(cell.mX, cell.mY); }

void ColorSweep::Replace(CellPos cell) {
    const int index = Game().ReplaceCellContent(cell.mX, cell.mY, mKind, mColor, false, true);
    if (index >= 0) OnReplaced(index, cell);
}

Object& ColorSweep::MakeFlier(std::string_view look) {
    Object* const group = GetObject().Find("group");
    Object& parent = group ? *group : GetObject();
    const Template* const made = GamePlay::hasLooks ? Template::Get(look) : nullptr;
    Object* const flier = made ? made->Make(parent) : nullptr;
    if (flier) flier->SetActive(true);
    return flier ? *flier : parent.AddChild(std::string(look));
}
