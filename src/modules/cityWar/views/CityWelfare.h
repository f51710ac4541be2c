// What the guild that holds the city may do: its four tasks, and the dungeon in the palace.
#pragma once

#include "widgets/View.h"

namespace modules::cityWar {

struct CityTask final : UiPage {
    using UiPage::UiPage;
    void construct() override;
};

class CityFbPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;

    Ref<UiButton> button_;
};

} // namespace modules::cityWar
