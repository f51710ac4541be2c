/*
 * Builds a window of tabs with sample controls in their various states. Each gallery page is a
 * Sheet whose fill() creates controls and hands them to put() or putStates() with a caption.
 * Gallery::construct gathers the built-in sheets and those that AddGalleryPage objects have stored
 * in a shared map, pairs each with a tab button, and opens them in one window whose closing quits
 * the program. The map is read there once, so a page must be registered before construct runs.
 * Sample windows are built on a click, not when their sheet is filled.
 */
#include "app/Gallery.h"

#include "app/Sheet.h"
#include "config/Common.h"
#include "config/Config.h"
#include "config/events/HintEventList.h"
#include "config/events/UiEvent.h"
#include "embedded/Embedded.h"
#include "engine/Actions.h"
#include "engine/Body.h"
#include "engine/Dir.h"
#include "framework/Application.h"
#include "platform/Runtime.h"
#include "stores/MsgInfoItems.h"
#include "widgets/AlertPage.h"
#include "widgets/Buttons.h"
#include "widgets/HintView.h"
#include "widgets/Image.h"
#include "widgets/Lists.h"
#include "widgets/ProgressBars.h"
#include "widgets/Tabs.h"
#include "widgets/TextAreas.h"
#include "widgets/View.h"

#include <numeric>

namespace app {

using namespace platform;
using namespace widgets;
using config::Common;
using config::Config;
using config::UiEvent;
using stores::MsgInfoItems;
using ui::UiButton;
using ui::UiLabel;

namespace {

// Callers give a path without root or extension, such as "icon/201"; both are added here, so a
// path with its own extension would end up with two.
std::string resourceFile(std::string_view path) {
    return std::string(Config::CONTENTROOT).append(path).append(Config::IMAGEEXTENSION);
}

struct ButtonsPage final : Sheet {
    void fill() override {
        inStates<YellowButton>("YellowButton", "购 买", font(16));
        inStates<RedButton>("RedButton", "删 除", font(16));
        inStates<BlueButton2>("BlueButton2", "查 看", font(16));
        inStates<GreenButton>("GreenButton", "开始闯关", font(16));
        inStates<YellowIconButton>("YellowIconButton", skin("VipGiftIcon"), "      VIP礼包 ");
        inStates<MapRedButton>("MapRedButton", "洛\n阳");
        inStates<MapBlueButton>("MapBlueButton", "竹\n林");
        inStates<RechargeBtn>("RechargeBtn");
        inStates<ShopBuyBtn>("ShopBuyBtn");
        inStates<InputButton>("InputButton");
        inStates<ChallengeButton>("ChallengeButton");
        inStates<RefreshButton>("RefreshButton");
        inStates<YesButton>("YesButton");
        inStates<NoButton>("NoButton");
        inStates<ArrowButton>("ArrowButton");
        inStates<ArrowBtnSmall>("ArrowBtnSmall");
        inStates<ArrowBtnLarge>("ArrowBtnLarge");
        inStates<CloseButton>("CloseButton");
        addLoginButton<LoginButton1>("LoginButton1", "LoginBtn");
        addLoginButton<LoginButton2>("LoginButton2", "AccountSecurityBtn");
        inStates<LinkLabelButton>("LinkLabelButton", "青云帮", 0x8fd0ff, 20);
        put("TaskLinkButton", make<TaskLinkButton>(skin("UnityInviteIcon"), "接受任务", 0xfff0c0, 18));
        // The unpressed button comes first under its class name, then the selected one under
        // "pressed".
        for (const bool pressed : {false, true}) {
            const auto round = make<BlueRoundIconButton>();
            round->setIcon(skin("ChatIcon"));
            round->setIsSelected(pressed);
            put(pressed ? "pressed" : "BlueRoundIconButton", round);
        }
        std::vector<Ref<ui::UiTabButton>> accounts;
        for (const char* name : {"  少侠一号        ", "  少侠二号        ", "  少侠三号        "})
            accounts.push_back(make<BlackTabButton>(name, 20));
        put("ArrowCombobox", make<ArrowCombobox>(accounts));
    }

private:
    // Takes the arguments by value and passes them to make() as copies, so every call of the
    // factory builds a separate button from the same values. The lambda captures by reference, so
    // putStates must be done with it before inStates returns.
    template <class Button, class... Arguments>
    void inStates(std::string_view name, Arguments... arguments) {
        putStates(name, [&] { return make<Button>(arguments...); });
    }

