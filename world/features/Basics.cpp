// What every hero has: level, money, VIP and a place.

#include "world/Feature.h"

namespace world {

namespace {

constexpr int32_t city = 1003;

// The level is not set directly: the player gets the row's maxexp as his recharge attribute. A
// level without a row throws before anything changes.
void setVip(Player& player, int32_t level) {
    const auto* const row = tables().vipConfig.find(level);
    if (!row) throw platform::script::Failure("there is no VIP level " + std::to_string(level));
    setAttribute(player, Attribute::RECHARGE_VIP, row->maxexp);
}

// map=1003 or map=1003,82,64
void setPlace(Player& player, const Word& value) {
    const Params numbers = numbersOf(value);
    // Checked before travelling, so a wrong map number leaves the player where he is.
    if (!tables().mapConfig.find(numbers[0])) throw platform::script::Failure("there is no " + value.shown());
    // One number leads to the map's entrance. With two, as in 1003,82, the missing third reads as
    // 0.
    travel(player, numbers.size() > 1 ? Place{numbers[0], numbers[1], numbers[2]} : entranceOf(numbers[0]));
}

} // namespace

void addBasics(World& world) {
    constexpr std::pair<const char*, uint32_t> attributes[] = {
        {"coins", Attribute::COINS}, {"gift", Attribute::TICKET}, {"ingots", Attribute::CASH},
        {"exp", Attribute::EXP},     {"hp", Attribute::HP},       {"mp", Attribute::MP}};
    // Each handler copies its type, because the array is gone when the option is applied.
    for (const auto& [name, type] : attributes)
        world.heroOption(name, [type = type](Player& player, const Word& value) {
            setAttribute(player, type, value.number());
        });
    // Takes a number and a value, for attributes that have no name in the list above.
    world.heroOption("attribute", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        setAttribute(player, uint32_t(numbers[0]), numbers[1]);
    });
    world.heroOption("level",
                     [](Player& player, const Word& value) { setLevel(player, int32_t(value.number())); });
    world.heroOption("vip",
                     [](Player& player, const Word& value) { setVip(player, int32_t(value.number())); });
    world.heroOption("map", setPlace);
    // Applies the options from left to right, as in "set level=40 map=1003". One that throws stops
    // the rest, while those before it stay in force.
    world.addCommand("set", [](Player& player, Line& line) {
        for (const Word& option : line.fields()) player.world.applyOption(player, option);
    });

    // Uses the same functions as the options, so the static tables must be loaded: setVip throws
    // if vipConfig has no row 8.
    world.veteran([](Player& player) {
        setLevel(player, 90);
        giveExp(player, 900'000);
        give(player, Money::coins, 5'000'000);
        give(player, Money::gift, 5'000);
        give(player, Money::ingots, 20'000);
        travel(player, city);
        setVip(player, 8);
    });
}

} // namespace world
