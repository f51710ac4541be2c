// Gives memory that is free inside the program back to the device, after large pictures were let go.
#pragma once

namespace platform {

struct GC {
    GC() = delete;
    static void froce(int passes = 1);
};

} // namespace platform
