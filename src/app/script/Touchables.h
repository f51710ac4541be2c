// Finds the objects on the screen that take touches, and names them so that they are known when they come
// again.
#pragma once

#include "platform/display/DisplayObject.h"

#include <string>
#include <vector>

namespace app {

struct Touchable {
    platform::Ref<platform::DisplayObject> object;
    std::string group; // the views in which it lies; the cells of a list share it
    std::string key;   // the group, and the object's label or place
    bool closes;       // it is a close button
};

// Includes objects that others cover.
std::vector<Touchable> findTouchables(platform::Stage& stage);

// The feature and class of a view, such as "bag/BagWindow"; empty for a class that belongs to no feature.
const std::string& viewName(const platform::DisplayObject& object);

} // namespace app
