/*
 * Checks windows, boxes, tab pages and lists by tapping them and counting what comes back.
 * Questions from ask() open at once and are answered by callbacks; what announce() is given may
 * have to wait its turn and can come back after an interruption. Map changes, lost connections and
 * logouts are played by setting shared state and sending CLOSE_ALL_WINDOW, followed by waits in
 * which the queue moves on. Hooks and flags outlive a test, so they are set back after use.
 */
#include "widgets/View.h"

#include "WidgetsTest.h"
#include "config/CommonData.h"
#include "net/CommonNet.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "widgets/Alerts.h"
#include "widgets/Announce.h"
#include "widgets/LivePage.h"
#include "widgets/Neighbours.h"

namespace widgets {

using testing::ElementsAre;
using ui::Alert;
using ui::Area;
using ui::UiPage;

namespace {

// Counts constructions through the caller's pointer, which must outlive the window; the tests use
// it to show that pages are made late and once.
struct CountedPage : UiPage {
    CountedPage(const Area& area, int* made) : UiPage(area) { ++*made; }
};
struct LastPage : UiPage {
    using UiPage::UiPage;
};

// Counts how often it is refreshed.
struct NewsPage : LivePage {
    static inline platform::Signal<> news, moreNews;
    NewsPage(const Area& area, int* refreshed) : LivePage(area), refreshed_(refreshed) {}
    void construct() override {
        LivePage::construct();
        follow(news, moreNews);
    }
    void refresh() override { ++*refreshed_; }

private:
    int* refreshed_;
};

struct Hall : TabWindow {
    static constexpr std::string_view NAME = "Hall";
    explicit Hall(int* made)
        : TabWindow("大厅", {tab<CountedPage>("签到", made), tab<CountedPage>("隐藏", made).shownIf(false),
                             tab<LastPage>("礼包")}) {}
};

struct Note : PopUp {
    static constexpr std::string_view NAME = "Note";
    Note() : PopUp("提示", widgets::stageShare(0.5, 0.5)) {}
};

struct NumberRow : ColumnRow {
    using ColumnRow::ColumnRow;
    void show(uint32_t id) override { setTexts({std::to_string(id)}); }
};

// Claims to be connected and drops what is written, which is enough for announcements to be let
// through.
struct Line : net::Connection {
    bool connected() const override { return true; }
    void write(std::span<const uint8_t>) override {}
};

// A row that is filled by a button, which counts its taps.
struct ButtonRow : ListCell {
    explicit ButtonRow(int* taps) : ListCell(200, 60), taps_(taps) {}
    void construct() override {
        ListCell::construct();
        const auto button = add<YellowButton>("升级");
        ui::place(button).fill(area());
        button->onClick(this, [this] { ++*taps_; });
    }
    void show(uint32_t) override {}

private:
    int* taps_;
};

} // namespace

struct ViewTest : WidgetsTest {
    Container* windows = UiContainer::get(UiContainer::WINDOWS);
    Container* boxes = Layers::get(Layers::ALTER);
    Ref<UiPage> owner = make<UiPage>();
    std::vector<std::string> answers;

    ~ViewTest() override { net::CommonNet::dropSession(); }

