/*
 * Answers from the mentor store alone whether the hero has a master and may report, so the result
 * is only as fresh as the last answers kept there.
 */
#include "modules/social/MentorLogic.h"

#include "stores/Hero.h"
#include "stores/MentorPools.h"
#include "widgets/Refuse.h"

namespace modules::social::MentorLogic {

using stores::CustomPools;

bool hasMaster() {
    const auto& ships = CustomPools::mentorPools().ships;
    return std::ranges::any_of(*ships.ids(), [&](int32_t id) {
        const net::MentorShipVo& ship = *ships.get(id);
        return ship.studentId == stores::heroId() && ship.statu == MentorStatus::ACTIVE;
    });
}

bool canReport() {
    // Checked first, so a repeated report gets its own reason.
    if (CustomPools::mentorPools().curDayReportCount > 0) return widgets::refuse("每天只能汇报一次");
    return hasMaster() || widgets::refuse("只有徒弟才能汇报成绩");
}

} // namespace modules::social::MentorLogic
