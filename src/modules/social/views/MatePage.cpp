// The spouse page: the couple, its skills and its buttons; or how to marry.

#include "config/StaticData.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "config/events/ChatEventList.h"
#include "config/events/TeamEventList.h"
#include "modules/social/FriendData.h"
#include "modules/social/MarryNetAction.h"
#include "modules/social/views/Pages.h"
#include "net/Ranges.h"
#include "stores/ItemHelpers.h"
#include "widgets/Formats.h"
#include "widgets/Panels.h"
#include "widgets/Portraits.h"
#include "widgets/Refuse.h"
#include "widgets/SkillIcons.h"
#include "widgets/Throttle.h"

namespace modules::social {

using config::UtcUtil;

namespace {

// Each key must be the same where the wait is started and where it is tested, so both places use
// these constants.
constexpr const char *skillCoolDown = "marry_skillSkillUp_cd", *moneyCoolDown = "marry_getMoney_cd";

// The hero stands first and the spouse second. The list can be empty or hold one entry, so test
// its size before using either.
const std::vector<Mate>& couple() {
    return FriendData::getInstance().marryRole;
}

// The card of one partner. The foot holds two things in the same place: the treasury button on the
// hero's card, the whereabouts on the spouse's.
class MateRoleItem final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        place(add<Background>("MateCard")).fill(area());
        treasury_ = add<YellowButton>(" 小金库 ", smallFont());
        // Hidden until setData() tells whose card it is; before that, a tap could not be meant for
        // the hero.
        treasury_->setVisible(false);
        whereabouts_ = add<UiLabel>("", paleYellow, smallFont());
        Area rest = area().inset(gap());
        const Area foot = rest.cutBottom(treasury_->height(), gap() / 2);
        place(treasury_).centre(foot);
        place(whereabouts_).centre(foot);

        portrait_ = add<BaseIcon>(2, nullptr, nullptr, Rect(), true);
        constexpr double portraitShare = 0.42;
        // The portrait is a square as high as this strip, limited to 0.42 of the width so that the
        // texts keep room. A strip of 200 by 100 gives min(100, 84) = 84; one of 300 by 100 keeps
        // 100.
        rest = rest.centred(rest.width, std::floor(std::min(rest.height, rest.width * portraitShare)));
        portrait_->setSize(rest.height, rest.height);
        portrait_->moveTo(rest.x, rest.y);
        rest.cutLeft(rest.height, gap());
        // The three texts divide the portrait's height, so beside a portrait of 84 each has a line
        // of 28.
        const double line = rest.height / 3;
        for (auto* const label : {&name_, &level_, &power_}) {
            *label = add<UiLabel>("", colours::white, smallFont());
            place(*label).left(rest).centreY(rest.cutTop(line)).within(rest);
        }
        treasury_->onClick(this, [] {
            if (!isThrottled(moneyCoolDown)) MarryNetAction::getSmallMoney();
        });
    }

    void setData(const Mate& mate) {
        name_->setText(mate.name);
        level_->setText("Lv " + std::to_string(mate.level));
        power_->setText("战斗力：" + std::to_string(mate.power));
        // The portraits are numbered one above the sex: 0 asks for 1, and 1 for 2.
        portrait_->setIcon(portraitUrl(int32_t(mate.sex + 1)));
        const bool isHero = mate.id == stores::heroId();
        treasury_->setVisible(isHero);
        whereabouts_->setVisible(!isHero);
        // The place is given while the partner is online, otherwise the time he was last seen. On
        // the hero's own card the text is set too but stays hidden.
        whereabouts_->setText(mate.isOnline ? "当前地图：" + mapName(mate.map, "")
                                            : UtcUtil::getDateStr(mate.lastSeen, "YY年MM月DD日hh时离线"));
    }

private:
    Ref<BaseIcon> portrait_;
    Ref<UiLabel> name_, level_, power_, whereabouts_;
    Ref<UiButton> treasury_;
};

