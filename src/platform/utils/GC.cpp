#include "platform/utils/GC.h"

#include "platform/core/Clock.h"
#include "platform/io/Workers.h"

#if __has_include(<malloc.h>)
#include <malloc.h>
#endif

namespace platform {

namespace {

// What a closed window has freed usually goes to the next one, and fetching it back from the device is slow.
constexpr int64_t quietTime = 10'000;

bool trimHeap() {
#ifdef __GLIBC__
    return malloc_trim(0) != 0;
#elif defined(M_PURGE)
    return mallopt(M_PURGE, 0) != 0;
#else
    return false;
#endif
}

} // namespace

// One pass does all that there is to do: objects are freed as soon as nobody holds them. It takes several
// milliseconds, so it runs in the background, once no further request has come for a while.
void GC::froce(int /*passes*/) {
    static Clock::Timer timer = 0;
    clock().cancel(timer);
    timer = clock().after(quietTime, nullptr, [] { inBackground(nullptr, trimHeap, [](bool) {}); });
}

} // namespace platform
