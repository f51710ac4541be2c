/*
 * Shows the time spent online today and this week, with a lever that draws a prize and a button
 * that claims last week's money. A pull raises the shared flag ifAwarding, plays an effect and
 * requests the draw only after it. The labels are written in two steps: updateData writes what the
 * pools hold and then calls timeUpdate, which writes what changes with the minutes. Both return
 * early while OnlineLogic::ifResearchInfo() is true.
 */
#include "config/CommonData.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/OnlineLogic.h"
#include "modules/hall/views/AwardBlock.h"
#include "modules/hall/views/OnlineSlider.h"
#include "modules/hall/views/Pages.h"
#include "stores/CustomPools.h"
#include "stores/LoginPrizeData.h"
#include "stores/OnlinePools.h"
#include "ui/Input.h"
#include "widgets/Effects.h"
#include "widgets/Formats.h"
#include "widgets/LinkManagers.h"
#include "widgets/PictureTitles.h"

namespace modules::hall {

namespace {

constexpr double gap = 8;

std::string caption(std::string_view text) {
    return inColour(colours::yellow, text);
}

std::string number(int64_t value) {
    return inColour(colours::green, value);
}

// The lever. A press arms it, the release pulls it, and the draw is requested when the pull has ended.
class HandlerCell final : public UiPage {
public:
    void construct() override {
        UiPage::construct();
        setName("lever");
        const Layout layout = Layout("hall", "online")["lever"];
        const auto body = add<Picture>(skin("Handler"));
        handle_ = add<Picture>(skin("Hand"));
        handle_->moveTo(body->width() - layout.number("padX"),
                        body->height() - handle_->height() - layout.number("padY"));
        pullPlace_ = {body->width(), layout.number("padY")};
        on(Input::press(), this, [this](Event&) { arm(); });
    }

private:
    // A press that ifCanAward() refuses has no effect. Otherwise the release is awaited on the
    // stage and not on the lever, because the pointer may have left the lever by then.
    // Deactivation counts as a release, since the real one may go to another window.
    void arm() {
        if (!OnlineLogic::ifCanAward()) return;
        armed_ = OnlineData::getInstance().ifAwarding = true;
        stage()->on(Input::release(), this, &HandlerCell::onRelease);
        stage()->on(events::DEACTIVATE, this, &HandlerCell::onRelease);
    }

    void onRelease(Event&) {
        constexpr uint32_t rate = 5;
        // A release and a deactivation may both follow one press. The exchange lets the first
        // through and turns the others away, so one press gives one pull.
        if (!std::exchange(armed_, false)) return;
        // Without a stage there is no pull to show: the flag goes down again and no draw is
        // requested.
        if (!stage()) return void(OnlineData::getInstance().ifAwarding = false);
        const Layout layout = Layout("hall", "online")["lever"];
        handle_->setVisible(false);
        pull_ = add<BaseEffect>(toInt(layout.number("effect")), pullPlace_, rate, 1,
                                toInt(layout.number("offsetX")), toInt(layout.number("offsetY")));
        // endPull drops the effect, so it is put off until the effect has returned from its own
        // completion callback. Calling it directly would remove the object whose code is still
        // running.
        pull_->setMovieComplete(
            {this, [this] { platform::clock().soon(pull_.get(), [this] { endPull(); }); }});
        pull_->play();
    }

    void endPull() {
        handle_->setVisible(true);
        drop(pull_);
        OnlineData::getInstance().ifAwarding = false; // the pending request now keeps the lever still
        OnlineNetLogic::getHourAward();
    }

