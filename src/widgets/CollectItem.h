// A check box with a caption.
//
//     music_ = add<CollectItem>("开启音乐", SetupData::isBgSound);
//     music_->toggled.on(this, &Page::setMusic);   // takes the new state, or nothing
#pragma once

#include "platform/core/Signal.h"
#include "widgets/CheckBoxes.h"
#include "widgets/Texts.h"

namespace widgets {

struct CollectStyle {
    uint32_t colour = colours::white;
    uint32_t size = 16;    // nominal
    bool boxFirst = false; // the box stands left of the caption
    double width = 0;      // with more room than it needs, box and caption stand at the two ends
};

class CollectItem : public ui::UiPage {
public:
    explicit CollectItem(std::string markup = "", bool ticked = false, const CollectStyle& style = {});
    void construct() override;

    // After every tap on the box, also while it is disabled and has not changed.
    platform::Signal<bool> toggled;

    void setLabel(std::string_view markup);
    bool ifSelect() const { return box_->checked(); }
    void setIfSelect(bool flag) { box_->setChecked(flag); } // tells nobody
    bool enabled() const { return box_->enabled(); }
    void setEnabled(bool flag) { box_->setEnabled(flag); }

private:
    void arrangeItems();

    CollectStyle style_;
    platform::Ref<AutoCheckBox> box_;
    platform::Ref<MarkupLabel> label_;
};

} // namespace widgets
