// The side panel of special scenes, which slides out of the screen's left edge and back at a tap on its tab.
//
//     panel->setTitle("战况");
//     panel->render(kind<ScoreRender, CatapultRender>());
#pragma once

#include "ui/UiUtils.h"
#include "widgets/Background.h"
#include "widgets/BadgeButtons.h"

namespace widgets {

// The base of a panel's content. It raises CHANGE when it has grown or shrunk.
class CatapultRender : public ui::UiPage {
public:
    void construct() override;

protected:
    // Gives the content a least size, for margins or for texts that come later.
    void setExtent(double width, double height);
};

class CatapultPage : public ui::UiPage {
public:
    void construct() override;
    double getWidth() const override { return titleButton_->width(); } // also while it is slid out

    void setTitle(std::string_view markup) { title_->setHtmlText(markup); }
    // Makes the content, unless there is one already.
    void render(const ui::Kind<CatapultRender>& kind);

    bool isShowabled() const { return shown_; } // changes when a slide starts
    void show() { slide(true); }
    void hide() { slide(false); }

protected:
    virtual void onClickTitleHandler() {}
    virtual void onCatapultHandler() { slide(!shown_); }
    virtual void doLayout();

    platform::Ref<CatapultRender> content_;

private:
    void slide(bool shown);

    bool shown_ = true;
    platform::Ref<ui::UiPage> slider_; // everything but the tab
    platform::Ref<Background> background_;
    platform::Ref<TaskDetailBtn> titleButton_;
    platform::Ref<ui::UiLabel> title_;
    platform::Ref<ui::UiSwitchButton> toggle_;
};

} // namespace widgets
