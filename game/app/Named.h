// Calls functions by their names, where one side may not know the other. Start-up, purchases and others go through
// fixed lists of names; a manager enters its functions from its own source file:
//
//     ENTER(PiggyBankManager, Init);                      in PiggyBankManager.cpp
//     Tell("PiggyBankManager.AddCoins", 15);              nothing happens while nobody entered it
//     if (Ask<bool>("SpringFestivalManager.IsActive")) …  false while nobody entered it
//
// Where the header of the other class may be included, call it directly.
#pragma once

#include <any>
#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

namespace named {

// How a value travels: any number fits any number, any text any text; the rest has to be the same type on both sides.
template <class T, class Plain = std::decay_t<T>>
using Carried =
    std::conditional_t<std::is_arithmetic_v<Plain>, double,
                       std::conditional_t<std::is_convertible_v<Plain, std::string_view>, std::string, Plain>>;

template <class To, class From>
To Convert(From&& value) {
    if constexpr (std::is_arithmetic_v<std::decay_t<To>>) return static_cast<std::decay_t<To>>(value);
    else return std::forward<From>(value);
}

template <class... Args>
using Operation = std::function<std::any(Carried<Args>...)>;

const std::any* Find(std::string_view name);

// When a call has other arguments than its name takes, or wants another answer than it gives. In tests it fails.
void LogMismatch(std::string_view name);
inline void (*onMismatch)(std::string_view name) = &LogMismatch;

} // namespace named

// While an entry lives, its function is called by this name. One that a test makes hides that of the game for as long.
class Entry {
public:
    template <class Function>
    Entry(std::string name, Function function)
        : Entry(std::move(name), Wrap(std::function(std::move(function))), nullptr) {}
    Entry(const Entry&) = delete;
    Entry& operator=(const Entry&) = delete;
    ~Entry();

private:
    Entry(std::string name, std::any operation, std::nullptr_t);

    template <class Result, class... Args>
    static std::any Wrap(std::function<Result(Args...)> function) {
        static_assert((!(std::is_lvalue_reference_v<Args> && !std::is_const_v<std::remove_reference_t<Args>>)&&...),
                      "arguments are copied on their way, so a change would be lost: take a pointer");
        return named::Operation<Args...>([function](named::Carried<Args>... args) -> std::any {
            if constexpr (std::is_void_v<Result>) return function(named::Convert<Args>(args)...), std::any();
            else return named::Carried<Result>(function(named::Convert<Args>(args)...));
        });
    }

    std::string mName;
    std::any mOperation;
    Entry* mBefore;
    friend const std::any* named::Find(std::string_view);
};

// Calls the function that was entered under this name, and gives its answer; an empty one when there is none.
template <class Result, class... Args>
Result Ask(std::string_view name, const Args&... args) {
    const std::any* const entered = named::Find(name);
    if (!entered) return Result();
    const auto* const operation = std::any_cast<named::Operation<Args...>>(entered);
    if (!operation) return named::onMismatch(name), Result();
    const auto call = *operation; // it may leave while it runs
    const std::any answer = call(args...);
    if constexpr (!std::is_void_v<Result>) {
        if (const auto* value = std::any_cast<named::Carried<Result>>(&answer)) return named::Convert<Result>(*value);
        return named::onMismatch(name), Result();
    }
}

template <class... Args>
void Tell(std::string_view name, const Args&... args) {
    Ask<void>(name, args...);
}

// Calls all in a list of names, in its order.
template <class Names, class... Args>
void TellAll(const Names& names, const Args&... args) {
    for (const std::string_view name : names) Tell(name, args...);
}

namespace named {

// Calls a method of Class::GetInstance(), which gives a reference, or a pointer: when it is null, nothing happens.
template <class Class, class Result, class... Args, class Method>
std::function<Result(Args...)> OnInstance(Method method) {
    return [method](Args... args) -> Result {
        if constexpr (std::is_reference_v<decltype(Class::GetInstance())>)
            return (Class::GetInstance().*method)(std::forward<Args>(args)...);
        else if (Class* const instance = Class::GetInstance()) return (instance->*method)(std::forward<Args>(args)...);
        else return Result();
    };
}
template <class Class, class Result, class Base, class... Args>
auto Method(Result (Base::*method)(Args...)) {
    return OnInstance<Class, Result, Args...>(method);
}
template <class Class, class Result, class Base, class... Args>
auto Method(Result (Base::*method)(Args...) const) {
    return OnInstance<Class, Result, Args...>(method);
}
template <class Class, class Result, class... Args>
auto Method(Result (*function)(Args...)) {
    return std::function(function);
}

} // namespace named

#define ENTER(Class, method) \
    static const Entry s##Class##method(#Class "." #method, named::Method<Class>(&Class::method))
