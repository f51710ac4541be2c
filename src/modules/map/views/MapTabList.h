// The NPCs, monsters and gates of a map, under three tabs of which one is unfolded.
#pragma once

#include "config/StaticLookups.h"
#include "widgets/View.h"

namespace modules::map {

class MapTabList final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    static double usualWidth();
    void setData(config::ItemConfig::Region region);

private:
    void select(size_t tab);

    config::ItemConfig::Region region_;
    std::vector<Ref<UiTabButton>> tabs_;
    size_t selected_ = 0;
    Ref<ScrollList> list_;
};

} // namespace modules::map
