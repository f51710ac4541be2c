/*
 * Presents the hero's standing and counters beside the ladder of rivals. The panels read one
 * shared store, repaint on updateRedeo and send requests through RodeoNetAction, leaving the store
 * itself unchanged. Waiting times are worked out from the hero's counters and the server's clock,
 * and two tickers count them down between answers. Fresh data is requested when the tab comes on
 * stage, on a new day, from the hero's own row and when a running cool-down ends.
 */
#include "modules/challenge/views/rodeo/RodeoBuild.h"

#include "modules/challenge/ChallengeMathLogic.h"
#include "modules/challenge/RodeoNetAction.h"
#include "modules/challenge/views/Parts.h"
#include "modules/challenge/views/rodeo/RodeoAlerts.h"
#include "modules/vip/VipLogic.h"
#include "stores/ChallengeLinks.h"
#include "stores/RodeoCustomRoles.h"
#include "ui/UiUtils.h"
#include "widgets/Effects.h"
#include "widgets/Formats.h"
#include "widgets/NewDay.h"
#include "widgets/Portraits.h"
#include "widgets/Ticker.h"

namespace modules::challenge {

using std::to_string;

namespace {

Layout layout() {
    return Layout("challenge", "rodeo");
}

stores::RodeoCustomRoles& rodeo() {
    return stores::CustomPools::rodeoRoles();
}

// The seconds that are left until a moment of the hero's counters.
int32_t secondsUntil(uint32_t stores::RodeoTempVo::*moment) {
    const auto* const counters = rodeo().userTempVo();
    // The moment is widened to a signed type first, so that one already past gives a negative
    // number. A moment of 100 at server time 130 gives -30, which the clamp turns into 0. Missing
    // counters also give 0.
    const int64_t left = counters ? int64_t(counters->*moment) - config::serverSeconds() : 0;
    return int32_t(std::clamp<int64_t>(left, 0, INT32_MAX));
}

int32_t coolDown() {
    return secondsUntil(&stores::RodeoTempVo::cdTime);
}

int32_t awardTime() {
    return secondsUntil(&stores::RodeoTempVo::cdAwardTime);
}

// With a player's id he is attacked as well.
void askToClear(const platform::Object* owner, int32_t playerId) {
    // A function rather than a value, because the wait goes on shrinking while the question is
    // open. The text names the price at the time of asking, and the answer is charged at the price
    // of that later moment.
    const auto price = [] { return Price::toSkipWait(coolDown()); };
    ask(owner, "确认花费" + price().text() + (playerId ? "清除冷却时间并进行挑战？" : "清除冷却时间？"), [=] {
        // The wait is checked again on confirmation, since it may have run out in the meantime;
        // then nothing is paid.
        if (coolDown() > 0 && affords(price())) RodeoNetAction::clearAttackCd(playerId);
    });
}

// The hero's rank in a ring of light, his best one and his streak.
class ScoreInfo final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        const double gap = layout().gap();
        const auto report = add<BlueButton2>("查看战报", fontSize());
        Area rest = area();
        const Area foot = rest.cutBottom(2 * (fontSize() + gap), gap);
        place(report).right(foot).centreY(foot);
        best_ = add<MarkupLabel>(" ", colours::title, fontSize(16));
        streak_ = add<MarkupLabel>(" ", colours::title, fontSize(16));
        placeColumn({best_, streak_}, gap / 2).left(foot).centreY(foot);

        constexpr uint32_t rate = 6;
        // The effect takes a point instead of an area, so the middle is worked out by hand. The
        // rank is centred on the same area and so lies in the middle of the ring.
        const Point centre{rest.x + rest.width / 2, rest.y + rest.height / 2};
        add<BaseEffect>(toInt(layout().number("rankEffect")), centre, rate, -1, 0, 0)->play();
        rank_ = add<UiLabel>("", colours::yellow, layout().number("rankSize"));
        rank_->setName("ownRank");
        rank_->setFilters(UiUtils::stroke());
        place(rank_).centre(rest);

        report->onClick(this, [] {
            // The report is opened before its log is requested, so that the page is there to
            // follow the update when the answer comes.
            showBattleReport();
            RodeoNetAction::lookAttackLog();
        });
        follow(stores::RodeoLinkManage::updateRedeo);
    }

private:
    void refresh() override {
        // Null while the store has no entry for the hero. The rank is then blank and the other two
        // lines show their captions alone.
        const net::RodeoVo* const own = rodeo().getCurRodeo();
        rank_->setText(own ? to_string(own->rank) : "");
        best_->setHtmlText("历史最高：" + (own ? inColour(colours::green, own->maxRank) + "名" : ""));
        streak_->setHtmlText("当前连胜：" + (own ? inColour(colours::green, own->streak) + "连胜" : ""));
    }

    Ref<UiLabel> rank_, best_, streak_;
};

