/*
 * Files records under the key that keyOf gives, which a subclass may change.
 */
#include "config/Items.h"

namespace config {

void Items::add(Ref<BaseItemVo> vo) {
    // Taken before the move, which empties vo.
    const int32_t key = keyOf(*vo);
    records_.add(key, std::move(vo));
}

void Items::update(int32_t id, std::string_view field, const Value& value) {
    if (BaseItemVo* vo = records_.get(id)) vo->update(field, value);
}

} // namespace config