    void askFor(const std::string& name) {
        // The owner limits the life of the question: the box goes with it, and then neither
        // callback is called.
        ask(
            owner.get(), {.text = name}, [this, name] { answers.push_back(name + " yes"); },
            [this, name] { answers.push_back(name + " no"); });
        wait(300);
    }
    static Ref<config::PlayerVo> makeHero() {
        const auto hero = make<config::PlayerVo>();
        hero->id = 1;
        stores::CustomPools::customRoles().setHero(hero);
        net::CommonNet::GAME_SOCKET = make<Line>();
        return hero;
    }
    void tapOn(const platform::DisplayObject& widget) {
        const Area area = widget.shownArea();
        tap(area.x + area.width / 2, area.y + area.height / 2);
    }
    void press(const std::string& buttonName, const Container& parent) {
        // A copy of the children is walked, because a tap can close a box and change the list. The
        // return ends only this level, so a button of the same name elsewhere may be pressed as
        // well. If none is found nothing happens, and one test relies on that.
        for (const auto& child : std::vector(parent.children())) {
            const auto* const button = dynamic_cast<ui::UiButton*>(child.get());
            if (button && button->buttonName == buttonName) return tapOn(*button);
            if (const auto* const inner = dynamic_cast<Container*>(child.get())) press(buttonName, *inner);
        }
    }
};

TEST_F(ViewTest, ASlotKeepsOneWindowAndForgetsItHoweverItCloses) {
    WindowSlot<Hall> hall;
    WindowSlot<Note> note;
    int made = 0, closed = 0, told = 0;
    // Counts a closing only if the slot has already let go of its window when the hook runs.
    hall.closed = {nullptr, [&] { closed += !hall.isOpen(); }};
    const auto first = hall.open(&made);
    note.open();
    EXPECT_TRUE(NormalWindowManager::isOpen("Hall") && MiniWindowManager::isOpen("Note"));
    EXPECT_EQ(hall.open(&made), first);
    EXPECT_EQ(windows->children().back(), first);
    hall.ifOpen([&](Hall&) { ++told; });

    app->localDispatch(UiEvent::CLOSE_ALL_WINDOW);
    hall.ifOpen(&Hall::select, 1);
    EXPECT_NE(hall.open(&made), first);
    hall.close();
    EXPECT_EQ(NormalWindowManager::getWindowNum(), 0u);
    // Two windows made one CountedPage each, the event and close() each ended one, and of the two
    // ifOpen() calls only the first found a window.
    EXPECT_THAT((std::vector{made, closed, told}), ElementsAre(2, 2, 1));
}

TEST_F(ViewTest, TabPagesAreMadeWhenFirstShownAndEndWithTheWindow) {
    int made = 0;
    WindowSlot<Hall> slot;
    const auto hall = slot.open(&made);
    TabView& tabs = hall->tabs();
    // The reference keeps the page alive, so that disposed() can be asked after the window has
    // gone.
    const Ref<UiPage> first = tabs.currentPage();
    EXPECT_LT(tabs.button(2).y(), 2 * tabs.button(0).height()); // the hidden tab leaves no hole
    EXPECT_EQ(tabs.page<LastPage>(), nullptr);
    // Index 1 is the hidden tab, which code can still select; 7 is out of range and ignored.
    // Coming back to 0 and 1 makes no new page, so made stays 2.
    for (const uint32_t index : {1, 0, 1, 7}) hall->select(index);
    EXPECT_EQ(made, 2);
    EXPECT_EQ(tabs.selectIndex(), 1u);
    hall->close();
    EXPECT_TRUE(first->disposed());
}

TEST_F(ViewTest, ALivePageIsRefreshedWhenItIsShownAndByItsSignalsMeanwhile) {
    const Area area(0, 0, 300, 200);
    int refreshed = 0;
    const auto inner = [&](const Area& rest) {
        return make<TabView>(rest, std::vector{tab<NewsPage>("消息", &refreshed), tab<LastPage>("礼包")});
    };
    const auto tabs = make<TabView>(area, std::vector{Tab{"内", inner}, tab<LastPage>("外")});
    const auto count = [&] {
        wait(50);
        return std::exchange(refreshed, 0);
    };
    EXPECT_EQ(count(), 0);
    windows->addChild(tabs);
    EXPECT_EQ(count(), 1);
    NewsPage::news(), NewsPage::moreNews();
    // The refresh is put off until later, so two signals in a row cost only one.
    EXPECT_EQ(refreshed, 0);
    EXPECT_EQ(count(), 1); // for both
    tabs->setSelectIndex(1);
    // The page is hidden behind the outer tab, so this signal has no effect until it is shown
    // again.
    NewsPage::news();
    EXPECT_EQ(count(), 0);
    tabs->setSelectIndex(0);
    EXPECT_EQ(count(), 1);
}

TEST_F(ViewTest, ManyTabsShrinkToFit) {
    const auto tabs =
        make<TabView>(Area(0, 0, 800, 420), std::vector(5, tab<LastPage>("每日签到")), TabStyle::column);
    EXPECT_LE(Area(tabs->button(4)).bottom(), 420);
}

TEST_F(ViewTest, EveryQuestionIsAnsweredOnce) {
    askFor("accepted");
    press("okBtn", *boxes);
    askFor("cancelled");
    press("cancelBtn", *boxes);
    // The next question takes the box, which answers this one with no; closing the windows does
    // the same to the last.
    askFor("replaced");
    askFor("swept away");
    app->localDispatch(UiEvent::CLOSE_ALL_WINDOW);
    wait(50);
    EXPECT_THAT(answers, ElementsAre("accepted yes", "cancelled no", "replaced no", "swept away no"));
}

TEST_F(ViewTest, AQuestionEndsWithItsOwner) {
    askFor("orphan");
    owner->dispose();
    wait(200);
    EXPECT_EQ(boxes->numChildren(), 0);
    EXPECT_THAT(answers, ElementsAre());
}

TEST_F(ViewTest, WhatOthersAskWaitsAndIsNotLost) {
    makeHero();
    const auto propose = [this](const std::string& name) {
        announce(
            {.text = name}, [=, this] { answers.push_back(name + " yes"); },
            [=, this] { answers.push_back(name + " no"); });
    };
    askFor("price");
    propose("proposal");
    // The same text is already waiting, so this one is dropped without an answer.
    propose("proposal");
    propose("invitation");
    press("okBtn", *boxes);
    wait(300);
    press("okBtn", *boxes); // the second tap of a quick finger is not for the proposal
    EXPECT_THAT(answers, ElementsAre("price yes"));
    wait(1000);
    // The proposal is open by now. It is taken back, not answered, and returns after the new
    // connection.
    net::CommonNet::dropSession();
    wait(1000);
    EXPECT_EQ(boxes->numChildren(), 0) << "an answer would be lost";
    net::CommonNet::GAME_SOCKET = make<Line>();
    wait(1000);
    askFor("result"); // an answer that the player has waited for replaces the box
    press("cancelBtn", *boxes);
    // The first press accepts the proposal and closeBtn counts as no to the invitation; the third
    // finds no box, since nothing else is left.
    for (const auto* const button : {"okBtn", "closeBtn", "cancelBtn"}) {
        wait(1000);
        press(button, *boxes);
    }
    EXPECT_THAT(answers, ElementsAre("price yes", "result no", "proposal yes", "invitation no"));

    propose("last");
    stores::CustomPools::clearResetData();
    makeHero();
    app->localDispatch(UiEvent::CLOSE_ALL_WINDOW);
    wait(1000);
    EXPECT_EQ(boxes->numChildren(), 0) << "a logout drops them all";
}

TEST_F(ViewTest, AnAnnouncedPageComesBackWithTheRestOfItsTime) {
    makeHero();
    std::vector<int> seconds;
    int missed = 0;
    const auto call = [&](int32_t left) {
        seconds.push_back(left);
        return make<FramedAlert>(Area(0, 0, 200, 100));
    };
    const auto changeMaps = [this] {
        config::CommonData::isTransing = true;
        app->localDispatch(UiEvent::CLOSE_ALL_WINDOW);
        wait(3000);
        EXPECT_FALSE(AlertPage::isOpen());
        config::CommonData::isTransing = false;
        wait(500);
    };
    announce(call, {.seconds = 10, .missed = [&] { ++missed; }});
    changeMaps();
    // The page is called with the 10 seconds it was given, and after 3 seconds of map change with
    // the 7 that are left.
    EXPECT_THAT(seconds, ElementsAre(10, 7));
    EXPECT_TRUE(AlertPage::isOpen());
    Neighbours::isHighlighted = [] { return true; };
    changeMaps();
    EXPECT_FALSE(AlertPage::isOpen());
    EXPECT_EQ(missed, 0);
    // 7 seconds of the 10 have passed in two map changes, so the time runs out within these 4, and
    // missed is told once.
    wait(4000);
    EXPECT_EQ(missed, 1);
    Neighbours::isHighlighted = nullptr;

    bool valid = true;
    announce(call, {.valid = [&] { return valid; }});
    valid = false;
    changeMaps();
    EXPECT_THAT(seconds, ElementsAre(10, 7, 0));
}

TEST_F(ViewTest, AnUrgentPageTakesThePlaceOfAnotherUnlessThatIsMoreUrgent) {
    makeHero();
    std::string opened;
    const auto call = [&](const std::string& name, bool urgent, int32_t seconds = 0) {
        const auto open = [&, name] {
            opened += name;
            return make<FramedAlert>(Area(0, 0, 200, 100));
        };
        announce(open, {.seconds = seconds, .urgent = urgent, .name = name});
    };
    call("quiz ", false);
    call("result ", true);
    // Each urgent page pushes out the one before it, but wave has no time limit and does not push
    // out fight, which has 30 seconds.
    call("fight ", true, 30);
    call("wave ", true);
    wait(2000);
    EXPECT_EQ(opened, "quiz result fight ") << "they take turns for ever";
    opened.clear();
    AlertPage::show([] { return make<FramedAlert>(Area(0, 0, 200, 100)); }); // which the player has asked for
    wait(500);
    EXPECT_EQ(opened, "fight ");
    Neighbours::isHighlighted = [] { return true; };
    // 3 seconds are more pressing than what is left of fight's 30, but the page still waits while
    // isHighlighted says so.
    call("countdown ", true, 3);
    wait(500);
    EXPECT_EQ(opened, "fight ") << "the tutorial comes first";
    Neighbours::isHighlighted = nullptr;
    wait(500);
    EXPECT_EQ(opened, "fight countdown ");
}

TEST_F(ViewTest, AnAnnouncedWindowComesBackUnlessThePlayerClosedItAndLiesBelowPages) {
    makeHero();
    WindowSlot<Note> note;
    announce([&] { return note.open(); });
    // While isTransing is set the closing is put down to the map change and the window returns;
    // without it the closing is taken as the player's, and the window stays away.
    for (const bool changesMaps : {true, false}) {
        EXPECT_TRUE(note.isOpen());
        config::CommonData::isTransing = changesMaps;
        app->localDispatch(UiEvent::CLOSE_ALL_WINDOW);
        config::CommonData::isTransing = false;
        wait(1000);
    }
    EXPECT_FALSE(note.isOpen());

    AlertPage::show([] { return make<FramedAlert>(Area(0, 0, 200, 100)); });
    announce([&] { return note.open(); });
    EXPECT_TRUE(note.isOpen());
    EXPECT_EQ(boxes->numChildren(), 0) << "the page above it goes on taking taps";
}

TEST_F(ViewTest, PricesAreComparedAndWordedByTheirMoney) {
    const auto hero = makeHero();
    hero->cash = 5;
    hero->ticket = 3;
    hero->coins = INT32_MAX;
    // The hero has 5 ingots, 3 gift money and INT32_MAX coins. A price of 8 in gift money first
    // takes 3 and then 5 ingots, while 9 would need 6. 65536 * 65536 is 2^32, which would become 0
    // in 32 bits and look affordable.
    const struct {
        Price price;
        bool affordable;
        std::string text, hint;
    } cases[] = {
        {Price::ingots(5), true, "5元宝", "元宝不足"},
        {Price::ingots(6), false, "6元宝", "元宝不足"},
        {Price::giftThenIngots(2), true, "2礼金", "元宝不足"},
        {Price::giftThenIngots(8), true, "3礼金和5元宝", "元宝不足"},
        {Price::giftThenIngots(9), false, "3礼金和6元宝", "元宝不足"},
        {Price::giftMoney(4), false, "4礼金", "礼金不足"},
        {Price::coins(65536).times(65536), false, "4294967296铜币", "铜币不足"},
        {Price::of(54, 1), false, "1荣誉", "荣誉值不足"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(c.price.affordable(), c.affordable) << c.text;
        EXPECT_EQ(c.price.text(), c.text);
        EXPECT_EQ(c.price.shortageHint(), c.hint);
    }
    stores::CustomPools::clearResetData();
}

TEST_F(ViewTest, LayoutValuesFollowTheStyleAndAMissingOneIsAnError) {
    EXPECT_EQ(Layout("windowTitle").number("padding"), 6); // from the child <Small>
    EXPECT_EQ(Layout("selectRole").number("scaleW"), 0.72);
    EXPECT_EQ(Layout("alertConf", "title").colour(), 0xffe9b0u);
    std::string logged;
    const auto sink = platform::setLogSink([&](platform::LogLevel, std::string_view line) { logged = line; });
    // A missing value reads as 0 and leaves a line with its whole path in the log.
    EXPECT_EQ(Layout("alertConf", "title").gap(), 0);
    platform::setLogSink(sink);
    EXPECT_THAT(logged, testing::HasSubstr("alertConf/title/gap"));
}

TEST_F(ViewTest, AListHasAsManyRowsAsFitAndSharesItsColumns) {
    constexpr Column table[] = {{"名字", 1}, {"等级", 2}};
    const Columns columns(table, 100);
    EXPECT_EQ(columns.cell(0, 30).right(), columns.cell(1, 30).x);
    // Weights 1 and 2 share 100; the edge at 33.3 is rounded to 33 and the second column takes the
    // other 67, so no gap is left.
    EXPECT_EQ(platform::Rect(columns.cell(1, 30)), (platform::Rect{33, 0, 67, 30}));

    const auto list =
        owner->add<PagedGrid>(Area(0, 40, 300, 100), cells<NumberRow>(columns, 30), PagedGrid::LIST);
    list->setData(platform::Ids({1, 2, 3, 4}));
    // Three rows of 30 fit in 100, so four ids need two pages; the height stays 100, not 90.
    EXPECT_EQ(list->row() * list->col(), 3u);
    EXPECT_EQ(list->totalPage(), 2);
    EXPECT_EQ(list->getHeight(), 100);
}

TEST_F(ViewTest, TheButtonsOfASelectedRowTakeTaps) {
    int taps = 0;
    windows->addChild(owner);
    const auto list = owner->add<ScrollList>(Area(0, 0, 200, 200), cells<ButtonRow>(&taps));
    list->setData(platform::Ids({1, 2}));
    ASSERT_EQ(list->selectIndex(), 0);
    for (const double y : {30, 90, 90}) {
        stage.touchBegin(1, {100, y});
        wait(100); // a list first makes sure that the press is no drag
        stage.touchEnd(1, {100, y});
    }
    // The middle of a row 60 high is at 30 or 90. The tap at 90 that selects the second row also
    // reaches its button, so all three are counted.
    EXPECT_EQ(list->selectIndex(), 1);
    EXPECT_EQ(taps, 3);
}

} // namespace widgets
