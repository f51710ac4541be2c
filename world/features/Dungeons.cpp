// Runs the dungeons that other features open (Dungeons.h).

#include "world/features/Dungeons.h"

#include "world/Feature.h"
#include "world/OwnTables.h"

namespace world {

// Keeps the world's open dungeons and takes players in and out of them. enter() releases each
// player from an earlier dungeon, finds or makes the new one and adds him as a member before he
// travels; the map listener then calls arrive() or depart() by the copy he is in. The first
// arrival starts the countdown and the first wave, and reported kills bring the next waves. Once
// no member is online, depart() clears the figures and drops the dungeon from the list, so callers
// hold a Ref while they work on it.
struct Dungeons {
    std::vector<Ref<Dungeon>> open;
    int32_t lastCopy = 0, lastFigure = 650'000, lastLikeness = 900'000;

    Ref<Dungeon> find(const DungeonPlan& plan) const {
        const auto found = std::ranges::find_if(open, [&](const auto& one) {
            // A plan with sharedBy 0 matches nothing, so its party gets a dungeon of its own.
            return plan.sharedBy && one->plan_.map == plan.map && one->plan_.sharedBy == plan.sharedBy;
        });
        return found == open.end() ? nullptr : *found;
    }

    static void enter(const std::vector<Player*>& party, DungeonPlan plan) {
        World& world = party.front()->world;
        Dungeons& all = world.state<Dungeons>();
        std::vector<Dungeon::Member> members;
        // release() hands on the home from before an earlier dungeon, so nobody is later sent back
        // into that one. It runs before find(), because a departure may close the very dungeon
        // that would be found.
        for (Player* const player : party)
            members.push_back({player, release(*player).value_or(placeOf(*player))});
        Ref<Dungeon> dungeon = all.find(plan);
        // The plan is only used for a new dungeon. Who joins a shared one gets the waves and
        // listeners it already has.
        if (!dungeon) dungeon = all.open.emplace_back(make<Dungeon>(world, std::move(plan), ++all.lastCopy));
        size_t number = dungeon->members_.size();
        // Members are entered before anybody travels, as onEnterMap() looks up the dungeon through
        // them.
        dungeon->members_.insert(dungeon->members_.end(), members.begin(), members.end());
        for (Player* const player : party) {
            Place place = dungeon->entrance();
            // Members number 0, 1, 2 and 3 stand 0, 2, 4 and 0 tiles to the side.
            place.tileX += 2 * int32_t(number++ % 3); // so that nobody stands behind another
            travel(*player, place);
        }
    }

    // Ends a player's part in his dungeon, and returns where he came from.
    static std::optional<Place> release(Player& player) {
        const Ref<Dungeon> dungeon(dungeonOf(player));
        if (!dungeon) return std::nullopt;
        // Copied out before depart() erases the member that holds it.
        const Place home = std::ranges::find(dungeon->members_, &player, &Dungeon::Member::player)->home;
        dungeon->depart(player);
        return home;
    }

    static void onEnterMap(Player& player) {
        const Ref<Dungeon> dungeon(dungeonOf(player));
        if (!dungeon) return;
        // Any other copy means that he travelled elsewhere by himself, which ends his part. After
        // leaveDungeon() he is no member any more, so this is not reached.
        if (player.mapCopy == dungeon->copy_)
            dungeon->arrive(player);
        else
            dungeon->depart(player);
    }

    static void onLogout(Player& player) {
        const auto home = release(player);
        if (!home) return;
        // Puts the role back to where he came from, since the copy of the map may have ended with
        // him.
        player.role->mapId = home->map;
        player.role->tileX = home->tileX;
        player.role->tileY = home->tileY;
        player.mapCopy = home->copy;
    }