class NoticePage final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        const double gap = layout().gap();
        Area rest = area();
        award_ = add<YellowButton>("领取奖励", fontSize());
        award_->setName("rankAward");
        // The award button's height sets that of three rows, cut from the bottom up: award,
        // cool-down, attempts. The score panel gets the space that is left.
        const double rowHeight = award_->height();
        place(award_).fill(rest.cutBottom(rowHeight, gap).inset(2 * gap, 0));
        coolDown_ = addRow(rest.cutBottom(rowHeight, gap), "冷却时间：", "清 零", &NoticePage::clearCoolDown);
        const Area upperRow = rest.cutBottom(rowHeight, gap);
        attacks_ = addRow(upperRow, "挑战次数：", "增 加", &NoticePage::buyAttack);
        attacks_->setName("attacksLeft");
        // The negative inset raises the row's upper edge by half a gap, so the line runs midway
        // between this row and the score panel.
        addLineAbove(*this, upperRow.inset(0, -gap / 2));
        add<ScoreInfo>(rest);
        attackTicker_ = add<Ticker>(stores::SysTimeType::RODEO_ATTACK_TIME);
        awardTicker_ = add<Ticker>(stores::SysTimeType::RODEO_AWARD_TIME);

        award_->onClick(this, [] {
            // The button stays enabled and merely changes its label, so the press itself has to be
            // checked. It counts once the wait is over and maskType is 0; a maskType of 1 means
            // that the award has been claimed.
            if (awardTime() == 0 && rodeo().userTempVo() && rodeo().userTempVo()->maskType == 0)
                RodeoNetAction::getAttackAward();
        });
        follow(stores::RodeoLinkManage::updateRedeo);
        onNewDay(this, [] { RodeoNetAction::requestEodeoInfo(); });
    }

private:
    // A title, a value and a button. Returns the value's label.
    Ref<UiLabel> addRow(Area row, std::string title, std::string deed, void (NoticePage::*handler)()) {
        // The caption is cut from the left and the button from the right. The background fills
        // what lies between them, and the value is centred on it.
        const auto caption = add<UiLabel>(std::move(title), colours::title, fontSize());
        const auto button = add<GreenButton>(std::move(deed), fontSize());
        place(caption).centre(row.cutLeft(caption->width()));
        place(button).centre(row.cutRight(button->width(), layout().gap()));
        place(add<Background>("SubBg7")).fill(row.inset(0, 2));
        const auto value = add<UiLabel>("", colours::white, fontSize());
        place(value).centre(row);
        button->onClick(this, handler);
        return value;
    }

    void refresh() override {
        attacks_->setText(to_string(rodeo().getChallengeTime()));
        // Only a cool-down that was running asks again at its end; otherwise each answer would ask for the
        // next.
        const auto showCoolDown = [this](int32_t left) { coolDown_->setText(clockText(left)); };
        // With 30 seconds left, the end of the count sends one request. If the answer then brings
        // 0, the ticker is started with no closing action and the chain ends there.
        attackTicker_->start(coolDown(), showCoolDown,
                             coolDown() > 0 ? RodeoNetAction::requestEodeoInfo : nullptr);
        // A running wait takes precedence and shows the clock, even if maskType is 1. At 0 the
        // label tells a claimed award from one still to be taken. The counters are read at each
        // call, so the label follows the store.
        awardTicker_->start(awardTime(), [this](int32_t left) {
            const bool claimed = rodeo().userTempVo() && rodeo().userTempVo()->maskType == 1;
            award_->setLabel(left > 0 ? "领奖时间：" + clockText(left) : claimed ? "已领取" : "领取奖励");
        });
    }

    void buyAttack() {
        if (!rodeo().userTempVo()) return;
        const int32_t needed = ChallengeMathLogic::getRodeoAttackVipLevel();
        if (vip::VipLogic::vip() < needed) return hint("VIP" + to_string(needed) + "以下无法购买");
        // Attempts are sold one at a time, and not before the remaining ones have been used.
        if (rodeo().getChallengeTime() > 0) return hint("可用次数未消耗完");
        const Price price = Price::giftThenIngots(ChallengeMathLogic::ADD_ATTACK_PRICE);
        // This price does not depend on time, so the one shown in the question can be kept and
        // charged on confirmation.
        ask(this, "确认花费" + price.text() + "增加挑战次数1次？", [price] {
            if (affords(price)) RodeoNetAction::addAttackCount();
        });
    }

    void clearCoolDown() {
        // The 0 stands for no player: the cool-down is cleared without an attack.
        if (rodeo().userTempVo() && coolDown() > 0) askToClear(this, 0);
    }

    Ref<UiLabel> attacks_, coolDown_;
    Ref<UiButton> award_;
    Ref<Ticker> attackTicker_, awardTicker_;
};

// One place of the ladder, counted from its top.
class RodeoCell final : public LivePage {
public:
    RodeoCell(const Area& area, size_t position) : LivePage(area), position_(position) {}

