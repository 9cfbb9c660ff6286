#include "game/board/play/EffectRunner.h"

#include "engine/scene/Template.h"

Routine EffectRunner::EndAfter(float seconds) {
    co_await Seconds(seconds);
    GetObject().Destroy();
}

Routine EffectRunner::StopParticlesAfter(float seconds) {
    co_await Seconds(seconds);
    GetObject().ForEach([](Object& object) { object.Send("StopParticles"); });
}

Object* EffectRunner::ShowEffect(std::string_view look, Vec2 point) {
    const Template* const made = GamePlay::hasLooks ? Template::Get(look) : nullptr;
    Object* const object = made ? made->Make(GetObject()) : nullptr;
    if (!object) return nullptr;
    object->position = point;
    object->SetActive(true);
    return object;
}

void EffectRunner::ShowGroup(bool isShown) {
    if (Object* const group = GetObject().Find("group")) group->SetActive(isShown);
}

void EffectRunner::ReplaceSprite(std::string_view look) {
    ShowGroup(true);
    if (Object* const sprite = GetObject().Find("group/sprite")) sprite->SetActive(false);
    if (Object* const effect = ShowEffect(look))
        if (Object* const group = GetObject().Find("group")) effect->SetParent(*group);
}

std::vector<CellPos> EffectRunner::GetSquare(int x, int y, int radius) {
    std::vector<CellPos> cells;
    for (int column = x - radius; column <= x + radius; ++column)
        for (int row = y - radius; row <= y + radius; ++row) cells.push_back({column, row});
    return cells;
}

void EffectRunner::HitSquare(int x, int y, int radius) {
    for (const CellPos cell : GetSquare(x, y, radius)) Game().HitCell(cell.mX, cell.mY);
}
