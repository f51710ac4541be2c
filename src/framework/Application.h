// The hub through which all features talk: events reach the command bound to them or else every observer that
// lists them, at once and in the order of registration.
#pragma once

#include "framework/ObserverContainer.h"
#include "framework/SimpleCommand.h"

namespace framework {

class Application : public platform::Object {
public:
    using CommandKind = std::function<Ref<ICommand>()>;
    using Registry = std::map<std::string, Ref<Application>, std::less<>>;

    // The registry of all applications. Taken and unknown ids are errors.
    static Application* createApplication(const std::string& id);
    static Ref<Application> deleteApplication(std::string_view id);
    static bool hasApplication(std::string_view id) { return allApplications().contains(id); }
    static Application* getApplication(std::string_view id);
    static const Registry& allApplications();
    static std::vector<std::string> allApplicationIDs();
    template <class... Values>
    static void dispatch(std::string_view event, Values&&... values) {
        const Value list[] = {Value(std::forward<Values>(values))..., Value()};
        dispatchEverywhere(event, Arguments(list, sizeof...(Values)));
    }

    const std::string& applicationID() const { return applicationID_; }
    const ObserverContainer::Observers& allObservers() const { return observers_.allObservers(); }
    void addObserver(Ref<Observer> observer) { observers_.addObserver(std::move(observer)); }
    void removeObserver(std::string_view id) { observers_.removeObserver(id); }
    bool hasObserver(std::string_view id) const { return observers_.hasObserver(id); }
    Observer* getObserver(std::string_view id) const { return observers_.getObserver(id); }
    template <class T>
    T* getObserver(std::string_view id) const {
        return dynamic_cast<T*>(observers_.getObserver(id));
    }

    // Binds a command to an event, which then no longer reaches observers. A second command for the same
    // event is logged as an error, and the first stays.
    void addCommand(std::string_view event, CommandKind kind);
    // A function as the command. It declares the parameters that it wants, as a handler of an observer does:
    // `void onSignIn(const SignInReceiveVo& answer)`.
    template <class... Parameters>
    void addCommand(std::string_view event, void (*function)(Parameters...)) {
        bindCommand(event, bindHandler<Parameters...>(function));
    }
    template <class... Carried, class... Parameters>
    void addCommand(const Event<Carried...>& event, void (*function)(Parameters...)) {
        checkHandler<Parameters...>(event);
        addCommand(event.name, function);
    }
    void removeCommand(std::string_view event);
    bool hasCommand(std::string_view event) const { return commands_.contains(event); }

    template <class... Values>
    void localDispatch(std::string_view event, Values&&... values) {
        const Value list[] = {Value(std::forward<Values>(values))..., Value()};
        raise(event, Arguments(list, sizeof...(Values)));
    }
    template <class... Carried, class... Values>
    void localDispatch(const Event<Carried...>& event, Values&&... values) {
        raise(event, carryAll(event, std::forward<Values>(values)...));
    }
    template <class... Values>
    void globalDispatch(std::string_view event, Values&&... values) {
        dispatch(event, std::forward<Values>(values)...);
    }
    void dispatchGlobalEvent(std::string_view event, Arguments values) {
        observers_.dispatchGlobal(event, values);
    }
    // localDispatch for a list of values that exists already.
    void raise(std::string_view event, Arguments values);

    void dispose(bool flag = false) override;

    // globalDispatch for a list of values that exists already.
    static void dispatchEverywhere(std::string_view event, Arguments values);

private:
    template <class T, class... Args>
    friend Ref<T> platform::make(Args&&... args);
    explicit Application(std::string id) : applicationID_(std::move(id)), observers_(this) {}
    static Registry& registry();
    void bindCommand(std::string_view event, Handler handler);

    std::string applicationID_;
    ObserverContainer observers_;
    std::map<std::string, Handler, std::less<>> commands_;
};

} // namespace framework
