// Effects: animations that are laid over figures and the ground.
#pragma once

#include "engine/AnimationUnit.h"
#include "platform/animation/IAnimatable.h"

namespace engine {

// Its place is the point that the effect plays on; the picture lies around it.
class SimpleEffect : public AnimationUnit, public platform::IAnimatable {
public:
    explicit SimpleEffect(int effectId, platform::Point point = {});
    // Played otherwise than its record says.
    struct Course {
        int rate = 1, loop = 1;
        platform::Point offset{};
    };
    SimpleEffect(int effectId, platform::Point point, const Course& course);
    void construct() override;

    // Begins, loading its sheet first when it is not there; ends without a trace.
    virtual void show();
    virtual void hide();
    void advanceTime(double) override { update(); }

    // The effect has played as often as it should, or cannot be loaded.
    platform::Callback<> effectMovieComplete;
    bool endless() const { return loop() <= 0; }

    platform::Rect contentBounds() const override;
    void dispose(bool flag = false) override;

protected:
    int rate() const override { return course_.rate; }
    int loop() const override { return course_.loop; }
    void moveTo(double x, double y) override;
    void draw(platform::Painter& painter) override;
    void onLoadComplete(const std::string& url) override;
    void onLoadFault(const std::string& message) override;

private:
    void onMovieComplete();

    bool known_ = false;
    Course course_;           // as the effect's record says
    platform::Point picture_; // its corner, from the effect's place
    bool shown_ = false;
};

// An effect that cares for itself: it loads at once, and once it is shown it plays to its end and is gone,
// even when whoever carries it ends before.
class SimpleMagic : public SimpleEffect {
public:
    using SimpleEffect::SimpleEffect;
    void construct() override;
    void show() override;
    void dispose(bool flag = false) override;

protected:
    void onLoadComplete(const std::string& url) override;
    void onLoadFault(const std::string& message) override;
};

} // namespace engine