    // These buttons get their label after construction, which inStates cannot do. The caption is
    // the name of a skin, not a text to print.
    template <class Button>
    void addLoginButton(std::string_view name, std::string_view caption) {
        putStates(name, [&] {
            const auto button = make<Button>();
            button->setBitmapLabel(skin(caption));
            return button;
        });
    }
};

struct TabsPage final : Sheet {
    void fill() override {
        // Stores the count under the id that add() later hands to the resting tabs through
        // setNumId(). The store is shared, so the 12 stays there after the page is filled.
        MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_MENTOR_INVITE, 12);
        add<BlueTabButton1>("每日活动", "世界首领");
        add<BlueTabButton4>("装 备", "饰 品");
        newRow();
        add<BlueTabButton2>("和平", "自由");
        add<BlueTabBtnH>("签到3次", "签到7次");
        newRow();
        add<YellowTabButton>("全部", "红军");
        add<BlueTabButton>("表\n情", "常\n用\n语");
        put("YellowIconTabButton", make<YellowIconTabButton>(skin("CampIcon1"), "　红军"));
        put("YellowIconTabButton", make<YellowIconTabButton>(skin("CampIcon2"), "　蓝军"));
    }

private:
    // Shows a tab class three times: the first text selected, the second at rest, and the second
    // again as pressed.
    template <class Tab>
    void add(const std::string& first, const std::string& second) {
        const auto a = make<Tab>(first, font(15)), b = make<Tab>(second, font(15));
        const auto pressed = make<Tab>(second, font(15));
        put("selected", a);
        put("at rest", b);
        put("pressed", pressed);
        // The pressed look comes from sending the tab its SELECTED event, while the other two get
        // their state through setSelected().
        pressed->dispatch(ui::UiItem::SELECTED);
        a->setSelected(true);
        b->setSelected(false);
        // Tab classes without setNumId() drop this statement at compile time. The test works
        // because the type of b depends on the template parameter; outside a template the missing
        // method would be an error.
        if constexpr (requires { b->setNumId(0); }) b->setNumId(MsgInfoItems::INFO_MENTOR_INVITE);
    }
};

struct PanelsPage final : Sheet {
    void fill() override {
        // A skin without a grid gets 56 as the third argument, one with a grid gets 0. A key added
        // here therefore needs no size of its own.
        for (const char* key : {"SubBg3",      "SubBg7",     "SubBg8",
                                "SubBg9",      "SubBg14",    "SubBg16",
                                "SubBg18",     "SubBg20",    "SubBg21",
                                "SubBg27",     "SubBg30",    "SubBgGlow",
                                "TitleBg",     "TitleBgRed", "GetSkillBg",
                                "Frame1",      "BlackFrame", "RedFrameBg",
                                "SuspendedBg", "NoticeBg",   "GuideTextBg",
                                "InputBg",     "DrugNumBg",  "ScrollBg",
                                "SliderBg",    "AlertBg",    "TaskFollowBtnNormal"})
            put(key, make<Background>(key, 120, embedded::skinGrid(key).empty() ? 56 : 0));
        newRow();
        for (const char* key : {"NpcDialogDivline", "LineHorizonal", "LineH", "LineFrame1"})
            put(key, make<Background>(key, 200));
        put("ItemCorner", make<Background>("ItemCorner"));
        put("RowGroupMaskBg", make<RowGroupMaskBg>(200, 70));
    }
};

struct IconsPage final : Sheet {
    void fill() override {
        // The quality picks both the picture and the frame: quality 3 loads "icon/103" and sets
        // colour frame 3. The loop thus needs the pictures 100 to 106.
        for (int quality = 0; quality <= 6; ++quality) {
            const auto icon = make<BaseIcon>();
            icon->setIcon(resourceFile("icon/" + std::to_string(100 + quality)));
            icon->setColorFrame(quality);
            put("quality " + std::to_string(quality), icon);
        }
        // Both icons use the same picture, so that the lock and the disabled state are the only
        // differences to see.
        const auto locked = make<BaseIcon>(), veiled = make<BaseIcon>();
        for (const auto& icon : {locked, veiled}) icon->setIcon(resourceFile("icon/201"));
        locked->setLock(true);
        veiled->setEnabled(false);
        put("lock", locked);
        put("disabled", veiled);
        newRow();
        const auto rider = make<AnimationIcon>();
        rider->setSize(140, 140);
        rider->setAnimationUnit(make<engine::Body>(230001));
        rider->activate(engine::Actions::IDEL, engine::Dir::BOTTOM, true);
        put("AnimationIcon", rider);
        for (const bool lit : {true, false}) {
            const auto line = make<LineGlow>();
            line->setLength(120);
            line->setGlowEnabled(lit);
            put(lit ? "LineGlow, lit" : "LineGlow", line, line->length());
        }
        // The first arrow is turned by setDir(4); the second keeps the direction it is constructed
        // with, for comparison.
        const auto left = make<RotationArrow>();
        left->setDir(4);
        put("RotationArrow", left);
        put("RotationArrow", make<RotationArrow>());
        const auto arrow = make<Arrow1>();
        arrow->setWidth(120);
        put("Arrow1", arrow);
        put("Arrow2", make<Arrow2>());
        newRow();
        addBars();
    }

private:
    // Gives a bar the same sample state as its neighbours. The title is plain text and not
    // computed from the progress, so 0.6 and "60/100" must be changed together.
    void add(const Ref<ui::UiProgressBar>& bar, std::string_view name) {
        bar->setProgress(0.6);
        bar->setTitleFormat(12, 0xffffff, ui::TextAlign::center);
        bar->setTitle("60/100");
        put(name, bar);
    }
    void addBars() {
        add(make<KhakiProgressBar>(150, 8), "Khaki");
        add(make<RedProgressBar>(120, 10), "Red");
        add(make<BlueProgressBar>(120, 10), "Blue");
        newRow();
        add(make<YellowProgressBar>(160, 18), "Yellow");
        add(make<BlueProgressBar1>(160), "BlueProgressBar1");
        add(make<HpProgressBar>(160, 18), "Hp");
        // The timer bar bypasses add() and so has no title, just a progress of 0.4.
        const auto gather = make<TimerProgressBar>(200, 20);
        gather->setProgress(0.4);
        put("Timer", gather);
        newRow();
        // The constant serves as the bar's colour and, without its first 11 characters, as the
        // caption. A constant shorter than that would make substr throw std::out_of_range.
        for (const auto colour :
             {ColorProgressBar::WHITE, ColorProgressBar::GREEN, ColorProgressBar::BLUE,
              ColorProgressBar::PURPLE, ColorProgressBar::ORANGE, ColorProgressBar::YELLOW})
            add(make<ColorProgressBar>(120, 16, colour), colour.substr(11));
    }
};

// A list cell with a background and one label. The label exists from initUi() on, so setData()
// must not be called earlier: it would write through a null label_.
struct Row final : ui::UiItem {
    Row() : UiItem(skin("SubBg9"), skin("SubBg27"), embedded::skinGrid("SubBg9")) {}
    void initUi() override {
        UiItem::initUi();
        label_ = make<UiLabel>("", 0xfff0d0, 16);
        label_->moveTo(10, 4);
        addChild(label_);
        setBgSize(220, 32);
    }
    void setData(uint32_t id) override {
        UiItem::setData(id);
        label_->setText("第" + std::to_string(id) + "名　大侠");
    }
    // Reports a fixed size instead of one measured from the children. It repeats the 220 by 32 of
    // setBgSize() in initUi(), so all three places must change together.
    double getWidth() const override { return 220; }
    double getHeight() const override { return 32; }

private:
    Ref<UiLabel> label_;
};

struct ListsPage final : Sheet {
    void fill() override {
        const Ids ids = upTo(30);
        // Both lists receive the class of the cell rather than finished cells, and the same ids as
        // data, so the two layouts can be compared on equal content.
        const auto list = make<CustomVlist>(ui::kind<Row, ui::UiItem>(), 240, 300);
        list->setSpline(6);
        list->setData(ids);
        put("CustomVlist", list);
        const auto grid = make<DynamicTurnPage>(ui::kind<Row, ui::UiItem>(), 7, 1, 8);
        grid->setPageIconSkin(skin("PageFirst"), skin("PageLast"));
        grid->setData(ids);
        put("DynamicTurnPage", grid);
        const auto text = make<UiVScrollTextArea>(300, 300, 14);
        std::string lines = "<font color='#ffe680'>更新说明</font><br/>";
        for (int i = 1; i <= 20; ++i)
            lines += std::to_string(i) + ". 江湖路远，少侠珍重。论剑华山，谁与争锋？<br/>";
        text->setText(lines);
        put("UiVScrollTextArea", text);
        newRow();
        const auto guide = make<GuideText>();
        guide->setText("点击这里，<font color='#ffd24a'>装备</font>你的武器");
        put("GuideText", guide);
    }
};

struct Pop final : AlertRender {
    void initUi() override {
        // The base class comes first; the centring below then reads pageWidth_ and pageHeight_.
        AlertRender::initUi();
        const auto close = make<YellowButton>("  知道了  ", 20);
        // Centres the button and puts its top 60 above the page's lower edge. On a page 600 wide,
        // a button of 120 lands at x = (600 - 120) / 2 = 240.
        close->moveTo((pageWidth_ - close->width()) / 2, pageHeight_ - 60);
        close->on(UiButton::CLICKED, this, [this](Event&) { closeRender(); });
        addChild(close);
        const auto text = make<UiLabel>("一页内容，背后的窗口点不到", 0xffffff, 20);
        text->moveTo((pageWidth_ - text->width()) / 2, 100);
        addChild(text);
    }
};

// The shares add up to 1. Their order must match the texts that MemberRow::show passes to
// setTexts().
constexpr Column memberColumns[] = {{"名字", 0.5}, {"等级", 0.2}, {"战力", 0.3}};

struct MemberRow final : ColumnRow {
    using ColumnRow::ColumnRow;
    // Makes up sample values from the id: 30 gives level 60 and power 3266. The id must lie
    // between 1 and 90, because 0 would divide by zero and above 90 the unsigned subtraction would
    // wrap to a huge number.
    void show(uint32_t id) override {
        setTexts({"侠客" + std::to_string(id), std::to_string(90 - id), std::to_string(98000 / id)});
    }
};

struct MembersPage final : ui::UiPage {
    using UiPage::UiPage;
    // Lays the page out by cutting strips from what is left of its area: the buttons at the
    // bottom, then the header at the top, and the grid takes the remainder. The order of the cuts
    // decides who gets which space.
    void construct() override {
        UiPage::construct();
        constexpr double gap = 8;
        // The buttons are made before the area is cut, because the height of the bottom strip is
        // taken from one of them.
        const auto leave = add<RedButton>("离开帮派", fontSize());
        const auto donate = add<YellowButton>("捐 献", fontSize());
        ui::Area rest = area();
        ui::spread({leave, donate}, rest.cutBottom(leave->height() + gap, gap).inset(gap, 0));
        // Header and rows are built from the same columns, which keeps the titles above their
        // values.
        const Columns columns(memberColumns, rest.width);
        add<ListHeader>(rest.cutTop(ListHeader::usualHeight()), columns);
        std::vector<int32_t> members(30);
        // Fills in the ids 1 to 30. Starting at 1 matters, since the rows divide by the id.
        std::iota(members.begin(), members.end(), 1);
        add<PagedGrid>(rest, cells<MemberRow>(columns), PagedGrid::LIST)->setData(members);

        // The click only asks; the hint sits in the callback given to ask(). Donating shows its
        // hint just when affords() returns true.
        leave->onClick(this, [this] { ask(this, "你确定要退出帮派吗?", [] { hint("已退出"); }); });
        donate->onClick(this, [] {
            if (affords(Price::ingots(10))) hint("已捐献");
        });
    }
};

// Tabs within a tab.
struct NestedTabs final : TabView {
    // The area is supplied when the outer tab is built, while the style is the extra argument
    // given to tab<NestedTabs>() in GuildWindow. One class can so show both sizes of inner tabs.
    NestedTabs(const ui::Area& area, TabStyle style)
        : TabView(area, {tab<MembersPage>("在线"), tab<MembersPage>("离线")}, style) {}
};

struct GuildWindow final : TabWindow {
    GuildWindow()
        : TabWindow("帮派", {tab<MembersPage>("成员管理"), tab<NestedTabs>("大页签", TabStyle::row),
                             tab<NestedTabs>("小页签", TabStyle::smallRow)}) {}
};

struct WindowsPage final : Sheet {
    void fill() override {
        add("CustomWindow", [] {
            const auto window = make<CustomWindow>(600, 400, make<ui::UiPage>());
            window->setTitle("帮派捐献");
            return Ref<ui::IUiWindow>(window);
        });
        add("TitleWindow", [] {
            // The close button is kept in a variable because it is placed after the window has
            // taken it. Its x follows from the window's width of 420: a button 40 wide goes to
            // 380.
            const auto close = make<CloseButton>();
            const auto window = make<TitleWindow>(420, 260, make<Background>("TitleBgRed"), skin("SubBg3"),
                                                  embedded::skinGrid("SubBg3"), close);
            window->setTitleBgSize(410, 34);
            window->moveTitleBg(5, 5);
            window->setTitle("复活");
            close->moveTo(420 - close->width(), 2);
            return Ref<ui::IUiWindow>(window);
        });
        add("NoTileWindow", [] {
            const auto close = make<CloseButton>();
            close->moveTo(280, 4);
            return Ref<ui::IUiWindow>(make<NoTileWindow>(324, 200, make<ui::UiPage>(), skin("SubBg21"),
                                                         embedded::skinGrid("SubBg21"), close));
        });
        newRow();
        // These two return a Ref to the concrete window type; std::function converts it to the
        // Ref<ui::IUiWindow> that add() expects.
        add("PopUp", [] { return make<PopUp>("帮派邀请", stageShare(0.5, 0.45)); });
        add("TabWindow", [] { return make<GuildWindow>(); });
        newRow();
        act("AlertPage", [] { AlertPage::show(ui::kind<Pop, ui::IAlertRender>()); });
        act("Hint", [] { HintView::hint("获得：<font color='#cc00ff'>[倚天剑]</font>×1"); });
        // Sends an application event instead of calling a view, so Common::app must be set by the
        // time of the click.
        act("Banner",
            [] { Common::app->localDispatch(config::HintEventList::GLOBAL_HINT_SHOW, "请输入帐号!"); });
    }

private:
    // Adds a button that runs the action on each click. The name is already written on the button,
    // so put() gets an empty caption.
    void act(const std::string& name, std::function<void()> action) {
        const auto button = make<YellowButton>(" " + name + " ", 20);
        button->on(UiButton::CLICKED, this, [action = std::move(action)](Event&) { action(); });
        put("", button);
    }
    // Wraps a window factory in such a button. The factory is moved into the handler and runs per
    // click, so every click builds a new window under the same name.
    void add(const std::string& name, std::function<Ref<ui::IUiWindow>()> build) {
        act(name, [name, build = std::move(build)] {
            const auto window = build();
            window->setName(name);
            // An x of 0 counts as "not placed yet" and gets the window centred; any other x is
            // kept as the factory set it. A window meant to stand at the left edge would therefore
            // be centred too.
            if (window->x() == 0)
                window->moveTo(ui::halved(Config::STAGEWIDTH - window->getWidth()),
                               ui::halved(Config::STAGEHEIGHT - window->getHeight()));
            MiniWindowManager::open(name, window);
        });
    }
};

using GalleryPage = std::pair<std::string, Ref<Sheet>>;

// A static inside the function is created at its first use. AddGalleryPage objects are built
// during static initialisation, whose order across source files is not fixed, so a plain global
// map might not exist yet. The map sorts by tab name, which sets the order of the added tabs.
std::map<std::string, AddGalleryPage::Make>& addedPages() {
    static std::map<std::string, AddGalleryPage::Make> pages;
    return pages;
}

// Lays the tabs out in as many rows as they need, and returns the height of all rows.
double wrapRows(const std::vector<Ref<ui::UiTabButton>>& tabs, double width) {
    constexpr double gap = 4;
    double x = 0, y = 0;
    for (const auto& tab : tabs) {
        // With a width of 300 and three tabs of 120 by 30, the first two stand at x 0 and 124. The
        // third would reach 248 + 120 = 368, so it moves to x 0, y 34, and the result is 34 + 30 =
        // 64. The step down uses the height of the wrapping tab, which suits tabs of equal height.
        if (x + tab->width() > width) x = 0, y += tab->height() + gap;
        tab->moveTo(x, y);
        x += tab->width() + gap;
    }
    // Needs at least one tab, as back() on an empty vector is undefined. The built-in sections
    // guarantee that.
    return y + tabs.back()->height();
}

} // namespace

