#include "config/Roles.h"

namespace config {

void Roles::add(Ref<BaseVo> vo) {
    const int32_t id = vo->id;
    records_.add(id, std::move(vo));
}

void Roles::remove(int32_t id) {
    records_.remove(id);
}

void Roles::removeAll(int32_t keep) {
    const Ref<BaseVo> kept = keep == -1 ? nullptr : records_.get(keep);
    records_.clear();
    if (kept) records_.add(keep, kept);
}

void Roles::update(int32_t id, std::string_view field, const Value& value) {
    // The id comes from a server, and may name a figure of a kind that has no such field.
    if (BaseVo* vo = records_.get(id); vo && vo->hasField(field)) vo->update(field, value);
}

} // namespace config
