#include "platform/core/Object.h"

#include "platform/core/Census.h"

namespace platform {

Object::Object() {
    Census::enter(this);
}

Object::~Object() {
    Census::leave(this);
    if (weak_ && --weak_->holders == 0) delete weak_;
}

} // namespace platform