// Only stores the factory; the page itself is made in Gallery::construct. If the tab name is
// already taken, emplace keeps the earlier factory and drops this one.
AddGalleryPage::AddGalleryPage(const std::string& tab, Make make) {
    addedPages().emplace(tab, std::move(make));
}

void Gallery::construct() {
    Observer::construct();
    std::vector<GalleryPage> sections = {{"按钮", make<ButtonsPage>()}, {"页签", make<TabsPage>()},
                                         {"底板", make<PanelsPage>()},  {"图标", make<IconsPage>()},
                                         {"列表", make<ListsPage>()},   {"窗口", make<WindowsPage>()}};
    for (const auto& [name, makePage] : addedPages()) sections.emplace_back(name, makePage());
    std::vector<Ref<ui::UiTabButton>> tabs;
    std::vector<Ref<ui::UiPage>> pages;
    // Tabs and pages are filled in the same pass, so that a tab and its page share one index in
    // both vectors.
    for (const auto& [name, page] : sections) {
        tabs.push_back(make<BlueTabBtnH>(name, font(14)));
        pages.push_back(page);
    }
    const auto content = make<ui::UiTabPages>(tabs, pages);
    const auto window = make<NormalWindow>(content);
    window->setTitle("控件");
    // Initialised by hand before anything is moved, so that the positions set below, and those
    // wrapRows() gives the tabs, come after the content's own set-up.
    content->initUi();
    content->moveTabButton(10, 4);
    // The pages start 10 below what wrapRows() returns: two rows of tabs 30 high give 64, so the
    // pages go to 74. More tabs push the pages down by themselves.
    content->movePages(20, wrapRows(tabs, Config::STAGEWIDTH - 20) + 10);
    // There is nothing behind it.
    window->on(events::CLOSE, this, [](Event&) { runtime().quit(); });
    NormalWindowManager::open("gallery", window);
}

} // namespace app
