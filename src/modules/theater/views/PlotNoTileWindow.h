// One line of a cut-scene beside its speaker's portrait. A tap completes the line; the next one closes it.
#pragma once

#include "config/StaticRecords.h"
#include "modules/theater/views/TypedText.h"

namespace modules::theater {

class PlotNoTileWindow final : public NoTileWindow {
public:
    static constexpr std::string_view NAME = "PlotNoTileWindow";

    // The hero's portrait stands on the left, anybody else's on the right.
    PlotNoTileWindow(config::ScriptVo& record, bool heroSpeaks);
    void construct() override;

private:
    Ref<config::ScriptVo> record_;
    bool heroSpeaks_;
    Ref<TypedText> line_;
};

} // namespace modules::theater
