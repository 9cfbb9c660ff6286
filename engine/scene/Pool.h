// Copies of a template for what comes and goes often: given back, they are hidden and used again.
//
//     Object* const spark = mSparks.Take();   // hidden, as it was given back
//     mSparks.Give(spark);
#pragma once

#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

#include <vector>

class Pool {
public:
    Pool(const Template& kind, Object& parent) : mKind(kind), mParent(&parent) {}

    Object* Take() {
        while (!mFree.empty()) {
            const Ref<Object> object = mFree.back();
            mFree.pop_back();
            if (object) return object;
        }
        return mParent ? mKind.Make(*mParent) : nullptr;
    }
    void Give(Object* object) {
        if (!object) return;
        object->SetActive(false);
        mFree.push_back(object);
    }

private:
    const Template& mKind;
    Ref<Object> mParent;
    std::vector<Ref<Object>> mFree;
};
