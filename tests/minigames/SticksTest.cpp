// How single sticks answer swipes, and what holds the actors meanwhile.
#include "engine/host/Host.h"
#include "engine/scene/World.h"
#include "game/minigames/physics/Collider.h"
#include "game/minigames/physics/PhysicsSpace.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/sticks/StickControl.h"
#include "game/minigames/sticks/StickLifting.h"
#include "game/minigames/sticks/StickMove.h"
#include "game/minigames/sticks/StickRotateElement.h"

#include <gtest/gtest.h>

#include <fstream>

namespace {

// Puts one stick of each kind into a single scene, far enough apart not to meet. Only the blocked
// one has something in its way: an area of 100 by 100, scaled by 0.01 to one unit, around x = 3,
// so it covers 2.5 to 3.5 on the way from 0 to 4.
const char* const scene = R"(
<SmallGameRunningManager anchors="0 0 1 1" mMusic="none">
  <Object name="world"><with:PhysicsSpace/>
    <StickMove name="free" mSrcPos="0 5" mDestPos="4 5"><StickBody box="100 30"/></StickMove>
    <StickMove name="blocked" mSrcPos="0 0" mDestPos="4 0"><StickBody box="100 30"/></StickMove>
    <Object size="100 100" scale="0.01 0.01" position="3 0"><with:Collider layer="StickBlock" trigger="true"/></Object>
    <StickLifting name="lift" mSrcPos="-5 0" mDestPos="-5 3" mMoveSpeed="5"><StickBody box="100 30"/></StickLifting>
    <StickRotateElement name="alone" position="0 -9" mTargetPos_1="3 -9" mTargetPos_2="0 -6"><BarBody/></StickRotateElement>
    <StickControl name="pull" position="9 0" m_eControl="SCT_ROTATE" m_fByRotate="90"><PullBody box="100 30"/></StickControl>
  </Object>
</SmallGameRunningManager>)";

class SticksTest : public testing::Test {
protected:
    // Templates are loaded from folders, so the scene is written to a file first. The game's own
    // come before it, because the scene uses their StickBody, BarBody and PullBody. The short run
    // lets the scene start before its camera intro is ended.
    SticksTest() {
        Template::LoadAll("game");
        const std::filesystem::path folder = Host::GetInstance().GetDataFolder() / "sticks";
        std::filesystem::create_directories(folder);
        std::ofstream(folder / "SticksScene.xml") << scene;
        Template::LoadAll(folder);
        world.SetCanvasSize({720, 1280});
        Object* const made = Template::Get("SticksScene")->Make(world.GetRoot());
        made->SetActive(true);
        space = made->Find("world");
        Run(0.1f);
        SmallGameRunningManager::EndCameraIntro();
    }

    template <class Stick>
    Stick& Get(const char* name) const {
        return *space->Find(name)->Get<Stick>();
    }
    void Run(float seconds) {
        for (std::int64_t ticks = World::ToTicks(seconds); ticks > 0; --ticks) world.Tick();
    }

    World world;
    // Belongs to the tree under the world's root; it is set in the constructor, and the tests look
    // up their sticks below it.
    Object* space;
};

} // namespace

TEST_F(SticksTest, SlideOnlyTheirWay) {
    StickMove& stick = Get<StickMove>("free");
    const Object& object = stick.GetObject();
    stick.mAc_MouseUp({12, 12}, {});
    Run(1);
    EXPECT_EQ(object.position, (Vec2{0, 5})) << "45 degrees are too many";
    // Just under 45 degrees, so it counts as a swipe along the way. The stick holds the scene busy
    // while it slides and lets go when it arrives; a count left behind would hold the actors for
    // good.
    stick.mAc_MouseUp({10, 9.9f}, {});
    EXPECT_EQ(SmallGameRunningManager::IsBusy(), 1);
    Run(0.5f);
    EXPECT_EQ(object.position, (Vec2{4, 5}));
    EXPECT_EQ(SmallGameRunningManager::IsBusy(), 0);
    stick.mAc_MouseUp({}, {}); // a tap goes either way
    Run(0.5f);
    EXPECT_EQ(object.position, (Vec2{0, 5}));
    stick.SetMoving(true);
    stick.mAc_MouseUp({}, {});
    Run(0.5f);
    EXPECT_EQ(object.position, (Vec2{0, 5})) << "it is locked";
}

// After 0.12 seconds the stick has met the obstacle and is on its way back. It must end exactly
// where it began and no longer count as busy.
TEST_F(SticksTest, ComeBackFromWhatBlocksThem) {
    StickMove& stick = Get<StickMove>("blocked");
    stick.mAc_MouseUp({}, {});
    Run(0.12f);
    EXPECT_TRUE(stick.IsReturning());
    Run(1);
    EXPECT_EQ(stick.GetObject().position, (Vec2{0, 0}));
    EXPECT_EQ(SmallGameRunningManager::IsBusy(), 0);
}

// The way of the lift leads straight up from y = 0 to 3. Of a drag by 2 and 1 only the 1 along the
// way counts, and a drag by 9 stops at the end.
TEST_F(SticksTest, LiftFollowsTheFinger) {
    StickLifting& lift = Get<StickLifting>("lift");
    lift.mAc_Drag({2, 1});
    EXPECT_EQ(lift.GetObject().position, (Vec2{-5, 1}));
    lift.mAc_Drag({0, 9});
    EXPECT_EQ(lift.GetObject().position, (Vec2{-5, 3}));
    lift.mAc_MouseUp({0, -20}, {});
    EXPECT_EQ(lift.GetAtPoint(), StickPoint::srcPos) << "not this way";
    // Far more across than up, yet it counts: the lift looks only at the part along its way,
    // unlike a sliding stick, which refuses 45 degrees.
    lift.mAc_MouseUp({20, 1}, {});
    EXPECT_EQ(lift.GetAtPoint(), StickPoint::destPos);
}

// The bar stands at 0 -9 and points up to 0 -6. A touch 0.2 from its foot would hand it to a
// neighbour, and as there is none, it stays.
TEST_F(SticksTest, ABarWithoutNeighbourKeepsIt) {
    StickRotateElement& element = Get<StickRotateElement>("alone");
    element.mAc_MouseUp({}, {0, -8.8f}); // at its foot
    Run(1);
    EXPECT_TRUE(element.IsBarHere());
    // Touched near its upper end, the bar turns about its foot to the other target at 3 -9, which
    // is a quarter turn clockwise.
    element.mAc_MouseUp({}, {0, -6.2f});
    Run(1);
    EXPECT_NEAR(element.GetObject().rotation, -90, 0.01f);
}

TEST_F(SticksTest, AResetEndsATurn) {
    StickControl& stick = Get<StickControl>("pull");
    // The reset comes while the stick may still be turning. Rotation, position and the busy count
    // must all go back at once, and the second round shows that it can be turned again afterwards.
    for (int turn = 0; turn < 2; ++turn) {
        stick.OnSwipe({50, 0}); // across
        Run(0.5f);
        EXPECT_GT(stick.GetObject().rotation, 20);
        stick.ResetToStart();
        EXPECT_EQ(stick.GetObject().rotation, 0);
        EXPECT_EQ(stick.GetObject().position, (Vec2{9, 0}));
        EXPECT_EQ(SmallGameRunningManager::IsBusy(), 0);
    }
}
