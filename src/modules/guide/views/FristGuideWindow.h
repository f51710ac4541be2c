// The picture that greets a new hero. A touch on it starts the tutorial.
#pragma once

#include "widgets/View.h"

namespace modules::guide {

class FristGuideWindow final : public IUiWindow {
public:
    static constexpr std::string_view NAME = "FristGuideWindow";
    using Manager = NormalWindowManager;

    void construct() override;
};

} // namespace modules::guide
