// The exit button with a countdown that the main screen shows in dungeons and other timed places. Features
// derive their own panels from it, and enter them in mainUi/MainUiPanels.cpp.
#pragma once

#include "config/FeatureRecords.h"
#include "ui/UiPage.h"
#include "widgets/ExitButton.h"

namespace modules::map {

// Counts seconds down on the game's one-second tick. Every instance has a task of its own.
class Countdown : public ui::UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

    // Starts counting down from now.
    virtual void updateTime(int32_t seconds);
    int32_t time() const { return timeVo_->time; }

protected:
    virtual void showTime(int32_t seconds) = 0;

private:
    std::string taskName() const;

    platform::Ref<config::TimeVo> timeVo_ = platform::make<config::TimeVo>();
};

// A variant may restyle exitBtn_ after the base's construct(), and override the protected functions.
class EctypeInfo : public Countdown {
public:
    static constexpr int32_t LEAVE_DUNGEON = 1999; // the script that serves most dungeons

    // `exitScript`: the server script that takes the hero out; 0 for none.
    explicit EctypeInfo(int32_t exitScript = 0) : exitScript_(exitScript) {}
    void construct() override;

    // Asks whether the player wants to leave.
    void quit();
    void updateTime(int32_t seconds) override;

protected:
    // A tap on the button.
    virtual void onExitHandler() { quit(); }
    // The player has confirmed that he wants to leave.
    virtual void confirmExit();
    // A dungeon record has arrived. The base takes the current map's remaining time.
    virtual void updateEctype();
    void showTime(int32_t seconds) override;

    platform::Ref<widgets::ExitButton> exitBtn_;

private:
    int32_t exitScript_;
    bool awaitsLastSecond_ = false;
};

} // namespace modules::map
