// The portrait panel that shows a role's level, life and mana. It only draws: its owner feeds it the values.
#pragma once

#include "ui/UiText.h"
#include "widgets/ProgressBars.h"

namespace widgets {

class PlayerInfo : public ui::UiPage {
public:
    explicit PlayerInfo(platform::Ref<platform::Bitmap> background, double levelSize = 24);
    void construct() override;

    // Mirrors the background in its place, for a panel on the right side of the screen.
    void bgReverse();
    void moveBg(double x, double y) { background_->moveTo(x, y); }
    void setGrey(bool flag); // of the background only
    int32_t getViewWidth() const { return platform::toInt(background_->width()); }
    int32_t getViewHeight() const { return platform::toInt(background_->height()); }

    // Bar 1 is life, bar 2 mana. A bar exists once it has been given a size; until then it ignores the rest.
    void setBar1Size(double width, double height);
    void setBar2Size(double width, double height);
    void setBar1Progress(double fraction);
    void setBar2Progress(double fraction);

    void setLevel(uint32_t level) { level_->setText(std::to_string(level)); }
    // The level is centred in this label's width. Owners set its size and colour here.
    ui::UiLabel& levelLabel() { return *level_; }

    // Offsets from the background's present position.
    void moveLevel(double dx, double dy) { movePart(level_.get(), dx, dy); }
    void moveBar1(double dx, double dy) { movePart(bar1_.get(), dx, dy); }
    void moveBar2(double dx, double dy) { movePart(bar2_.get(), dx, dy); }

protected:
    platform::Ref<platform::Picture> background_;
    platform::Ref<ui::UiLabel> level_;
    platform::Ref<ui::UiProgressBar> bar1_, bar2_;

private:
    void movePart(platform::DisplayObject* part, double dx, double dy);
};

} // namespace widgets
