// The page of the territories: who holds which altar, and the way to it.
#pragma once

#include "widgets/Sections.h"

namespace modules::guild {

class UnityLandgrave final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;

    Ref<ScrollList> list_;
    Ref<MarkupLabel> opening_, count_;
};

} // namespace modules::guild
