// Searching the market: by an item's name, with suggestions while it is typed, or by a hot search.
#pragma once

#include "widgets/View.h"

namespace modules::consign {

class SearchPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void selectItemName(const std::string& name) { field_->setText(name); }

private:
    void addField(const Area& part);
    void addSuggestions(const Area& part);
    void addHotSearches(Area part);

    Ref<UiInput> field_;
    Ref<PagedGrid> suggestions_;
    std::vector<int32_t> suggested_;
};

} // namespace modules::consign
