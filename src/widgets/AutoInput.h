// A box in which a number of up to three digits is typed. It raises CHANGE after every edit.
#pragma once

#include "ui/UiPage.h"
#include "ui/UiText.h"

namespace widgets {

class AutoInput final : public ui::UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    const std::string& text() const { return field_->text(); }
    void setText(std::string_view text) { field_->setText(text); }
    void setInput(bool visible) { field_->setVisible(visible); } // the background stays

private:
    platform::Ref<ui::UiInput> field_;
};

} // namespace widgets
