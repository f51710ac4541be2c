/*
 * Builds the rename form, checks what was typed, settles how the change is paid for and sends the
 * request. The window passes its kind to the page, which fits texts, item and checks to it. On
 * confirmation the name goes through RenameLogic::refusal(), then takes one of three ways: free,
 * paid with an item, or paid at the mall price. All three end in the same send step, which also
 * raises the event that closes the window.
 */
#include "modules/rename/views/RenameWindow.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/login/LoginLogic.h"
#include "modules/rename/RenameNetLogic.h"

namespace modules::rename {

namespace {

struct Texts {
    std::string title, subtitle, placeholder, question;
};

Texts textsOf(RenameKind kind) {
    if (kind == RenameKind::guild) return {"帮派名称修改", "帮派名称", "请输入帮派名称", "帮派名称更改？"};
    return {"角色呢称修改", "角色昵称", "请输入角色昵称", "角色呢称更改？"};
}

// The item's name in the colour of its quality; empty if the table lacks the item.
std::string itemName(int32_t type, bool inBrackets) {
    const auto* const item = config::ItemConfig::getItemStaticData(type);
    if (!item) return "";
    return platform::coloured(GameConfig::channelColor(int32_t(item->itemcolor)),
                              inBrackets ? "[" + item->name + "]" : item->name);
}

// A share of the stage, but large enough for the texts on a small, dense screen.
Area windowArea() {
    // Both minimums are counted in letters: at a letter size of 20 the window is at least 420 wide
    // and 240 high, however small the share of the stage.
    constexpr double minColumns = 21, minLines = 12;
    const Layout layout("rename");
    const double letter = layout["renamePage"].fontSize("infoSize");
    const Area share = layout.stageShare();
    return share.centred(std::max(share.width, minColumns * letter),
                         std::max(share.height, minLines * letter));
}

} // namespace

void RenamePage::construct() {
    UiPage::construct();
    constexpr int maxNameLength = 20;
    const Layout layout("rename", "renamePage");
    const double gap = layout.gap(), size = layout.fontSize("infoSize");
    const Area inside = area().inset(gap);

    subtitle_ = add<UiLabel>("", colours::green, size);
    random_ = add<UiButton>(skin("RandomNormal"), skin("RandomDown"));
    // The field takes the width that the button and the gap leave over, so random_ has to exist
    // before it.
    input_ = add<HintInput>(inside.width - gap - random_->width(), "", size);
    reminder_ = add<Paragraph>(inside.width, "", colours::cyan, size);
    const auto confirm = add<YellowButton>(" 确 定 ", size);

    input_->setName("newName");
    input_->setMaxChars(maxNameLength);
    input_->setBackground(colours::black);
    input_->setBorder(colours::yellow);
    random_->setName("randomName");

    place(subtitle_).top(inside).left(inside);
    const Area nameRow = placeRow({input_, random_}, gap).below(subtitle_, gap).left(inside);
    place(reminder_).below(nameRow, gap).left(inside);
    place(confirm).bottom(inside).centreX(inside);

    // Each time the field gains the focus its text is wiped, a name typed earlier or drawn at
    // random included.
    input_->on(events::FOCUS_IN, this, [this](Event&) { input_->UiInput::setText(""); });
    random_->onClick(this, &RenamePage::takeRandomName);
    confirm->onClick(this, &RenamePage::confirm);
}

void RenamePage::setKind(RenameKind kind) {
    // The exchange stores the new kind and yields the old one. Opening the window again for the
    // same kind therefore keeps what was typed.
    if (std::exchange(kind_, kind) != kind) input_->setText(""); // a role's name is none for a guild
    const Texts texts = textsOf(kind);
    subtitle_->setText(texts.subtitle);
    input_->setHint(texts.placeholder);
    // Random names are drawn by the hero's sex, so there are none to offer for a guild.
    random_->setVisible(kind == RenameKind::role);
    reminder_->setHtmlText("提示：需要消耗[" + itemName(RenameLogic::itemType(kind), false) +
                           "]，可在商城购买");
}

void RenamePage::takeRandomName() {
    if (const auto* const hero = stores::hero()) input_->setText(login::LoginLogic::getRandomName(hero->sex));
}

// A new name is free for a role or guild that is named by its number. Otherwise it costs the rename item or,
// without one in the bag, the item's price in the mall.
void RenamePage::confirm() {
    const auto* const hero = stores::hero();
    if (!hero) return;
    // Trimming comes before the checks, so a name of nothing but spaces is refused as empty.
    const std::string name = StringUtils::trim(input_->written());
    if (const auto refusal = RenameLogic::refusal(*hero, kind_, name); !refusal.empty()) return hint(refusal);

    const Named current = RenameLogic::current(*hero, kind_);
    // Kind, id and name are captured by value because the step may run later, once the player has
    // answered the question. What he agreed to is then what is sent, even if the field has changed
    // since.
    const auto send = [kind = kind_, id = current.id, name] {
        RenameNetLogic::rename(kind, id, name);
        net::raise(UiEvent::MSG_RENAME_CLOSEWINDOW);
    };
    if (current.isNumber()) return send();

    const int32_t item = RenameLogic::itemType(kind_);
    if (Price::of(item, 1).affordable()) return askToPay(itemName(item, true) + "x1", send);

    const auto* const offer = config::GoodsConfig::getShopVoByType(item);
    if (!offer) return hint("商城暂无该道具");
    const Price price = Price::giftThenIngots(offer->price);
    // The purse is looked at only after the player agrees, so the question appears even if he
    // cannot pay. For a price of 30 it reads "是否确定消耗30元宝进行角色呢称更改？".
    askToPay(std::to_string(price.amount()) + "元宝进行", [price, send] {
        if (affords(price)) send();
    });
}

void RenamePage::askToPay(const std::string& cost, std::function<void()> accepted) {
    ask(this, {.text = "是否确定消耗" + cost + textsOf(kind_).question, .title = "提 示"},
        std::move(accepted));
}

// The title stays empty until setKind() supplies it.
RenameWindow::RenameWindow() : PopUp("", windowArea()) {}

void RenameWindow::construct() {
    PopUp::construct();
    page_ = add<RenamePage>(area());
}

// Needs the page that construct() makes, so it must not be called before that.
void RenameWindow::setKind(RenameKind kind) {
    setTitle(textsOf(kind).title);
    page_->setKind(kind);
}

} // namespace modules::rename
