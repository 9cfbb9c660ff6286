// The table of icons keeps step with the kinds of icons.
#include "game/board/play/overlays/CollectIcon.h"

#include "engine/picture/Pictures.h"

#include <gtest/gtest.h>

TEST(CollectIcon, EveryKindHasItsPicture) {
    for (int kind = 1; kind < int(CollectIconKind::autoMax); ++kind)
        EXPECT_TRUE(Pictures::GetInstance().Has(GetCollectIcon(CollectIconKind(kind)).picture)) << kind;
    EXPECT_EQ(GetCollectIcon(CollectIconKind::bowling_Yellow).picture, "bowling_pin_yellow");
    EXPECT_EQ(GetCollectIcon(CollectIconKind::gold_box).picture, "gold_bar");
}
