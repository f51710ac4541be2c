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
// The installed resources cannot be used, for the reason given. The next start sets them up anew.
void resourcesDamaged(std::string_view reason);

// Whether the setting "package-key" is given. Only then can a package's origin be checked.
bool hasPackageKey();

} // namespace modules::update
