// Reads and writes the fields of any message by their names, for scripts. A path leads into lists and
// records: "items.0.type".
#pragma once

#include "net/Message.h"
#include "platform/data/Value.h"

#include <optional>

namespace world {

// The id that a constant of net::Protocol or net::PostBarProtocol names, and the other way round.
std::optional<uint16_t> messageId(std::string_view name);
std::string messageName(uint16_t id);

// A copy of all fields, as a record of numbers, texts, lists and records. The fields of a message's `record`
// count as its own.
platform::Value fieldsOf(net::INetMsg& message);

// The value at a path in such a copy; null when there is none. A list has the member "size".
platform::Value valueAt(const platform::Value& fields, std::string_view path);

// Sets a field, and lengthens the lists on the way. Throws a script::Failure for a path that the message does
// not have, or a text in place of a number.
void setField(net::INetMsg& message, std::string_view path, const platform::Value& value);

} // namespace world
