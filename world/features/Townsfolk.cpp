// The sample players of the social features.

#include "world/features/Social.h"

namespace world {

namespace {

struct Townsman {
    bool present = false;
};

struct Town {
    std::vector<Player*> folk;
};

// Men and women by turns.
constexpr const char* names[] = {"燕惊鸿", "洛水瑶", "独孤寒", "花想容", "楚天阔", "云梦泽",
                                 "风无痕", "柳含烟", "莫问天", "夏初晴", "雷万钧", "唐小婉",
                                 "江上客", "秋海棠", "石敢当", "白露霜", "孟浩歌", "林间鹿",
                                 "韩青锋", "阮星眠", "钟小虎", "温如玉", "齐步云", "桃夭夭"};

// A main card at work and a mount, which the rankings list and other players can look at.
void giveAnimals(Player& player, int32_t index) {
    using std::to_string;
    constexpr int32_t firstMainCard = 602701, mainCards = 5, mountForms = 4;
    const int32_t level = player.role->level;
    const std::string card = to_string(firstMainCard + index % mainCards) + "," + to_string(level) + ",0,1";
    const std::string mount = to_string(level / 2 + index * 7 % 10) + "," + to_string(index % mountForms);
    player.world.applyOption(player, {.text = card, .key = "card"});
    player.world.applyOption(player, {.text = mount, .key = "mount"});
}

// The best set that the level allows.
void dress(Player& player) {
    constexpr int32_t setLevels[] = {15, 25, 40, 60, 80}, firstSet = 4201;
    constexpr int32_t weapon = 14, womansWeapon = 10;
    const auto set = int32_t(std::ranges::upper_bound(setLevels, player.role->level) - setLevels);
    for (const int32_t kind : {12, 13, weapon, 17, 18, 19}) {
        const int32_t type =
            kind * 10'000 + firstSet + set + (kind == weapon && player.role->sex != 0 ? womansWeapon : 0);
        player.world.applyOption(player, {.text = std::to_string(type), .key = "wear"});
    }
}

} // namespace

std::vector<Player*> townsfolk(World& world) {
    constexpr int32_t topLevel = 92, levelStep = 3, powerOfLevel = 310;
    auto& folk = world.state<Town>().folk;
    for (auto i = int32_t(folk.size()); i < std::ssize(names); ++i) {
        Player& player = resident(world, names[i], topLevel - levelStep * i, i % 2);
        player.state<Townsman>() = {.present = i % 3 != 2};
        dress(player);
        giveAnimals(player, i);
        player.role->score = player.role->level * powerOfLevel + (i * 1777) % 2900;
        player.role->exp = (i * 7919) % 50'000 + 1200;
        player.role->mapId = 1001 + i % 3;
        give(player, Money::mentorScore, (i * 433) % 2000 + 60);
        folk.push_back(&player);
    }
    return folk;
}

bool isPresent(Player& player) {
    return player.online() || player.inScene || player.state<Townsman>().present;
}

void answerAsTownsman(Player& player, World::Handler answer) {
    constexpr int64_t thinkingTime = 3000;
    if (!player.online() && isPresent(player)) after(player, thinkingTime, std::move(answer));
}

void addTownsfolk(World& world) {
    world.addServerCommand("townsfolk", [&world](const std::string&) { townsfolk(world); });
}

} // namespace world
