// A short-lived object that answers one dispatch of one event.
#pragma once

#include "framework/Arguments.h"

namespace framework {

class Application;

class ICommand : public platform::Object {
public:
    virtual void execute(const Value& data) = 0;

    Application* app() const { return app_; }
    void setApp(Application* app) { app_ = app; }

private:
    Application* app_ = nullptr;
};

class SimpleCommand : public ICommand {
public:
    SimpleCommand();
    void execute(const Value&) override {}
};

} // namespace framework
