// Drives the program's frames and turns presses, swipes and keys on the stage into framework events.
#pragma once

#include "platform/display/Stage.h"

#include <climits>

namespace engine {

// A press as the framework's events carry it.
struct StagePress {
    int id = 0;            // of the finger; 0 for the mouse
    platform::Point stage; // physical pixels
};

class StageProxy : public platform::Object {
public:
    explicit StageProxy(platform::Stage* stage) : stage_(stage) {}

    // Which of the stage's events arrive here. Input counts only while `enable` is set; the frame event
    // always advances the juggler.
    void addLisntener(std::string_view type);
    void removeListener(std::string_view type);
    bool enable() const { return enable_; }
    void setEnable(bool enable) { enable_ = enable; }

    void lockStage();
    void unLockStage();

    virtual void onStageClick(const platform::PointerEvent& event, bool jump = false);

protected:
    virtual void extendHandlers(platform::Event&) {}
    virtual void onKeyDown(platform::KeyEvent&) {}
    platform::Stage& stage() const { return *stage_; }

private:
    void onStageEvent(platform::Event& event);

    platform::Ref<platform::Stage> stage_;
    bool enable_ = false;
};

// Picks the world objects under a press and knows the swipe that makes the hero jump.
class CustomStageProxy final : public StageProxy {
public:
    static constexpr int MOVEMIN = 80; // pixels that a swipe is at least long

    using StageProxy::StageProxy;

    // The layer of the interface, which takes no touches while the scene is locked.
    void setUiLayer(platform::Container* layer) { uiLayer_ = layer; }
    void lockScene();
    void unLockScene();

    void onStageClick(const platform::PointerEvent& event, bool jump = false) override;

protected:
    void extendHandlers(platform::Event& event) override;

private:
    platform::Weak<platform::Container> uiLayer_;
    int finger_ = 0; // that may become a swipe
    platform::Point begin_;
    int required_ = INT_MAX;
};

} // namespace engine
