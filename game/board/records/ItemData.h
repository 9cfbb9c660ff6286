// One piece on the board. Its place in GamePlay::mItems is its index for the whole level.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/ItemTypes.h"

#include <vector>

class Random;

struct ItemData {
    int mIndex = 0;
    EItemType mItemType = EItemType::none;
    EColorType mColor = EColorType::none;
    int mX = 0, mY = 0; // the lower left cell
    int mSize = 1;      // cells a side: 1, 2 or 3
    int mLevel = 0;     // layers, stages, parts or charges left

    // Where it is on its fall path; step 0 is the head, and waiting pieces have steps below 0.
    int mPathIndex = -1, mPathStep = 0;
    int mViewStep = 0; // how far its view has come
    bool mIsMoving = false;

    EDir mDir = EDir::none;
    ERocketType mRocketType = ERocketType::horizontal;
    EOpenStatus mOpenStatus = EOpenStatus::none;
    int mTimer = 0;           // moves until a time bomb goes off
    bool mHasBell = false;    // a cube that counts for a collecting event
    bool mColorPicked = true; // its colour is settled, so it counts as a neighbour when others choose theirs

    // What hits do. The starting values of every kind stand in ItemKinds.cpp.
    bool mCanFall = false, mCanBeDisplaced = false, mCanBeInfected = false;
    bool mIsHitTarget = false, mHitBySideBlast = false;
    ElementHitMode mHitMode = ElementHitMode::destroy;
    ElementSideHitMode mSideHitMode = ElementSideHitMode::destroy;
    int mScoreValue = 0;
    int mHitGuardFrame = 0; // it takes hits only in later frames
    int mHitCooldown = 0;   // frames between two hits
    int mHitCount = 0;      // charges that have reached a big rocket
    int mShotCount = 0;     // hits since a move without one: so many shots has the next volley
    bool mFrozen = false;   // hit in this move
    bool mMovedThisMove = false;
    bool mBreadReady = false, mOvenReady = false;
    bool mWallHitThisMove = false;
    bool mDestroyViewOnRemove = true; // otherwise the view ends by itself

    std::vector<EColorType> mWindmillColors, mHuoJianColors, mDieHanTaColors, mPaintBoxColors;
    std::vector<EColorType> mColorSlots; // of a nuclear device; none is an empty slot

    bool mCanGroup = true;
    int mGroupSize = 0; // how many a tap would take; the view shows which booster that makes

    Vec2 GetLocalPosition() const;                // its centre on the board
    int GetRandomColorSlot(Random& random) const; // one that holds a colour, or -1
    int FindColorSlot(EColorType color) const;    // the first with this colour, or -1
};
