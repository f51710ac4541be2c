// How the values of a framework event reach a handler with parameters of its own types.
#pragma once

#include "platform/data/Fields.h"

#include <functional>
#include <span>
#include <stdexcept>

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

} // namespace framework
