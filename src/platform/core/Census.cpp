#include "platform/core/Census.h"

#include "platform/core/Object.h"

#include <boost/core/demangle.hpp>

#include <atomic>
#include <mutex>
#include <typeindex>

namespace platform {

namespace {

std::atomic<Census*> running = nullptr;
std::mutex mutex; // loaders make objects on their own threads

} // namespace

Census::Census() {
    running = this;
}

Census::~Census() {
    const std::lock_guard lock(mutex);
    running = nullptr;
}

void Census::enter(const Object* object) {
    if (!running) return;
    const std::lock_guard lock(mutex);
    if (Census* const census = running) census->alive_.insert(object);
}

void Census::leave(const Object* object) {
    if (!running) return;
    const std::lock_guard lock(mutex);
    if (Census* const census = running) census->alive_.erase(object);
}

Census::Counts Census::count() const {
    const std::lock_guard lock(mutex);
    std::map<std::type_index, int> byType;
    for (const Object* object : alive_) ++byType[typeid(*object)];
    Counts counts;
    for (const auto& [type, number] : byType) counts[boost::core::demangle(type.name())] += number;
    return counts;
}

} // namespace platform
