// A member that stands for something elsewhere in the same story, where a PART can't reach:
//
//     LINK(StickMove, mStick_0);     the attribute mStick_0="sticks/0", a path from the object of the PhysicsSpace
//     LINKS(Object, mRoadPoint);     mRoadPoint="road/0 road/1 lift/top"
//     OPTIONAL_LINK(Object, mSmoke);
//
// Like a PART it is there from OnCreated on, and a path that leads nowhere is a fault of the template.
#pragma once

#include "engine/scene/Part.h"
#include "game/minigames/physics/PhysicsSpace.h"

#include <algorithm>

#define LINK(Type, member) \
    Link<Type> member { *this, #member }
#define OPTIONAL_LINK(Type, member) \
    Link<Type> member { *this, #member, false }
#define LINKS(Type, member) \
    Links<Type> member { *this, #member }

template <class T>
class Links : public PartBase {
public:
    Links(Component& owner, const char* linkName) : PartBase(owner, linkName), mOwner(owner) {}

    std::size_t size() const { return mFound.size(); }
    T* operator[](std::size_t index) const { return mFound[index]; }

    void Read(Element& element) override {
        std::istringstream words(element.Text(name));
        for (std::string word; words >> word;) mPaths.push_back(word);
    }

    // Asked when the whole template is made: only now everything can be found.
    bool IsBound() const override {
        const PhysicsSpace* const space = mOwner.GetObject().GetAbove<PhysicsSpace>();
        for (const std::string& path : std::exchange(mPaths, {})) {
            Object* const found = space ? space->GetObject().Find(path) : nullptr;
            mFound.push_back(found ? As<T>(*found) : nullptr);
        }
        return !mFound.empty() && std::ranges::all_of(mFound, &Ref<T>::Get);
    }

protected:
    mutable std::vector<std::string> mPaths;
    mutable std::vector<Ref<T>> mFound;

private:
    Component& mOwner;
};

template <class T>
class Link : public Links<T> {
public:
    Link(Component& owner, const char* linkName, bool isNeeded = true)
        : Links<T>(owner, linkName), mIsNeeded(isNeeded) {}

    T* Get() const { return this->mFound.empty() ? nullptr : this->mFound.front().Get(); }
    operator T*() const { return Get(); }
    T* operator->() const { return Get(); }

    bool IsBound() const override { return (!mIsNeeded && this->mPaths.empty()) || Links<T>::IsBound(); }

private:
    bool mIsNeeded;
};
