// The figures of a cut-scene. They keep their own records, so that the world's searches never meet them and a
// change of maps takes nothing from them.
#pragma once

#include "config/RoleRecords.h"
#include "modules/scene/roles/Player.h"

namespace modules::theater {

using platform::Ref;

// A player's figure with a plain name, a speech bubble and some more animations. It never rides.
class Actor final : public scene::Player {
public:
    explicit Actor(Ref<config::PlayerVo> record) : Player(record->id), record_(std::move(record)) {}
    void construct() override;

    config::BaseVo* data() const override { return record_.get(); }
    config::PlayerVo& record() const { return *record_; }

    // Stays where it is when no road leads there. The speed is in pixels a frame.
    void doRun(engine::Cell target, uint32_t speed);
    bool isMoving() const { return mover().moving(); }
    // False when the actor has no such animation. One that ends leads back to standing.
    bool doSpecialAction(std::string_view keyword, uint32_t direction);
    void showChat(std::string_view markup, int64_t milliseconds);
    void avator(int skin) override;

protected:
    std::string showname() const override;
    bool jumpsInArc() const override { return true; }
    void updatePosition(const std::string& action, uint32_t dir, bool hasStep = true) override;
    void movieComplete() override;
    void idel(uint32_t dir, engine::StateVars vars) override;
    void dead(uint32_t dir, engine::StateVars vars) override;

private:
    void perform(uint32_t dir, engine::StateVars vars);
    bool isPerforming() const;
    void fitModel();

    Ref<config::PlayerVo> record_;
    Ref<scene::ChatBubble> bubble_;
};

// A still picture with a name.
class ActorImage final : public engine::ImageObject {
public:
    explicit ActorImage(Ref<config::PlayerVo> record) : ImageObject(record->id), record_(std::move(record)) {}

    config::BaseVo* data() const override { return record_.get(); }

protected:
    Ref<DisplayObject> createImage(int skin, const std::string& type) override {
        return platform::make<scene::CustomImageUnit>(skin, type);
    }

private:
    Ref<config::PlayerVo> record_;
};

} // namespace modules::theater
