/*
 * Fills the main layer with sample pages of buttons, lists, grids, values, texts and windows, one
 * behind each tab. Sampler::construct makes the background, the report line and then the pages;
 * each page is a Sheet whose fill makes the widgets and hands them to put, which finds their
 * place. Widgets that pass through watched write their name and the event into the shared report
 * line, and slots write to it directly, so that line has to exist before a page can report
 * anything.
 */
#include "app/Sampler.h"

#include "app/Sheet.h"
#include "config/Config.h"
#include "embedded/Embedded.h"
#include "ui/Alert.h"
#include "ui/UiButtonVariants.h"
#include "ui/UiCombobox.h"
#include "ui/UiNumberList.h"
#include "ui/UiRichTextField.h"
#include "ui/UiSlider.h"
#include "ui/UiTile.h"
#include "ui/UiWindow.h"
#include "widgets/Background.h"
#include "widgets/Buttons.h"
#include "widgets/LoadingView.h"
#include "widgets/UiContainer.h"

namespace app {

using namespace platform;
using namespace ui;
using config::Config;
using widgets::Background;
using widgets::skin;

namespace {

// Null until Sampler::construct makes it. The handlers use it without a check, which is why it is
// made before the pages.
Ref<UiLabel> report; // what the last touch did

// Names a widget and reports its events.
template <class Widget>
Ref<Widget> watched(const std::string& name, Ref<Widget> widget,
                    std::initializer_list<std::string_view> types) {
    // The handler keeps its own copy of the name, because it runs long after this call has
    // returned. A touch on the widget "yellow" thus shows "yellow", a space and the type of the
    // event. The same widget is returned, so the call can stand inside put.
    widget->setName(name);
    for (const std::string_view type : types)
        widget->on(type, widget.get(),
                   [name](Event& event) { report->setText(name + " " + std::string(event.type)); });
    return widget;
}

Ref<UiTabButton> tab(const std::string& label) {
    // The picture for the held button is given twice, as the second and the fourth, and the third
    // is left null. One grid, that of the normal picture, is passed for stretching.
    return make<UiTabButton>(skin("BlueBtnHNormal"), skin("BlueBtnHDown"), nullptr, skin("BlueBtnHDown"),
                             label, 0xe8dcc0, font(16), embedded::skinGrid("BlueBtnHNormal"));
}
// The buttons keep the order of the labels. This matters where data or pages are matched to tabs
// by their position.
std::vector<Ref<UiTabButton>> tabs(std::initializer_list<const char*> labels) {
    std::vector<Ref<UiTabButton>> buttons;
    for (const char* label : labels) buttons.push_back(tab(label));
    return buttons;
}

class Buttons final : public Sheet {
    void fill() override {
        put("YellowButton",
            watched("yellow", make<widgets::YellowButton>("强 化", font(18)), {UiButton::CLICKED}));
        put("RedButton", watched("red", make<widgets::RedButton>("删 除", font(18)), {UiButton::CLICKED}));
        const auto off = make<widgets::YellowButton>("不可用", font(18));
        // The disabled button is watched like the others, so a click that came through in spite of
        // this would show in the report line.
        off->setEnabled(false);
        put("enabled = false", watched("disabled", off, {UiButton::CLICKED}));
        put("UiButton", watched("bag", make<UiButton>(skin("BackpackBtnNormal"), skin("BackpackBtnDown")),
                                {UiButton::CLICKED}));
        put("UiLinkButton",
            watched("link", make<UiLinkButton>(nullptr, nullptr, "查看详情", 0x8fd0ff, font(18)),
                    {UiButton::CLICKED}));
        put("CloseButton", watched("close", make<widgets::CloseButton>(), {UiButton::CLICKED}));

        const auto gift = make<UiIconButton>(skin("YellowBtnNormal"), skin("YellowBtnDown"), nullptr,
                                             skin("VipGiftIcon"), embedded::skinGrid("YellowBtnNormal"));
        // The height follows the style: 44 in the small one, 59 in the large one, where 44 * 1.35
        // = 59.4 is rounded.
        gift->setBgHeight(scaled(44));
        put("UiIconButton", watched("gift", gift, {UiButton::CLICKED}));
        put("UiIconLinkButton",
            watched("talk",
                    make<UiIconLinkButton>(skin("ChatIcon"), skin("YellowBtnNormal"), skin("YellowBtnDown"),
                                           "交谈", 0xffffff, font(18), embedded::skinGrid("YellowBtnNormal")),
                    {UiButton::CLICKED}));
        // The caption of this button is a picture too, so it needs neither a text nor a font.
        const auto login = make<UiBitmapTextButton>(skin("LoginButtonBgNormal"), skin("LoginButtonBgDown"));
        login->setBitmapLabel(skin("LoginBtn"));
        put("UiBitmapTextButton", watched("login", login, {UiButton::CLICKED}));
        const auto coins = make<UiIconLabel>(skin("Coins"), 14, 0xffe9b0);
        coins->setLabel("12800");
        put("UiIconLabel", coins);

        put("UiSwitchButton",
            watched("panelSwitch",
                    make<UiSwitchButton>(skin("HideMainButtonIcon"), skin("HideMainButtonIcon"),
                                         skin("ShowMainButtonIcon"), skin("ShowMainButtonIcon")),
                    {UiSwitchButton::FIRST_CLICKED, UiSwitchButton::LAST_CLICKED}));
        const auto box = make<UiSwitchIconButton>(skin("SubBg7"), skin("SubBg8"), nullptr, skin("HookSkin"),
                                                  embedded::skinGrid("SubBg7"));
        box->setBgSize(scaled(40), scaled(40));
        // Centres the icon in the box. In the small style it stands at (40 - 30) / 2 = 5 and (40 -
        // 28) / 2 = 6, in the large one, with a box of 54, at 12 and 13.
        box->moveIcon(halved(scaled(40) - 30), halved(scaled(40) - 28));
        put("UiSwitchIconButton",
            watched("check", box, {UiSwitchButton::FIRST_CLICKED, UiSwitchButton::LAST_CLICKED}), scaled(40),
            scaled(40));
        put("UiTabButtons",
            watched("tabs", make<UiTabButtons>(tabs({"背包", "装备", "宠物"}), 6), {UiItem::SELECTED}));
        // The entries are changed in place and then moved into the combobox, so the vector must
        // not be used after that.
        auto qualities = tabs({"全部品质", "蓝色以上", "紫色以上"});
        for (const auto& entry : qualities) {
            // Automatic size is turned off before the size is set, so that the entries keep one
            // common width instead of following their labels.
            entry->setIsAutoSize(false);
            entry->setSize(scaled(140), scaled(34));
        }
        put("UiComboboxIcon", watched("choice", make<UiComboboxIcon>(std::move(qualities), skin("Arrow3")),
                                      {UiItem::SELECTED}));
    }
};

// An entry of the sample lists: a name on the left and a level on the right. The labels are made
// in initUi, so setData may come only after it. As setData renews the name, the texts and the
// places together, a row can be given another number at any time.
class Row final : public UiItem {
public:
    Row() : UiItem(skin("SubBg27"), skin("SubBg28"), embedded::skinGrid("SubBg27")) {}
    void initUi() override {
        UiItem::initUi();
        setBgSize(scaled(280), scaled(44));
        name_ = make<UiLabel>("", 0xffffff, font(16));
        level_ = make<UiLabel>("", 0xffe9b0, font(16));
        addChild(name_);
        addChild(level_);
    }
    void setData(uint32_t id) override {
        UiItem::setData(id);
        setName("row" + std::to_string(id));
        name_->setText("侠客 " + std::to_string(id));
        // The level stays within 1 to 90 however large the number is: 1 gives 2, 89 gives 90, and
        // 90 starts again with 1.
        level_->setText(std::to_string(id % 90 + 1) + "级");
        name_->moveTo(scaled(12), halved(bgHeight_ - name_->height()));
        // The level ends 12 before the right edge, so its place depends on the width of its text
        // and is found after the text is set. It takes the height of the name to stand on one line
        // with it.
        level_->moveTo(bgWidth_ - level_->width() - scaled(12), name_->y());
    }

private:
    Ref<UiLabel> name_, level_;
};

// An item in its slot, by its number.
class Slot final : public UiItem {
public:
    // Unlike the labels of a row, the icon and the number label are made together with the slot;
    // initUi just adds them, the icon first so that the number lies over it.
    Slot() : UiItem(skin("BagItemBgNormal"), skin("BagItemBgDown")) {}
    void initUi() override {
        UiItem::initUi();
        addChild(icon_);
        addChild(number_);
    }
    void setData(uint32_t id) override {
        UiItem::setData(id);
        setName("slot" + std::to_string(id));
        static constexpr std::string_view icons[] = {"BagIcon", "VipGiftIcon", "PetIcon", "FriendIcon"};
        // Four icons take turns by the remainder: 1 shows VipGiftIcon, 3 shows FriendIcon and 4
        // begins again with BagIcon.
        icon_->setBitmap(skin(icons[id % std::size(icons)]));
        // Icons may differ in size, so the centre is worked out after the bitmap is set. The same
        // goes for the number, which is held to the lower right corner by its own width and
        // height.
        icon_->moveTo(halved(background_->width() - icon_->width()),
                      halved(background_->height() - icon_->height()));
        number_->setText(std::to_string(id));
        number_->moveTo(background_->width() - number_->width() - 3,
                        background_->height() - number_->height() - 1);
    }
    // Takes away the icon and the number but leaves their places alone, since setData works them
    // out anew.
    void clear() override {
        UiItem::clear();
        icon_->setBitmap(nullptr);
        number_->setText("");
    }
    // The name is read when the touch comes, so the report tells the number the slot has at that
    // moment. A name copied by watched would keep the first one.
    void clicked() override { report->setText(name() + " clicked"); }
    void doubleClicked() override { report->setText(name() + " clicked twice"); }

private:
    Ref<Picture> icon_ = make<Picture>();
    Ref<UiLabel> number_ = make<UiLabel>("", 0xffffff, 12);
};

class Lists final : public Sheet {
    void fill() override {
        const double height = scaled(380);
        const auto list = make<UiVList>(kind<Row, UiItem>(), scaled(280), height);
        put("UiVList, 10000", watched("list", list, {events::CHANGE, UiScroll::STOPPED}));
        // The entries are the numbers 1 to 10000. With rows of 44 in a height of 380, no more than
        // ten of them can be in view, even partly.
        list->setData(upTo(10000));

        const auto switched = make<UiTabList>(make<UiTabButtons>(tabs({"好友", "仇人"}), 6),
                                              make<UiVList>(kind<Row, UiItem>(), scaled(280), scaled(330)));
        // The list begins 50 down to leave room for the tabs, and 50 + 330 makes up the 380 given
        // to put. In the large style rounding makes this 68 + 446 = 514 against 513.
        switched->moveList(0, scaled(50));
        put("UiTabList", watched("friends", switched, {UiTabList::TabButtonSelect}), scaled(280), height);
        // One set of numbers for each tab, in the order of the tabs. Four rows need 176 of the 330
        // and fit; thirty need 1320 and have to be scrolled.
        switched->setData({upTo(4), upTo(30)});

        const auto row = make<UiHList>(kind<Slot, UiItem>(), scaled(250), scaled(60));
        put("UiHList", watched("icons", row, {events::CHANGE, UiScroll::STOPPED}));
        row->setData(upTo(40));
    }
};

class Grids final : public Sheet {
    void fill() override {
        const auto bag = make<UiTurnPages>(kind<Slot, UiItem>(), 4, 6, 6, 6);
        bag->setPageIconSkin(skin("PageFirst"), skin("PageLast"));
        // With this set, a slot has a use for doubleClicked, which reports "clicked twice" instead
        // of "clicked".
        bag->setIsCanDoubleClick(true);
        bag->setData(upTo(60));
        // The width of 0 leaves the measuring to put. The height is given as 30 more than the
        // pages measure, so that the next row starts lower.
        put("UiTurnPages", watched("bagPages", bag, {UiTurnPages::PAGE_UP, UiTurnPages::PAGE_DOWN}), 0,
            bag->getHeight() + 30);

        const auto worn = make<UiTile>(kind<Slot, UiItem>(), scaled(200), scaled(200), 3, 3);
        // The tile is started by hand here, before it gets its data and before put adds it to the
        // sheet.
        worn->initUi();
        worn->setData(upTo(7));
        put("UiTile", watched("worn", worn, {events::CHANGE}));

        newRow();
        const auto pages = make<UiTurnPages>(kind<Slot, UiItem>(), 1, 6, 6, 6);
        const auto shop = make<UiTabTurnPages>(make<UiTabButtons>(tabs({"道具", "宝石"}), 6), pages);
        // Makes room for the tabs above the pages, as in the tabbed list. The two sets of data
        // that follow belong to the two tabs in their order.
        shop->moveTurnPages(0, scaled(50));
        shop->setData({upTo(20), upTo(9)});
        put("UiTabTurnPages", shop);
    }
};

// Builds a slider from its background, bar and handle; the bar gets the same width and height as
// the whole. The handle has a name of its own, such as "volumeHandle", so it can be told from the
// slider, which is the one that reports.
Ref<UiSlider> slider(const std::string& name, int32_t direction, double width, double height) {
    const auto background = make<NineSlice>(skin("SliderSubBg"), embedded::skinGrid("SliderSubBg"));
    const auto bar =
        make<UiProgressBar>(skin("AutoSliderPro"), embedded::skinGrid("AutoSliderPro"), width, height);
    const auto handle = make<UiButton>(skin("AutoSliderBtnNormal"), skin("AutoSliderBtnDown"));
    handle->setName(name + "Handle");
    return watched(name, make<UiSlider>(background, bar, handle, width, height, direction),
                   {events::CHANGE, events::COMPLETE});
}

class Values final : public Sheet {
    void fill() override {
        const double width = scaled(300);
        const auto life =
            make<UiProgressBar>(skin("ProgressBarRed"), embedded::skinGrid("ProgressBarRed"), width, 26);
        // The progress and the title are set apart from each other: 0.64 fills the bar, and
        // "640/1000" is plain text that has to be changed along with it.
        life->setProgress(0.64);
        life->setTitleFormat(font(12), 0xffffff, TextAlign::center);
        life->setTitle("640/1000");
        const auto frame = make<UiPage>();
        // The background is added first so that it lies beneath the bar. It is 10 wider and, with
        // 36 against 26, 10 higher, so the bar placed at (5, 5) has a margin of 5 on each side.
        frame->addChild(make<Background>("AutoSliderBg", width + 10, 36));
        life->moveTo(5, 5);
        frame->addChild(life);
        put("UiProgressBar", frame);
        put("UiSlider", slider("volume", UiSlider::HORIZONTAL, width, 29));
        newRow();

        const auto date = make<UiPage>();
        double x = 0;
        for (const auto& [name, most] : {std::pair{"hour", 23u}, {"minute", 59u}}) {
            const auto drum =
                make<UiNumberList>(0, most, font(22), skin("SubBg9"), embedded::skinGrid("SubBg9"));
            // Each drum is put where the one before ended, plus a gap of 10, and moved down by its
            // own numBgY. At the end x holds the full width, the last gap included, and goes to
            // put as the width of the pair.
            drum->moveTo(x, drum->numBgY());
            x += drum->getWidth() + 10;
            date->addChild(watched(name, drum, {events::CHANGE}));
        }
        put("UiNumberList", date, x, scaled(150));
        // An upright slider swaps the measures of the other one: 29 is now the width, and the
        // length is the height.
        put("UiSlider, upright", slider("zoom", 0, 29, scaled(150)));
        const auto input = make<UiPage>();
        const auto field = make<UiInput>(scaled(230), 0xffffff, font(18), "");
        field->setName("input");
        // In the small style the field of 230 starts at 10, which leaves 10 on either side within
        // the background of 250.
        field->moveTo(scaled(10), scaled(8));
        input->addChild(make<Background>("InputBg", scaled(250), scaled(46)));
        input->addChild(field);
        put("UiInput", input);
        const auto logo = make<AnimatedBitmap>(skin("Loading"), 96, 96, FrameRateTimer(12), 12);
        logo->play();
        put("AnimatedBitmap", logo);
    }
};

class Texts final : public Sheet {
    void fill() override {
        put("UiLabel", make<UiLabel>("江湖夜雨十年灯", 0xffe9b0, font(24)));
        put("UiLinkLabel", make<UiLinkLabel>("点击查看", 0x8fd0ff, font(18)));
        const auto outlined = make<UiLabel>("大侠请留步", 0xffffff, font(20));
        outlined->setFilters(UiUtils::stroke());
        put("stroke", outlined);
        newRow();

        const auto story = make<UiTextArea>(font(16), 0xe8dcc0);
        // The width is set before the text, since it decides where the lines break.
        story->setWidth(scaled(300));
        story->setHtmlText("东胜神洲，海外有一国土，名曰傲来国。国近大海，海中有一座名山，唤为"
                           "<font color='#ffd060'><b>花果山</b></font>。此山乃十洲之祖脉，三岛之来龙。");
        put("UiTextArea", story, scaled(300), scaled(120));

        TextFormat format{{font(16), 0xffffff}};
        const auto chat = make<UiRichTextField>(scaled(400), format);
        // Fills the list with 32 makers, for the skins Face0 to Face31. Each holds its key by
        // value, because the loop variable is gone when it runs, and each call makes a new
        // picture, as one display object cannot stand in several places of a text.
        for (int i = 0; i < 32; ++i)
            chat->faceIcon.push_back([key = "Face" + std::to_string(i)] {
                const auto face = make<AnimatedBitmap>(skin(key), 25, 25, FrameRateTimer(4), 4);
                face->play();
                return face;
            });
        // The list has one number for each {f} in the text: one here and two in the next message.
        // The numbers have to stay within the 32 faces added above.
        chat->append("<font color='#ffd060'><a href='event:player'>小龙虾</a></font>：有人去桃花潭吗？{f}",
                     {3});
        chat->append("<font color='#8fd0ff'><a href='event:player'>白骨夫人</a></font>：{f}我来了，等我{f}",
                     {12, 20});
        put("UiRichTextField", watched("chat", chat, {events::LINK}), scaled(400), scaled(120));
    }
};

struct Window final : UiWindow {
    using UiWindow::UiWindow;
    void initUi() override {
        // The base goes first: the background and the close button are measured right after it.
        UiWindow::initUi();
        // The upper edge of the stretchable part of AlertBg serves as the height of the title bar.
        // The close button is centred in that strip, 4 from the right edge, and the content starts
        // 26 below it, so another skin needs a fitting grid.
        const double bar = embedded::skinGrid("AlertBg").y;
        moveCloseBtn(background_->width() - closeButton_->width() - 4, halved(bar - closeButton_->height()));
        moveContainer(scaled(30), bar + scaled(26));
    }
};

class Windows final : public Sheet {
    template <class Opens>
    void button(const std::string& caption, const std::string& name, Opens opens) {
        // The name goes to the button that opens something, while the caption stands above it on
        // the sheet. The handler keeps a copy of the function it was given.
        const auto made = make<widgets::YellowButton>("打 开", font(18));
        made->setName(name);
        made->on(UiButton::CLICKED, this, [opens](Event&) { opens(); });
        put(caption, made);
    }
    void fill() override {
        button("Alert", "openAlert", [] {
            Alert::show("提示", "确定花费<font color='#ffd060'>50元宝</font>立即完成吗？",
                        Alert::OK | Alert::CANCEL,
                        {nullptr, [](CloseEvent& answer) {
                             // The report shows the number of the button that closed the alert, so
                             // the two answers can be told apart.
                             report->setText("alert answered " + std::to_string(answer.buttonType));
                         }});
        });
        button("Alert, one button", "openNotice", [] { Alert::show("提示", "背包已满，请整理后再来。"); });
        button("UiWindow", "openWindow", [] {
            const auto content = make<UiPage>();
            content->addChild(make<UiLabel>("窗口内容", 0xffffff, font(18)));
            const double width = scaled(420), height = scaled(260);
            const auto close = make<widgets::CloseButton>();
            close->setName("close");
            const auto window =
                make<Window>(width, height, content, skin("AlertBg"), embedded::skinGrid("AlertBg"), close);
            // The window goes into the WINDOWS container and not onto the sheet, so it is centred
            // by the size of the stage and not by that of the page.
            window->moveTo(halved(Config::STAGEWIDTH - width), halved(Config::STAGEHEIGHT - height));
            widgets::UiContainer::get(widgets::UiContainer::WINDOWS)
                ->addChild(watched("window", window, {events::CLOSE}));
        });
        button("Loading", "openLoading", [] {
            widgets::Loading::show();
            // The view does not depend on a further touch: the clock hides it again. The null
            // owner means that this call is not tied to the sheet.
            platform::clock().after(3000, nullptr, [] { widgets::Loading::hide(); });
        });
        button("ChatSoundLoading", "openRecording", [] { widgets::ChatSoundLoading::show(); });
    }
};

} // namespace

// The order of the children is the order of drawing: the background comes first, then the report
// line, then the pages. The tabs and the pages are matched by position, so a new page needs its
// label at the same place in the list.
void Sampler::construct() {
    Observer::construct();
    Container* const layer = widgets::UiContainer::get(widgets::UiContainer::MAIN);
    layer->addChild(make<Background>("MainBg", Config::STAGEWIDTH, Config::STAGEHEIGHT));
    report = make<UiLabel>("", 0xa0ffa0, font(14));
    report->setName("report");
    report->moveTo(scaled(20), Config::STAGEHEIGHT - scaled(34));
    layer->addChild(report);
    const auto pages =
        make<UiTabPages>(tabs({"按钮", "列表", "格子", "数值", "文字", "窗口"}),
                         std::vector<Ref<UiPage>>{make<Buttons>(), make<Lists>(), make<Grids>(),
                                                  make<Values>(), make<Texts>(), make<Windows>()},
                         scaled(8));
    pages->initUi();
    pages->moveTabButton(scaled(20), scaled(14));
    // The pages start 74 down, below the tabs. A sheet counts this offset when it works out how
    // much height is left for its rows.
    pages->movePages(scaled(20), scaled(74));
    layer->addChild(pages);
}

} // namespace app
