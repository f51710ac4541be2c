// The forum's content, which its rules and its sample posts share.
#pragma once

#include "net/messages/ForumMessages.h"
#include "world/Feature.h"

namespace world::forum {

enum Flag : int32_t { plain = 1, hot, fine, recommended, pinned, official };
enum TipType : int32_t { privateMessage = 1, replyReminder, systemNotice };

// A player as the forum knows him.
struct Member {
    int32_t id = 0;
    std::string name;
    int32_t score = 0, money = 10;
    // Newest first; by PostbarTipsType.
    std::array<std::vector<Ref<net::PostbarTipsVo>>, 2> tips = {};
    std::array<int32_t, 2> unread = {};

    int32_t level() const { return 1 + score / 50; }
};

struct Floor {
    int32_t author = 0;
    std::string text;
    int32_t time = 0;
    int32_t money = 0;    // upkeep that it has added
    int32_t answered = 0; // the floor that it answers
    bool deleted = false;
};

// The first floor is the post itself.
struct Post {
    int32_t id = 0, section = 0;
    std::string title;
    Flag flag = plain;
    int32_t views = 0;
    std::vector<Floor> floors = {};
};

struct Board {
    std::map<int32_t, Member> members;
    std::map<int32_t, Post> posts;
    int32_t lastId = 0; // of posts and tips
};

// Only the staff writes in the first.
enum Section : int32_t { news = 1, talk, guides, guilds, trade, wishes };

Member& memberOf(Player& player);
Post& addPost(World& world, int32_t section, std::string title, Floor first);
// Also reminds the author of the floor that it answers.
void addReply(World& world, Post& post, Floor floor);
net::PostbarTipsVo& addTip(World& world, Member& receiver, TipType type, int32_t sender, std::string text);

} // namespace world::forum
