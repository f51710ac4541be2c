/*
 * Hints and the banner are checked by what stands in the MASK layer at chosen moments. Hints come
 * in directly through HintView or through HintLogic, which also keeps them as chat lines, while
 * the banner is raised by an event on the app. The layer and the chat store are shared between
 * tests, so the fixture lets old lines fade first and disposes the store at the end.
 */
#include "widgets/HintView.h"

#include "WidgetsTest.h"
#include "config/events/HintEventList.h"
#include "net/messages/ChatMessages.h"
#include "platform/text/TextField.h"
#include "stores/ChatCommonData.h"
#include "widgets/Neighbours.h"

namespace widgets {

struct HintViewTest : WidgetsTest {
    Container* mask = Layers::get(Layers::MASK);
    stores::ChatCommonData& chat = stores::ChatCommonData::getInstance();

    HintViewTest() {
        wait(3000); // what an earlier test has shown fades
        addHintController(*app);
    }
    ~HintViewTest() override { chat.dispose(); }

    std::vector<std::string> shown() {
        std::vector<std::string> texts;
        for (const auto& line : mask->children()) {
            // The text is the last child of a line; the cast by reference throws std::bad_cast if
            // anything but a text field lies there.
            const auto& label = *static_cast<Container&>(*line).children().back();
            texts.push_back(dynamic_cast<const platform::TextField&>(label).text());
        }
        return texts;
    }
};

TEST_F(HintViewTest, ThreeLinesAtATimeAndTheFewerSecondsTheMoreWait) {
    for (int i = 1; i <= 10; ++i) HintView::hint(std::to_string(i));
    EXPECT_THAT(shown(), testing::ElementsAre("1", "2", "3"));
    EXPECT_GT(mask->getChildAt(1)->y(), mask->getChildAt(0)->y());
    wait(1990);
    EXPECT_EQ(shown().size(), 3u);
    wait(310); // they have faded
    EXPECT_THAT(shown(), testing::ElementsAre("4", "5", "6"));
    wait(330); // with six behind it the fourth is up for 334 ms
    EXPECT_EQ(shown()[0], "4");
    wait(300);
    EXPECT_THAT(shown(), testing::ElementsAre("5", "6", "7"));
    // At this moment 5, 6 and 7 are up and 8, 9 and 10 still wait; dispose() must get rid of both
    // groups.
    HintView::dispose();
    wait(5000);
    EXPECT_THAT(shown(), testing::IsEmpty());
}

TEST_F(HintViewTest, ALongLineIsWrapped) {
    std::string text;
    for (int i = 0; i < 60; ++i) text += "长";
    HintView::hint(text);
    HintView::hint("next");
    const auto &first = *mask->getChildAt(0), &next = *mask->getChildAt(1);
    EXPECT_GE(first.x(), 0);
    EXPECT_LE(first.x() + first.width(), 960);
    EXPECT_GE(next.y(), first.y() + first.height());
}

TEST_F(HintViewTest, LinesStandAboveAnNpcsWords) {
    static constexpr double top = 400;
    Neighbours::dialogTop = [] { return std::optional(top); };
    for (int i = 0; i < 3; ++i) HintView::hint("经验：+8");
    const auto& last = *mask->getChildAt(2);
    EXPECT_LE(last.y() + last.height(), top);
    // Neighbours::dialogTop is static and must be reset; the lines that are up then move down
    // again without a new hint.
    Neighbours::dialogTop = nullptr;
    wait(200);
    EXPECT_GT(last.y(), top);
}

TEST_F(HintViewTest, WhatIsNotShownIsStillKept) {
    for (int i = 0; i < 40; ++i) HintLogic::showHint("x" + std::to_string(i), HintLogic::HINT_COLOR_RED);
    const auto* lines = chat.getChatVoByChannel(net::ChannelType::TXTATR_HINT);
    ASSERT_TRUE(lines);
    EXPECT_EQ(lines->size(), 40u);
    EXPECT_EQ(lines->back()->value, "<font color='#ffff00'><font color='#FF0000'>x39</font></font>");
    std::vector<std::string> seen;
    // Lines come and go, so the loop samples every 50 ms for 15 seconds and collects each distinct
    // text once. Of the 40 hints six never appear, yet the chat has them.
    for (int i = 0; i < 300; ++i) {
        for (const auto& text : shown())
            if (std::ranges::count(seen, text) == 0) seen.push_back(text);
        wait(50);
    }
    EXPECT_EQ(seen.size(), 34u); // 3 at once, then 31 that could wait
}

TEST_F(HintViewTest, TheBannerStaysThreeSecondsAfterTheLastText) {
    app->localDispatch(config::HintEventList::GLOBAL_HINT_SHOW, "请输入帐号!");
    const auto* const banner = mask->getChildAt(0);
    EXPECT_EQ(banner->y(), -banner->height());
    wait(2000);
    EXPECT_EQ(banner->y(), 0);
    app->localDispatch(config::HintEventList::GLOBAL_HINT_SHOW, "请输入密码!");
    // 2900 ms after the second text is 4900 ms after the first, so the banner is still down only
    // because the second text restarted its three seconds.
    wait(2900);
    EXPECT_EQ(banner->y(), 0);
    wait(700);
    EXPECT_EQ(banner->y(), -banner->height());
    EXPECT_EQ(mask->numChildren(), 1);
}

} // namespace widgets
