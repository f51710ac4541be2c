/*
 * Adds named layers by index and switches the statistics display on and off. registerLayer rejects
 * an index below the child count, so layers must come in rising order; a null layer becomes an
 * empty container.
 */
#include "app/Main.h"

#include <stdexcept>

namespace app {

using namespace platform;

void Main::registerLayer(int index, std::string name, Ref<Container> layer) {
    if (index < numChildren()) throw std::invalid_argument("索引不能覆盖子容器");
    if (!layer) layer = make<Container>();
    layer->setName(name.empty() ? "layer_" + std::to_string(index) : std::move(name));
    addChildAt(std::move(layer), index);
}

void Main::setDebug(bool flag) {
    if (flag && !stats_) {
        stats_ = make<engine::Stats>();
        addChildAt(stats_, std::max(numChildren() - 1, 0));
    } else if (!flag && stats_) {
        removeChild(std::exchange(stats_, nullptr).get());
    }
}

} // namespace app
