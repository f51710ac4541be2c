// A small world without a server: a map of 40 x 40 cells with a wall, the layers of the screen, and a
// connection that writes down what the client says.
#pragma once

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/Layers.h"
#include "config/StaticRecords.h"
#include "config/events/LoginEvent.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "engine/Camera.h"
#include "engine/EffectScene.h"
#include "engine/GameScene.h"
#include "engine/MapConfig.h"
#include "engine/ResourceFixture.h"
#include "framework/Application.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/Seek.h"
#include "modules/scene/roles/Hero.h"
#include "net/CommonNet.h"
#include "net/Frame.h"
#include "platform/animation/Juggler.h"
#include "platform/display/Stage.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/SetupData.h"
#include "support/ExpectedError.h"

namespace modules::scene {

using config::PlayerActionEvents;
using config::PlayerVo;
using config::Pools;
using engine::Cell;
using platform::make;
using stores::CustomPools;

class SceneTest : public engine::ResourceFixture {
protected:
    static constexpr int32_t HERO = 1'000'001;

    SceneTest();
    ~SceneTest() override;

    void addMap(int32_t id, std::map<int32_t, platform::Point> gates = {}, uint32_t offset = 0);
    // The hero's record arrives, as after the login; he gets to a map.
    void createHero();
    void enter(int32_t map, Cell cell);
    void leave() { config::Common::app->localDispatch(config::Messages::MSG_LOGIN_OUT); }
    // Somebody comes into view.
    Ref<PlayerVo> meet(
        int32_t id, Cell cell, const std::function<void(PlayerVo&)>& fill = [](PlayerVo&) {});
    void frames(int count = 1);
    static void raise(std::string_view event, const platform::Value& value) {
        config::Common::app->localDispatch(event, value);
    }

    Hero& hero() const { return *SceneController::currentHero(); }
    PlayerVo& record() const { return *CustomPools::customRoles().hero(); }
    template <class T>
    T* figure(int32_t id) const {
        return Pools::roleCanvas->getObject<T>(id);
    }
    static platform::Point pointOf(Cell cell);

    // What the client has said since it was asked last: "walk 5,5 3 3", "jump 9,5", "login 4",
    // "small 33 9999", or a number of a message.
    std::string said();
    // Events, with their values where they are numbers or flags.
    std::string events;

private:
    class Line;
    struct Ear;

    // This world has no art.
    support::MissingFilesAccepted noFiles_;
    support::ExpectedError noGround_{"has no picture", support::ExpectedError::optional};
    support::ExpectedError noEffects_{"there is no effect", support::ExpectedError::optional};
    Ref<platform::Stage> stage_ = make<platform::Stage>();
    Ref<platform::Container> game_ = make<platform::Container>();
    Ref<engine::Camera> camera_ = make<engine::Camera>();
    Ref<Line> line_;
};

} // namespace modules::scene
