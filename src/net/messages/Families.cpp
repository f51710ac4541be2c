/*
 * Builds the one table of message bindings by passing it through each family's function in turn.
 */
#include "net/MessageTable.h"

namespace net {

// One function for each family of messages. Where two bind the same id, the later one counts.
using Family = void(Tables&);
Family smallActionMessages, loginMessages, characterMessages, sceneMessages, combatMessages, petMessages,
    itemMessages, chatMessages, socialMessages, mailMessages, stallMessages, forumMessages, guildMessages,
    guildServiceMessages, contestMessages, rankMessages, quizMessages, bondMessages, awardMessages,
    dungeonMessages, rodeoMessages, petCardMessages, cardBattleMessages, growthMessages, roomMessages;

const Tables& tables() {
    // A local static is initialised once, at the first call, even if several threads arrive
    // together; callers then share the same constant object.
    static const Tables all = [] {
        Tables t;
        // A new family has to be both declared above and listed here. With the declaration alone
        // it compiles, but its messages stay unbound.
        for (Family* family :
             {smallActionMessages, loginMessages,   characterMessages,  sceneMessages,        combatMessages,
              petMessages,         itemMessages,    chatMessages,       socialMessages,       mailMessages,
              stallMessages,       forumMessages,   guildMessages,      guildServiceMessages, contestMessages,
              rankMessages,        quizMessages,    bondMessages,       awardMessages,        dungeonMessages,
              rodeoMessages,       petCardMessages, cardBattleMessages, growthMessages,       roomMessages})
            family(t);
        return t;
    }();
    return all;
}

} // namespace net
