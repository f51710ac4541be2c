// What lies or grows on the ground: things to gather, and what the dead have dropped.
#pragma once

#include "engine/Animal.h"

namespace modules::scene {

using platform::Ref;

class CollectionItem final : public engine::ImageObject {
public:
    using ImageObject::ImageObject;

protected:
    Ref<DisplayObject> createImage(int skin, const std::string& type) override;
    std::string showname() const override;
};

// Flies from where it fell to its own place; until it is there it cannot be picked up.
class MapPickItem final : public engine::ImageObject {
public:
    MapPickItem(int32_t id, platform::Point from) : ImageObject(id, "icon"), from_(from) {}
    void construct() override;

protected:
    Ref<DisplayObject> createImage(int skin, const std::string& type) override;
    void setPostion() override;
    std::string showname() const override;

private:
    platform::Point from_;
};

} // namespace modules::scene
