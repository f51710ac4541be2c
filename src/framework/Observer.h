// A long-lived controller of one feature: it names the events that it handles and the handler for each.
#pragma once

#include "framework/Arguments.h"

#include <string>
#include <vector>

namespace framework {

class Application;

// One event and its handler, as an observer lists them.
struct EventEntry {
    std::string event;
    Handler handler;
};
using EventList = std::vector<EventEntry>;

class Observer : public platform::Object {
public:
    // Without an id it goes by its class.
    explicit Observer(std::string id = "") : observerID_(std::move(id)) {}

    std::string observerID() const;
    // The application while the observer is registered, else null.
    Application* application() const { return application_; }

    virtual EventList localEvents() { return {}; }
    virtual EventList globalEvents() { return {}; }

protected:
    template <class Class, class... Parameters>
    EventEntry handles(std::string_view event, void (Class::*method)(Parameters...)) {
        return {std::string(event), bindHandler(static_cast<Class*>(this), method)};
    }
    template <class... Carried, class Class, class... Parameters>
    EventEntry handles(const Event<Carried...>& event, void (Class::*method)(Parameters...)) {
        checkHandler<Parameters...>(event);
        return handles(event.name, method);
    }
    // A lambda declares the parameters that it wants, as a method does.
    template <class... Carried, class Function>
    EventEntry handles(const Event<Carried...>& event, Function function) {
        return handlesWith(event, function, &Function::operator());
    }

    // Raise an event in the own application; in every application. Without application nothing happens.
    template <class... Values>
    void localDispatch(std::string_view event, Values&&... values) {
        const Value list[] = {Value(std::forward<Values>(values))..., Value()};
        raiseLocal(event, Arguments(list, sizeof...(Values)));
    }
    template <class... Carried, class... Values>
    void localDispatch(const Event<Carried...>& event, Values&&... values) {
        raiseLocal(event, carryAll(event, std::forward<Values>(values)...));
    }
    template <class... Values>
    void globalDispatch(std::string_view event, Values&&... values) {
        const Value list[] = {Value(std::forward<Values>(values))..., Value()};
        raiseGlobal(event, Arguments(list, sizeof...(Values)));
    }

private:
    friend class ObserverContainer;
    template <class... Carried, class Function, class Result, class... Parameters>
    static EventEntry handlesWith(const Event<Carried...>& event, Function function,
                                  Result (Function::*)(Parameters...) const) {
        checkHandler<Parameters...>(event);
        return {std::string(event.name), bindHandler<Parameters...>(std::move(function))};
    }
    void raiseLocal(std::string_view event, Arguments values);
    void raiseGlobal(std::string_view event, Arguments values);

    std::string observerID_;
    Application* application_ = nullptr;
};

} // namespace framework
