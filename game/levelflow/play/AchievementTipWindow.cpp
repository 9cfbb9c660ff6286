#include "game/levelflow/play/AchievementTipWindow.h"

#include "engine/picture/Group.h"
#include "engine/picture/Image.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/text/Text.h"
#include "game/levelflow/start/BoosterPlacing.h"

#include <fmt/format.h>

COMPONENT(AchievementTipWindow);

static const char* GetPicture(AchievementTipKind kind) {
    switch (kind) {
        case AchievementTipKind::rocket: return "task_rocket";
        case AchievementTipKind::bomb: return "task_bomb";
        case AchievementTipKind::colorBall: return "task_color_ball";
        case AchievementTipKind::doubleBall: return "task_two_balls";
        case AchievementTipKind::rocket_Rocket: return "task_two_rockets";
        case AchievementTipKind::rocket_Bomb: return "task_rocket_bomb";
        case AchievementTipKind::bomb_Bomb: return "task_two_bombs";
        case AchievementTipKind::colorBall_Rocket: return "task_ball_rocket";
        case AchievementTipKind::colorBall_Bomb: return "task_ball_bomb";
        case AchievementTipKind::bell: return "bell";
        default: return nullptr;
    }
}

static void Ring(Object* bell) {
    static constexpr float swing = 0.033f, across = 0.08f;
    Sequence ring(bell);
    for (int i = 0; i < 2; ++i)
        ring.Append(RotateTo(bell, 15, swing)).Append(RotateTo(bell, -15, across)).Append(RotateTo(bell, 0, swing));
}

void AchievementTipWindow::ShowTip(const AchievementTipInfo& info) {
    const char* const picture = GetPicture(info.Kind);
    Object* const tip = picture && sInstance ? Template::Get("AchievementTip")->Make(sInstance->GetObject()) : nullptr;
    if (!tip) return;
    tip->Find("icon")->Get<Image>()->picture = picture;
    tip->Find("count")->Get<Text>()->text = fmt::format("+{}", info.Count);
    tip->position = sInstance->GetObject().FromCanvas(GetCanvasPoint(info.Cell));
    tip->SetActive(true);
    if (info.Kind == AchievementTipKind::bell) Ring(tip->Find("icon"));
    MoveYTo(tip, tip->position.y + 200, 2, Ease::OutSine);
    FadeTo(tip->Get<Group>(), 0, 2, Ease::OutSine).Then({tip, [tip] { tip->Destroy(); }});
}
