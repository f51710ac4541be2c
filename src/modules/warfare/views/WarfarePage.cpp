// The tournament's tab: the last winners, the times of the next one, and the sign-up.

#include "config/StaticLookups.h"
#include "modules/warfare/WarfareLogic.h"
#include "modules/warfare/WarfareNetAction.h"
#include "modules/warfare/WarfarePages.h"
#include "modules/warfare/views/GroupVoteAlert.h"
#include "modules/warfare/views/LastWeekRankAlert.h"
#include "stores/CustomPools.h"
#include "stores/WarRoles.h"
#include "stores/WarfareCommon.h"
#include "widgets/FittedImage.h"
#include "widgets/Labels.h"
#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::warfare {

using config::TextCfgType;
using config::TextConfig;

namespace {

// Names the throttle that construct() starts and the sign-up button asks about, so both have to
// use the same key.
constexpr char SIGN_CD[] = "warfare_sign_cd";
constexpr const char* placeCaptions[] = {"上届冠军：", "上届亚军：", "上届季军："};
constexpr uint32_t firstAwardText = 4; // the row of the text table for the champion; the others follow

struct WarfareIntroduceRender final : WarfareAlert {
    WarfareIntroduceRender() : WarfareAlert("比武介绍", Layout("warfare", "introduce").stageShare()) {}

    void construct() override {
        WarfareAlert::construct();
        const Area room = area().inset(Layout("warfare", "introduce").gap(), 0);
        addScrollText(*this, room, 18)->setText(TextConfig::getTextById(TextCfgType::WARFARE_INTRODUCE));
    }
};

// The labels are built once with empty values, and refresh() fills them from the store.
class WarfarePage final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        // The order of the cuts makes the layout: the buttons take a strip at the bottom, the
        // review takes its share of the width on the left, and the schedule gets whatever is left.
        Area rest = area();
        addButtons(rest);
        addReview(
            addPanel("上届回顾", rest.cutLeft(std::floor(rest.width * layout_.number("scaleW")), gap_)));
        addSchedule(addPanel("比赛报名", rest));

        // Following the link comes before the request, so that the answer cannot arrive unheard.
        follow(stores::WarfareLinkManage::updateWarfareInfo);
        startThrottle(SIGN_CD);
        WarfareNetAction::requestWarfareInfo();
    }

