// A list of any length. Only the rows in view have objects; they are filled anew as the player scrolls.
//
//     <ScrollView size="560 700"><LongList as="mWarpContent" mRow="RankLvElement" mPitch="115"/></ScrollView>
//
//     mWarpContent->SetRows({this, [this](Object* row, int index) { row->Get<RankLvElement>()->SetData(…); }});
//     mWarpContent->SetCount(friends.size());
#pragma once

#include "engine/scene/Part.h"

#include <vector>

class LongList : public Component {
public:
    void SetRows(Callback<Object*, int> fill) { mFill = std::move(fill); }
    void SetCount(int count, bool toTop = true); // fills all rows in view again
    float GetPitch() const { return mPitch; }

private:
    struct Row {
        Object* object;
        int index = -1;
    };

    VALUE(const Template*, mRow);
    VALUE(float, mPitch); // from one row to the next

    void OnCreated() override;
    void OnStarted() override;
    void OnResized() override { ShowRows(); }
    void ShowRows();
    void Show(Row& row, int index);

    Callback<Object*, int> mFill;
    std::vector<Row> mRows; // row i of the list is in place i modulo their number
    int mCount = 0;
};
