// The guilds that exist from the start: one large one with everything to look at, and two dozen small ones.

#include "world/features/Guild.h"

namespace world {

namespace guild {

namespace {

// Fills a new world with guilds, residents as their members, and some history. foundSamples builds
// the large home guild first and then the small ones, of which the first is its ally and the
// second asks to be. One running number over the residents gives each his name and varied figures,
// so the result does not depend on chance. addGuildSamples puts veteran players into the home
// guild.
constexpr int32_t hour = 3600;
constexpr char homeName[] = "青云门";

constexpr const char* smallGuilds[] = {"天音寺", "焚香阁", "凌霄殿", "花果山", "水帘洞", "斜月三星",
                                       "五庄观", "普陀山", "盘丝岭", "狮驼岭", "女儿国", "东海龙宫",
                                       "火焰山", "流沙河", "碧波潭", "黄风岭", "广寒宫", "兜率宫",
                                       "落伽山", "积雷山", "通天河", "车迟国", "乌鸡国", "高老庄"};

// The nth resident; no two have the same name.
Player& villager(World& world, size_t n, int32_t level) {
    // The 11 family names and 10 given names have no common factor, so a pair comes back only
    // after 110 residents: number 0 is 萧长风, number 11 is 萧如烟. The samples use 74.
    constexpr const char* families[] = {"萧", "柳", "慕容", "沈", "叶", "苏", "楚", "上官", "陆", "顾", "秦"};
    constexpr const char* given[] = {"长风", "如烟", "无忌", "清歌", "千山",
                                     "若雪", "惊鸿", "映月", "问天", "晚晴"};
    const std::string name = std::string(families[n % std::size(families)]) + given[n % std::size(given)];
    Player& player = resident(world, name, level, int32_t(n % 2));
    player.role->score = uint32_t(level * level * 3) + uint32_t(n * 37 % 100);
    Member& member = player.state<Member>();
    // Between 1 and 90 hours ago, so never in the future: number 0 was seen 1 hour ago, number 13
    // two hours ago.
    member.lastSeen = serverTime(world) - int32_t(n * 7 % 90 + 1) * hour;
    member.earned = uint32_t(level * level) + uint32_t(n * 53 % 400);
    member.earnedToday = uint32_t(n * 35 % 150);
    member.suppliesUsed = uint32_t(n * 170 % 900);
    return player;
}

void writeHistory(World& world, Guild& guild) {
    constexpr std::pair<Logged, const char*> deeds[] = {{Logged::joined, "加入了帮派"},
                                                        {Logged::donated, "捐献获得250帮贡"},
                                                        {Logged::depot, "向仓库存入了物品"},
                                                        {Logged::job, "得到了帮主的嘉奖"}};
    const auto members = membersOf(world, guild);
    for (size_t i = 0; i < members.size(); ++i) {
        const auto& [kind, deed] = deeds[i % std::size(deeds)];
        writeLog(world, guild, kind, members[i]->role->name + deed);
        // Moves the entry just written into the past, in steps of 11,237 seconds. With 24 members
        // the first entry lies about three days back and the last about three hours, so later
        // entries stay newer.
        guild.log.front()->time -= double(members.size() - i) * (3 * hour + 437);
    }
}

} // namespace

void foundSamples(World& world) {
    constexpr int32_t jobs[] = {Job::LEADER, Job::ELDER, Job::ELDER, Job::ELITE, Job::ELITE, Job::ELITE};
    constexpr size_t homeMembers = 24;
    size_t residents = 0;
    // Levels fall by two with each member: the home guild runs from 85 down to 39. The first one
    // leads and becomes the caretaker, which is what lets apply accept players after its delay.
    const auto populate = [&](Guild& guild, size_t count, int32_t topLevel) {
        for (size_t i = 0; i < count; ++i) {
            Player& member = villager(world, residents++, topLevel - int32_t(2 * i));
            member.role->unityId = guild.id;
            member.role->unityName = guild.name;
            member.role->unityJob = i < std::size(jobs) ? jobs[i] : Job::NORMAL;
            if (i == 0) guild.caretaker = member.id();
        }
    };

    Guild& home = foundGuild(world, homeName);
    home.notice = "同门一心，共赴西天！每晚八点领地战，请各位准时集合。";
    home.level = 12;
    home.construction = 96'000;
    home.supplies = 88'000;
    home.buildings = {10, 9, 2, 9};
    home.depot = {{400101, 6},  {410101, 9},  {500101, 30}, {500102, 4},
                  {620001, 40}, {620002, 12}, {640001, 18}};
    populate(home, homeMembers, 85);
    writeHistory(world, home);
    // These two stay outside any guild, and no delayed acceptance is started for them, so their
    // applications wait for an officer.
    for (const int32_t level : {46, 38}) home.applicants.insert(villager(world, residents++, level).id());

    for (size_t i = 0; i < std::size(smallGuilds); ++i) {
        Guild& guild = foundGuild(world, smallGuilds[i]);
        guild.notice = "广招天下豪杰，有福同享，有难同当。";
        guild.level = uint32_t(9 - i / 3);
        guild.supplies = 8000;
        // Eight guilds each have 3, 2 and 1 members, and the leaders' levels go from 80 down to
        // 34.
        populate(guild, 3 - i / 8, 80 - int32_t(2 * i));
        // An alliance has to be entered on both sides, as setAllied does.
        if (i == 0) {
            guild.allies.insert(home.id);
            home.allies.insert(guild.id);
        }
        if (i == 1) home.suitors.insert(guild.id);
    }
}

} // namespace guild

void addGuildSamples(World& world) {
    world.veteran([](Player& player) {
        constexpr int64_t contribution = 3600;
        guild::enrol(player, guild::homeName);
        guild::addContribution(player, contribution);
        // The skills have to be in place before applySkills, which is given only the player.
        player.state<guild::Member>().skills = {{13600, 8}, {13601, 6}, {13602, 6}, {13603, 3}};
        guild::applySkills(player);
    });
}

} // namespace world
