// The few rules of mentorship that the client checks itself. The server judges all others.
#pragma once

#include <cstdint>

namespace modules::social {

// The values of net::MentorShipVo::statu.
struct MentorStatus {
    enum : int32_t { APPLIED = 1, INVITED, ACTIVE, EXPELLED, LEFT, GRADUATED };
};

namespace MentorLogic {

// Whether the hero is the disciple of an active bond. The bonds are known while their page is open.
bool hasMaster();
// Whether the hero may report his growth today. A refusal shows its reason.
bool canReport();

} // namespace MentorLogic

} // namespace modules::social
