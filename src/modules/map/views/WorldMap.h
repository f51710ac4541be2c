// The picture of the world, with a button for each region.
#pragma once

#include "widgets/View.h"

namespace modules::map {

class WorldMap final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void show(const Ref<platform::Bitmap>& bitmap);
    void offerRegion(int32_t mapId);

    LoadedPicture source_;
};

} // namespace modules::map
