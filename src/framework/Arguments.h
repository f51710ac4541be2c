// How the values of a framework event reach a handler with parameters of its own types.
#pragma once

#include "framework/Event.h"
#include "platform/data/Fields.h"

#include <array>
#include <functional>
#include <ranges>
#include <span>
#include <stdexcept>
#include <tuple>

namespace framework {

using platform::Ref;
using platform::Value;

// The values of one event, in order. They live as long as the dispatch.
using Arguments = std::span<const Value>;
using Handler = std::function<void(Arguments)>;

// Carries anything that is not a Value of its own: a callback, a point.
template <class T>
struct Boxed final : platform::Object {
    T content;
    explicit Boxed(T content) : content(std::move(content)) {}
};
template <class T>
Value boxed(T content) {
    return Value(platform::make<Boxed<T>>(std::move(content)));
}

// Whether one type can stand for another between those who raise an event and those who handle it. Numbers
// stand for each other, texts too, and an object for its base.
template <class From, class To>
constexpr bool fits() {
    if constexpr (std::is_same_v<From, bool> || std::is_same_v<To, bool>)
        return std::is_same_v<From, To>;
    else if constexpr (std::is_arithmetic_v<From> || std::is_arithmetic_v<To>)
        return std::is_convertible_v<From, To>;
    else if constexpr (std::is_same_v<To, std::string>)
        return std::is_convertible_v<From, std::string_view>;
    else
        return std::is_convertible_v<From*, To*>;
}
template <class T>
struct Named { // the type of an object behind a reference
    using Type = T;
};
template <class T>
struct Named<Ref<T>> {
    using Type = T;
};
template <class T>
using NamedType = typename Named<std::remove_cvref_t<T>>::Type;

// A value as an event carries it.
template <class Carried, class Given>
Value carry(Given&& given) {
    using T = std::decay_t<Given>;
    static_assert(std::is_null_pointer_v<T> || fits<NamedType<T>, Carried>(),
                  "The event carries another type.");
    if constexpr (std::ranges::range<T> && !std::is_convertible_v<T, std::string_view>)
        return platform::FieldType<Carried>::get(given);
    else if constexpr (std::is_constructible_v<Value, Given>)
        return Value(std::forward<Given>(given));
    else if constexpr (std::is_arithmetic_v<Carried>)
        return Value(static_cast<Carried>(given)); // a number of 64 bits
    else
        return boxed<Carried>(std::forward<Given>(given));
}
template <class... Carried, class... Given>
std::array<Value, sizeof...(Given)> carryAll(const Event<Carried...>&, Given&&... given) {
    static_assert(sizeof...(Given) <= sizeof...(Carried), "The event carries fewer values.");
    return [&]<size_t... I>(std::index_sequence<I...>)->std::array<Value, sizeof...(Given)> {
        return {carry<std::tuple_element_t<I, std::tuple<Carried...>>>(std::forward<Given>(given))...};
    }
    (std::index_sequence_for<Given...>{});
}

template <class T>
T fromValue(const Value& value) {
    if (auto box = value.object<Boxed<T>>()) return box->content;
    if constexpr (std::is_same_v<T, Value>) {
        return value;
    } else if constexpr (requires(T slot) { platform::FieldType<T>::set(slot, value); }) {
        T slot{};
        platform::FieldType<T>::set(slot, value);
        return slot;
    } else {
        return T{};
    }
}

// A value as the parameter of a handler. An object that is taken by reference must be there.
template <class Parameter>
decltype(auto) toParameter(const Value& value) {
    using T = std::remove_cvref_t<Parameter>;
    if constexpr (std::is_reference_v<Parameter> && std::is_base_of_v<platform::Object, T>) {
        const auto object = value.object<T>();
        if (!object) throw std::invalid_argument("an event lacks the object that its handler takes");
        return *object; // the value keeps it alive
    } else {
        return fromValue<T>(value);
    }
}

// Binds a function. Values that the event does not carry arrive as 0, "", false or null; further ones are
// dropped.
template <class... Parameters, class Function>
Handler bindHandler(Function function) {
    return [function](Arguments values) {
        static const Value none;
        [&]<size_t... I>(std::index_sequence<I...>) {
            function(toParameter<Parameters>(I < values.size() ? values[I] : none)...);
        }
        (std::index_sequence_for<Parameters...>{});
    };
}

template <class Class, class... Parameters>
Handler bindHandler(Class* self, void (Class::*method)(Parameters...)) {
    return bindHandler<Parameters...>(
        [self, method](Parameters... values) { (self->*method)(std::forward<Parameters>(values)...); });
}

// Fails to compile when a handler cannot take what the event carries.
template <class... Parameters, class... Carried>
constexpr void checkHandler(const Event<Carried...>&) {
    static_assert(sizeof...(Parameters) <= sizeof...(Carried), "The event carries fewer values.");
    []<size_t... I>(std::index_sequence<I...>) {
        static_assert(((std::is_same_v<NamedType<Parameters>, Value> ||
                        fits<std::tuple_element_t<I, std::tuple<Carried...>>, NamedType<Parameters>>()) &&
                       ...),
                      "The event carries another type.");
    }
    (std::index_sequence_for<Parameters...>{});
}

} // namespace framework
