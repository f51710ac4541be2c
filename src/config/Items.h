// A store of items by id, or by what else a subclass says.
#pragma once

#include "config/BaseVo.h"
#include "config/KeyedList.h"

namespace config {

class Items {
public:
    Items() = default;
    virtual ~Items() = default;
    Items(const Items&) = delete;
    Items& operator=(const Items&) = delete;

    virtual void add(Ref<BaseItemVo> vo);
    virtual void remove(int32_t id) { records_.remove(id); }
    virtual void removeAll() { records_.clear(); }
    // Sets a field by its name; without a record of that id nothing happens.
    void update(int32_t id, std::string_view field, const Value& value);

    // The record, or null when there is none or it is of another class.
    template <class T = BaseItemVo>
    T* getItem(int32_t id) const {
        return dynamic_cast<T*>(records_.get(id));
    }
    // In the order in which they came. Who removes items on the way walks a copy.
    const platform::Ids& getIds() const { return records_.ids(); }
    int32_t length() const { return static_cast<int32_t>(records_.size()); }

protected:
    // By what the store finds a record.
    virtual int32_t keyOf(const BaseItemVo& vo) const { return vo.id; }

private:
    KeyedList<BaseItemVo> records_;
};

} // namespace config
