#include "world/Scene.h"

#include "config/GameConfig.h"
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
#include "world/features/Social.h"

namespace world {

using net::PlayerCombatVo;
using net::PlayerWalkActionReceiveVo;
using net::Protocol;

// Milliseconds.
static constexpr int64_t bodyLies = 2'000, dropLies = 180'000, comesBack = 15'000, gathering = 2'000,
                         swoon = 20'000, blowInterval = 1'500;

// The target that a player goes on striking; 0 for none.
struct Fight {
    int32_t target = 0;
    platform::Clock::Timer next = 0;
};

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
    constexpr std::pair<int32_t, int32_t> goods[] = {{0, 504'201},  {0, 620'001},  {0, 620'003},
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
    world.onTalk([](Player& player, const Figure&, Dialog&) { player.state<Fight>().target = 0; });
}

void Scene::remove(int32_t id) {
    if (const Figure* const figure = find(id)) vanish(figure->place, id);
    std::erase_if(figures_, [&](const Figure& figure) { return figure.id == id; });
}

void Scene::add(Figure figure) {
    figure.hp = figure.maxHp;
    tell<net::PlayerInfoReceiveVo>(figure.place, Protocol::PLAYER_INFO,
                                   [&](auto& vo) { describe(vo, figure, world_); });
    figures_.push_back(std::move(figure));
}

void Scene::populate() {
    const config::StaticData& tables = config::Pools::staticData();
    // An NPC stands beside his cell, to which the map's list leads.
    for (const auto& [id, npc] : tables.npcInfo)
        add({.id = id,
             .type = id,
             .place = {npc->mapid, npc->cellx - 1, npc->celly - 1},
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

std::vector<Ref<Player>> Scene::playersOn(const Place& place) const {
    std::vector<Ref<Player>> players = server_.players();
    std::erase_if(players, [&](const auto& one) { return !one->inScene || !placeOf(*one).isWith(place); });
    return players;
}

void Scene::enter(Player& player) {
    const Place place = placeOf(player);
    if (player.companion) {
        player.companion->mapId = place.map;
        player.companion->tileX = player.role->tileX;
        player.companion->tileY = player.role->tileY + 1;
    }
    if (player.guest) {
        for (const Figure& figure : figures_)
            if (figure.place.isWith(place) && figure.hp > 0)
                player.guest->send<net::PlayerInfoReceiveVo>(Protocol::PLAYER_INFO,
                                                             [&](auto& vo) { describe(vo, figure, world_); });
        for (const auto& other : playersOn(place)) {
            if (other.get() == &player) continue;
            for (const auto& role : rolesOf(*other))
                player.guest->send<net::PlayerInfoReceiveVo>(Protocol::PLAYER_INFO,
                                                             [&](auto& vo) { describe(vo, *role); });
        }
    }
    player.inScene = true;
    for (const auto& role : rolesOf(player))
        tell<net::PlayerInfoReceiveVo>(
            place, Protocol::PLAYER_INFO, [&](auto& vo) { describe(vo, *role); },
            role == player.role ? &player : nullptr);
    world_.signals.enterMap(player);
}

void Scene::vanish(const Place& place, int32_t id) {
    tell<PlayerWalkActionReceiveVo>(place, Protocol::PLAYER_WALK_RETURN, [&](auto& vo) {
        vo.action = PlayerWalkActionReceiveVo::MSG_POS_SYNC_ACTION_DISAPPEAR;
        vo.id = id;
    });
}

void Scene::leave(Player& player) {
    if (!std::exchange(player.inScene, false)) return;
    for (const auto& role : rolesOf(player)) vanish(placeOf(player), role->id);
}

void Scene::send(Player& player, Place place) {
    const bool wasSeen = player.inScene;
    leave(player);
    config::PlayerVo& role = *player.role;
    role.mapId = place.map;
    role.tileX = place.tileX;
    role.tileY = place.tileY;
    player.mapCopy = place.copy;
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
    if (walker == player.role) player.state<Fight>().target = 0;
    // The owner hears of his cart's steps too, since they make his hero follow it.
    const Player* const except = walker == player.state<Escorted>().cart ? nullptr : &player;
    tell<net::PlayerWalkReceiveVo>(
        placeOf(player), Protocol::PLAYER_WALK,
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
    if (player.guest && walker == player.role) passGate(player);
}

void Scene::passGate(Player& player) {
    const auto& maps = config::Pools::staticData().mapConfig;
    const config::PlayerVo& role = *player.role;
    const config::MapConfigVo* const map = maps.find(role.mapId);
    if (!map) return;
    for (const auto& [other, gate] : map->transPointArray) {
        if (std::abs(gate.x - role.tileX) > 1 || std::abs(gate.y - role.tileY) > 1) continue;
        const config::MapConfigVo* const beyond = maps.find(other);
        if (!beyond || isBarred(world_, other)) continue;
        if (player.role->level < beyond->levMin)
            return showHint(player, "低于" + std::to_string(beyond->levMin) + "级不能进入该地图");
        const auto back = beyond->transPointArray.find(map->id);
        if (back == beyond->transPointArray.end()) continue;
        // He comes out three steps before the gate. At two, his client takes him to have reached it.
        const Place middle = entranceOf(other);
        const auto aside = [](double from, int32_t to) {
            return int32_t(from) + 3 * (to > from) - 3 * (to < from);
        };
        return send(player,
                    {other, aside(back->second.x, middle.tileX), aside(back->second.y, middle.tileY)});
    }
}

void Scene::onInteract(Player& player, const net::Interact& deed) {
    if (deed.action == PlayerCombatVo::SKILL_ATTACK) return cast(player, deed);
    if (deed.action != PlayerCombatVo::GATHER) return fight(player, deed.beAttackId);
    player.state<Fight>().target = 0;
    Figure* const figure = find(deed.beAttackId);
    if (figure && figure->gathered && figure->hp > 0 && figure->place.isWith(placeOf(player)))
        gather(player, *figure);
}

void Scene::cast(Player& player, const net::Interact& skill) {
    if (castContestSkill(player, skill.skillId) || !beginCast(player, skill.skillId)) return;
    const int64_t attack = skillAttack(player, skill.skillId);
    tell<net::UseSkillReceiveVo>(placeOf(player), Protocol::MSG_MAGICEFFECT, [&](auto& vo) {
        vo.id = player.id();
        vo.skillId = skill.skillId;
        vo.tileX = skill.skillPosX;
        vo.tileY = skill.skillPosY;
        for (const int32_t target : skill.beAttacks) {
            const auto result = hit(target, player, attack);
            if (!result) continue;
            const auto& entry = vo.attacks.emplace_back(platform::make<net::UseSkillAttackVo>());
            entry->id = target;
            entry->attackHp = result->damage;
            entry->targetHp = result->healthLeft;
        }
    });
    for (const int32_t target : skill.beAttacks) strikeBack(target, player);
}

void Scene::fight(Player& player, int32_t target) {
    Fight& fight = player.state<Fight>();
    if (fight.target == target || !attack(player, target)) return;
    fight.target = target;
    platform::clock().cancel(fight.next);
    const auto goOn = [this, &player, &fight] {
        constexpr int32_t reach = 3;
        const Player* const other = findPlayer(world_, fight.target);
        const bool fled = other && (std::abs(other->role->tileX - player.role->tileX) > reach ||
                                    std::abs(other->role->tileY - player.role->tileY) > reach);
        if (fight.target != 0 && !fled && attack(player, fight.target)) return;
        fight.target = 0;
        platform::clock().cancel(fight.next);
    };
    fight.next = platform::clock().every(blowInterval, this, OwnTables::around(goOn));
}

bool Scene::attack(Player& player, int32_t target) {
    const auto result = hit(target, player, attackOf(player));
    if (!result) return false;
    tell<net::PlayerCombatReceiveVo>(placeOf(player), Protocol::MSG_INTERACT, [&](auto& vo) {
        vo.id = player.id();
        vo.beAttackId = target;
        vo.action = PlayerCombatVo::NONAL_ATTAK;
        vo.attackHp = result->damage;
        vo.targetHp = result->healthLeft;
    });
    strikeBack(target, player);
    return true;
}

// Who is peaceful, and who is in a peaceful place, hurts no other player; friends spare each other.
static bool mayHurt(const config::PlayerVo& role, const config::PlayerVo& other) {
    constexpr int32_t peacefulMaps[] = {1001, 1003, 1600, 1602, 1998};
    const bool sameTeam = role.teamId != 0 && role.teamId == other.teamId;
    const bool sparesGuild = role.pkModel >= config::PKModel::UNITY;
    return role.id != other.id && role.pkModel != config::PKModel::PEACE && !sameTeam &&
           !(sparesGuild && role.unityId == other.unityId) &&
           std::ranges::count(peacefulMaps, role.mapId) == 0;
}

std::optional<Scene::Hit> Scene::hit(int32_t target, Player& by, int64_t attack) {
    constexpr int32_t firstMonster = 300'000;
    if (!by.inScene || by.role->hp == 0) return {};
    if (Figure* const figure = find(target)) {
        if (target < firstMonster || figure->gathered || figure->hp == 0 ||
            !figure->place.isWith(placeOf(by)))
            return {};
        const int32_t damage = damageOf(attack, 0);
        return Hit{damage, hurt(*figure, by, damage)};
    }
    for (const auto& other : server_.players()) {
        const auto& cart = other->state<Escorted>().cart;
        const bool isCart = cart && cart->id == target;
        const config::PlayerVo& victim = isCart ? *cart : *other->role;
        if (victim.id != target || victim.hp == 0 || !mayHurt(*by.role, *other->role)) continue;
        const int32_t damage = damageOf(attack, victim.defensePower);
        if (isCart && by.role->pkModel >= config::PKModel::UNITY && placeOf(by).isWith({cart->mapId}))
            return Hit{damage, robCart(*other, by, damage)};
        if (!isCart && other->inScene && placeOf(by).isWith(placeOf(*other)))
            return Hit{damage, hurt(*other, by.id(), damage)};
    }
    return {};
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

int32_t Scene::hurt(Player& player, int32_t by, int32_t damage) {
    config::PlayerVo& role = *player.role;
    role.hp -= std::min(role.hp, static_cast<uint32_t>(damage));
    if (role.hp == 0)
        platform::clock().soon(this, OwnTables::around([this, &player, by] { fall(player, by); }));
    return static_cast<int32_t>(role.hp);
}

void Scene::die(Figure& figure, int64_t after) {
    figure.hp = 0;
    const Place place = figure.place;
    const int32_t id = figure.id;
    if (!figure.gathered && !figure.drops.empty()) {
        const Package package{++lastPackage_, place, figure.drops};
        packages_.push_back(package);
        tell<net::MapItemReceiveVo>(place, Protocol::PLAYER_MAPITEM, [&](auto& vo) {
            vo.id = static_cast<uint32_t>(package.id);
            vo.tileX = figure.place.tileX;
            vo.tileY = figure.place.tileY;
            for (const int32_t type : package.items) {
                const auto item = platform::make<config::PickItemVo>();
                item->type = type;
                vo.items.push_back(item);
            }
        });
        platform::clock().after(dropLies, this, [this, package] {
            std::erase_if(packages_, [&](const Package& other) { return other.id == package.id; });
            tell<PlayerWalkActionReceiveVo>(package.place, Protocol::PLAYER_WALK_RETURN, [&](auto& vo) {
                vo.action = PlayerWalkActionReceiveVo::MSG_POS_SYNC_ACTION_DISAPPEAR;
                vo.id = package.id;
                vo.tileX = PlayerWalkActionReceiveVo::WHOLE_PACKAGE;
            });
        });
    }
    // What is gathered has to be gone before a task sends the player on to the next one.
    if (after == 0)
        vanish(place, id);
    else
        platform::clock().after(after, this, [=, this] { vanish(place, id); });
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
        tell<PlayerWalkActionReceiveVo>(package.place, Protocol::PLAYER_WALK_RETURN, [&](auto& vo) {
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
    tell<net::PlayerCombatReceiveVo>(placeOf(player), Protocol::MSG_INTERACT, [&](auto& vo) {
        vo.id = attacker;
        vo.beAttackId = role.id;
        vo.action = PlayerCombatVo::NONAL_ATTAK;
        vo.attackHp = damage;
        vo.targetHp = hurt(player, attacker, damage);
    });
}

void Scene::fall(Player& player, int32_t attacker) {
    constexpr uint32_t bySomebody = 1, bySystem = 8;
    config::PlayerVo& role = *player.role;
    Player* const rival = findPlayer(world_, attacker);
    tell<net::RelifeReceive>(placeOf(player), Protocol::MSG_RELIFE, [&](auto& vo) {
        vo.record->sAction = config::DeadVo::DeadAction_1;
        vo.record->sDeadType = attacker ? bySomebody : bySystem;
        vo.record->idKiller = static_cast<uint32_t>(attacker);
        vo.record->idBeKILL = static_cast<uint32_t>(role.id);
        vo.record->nRebornMapID = static_cast<uint32_t>(role.mapId);
        if (const Figure* const killer = find(attacker)) vo.record->szKillerName = killer->name;
        if (rival) vo.record->szKillerName = rival->role->name;
    });
    if (rival) addEnemy(player, *rival);
    countFall(player, rival);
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
    tell<net::UserAttVo>(placeOf(player), Protocol::USER_ATT, health, &player);
    tell<net::PlayerSmallActionReceiveVo>(placeOf(player), Protocol::PLAYER_SMALL_ACTION, revival, &player);
}

} // namespace world
