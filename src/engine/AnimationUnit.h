// A part of a world object that plays the clips of sprite sheets: a body, a weapon, a mount, an effect. Its
// owner calls update() once a frame.
#pragma once

#include "engine/AnimationClip.h"
#include "engine/GameUnit.h"
#include "platform/utils/CountFrame.h"
#include "platform/utils/TimerUtils.h"

namespace engine {

struct LoaderEvent;

class AnimationUnit : public GameUnit {
public:
    using GameUnit::GameUnit;

    void play() { playing_ = true; }
    void pause() { playing_ = false; }
    void stop();  // reset() and pause()
    void reset(); // the clip begins anew
    bool playing() const { return playing_; }
    // Chooses a clip; its sheet is loaded when it is not there yet. The first frame drawn is the one after
    // `first`. While not playing, the choice waits until a sheet arrives or until the next activation.
    void activate(std::string_view action, int direction, bool reset, int first = 0);
    void update() override;

    // Calls a function whenever that frame of the current action is drawn, now, too, when it is shown.
    void addFrameScript(int index, platform::Callback<> script);
    void clearScript(std::string_view action);
    void clearAllScript() { scripts_.clear(); }

    void dispose(bool flag = false) override;

    platform::Callback<> movieComplete; // a clip with a number of passes has ended
    platform::Callback<> onUpdate;      // a frame was drawn

protected:
    // How the current clip is played.
    virtual int rate() const { return clip_ ? clip_->rate : 1; }
    virtual int loop() const { return clip_ ? clip_->loop : -1; }
    // What is shown as long as there is no sheet.
    virtual void setDefault();

    // The current action has no sheet that could be loaded.
    bool isMissing() const;
    // Takes another resource of the same type: the current action goes on when its sheet has loaded.
    void changeId(int id);
    void initilize() override;

private:
    enum class Sheet { loading, loaded, failed };
    std::string sheetUrl() const; // of the current action
    void onSheet(const std::string& url);
    void onFault(LoaderEvent& event);
    void call(std::string_view name, const platform::Callback<>& callback);

    std::map<std::string, Sheet> sheets_;                        // asked for, by address
    std::map<std::string, std::string, std::less<>> animations_; // address of each action's sheet
    std::string activeName_, curActive_;                         // the action; the clip's name
    int dir_ = 0, firstCount_ = 0;
    platform::Ref<AnimationClip> clip_;
    bool playing_ = false;
    bool startPending_ = false; // the chosen clip is to begin anew when its sheet has come
    platform::TimerUtils gameTimer_{1};
    platform::CountFrame countFrame_;
    std::map<std::string, std::map<int, platform::Callback<>>, std::less<>> scripts_;
};

} // namespace engine
