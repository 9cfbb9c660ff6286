// A long list of players. The player's own row stays at the foot of the list while its place is further down.
//
//     class FriendList : public PinnedList {
//         int GetCount() const override;
//         int GetOwnIndex() const override;                       -1 when the player isn't among them
//         void FillRow(Object& row, int index) override;
//     };
#pragma once

#include "engine/layout/ScrollView.h"
#include "game/app/widgets/LongList.h"

class PinnedList : public Component {
public:
    void Refresh(); // to the top

protected:
    PART(ScrollView, mScrollRect);
    PART(LongList, mWarpContent);
    PART(Object, mSelfElement);

    void OnCreated() override;
    void OnStarted() override;

    virtual int GetCount() const = 0;
    virtual int GetOwnIndex() const = 0;
    virtual void FillRow(Object& row, int index) = 0;

private:
    bool OnPointer(const PointerEvent& event) override { return mScrollRect->OnPointer(event); } // over the own row
    void PinOwnRow();
};
