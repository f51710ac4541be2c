#include "stores/MentorPools.h"

#include "stores/CustomPools.h"

namespace stores {

MentorPools& CustomPools::mentorPools() {
    return theStore<MentorPools>();
}

} // namespace stores
