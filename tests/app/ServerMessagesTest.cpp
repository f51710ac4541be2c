// Each feature binds its own share of the server's messages. These tests see that none is left unheard.

#include "GameTest.h"
#include "config/Common.h"
#include "framework/Application.h"
#include "net/Handlers.h"
#include "platform/core/Log.h"

namespace {

// clang-format off
constexpr std::string_view commandEvents[] = {
    "msg_player_small_action", "oprate_item_ADD", "oprate_item_do", "oprate_item_equip", "msg_chat_info",
    "msg_chat_info_self", "msg_equip_details", "game_hint", "data_save", "msg_members_info",
    "msg_team_action", "msg_npc_shop_items", "msg_equip_build", "msg_social_friend_list",
    "team_scene_change", "msg_sync_skillinfo", "msg_skill_action", "msg_horo_scope", "msg_pet_detail",
    "msg_pet_edu", "msg_pet_att", "msg_mriage_info", "role_drop_equip", "PLAYER_ENTERMAP_COMMAND",
    "msg_mriage_refresh", "store_limit_info", "consign_data_receive", "mail_list_receive",
    "mail_info_action", "challenge_story_command_info", "challenge_story_command_refresh",
    "challenge_sweep_command_info", "challenge_sweep_command_refresh", "challenge_rodeo_command_info",
    "challenge_rodeo_command_log", "receive_info", "msg_npc_chat", "lua_notice_command", "puzzle_action",
    "puzzle_log", "war_command_rank", "buff_command", "world_boss_detail", "world_boss_update_time",
    "msg_rename", "relife_dead_command", "update_guide", "checkLevelUnlock", "online_award", "sys_awrad",
    "new_card_award", "new_card", "player_details_command", "animal_details_command",
    "msg_story_score_data", "actionReceive", "simple_fb_msg", "unityMeritCommand", "msg_unity_land",
    "msg_store_data", "msg_store_level_change", "msg_depot_stock", "msg_depot_member", "msg_rechaward_rece",
    "unity_help_command", "roomListReceive", "msg_city_war_receive", "msg_rank_activity",
    "msg_rank_activity_detail", "msg_renameInfo_command", "msg_roleextend_command",
    "msg_marryopert_command", "msg_marryinfo_command", "challenge_dream_command_fight", "msg_pet_card_list",
    "msg_pet_card_operate", "challenge_dream_command_step", "challenge_dream_command_pokerBoss",
    "challenge_dream_command_pokerInvite", "msg_mentorship", "msg_mentorlist", "msg_operateresult",
    "mentor_giveexp_display", "cheats_slot_rece", "cheats_info_rece", "cheats_operate_rece",
    "msg_cooldown_receive", "warfare_info_command", "msg_group_rece", "msg_rank_rece", "team_pos_map_info",
    "msg_rece_question", "msg_rece_rank", "msg_rece_main", "MSG_UNITY_LEAGUE_SIGNINFO_COMMAND",
    "MSG_UNITY_LEAGUE_PROCESS_COMMAND", "msg_postbar_key", "msg_postbar_userinfo", "msg_sectionlist",
    "msg_postlist", "msg_replylist", "msg_tipslit", "msg_sendmsgresult", "msg_rechresult",
    "msg_unity_activity_info", "msg_flyRole_command", "msg_flyLun_command", "msg_kaplainfo_command",
    "msg_kaplainvite_command",
};
// clang-format on

struct ServerMessagesTest : app::GameTest {
    // The commands are in place when the login page shows, before a connection is opened.
    void SetUp() override { ASSERT_TRUE(play("wait for loginButton within 1min")); }

    // The application refuses a second command for an event.
    static bool hasCommand(std::string_view event) {
        // Finds out by trying: it offers an empty command and takes a logged line as the refusal.
        // Any line logged during the call counts, whatever it says.
        bool refused = false;
        // The former sink is kept, since the new one refers to a local variable and must not
        // outlive this call.
        const auto sink = platform::setLogSink([&](platform::LogLevel, std::string_view) { refused = true; });
        // Where no command was bound, this empty one now is. The question therefore changes the
        // answer: asked twice in the same game about a free event, it says false and then true.
        // Ask once for each event.
        config::Common::app->addCommand(
            event, +[] {});
        // Put back before anything else can log, so that later lines reach their usual place.
        platform::setLogSink(sink);
        return refused;
    }

    // Takes the codes by value and strikes out those that have a listener. What is left, in the
    // order given, are the codes that nobody hears; with listeners for 8 and 103 only, {8, 101,
    // 103} becomes {101}. It is a template so that one check serves each of the handler tables
    // below.
    template <class Handlers>
    static std::vector<int32_t> unheard(Handlers& handlers, std::vector<int32_t> codes) {
        std::erase_if(codes, [&](int32_t code) { return handlers[code].hasListeners(); });
        return codes;
    }
};

// The fixture has waited for the login page, so the features have had their chance to bind. Each
// event is checked on its own and named on failure, so one gap does not hide the next. A new
// command belongs in the list above, or its loss would go unnoticed here.
TEST_F(ServerMessagesTest, EveryMessageHasItsCommand) {
    for (const std::string_view event : commandEvents) EXPECT_TRUE(hasCommand(event)) << event;
    // A command would keep this event from its observers.
    EXPECT_FALSE(hasCommand("msg_cd_receive"));
}

// NetActionsTest has the codes that the dispatchers handle themselves.
TEST_F(ServerMessagesTest, EveryCodeThatIsLeftToAFeatureHasAListener) {
    // Comparing with an empty list, rather than asking whether the result is empty, makes a
    // failure print the very codes that lack a listener. It needs a name because a bare pair of
    // braces cannot be an argument of EXPECT_EQ.
    const std::vector<int32_t> none;
    EXPECT_EQ(unheard(net::SmallActions::handlers,
                      {1,    3,    8,    17,   20,   25,   26,   28,   30,   34,   36,   38,
                       42,   44,   71,   75,   78,   80,   82,   89,   91,   632,  1002, 1003,
                       1004, 1005, 1006, 1008, 1010, 1014, 1017, 1020, 1021, 1022, 1023, 1025,
                       1029, 1031, 1033, 1034, 1036, 1037, 1038, 1039, 1043, 2001, 3000, 4789}),
              none);
    // These codes are looked up in a second table of the same class, so a listener in the first
    // does not count for them.
    EXPECT_EQ(unheard(net::SmallActions::scripts, {1077, 1155, 1310}), none);
    EXPECT_EQ(unheard(net::SyncInfo::handlers,
                      {9999, 10001, 10008, 11010, 11011, 11039, 12001, 12002, 12003, 12581}),
              none);
    EXPECT_EQ(unheard(net::GameHints::handlers, {5000, 5003, 5005}), none);
    // Numbers are only unique within a table: 8, 1008, 1017 and 1021 stand here and among the
    // small actions too, and each needs a listener in both.
    EXPECT_EQ(
        unheard(net::Attributes::handlers, {8,   101, 103,  104,  107,  108,  112,  113,  115,  116, 177,
                                            236, 402, 1008, 1009, 1015, 1016, 1017, 1018, 1019, 1021}),
        none);
}

} // namespace
