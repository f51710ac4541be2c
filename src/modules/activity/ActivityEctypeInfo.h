// The main screen's exit button and countdown on the map of a timed activity.
#pragma once

#include "modules/map/EctypeInfo.h"

namespace modules::activity {

class ActivityEctypeInfo : public map::EctypeInfo {
public:
    // Whether the current map shows this panel.
    static bool fits();
    void construct() override;

protected:
    void confirmExit() override;
    void updateEctype() override {} // only the activity's own time counts
};

} // namespace modules::activity
