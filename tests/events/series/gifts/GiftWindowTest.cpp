// One egg is free, a video cracks the others, and whoever waits for the window goes on when its coins have landed.
#include "engine/picture/Animator.h"
#include "game/app/windows/BaseWindow.h"
#include "game/events/series/gifts/GiftManager.h"
#include "game/shop/rewards/MultiItemGetElement.h"
#include "tests/app/WindowTest.h"

struct GiftWindowTest : WindowTest {
    GiftWindowTest() {
        StartAdverts();
        SetTime("2021-03-29 09:00:00");
        eggs.TryOpen();
        window.Get<BaseWindow>()->SetOnClosed({&panels, [this] { ++ends; }});
        Run(0.5f);
    }

    void TapEgg(std::size_t egg) {
        std::vector<PointerListener*> buttons;
        for (const Animator* animator : window.GetAll<Animator>())
            if (auto* const button = animator->GetObject().Get<PointerListener>()) buttons.push_back(button);
        if (buttons[egg]->GetObject().catchesTaps) buttons[egg]->onClick(&buttons[egg]->GetObject());
    }
    std::string GetShown() const { // how the number at each of the three places begins
        static const std::string times = "×";
        std::string shown;
        for (const MultiItemGetElement* prize : window.GetAll<MultiItemGetElement>())
            shown += prize->GetObject().IsActive() ? prize->GetObject().GetAll<Text>()[0]->text.substr(0, times.size())
                                                   : "-";
        return shown;
    }

    GiftManager& eggs = *FindEvent<GiftManager>("EasterEggManager");
    Object& window = Open("EasterEggWindow");
    int ends = 0;
};

TEST_F(GiftWindowTest, OpensTheChosenEggAndThenTheOthers) {
    TapEgg(2);
    TapEgg(1); // too late
    Run(2);
    EXPECT_EQ(GetShown(), "--×");
    Tap(window, "Video");
    Run(1.5f);
    EXPECT_EQ(GetShown(), "×-×");
    Run(2);
    EXPECT_EQ(GetShown(), "×××");
    EXPECT_FALSE(eggs.IsValid());
    Tap(window, "Claim");
    Run(4);
    EXPECT_FALSE(window.IsActive());
    EXPECT_EQ(ends, 1);
}

TEST_F(GiftWindowTest, AVideoThatEndsWithoutItsWindowStillPays) {
    TapEgg(0);
    Run(2);
    Tap(window, "Video");
    window.Destroy();
    Run(2);
    EXPECT_FALSE(eggs.IsValid());
    EXPECT_TRUE(PanelHelper::IsShown("MultiItemGetWindow"));
}
