// The challenge window: dungeons, the ranking challenge and card dreams.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct ChallengeEventLists {
    // What servers answer.
    static constexpr std::string_view CHALLENGE_STORY_COMMAND_INFO =
        "challenge_story_command_info"; // StoryFbReceiveVo
    static constexpr std::string_view CHALLENGE_STORY_COMMAND_REFRESH =
        "challenge_story_command_refresh"; // null
    static constexpr std::string_view CHALLENGE_SWEEP_COMMAND_INFO =
        "challenge_sweep_command_info"; // SweepReceiveVo
    // 1: the awards are complete, 2: a further run is done.
    static constexpr std::string_view CHALLENGE_SWEEP_COMMAND_REFRESH = "challenge_sweep_command_refresh";
    static constexpr std::string_view MSG_STORY_SCORE_DATA = "msg_story_score_data"; // StoryScoreReceiveVo
    static constexpr std::string_view CHALLENGE_RODEO_COMMAND_INFO =
        "challenge_rodeo_command_info"; // RodeoReceiveVo
    static constexpr std::string_view CHALLENGE_RODEO_COMMAND_LOG =
        "challenge_rodeo_command_log"; // RodeoLogRecVo
    static constexpr std::string_view CHALLENGE_DREAM_COMMAND_FIGHT =
        "challenge_dream_command_fight"; // PokerFightReceVo
    static constexpr std::string_view CHALLENGE_DREAM_COMMAND_STEP =
        "challenge_dream_command_step"; // PokerStepVo
    static constexpr std::string_view CHALLENGE_DREAM_COMMAND_POKERBOSS =
        "challenge_dream_command_pokerBoss"; // PokerBossReceVo
    static constexpr std::string_view CHALLENGE_DREAM_COMMAND_POKERINVITE =
        "challenge_dream_command_pokerInvite"; // PokerInviteReceVo

    // What the window and its pop-ups do.
    static constexpr std::string_view CHALLENGE_STORY_SCORE_SHOW = "challenge_story_score_show";
    // 1: the preparation of a sweep, 2: a running one.
    static constexpr std::string_view CHALLENGE_STORY_SWEEP_OPEN_WINDOW = "challenge_story_sweep_open_window";
    static constexpr std::string_view CHALLENGE_STORY_SWEEP_CLOSE_READY = "challenge_story_sweep_close_ready";
    static constexpr std::string_view CHALLENGE_STORY_SWEEP_CLOSE_STEP = "challenge_story_sweep_close_step";
    static constexpr std::string_view CLOSE_STORY_SWEEP_WINDOW = "close_story_sweep_window";
    static constexpr std::string_view CHALLENGE_RODEO_ATTACK_RESULT =
        "challenge_rodeo_arrack_result"; // GameHintVo
    // The opponent's id, or nothing for the one in view.
    static constexpr std::string_view SEARCH_TARGET_ID = "search_target_id";
    static constexpr std::string_view CLOSE_CHALLENGE_WINDOW = "close_challenge_window";
    // The tab, and optionally page, cell and mode.
    static constexpr std::string_view OPEN_PAGE_TO_INDEX = "open_page_to_index";
    static constexpr std::string_view CHALLENGE_STORYFB_CHANGE = "challenge_storyfb_change";
};

} // namespace config