class MateSkillItem final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        place(add<Background>("SubBg27")).fill(area());
        Area rest = area().inset(gap());
        const double side = Layout("social", "mate").number("skillIcon");
        icon_ = add<SkillIcon>();
        icon_->setSize(side, side);
        place(icon_).centre(rest.cutLeft(side, gap()));
        const auto raise = add<YellowButton>("升  级", smallFont());
        place(raise).right(rest).top(rest);
        name_ = add<UiLabel>("", colours::title, smallFont());
        intimacy_ = add<UiLabel>("亲密：", colours::white, smallFont());
        coins_ = add<UiLabel>("铜币：", colours::white, smallFont());
        const double line = rest.height / 3;
        for (const auto& label : {name_, intimacy_, coins_})
            place(label).left(rest).centreY(rest.cutTop(line));
        raise->onClick(this, &MateSkillItem::raise);
    }

    void setData(const MateSkill& record) {
        // Kept as a copy for raise(), which needs the price and the intimacy when the button is
        // tapped, long after this call.
        record_ = record;
        // A fresh record is filled just for the icon, with the skill's id serving as its type as
        // well.
        const auto skill = make<config::SkillVo>();
        skill->id = skill->type = int32_t(record.id);
        skill->level = net::asLevel(record.level);
        icon_->showIcon(skill);
        // The static table may lack the skill; the name is then left empty while the costs still
        // show.
        const auto* const row = CustomPools::staticData().skillCfg.find(int32_t(record.id));
        name_->setText(row ? row->skillName : "");
        intimacy_->setText("亲密：" + std::to_string(record.neededIntimacy));
        coins_->setText("铜币：" + stores::MoneyUtils::coinsChange(record.price));
    }

private:
    void raise() {
        // isThrottled() stands last, so it is not consulted when there is no skill or no couple.
        // The couple test also protects front() on the next line.
        if (!record_ || couple().empty() || isThrottled(skillCoolDown)) return;
        // The hero's own intimacy counts, and an equal value suffices: with 500 needed, 499 gets
        // the hint and 500 goes on to the price.
        if (couple().front().intimacy < record_->neededIntimacy) return hint("亲密度不足");
        if (affords(Price::coins(record_->price))) MarryNetAction::requestSkillLevUp(record_->id);
    }

    std::optional<MateSkill> record_;
    Ref<SkillIcon> icon_;
    Ref<UiLabel> name_, intimacy_, coins_;
};

class MatePage final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        Area rest = area();
        weddingTime_ = addTitleBar(*this, rest.cutTop(ListHeader::usualHeight(), gap() / 2), "结婚时间：",
                                   {.skin = "TitleBgRed"});
        addConsole(rest);
        // Cut from the bottom upwards: the console, the skills, then their heading; the couple's
        // cards get what is left. The skill strip is at least three lines and two gaps high,
        // whatever the layout says.
        const Area skills = rest.cutBottom(std::max(Layout("social", "mate").number("skillHeight"),
                                                    linesHeight(3, smallFont()) + 2 * gap()));
        Area heading = rest.cutBottom(ListHeader::usualHeight() + gap() / 2, gap() / 2);
        addHeading(*this, heading, "仙侣技能");
        roles_ = addPair<MateRoleItem>(rest);
        skills_ = addPair<MateSkillItem>(skills);

        for (const char* key : {skillCoolDown, moneyCoolDown}) startThrottle(key);
        // The signals are followed before the request is sent, so its answer finds the page
        // listening.
        follow(SocialLinkManage::updateMateInfo, SocialLinkManage::updateSkillInfo);
        MarryNetAction::requestMarryInfo();
    }