    static void onKill(Player& player, const Figure& figure) {
        if (const Ref<Dungeon> dungeon{dungeonOf(player)}) dungeon->onKill(figure.id);
    }
};

Place Dungeon::entrance() const {
    Place place = entranceOf(plan_.map);
    place.copy = copy_;
    return place;
}

std::vector<Player*> Dungeon::party() const {
    std::vector<Player*> players;
    for (const Member& member : members_) players.push_back(member.player);
    return players;
}

int32_t Dungeon::secondsPlayed() const {
    return begunAt_ < 0 ? 0 : int32_t((platform::clock().now() - begunAt_) / 1000);
}

int32_t Dungeon::alive(int32_t type) const {
    return int32_t(std::ranges::count_if(figures_, [&](int32_t id) {
        // figures_ keeps the ids of beaten and removed figures too, so each is looked up in the
        // scene and its health checked.
        const Figure* const figure = world_.scene->find(id);
        return figure && figure->hp > 0 && (type == 0 || figure->type == type);
    }));
}

int32_t Dungeon::nextFoe() const {
    const auto found = std::ranges::find_if(figures_, [&](int32_t id) {
        const Figure* const figure = world_.scene->find(id);
        return figure && figure->hp > 0;
    });
    return found == figures_.end() ? 0 : *found;
}

void Dungeon::spawn(const Wave& wave) {
    for (const Foes& foes : wave) {
        const auto* const row = tables().monsterInfo.find(foes.type);
        if (!row) continue;
        // A plan's level overrides that of the row. At level 10 a monster has 1000 health and 50
        // strength. Types without a row are skipped.
        const int32_t level = plan_.level > 0 ? plan_.level : row->level;
        for (int32_t i = 0; i < foes.count; ++i)
            spawn(Figure{.type = foes.type,
                         .name = row->title,
                         .level = level,
                         .maxHp = 100 * level,
                         .strength = 5 * level});
    }
}

int32_t Dungeon::spawn(Figure figure) {
    constexpr std::pair<int32_t, int32_t> ring[] = {{3, 2}, {4, -1}, {0, 4}, {1, -3}, {-3, 2}, {-3, -2}};
    Dungeons& all = world_.state<Dungeons>();
    // Figures with a face are numbered from 900001, the others from 650001.
    figure.id = ++(figure.face ? all.lastLikeness : all.lastFigure);
    // The place follows from the number spawned so far; the seventh figure stands where the first
    // did.
    const auto [dx, dy] = ring[figures_.size() % std::size(ring)];
    figure.place = entrance();
    figure.place.tileX += dx;
    figure.place.tileY += dy;
    figure.respawns = false;
    figures_.push_back(figure.id);
    world_.scene->add(std::move(figure));
    return figures_.back();
}

void Dungeon::setCountdown(int32_t seconds) {
    const int64_t milliseconds = int64_t(seconds) * 1000;
    endsAt_ = platform::clock().now() + milliseconds;
    // Without this the earlier deadline would still fire and end the dungeon too soon.
    platform::clock().cancel(timer_);
    timer_ = platform::clock().after(milliseconds, this, [this] {
        const OwnTables tables;
        // Closing takes the dungeon off the open list, so this keeps it alive until the callback
        // is done.
        const Ref<Dungeon> kept(this);
        plan_.timedOut ? plan_.timedOut(*this) : close();
    });
    for (Player* const player : party()) sendCountdown(*player);
}

void Dungeon::close() {
    const Ref<Dungeon> kept(this);
    // party() returns a list of its own, so members can be erased while it is walked.
    for (Player* const player : party()) leaveDungeon(*player);
}

void Dungeon::arrive(Player& player) {
    // Only the first arrival starts the dungeon; later ones just get the time that is left.
    if (begunAt_ >= 0) return sendCountdown(player);
    begunAt_ = platform::clock().now();
    setCountdown(plan_.seconds);
    spawnNextWave();
    if (plan_.begun) plan_.begun(*this);
}

void Dungeon::depart(Player& player) {
    std::erase_if(members_, [&](const Member& member) { return member.player == &player; });
    // Also true when no member is left at all. Members without a client cannot keep a dungeon
    // open.
    if (std::ranges::none_of(members_, [](const Member& member) { return member.player->online(); })) {
        for (const Member& member : std::exchange(members_, {})) world_.scene->leave(*member.player);
        for (const int32_t id : figures_) world_.scene->remove(id);
        dispose();
        std::erase(world_.state<Dungeons>().open, this);
    }
    // Called even when the dungeon has just ended, so the caller's Ref must still hold it.
    if (plan_.left) plan_.left(*this, player);
}

void Dungeon::onKill(int32_t id) {
    if (std::ranges::find(figures_, id) == figures_.end()) return;
    // One blow may fell several. Only the last of them that is reported ends the wave.
    ++kills_;
    if (plan_.killed) plan_.killed(*this);
    // Compares all kills with all figures spawned: two waves of 3 end at 3 and at 6 kills. The
    // killed listener may have spawned more, which delays the next wave, or closed the dungeon.
    if (kills_ < figures_.size() || disposed()) return;
    if (nextWave_ < plan_.waves.size()) return spawnNextWave();
    if (plan_.cleared) plan_.cleared(*this);
}

void Dungeon::spawnNextWave() {
    if (nextWave_ < plan_.waves.size()) spawn(plan_.waves[nextWave_++]);
}

void Dungeon::sendCountdown(Player& player) const {
    const auto seconds = int32_t(std::max<int64_t>(endsAt_ - platform::clock().now(), 0) / 1000);
    sendSmallAction(player, Small::MSG_ECTYPE, {plan_.map, seconds, plan_.mapType});
}

void openDungeon(const std::vector<Player*>& party, DungeonPlan plan) {
    Dungeons::enter(party, std::move(plan));
}

Dungeon* dungeonOf(Player& player) {
    for (const auto& dungeon : player.world.state<Dungeons>().open)
        if (std::ranges::count(dungeon->party(), &player) > 0) return dungeon.get();
    return nullptr;
}

bool leaveDungeon(Player& player) {
    // Released before travelling, so that onEnterMap() does not make him depart a second time.
    const auto home = Dungeons::release(player);
    if (home) travel(player, *home);
    return home.has_value();
}

void strikeUntilDecided(Player& player, bool (*undecided)(Player&), void (*beaten)(Player&)) {
    constexpr int32_t blowInterval = 1500, blowsOfAnEqual = 12;
    after(player, blowInterval, [=](Player& struck) {
        const Dungeon* const duel = dungeonOf(struck);
        const Figure* const opponent = duel ? struck.world.scene->find(duel->nextFoe()) : nullptr;
        if (!opponent || !undecided(struck)) return;
        // A player with 1200 maximum health loses 100 to an opponent of his own level and 200 to
        // one of twice his level. Widened to 64 bits before multiplying.
        const int64_t damage =
            int64_t(struck.role->maxHp) * opponent->level / struck.role->level / blowsOfAnEqual;
        if (damage >= int64_t(struck.role->hp)) return beaten(struck);
        struck.world.scene->strike(opponent->id, struck, int32_t(damage));
        // Each blow arranges the next one, so the chain stops by itself when the opponent is gone
        // or the duel is decided.
        strikeUntilDecided(struck, undecided, beaten);
    });
}

void addDungeons(World& world) {
    world.onEnterMap(Dungeons::onEnterMap);
    world.onLogout(Dungeons::onLogout);
    world.onKill(Dungeons::onKill);
}

} // namespace world
