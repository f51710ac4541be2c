#include "platform/utils/GC.h"

#if __has_include(<malloc.h>)
#include <malloc.h>
#endif

namespace platform {

// One pass does all that there is to do: objects are freed as soon as nobody holds them.
void GC::froce(int /*passes*/) {
#ifdef __GLIBC__
    malloc_trim(0);
#elif defined(M_PURGE)
    mallopt(M_PURGE, 0);
#endif
}

} // namespace platform