    Ref<Picture> handle_;
    Ref<BaseEffect> pull_;
    Point pullPlace_;
    // True from an accepted press until the first release or deactivation after it.
    bool armed_ = false;
};

class OnlinePage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        // OnlineData is a singleton and outlives the page. A pull cut short when an earlier page
        // closed could have left the flag raised.
        OnlineData::getInstance().ifAwarding = false;
        OnlineData::getInstance().ifCurAward.end();
        Area rest = area().inset(gap);
        addWeek(rest.cutBottom(Layout("hall", "online").number("weekHeight"), gap));
        addLottery(rest);
        OnlineManage::updateData.on(this, &OnlinePage::updateData);
        TimeUpdateLinkManager::updateTime.on(this, &OnlinePage::timeUpdate);
        OnlineNetLogic::searchInfo();
    }

private:
    Ref<MarkupLabel> addLabel() {
        return add<MarkupLabel>("", colours::white, Layout("hall", "online").fontSize("size"));
    }

    void addLottery(Area rest) {
        const auto title = add<OnlineTitle1>();
        place(title).centre(rest.cutTop(title->height(), gap));
        const auto tip = add<UiLabel>("下\n拉\n摇\n奖", colours::yellow, fontSize(16));
        const auto arrow = add<Arrow2>();
        placeColumn({tip, arrow}, 0).centre(rest.cutRight(arrow->width(), gap));
        place(tip).centreX(arrow);
        // The lever is made early because its width decides how much of rest remains, but it joins
        // the children only after the background, so that it is drawn above it.
        const auto lever = make<HandlerCell>();
        place(lever).centre(rest.cutRight(lever->width()));
        place(add<Background>("SubBg14")).fill(rest);
        addChild(lever);

        rest = rest.inset(1.5 * gap);
        today_ = addLabel();
        continue_ = addLabel();
        grid_ = addLabel();
        // An area two lines high: today_ stands in its middle at the left, while continue_ and
        // grid_ share the right side, one above the other.
        const Area lines = rest.cutTop(2 * today_->height(), gap / 2);
        place(today_).left(lines).centreY(lines);
        place(continue_).right(lines).top(lines);
        place(grid_).right(lines).bottom(lines);
        slider_ = add<OnlineSlider>(rest.cutBottom(OnlineSlider::usualHeight(), gap), OnlineLogic::LEVELS);
        add<AwardBlock>(rest);
    }

    void addWeek(Area rest) {
        place(add<Background>("SubBg7")).fill(rest);
        rest = rest.inset(gap);
        const auto title = add<OnlineTitle2>();
        place(title).centre(rest.cutTop(title->height(), gap / 2));
        opened_ = addLabel();
        const double line = opened_->height();
        place(opened_).centre(rest.cutTop(line));
        weekTime_ = addLabel();
        weekMoney_ = addLabel();
        lastWeek_ = addLabel();
        weekLine_ = rest.cutTop(line, gap / 2);

        place(add<Background>("SubBg8")).fill(rest);
        rest = rest.inset(2 * gap, gap / 2);
        claim_ = add<YellowButton>(" 领取奖励 ", fontSize());
        // Kept because a new label can change the button's width, after which updateData centres
        // it here again.
        claimPlace_ = rest.cutRight(claim_->width());
        place(claim_).centre(claimPlace_);
        claim_->onClick(this, OnlineNetLogic::getWeekAward);
        // Worked out before the loop, because each cutTop makes rest lower. A height of 60 gives
        // three lines of 20.
        const double rateLine = rest.height / double(rates_.size());
        for (auto& rate : rates_) {
            rate = addLabel();
            place(rate).left(rest).centreY(rest.cutTop(rateLine));
        }
    }

