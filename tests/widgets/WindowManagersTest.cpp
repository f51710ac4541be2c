/*
 * Opens, closes and stacks windows, alerts and alert pages on real layers and checks what stays on
 * the display. A test opens a window through the fixture's open(), which registers it under a name
 * and then dispatches the show event; later steps go through events, static manager calls or the
 * window itself. The managers are static, so the tests look at the layer's children, at visible()
 * and at disposed() to see what happened. The small types at the top carry the marker interfaces
 * that the managers treat differently.
 */
#include "WidgetsTest.h"
#include "config/Pools.h"
#include "engine/Canvas.h"
#include "ui/Alert.h"
#include "widgets/AlertPage.h"
#include "widgets/Neighbours.h"
#include "widgets/Windows.h"

namespace widgets {

namespace events = platform::events;

// The marker makes the manager place the window at the bottom of the layer and spare it in
// closeAllWindowExcNpcPanel().
struct Dialog : NormalWindow, INpcDialog {
    Dialog() : NormalWindow(make<ui::UiPage>()) {}
};

// With this window open the figures stay visible, and a dialog that is shown meanwhile is on the
// layer but invisible.
struct Announcement : NormalWindow, IShowsScene, IHidesDialogs {
    Announcement() : NormalWindow(make<ui::UiPage>()) {}
};

// The id is built from the parameters, so a page shown with renderParams = 3 can be found and
// closed as "pad3".
struct Pad : AlertRender {
    void render(const platform::Value& value) override {
        params_ = value;
        alertRenderId_ = "pad" + value.text();
    }
};
const auto pad = ui::kind<Pad, ui::IAlertRender>();

struct WindowManagersTest : WidgetsTest {
    Ref<engine::Canvas> roles = make<engine::Canvas>();
    Container* layer = UiContainer::get(UiContainer::WINDOWS);

    WindowManagersTest() { config::Pools::roleCanvas = roles.get(); }
    ~WindowManagersTest() override {
        config::Pools::roleCanvas = nullptr;
        Neighbours::guideForbidsDialog = nullptr;
    }

