// Finds the objects on the screen that take touches, and names them so that they are known when they come
// again.
#pragma once

#include "platform/display/DisplayObject.h"

#include <string>
#include <vector>

namespace app {

struct Touchable {
    platform::Ref<platform::DisplayObject> object;
    std::string key;    // the views in which it lies, and its label or place
    std::string family; // shared by objects of which one stands for all, such as the cells of a grid
    bool closes;        // it is a close button
};

// Includes objects that others cover.
std::vector<Touchable> findTouchables(platform::Stage& stage);

// The feature and class of a view, such as "bag/BagWindow"; empty for a class that belongs to no feature.
const std::string& viewName(const platform::DisplayObject& object);

} // namespace app
