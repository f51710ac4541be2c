// What stands in the forum before anybody writes. Its authors play on other game servers.

#include "world/features/Forum.h"

namespace world {

namespace {

using namespace forum;

// Ids in this file are firstAuthor plus an Author value, so staff is 4'100'000 and fox 4'100'006;
// times are in seconds.
constexpr int32_t firstAuthor = 4'100'000, hour = 3600;
// Must keep the order of authors: addSamples numbers the members by their place in that array,
// while floors use firstAuthor plus the enumerator. Moving an entry in just one of the two would
// put posts under another name.
enum Author : int32_t { staff, drunkard, snow, bamboo, smith, rookie, fox };
// The number is the score, from which Member::level() follows: 980 gives 1 + 980 / 50 = 20, and 12
// gives 1.
constexpr std::pair<const char*, int32_t> authors[] = {
    {"论坛管家", 980}, {"醉卧长安", 640}, {"踏雪无痕", 415}, {"竹林听雨", 230},
    {"铁匠老周", 352}, {"初入江湖", 12},  {"青丘小狐", 128}};

struct Reply {
    Author author;
    const char* text; // null: deleted
    // Counted from 1, with the post itself as floor 1; 0 answers nobody.
    int32_t answered = 0;
};
struct Sample {
    Section section;
    Flag flag;
    int32_t views;
    const char* title;
    // Needs at least one entry, because addSamples takes floors[0] as the post itself and the rest
    // as replies.
    std::vector<Reply> floors;
};

// The numbers at the ends of some lines are places in this list, so a line put in or taken out
// shifts the answers after it. The deleted floor 4 keeps its place for that reason: the line after
// it is floor 5 and answers floor 3.
std::vector<Reply> storyChain() {
    return {{drunkard, "每人一句，接着楼上往下编，不许把主角写死{03}"
                       "\n我先来：那年大雪，长安城外的客栈来了一位没有影子的客人。"},
            {snow, "他要了两碗酒，一碗自己喝，一碗放在空着的对面。"},
            {fox, "小二回头再看时，对面那碗已经见了底{11}"},
            {rookie, nullptr},
            {bamboo, "客人叹道：“你倒是喝得快，账还是我结。”", 3},
            {smith, "这时门外有人打铁，三长两短，正是十年前的暗号。"},
            {rookie, "我是小二，我想辞工{09}"},
            {drunkard, "不准，工钱还押在掌柜那里。", 7},
            {snow, "客人拔剑，剑上映出的却是另一张脸。"},
            {fox, "那张脸开口说：“把影子还我。”"},
            {bamboo, "原来影子十年前就当给了城南的当铺，当了三百铜币。"},
            {smith, "利滚利，如今要三万。"},
            {rookie, "突然就不是武侠故事了{11}"},
            {drunkard, "为了赎回影子，他接下了一趟没人敢押的镖。"},
            {snow, "镖箱很轻，夜里却会打呼噜。"},
            {fox, "里面是一只睡过了头的小狐狸，别问我怎么知道的{01}"},
            {bamboo, "行至黑风岭，三十六名山贼拦住了去路。"},
            {smith, "三十五名。有一个的刀还在我这里修。", 17},
            {snow, "月光下，山贼们只看见一道剑光，看不见出剑的人。"},
            {rookie, "没有影子原来这么好用！"},
            {drunkard, "镖送到了，收货的正是当铺掌柜。"},
            {fox, "小狐狸伸了个懒腰，从尾巴里抖出一张当票。"},
            {bamboo, "影子回来那天，他又要了两碗酒。"},
            {snow, "这一回，是影子结的账。"},
            {drunkard, "好结尾！下周再开一局{00}", 24}};
}

// Listed from oldest to newest, since addSamples dates each post later than the one before it.
std::vector<Sample> samples() {
    return {
        {news,
         official,
         860,
         "新人必读：论坛怎么玩",
         {{staff, "发帖和回帖都要附上一点金币，作为帖子的维护资金。\n金币不够时，点右侧的“兑换”，1礼金可换1金"
                  "币。\n有人回复你时，“个人”按钮上会出现红点。"}}},
        {news,
         official,
         310,
         "谨防冒充客服的骗子",
         {{staff, "官方人员不会向你索要密码。遇到可疑的帖子，请点“操作”里的“举报”。"}}},
        {guides,
         fine,
         720,
         "强化装备的省钱心得",
         {{smith, "打了半辈子铁，三句话：\n一、先强化武器，杀得快就是省药。\n二、换装备之前记得传承。\n三、每"
                  "天先去摇钱树，再来找我。"},
          {rookie, "看到第二条时，旧剑已经卖了{09}"},
          {smith, "每个好铁匠都卖错过一把剑。", 2}}},
        {guides,
         recommended,
         505,
         "挂机之前先做三件事",
         {{bamboo, "备足药，清空背包，挑比自己低两级的怪。睡醒看到满包的东西，比什么都踏实。"},
          {fox, "第四件：给手机充电。"}}},
        {guides,
         plain,
         96,
         "毒螯虫到底怕什么",
         {{rookie, "被蜇回城三次了，求指点。"}, {snow, "怕你多带两瓶金创药{03}"}}},
        {guilds,
         hot,
         433,
         "听雨楼招人，管饭",
         {{bamboo, "不问等级，只求每晚来坐一坐。有人带副本，有人陪押镖。"},
          {rookie, "真管饭吗？"},
          {bamboo, "管画的饼。", 2}}},
        {trade, plain, 77, "长期收宝石，价钱公道", {{smith, "各色宝石都要，挂到寄售行后私信我。"}}},
        {wishes,
         plain,
         142,
         "想给坐骑起个名字",
         {{fox, "陪我跑了这么远，总不能一直叫它“坐骑”吧。"}, {staff, "已经记在小本子上了。"}}},
        {talk, plain, 31, "今天也是没抽到的一天", {{rookie, "卡牌十连，整整齐齐，全是熟人。"}}},
        {talk,
         plain,
         58,
         "长安哪里看日落最好",
         {{snow, "我投城门外的木桥一票，水面会整个变成金色。"}, {fox, "屋顶！可惜上不去。"}}},
        {talk,
         plain,
         44,
         "师父三天没上线了",
         {{rookie, "经验瓶都满了，师父你快回来。"}, {drunkard, "为师只是喝多了。"}}},
        {talk,
         recommended,
         268,
         "我们在织女面前成亲啦",
         {{bamboo, "从抢同一只怪认识，到今天整一百天。喜糖见者有份{00}"}, {smith, "恭喜！戒指记得来保养。"}}},
        {talk, plain, 23, "摇钱树会不会疼", {{fox, "每天被这么多人摇，我有点担心它。"}}},
        {talk, plain, 67, "说说你名字的来历", {{drunkard, "想叫的都被占了，一气之下喝了一壶，就有了这个。"}}},
        {talk,
         fine,
         390,
         "一个镖师的深夜独白",
         {{snow, "镖车走得慢，正好看风景。被劫过七回，也被陌生人救过八回。多出来的那一回，就是我还留在这里的"
                 "理由。"},
          {fox, "第八回是我{01}"}}},
        {talk, plain, 19, "有没有一起答题的", {{bamboo, "诗词我来，算术你来。"}}},
        {talk, plain, 52, "骰子连掷了五个一", {{smith, "我怀疑它只有一面。"}}},
        {talk,
         hot,
         612,
         "世界首领最后一刀是谁",
         {{drunkard, "打了半个时辰，低头喝口药的工夫它就倒了。站出来，我保证不追。"},
          {rookie, "我只是路过戳了一下{11}"}}},
        {talk, plain, 12, "新人报到，请多关照", {{rookie, "刚学会走路不撞树。"}}},
        {talk, pinned, 1280, "故事接龙：没有影子的客人", storyChain()},
    };
}

void addSamples(World& world) {
    int32_t id = firstAuthor;
    for (const auto& [name, score] : authors) {
        world.state<Board>().members[id] = {.id = id, .name = name, .score = score};
        ++id;
    }
    // The intervals must keep the samples in the past. Twenty posts at 1900 seconds use 38000 of
    // the 43200 seconds in 12 hours, so the last one is 5200 seconds old. Its 24 replies take 24 *
    // 140 = 3360 more, which leaves the newest floor 1840 seconds old. More posts or a longer last
    // chain eat into that margin.
    constexpr int32_t postInterval = 1900, replyInterval = 140, postUpkeep = 20;
    int32_t time = serverTime(world) - 12 * hour;
    for (const Sample& sample : samples()) {
        time += postInterval;
        const Reply& first = sample.floors[0];
        // The upkeep grows with the views: 1280 views give 20 + 128 = 148, and 12 views give 21.
        Post& post = addPost(world, sample.section, sample.title,
                             {firstAuthor + first.author, first.text, time, postUpkeep + sample.views / 10});
        // addPost takes neither flag nor views, so both are set through the reference that it
        // returns.
        post.flag = sample.flag;
        post.views = sample.views;
        // Replies go straight into the post instead of through addReply, so the sample authors get
        // no reminders. Each is dated from the floor before it, and a null text becomes an empty
        // string with the deleted mark, since a std::string can't be built from null. A post
        // without replies yields an empty span.
        for (const Reply& reply : std::span(sample.floors).subspan(1))
            post.floors.push_back({firstAuthor + reply.author, reply.text ? reply.text : "",
                                   post.floors.back().time + replyInterval, 1, reply.answered, !reply.text});
    }
}

// A post of his own, and a reminder of each kind.
void addVeteransPost(Player& player) {
    World& world = player.world;
    Member& member = memberOf(player);
    // Makes him level 1 + 520 / 50 = 11.
    member.score = 520;
    member.money = 200;
    const int32_t now = serverTime(world);
    Post& post =
        addPost(world, guides, "九十级回头看，少走弯路",
                {member.id, "别急着赶路。主线之外，帮派和师徒才是升级最快的地方。", now - 3 * hour, 50});
    post.views = 233;
    // The replies have to be added in this order, because the last argument of the next two counts
    // floors: this is floor 2, his own answer to it becomes floor 3, and the fox answers that one.
    addReply(world, post, {firstAuthor + rookie, "前辈还收徒弟吗{01}", now - 2 * hour, 2});
    addReply(world, post, {member.id, "收，晚上八点到长安城门口等我，记得带上金创药。", now - hour, 1, 2});
    // Floor 3 is the player's, so this is the reply that leaves him a reminder; the private
    // message below is the other kind.
    addReply(world, post, {firstAuthor + fox, "我也要去，我会自己带干粮！", now, 1, 3});
    addTip(world, member, privateMessage, firstAuthor + smith, "你订的那把剑打好了，有空来取{03}");
}

} // namespace

void addForumSamples(World& world) {
    // The shared posts are made once for the world's board, whereas addVeteransPost runs for a
    // player and adds to that same board.
    world.onFurnish([&world] { addSamples(world); });
    world.veteran(addVeteransPost);
}

} // namespace world
