#include "modules/loginPrize/views/LoginPrizeWindow.h"

#include "config/CommonData.h"
#include "embedded/Embedded.h"
#include "modules/loginPrize/LoginPrizeLogic.h"
#include "stores/CustomPools.h"
#include "widgets/FittedImage.h"
#include "widgets/Formats.h"
#include "widgets/ItemIcon.h"
#include "widgets/ItemLooks.h"
#include "widgets/PrizeStrip.h"

namespace modules::loginPrize {

using stores::LoginPrizeData;

namespace {

constexpr double gap = 6, widthShare = 0.6, heightShare = 0.64;

LoginPrizeData& prizes() {
    return stores::CustomPools::loginPrizeData();
}

int32_t flipsLeft() {
    return prizes().prizeCount - prizes().prizedCount;
}

double textSize() {
    return Layout("loginPrize").number("textSize");
}

} // namespace

// An item under a cover, which is a button.
class LoginPrizeCell final : public UiPage {
public:
    explicit LoginPrizeCell(Ref<config::ItemVo> decoration)
        : UiPage(Area(0, 0, itemIconSize(), itemIconSize())), decoration_(std::move(decoration)) {}

    void construct() override {
        UiPage::construct();
        icon_ = add<ItemIcon>();
        icon_->showGoods(decoration_);
        icon_->setVisible(false);
        cover = add<UiButton>(platform::Bitmap::create(toInt(getWidth()), toInt(getHeight())));
        cover->setName("coveredCard");
        cover->add<FittedImage>(area(), "uiIcon/loginPrize");
    }

    void showPrize(const Ref<config::ItemVo>& item) {
        icon_->showGoods(item);
        icon_->setName("wonCard");
        open();
    }

    // Shows under a veil what the card might have brought.
    void uncover() {
        if (!cover->visible()) return;
        open();
        const auto veil = add<Background>("SubBg26", getWidth(), getHeight());
        veil->setTouchable(false);
    }

    Ref<UiButton> cover;

private:
    void open() {
        cover->setVisible(false);
        icon_->setVisible(true);
    }

