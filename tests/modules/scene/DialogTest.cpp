/*
 * Feeds pieces of an NPC's talk into the shared PipeDataProxy and checks what the finished dialog
 * becomes. Texts and options pile up until the SHOW piece arrives. Then either the event that
 * opens the panel is raised, or an option is answered to the server at once.
 */
#include "config/events/NpcChatEvents.h"
#include "modules/ItemTest.h"
#include "modules/scene/PipeDataProxy.h"

namespace modules::scene {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Piece = net::NpcChatReceiveVo;

struct DialogTest : FeatureTest {
    PipeDataProxy& dialog = PipeDataProxy::getInstance();
    platform::Ref<EventLog> events =
        platform::make<EventLog>(std::vector<std::string_view>{config::NpcChatEvents::OPEN_NPCCHAT_PANEL});

    DialogTest() { app->addObserver(events); }

    void add(int32_t action, const std::string& text = "", int32_t param = 0) {
        const auto piece = platform::make<Piece>();
        piece->action = action;
        piece->text = text;
        piece->param1 = param;
        dialog.addPiece(*piece);
    }

    // The options get the parameters 1, 2, 3 …
    void showWith(const std::vector<std::string>& labels) {
        int32_t param = 0;
        for (const std::string& label : labels) add(Piece::MSGDIALOG_LINK, label, ++param);
        add(Piece::MSGDIALOG_SHOW);
    }
};

TEST_F(DialogTest, JoinsTextsAndListsTaskOptionsFirst) {
    add(Piece::MSGDIALOG_TEXT, "一|");
    add(Piece::MSGDIALOG_TEXT, "二");
    // The empty label uses up parameter 4 but gives no option, so "交" has 5 and the last label 6.
    // A complete number in brackets is cut off; "闲[" has none and stays whole, while "]x[3" loses
    // just its leading bracket.
    showWith({"[6]店", "[24]接", "闲[", "", "[9992]交", "]x[3"});
    EXPECT_THAT(events->take(), ElementsAre("open_npcchat_panel"));
    EXPECT_EQ(dialog.desText, "一\n二");
    std::vector<std::tuple<std::string, int32_t, uint32_t>> options;
    for (const NpcChatItemVo& option : dialog.linkArr)
        options.emplace_back(option.des, option.param, option.textColor);
    const decltype(options) expected = {
        {"交", 5, 0}, {"接", 2, 0x00ff00}, {"店", 1, 0xffffff}, {"闲[", 3, 0}, {"x[3", 6, 0xffffff}};
    EXPECT_EQ(options, expected);
}

TEST_F(DialogTest, TakesALoneTaskOptionUnasked) {
    // The third option is taken without opening the panel, and its parameter 3 goes back with the
    // answer.
    showWith({"[16]店", "[13]未完", "[14]接"});
    EXPECT_THAT(events->take(), IsEmpty());
    EXPECT_EQ(lastSent<net::NpcChatSendVo>().action, 201);
    EXPECT_EQ(lastSent<net::NpcChatSendVo>().param1, 3);
}

} // namespace
} // namespace modules::scene
