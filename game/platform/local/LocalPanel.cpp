#include "game/platform/local/LocalPanel.h"

#include "game/app/widgets/PointerListener.h"

COMPONENT(LocalPanel);

void LocalPanel::Open(World& world, std::string_view name, std::function<void(LocalChoice)> onChosen) {
    const Template* const look = Template::Get(name);
    Object* const panel = look ? look->Make(world.GetRoot()) : nullptr;
    if (!panel) return onChosen(LocalChoice::no);
    panel->Get<LocalPanel>()->mOnChosen = std::move(onChosen);
    world.GetScenes().Keep(*panel);
    panel->SetActive(true);
    panel->Renew();
}

void LocalPanel::OnStarted() {
    OfferChoice(mYes, LocalChoice::yes);
    OfferChoice(mNo, LocalChoice::no);
    OfferChoice(mFail, LocalChoice::fail);
    if (*mStopsGame) GetWorld().StandStillBelow(GetLife());
    if (mSeconds > 0) CallLater(mSeconds, {this, [this] { Choose(LocalChoice::yes); }});
}

void LocalPanel::OfferChoice(Object* button, LocalChoice choice) {
    if (button) PointerListener::Get(button, true).onClick = {this, [this, choice] { Choose(choice); }};
}

void LocalPanel::Choose(LocalChoice choice) {
    const auto onChosen = std::exchange(mOnChosen, nullptr);
    GetObject().Destroy();
    if (onChosen) onChosen(choice);
}
