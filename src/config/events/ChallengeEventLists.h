// The challenge window: dungeons, the ranking challenge and card dreams.
#pragma once

#include "framework/Event.h"

namespace net {
struct GameHintVo;
struct PokerBossReceVo;
struct PokerFightReceVo;
struct PokerInviteReceVo;
struct PokerStepVo;
struct RodeoLogRecVo;
struct RodeoReceiveVo;
struct StoryFbReceiveVo;
struct StoryScoreReceiveVo;
struct SweepReceiveVo;
} // namespace net

namespace config {

using framework::Event;

struct ChallengeEventLists {
    // What servers answer.
    static constexpr Event<net::StoryFbReceiveVo> CHALLENGE_STORY_COMMAND_INFO{
        "challenge_story_command_info"};
    static constexpr Event<> CHALLENGE_STORY_COMMAND_REFRESH{"challenge_story_command_refresh"};
    static constexpr Event<net::SweepReceiveVo> CHALLENGE_SWEEP_COMMAND_INFO{"challenge_sweep_command_info"};
    // 1: the awards are complete, 2: a further run is done.
    static constexpr Event<int32_t> CHALLENGE_SWEEP_COMMAND_REFRESH{"challenge_sweep_command_refresh"};
    static constexpr Event<net::StoryScoreReceiveVo> MSG_STORY_SCORE_DATA{"msg_story_score_data"};
    static constexpr Event<net::RodeoReceiveVo> CHALLENGE_RODEO_COMMAND_INFO{"challenge_rodeo_command_info"};
    static constexpr Event<net::RodeoLogRecVo> CHALLENGE_RODEO_COMMAND_LOG{"challenge_rodeo_command_log"};
    static constexpr Event<net::PokerFightReceVo> CHALLENGE_DREAM_COMMAND_FIGHT{
        "challenge_dream_command_fight"};
    static constexpr Event<net::PokerStepVo> CHALLENGE_DREAM_COMMAND_STEP{"challenge_dream_command_step"};
    static constexpr Event<net::PokerBossReceVo> CHALLENGE_DREAM_COMMAND_POKERBOSS{
        "challenge_dream_command_pokerBoss"};
    static constexpr Event<net::PokerInviteReceVo> CHALLENGE_DREAM_COMMAND_POKERINVITE{
        "challenge_dream_command_pokerInvite"};

    // What the window and its pop-ups do.
    static constexpr Event<> CHALLENGE_STORY_SCORE_SHOW{"challenge_story_score_show"};
    // 1: the preparation of a sweep, 2: a running one.
    static constexpr Event<int32_t> CHALLENGE_STORY_SWEEP_OPEN_WINDOW{"challenge_story_sweep_open_window"};
    static constexpr Event<> CHALLENGE_STORY_SWEEP_CLOSE_READY{"challenge_story_sweep_close_ready"};
    static constexpr Event<> CHALLENGE_STORY_SWEEP_CLOSE_STEP{"challenge_story_sweep_close_step"};
    static constexpr Event<> CLOSE_STORY_SWEEP_WINDOW{"close_story_sweep_window"};
    static constexpr Event<net::GameHintVo> CHALLENGE_RODEO_ATTACK_RESULT{"challenge_rodeo_arrack_result"};
    // The opponent's id; 0: the one in view.
    static constexpr Event<int32_t> SEARCH_TARGET_ID{"search_target_id"};
    static constexpr Event<> CLOSE_CHALLENGE_WINDOW{"close_challenge_window"};
    // Tab; page; cell; mode.
    static constexpr Event<int32_t, int32_t, int32_t, int32_t> OPEN_PAGE_TO_INDEX{"open_page_to_index"};
    static constexpr Event<> CHALLENGE_STORYFB_CHANGE{"challenge_storyfb_change"};
};

} // namespace config
