// The guild's first tab: its record, its notice and its four buildings, whose pages open in its place.
#pragma once

#include "modules/guild/views/BuildPage.h"

namespace modules::guild {

class UnityInfo : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void addRecord(Area& column);
    void addBuildings(Area column);
    void refresh() override;
    void enter(Building building);
    void showPart(Ref<BuildPage> part);

    Ref<UiPage> overview_;
    Ref<BuildPage> part_;
    Ref<UiLabel> name_;
    std::vector<Ref<UiLabel>> values_;
};

} // namespace modules::guild
