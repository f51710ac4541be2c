/*
 * Looks up a challenge tab's label and opening level, and tells a hero below that level when it
 * opens.
 */
#include "modules/openSystem/ChallengeTab.h"

#include "config/OpeningLevels.h"
#include "stores/Queries.h"
#include "widgets/Refuse.h"

namespace modules::openSystem {

const ChallengeTab& ChallengeTab::of(int32_t number) {
    using namespace config::openingLevels;
    // The position in the array is the tab's number, so the order must match the enum, and callers
    // must pass 0 to 5.
    static constexpr ChallengeTab tabs[] = {{"岚渊梦", OPEN_QLM_LEVEL}, {"闯天宫", OPEN_NTG_LEVEL},
                                            {"挑战榜", OPEN_TZB_LEVEL}, {"降魔录", OPEN_XML_LEVEL},
                                            {"修仙缘", OPEN_XMY_LEVEL}, {"三人行", OPEN_MULTIPLAYER}};
    return tabs[number];
}

bool ChallengeTab::mayVisit(int32_t number) {
    const auto& [label, level] = of(number);
    return stores::heroLevel() >= level ||
           widgets::refuse(std::string(label) + std::to_string(level) + "级之后开放");
}

} // namespace modules::openSystem
