// A small overlay for developers: frame rate, frame time, memory, and how many roles are in view.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Picture.h"
#include "platform/text/TextField.h"

namespace engine {

class Stats final : public platform::Container {
public:
    void construct() override;

protected:
    void onStageChanged(bool onStage) override;

private:
    void onFrame();
    void refresh(int64_t now);

    platform::Ref<platform::TextField> fps_, ms_, mem_, objects_;
    platform::Ref<platform::Bitmap> graph_;
    platform::Ref<platform::Container> version_;
    int frames_ = 0; // since the last refresh
    int64_t refreshed_ = 0, previous_ = 0;
    int frameTime_ = 0;
};

} // namespace engine