private:
    template <class Card>
    std::array<Ref<Card>, 2> addPair(Area row) {
        // The halves come out equal: of 210 with a gap of 10, the left takes 100 and the cut
        // leaves 100. The area is passed by value, so the caller's stays whole.
        const auto left = add<Card>(row.cutLeft((row.width - gap()) / 2, gap()));
        return {left, add<Card>(row)};
    }

    // The action gets the spouse's record; without one the button does nothing.
    template <class Button>
    Ref<UiButton> addButton(const char* label, std::function<void(const Mate&)> action) {
        const auto button = add<Button>(label, smallFont());
        button->onClick(this, [action] {
            // The spouse is looked up at the tap and passed as a copy. An action may raise events,
            // and the copy stays valid even if the list in FriendData is refilled meanwhile.
            if (couple().size() >= 2) action(Mate(couple()[1]));
        });
        return button;
    }

    void addConsole(Area& rest) {
        // Taken from the caller's area by reference, so the strips cut afterwards lie above the
        // console.
        const Area foot = addFoot(*this, rest, 2.6 * smallFont());
        intimacy_ = add<MarkupLabel>(captioned("亲密度：", ""), colours::white, smallFont());
        const auto advice = add<UiLabel>("情侣组队杀怪可获得亲密度", colours::white, fontSize(13));
        placeColumn({intimacy_, advice}, 0).left(foot).centreY(foot);

        const auto look = addButton<BlueButton2>(
            "查 看", [](const Mate& spouse) { net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, spouse.id); });
        const auto team = addButton<YellowButton>("组 队", [](const Mate& spouse) {
            net::raise(config::TeamEventList::ADD_TEAM, spouse.name, spouse.id);
        });
        const auto chat = addButton<BlueButton2>("私 聊", [](const Mate& spouse) {
            net::raise(config::ChatEventList::OPEN_PRIVATE_CHAT, spouse.name);
        });
        const auto divorce =
            addButton<RedButton>("离 婚", [this](const Mate& spouse) { askToDivorce(uint32_t(spouse.id)); });
        placeRow({look, team, chat, divorce}, gap()).right(foot).centreY(foot);
    }

    void askToDivorce(uint32_t spouseId) {
        // Static, so the inner lambda can use it without capturing it.
        static constexpr int64_t price = 8'888'888;
        ask(this, {.text = "是否花费" + std::to_string(price) + "铜币和配偶离婚？", .title = "提 示"},
            [spouseId] {
                // The coins are tested after the answer and not before the question, since the sum
                // in hand may change while it is open. The spouse's id was fixed at the tap.
                if (affords(Price::coins(price))) MarryNetAction::requestDivorce(spouseId);
            });
    }

    void refresh() override {
        const FriendData& data = FriendData::getInstance();
        // The skills are drawn before the test for a couple, so they appear even without one. The
        // smaller count limits the loop: three records fill the two cards, one record fills the
        // first.
        for (size_t i = 0; i < std::min(data.marrySkill.size(), skills_.size()); ++i)
            skills_[i]->setData(data.marrySkill[i]);
        // Without a couple the title, the intimacy and the cards keep what they showed before.
        if (couple().empty()) return;
        const Mate& hero = couple().front();
        weddingTime_->setText("结婚时间：" + UtcUtil::getDateStr(data.weddingTime, "YY年MM月DD日hh:mm"));
        intimacy_->setHtmlText(captioned("亲密度：", outOf(hero.intimacy, hero.mostIntimacy)));
        const size_t heroSide = hero.sex == 0 ? 0 : 1; // the husband stands at the left
        roles_[heroSide]->setData(hero);
        // The spouse takes the other side: a hero of sex 1 stands at 1, so the spouse goes to 1 -
        // 1 = 0. With a single record that card gets no data.
        if (couple().size() >= 2) roles_[1 - heroSide]->setData(couple()[1]);
    }

    Ref<UiLabel> weddingTime_;
    Ref<MarkupLabel> intimacy_;
    std::array<Ref<MateRoleItem>, 2> roles_;
    std::array<Ref<MateSkillItem>, 2> skills_;
};

// Needs no live data, so a plain page with fixed text is enough.
Ref<UiPage> makeLonePage(const Area& area) {
    const auto page = make<UiPage>(area);
    Area rest = page->area();
    addHeading(*page, rest, "结婚流程");
    place(page->add<Background>("MateCard")).fill(rest);
    rest = rest.inset(3 * gap());
    addScrollText(*page, rest, 16)
        ->setText(
            "1.等级达到50级的一男一女组成两人队伍，前往" + inColour(colours::green, "长安城") + "找" +
            inColour(colours::green, "织女") +
            "申请结婚，费用由男方支付。<br><br>"
            "2."
            "男方在织女处选购一枚钻石，并用它向女方求婚。首次结婚的玩家在婚礼后可获得这枚钻石（每人限一次），"
            "将其镶嵌在装备上可增加属性。<br><br>"
            "3.女方接受求婚后，两人结为夫妻，并被传送至婚礼场景。<br><br>"
            "4.在婚礼场景中，新人可以派发喜糖，宾客可以向新人赠送红包。");
    return page;
}

} // namespace

Ref<UiPage> makeSpousePage(const Area& area) {
    // Decided once, when the page is made: a later wedding or divorce does not swap the page
    // already built. No hero, or a mateId of 0, leads to the guide to marrying.
    if (stores::hero() && stores::hero()->mateId > 0) return make<MatePage>(area);
    return makeLonePage(area);
}

} // namespace modules::social
