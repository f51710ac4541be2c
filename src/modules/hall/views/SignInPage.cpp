/*
 * Builds the daily sign-in page: a column with the month, the total and the sign-in button, a
 * calendar, and tabs with the rewards. beginDay draws what follows from the date alone and asks
 * for the sign-in data; updateData then fills in marks, claims and the button. watchDate repeats
 * this cycle when the server's date changes. SignInData is the shared state, which the calendar
 * and the reward tabs read for themselves.
 */
#include "config/ServerClock.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/SignInData.h"
#include "modules/hall/SignInLogic.h"
#include "modules/hall/views/Pages.h"
#include "ui/UiUtils.h"
#include "widgets/FittedImage.h"
#include "widgets/ItemLooks.h"
#include "widgets/LinkManagers.h"
#include "widgets/PrizeStrip.h"

namespace modules::hall {

namespace {

constexpr double gap = 8;

std::string styled(const std::string& picture) {
    return picture + UiConfig::getStyle();
}

// The grid is built once, and show only changes texts, colours and visibility. It holds the same
// number of cells for each month, so days outside the month fill the rest in grey.
class Calendar final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        constexpr int32_t week = 7, weeks = MonthLayout::CELLS / week;
        constexpr uint32_t signedGreen = 0x40c050;
        constexpr double opacity = 0.22;
        UiPage::construct();
        // The extra row is for the weekday pictures. Widths and heights are rounded down to whole
        // units, so the cells stay within the area.
        const double width = std::floor(getWidth() / week), height = std::floor(getHeight() / (weeks + 1));
        for (int32_t day = 0; day < week; ++day)
            add<FittedImage>(Area(day * width, 0, width, height).inset(2),
                             styled("uiIcon/Day" + std::to_string(day)));
        for (int32_t index = 0; index < MonthLayout::CELLS; ++index) {
            // Row 0 belongs to the weekdays. Index 9 lands in row 9 / 7 + 1 = 2 and column 9 % 7 =
            // 2.
            const int32_t row = index / week + 1;
            const Area cell = Area(index % week * width, row * height, width, height).inset(2);
            place(add<Background>("SubBg7")).fill(cell);
            const auto ground = UiUtils::getShapeRect(cell.width, cell.height, signedGreen, opacity);
            ground->moveTo(cell.x, cell.y);
            addChild(ground);
            // The braces are evaluated from left to right, so the number is added before the mark
            // and the mark is drawn above it.
            cells_.push_back({ground, add<UiLabel>("", colours::white, fontSize()),
                              add<FittedImage>(cell, styled("uiDny/SignIn"))});
            place(cells_.back().number).centre(cell);
            cells_.back().mark->setName("signedMark");
        }
    }

    // With withMarks false no day is marked, whatever SignInData holds, which is needed while its
    // data may belong to another month.
    void show(const platform::LocalDate& date, bool withMarks) {
        const MonthLayout month = SignInLogic::getDaysObj(date);
        for (size_t index = 0; index < cells_.size(); ++index) {
            // Days count from 0 here: with preNum 3, index 3 is day 0, the first of the month.
            // isSigned takes the same count, whereas date.day starts at 1, hence the day + 1
            // below.
            const int32_t day = int32_t(index) - month.preNum;
            const bool inMonth = day >= 0 && day < month.dayNum;
            const DateCell& cell = cells_[index];
            cell.number->setText(std::to_string(month.arr[index]));
            cell.number->setTextColor(!inMonth              ? colours::grey
                                      : day + 1 == date.day ? colours::red
                                                            : colours::white);
            // inMonth is tested first, so isSigned is never asked about a day outside the month.
            const bool isSigned = withMarks && inMonth && SignInData::getInstance().isSigned(day);
            cell.ground->setVisible(isSigned);
            cell.mark->setVisible(isSigned);
        }
    }

private:
    struct DateCell {
        Ref<platform::Shape> ground;
        Ref<UiLabel> number;
        Ref<FittedImage> mark;
    };

    std::vector<DateCell> cells_;
};

// A tab for each number of sign-ins that earns a reward, and that reward.
class AwardPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        Area rest = area();
        Area box = rest.cutBottom(itemIconSize() + 2 * gap);
        place(add<Background>("SubBg8")).fill(box);
        box = box.inset(2 * gap, 0);
        status_ = add<MarkupLabel>();
        place(status_).right(box).centreY(box);
        box.cutRight(4 * fontSize());
        prizes_ = add<PrizeStrip>(box);
        for (const int32_t count : times_) {
            const auto tab = add<BlueTabButton4>("签到" + std::to_string(count) + "次", fontSize(15));
            // Each tab gives up 2 units, which spread turns into spacing: 4 tabs in a width of 300
            // are 73 wide each. With no counts the loop does not run, so nothing is divided by 0.
            place(tab).size(std::floor(rest.width / double(times_.size())) - 2, rest.height);
            // Taken before the push_back, so the size is this tab's own index.
            tab->onClick(this, [this, index = tabs_.size()] { select(index); });
            tabs_.push_back(tab);
        }
        if (!tabs_.empty()) spread(tabs_, rest);
        select(0);
    }

    // The last claimed index wins: claims at 0 and 2 select 2. With none claimed the first tab is
    // selected.
    void selectHighestClaimed() {
        size_t highest = 0;
        for (size_t i = 0; i < times_.size(); ++i)
            if (SignInData::getInstance().isClaimed(int32_t(i))) highest = i;
        select(highest);
    }