    void construct() override {
        LivePage::construct();
        setName("rival");
        const double gap = layout().gap();
        place(add<Background>("SubBg7")).fill(area());
        // Covers the whole card; refresh() shows it on the hero's own row alone.
        ownFrame_ = add<Background>("StorySelected");
        place(ownFrame_).fill(area());
        Area rest = area().inset(gap, gap / 2);
        rank_ = add<UiLabel>("", colours::yellow, fontSize(24));
        place(rank_).centre(rest.cutLeft(2.2 * fontSize(24)));
        const Area face = rest.cutLeft(rest.height, gap);
        place(add<Background>("SubBg8")).fill(face);
        portrait_ = add<FittedImage>(face.inset(2));
        name_ = add<UiLabel>(" ", colours::title, fontSize());
        level_ = add<UiLabel>(" ", colours::white, fontSize(16));
        challenge_ = add<ChallengeButton>();
        refresh_ = add<RefreshButton>();
        challenge_->setName("duelButton");
        refresh_->setName("refreshLadder");
        // Both buttons take the same spot. refresh() shows at most one of them: the refresh button
        // on the hero's row, the duel button on a rival within reach.
        for (const auto& button : {challenge_, refresh_}) place(button).right(rest).centreY(rest);
        // Sets aside the wider of the two, so that the name and level do not run under whichever
        // button is shown.
        rest.cutRight(std::max(challenge_->width(), refresh_->width()), gap);
        placeColumn({name_, level_}, 0).left(rest).centreY(rest).within(rest);

        // Gives the id of whoever holds this place at the time of the call, or 0 if nobody does.
        // The ladder may have changed since the cell was built, so challenge() asks for it on each
        // click.
        challenge_->subject = [this] { return entry() ? entry()->id : 0; };
        challenge_->onClick(this, &RodeoCell::challenge);
        refresh_->onClick(this, [] { RodeoNetAction::requestEodeoInfo(); });
        follow(stores::RodeoLinkManage::updateRedeo);
    }

private:
    const net::RodeoVo* entry() const {
        // Positions count from 0. With three players on the ladder, the cells from position 3 on
        // get null and hide themselves.
        const std::vector<int32_t> ids = rodeo().getSortIds();
        return position_ < ids.size() ? rodeo().get(ids[position_]) : nullptr;
    }

    void refresh() override {
        const net::RodeoVo *const player = entry(), *const own = rodeo().getCurRodeo();
        setVisible(player != nullptr);
        if (!player) return;
        rank_->setText(to_string(player->rank));
        name_->setText(player->szName);
        level_->setText("lv." + to_string(player->level));
        portrait_->show(portraitName(player->lookface));
        // The rows are compared by address, so the store has to hand out the same object for the
        // hero from get() and from getCurRodeo().
        ownFrame_->setVisible(player == own);
        refresh_->setVisible(player == own);
        // A hero with no entry yet sees the duel button on each filled row. Otherwise the two
        // ranks decide, with his own passed first.
        challenge_->setVisible(player != own &&
                               (!own || ChallengeMathLogic::mayChallenge(own->rank, player->rank)));
    }

    void challenge() {
        // The hero's freedom comes first, as it gives its own hint. Without counters the click is
        // dropped, because neither the attempts nor the cool-down could be judged.
        if (!isFreeTo("参加挑战") || !rodeo().userTempVo()) return;
        if (rodeo().getChallengeTime() == 0) return hint("挑战次数不足");
        const auto id = int32_t(challenge_->subject());
        // During a cool-down the player is asked to pay, and the rival's id goes along so that one
        // request clears the wait and attacks. With no wait the attack is requested directly.
        coolDown() > 0 ? askToClear(this, id) : RodeoNetAction::requestAttackUser(id);
    }

    size_t position_;
    Ref<UiLabel> rank_, name_, level_;
    Ref<FittedImage> portrait_;
    Ref<Background> ownFrame_;
    Ref<UiButton> challenge_, refresh_;
};

} // namespace

void RodeoBuild::construct() {
    UiPage::construct();
    constexpr double rowGap = 2;
    const double gap = layout().gap();
    Area rest = area().inset(gap);
    add<NoticePage>(rest.cutLeft(std::floor(rest.width * layout().number("scale")), gap));
    addLineBeside(*this, rest);
    // The line stands at the left edge of the remaining area; this cut keeps the ladder one gap
    // away from it.
    rest.cutLeft(gap);
    // There is one gap fewer than there are rows, so one is added before the division. Five rows
    // in a height of 208 would give 210 / 5 - 2 = 40, and 5 * 40 + 4 * 2 = 208.
    const double height = std::floor((rest.height + rowGap) / RodeoNetAction::LADDER_ROWS - rowGap);
    for (size_t i = 0; i < RodeoNetAction::LADDER_ROWS; ++i) add<RodeoCell>(rest.cutTop(height, rowGap), i);
}

void RodeoBuild::onStageChanged(bool onStage) {
    UiPage::onStageChanged(onStage);
    // construct() sends no request, so this is what fills the tab when it is opened, and again on
    // each return to it.
    if (onStage) RodeoNetAction::requestEodeoInfo();
}

} // namespace modules::challenge
