// A member that stands for something elsewhere in the same story, where a PART can't reach:
//
//     LINK(StickMove, mStick_0);     the attribute mStick_0="sticks/0", a path from the object of the PhysicsSpace
//     LINKS(Object, mRoadPoint);     mRoadPoint="road/0 road/1 lift/top"
//
// It is looked for when it is first asked for, and absent once it is destroyed.
#pragma once

#include "engine/Log.h"
#include "engine/Part.h"
#include "game/minigames/physics/PhysicsSpace.h"

#define LINK(Type, member) Link<Type> member{*this, #member}
#define OPTIONAL_LINK(Type, member) Link<Type> member{*this, #member, false}
#define LINKS(Type, member) Links<Type> member{*this, #member}

template <class T>
class LinkBase : public PartBase {
public:
    LinkBase(Component& owner, const char* linkName) : PartBase(owner, linkName), mOwner(owner) {}

protected:
    Ref<T> Find(const std::string& path) const {
        Object* const found = PhysicsSpace::Above(mOwner.GetObject()).GetObject().Find(path);
        T* const match = found ? As<T>(*found) : nullptr;
        if (!match) LogError("{}: there is no {}", name, path);
        return match;
    }

private:
    Component& mOwner;
};

template <class T>
class Link : public LinkBase<T> {
public:
    Link(Component& owner, const char* linkName, bool isNeeded = true)
        : LinkBase<T>(owner, linkName), mIsNeeded(isNeeded) {}

    T* Get() const {
        if (!mPath.empty()) mFound = this->Find(std::exchange(mPath, ""));
        return mFound;
    }
    operator T*() const { return Get(); }
    T* operator->() const { return Get(); }

    void Read(Element& element) override {
        mPath = element.Text(this->name);
        mIsRead = !mPath.empty();
    }
    bool IsBound() const override { return mIsRead || !mIsNeeded; }

private:
    bool mIsNeeded, mIsRead = false;
    mutable std::string mPath; // until it was looked for
    mutable Ref<T> mFound;
};

template <class T>
class Links : public LinkBase<T> {
public:
    using LinkBase<T>::LinkBase;

    const std::vector<Ref<T>>& Get() const {
        for (const std::string& path : std::exchange(mPaths, {})) mFound.push_back(this->Find(path));
        return mFound;
    }
    std::size_t size() const { return Get().size(); }
    T* operator[](std::size_t index) const { return Get()[index]; }

    void Read(Element& element) override {
        std::istringstream words(element.Text(this->name));
        for (std::string word; words >> word;) mPaths.push_back(word);
        mIsRead = !mPaths.empty();
    }
    bool IsBound() const override { return mIsRead; }

private:
    bool mIsRead = false;
    mutable std::vector<std::string> mPaths; // until they were looked for
    mutable std::vector<Ref<T>> mFound;
};
