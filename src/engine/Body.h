// The animated body of a figure.
#pragma once

#include "engine/AnimationUnit.h"
#include "platform/animation/IAnimatable.h"

namespace engine {

class Body final : public AnimationUnit, public platform::IAnimatable {
public:
    explicit Body(int skin) : AnimationUnit(skin, "role") {}
    void construct() override;

    void shouDeath(int dir); // lies there dead already
    // Takes another skin; the current action goes on as soon as it is there.
    void changeSkin(int skin);
    // A body can also run alone, on the juggler.
    void advanceTime(double) override { update(); }

    platform::Callback<> loadFault; // the current action cannot be shown

protected:
    void setDefault() override;
    void moveTo(double x, double y) override;
    void onLoadFault(const std::string& message) override;
};

} // namespace engine
