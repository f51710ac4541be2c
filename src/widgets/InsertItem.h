// One socket of a piece of equipment or of a pet card: a small box with the gem or pearl, and a line that
// tells what it gives.
#pragma once

#include "config/StaticLookups.h"
#include "widgets/BaseIcon.h"
#include "widgets/Texts.h"

namespace widgets {

class InsertItem : public BaseIcon {
public:
    InsertItem();
    void construct() override;

    // `socket` is an item type, ItemConfig::OPEN_STONE, or CLOSE_STONE or 0. Owners leave closed sockets out.
    void showData(int32_t socket);
    int32_t status() const { return status_; } // the socket shown
    void setTitle(std::string_view markup) { label_->setHtmlText(markup); }

protected:
    platform::Ref<MarkupLabel> label_;

private:
    int32_t status_ = config::ItemConfig::CLOSE_STONE;
};

} // namespace widgets
