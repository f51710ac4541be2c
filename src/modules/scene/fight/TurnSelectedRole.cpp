#include "modules/scene/fight/TurnSelectedRole.h"

#include "modules/scene/RoleCanvas.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"

#include <deque>

namespace modules::scene {

// The next of the figures that were in view when the round began; 0 if there is none.
static int32_t nextId() {
    static std::deque<int32_t> round;
    if (round.empty()) {
        const auto& ids = stores::CustomPools::customRoles().getIds();
        round.assign(ids.begin(), ids.end());
    }
    if (round.empty()) return 0;
    const int32_t id = round.front();
    round.pop_front();
    return id;
}

void TurnSelectedRole::turn() {
    int32_t id = nextId();
    if (id == stores::heroId()) id = nextId();
    RoleCanvas* const canvas = RoleCanvas::current();
    if (id != 0 && canvas) canvas->setSelectRole(canvas->getObject<engine::GameObject>(id));
}

} // namespace modules::scene
