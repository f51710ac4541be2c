// The benefits of a mentorship, and the entrance to the disciples' secret realm.

#include "config/CommonData.h"
#include "config/StaticData.h"
#include "config/StaticRecords.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/social/views/MentorView.h"
#include "widgets/Panels.h"
#include "widgets/PrizeItems.h"

namespace modules::social {

namespace {

// The figures are plain text. Level 70, for one, is not taken from MASTER_LEVEL, so a change there
// has to be repeated here.
constexpr std::string_view benefits =
    "1.师徒组队打怪，徒弟获得50%经验加成，击杀怪物时师傅有几率获得1点师德，每日最多可获得100点。<br>"
    "2.师傅当日消耗元宝（非市场消耗），徒弟次日可以领取10%的礼金（徒弟汇报时获得）。<br>"
    "3.徒弟当日消耗元宝（非市场消耗），师傅次日可以领取15%的礼金（徒弟汇报时获得）。<br>"
    "4.徒弟可获得师傅一部分战斗力加成的属性。<br>"
    "5.以上师徒福利在徒弟到达70级时取消，双方均无法继续享受。<br>"
    "6.师傅每天可以进行2次传功，传功对象可以是徒弟，也可以是比自己低20级（包括20级）的玩家。<br>"
    "7.被传功玩家可获得传功瓶，传功瓶状态下玩家练级获得双倍经验的同时会对应减少传功瓶的经验储量，"
    "直到瓶中储量为0则不再获得双倍经验效果。";
// The 3 daily entries are written out too, while the foot of the page shows maxFbCount from the
// store.
constexpr std::string_view realmRules = "1.每天徒弟有3次进入秘境地图的机会。<br>"
                                        "2.在秘境地图中，击杀怪物可获得大量经验，怪物刷新快。<br>"
                                        "3.进入秘境后，根据玩家的当前等级刷出对应的怪物。<br>"
                                        "4.秘境副本时间：15分钟。抓紧时间打怪哟！";

int32_t entriesToday() {
    constexpr size_t counter = 59;
    const auto& counters = config::CommonData::mask;
    // A list too short to hold the counter counts as no entries today.
    return counter < counters.size() ? counters[counter] : 0;
}

class AwardPage final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        const auto enter = make<YellowButton>("进  入\n秘  境", smallFont());
        Area rest = area();
        // The button is made before the foot because its height decides that of the foot.
        const Area foot = addFoot(*this, rest, enter->height());
        addChild(enter);
        enter->setName("enterRealm");
        place(enter).right(foot).centreY(foot);
        // Both labels start empty and get their texts in refresh.
        morality_ = add<MarkupLabel>("", colours::white, smallFont());
        entries_ = add<MarkupLabel>("", colours::white, smallFont());
        placeColumn({morality_, entries_}, 0).left(foot).centreY(foot);

        // Halves what is left beside the gap: a width of 610 with a gap of 10 gives two panels of
        // 300. From here on rest is the right one.
        addText(addPanel(rest.cutLeft((rest.width - gap()) / 2, gap()), "快乐师徒"), benefits);
        Area realm = addPanel(rest, "师门秘境");
        // Must come before the rules, since it cuts its strips from the bottom of realm and the
        // text fills what remains.
        addDrops(realm);
        addText(realm, realmRules);

        enter->onClick(this, [] {
            // The script that enters the realm runs only if the shield manager allows it.
            if (scene::ShieldOperateManager::allows(scene::ShieldType::ENTYPE))
                SocialNetAction::mentorOperate(Operation::ENTERMENTORFB);
        });
        // This signal tells of changed points or counters, which are what refresh shows.
        follow(MentorShipManager::updateInfo);
    }

private:
    // Works on a copy of the area and returns the part inside the recess, for the caller to fill.
    Area addPanel(Area panel, std::string title) {
        addHeading(*this, panel, std::move(title));
        return addRecess(*this, panel);
    }

    void addText(const Area& where, std::string_view markup) {
        addScrollText(*this, where, 15)->setText(markup);
    }

    void addDrops(Area& rest) {
        constexpr int32_t GIVEITEM_MENTORFB = 1;
        // Without a row in the static data the items are left out, and the caption stands at the
        // very bottom.
        if (const auto* const row = CustomPools::staticData().giveItems.find(GIVEITEM_MENTORFB)) {
            const auto drops = add<PrizeItems>();
            drops->showData(StringUtils::split(row->items, "_"));
            place(drops).centre(rest.cutBottom(drops->height()));
        }
        const auto caption = add<UiLabel>("秘境掉落：", orange, smallFont());
        // The items have already taken the lowest strip, so the caption's strip lies directly
        // above them.
        place(caption).left(rest).top(rest.cutBottom(caption->height()));
    }

    void refresh() override {
        morality_->setHtmlText(moralityText());
        entries_->setHtmlText(captioned("进入秘境次数：", outOf(entriesToday(), mentorship().maxFbCount)));
    }

    Ref<MarkupLabel> morality_, entries_;
};

} // namespace

Ref<UiPage> makeAwardPage(const Area& area) {
    return make<AwardPage>(area);
}

} // namespace modules::social
