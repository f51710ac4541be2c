// Everything that stands on the map: a record of the role store, a shadow, a ring when it is selected, and
// the parts that it is drawn from. Parts that are units are advanced once a tick and end with the object.
#pragma once

#include "engine/ImageUnit.h"
#include "engine/Interfaces.h"
#include "engine/SimpleEffect.h"
#include "platform/animation/IAnimatable.h"
#include "platform/data/Value.h"
#include "platform/display/Container.h"

namespace engine {

class GameObject : public platform::Container, public platform::IAnimatable, public IMove, public IObject {
public:
    using DisplayObject = platform::DisplayObject;
    static constexpr int SELECTED_EFFECT = 10001;

    // The record must be in the role store by then.
    explicit GameObject(int id) : id_(id) {}
    void construct() override;
    // Called by whoever made it, once it is on its layer.
    virtual void initilize() {}

    int id() const { return id_; }
    config::BaseVo* data() const override;

    void advanceTime(double seconds) override;
    // Shifts the parts when a rider mounts (-40) or dismounts (40).
    void sort(int offset);

    void setX(double x) override;
    void setY(double y) override;
    void move(int x, int y) override { moveTo(x, y); }
    platform::Point place() const override { return {x(), y()}; }
    platform::Point position() const { return {x(), y()}; }
    void putOnItsCell(); // which its record names
    // Its cell lies elsewhere now, since another ground is shown.
    virtual void shift(platform::Point by) { moveTo(x() + by.x, y() + by.y); }

    void selected(bool flag);
    virtual void hideable(bool visible) { setVisible(visible); }

    void addElement(platform::Ref<DisplayObject> child);
    void addElementAt(platform::Ref<DisplayObject> child, int index);
    void removeChild(DisplayObject* child) override;
    platform::Ref<DisplayObject> removeChildAt(int index) override;
    void removeChildren(int begin = 0, int end = INT32_MAX) override;
    const std::vector<platform::Ref<GameUnit>>& gameUnits() const { return units_; }

    void dispose(bool flag = false) override;

protected:
    void updateUnit(GameUnit& unit) { unit.update(); }
    // Writes a field of the record.
    void updateData(std::string_view field, const platform::Value& value);
    void onStageChanged(bool onStage) override;
    bool isSelected() const { return selected_; }
    Shadow* shadow() const { return shadow_.get(); }

private:
    int id_;
    std::vector<platform::Ref<GameUnit>> units_;
    platform::Ref<Shadow> shadow_;
    platform::Ref<SimpleEffect> ring_;
    bool selected_ = false, joined_ = false;
};

} // namespace engine