    // As a feature does it.
    template <class Manager = NormalWindowManager, class Window = NormalWindow>
    Ref<Window> open(const std::string& name) {
        // A type with a default constructor, such as Dialog, makes its own page; NormalWindow
        // itself is given a fresh one.
        Ref<Window> window;
        if constexpr (std::is_default_constructible_v<Window>)
            window = make<Window>();
        else
            window = make<Window>(make<ui::UiPage>());
        // The order matters: the show event carries only the name, so the window has to be
        // registered before it is dispatched. The listener takes a copy of the name, since it runs
        // long after open() has returned.
        Manager::addWindow(name, window);
        window->on(events::CLOSE, nullptr, [name](platform::Event&) { Manager::removeWindow(name); });
        app->localDispatch(std::is_same_v<Manager, NormalWindowManager> ? UiEvent::NORMAL_WINDOW_SHOW
                                                                        : UiEvent::MINI_WINDOW_SHOW,
                           name);
        return window;
    }
};

TEST_F(WindowManagersTest, FiguresAreHiddenWhileAWindowCoversThem) {
    open<NormalWindowManager, Announcement>("news");
    EXPECT_TRUE(roles->visible());
    const auto bag = open("bag"), shop = open("shop");
    // Showing an open window again neither adds it twice nor moves it to the top: news, bag and
    // shop stay at 0, 1 and 2. The number expected below is 2, so not every window on the layer is
    // counted.
    app->localDispatch(UiEvent::NORMAL_WINDOW_SHOW, "bag"); // is there already
    EXPECT_EQ(layer->getChildAt(2), shop.get());
    EXPECT_FALSE(roles->visible());
    EXPECT_EQ(NormalWindowManager::getWindowNum(), 2u);

    // One covering window is enough to keep the figures hidden. They come back when the second one
    // closes, although the announcement is still open.
    bag->close();
    EXPECT_FALSE(roles->visible());
    EXPECT_FALSE(NormalWindowManager::isOpen("bag"));
    shop->close();
    EXPECT_TRUE(roles->visible());

    const auto last = open("last");
    last->penetrateabled = true;
    open("other");
    app->localDispatch(UiEvent::NORMAL_WINDOW_CLOSE, "other"); // shows them although one is left
    EXPECT_TRUE(roles->visible());
    // Nothing is spared here: the announcement and the window with penetrateabled set go as well.
    NormalWindowManager::closeEveryWindow();
    EXPECT_EQ(layer->numChildren(), 0);
}

TEST_F(WindowManagersTest, DialogsStandBelowAndGoWithTheHero) {
    const auto bag = open("bag");
    const auto talk = open<NormalWindowManager, Dialog>("talk");
    talk->penetrateabled = true;
    // The dialog was opened second and still stands at 0, below the bag.
    EXPECT_EQ(layer->getChildAt(0), talk.get());
    // Hiding leaves the dialog open, so it can be shown again. The next call then closes the bag
    // and keeps the dialog, which ends only with its own event.
    NormalWindowManager::hideNpcChatPanel();
    EXPECT_FALSE(talk->visible());
    NormalWindowManager::showNpcChatPanel();
    NormalWindowManager::closeAllWindowExcNpcPanel();
    EXPECT_TRUE(talk->visible() && talk->stage());
    EXPECT_TRUE(bag->disposed());
    app->localDispatch(UiEvent::CLOSE_WINDOW_NPC);
    EXPECT_TRUE(talk->disposed());

    Neighbours::guideForbidsDialog = [] { return true; };
    // The guide is asked when the dialog is to be shown. A refusal keeps it off the stage but
    // leaves it registered, so the later event for "talk" can still open it. The extra parentheses
    // keep the comma of the template arguments from splitting the macro's argument.
    EXPECT_FALSE((open<NormalWindowManager, Dialog>("talk")->stage()));
    Neighbours::guideForbidsDialog = [] { return false; };
    open<NormalWindowManager, Announcement>("news");
    app->localDispatch(UiEvent::NORMAL_WINDOW_SHOW, "talk");
    EXPECT_TRUE(NormalWindowManager::isOpen("talk"));
    EXPECT_FALSE(layer->getChildAt(0)->visible());
}

TEST_F(WindowManagersTest, ClosingAllTakesDownWhatFloats) {
    // The end of one window ends another.
    const auto shop = open("shop");
    // Closing the bag closes the shop from inside the listener, so closing all has to cope with
    // windows that vanish while it is at work.
    open("bag")->on(events::CLOSE, nullptr, [shop](platform::Event&) { shop->close(); });
    const auto popUp = open<MiniWindowManager>("popUp"), stays = open<MiniWindowManager>("stays");
    stays->penetrateabled = true;
    int answers = 0;
    ui::Alert::show("", "?", ui::Alert::YES, {nullptr, [&](ui::CloseEvent&) { ++answers; }});
    AlertPage::show(pad, {.callback = {nullptr, [&](const AlertAnswer&) { ++answers; }}});
    // Mini windows share the layer with the normal ones: shop 0, bag 1, popUp 2, stays 3. Of these
    // four only the last, with penetrateabled set, survives.
    EXPECT_EQ(layer->getChildAt(2), popUp.get());

    app->localDispatch(UiEvent::CLOSE_ALL_WINDOW);
    EXPECT_EQ(layer->numChildren(), 1);
    EXPECT_TRUE(popUp->disposed() && MiniWindowManager::isOpen("stays"));
    EXPECT_EQ(Layers::get(Layers::ALTER)->numChildren(), 0);
    EXPECT_EQ(UiContainer::get(UiContainer::ALERT_PAGES)->numChildren(), 0);
    // Alerts and pages that are taken down this way do not call back.
    EXPECT_EQ(answers, 0);
}

// One page at a time, and the last one that was asked for.
TEST_F(WindowManagersTest, AlertPagesFollowEachOther) {
    std::vector<std::string> answers;
    const auto note = [&](const AlertAnswer& answer) {
        answers.push_back(answer.params.text() + answer.itemParams.text());
    };
    AlertPage::show(pad, {.renderParams = 1, .callback = {nullptr, note}, .params = "a"});
    // Page 3 pushes out page 2, whose callback asks for page 4 in the middle of that change. The
    // latest wish wins, so page 3 is not there afterwards. The answers join params and itemParams:
    // "a" and 1 give "a1", while page 2 has no params and gives "2".
    AlertPage::show(pad, {.renderParams = 2, .callback = {nullptr, [&](const AlertAnswer& answer) {
                                                              note(answer);
                                                              AlertPage::show(pad, {.renderParams = 4});
                                                          }}});
    EXPECT_THAT(answers, testing::ElementsAre("a1"));
    AlertPage::show(pad, {.renderParams = 3});
    EXPECT_THAT(answers, testing::ElementsAre("a1", "2"));
    EXPECT_EQ(UiContainer::get(UiContainer::ALERT_PAGES)->numChildren(), 1);
    EXPECT_FALSE(AlertPage::getItemRenderById("pad3"));
    ASSERT_TRUE(AlertPage::getItemRenderById("pad4"));
    // An id that is not open closes nothing, and neither does a call without ids. A list works as
    // soon as one of its ids fits.
    AlertPage::closeRender({"pad3"});
    AlertPage::closeRender();
    EXPECT_TRUE(AlertPage::getItemRenderById("pad4"));
    AlertPage::closeRender({"pad3", "pad4"});
    EXPECT_EQ(UiContainer::get(UiContainer::ALERT_PAGES)->numChildren(), 0);
}

TEST_F(WindowManagersTest, FramesPutTheirPartsInPlace) {
    const auto page = make<ui::UiPage>();
    const auto window = make<CustomWindow>(600, 400, page);
    // The window is centred on the stage of 960 by 640: (960 - 600) / 2 = 180 and (640 - 400) / 2
    // = 120.
    EXPECT_EQ(window->x(), 180);
    EXPECT_EQ(window->y(), 120);
    window->setTitle("背包");
    EXPECT_GT(page->y(), 0);
    // The close button is the last child. It ends 6 short of the right edge, and the page begins
    // as far below the button as the button is below the top: y + height + y.
    const auto* const close = window->getChildAt(window->numChildren() - 1);
    EXPECT_EQ(close->x() + close->width() + 6, 600);
    EXPECT_EQ(std::round(page->y()), std::round(2 * close->y() + close->height()));
}

} // namespace widgets
