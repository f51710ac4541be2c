// The rules that the features of the local servers share. Each function changes the player and, if he is
// online, tells his client.
#pragma once

#include "net/messages/CharacterMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "platform/core/Clock.h"
#include "world/World.h"

namespace world {

using Attribute = net::UserAttType;
using Login = net::MsgLoginActionVo;
using Small = net::PlayerSmallActionType;

// Common messages

void sendLoginAction(Player& player, const net::LoginAction& answer);
void sendSmallAction(Player& player, int32_t action, std::vector<int32_t> params = {}, int32_t result = 0);
// The result of a script; 0 is success.
void sendScript(Player& player, int32_t script, std::vector<int32_t> params = {}, int32_t result = 0);
// A hint by its code, with up to five numbers and two texts.
void hint(Player& player, int32_t code, const Params& params = {}, const std::string& text1 = {},
          const std::string& text2 = {});
// A text, which floats up in the middle of the screen.
void showHint(Player& player, const std::string& markup);

// Attributes, by their UserAttType. Those that are no field of the role are sent at every login.

int64_t attribute(Player& player, uint32_t type);
void setAttribute(Player& player, uint32_t type, int64_t value);
// What his blows do before any defence: the attack with its percentage on top, as the role window shows it.
int64_t attackOf(Player& player);

using Bonus = std::map<uint32_t, int64_t>;
enum class Source { equipment, skills, guildSkills, cards, mount, immortalRank, kalpa };
// What a source adds to the attributes, in place of what it added before.
void setBonus(Player& player, Source source, const Bonus& bonus);

// Money

enum class Money : uint32_t {
    coins = Attribute::COINS,
    gift = Attribute::TICKET,
    ingots = Attribute::CASH,
    contribution = Attribute::PROFFER,
    honour = Attribute::CITY_WAR_VALUE,
    mentorScore = Attribute::MENTOR_SCORE,
    mallScore = Attribute::STORE_SCORE,
};
int64_t balance(Player& player, Money money);
// False, with nothing taken, when the player has too little or the amount is negative.
[[nodiscard]] bool pay(Player& player, Money money, int64_t amount);
// The same for a price that gift money pays first and ingots pay the rest of.
[[nodiscard]] bool payGiftOrIngots(Player& player, int64_t amount);
// Ending a wait at once costs one of those for each minute that has begun.
[[nodiscard]] bool payToSkipWait(Player& player, int64_t seconds);
void give(Player& player, Money money, int64_t amount);

// Experience and levels

void giveExp(Player& player, int64_t amount);
// Also sets the health, mana and combat values of that level.
void setLevel(Player& player, int32_t level);
int32_t vipLevel(const Player& player);

// Items

inline constexpr int32_t IN_BAG = 47; // an item's position; a worn one has the number of its slot

// Items by type, with their amounts.
using Goods = std::vector<std::pair<int32_t, int32_t>>;
// Whether the bag takes all of these. Whoever gives a player something at his own request asks first.
bool hasRoom(const Player& player, const Goods& goods);
// The same, and tells the player that his bag is full.
[[nodiscard]] bool checkRoom(Player& player, const Goods& goods);

// Adds items, filling up stacks first, and returns the last stack. The item types that stand for money and
// experience in prize lists are paid out instead, and null is returned.
Ref<config::ItemVo> giveItem(Player& player, int32_t type, int32_t amount = 1);
// Gives a prize list of the static tables: "type*amount_type*amount". What only the other sex wears is left
// out.
void givePrizes(Player& player, std::string_view prizes);
Goods prizesFor(const Player& player, std::string_view prizes);
// Adds an existing item as it is.
void addItem(Player& player, const Ref<config::ItemVo>& item);
// Adds what lay on the market or in a letter. Goods that stack join the stacks of their type.
void addGoods(Player& player, const Ref<config::ItemVo>& item);
// Sends an item's record again after a change.
void sendItem(Player& player, const Ref<config::ItemVo>& item);
Ref<config::ItemVo> findItem(const Player& player, int32_t id);   // null when he has none
Ref<config::ItemVo> wornItem(const Player& player, int32_t slot); // null for an empty slot
int32_t countItems(const Player& player, int32_t type);           // in the bag
// Takes items of a type out of the bag. False, with nothing taken, when there are too few.
[[nodiscard]] bool takeItems(Player& player, int32_t type, int32_t amount = 1);
// Takes from one stack, at most all of it.
void removeItem(Player& player, config::ItemVo& item, int32_t amount);
// Puts an item on; slot 0 stands for the slot of its type.
void equip(Player& player, config::ItemVo& item, int32_t slot = 0);
void unequip(Player& player, int32_t slot);

// Numbers that several features keep in one message

// The values of one kind of the hero's temporary data (small action 28). The client's query gets them too.
void setTempData(Player& player, int32_t kind, std::vector<int32_t> values);
Params tempData(Player& player, int32_t kind);
// One of the six numbers for the main screen's badges (small action 36).
void setBadge(Player& player, size_t index, int32_t count);
// One of the 200 counters of today (MSG_MASKS3).
int32_t dayCount(Player& player, size_t index);
void setDayCount(Player& player, size_t index, int32_t count);

// Time

int32_t serverTime(World& world); // seconds since 1970
platform::LocalDate serverDate(World& world);
// Sets the servers' clock and tells the clients. Another date begins a new day.
void setServerTime(World& world, int64_t seconds);
// Timers that end with the world. One for a player runs even if he has gone offline meanwhile.
platform::Clock::Timer after(Player& player, int64_t milliseconds, World::Handler task);
platform::Clock::Timer after(World& world, int64_t milliseconds, std::function<void()> task);
platform::Clock::Timer every(World& world, int64_t milliseconds, std::function<void()> task);

// Places

Place placeOf(const Player& player);
// A cell of the map on which one can stand.
Place entranceOf(int32_t map);
void travel(Player& player, Place place);
void travel(Player& player, int32_t map);

// Other players

Player* findPlayer(World& world, int32_t id); // null when there is none
Player* findPlayer(World& world, std::string_view name);
// The player with that name. If there is none he is created, offline; `world.game->bringOnline` logs him in.
Player& resident(World& world, const std::string& name, int32_t level = 30, int32_t sex = 0);

} // namespace world
