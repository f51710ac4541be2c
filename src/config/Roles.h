// A store of roles by id, with the player's own hero and the selected one.
#pragma once

#include "config/BaseVo.h"
#include "config/KeyedList.h"

namespace config {

class Roles {
public:
    Roles() = default;
    virtual ~Roles() = default;
    Roles(const Roles&) = delete;
    Roles& operator=(const Roles&) = delete;

    int32_t heroid = 0;
    int32_t selectedID = 0; // the player's target, 0 for none

    virtual void add(Ref<BaseVo> vo);
    virtual void remove(int32_t id);
    // Removes all but one; -1 keeps none.
    virtual void removeAll(int32_t keep = -1);
    // Sets a field by its name; without a record of that id nothing happens.
    void update(int32_t id, std::string_view field, const Value& value);

    // The record, or null when there is none or it is of another class.
    template <class T = BaseVo>
    T* getObject(int32_t id) const {
        return dynamic_cast<T*>(records_.get(id));
    }
    bool has(int32_t id) const { return records_.has(id); }
    // In the order in which they came. Who removes roles on the way walks a copy.
    const platform::Ids& getIds() const { return records_.ids(); }
    int32_t length() const { return static_cast<int32_t>(records_.size()); }

private:
    KeyedList<BaseVo> records_;
};

} // namespace config
