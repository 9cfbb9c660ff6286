// The popups of the app, and the covers of its changes.
#include "engine/text/InputField.h"
#include "game/app/dialogs/InfoTipWindow.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/loading/CurtainCoverWindow.h"
#include "game/platform/AccountDeletionManager.h"
#include "tests/app/WindowTest.h"

class DialogsTest : public WindowTest {};

TEST_F(DialogsTest, AnAccountIsDeletedOnlyAfterTheRightCodeAndAnotherQuestion) {
    AccountDeletionManager::GetInstance().SetUserId("user 7");
    const auto isDeleted = [] { return Store::Get().GetInt("FirstAddUserState") == 2; };
    Object& window = Open("AccountDeletionWindow");
    InputField* const field = window.GetAll<InputField>().at(0);
    field->text = "12";
    Tap(window, "Next");
    EXPECT_TRUE(PanelHelper::IsShown("SimpleInfoTipWindow"));
    EXPECT_FALSE(PanelHelper::IsShown("AccountDeletionConfirmWindow"));

    for (const Text* text : window.GetAll<Text>())
        if (const auto code = text->text.find(": "); code != text->text.npos) field->text = text->text.substr(code + 2);
    ASSERT_EQ(field->text.size(), 4u);
    Tap(window, "Next");
    EXPECT_FALSE(isDeleted());
    Tap(Get("AccountDeletionConfirmWindow"), "Delete");
    EXPECT_TRUE(isDeleted());
    EXPECT_FALSE(PanelHelper::IsShown("AccountDeletionWindow"));
}

TEST_F(DialogsTest, AQuestionMayAskTheNextOneFromItsAnswer) {
    InfoTipWindow* const tip = Open("InfoTipWindow").Get<InfoTipWindow>();
    std::string answers;
    const auto ask = [&](TipKind kind, const std::string& text, Callback<> confirmed) {
        PanelHelper::Open("InfoTipWindow", [&](Object&) {
            tip->Show(kind, confirmed, {tip, [&] { answers += "no "; }}, "Tips", text, "Confirm", "Cancel");
        });
    };
    ask(TipKind::two_button, "first", {tip, [&] {
                                           answers += "yes ";
                                           ask(TipKind::one_button, "second", {tip, [&] { answers += "done "; }});
                                       }});
    Tap(tip->GetObject(), "OK");
    EXPECT_TRUE(PanelHelper::IsShown("InfoTipWindow"));
    Tap(tip->GetObject(), "OK");
    EXPECT_EQ(answers, "yes done ");
    EXPECT_FALSE(PanelHelper::IsShown("InfoTipWindow"));
}

TEST_F(DialogsTest, TheSecondTapOfADoubleTapThatClosesOneReachesNothingBelow) {
    panels.GetObject().SetSize({720, 1280});
    Object& below = world.GetRoot().AddChild("below");
    below.SetSize({2000, 2000});
    below.SetIndex(0);
    below.catchesTaps = true;
    int taps = 0;
    OnClick(&below, {&below, [&] { ++taps; }});
    Object& window = Open("LanguageSwitchWindow");
    Run(1);
    const std::vector<Image*> pictures = window.GetAll<Image>();
    const auto cross = std::ranges::find(pictures, "button_close", &Image::picture);
    ASSERT_NE(cross, pictures.end());
    const Vec2 point = (*cross)->GetObject().ToCanvas();
    for (const int expected : {0, 0, 0, 1}) {
        world.Tap(point);
        Run(0.3f);
        EXPECT_EQ(taps, expected);
    }
}

TEST_F(DialogsTest, ANewToastBeginsAfresh) {
    SimpleInfoTipWindow::Open("one");
    Run(1.5f);
    SimpleInfoTipWindow::Open("two");
    Object& plate = *Get("SimpleInfoTipWindow").GetChildren().at(0);
    Run(2.1f);
    EXPECT_TRUE(plate.IsShown());
    Run(0.2f);
    EXPECT_FALSE(plate.IsShown());
}

TEST_F(DialogsTest, TheCurtainCallsItsLastOpenerWhileNothingCanBeSeen) {
    for (const int opener : {1, 2}) {
        int covered = 0;
        PanelHelper::Open("CurtainCoverWindow", [&](Object& window) {
            window.Get<CurtainCoverWindow>()->SetOnCovered({&window, [&covered, opener] { covered = opener; }});
        });
        Run(2);
        EXPECT_EQ(covered, 0);
        Run(0.3f);
        EXPECT_EQ(covered, opener);
        Run(1);
        EXPECT_FALSE(PanelHelper::IsShown("CurtainCoverWindow"));
    }
}
