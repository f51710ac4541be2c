// Every widget of the interface on one page for each kind, to be looked at and touched. The line at the
// bottom tells what the last touch did.
#pragma once

#include "framework/Observer.h"

namespace app {

class Sampler final : public framework::Observer {
public:
    Sampler() : Observer("Sampler") {}
    void construct() override;
};

} // namespace app
