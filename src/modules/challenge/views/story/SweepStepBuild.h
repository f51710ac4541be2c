// The page of a running sweep, and the two panels that it has in common with the page that orders one.
#pragma once

#include "modules/chat/ChatPane.h"
#include "widgets/TextAreas.h"
#include "widgets/Ticker.h"
#include "widgets/View.h"

namespace modules::challenge {

class SweepPage : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

protected:
    // Adds a title above a framed text that scrolls, and returns the text.
    Ref<UiVScrollTextArea> addField(std::string title, const Area& area);
    // The same for so many short lines, cut off the top of the left panel.
    Ref<MarkupLabel> addField(std::string title, int32_t lines);

    double gap_ = 0;
    Area left_, right_; // what is still free in the panels

private:
    Area addFrame(std::string title, Area area);
};

// Asks the server for each run whose time has passed, and shows its award.
class SweepStepBuild final : public SweepPage {
public:
    using SweepPage::SweepPage;
    void construct() override;
    void dispose(bool flag = false) override;

    void showChat(const stores::ChatOutputVo& line) { chat_->append(line); }

private:
    void updateStoryFbStatic();
    void tick();
    void updateSweep(int32_t kind);
    void revealOne();
    void showRuns();
    void showTotals();
    void closeIfDone();
    void accelerate();
    void stop();

    Ref<MarkupLabel> time_, runs_, total_;
    Ref<UiVScrollTextArea> foes_;
    Ref<ScrollList> list_;
    Ref<chat::ChatPane> chat_;
    Ref<Ticker> closeTicker_;
    platform::Clock::Timer revealTimer_ = 0;

    uint32_t endTime_ = 0;    // that the countdown was started from
    int32_t lastSeconds_ = 0; // left at the last tick
    uint32_t asked_ = 0;      // runs that are done or have been asked for
    bool allShown_ = false, closing_ = false;
};

} // namespace modules::challenge
