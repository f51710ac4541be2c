// An after-image of a figure that slides past. It fades by itself.
#pragma once

#include "engine/GameUnit.h"
#include "platform/animation/IAnimatable.h"
#include "platform/utils/TimerUtils.h"

namespace engine {

class Tail final : public GameUnit, public platform::IAnimatable {
public:
    // A copy of what a unit shows now, for the layer on which its owner stands at a point.
    static platform::Ref<Tail> create(const GameUnit& unit, platform::Point owner);

    void advanceTime(double seconds) override;
    void dispose(bool flag = false) override;

protected:
    void onStageChanged(bool onStage) override;

private:
    platform::TimerUtils rate_{2};
};

} // namespace engine
