// A world object with an animated body, a name over its head, and states.
#pragma once

#include "engine/Body.h"
#include "engine/GameObject.h"
#include "engine/SimpleState.h"
#include "engine/TitleField.h"

namespace config {
struct RoleVo;
}

namespace engine {

class Animal : public GameObject {
public:
    using GameObject::GameObject;
    void construct() override;
    // Stands, or lies dead when its record has no health.
    void initilize() override;

    // Begins a state and keeps the direction in the record.
    virtual void setState(std::string_view action, uint32_t dir, StateVars vars = {});
    const std::string& state() const { return states_.getState(); }

    Body& body() const { return *body_; }
    const platform::Ref<TitleField>& nameLabel() const { return nameLabel_; }
    virtual void updateName();
    // Hides the body and takes no touches; shadow and labels stay.
    void hideable(bool visible) override;

    // Effects are attached as children, and known by their ids.
    bool hasEffect(int effectId) const;
    DisplayObject* addChild(platform::Ref<DisplayObject> child) override;
    void removeChild(DisplayObject* child) override;

protected:
    // Handlers of the states, with the direction that sheets draw.
    virtual void idel(uint32_t dir, StateVars vars);
    virtual void dead(uint32_t dir, StateVars vars);
    template <class Class>
    void regState(std::string_view name, void (Class::*handler)(uint32_t, StateVars)) {
        states_.regState(name, [this, handler](uint32_t dir, StateVars vars) {
            (static_cast<Class*>(this)->*handler)(dir, vars);
        });
    }

    // The name as markup: what a player wrote is escaped.
    virtual std::string showname() const;
    uint32_t mappingDir(uint32_t dir) const;
    // The record as that of a role; null when it is none.
    config::RoleVo* role() const;

private:
    platform::Ref<Body> body_;
    platform::Ref<TitleField> nameLabel_;
    SimpleState states_;
    std::vector<int> effects_;
};

// A world object that is one still picture with a name: an item on the ground, something to gather.
class ImageObject : public GameObject {
public:
    explicit ImageObject(int id, std::string type = "role") : GameObject(id), type_(std::move(type)) {}
    void construct() override;

protected:
    virtual platform::Ref<DisplayObject> createImage(int skin, const std::string& type);
    // Puts the object on its cell and the name above it.
    virtual void setPostion();
    virtual std::string showname() const;

    platform::Ref<TitleField> nameLabel_;

private:
    std::string type_;
};

} // namespace engine
