#include "world/Scene.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Vector2.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "platform/core/Clock.h"
#include "world/Lists.h"
#include "world/OwnTables.h"
#include "world/Services.h"
#include "world/features/Contests.h"
#include "world/features/Skills.h"

namespace world {

using net::PlayerCombatVo;
using net::PlayerWalkActionReceiveVo;
using net::Protocol;

// Milliseconds.
static constexpr int64_t bodyLies = 2'000, comesBack = 15'000, gathering = 2'000, swoon = 20'000;

// An NPC's id is its type.
static int32_t portraitOf(const Figure& figure) {
    const config::StaticData& tables = config::Pools::staticData();
    if (const auto* const npc = tables.npcInfo.find(figure.id)) return npc->lookface;
    const auto* const monster = tables.monsterInfo.find(figure.type);
    return monster ? monster->lookface : 0;
}

// A defence as high as the attack halves it. Monsters have none.
static int32_t damageOf(int64_t attack, int64_t defence) {
    return int32_t(std::max<int64_t>(attack * attack / std::max<int64_t>(attack + defence, 1), 1));
}

// Mostly goods, now and then a piece of equipment for heroes of the monster's level.
static std::vector<int32_t> lootOf(int32_t level) {
    constexpr std::pair<int32_t, int32_t> goods[] = {{1, 504'201},  {1, 620'001},  {1, 620'003},
                                                     {5, 504'202},  {15, 624'201}, {20, 620'002},
                                                     {30, 400'101}, {30, 410'101}};
    constexpr int32_t firstPiece = 120'000, lastPiece = 200'000, bestColour = 3, killsPerPiece = 10;
    std::vector<int32_t> choice;
    if (platform::randomBelow(killsPerPiece) == 0)
        for (const auto& [type, row] : config::Pools::staticData().itemCfg)
            if (type > firstPiece && type < lastPiece && row->itemcolor <= bestColour &&
                row->req_userlevel <= level && row->req_userlevel > level * 2 / 3)
                choice.push_back(type);
    if (choice.empty())
        for (const auto& [from, type] : goods)
            if (level >= from) choice.push_back(type);
    return {anyOf(choice)};
}

static void describe(net::PlayerInfoReceiveVo& vo, const Figure& figure, World& world) {
    vo.id = figure.id;
    vo.type = figure.type;
    if (const auto* const npc = config::Pools::staticData().npcInfo.find(figure.id)) vo.face = npc->lookface;
    vo.job = figure.gathered;
    vo.face = figure.face ? figure.face : portraitOf(figure);
    vo.sex = figure.sex;
    vo.param3 = altarHolder(world, figure.id);
    vo.name = figure.name;
    vo.level = figure.level;
    vo.hp = figure.hp;
    vo.maxHp = figure.maxHp;
    if (figure.face) vo.mp = vo.maxMp = figure.maxHp; // as players have mana, and monsters none
    vo.mapId = figure.place.map;
    vo.tileX = figure.place.tileX;
    vo.tileY = figure.place.tileY;
    vo.dir = 2;
}

// A player or a pet.
static void describe(net::PlayerInfoReceiveVo& vo, const config::PlayerVo& role) {
    vo.id = role.id;
    vo.ownerid = static_cast<int32_t>(role.ownerid);
    vo.name = role.name;
    vo.face = role.face;
    vo.sex = role.sex;
    vo.job = role.job;
    vo.level = role.level;
    vo.hp = static_cast<int32_t>(role.hp);
    vo.maxHp = static_cast<int32_t>(role.maxHp);
    vo.mp = static_cast<int32_t>(role.mp);
    vo.maxMp = static_cast<int32_t>(role.maxMp);
    vo.weapon = static_cast<int32_t>(role.weapon);
    vo.mountType = role.mountType();
    vo.pk = role.pk;
    vo.pkModel = role.pkModel;
    vo.param3 = role.unityId;
    vo.param5 = role.unityJob;
    vo.param6 = role.teamId;
    vo.param7 = role.teamLeaderId;
    vo.unityName = role.unityName;
    vo.mapId = role.mapId;
    vo.tileX = role.tileX;
    vo.tileY = role.tileY;
    vo.dir = role.dir;
}

// He himself, and the pet that is with him.
static std::vector<Ref<config::PlayerVo>> rolesOf(const Player& player) {
    std::vector<Ref<config::PlayerVo>> roles{player.role};
    if (player.companion) roles.push_back(player.companion);
    return roles;
}

Scene::Scene(World& world) : world_(world), server_(*world.game) {
    world.onLogout([this](Player& player) { leave(player); });
    world.loginAction(Login::MSG_LOGIN_ACTION_REQUESTMAPINFO, [](Player& player) {
        const config::PlayerVo& role = *player.role;
        sendLoginAction(player, {.action = Login::MSG_LOGIN_ACTION_REQUESTMAPINFO,
                                 .param1 = role.tileX,
                                 .param2 = role.tileY,
                                 .param3 = role.dir,
                                 .param5 = role.mapId,
                                 .param6 = role.mapId});
    });
    world.loginAction(Login::MSG_LOGIN_ACTION_REQUESTENTERMAP, [this](Player& player) { enter(player); });
    world.smallAction(Small::MSG_SMALL_ACTION_FLYMAPBYITEM, [this](Player& player, const Params& params) {
        send(player, {params[0], params[1], params[2]});
    });
    world.answer<net::PlayerWalkVo>(Protocol::PLAYER_WALK,
                                    [this](Player& player, const auto& step) { walk(player, step); });
    world.answer<net::Interact>(Protocol::MSG_INTERACT,
                                [this](Player& player, const auto& deed) { onInteract(player, deed); });
    world.answer<net::MapItemSendVo>(
        Protocol::PLAYER_MAPITEM, [this](Player& player, const auto& request) { onPick(player, request); });
}

void Scene::remove(int32_t id) {
    if (const Figure* const figure = find(id)) vanish(figure->place.map, id);
    std::erase_if(figures_, [&](const Figure& figure) { return figure.id == id; });
}

void Scene::add(Figure figure) {
    figure.hp = figure.maxHp;
    tell<net::PlayerInfoReceiveVo>(figure.place.map, Protocol::PLAYER_INFO,
                                   [&](auto& vo) { describe(vo, figure, world_); });
    figures_.push_back(std::move(figure));
}

void Scene::populate() {
    const config::StaticData& tables = config::Pools::staticData();
    for (const auto& [id, npc] : tables.npcInfo)
        add({.id = id,
             .type = id,
             .place = {npc->mapid, npc->cellx, npc->celly},
             .name = npc->name,
             .level = npc->level});
    constexpr int32_t chief = 9018; // the last battle of the tutorial's story: he stands alone, and lasts
    int32_t id = 400'000;
    for (const auto& [type, monster] : tables.monsterInfo)
        for (const auto& [x, y] : {std::pair{0, 0}, {2, 1}, {-1, 2}}) {
            if (++id; type == chief && x != 0) continue;
            add({.id = id,
                 .type = type,
                 .place = {monster->mapid, monster->cellx + x, monster->celly + y},
                 .name = monster->title,
                 .level = monster->level,
                 .maxHp = (type == chief ? 500 : 100) * monster->level,
                 .strength = (type == chief ? 20 : 10) * monster->level,
                 .gathered = monster->model / 10'000 == 27,
                 .drops = lootOf(monster->level)});
        }
}

Figure* Scene::find(int32_t id) {
    const auto found =
        std::find_if(figures_.begin(), figures_.end(), [&](const auto& f) { return f.id == id; });
    return found == figures_.end() ? nullptr : &*found;
}

void Scene::enter(Player& player) {
    const int32_t map = player.role->mapId;
    if (player.companion) {
        player.companion->mapId = map;
        player.companion->tileX = player.role->tileX;
        player.companion->tileY = player.role->tileY;
    }
    if (player.guest) {
        for (const Figure& figure : figures_)
            if (figure.place.map == map && figure.hp > 0)
                player.guest->send<net::PlayerInfoReceiveVo>(Protocol::PLAYER_INFO,
                                                             [&](auto& vo) { describe(vo, figure, world_); });
        for (const auto& other : server_.players()) {
            if (!other->inScene || other->role->mapId != map || other.get() == &player) continue;
            for (const auto& role : rolesOf(*other))
                player.guest->send<net::PlayerInfoReceiveVo>(Protocol::PLAYER_INFO,
                                                             [&](auto& vo) { describe(vo, *role); });
        }
    }
    player.inScene = true;
    for (const auto& role : rolesOf(player))
        tell<net::PlayerInfoReceiveVo>(
            map, Protocol::PLAYER_INFO, [&](auto& vo) { describe(vo, *role); },
            role == player.role ? &player : nullptr);
    world_.signals.enterMap(player);
}

void Scene::vanish(int32_t map, int32_t id) {
    tell<PlayerWalkActionReceiveVo>(map, Protocol::PLAYER_WALK_RETURN, [&](auto& vo) {
        vo.action = PlayerWalkActionReceiveVo::MSG_POS_SYNC_ACTION_DISAPPEAR;
        vo.id = id;
    });
}

void Scene::leave(Player& player) {
    if (!std::exchange(player.inScene, false)) return;
    for (const auto& role : rolesOf(player)) vanish(player.role->mapId, role->id);
}

void Scene::send(Player& player, Place place) {
    const bool wasSeen = player.inScene;
    leave(player);
    config::PlayerVo& role = *player.role;
    role.mapId = place.map;
    role.tileX = place.tileX;
    role.tileY = place.tileY;
    sendSmallAction(player, Small::MSG_SMALL_ACTION_FLYMAP,
                    {role.id, role.tileX, role.tileY, role.dir, role.mapId, role.mapId});
    // A client reports when it has loaded the map; a player without one is there at once.
    if (wasSeen && !(player.guest && player.guest->hasClient())) enter(player);
}

void Scene::walk(Player& player, const net::PlayerWalk& step) {
    if (!player.inScene) return; // a step on the map that he has just left
    Ref<config::PlayerVo> walker = player.role;
    for (const auto& led : {Ref<config::PlayerVo>(player.companion), player.state<Escorted>().cart})
        if (led && led->id == static_cast<int32_t>(step.id)) walker = led;
    config::PlayerVo& role = *walker;
    const int32_t fromX = role.tileX, fromY = role.tileY;
    // The owner hears of his cart's steps too, since they make his hero follow it.
    const Player* const except = walker == player.state<Escorted>().cart ? nullptr : &player;
    tell<net::PlayerWalkReceiveVo>(
        player.role->mapId, Protocol::PLAYER_WALK,
        [&](auto& vo) {
            static_cast<net::PlayerWalk&>(vo) = step;
            vo.id = static_cast<uint32_t>(role.id);
            const engine::Cell end = step.action == net::PlayerWalk::WALK
                                         ? vo.getRoad().back()
                                         : engine::Cell{int(step.tileX), int(step.tileY)};
            role.tileX = end.x;
            role.tileY = end.y;
        },
        except);
    if (player.guest && walker == player.role) passGate(player, fromX, fromY);
}

void Scene::passGate(Player& player, int32_t fromX, int32_t fromY) {
    const auto& maps = config::Pools::staticData().mapConfig;
    const config::PlayerVo& role = *player.role;
    const config::MapConfigVo* const map = maps.find(role.mapId);
    if (!map) return;
    const auto near = [](const platform::Point& gate, int32_t x, int32_t y) {
        return std::abs(gate.x - x) <= 1 && std::abs(gate.y - y) <= 1;
    };
    for (const auto& [other, gate] : map->transPointArray) {
        // Who has just come out of it stands in it still.
        if (!near(gate, role.tileX, role.tileY) || near(gate, fromX, fromY)) continue;
        const config::MapConfigVo* const beyond = maps.find(other);
        if (!beyond || isBarred(world_, other)) continue;
        const auto back = beyond->transPointArray.find(map->id);
        if (back == beyond->transPointArray.end()) continue;
        return send(player, {other, int32_t(back->second.x), int32_t(back->second.y)});
    }
}

void Scene::onInteract(Player& player, const net::Interact& deed) {
    const int32_t map = player.role->mapId, id = player.role->id;
    if (deed.action == PlayerCombatVo::SKILL_ATTACK) {
        if (castContestSkill(player, deed.skillId) || !beginCast(player, deed.skillId)) return;
        const int32_t damage = damageOf(skillAttack(player, deed.skillId), 0);
        tell<net::UseSkillReceiveVo>(map, Protocol::MSG_MAGICEFFECT, [&](auto& vo) {
            vo.id = id;
            vo.skillId = deed.skillId;
            vo.tileX = deed.skillPosX;
            vo.tileY = deed.skillPosY;
            for (const int32_t target : deed.beAttacks) {
                Figure* const figure = find(target);
                if (!figure || figure->hp == 0 || figure->place.map != map) continue;
                const auto hit = platform::make<net::UseSkillAttackVo>();
                hit->id = target;
                hit->attackHp = damage;
                hit->targetHp = hurt(*figure, player, damage);
                vo.attacks.push_back(hit);
            }
        });
        for (const int32_t target : deed.beAttacks) strikeBack(target, player);
        return;
    }
    if (deed.action != PlayerCombatVo::GATHER) return attack(player, deed.beAttackId, deed.action);
    if (Figure* const figure = find(deed.beAttackId); figure && figure->hp > 0 && figure->place.map == map)
        gather(player, *figure);
}

void Scene::attack(Player& player, int32_t target, int32_t action) {
    const int32_t map = player.role->mapId;
    Figure* const figure = find(target);
    if (!figure || figure->hp == 0 || figure->place.map != map) return;
    const int32_t damage = damageOf(attackOf(player), 0);
    tell<net::PlayerCombatReceiveVo>(map, Protocol::MSG_INTERACT, [&](auto& vo) {
        vo.id = player.id();
        vo.beAttackId = target;
        vo.action = action;
        vo.attackHp = damage;
        vo.targetHp = hurt(*figure, player, damage);
    });
    strikeBack(target, player);
}

void Scene::strikeBack(int32_t id, Player& player) {
    const Figure* const figure = find(id);
    if (figure && figure->hp > 0 && figure->strength > 0)
        strike(id, player, damageOf(figure->strength, attribute(player, Attribute::DEFENSE_POWER)));
}

int32_t Scene::hurt(Figure& figure, Player& by, int32_t damage) {
    figure.hp = std::max(figure.hp - damage, 0);
    if (figure.hp == 0) {
        // Everybody hears of the blow first.
        platform::clock().soon(this, [this, id = figure.id, killer = Ref<Player>(&by)] {
            const OwnTables tables;
            if (Figure* const dead = find(id)) defeat(*dead, *killer, bodyLies);
        });
    }
    return figure.hp;
}

void Scene::die(Figure& figure, int64_t after) {
    figure.hp = 0;
    const int32_t map = figure.place.map, id = figure.id;
    if (!figure.gathered && !figure.drops.empty()) {
        const Package package{++lastPackage_, map, figure.drops};
        packages_.push_back(package);
        tell<net::MapItemReceiveVo>(map, Protocol::PLAYER_MAPITEM, [&](auto& vo) {
            vo.id = static_cast<uint32_t>(package.id);
            vo.tileX = figure.place.tileX;
            vo.tileY = figure.place.tileY;
            for (const int32_t type : package.items) {
                const auto item = platform::make<config::PickItemVo>();
                item->type = type;
                vo.items.push_back(item);
            }
        });
    }
    // What is gathered has to be gone before a task sends the player on to the next one.
    if (after == 0)
        vanish(map, id);
    else
        platform::clock().after(after, this, [=, this] { vanish(map, id); });
    platform::clock().after(after + comesBack, this, [=, this] {
        const OwnTables tables;
        const Figure* const dead = find(id);
        if (!dead || dead->hp > 0) return; // the next duel's opponent may have taken the id
        Figure again = *dead;
        std::erase_if(figures_, [&](const auto& f) { return f.id == id; });
        if (!again.respawns) return;
        again.drops = lootOf(again.level);
        add(std::move(again));
    });
}

// The first request tells how long it takes, the second one, when the player is done, brings it in.
void Scene::gather(Player& player, Figure& figure) {
    struct Gathering {
        int32_t figure = 0;
        int64_t since = 0;
    };
    auto& current = player.state<Gathering>();
    const int64_t now = platform::clock().now();
    const bool finished = current.figure == figure.id && now - current.since >= gathering;
    current = {finished ? 0 : figure.id, now};
    Goods goods;
    for (const int32_t type : figure.drops) goods.emplace_back(type, 1);
    const bool fits = checkRoom(player, goods);
    player.guest->send<net::PlayerCombatReceiveVo>(Protocol::MSG_INTERACT, [&](auto& vo) {
        vo.id = player.role->id;
        vo.beAttackId = figure.id;
        vo.action = PlayerCombatVo::GATHER;
        vo.attackHp = !fits ? 0 : finished ? 1 : gathering;
    });
    if (!finished || !fits) return;
    for (const int32_t type : figure.drops) giveItem(player, type);
    defeat(figure, player, 0);
}

void Scene::defeat(Figure& figure, Player& by, int64_t vanishAfter) {
    die(figure, vanishAfter);
    world_.signals.kill(by, Figure(figure)); // a copy, since a listener may add and remove figures
}

void Scene::onPick(Player& player, const net::MapItemSendVo& request) {
    for (Package& package : packages_) {
        if (package.id != request.id || request.index < 0 || request.index >= std::ssize(package.items))
            continue;
        const int32_t type = std::exchange(package.items[static_cast<size_t>(request.index)], 0);
        if (!type) return;
        tell<PlayerWalkActionReceiveVo>(package.map, Protocol::PLAYER_WALK_RETURN, [&](auto& vo) {
            vo.action = PlayerWalkActionReceiveVo::MSG_POS_SYNC_ACTION_DISAPPEAR;
            vo.prarm = PlayerWalkActionReceiveVo::PICK_ITEM;
            vo.id = package.id;
            vo.tileX = static_cast<uint32_t>(request.index);
        });
        giveItem(player, type);
        return;
    }
}

void Scene::strike(int32_t attacker, Player& player, int32_t damage) {
    config::PlayerVo& role = *player.role;
    if (role.hp == 0) return;
    role.hp -= std::min(role.hp, static_cast<uint32_t>(damage));
    tell<net::PlayerCombatReceiveVo>(role.mapId, Protocol::MSG_INTERACT, [&](auto& vo) {
        vo.id = attacker;
        vo.beAttackId = role.id;
        vo.action = PlayerCombatVo::NONAL_ATTAK;
        vo.attackHp = damage;
        vo.targetHp = static_cast<int32_t>(role.hp);
    });
    if (role.hp) return;
    constexpr uint32_t byMonster = 1, bySystem = 8;
    tell<net::RelifeReceive>(role.mapId, Protocol::MSG_RELIFE, [&](auto& vo) {
        vo.record->sAction = config::DeadVo::DeadAction_1;
        vo.record->sDeadType = attacker ? byMonster : bySystem;
        vo.record->idKiller = static_cast<uint32_t>(attacker);
        vo.record->idBeKILL = static_cast<uint32_t>(role.id);
        vo.record->nRebornMapID = static_cast<uint32_t>(role.mapId);
        if (const Figure* const killer = find(attacker)) vo.record->szKillerName = killer->name;
    });
    Death& death = player.state<Death>();
    death.time = platform::clock().now();
    death.recovery = platform::clock().after(swoon, this, [this, victim = Ref<Player>(&player)] {
        const OwnTables tables;
        revive(*victim);
    });
    death.mountType = role.mountType();
    if (death.mountType) setAttribute(player, net::UserAttType::MOUNT_LOOK, 0);
}

void Scene::revive(Player& player) {
    config::PlayerVo& role = *player.role;
    if (role.hp > 0) return;
    Death& death = player.state<Death>();
    platform::clock().cancel(death.recovery);
    const int32_t mountType = std::exchange(death.mountType, 0);
    if (mountType) setAttribute(player, net::UserAttType::MOUNT_LOOK, mountType);
    role.hp = role.maxHp;
    const auto health = [&](auto& vo) {
        vo.id = role.id;
        vo.attributes = {{net::UserAttType::HP, role.hp}};
    };
    const auto revival = [&](auto& vo) {
        vo.action = Small::MSG_RELIFE;
        vo.params = {role.id, 0, 0, 0, 0, 0, mountType};
    };
    // The player himself hears of it even while he is between two maps.
    player.send<net::UserAttVo>(Protocol::USER_ATT, health);
    player.send<net::PlayerSmallActionReceiveVo>(Protocol::PLAYER_SMALL_ACTION, revival);
    tell<net::UserAttVo>(role.mapId, Protocol::USER_ATT, health, &player);
    tell<net::PlayerSmallActionReceiveVo>(role.mapId, Protocol::PLAYER_SMALL_ACTION, revival, &player);
}

} // namespace world
