// The guild's depot: every member may put items in, and the leader shares them out.
#pragma once

#include "modules/guild/views/BuildPage.h"
#include "widgets/ItemIcon.h"

namespace modules::guild {

class DepotPage : public BuildPage {
public:
    using BuildPage::BuildPage;
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void addMembers(const Area& column);
    void addStock(Area column);
    void refresh() override;

    void doGiveList(int32_t type);
    void undoGiveList(int32_t type);
    void addToStock(int32_t bagItemId);
    void setBagOpen(bool open);

    Ref<UiPage> members_, bag_; // the bag takes the members' place while it is open
    Ref<PagedGrid> stock_;
    std::vector<Ref<ItemIcon>> slots_;
    Ref<MarkupLabel> count_;
};

} // namespace modules::guild