private:
    // Only the labels that refresh() writes to are kept; the medals and separators need no handle
    // after they are placed.
    struct Winner {
        Ref<InfoLabel> name, award;
    };

    // The line comes back without a value and without a place; the caller sets both.
    Ref<InfoLabel> addLine(const std::string& caption) {
        return add<InfoLabel>(caption, "", layout_.fontSize(), layout_.colour("captionColor"));
    }

    // Returns the room below the panel's title.
    Area addPanel(const std::string& title, const Area& area) {
        place(add<Background>("SubBg7")).fill(area);
        Area rest = area.inset(gap_);
        addTitleBar(*this, rest.cutTop(ListHeader::usualHeight(), gap_), title, {.size = fontSize(20)});
        return rest;
    }

    void addReview(Area rest) {
        // The seven lines are 3 + 2 + 2, and two gaps part the three blocks. With a height of 370
        // and a gap of 10 a line gets 350 / 7 = 50, so the blocks are 150, 100 and 100 high and
        // fill the room exactly.
        constexpr double medalShare = 0.2, lineCount = 7; // the champion has three lines, the others two
        const double lineHeight = (rest.height - 2 * gap_) / lineCount;
        for (size_t i = 0; i < winners_.size(); ++i) {
            winners_[i] = {addLine(placeCaptions[i]), addLine("奖励：")};
            Widgets lines = {winners_[i].name, winners_[i].award};
            if (i == 0)
                lines.push_back(add<UiLabel>("冠军将在主城树立署名的雕像", colours::yellow, fontSize(16)));
            Area block = rest.cutTop(std::floor(lineHeight * double(lines.size())), gap_);
            // Half a gap above the block is the middle of the space between two blocks. The first
            // block has no neighbour above and gets no line.
            if (i > 0) place(add<Background>(LineHorizontal)).fillX(block).above(block, gap_ / 2);
            // Cutting the medal's fifth off the block has to come before the column is placed, or
            // the text would lie over the picture. The image names count from 1.
            add<FittedImage>(block.cutLeft(block.width * medalShare, gap_),
                             "uiIcon/WarfareMedal" + std::to_string(i + 1));
            placeColumn(lines, gap_).left(block).centreY(block);
        }
    }

    void addSchedule(const Area& room) {
        lastRank_ = addLine("上届排名：");
        signUpTime_ = addLine("报名时间：");
        voteTime_ = addLine("投票时间：");
        fightTime_ = addLine("比赛时间：");
        const auto qualification = addLine("报名资格：");
        // This text comes from the configuration and not from the server, so it is set here once
        // and refresh() leaves it alone.
        qualification->setValue(TextConfig::getTextById(TextCfgType::WARFARE_SIGNIN));
        const Widgets lines = {lastRank_, signUpTime_, voteTime_, fightTime_, qualification};
        const auto count = double(lines.size());
        // Five lines have six spaces around them: a room 280 high with lines of 20 gives (280 -
        // 100) / 6 = 30. In a low room the result may fall below the gap or even under zero, and
        // the gap is used instead.
        const double spacing = (room.height - count * lastRank_->height()) / (count + 1);
        placeColumn(lines, std::max(std::floor(spacing), gap_)).left(room, gap_).centreY(room);
    }

    void addButtons(Area& rest) {
        const auto rules = add<YellowButton>("比武介绍", fontSize());
        const auto ranking = add<YellowButton>("上届排行", fontSize());
        const auto groups = add<YellowButton>("分组/投票", fontSize());
        signUp_ = add<YellowButton>("报　名", fontSize());
        signUp_->setName("signUpButton");
        const Widgets buttons = {rules, ranking, groups, signUp_};
        for (const auto& button : buttons) place(button).size(layout_.number("buttonWidth"), rules->height());
        // rest is the caller's area, so this cut is what keeps the panels above the buttons.
        const Area row = rest.cutBottom(rules->height() + 2 * gap_, gap_);
        place(add<Background>(LineHorizontal)).fillX(row).above(row);
        spread(buttons, row.inset(4 * gap_, 0));

        rules->onClick(this, [] { showAlert<WarfareIntroduceRender>(); });
        ranking->onClick(this, [] { showAlert<LastWeekRankAlert>(); });
        groups->onClick(this, [] {
            // The condition is asked at the click, not when the page is built, because the phase
            // can change while the page is open.
            if (WarfareLogic::isCanShowVoteGroup()) showAlert<GroupVoteAlert>();
        });
        signUp_->onClick(this, [] {
            // The throttle is asked only after the sign-up conditions have passed.
            if (WarfareLogic::isCanSignIn(true) && !isThrottled(SIGN_CD, "")) WarfareNetAction::signIn();
        });
    }

    // Without info in the store it leaves the labels and the button as they are. It may run any
    // number of times, since it only overwrites values.
    void refresh() override {
        const auto info = stores::CustomPools::warfarePools().warfareInfoReceVo;
        if (!info) return;
        // The box is taken before the label changes and given back afterwards, so the button keeps
        // its place and size in the row whichever label it has.
        const Area box = signUp_;
        signUp_->setLabel(WarfareLogic::hasSignedUp() ? "已报名" : "报  名");
        signUp_->setEnabled(!WarfareLogic::hasSignedUp());
        place(signUp_).fill(box);

        // Rank 0 means that there is no rank to show; rank 5 reads 第5名.
        lastRank_->setValue(info->sLastRank == 0 ? "暂无" : "第" + std::to_string(info->sLastRank) + "名");
        signUpTime_->setValue(WarfareLogic::getTimeStr(info->nSignUpBegTime, info->nSignUpEndTime));
        voteTime_->setValue(WarfareLogic::getTimeStr(info->nVoteBegTime, info->nVoteEndTime));
        fightTime_->setValue(WarfareLogic::getTimeStr(info->nFightBegTime, info->nFightEndTime));
        for (uint32_t i = 0; i < winners_.size(); ++i) {
            const net::WarfareInfoVo& winner = info->vos[i];
            const bool known = i < info->vos.size();
            winners_[i].name->setValue(known ? escapeMarkup(winner.szUserName) : "暂无");
            // The text rows run in step with the places: the runner-up has i = 1 and takes row 4 +
            // 1 = 5, after the amount from the server.
            winners_[i].award->setValue(known ? std::to_string(winner.sUserGem) + "礼金" +
                                                    TextConfig::getTextById(firstAwardText + i)
                                              : "");
        }
    }

    const Layout layout_{"warfare", "warfarePage"};
    // Initialised from layout_, so it has to stay declared after it.
    const double gap_ = layout_.gap();
    // Takes its length from the captions, so a caption and its labels share an index.
    std::array<Winner, std::size(placeCaptions)> winners_;
    Ref<InfoLabel> lastRank_, signUpTime_, voteTime_, fightTime_;
    Ref<YellowButton> signUp_;
};

} // namespace

Ref<UiPage> makeWarfarePage(const Area& area) {
    return make<WarfarePage>(area);
}

} // namespace modules::warfare
