// One step of the updater.
#pragma once

#include "platform/core/Callback.h"

#include <string_view>

namespace modules::update {

class BaseUpdate : public platform::Object {
public:
    virtual void start() = 0;
    platform::Callback<> onComplete;
};

// End the program with a message.
void fatal(std::string_view text);
void storageFull();

} // namespace modules::update
