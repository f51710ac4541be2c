// The fixture for rules about items: short ways to make table rows and to give the hero items.
#pragma once

#include "config/StaticRecords.h"
#include "modules/FeatureTest.h"
#include "stores/BagCustomItems.h"

namespace modules {

class ItemTest : public FeatureTest {
protected:
    using ItemVo = config::ItemVo;
    template <class T>
    using Ref = platform::Ref<T>;

    static config::StaticData& tables() { return stores::CustomPools::staticData(); }
    static stores::BagCustomItems& bagItems() { return stores::CustomPools::bagCustomItems(); }
    static stores::RoleCustomItems& wornItems() { return stores::CustomPools::roleCustomsItmes(); }

    // The row under a key; a missing one is added.
    template <class Row>
    static Row& rowIn(config::Table<Row>& table, int32_t key) {
        if (!table.find(key)) table.set(key, platform::make<Row>());
        return *table.find(key);
    }
    static config::ItemStaticVo& row(int32_t type) { return rowIn(tables().itemCfg, type); }

    // A record of the hero's that no store holds.
    static Ref<ItemVo> record(int32_t id, int32_t type, int32_t amount = 1,
                              int32_t position = stores::RoleEquipType::BAG_POS) {
        const auto item = platform::make<ItemVo>();
        item->id = id;
        item->type = type;
        item->amount = amount;
        item->position = position;
        item->ownerid = HERO;
        return item;
    }
    static Ref<ItemVo> carry(int32_t id, int32_t type, int32_t amount = 1) {
        const auto item = record(id, type, amount);
        bagItems().addItem(item);
        return item;
    }
    static Ref<ItemVo> wear(int32_t id, int32_t type) {
        const auto item = record(id, type, 1, type / 10'000 - 10);
        wornItems().addItem(item);
        return item;
    }
};

// Notes the framework events of a list, each with its first parameter if that is a number.
class EventLog final : public framework::Observer {
public:
    explicit EventLog(std::vector<std::string_view> events)
        : Observer("EventLog"), events_(std::move(events)) {}

    framework::EventList localEvents() override {
        framework::EventList list;
        for (const std::string_view event : events_)
            list.push_back({std::string(event), [this, event](framework::Arguments values) {
                                const bool numbered = !values.empty() && values[0].isNumber();
                                heard_.push_back(std::string(event) +
                                                 (numbered ? " " + values[0].text() : ""));
                            }});
        return list;
    }
    // The events since the last call.
    std::vector<std::string> take() { return std::exchange(heard_, {}); }

private:
    std::vector<std::string_view> events_;
    std::vector<std::string> heard_;
};

} // namespace modules
