// Measures work on a machine that others use, too.
#pragma once

#include <ctime>

// Milliseconds that this thread has worked.
inline double worked() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}
