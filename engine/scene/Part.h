// Members that stand for something in a component's template. One line declares, names and binds one:
//
//     PART(Image, mPanel);       the object marked as="mPanel", which has to be an Image
//     PARTS(Object, mCrowns);    all objects marked as="mCrowns", in tree order
//     OPTIONAL_PART(Image, mHat) the same as PART, but it may be missing
//     VALUE(float, mSpeed);      the attribute mSpeed="5" of the component's own element; also int, bool,
//                                std::string, Vec2, Color, const Template*
//     VALUE(float, mSpeed, 5);   the same, 5 when it is missing
//     VALUES(std::string, mPictures); mPictures="star heart drop"
//
// They are there from OnCreated on.
#pragma once

#include "engine/scene/Element.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

#include <optional>
#include <sstream>
#include <type_traits>
#include <vector>

// clang-format off
#define PART(Type, member) Part<Type> member{*this, #member}
#define OPTIONAL_PART(Type, member) Part<Type> member{*this, #member, false}
#define PARTS(Type, member) Parts<Type> member{*this, #member}
#define VALUE(Type, member, ...) Value<Type> member{*this, #member __VA_OPT__(, ) __VA_ARGS__}
#define VALUES(Type, member) Values<Type> member{*this, #member}
// clang-format on

class PartBase {
public:
    PartBase(Component& owner, const char* partName) : name(partName) { owner.mParts.push_back(this); }

    const char* const name;
    virtual bool Bind(Object&) { return false; } // false when the object doesn't fit
    virtual void Read(Element&) {}
    virtual bool IsBound() const = 0;

protected:
    ~PartBase() = default;

    template <class T>
    static T* As(Object& object) {
        if constexpr (std::is_same_v<T, Object>) return &object;
        else return object.Get<T>();
    }
};

template <class T>
class Part : public PartBase, public Ref<T> {
public:
    Part(Component& owner, const char* partName, bool isNeeded = true)
        : PartBase(owner, partName), mIsNeeded(isNeeded) {}

    bool Bind(Object& object) override {
        if (this->Get()) return false;
        static_cast<Ref<T>&>(*this) = As<T>(object);
        return this->Get();
    }
    bool IsBound() const override { return this->Get() || !mIsNeeded; }

private:
    bool mIsNeeded;
};

template <class T>
class Parts : public PartBase, public std::vector<Ref<T>> {
public:
    using PartBase::PartBase;

    bool Bind(Object& object) override { return this->emplace_back(As<T>(object)); }
    bool IsBound() const override { return !this->empty(); }
};

template <class T>
T ReadValue(Element& element, const char* name) {
    if constexpr (std::is_same_v<T, bool>) return element.Flag(name);
    else if constexpr (std::is_arithmetic_v<T>) return T(element.Number(name));
    else if constexpr (std::is_same_v<T, Vec2>) return element.Pair(name);
    else if constexpr (std::is_same_v<T, Color>) return element.Tint(name);
    else if constexpr (std::is_same_v<T, const Template*>) return &Template::Demand(element, element.Text(name));
    else return element.Text(name);
}

template <class T>
class Value : public PartBase {
public:
    Value(Component& owner, const char* partName) : PartBase(owner, partName) {}
    Value(Component& owner, const char* partName, T otherwise) : PartBase(owner, partName), mValue(otherwise) {}

    operator const T&() const { return *mValue; }
    const T& operator*() const { return *mValue; }
    const T* operator->() const { return &*mValue; }
    Value& operator=(T value) {
        mValue = std::move(value);
        return *this;
    }

    void Read(Element& element) override {
        if (element.Has(name)) mValue = ReadValue<T>(element, name);
    }
    bool IsBound() const override { return mValue.has_value(); }

private:
    std::optional<T> mValue;
};

template <class T>
class Values : public PartBase, public std::vector<T> {
public:
    using PartBase::PartBase;

    void Read(Element& element) override {
        std::istringstream words(element.Text(name));
        for (std::string word; words >> word;) {
            if constexpr (std::is_same_v<T, const Template*>) this->push_back(&Template::Demand(element, word));
            else if constexpr (std::is_arithmetic_v<T>) this->push_back(T(std::stod(word)));
            else this->push_back(word);
        }
    }
    bool IsBound() const override { return true; }
};
