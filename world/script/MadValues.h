// Numbers and texts for the fields of a mad server's messages. Most are plausible, since handlers drop the
// others at their first check: ids that exist, rows of tables, what honest messages held in the same field.
#pragma once

#include "platform/data/Value.h"
#include "world/World.h"

#include <map>
#include <random>
#include <typeinfo>

namespace world {

class MadValues {
public:
    // What a number stands for, as far as the name of its field tells.
    enum class Meaning { action, result, player, time, choice, amount, key, id, unknown };
    struct Field {
        Meaning meaning = Meaning::unknown;
        std::vector<int32_t> told; // the latest values that the client has got in it
    };

    explicit MadValues(World& world) : world_(world) {}

    void seed(uint32_t seed) { random_.seed(seed); }
    // From 0 to below `count`.
    int below(size_t count) { return count ? int(random_() % count) : 0; }
    bool chance(int percent) { return below(100) < percent; }
    template <class Range>
    auto oneOf(const Range& range) {
        return *std::next(std::begin(range), below(std::size(range)));
    }
    template <class T>
    T oneOf(std::initializer_list<T> values) {
        return values.begin()[below(values.size())];
    }

    // Begins a message whose numbers may be keys of these static tables, and draws how wild it is.
    void beginMessage(const std::vector<std::string_view>& tables);
    // The member of a struct. Its name has to last as long as this object.
    Field& field(const std::type_info& type, std::string_view name);
    int32_t number(const Field& field);
    int32_t number(Meaning meaning);
    std::string text();
    size_t listSize();
    // What another player's client may have written into a chat line.
    platform::Value chatRecord();
    // Notes a value that the client has been told.
    void remember(Field& field, int32_t value);

private:
    int32_t wildNumber();
    int32_t plausibleNumber(Meaning meaning);
    int32_t figureId();
    int32_t belongingId();
    int32_t rowKey();
    int32_t moment();
    std::string link();

    World& world_;
    std::mt19937 random_;
    int wildness_ = 0; // the percentage of this message's values that make no sense
    std::vector<std::string_view> tables_;
    std::map<std::string, std::vector<int32_t>, std::less<>> keys_; // by table
    std::map<std::pair<const std::type_info*, const char*>, Field> fields_;
    Field* figureIds_ = nullptr;
    std::vector<int32_t> ids_; // of all fields that hold ids
};

} // namespace world
