// The weekly pass, as the shop sells it.
#include "game/daily/sign/WeekSignManager.h"
#include "game/shop/window/ShopWindow.h"
#include "tests/app/WindowTest.h"

// The shop stays open across midnight from Sunday to Monday, when the pass on sale ends.
struct MonthSignWidgetTest : WindowTest {};

TEST_F(MonthSignWidgetTest, ThePassOfLastWeekIsNotSoldOnMonday) {
    WeekSignManager& pass = WeekSignManager::GetInstance();
    SetTime("2026-01-04 23:59:50"); // a Sunday
    pass.TryOpen();
    pass.SignToday();
    ShopWindow::SetUIType(ShopTab::monthSign);
    Object& shop = Open("ShopWindow");
    Run(2);
    EXPECT_TRUE(Says(shop, "USD 1.99"));
    // Twelve seconds after 23:59:50 it is Monday, and the open window must have dropped the price
    // by itself.
    Run(10);
    EXPECT_FALSE(Says(shop, "USD 1.99"));
}