private:
    void select(size_t index) {
        constexpr size_t mostIcons = 6;
        // Also covers an empty list, for which construct still calls select(0).
        if (index >= times_.size()) return;
        for (size_t i = 0; i < tabs_.size(); ++i) tabs_[i]->setSelected(i == index);
        prizes_->show(SignInLogic::getAward(times_[index], mostIcons));
        const SignInData& data = SignInData::getInstance();
        // Until the claims are known the label stays hidden, since "not claimed" would be a guess.
        status_->setVisible(data.knowsAwards());
        status_->setHtmlText(data.isClaimed(int32_t(index)) ? inColour(colours::red, "已领取")
                                                            : inColour(colours::green, "未领取"));
    }

    // One index serves times_, tabs_ and isClaimed, so tabs_ must keep the order of this list.
    const std::vector<int32_t> times_ = SignInLogic::getTimes();
    std::vector<Ref<BlueTabButton4>> tabs_;
    Ref<PrizeStrip> prizes_;
    Ref<MarkupLabel> status_;
};

class SignInPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        const Layout layout("hall", "signIn");
        Area rest = area().inset(gap);
        addColumn(rest.cutLeft(layout.number("columnWidth"), gap));
        place(add<Background>("LineVertical")).fill(rest.cutLeft(2, gap));
        awards_ = add<AwardPage>(rest.cutBottom(layout.number("awardsHeight"), gap));
        calendar_ = add<Calendar>(rest);
        SignInManage::updateData.on(this, &SignInPage::updateData);
        TimeUpdateLinkManager::updateTime.on(this, &SignInPage::watchDate);
        // Comes last, because it draws into month_ and calendar_ and its request is answered
        // through the subscription above. No marks yet: SignInData may still hold what an earlier
        // visit left.
        beginDay(false);
    }

private:
    void addColumn(Area column) {
        constexpr size_t vipIcons = 3;
        const auto link = add<UiLinkLabel>("激活VIP特权后领取", colours::green, fontSize(15));
        place(link).centre(column.cutBottom(link->height(), gap));
        link->setTouchable(GameConfig::isUnlimitedIp); // elsewhere nothing is sold
        link->on(events::CLICK, this, [](Event&) { net::raise(UiEvent::VIP_SHOW); });
        auto vipAward = SignInLogic::getAward(SignInLogic::VIP_AWARD, vipIcons);
        // Cuts the list or pads it with default items, so the strip has three frames in either
        // case.
        vipAward.resize(vipIcons);
        add<PrizeStrip>(column.cutBottom(itemIconSize(), 3 * gap), PrizeStrip::CENTRE)->show(vipAward);
        sign_ = add<YellowButton>(" 签 到 ", fontSize(22));
        sign_->setName("signIn");
        // Stays disabled until updateData knows whether today is already signed.
        sign_->setEnabled(false);
        sign_->onClick(this, SignInNetLogic::doSignIn);
        place(sign_).centre(column.cutBottom(sign_->height(), 2 * gap));
        const Area band = column.cutBottom(ListHeader::usualHeight(), gap);
        add<FittedImage>(band, styled("uiIcon/TimesBg"));
        total_ = add<UiLabel>("本月累计签到0次", colours::title, fontSize(16));
        place(total_).centre(band);
        add<FittedImage>(column, styled("uiDny/MonthBg"));
        // Shares the column with the background added before it and so lies above it. beginDay
        // chooses the picture.
        month_ = add<FittedImage>(column, FittedImage::keepShape);
    }

    void beginDay(bool keepsMarks) {
        shown_ = config::serverDate();
        month_->show(styled("uiDny/Month" + std::to_string(shown_.month)));
        calendar_->show(shown_, keepsMarks);
        SignInNetLogic::askSignInfo();
    }

    // Runs with each time signal but acts only on a new date. From the 14th to the 15th the marks
    // stay while the new data is on its way; from the 31st to the 1st they go, since they belong
    // to the old month.
    void watchDate() {
        const platform::LocalDate now = config::serverDate();
        if (now.day != shown_.day || now.month != shown_.month) beginDay(now.month == shown_.month);
    }

    void updateData() {
        const SignInData& data = SignInData::getInstance();
        calendar_->show(config::serverDate(), true);
        awards_->selectHighestClaimed();
        total_->setText("本月累计签到" + std::to_string(data.signNum()) + "次");
        // Label and state follow the same answer, so a day that is already signed cannot be signed
        // again from here.
        sign_->setLabel(data.ifSignToday() ? " 已 签 " : " 签 到 ");
        sign_->setEnabled(!data.ifSignToday());
    }

    platform::LocalDate shown_{};
    Ref<FittedImage> month_;
    Ref<YellowButton> sign_;
    Ref<UiLabel> total_;
    Ref<Calendar> calendar_;
    Ref<AwardPage> awards_;
};

} // namespace

Ref<UiPage> makeSignInPage(const Area& area) {
    return make<SignInPage>(area);
}

} // namespace modules::hall
