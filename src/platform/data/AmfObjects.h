// What the readers of both AMF formats share: the memory that is left to them, and the objects that later
// parts of the data may refer to.
#pragma once

#include "platform/data/Amf3.h"

namespace platform::detail {

class AmfObjects {
public:
    explicit AmfObjects(Amf3Limits& left) : left(left) {}

    void charge(size_t bytes) {
        if (bytes > left.memory) throw DataError("data asks for too much memory");
        left.memory -= bytes;
    }

    Value referred(uint32_t index) {
        if (index >= objects_.size()) throw DataError("reference to an unknown object");
        const Entry& object = objects_[index];
        if (!object.complete) throw DataError("an object contains itself");
        charge(object.cost);
        return object.value;
    }

    // Reads an object that can be referred to from then on.
    template <class Read>
    Value remembered(Read read) {
        if (--left.depth < 0) throw DataError("data is nested too deeply");
        const size_t index = objects_.size(), before = left.memory;
        objects_.emplace_back();
        Value value = read();
        objects_[index] = {value, before - left.memory, true};
        ++left.depth;
        return value;
    }

    Amf3Limits& left;

private:
    struct Entry {
        Value value;
        size_t cost = 0;
        bool complete = false;
    };
    std::vector<Entry> objects_;
};

// As platform::readAmf3, and takes what it used off the limits.
Value readAmf3(ByteReader& in, Amf3Limits& left);

} // namespace platform::detail
