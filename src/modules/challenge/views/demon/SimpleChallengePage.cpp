/*
 * Lays out the dungeon cards side by side and asks the server for their state, at once and again
 * on a new day. Each card looks up its record by id whenever it needs it, repaints on
 * refreshSimpleFb, and turns clicks into a reset, an entry or a choice of the first wave. The
 * cards keep no copy of the record, so a click is judged by what the store holds at that moment.
 */
#include "modules/challenge/views/demon/SimpleChallengePage.h"

#include "config/StaticRecords.h"
#include "modules/challenge/SimpleFbNetLogic.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/views/Parts.h"
#include "modules/challenge/views/demon/SimpleFbAlerts.h"
#include "stores/EctypeRoles.h"
#include "ui/UiUtils.h"
#include "widgets/ItemLooks.h"
#include "widgets/NewDay.h"
#include "widgets/PrizeItems.h"
#include "widgets/Refuse.h"

namespace modules::challenge {

namespace {

constexpr int32_t dungeons = 3, resetsADay = 1;
// Serves both as the dungeon name that marks a table row as closed and as the hint shown for it.
constexpr std::string_view notOpen = "暂未开放";

class SimpleItemCell final : public LivePage {
public:
    SimpleItemCell(const Area& area, int32_t id) : LivePage(area), id_(id) {}

    void construct() override {
        LivePage::construct();
        setName("demonCard");
        const double gap = Layout("challenge", "simpleFb").gap();
        place(add<Background>("SubBg7")).fill(area());
        // The card is cut from the bottom up: prizes, caption, buttons. The picture fills what
        // remains, and the title band is then laid across its top.
        Area rest = area().inset(gap);
        prizeArea_ = rest.cutBottom(itemIconSize());
        prizes_ = add<PrizeItems>();
        const auto caption = add<UiLabel>("关卡掉落:", colours::title, fontSize(16));
        place(caption).left(rest).centreY(rest.cutBottom(caption->height() + gap));
        reset_ = add<BlueButton2>("重置", fontSize());
        const auto enter = add<YellowButton>("进入", fontSize());
        Area buttons = rest.cutBottom(enter->height(), gap);
        place(reset_).fill(buttons.cutLeft(std::floor((buttons.width - gap) / 2), gap));
        place(enter).fill(buttons);

        picture_ = add<FittedImage>(rest, FittedImage::cover);
        const Area band = rest.cutTop(ListHeader::usualHeight());
        place(add<Background>("SubBg23")).fill(band);
        title_ = add<UiLabel>("", colours::title, fontSize(22));
        resets_ = add<UiLabel>("", colours::green, fontSize(16));
        resets_->setFilters(UiUtils::stroke());
        addLineAbove(*this, rest);
        place(title_).centre(band);
        place(resets_).centre(rest.cutTop(band.height));

        reset_->onClick(this, &SimpleItemCell::askToReset);
        enter->onClick(this, &SimpleItemCell::enter);
        follow(StoryFbManage::refreshSimpleFb);
    }

private:
    // Null unless both the server and the table know the dungeon.
    config::SimpleFbVo* record() const {
        config::SimpleFbVo* const dungeon = stores::CustomPools::simpleFb().getVo(id_);
        return dungeon && dungeon->getInfo() ? dungeon : nullptr;
    }

    // A missing record gives false with no hint. A row that bears the closed name goes through
    // refuse(), which supplies the answer.
    bool isOpen() const { return record() && (record()->getInfo()->name != notOpen || refuse(notOpen)); }

    void refresh() override {
        if (!record()) return;
        const config::SimpleFbCfgVo& row = *record()->getInfo();
        title_->setText(row.name);
        // With one reset a day, a count of 0 shows 1 and a count of 1 shows 0. The maximum keeps a
        // higher count from showing as a negative number.
        resets_->setText("还可重置 " + std::to_string(std::max(resetsADay - record()->time, 0)) + " 次");
        reset_->setEnabled(record()->time < resetsADay);
        picture_->show(styledPicture("sFb", row.img));
        prizes_->showData({row.prizeItem1, row.prizeItem2, row.prizeItem3});
        place(prizes_).centre(prizeArea_);
    }

    void enter() {
        if (!isOpen() || !isFreeTo("参加挑战")) return;
        // While a reset is unanswered, the record may still hold the state from before it, and the
        // branch below depends on that record.
        if (net::isWaiting({.script = SimpleFbNetLogic::RESET_SCRIPT})) return hint("请稍后");
        // With no wave under way the player picks where to begin. Otherwise the request carries 0
        // in place of a chosen wave.
        if (record()->nowPassNum == 0) return showEntryChoice(*record());
        SimpleFbNetLogic::enter(id_, SimpleFbNetLogic::FROM_WINDOW, 0);
    }

    void askToReset() {
        if (!isOpen()) return;
        if (record()->time >= resetsADay) return hint("重置次数已经用完");
        const Question question{
            .text = "选择【重置】后你只能选择【首关进入】或者【跳关进入】历史最好成绩附近的关卡，确定重置？",
            .title = " 提 示 ",
            .buttons = YES_NO};
        ask(this, question, [this] { SimpleFbNetLogic::resetCard(id_); });
    }

    int32_t id_;
    Ref<UiLabel> title_, resets_;
    Ref<FittedImage> picture_;
    Ref<UiButton> reset_;
    Ref<PrizeItems> prizes_;
    Area prizeArea_;
};

} // namespace

void SimpleChallengePage::construct() {
    UiPage::construct();
    const double gap = Layout("challenge", "simpleFb").gap();
    Area rest = area().inset(gap);
    // Three cards have two gaps between them, so one gap is added before the division and taken
    // off each share. A width of 620 with a gap of 10 gives 630 / 3 - 10 = 200, and 3 * 200 + 2 *
    // 10 = 620.
    const double width = std::floor((rest.width + gap) / dungeons - gap);
    for (int32_t id = 1; id <= dungeons; ++id) add<SimpleItemCell>(rest.cutLeft(width, gap), id);
    SimpleFbNetLogic::requestData();
    onNewDay(this, SimpleFbNetLogic::requestData);
}

} // namespace modules::challenge
