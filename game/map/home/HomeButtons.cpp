#include "game/map/home/HomeButtons.h"

#include "engine/scene/Tween.h"
#include "game/map/home/HomeButtonInfo.h"

COMPONENT(HomeButtons);

void HomeButtons::OnCreated() {
    for (const HomeButtonInfo& info : GetHomeButtons()) {
        HomeButton* const button = (*mButtonTemplate)->Make(GetObject())->Get<HomeButton>();
        button->GetObject().name = info.name;
        button->SetInfo(info);
        mButtons.push_back(button);
    }
}

void HomeButtons::OnShown() { KeepFresh(); }

Routine HomeButtons::KeepFresh() {
    while (true) {
        Refresh();
        if (mKeepsUp) RefreshProgress();
        for (HomeButton* const button : mButtons) button->CountSecond();
        co_await Seconds(1);
        mIsNew = false;
    }
}

// Each button of the table, in its order, stands in the shorter column. Those that never go come first there, so the
// others don't move them.
void HomeButtons::Refresh() {
    int counts[] = {0, 0};
    for (HomeButton* const button : mButtons) {
        const int column = counts[1] < counts[0] ? 1 : 0;
        const bool hasPlace = counts[column] < PlacesInColumn;
        if (button->Refresh() && hasPlace) Place(*button, column, counts[column]++);
        else button->GetObject().SetActive(false);
    }
}

void HomeButtons::Place(HomeButton& button, int column, int row) {
    Object& object = button.GetObject();
    const Vec2 corner = {column == 0 ? 0.f : 1.f, 1};
    const Vec2 place = {column == 0 ? mDistance->x : -mDistance->x, -mDistance->y - mPitch * float(row)};
    const bool isNew = !object.IsActive();
    if (!isNew && object.GetAnchoredPosition() == place) return;
    const Vec2 before = object.position;
    object.SetAnchors(corner, corner);
    object.SetAnchoredPosition(place);
    if (isNew) {
        object.SetActive(true);
        button.RefreshProgress(false);
        object.scale = {0, 0};
        ScaleTo(&object, 1, 0.3f, Ease::OutBack).Delay(0.06f * float(row) + (mIsNew ? 0.6f : 0));
    } else {
        const Vec2 after = object.position;
        object.position = before;
        object.Renew(); // the finger may be after the one that stood there
        MoveTo(&object, after, 0.25f, Ease::OutSine);
    }
}

void HomeButtons::RefreshProgress() {
    for (HomeButton* const button : mButtons) button->RefreshProgress(false);
}

void HomeButtons::RefreshProgress(const std::string& name, bool animated) {
    if (HomeButton* const button = Find(name)) button->RefreshProgress(animated);
}

HomeButton* HomeButtons::Find(const std::string& name) const {
    for (HomeButton* const button : mButtons)
        if (button->GetInfo().name == name) return button;
    return nullptr;
}
