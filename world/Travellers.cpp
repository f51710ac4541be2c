/*
 * Creates two travellers and keeps them moving by timers. set() places one in the scene and starts
 * go(), which sends one step, works out how long it takes and schedules itself again, round after
 * round. The timers know a traveller by his index in travellers_, so entries may be added but not
 * removed or reordered. Chatter runs on a timer of its own and picks both speaker and line from
 * said_.
 */
#include "world/Travellers.h"

#include "engine/FrameConfig.h"
#include "engine/Vector2.h"
#include "platform/core/Clock.h"
#include "world/features/Chat.h"

namespace world {

using engine::Cell;
using engine::Vector2;

void Travellers::construct() {
    const auto role = [&](const char* name, int32_t sex, uint32_t weapon, int32_t mount) {
        const Ref<Player> player = server_.addRole(name, name, sex);
        player->role->level = 20;
        player->role->weapon = weapon;
        player->role->setMountType(mount);
        return player;
    };
    constexpr uint32_t sword = 1'410'010, staff = 1'420'010;
    const Ref<Player> keeper = role("萧云儿", 1, staff, 0), rider = role("燕十三", 0, sword, 101);
    // The pet has to be there before set(), which takes the first step at once and moves the pet
    // along.
    const auto pet = keeper->companion = platform::make<config::PetVo>();
    pet->id = 2'000'000'001;
    pet->ownerid = static_cast<uint32_t>(keeper->role->id);
    pet->name = "小蚁";
    pet->face = 240'001;
    pet->hp = pet->maxHp = 100;
    set({keeper, {{6, 5}, {4, 5}}}, {1001, 54, 46});
    set({rider, {{3, 8}, {9, 6}, {7, 8, true}, {1, 6}}}, {1003, 68, 62});

    // A script, which drives the clock, wants no lines but its own.
    constexpr int64_t chatterInterval = 40'000;
    if (!platform::clock().drivenByHand())
        platform::clock().every(chatterInterval, this, [this] { chatter(); });
}

void Travellers::chatter() {
    constexpr struct {
        std::string_view text;
        int32_t face;
    } lines[] = {{"今天天气真好，有人一起去桃花潭吗？{f}", 0},
                 {"刚得了一匹好马，跑起来真快！{f}", 3},
                 {"我家小蚁又长大了一点{f}", 7},
                 {"长安城里好热闹，各位侠士快来！{f}", 12},
                 {"牛魔将太厉害了，求组队{f}", 5},
                 {"行走江湖，别忘了带金创药{f}", 9}};
    const auto& line = lines[said_ % std::size(lines)];
    sayToWorld(*travellers_[said_++ % travellers_.size()].player, line.text, {line.face});
}

void Travellers::set(Traveller traveller, Place place) {
    config::PlayerVo& role = *traveller.player->role;
    role.mapId = place.map;
    role.tileX = place.tileX;
    role.tileY = place.tileY;
    // The round must have at least one leg. Place and direction are set before the player enters
    // the scene.
    role.dir = static_cast<int32_t>(traveller.round[0].dir);
    scene_.enter(*traveller.player);
    travellers_.push_back(std::move(traveller));
    go(travellers_.size() - 1);
}

// One message, and the next one when it has been walked.
void Travellers::go(size_t index) {
    Traveller& traveller = travellers_[index];
    const Leg& leg = traveller.round[traveller.leg];
    config::PlayerVo& role = *traveller.player->role;
    const Cell before{role.tileX, role.tileY};
    net::PlayerWalk step;
    // A walking message covers at most two cells, so a leg of 5 goes as 2, 2 and 1; a jump covers
    // its whole leg.
    int32_t cells = std::min(leg.jump ? leg.cells : 2, leg.cells - traveller.gone);
    if (leg.jump) {
        Cell end = before;
        for (int i = 0; i < cells; ++i) end = Vector2::getNextPos(end.x, end.y, leg.dir);
        step.action = net::PlayerWalk::JUMP;
        step.tileX = static_cast<uint32_t>(end.x);
        step.tileY = static_cast<uint32_t>(end.y);
    } else {
        // A walk names the cell where it starts and its directions, while a jump names the cell
        // where it ends.
        step.tileX = static_cast<uint32_t>(before.x);
        step.tileY = static_cast<uint32_t>(before.y);
        step.dir1 = leg.dir;
        step.dir2 = cells > 1 ? leg.dir : 0;
    }
    scene_.walk(*traveller.player, step);
    if (const auto& pet = traveller.player->companion) {
        net::PlayerWalk follow;
        follow.id = static_cast<uint32_t>(pet->id);
        follow.action = net::PlayerWalk::JUMP;
        // The pet jumps to the cell that its owner has just left, which is why that was noted
        // before he walked.
        follow.tileX = static_cast<uint32_t>(before.x);
        follow.tileY = static_cast<uint32_t>(before.y);
        scene_.walk(*traveller.player, follow);
    }
    // Sideways a cell is 60 pixels wide, up and down 30.
    const double width = leg.dir == 4 || leg.dir == 6 ? 60 : leg.dir == 2 || leg.dir == 8 ? 30 : 33.5;
    // At a speed of 10, two cells sideways take 2 * 60 * 1000 / 30 / 10 = 400 milliseconds.
    auto pause =
        static_cast<int64_t>(cells * width * 1000 / 30 / engine::FrameConfig::getSpeed(role.mountType()));
    traveller.gone += cells;
    if (traveller.gone >= leg.cells) {
        traveller.gone = 0;
        // After the last leg comes the first again, so the legs must cancel out or the traveller
        // drifts across the map.
        traveller.leg = (traveller.leg + 1) % traveller.round.size();
        pause += 2'000;
    }
    // Keeps the index and not a reference, because adding a traveller can move the vector's
    // elements.
    platform::clock().after(pause, this, [this, index] { go(index); });
}

} // namespace world
