// Owns the world that is seen: takes the hero into it and from map to map, puts others there, and turns taps
// into what the hero does.
#pragma once

#include "config/RoleRecords.h"
#include "engine/StageProxy.h"
#include "framework/Observer.h"
#include "net/messages/SceneMessages.h"
#include "platform/core/Signal.h"

namespace engine {
class GameObject;
}

namespace modules::scene {

using platform::Ref;

class Hero;

inline constexpr int32_t GATE_EFFECT = 10002; // over the gates to other maps

class SceneController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "SceneController";

    SceneController();
    ~SceneController() override;
    framework::EventList localEvents() override;

    // The hero has come into the world, or is back after a lost connection: he asks the servers what he owns.
    inline static platform::Signal<const config::PlayerVo&> arrived;

    // The hero's figure: null before the first map and after the logout.
    Hero* hero() const { return hero_.get(); }
    // That of the program's controller.
    static Hero* currentHero();

private:
    void appStart();
    void createHero(Ref<config::PlayerVo> record);
    void stageSelected(engine::StagePress press, bool jump);
    void onLoginOutHandler();
    void playerSelected(Ref<platform::Container> picked);
    void enterMap(Ref<net::EnterMapActionVo> place);
    void playerEnterMap(Ref<config::PlayerVo> record);
    void roleLevelup(int32_t id);

    // Steps of the way onto a map.
    void initilzed();
    void completed();
    void failed();
    void showGates();

    Ref<Hero> hero_;
};

// Whether presses, swipes and keys reach the world.
struct StageHandlers {
    StageHandlers() = delete;
    static void setEnable(bool on);
};

} // namespace modules::scene
