// Voice clips come from other players.
#include "platform/sound/Amr.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    std::vector<uint8_t> file = {'#', '!', 'A', 'M', 'R', '\n'};
    file.insert(file.end(), data, data + size);
    platform::decodeAmr(file);
    return 0;
}