    void updateData() {
        constexpr uint32_t orange = 0xff8a00;
        if (OnlineLogic::ifResearchInfo()) return;
        const auto& pools = stores::CustomPools::onlinePools();
        const platform::LocalDate date = platform::localDate(pools.openDate);
        opened_->setHtmlText(
            caption("本区开服时间:") + std::to_string(date.year) + "年" + std::to_string(date.month + 1) +
            "月" + std::to_string(date.day) + "日" +
            inColour(colours::cyan, "（当前处于开服第【 " +
                                        std::to_string(stores::getDayTillNow(pools.openDate)) + " 】天）"));
        lastWeek_->setHtmlText(inColour(orange, "上周累积礼金:") + std::to_string(pools.preWeekMoney));
        for (size_t i = 0; i < rates_.size(); ++i) {
            const bool last = i + 1 == rates_.size();
            rates_[i]->setHtmlText(std::to_string(i + 1) + (last ? "、开服天数＞" : "、开服天数≤") +
                                   number(pools.weekVec.at(last ? i - 1 : i)) + "，每小时在线可累积礼金：" +
                                   number(pools.moneyVec.at(i)));
        }
        claim_->setLabel(pools.ifWeekAward ? "领取奖励" : "已领取");
        // With the award open but no money saved up, the button keeps its claiming label and is
        // still disabled.
        claim_->setEnabled(pools.ifWeekAward && pools.preWeekMoney != 0);
        place(claim_).centre(claimPlace_);
        ifGetData_ = true;
        // No real minute equals -1, so the call below gets past the minute check and writes the
        // labels at once, even within a minute that was already shown.
        preMinute_ = -1;
        timeUpdate();
    }

    // May be called as often as the signal comes, since the labels change only with the whole
    // minute: a systemDate of 119,999 gives 1 and 120,000 gives 2. Until updateData has run once
    // there is nothing to show, and ifGetData_ holds the call back.
    void timeUpdate() {
        const int64_t minute = config::CommonData::systemDate / 60'000;
        if (!ifGetData_ || minute == preMinute_ || OnlineLogic::ifResearchInfo()) return;
        preMinute_ = minute;
        const MinuteRecord record = OnlineLogic::minuteRecord();
        const auto& next = record.next;
        // When no further prize lies ahead, next is empty and both lines are cleared.
        continue_->setHtmlText(next ? caption("继续保持在线") + number(next->minutes) + caption("分钟") : "");
        grid_->setHtmlText(next ? caption("即可摇取") + number(int64_t(next->cell)) + caption("格奖励") : "");
        slider_->setValue(record.pct);
        today_->setHtmlText(caption("今日已保持在线") + number(record.today) + caption("分钟"));
        // The week's total is in minutes: 135 is shown as 2 hours and 15 minutes.
        weekTime_->setHtmlText(caption("本周内您累计在线时长：") + number(record.week / 60) +
                               caption("小时") + number(record.week % 60) + caption("分"));
        weekMoney_->setHtmlText(caption("本周您已累积礼金：") + number(record.weekMoney));
        placeWeek();
    }

    // Large amounts take smaller letters where the line is short.
    void placeWeek() {
        constexpr double smallest = 8;
        const std::array labels{weekTime_, weekMoney_, lastWeek_};
        double size = Layout("hall", "online").fontSize("size"), width = 0;
        // Measures the three labels plus the two gaps between them, and goes one size down until
        // they fit. From size 10 it tries 10, 9 and 8, then stops with the labels at 8 even if
        // they are still too wide. Each call starts again from the layout's size, so shorter text
        // gets its larger letters back.
        do {
            width = gap * double(labels.size() - 1);
            for (const auto& label : labels) {
                label->setTextSize(size);
                width += label->width();
            }
        } while (width > weekLine_.width && --size >= smallest);
        spread(labels, weekLine_);
    }

    Ref<MarkupLabel> today_, continue_, grid_, opened_, weekTime_, weekMoney_, lastWeek_;
    std::array<Ref<MarkupLabel>, 3> rates_;
    Ref<OnlineSlider> slider_;
    Ref<YellowButton> claim_;
    Area weekLine_, claimPlace_;
    bool ifGetData_ = false;
    // The minute last written to the labels, or -1 to force the next write.
    int64_t preMinute_ = -1;
};

} // namespace

Ref<UiPage> makeOnlinePage(const Area& area) {
    return make<OnlinePage>(area);
}

} // namespace modules::hall
