// Lets the player rename his role and his guild. After servers were merged, those whose names clashed are
// called by their numbers; he is offered another name then.
#pragma once

#include "framework/Observer.h"

namespace framework {
class Application;
}

namespace modules::rename {

class RenameWindow;

class RenameController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "RenameController";

    RenameController();
    framework::EventList localEvents() override;

protected:
    ~RenameController() override;

private:
    void playerEnterInit();
    void openWindow(int32_t kind, bool penetrateabled);
    void closeWindow();

    platform::Ref<RenameWindow> window_;
    bool offered_ = false; // once in a run
};

void addController(framework::Application& application);

} // namespace modules::rename
