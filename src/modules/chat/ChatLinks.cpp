/*
 * Translates between the hero's belongings and the numbers of a chat link, in both directions.
 * toItem() and toCard() pack the owner's id and the values into a link, and follow() picks a
 * handler by the link's kind when one is tapped. Cards are written and read through the one table
 * cardFields, so both sides agree on the positions. The values of a tapped link were chosen by
 * another program, so a card's stars and level are clamped, and a room is entered only after
 * checks against the tables and the hero.
 */
#include "modules/chat/ChatLinks.h"

#include "config/GameConfig.h"
#include "config/StaticRecords.h"
#include "config/events/UiEvent.h"
#include "modules/chat/MenuLogic.h"
#include "modules/petCard/CardPopUps.h"
#include "modules/scene/ShieldOperateManager.h"
#include "net/MessageTable.h"
#include "net/messages/PetCardMessages.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "stores/Queries.h"
#include "widgets/ItemDetailManager.h"
#include "widgets/Refuse.h"
#include "widgets/SuspendeBoxVo.h"

#include <algorithm>

namespace modules::chat::ChatLinks {

using config::GameConfig;
using net::PetCardVo;
using platform::DisplayObject;
using platform::make;
using platform::Ref;
using stores::ChatLink;
using stores::CustomPools;
using stores::LinkConstType;

namespace {

constexpr int32_t maxStars = 20, maxLevel = 999; // beyond those of any card

// The positions of a card's values among the numbers of its link.
constexpr struct {
    // Position 0 belongs to the owner's id and 5 to 8 to the fixed fields of toCard(), so none of
    // these may appear here.
    size_t position;
    int32_t PetCardVo::*value;
} cardFields[] = {{1, &PetCardVo::position}, {2, &PetCardVo::level}, {3, &PetCardVo::exp},
                  {4, &PetCardVo::star},     {9, &PetCardVo::hp},    {10, &PetCardVo::mp},
                  {11, &PetCardVo::att},     {12, &PetCardVo::def},  {13, &PetCardVo::cardType}};

// The numbers are the owner's id, then the item's. An item of the hero himself may be gone since
// the line was written, and that is answered from the local stores, without asking
// ItemDetailManager.
void showItem(const ChatLink& link, DisplayObject& anchor, uint32_t boxType) {
    if (link.numbers[0] == stores::heroId() && !stores::ownItem(link.numbers[1]))
        return widgets::hint("查询物品详细信息失败"); // as the server says of another player's item
    const auto showBox = [&anchor, boxType](const Ref<config::ItemVo>& item) {
        widgets::showSuspendedBox(make<widgets::SuspendeBoxVo>(boxType, &anchor, item));
    };
    widgets::ItemDetailManager::addItemListener(link.numbers[0], link.numbers[1], {&anchor, showBox});
}

// Reads up to position 13, so the link must hold at least 14 numbers, as many as toCard() writes.
// The card is a fresh object made for the pop-up and belongs to no store.
void showCard(const ChatLink& link) {
    const auto card = make<PetCardVo>();
    for (const auto& field : cardFields) (*card).*field.value = link.numbers[field.position];
    // Another player's program chose the values, and the pop-up draws every star.
    card->star = std::clamp(card->star, 0, maxStars);
    // A level of 5000 is shown as 999, and a negative one as 0.
    card->level = std::clamp(card->level, 0, maxLevel);
    petCard::showForeignCard(card);
}

// An unknown dungeon, a missing hero or a locked feature ends this silently, while too low a level
// is told to the player. With a startLevel of 30, a hero of level 29 is refused and one of level
// 30 gets in.
bool enterRoom(int32_t roomId, int32_t dungeonId) {
    const config::FbStaticVo* const dungeon = CustomPools::staticData().fbConfig.find(dungeonId);
    // Both pointers must be tested before the level check, which dereferences them.
    if (!dungeon || !stores::hero() || !scene::ShieldOperateManager::allows(scene::ShieldType::THREEFB))
        return false;
    if (stores::hero()->level < dungeon->startLevel)
        return widgets::refuse("你等级达到" + std::to_string(dungeon->startLevel) + "级,才能进入！");
    const auto room = make<platform::Record>();
    room->members = {{"roomId", roomId}, {"mapId", dungeonId}};
    net::raise(config::UiEvent::CHALLENGE_SHOW_WINDOW, false, room);
    return true;
}

} // namespace

std::optional<InputLink> toItem(int32_t itemId) {
    const config::ItemVo* const item = stores::ownItem(itemId);
    const config::ItemStaticVo* const row =
        item ? CustomPools::staticData().itemCfg.find(item->type) : nullptr;
    if (!row) return {};
    // The order is a contract with ChatContent: it compares the first number with the sender's id,
    // and takes the last one as the type from which the label is made.
    return InputLink{
        {std::string(LinkConstType::ITEM_LINK_TYPE), row->name, {stores::heroId(), itemId, item->type}},
        GameConfig::noticeColor(item->color)};
}

InputLink toCard(const PetCardVo& card) {
    const config::PokerTypeCfgVo* const row = card.getStaticInfo();
    // 7 to 10 are fixed fields, which no client reads.
    ChatLink link{std::string(LinkConstType::PET_LINK_TYPE),
                  row ? row->name : "",
                  {stores::heroId(), 0, 0, 0, 0, 7, 8, 9, 10, 0, 0, 0, 0, 0}};
    // Overwrites the zeros and leaves the owner's id and the fixed fields alone: a card with 5
    // stars gets 5 at position 4. The cardType lands at 13, the last place, where ChatContent
    // looks for it.
    for (const auto& field : cardFields) link.numbers[field.position] = card.*field.value;
    return {link, GameConfig::noticeColor(card.star)};
}

// Only a link to a room can return true. The other kinds open a box, menu or pop-up and return
// false, and an unknown kind does nothing.
bool follow(const ChatLink& link, DisplayObject& anchor, uint32_t itemBox) {
    if (link.kind == LinkConstType::MULTIPLAYER_LINK_TYPE) return enterRoom(link.numbers[0], link.numbers[1]);
    if (link.kind == LinkConstType::ITEM_LINK_TYPE)
        showItem(link, anchor, itemBox);
    else if (link.kind == LinkConstType::ROLE_LINK_TYPE)
        MenuLogic::alterMiniMenuWindow({link.numbers[0], link.name}, &anchor);
    else if (link.kind == LinkConstType::PET_LINK_TYPE)
        showCard(link);
    return false;
}

} // namespace modules::chat::ChatLinks
