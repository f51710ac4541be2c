/*
 * Splits an option's value at commas and asterisks. An empty value, or a separator at the end,
 * still yields an empty part to read.
 */
#include "world/Feature.h"

namespace world {

Params numbersOf(const Word& value) {
    Params numbers;
    for (size_t begin = 0; begin <= value.text.size();) {
        const size_t end = std::min(value.text.find_first_of(",*", begin), value.text.size());
        Word part = value;
        part.text = value.text.substr(begin, end - begin);
        numbers.push_back(int32_t(part.number()));
        begin = end + 1;
    }
    return numbers;
}

} // namespace world