    Ref<config::ItemVo> decoration_;
    Ref<ItemIcon> icon_;
};

LoginPrizeWindow::LoginPrizeWindow()
    : NoTileWindow(toInt(Config::STAGEWIDTH * widthShare), toInt(Config::STAGEHEIGHT * heightShare),
                   make<UiPage>(), skin("OpenSystemBg"), embedded::skinGrid("OpenSystemBg"),
                   make<CloseButton>()) {}

void LoginPrizeWindow::construct() {
    NoTileWindow::construct();
    place(Ref<DisplayObject>(this)).centre(stageArea());
    Area rest = area().inset(2 * gap, gap);
    const Area bar = rest.cutTop(closeButton_->height());
    place(add<Background>("TitleBgRed")).fill(bar.inset(bar.width / 5, gap / 2));
    place(add<UiLabel>("连续登陆奖励", colours::yellow, std::max<double>(fontSize(20), textSize())))
        .centre(bar);
    place(closeButton_).right(bar).centreY(bar);

    page_ = add<UiPage>(rest.inset(0, gap));
    rest = page_->area();
    addCards(rest.cutLeft(rest.width / 2, gap));
    addLegend(rest);
    showFlipsLeft();
}

void LoginPrizeWindow::addCards(Area half) {
    constexpr int32_t lastRow = 7;
    constexpr size_t side = 3;
    flips_ = page_->add<MarkupLabel>("", colours::white, textSize());
    place(flips_).centre(half.cutTop(flips_->height(), gap));
    auto decorations = LoginPrizeData::getRandomItems(std::clamp(prizes().loginContinueDays, 1, lastRow));
    decorations.resize(side * side);
    const double width = half.width / side, height = half.height / side;
    for (size_t k = 0; k < decorations.size(); ++k) {
        const auto card = page_->add<LoginPrizeCell>(decorations[k]);
        const size_t column = k / side, row = k % side;
        place(card).centre({half.x + double(column) * width, half.y + double(row) * height, width, height});
        card->cover->onClick(this, [this, flipped = card.get()] { flip(*flipped); });
        cards_.push_back(card.get());
    }
}

void LoginPrizeWindow::addLegend(Area half) {
    constexpr int32_t legendRows = 3;
    place(page_->add<Background>("SubBg7")).fill(half);
    half = half.inset(gap);
    const double line = textSize() + gap;
    const auto addRow = [&](std::string days, std::string flips, uint32_t colour) {
        Area row = half.cutTop(line);
        place(page_->add<UiLabel>(std::move(days), colour, textSize())).centre(row.cutLeft(row.width / 2));
        place(page_->add<UiLabel>(std::move(flips), colour, textSize())).centre(row);
    };
    addRow("连续登陆", "抽奖次数", colours::title);
    for (int32_t days = 1; days <= legendRows; ++days)
        addRow(std::to_string(days) + "天", std::to_string(days) + "次", colours::white);
    place(page_->add<Background>(DivLine1)).fill(half.cutTop(2, gap));
    place(page_->add<MarkupLabel>("已连续登陆" + inColour(colours::red, prizes().loginContinueDays) + "天",
                                  colours::white, textSize()))
        .centre(half.cutTop(line));
    addExtraPrize(half);
}

void LoginPrizeWindow::addExtraPrize(Area where) {
    constexpr int64_t retry = 500;
    const uint32_t day = LoginPrizeData::getCreateRoleDay();
    if (day == 0) { // the creation date or the server's clock has not arrived yet
        platform::clock().after(retry, this, [this, where] { addExtraPrize(where); });
        return;
    }
    const auto prize = extraPrize(config::CommonData::createRoleDate, day);
    const auto text = page_->add<Paragraph>(
        where.width,
        prize ? std::to_string(prize->date.month + 1) + "月" + std::to_string(prize->date.day) +
                    "日登陆可获得额外的奖励，仅限当日领取哦！"
              : "连续登录7天以上，每天都可以获得丰厚的奖励。时间中断的话，将会重新计算连续登录时间！",
        colours::title, textSize());
    place(text).centre(where.cutTop(text->height()));
    if (!prize) return;
    const auto claim = page_->add<SkinButton>(SkinButton::Skins{"RechAwardNormal", "RechAwardDown"});
    claim->setName("extraPrize");
    place(claim).centre(where.cutRight(claim->width() + 2 * gap));
    page_->add<PrizeStrip>(where, PrizeStrip::CENTRE)->show({itemOfType(prize->itemType, 1)});
    claim->onClick(this, LoginPrizeNetLogic::queryLoginSpeicalGetPrize);
}

void LoginPrizeWindow::showFlipsLeft() {
    flips_->setHtmlText("今日可翻牌数：" + inColour(colours::green, outOf(flipsLeft(), prizes().prizeCount)));
}

void LoginPrizeWindow::flip(LoginPrizeCell& card) {
    if (flipsLeft() <= 0) return hint("今日抽奖次数已经用完");
    waiting_ = &card;
    lock(true);
    LoginPrizeNetLogic::queryLoginGetPrize();
}

void LoginPrizeWindow::lock(bool flag) {
    constexpr int64_t longestLock = 15'000; // the answer may be lost
    page_->setTouchChildren(!flag);
    platform::clock().cancel(unlock_);
    if (flag) unlock_ = platform::clock().after(longestLock, this, [this] { lock(false); });
}

void LoginPrizeWindow::openSinglePrizeItem(const Ref<config::ItemVo>& item) {
    if (waiting_) std::exchange(waiting_, nullptr)->showPrize(item);
    refresh();
}

void LoginPrizeWindow::refresh() {
    constexpr int64_t beforeUncovering = 1000;
    showFlipsLeft();
    lock(false);
    if (flipsLeft() == 0 && !ending_)
        ending_ = platform::clock().after(beforeUncovering, this, [this] { uncoverAll(); });
}

void LoginPrizeWindow::uncoverAll() {
    constexpr int64_t beforeClosing = 3000;
    for (LoginPrizeCell* const card : cards_) card->uncover();
    platform::clock().after(beforeClosing, this, [this] { close(); });
}

} // namespace modules::loginPrize
