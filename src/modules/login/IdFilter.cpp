/*
 * Fetches the filter list from the gateway on the first call, keeps it, and passes it to the
 * device on that and later calls.
 */
#include "modules/login/IdFilter.h"

#include "modules/device/AndroidAneManager.h"
#include "modules/login/LoginNetLogic.h"

namespace modules::login {

IdFilter& IdFilter::getInstance() {
    static IdFilter filter([](Answer result, Answer failure) {
        LoginNetLogic::getInstance().getIDFilter(std::move(result), std::move(failure));
    });
    return filter;
}

void IdFilter::testIdFilter() {
    if (filters_) return handOver();
    // Marks the request as running and tells whether it already was, so calls during the wait
    // start no second one.
    if (std::exchange(loading_, true)) return;
    // An answer that is no list leaves the request as it is: there will be none.
    requestList_({nullptr,
                  [this](const platform::Value& reply) {
                      if (!reply.isList()) return;
                      filters_ = reply.list();
                      handOver();
                  }},
                 {nullptr, [this](const platform::Value&) { loading_ = false; }});
}

void IdFilter::handOver() const {
    // An empty list still counts as received: nothing is asked again, and the device is not
    // called.
    if (!filters_->empty()) device::AndroidAneManager::getInstance().idFilter(*filters_);
}

} // namespace modules::login
