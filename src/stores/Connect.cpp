/*
 * Fills the hooks of the config and net code with functions that reach into the stores. Each
 * function asks for its store when it is called, not when it is connected, so connecting creates
 * no store, and a hook sees the state of the moment.
 */
#include "stores/Connect.h"

#include "config/FeatureLookups.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/GuildMessages.h"
#include "stores/MountCustomRoles.h"
#include "stores/MsgInfoItems.h"
#include "stores/PetCardRoles.h"
#include "stores/PokerDreamRoles.h"
#include "stores/TaskCommonData.h"

namespace stores {

// Empty when the hero's card pool has no card of this id; otherwise a copy of the values,
// independent of the stored card.
static std::optional<config::PokerConfig::HeldCard> heldCard(uint32_t cardId) {
    const PetCardVo* const card = CustomPools::petCardsPools().getCardById(int32_t(cardId));
    if (!card) return std::nullopt;
    return config::PokerConfig::HeldCard{uint32_t(card->cardType), uint32_t(card->star),
                                         embeddedPearls(*card)};
}

static void completeTaskList() {
    TaskCommonData& tasks = TaskCommonData::getInstance();
    tasks.refreshAccListByLevel();
    tasks.listCompleted();
}

// The key is captured by value because the callback outlives this call.
static platform::Callback<uint32_t> badgeSetter(MsgInfoItems::Key key) {
    return {nullptr, [key](uint32_t count) { MsgInfoItems::getInstance().setMsgNum(key, int32_t(count)); }};
}

void connectStores() {
    config::PokerConfig::heldCard = heldCard;
    config::MriageStaticConfig::curMount = [] { return CustomPools::mountCustomRols().curMount.get(); };
    net::taskListComplete = {nullptr, completeTaskList};
    net::clearPokerDream = {nullptr, [] { CustomPools::pokerDreamRoles().clear(); }};
    net::countAllyRequests = badgeSetter(MsgInfoItems::INFO_UNITY_LM);
    net::countJoinRequests = badgeSetter(MsgInfoItems::INFO_UNITY_CY);
}

} // namespace stores
