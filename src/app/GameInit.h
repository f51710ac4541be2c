// The running game: making it starts everything, from the display layers to the updater, which ends with
// Messages::APPSTART.
#pragma once

#include "app/Main.h"
#include "config/Items.h"
#include "engine/Camera.h"
#include "engine/Resource.h"
#include "engine/StageProxy.h"

namespace app {

class GameInit : public Main {
public:
    void construct() override;
    // Ends the game: nothing of it reaches the program any more.
    void dispose(bool flag = false) override;

private:
    void startGame();
    void measureStage();
    void fitStage();
    void fillPools();

    config::Items items_;
    platform::Ref<engine::Camera> camera_;
    platform::Ref<engine::Resource> resource_;
    platform::Ref<engine::CustomStageProxy> stageProxy_;
    platform::Ref<platform::Object> device_;
    platform::Ref<platform::Container> bars_ = platform::make<platform::Container>(); // see fitStage()
};

} // namespace app
