// The box of activity icons that drops from the main screen's award button. An icon is one row in the table
// of ActivityZone.cpp, and a name in ActivityData::Icon.
#pragma once

#include "widgets/SuspendedBox.h"

namespace modules::mainUi {

class ActivityZone final : public widgets::SuspendedBox {
public:
    using SuspendedBox::SuspendedBox;
    void construct() override;
    // Hangs the box below the request's widget, with the right edges in line.
    void layoutContent() override;

private:
    platform::Ref<platform::DisplayObject> arrow_;
};

} // namespace modules::mainUi
