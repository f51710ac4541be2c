// News of the challenges and of the current dungeon, and the names of their countdowns.
#pragma once

#include "platform/core/Signal.h"

namespace stores {

struct EctypeLinkManage {
    // The record of the dungeon or timed activity in which the hero is has changed.
    inline static platform::Signal<> updateEctype;
};

struct RodeoLinkManage {
    inline static platform::Signal<> updateRedeo;    // the ladder or the hero's counters have changed
    inline static platform::Signal<> updateRedeoLog; // a battle log has arrived
};

// Names of tasks in config::TimerTaskUtil. A view that shows a countdown owns its name while it is open.
struct SysTimeType {
    // Story dungeons: the meditation's cool-down, the next entry, the score window, a sweep and its window.
    static constexpr char STORY_LEVY_TIME[] = "story_levy_time";
    static constexpr char STORY_ENTER_DELAY[] = "story_enter_delay";
    static constexpr char STORY_SCORE_CLOSEDELAY[] = "story_score_closedelay";
    static constexpr char STORY_SWEEP_TIME[] = "story_sweep_time";
    static constexpr char CLOSE_SWEEP_TIME[] = "close_sweep_time";
    // Ranking challenge: the next attack, the reward, the start of a duel.
    static constexpr char RODEO_ATTACK_TIME[] = "rodeo_attack_time";
    static constexpr char RODEO_AWARD_TIME[] = "rodeo_award_time";
    static constexpr char RODEO_COOLDOWN_TIME[] = "rodeo_cooldown_time";
    // Tournament: the start of a duel, the two reminders, the status icon.
    static constexpr char WARFARE_COOLDOWN_TIME[] = "warfare_coolDown_time";
    static constexpr char WARFARE_ENTRYHINT_TIME[] = "warfare_entryhint_time";
    static constexpr char WARFARE_QUICKSIGNIN_TIME[] = "warfare_quicksignin_time";
    static constexpr char WARFARE_STATUS_TIME[] = "warfare_status_time";
    // The quiz's reminder and its current question.
    static constexpr char QUIZ_ENTERTIP_TIME[] = "quiz_entertip_time";
    static constexpr char QUIZ_ANSWER_HASTIME[] = "quiz_answer_hasTime";
};

} // namespace stores
