// What the social features of the local servers share with each other and offer to others.
#pragma once

#include "config/FeatureRecords.h"
#include "world/Feature.h"

namespace world {

// The sample players who fill the friend lists, boards and rankings, the highest level first. They are made
// at the first call, so that other plays are spared them.
std::vector<Player*> townsfolk(World& world);
// Whether a player counts as online. Most townsfolk do, although no client plays them.
bool isPresent(Player& player);
// Runs a townsman's answer to a request a moment later. Does nothing for a player who answers by himself.
void answerAsTownsman(Player& player, World::Handler answer);

// The members of a player's team, the leader first; empty without a team.
std::vector<Player*> teamOf(Player& player);
std::vector<Player*> friendsOf(Player& player);
// Puts a killer into the player's contacts, unless he is there.
void addEnemy(Player& player, Player& killer);

struct Letter {
    std::string sender, subject, text;
    int32_t coins = 0, exp = 0;
    std::vector<std::pair<int32_t, int32_t>> items = {}; // type and amount, at most five
    Ref<config::ItemVo> goods = {};                      // an existing item, with its own values
};
// Puts a system mail into a player's inbox.
void sendMail(Player& player, const Letter& letter);

// Answers the request for a page of a ranking. `own` is the player's position from 0, if he has one.
void sendRanking(Player& player, int32_t code, int32_t page, int32_t rows,
                 const std::vector<Ref<config::RankVo>>& entries, std::optional<size_t> own);

} // namespace world
