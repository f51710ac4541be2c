/*
 * Shows the guild's skills as cards in two columns, each with its level, its costs and a button to
 * raise it. The page fills the list with ids from the store, and a card uses its id to find both
 * the live merit and the fixed skill record. A press sends a request; the card changes when the
 * store's signals bring the page to refresh.
 */
#include "modules/guild/views/MeritPage.h"

#include "config/StaticRecords.h"
#include "modules/guild/UnityMathLogic.h"
#include "net/Ranges.h"
#include "widgets/SkillIcons.h"
#include "widgets/Throttle.h"

namespace modules::guild {

namespace {

class MeritItem : public ListCell {
public:
    explicit MeritItem(double width) : ListCell(width, cardHeight(), "SubBg8") {}

    void construct() override {
        ListCell::construct();
        icon_ = add<SkillIcon>();
        name_ = add<UiLabel>("", colours::yellow, fontSize(16));
        contribution_ = add<MarkupLabel>("", colours::white, fontSize(14));
        supplies_ = add<MarkupLabel>("", colours::white, fontSize(14));
        const auto raise = add<YellowButton>("升 级", fontSize());

        place(icon_).left(area(), gap()).centreY(area());
        placeColumn({name_, contribution_, supplies_}, 0).rightOf(icon_, gap()).centreY(area());
        place(raise).right(area(), gap()).bottom(area(), gap());
        raise->onClick(this, &MeritItem::raiseLevel);
    }

private:
    void show(uint32_t type) override {
        const net::UnityMeritVo* const merit = unityStore().merits.get(int32_t(type));
        const config::SkillCfgVo* const row = stores::CustomPools::staticData().skillCfg.find(int32_t(type));
        // Both records are needed, the merit for level and costs and the row for name and icon. If
        // either is lacking, the card stays as it was.
        if (!merit || !row) return;
        const auto skill = make<config::SkillVo>();
        skill->id = row->skillid;
        skill->level = net::asLevel(merit->level);
        icon_->showIcon(skill);
        name_->setText(row->skillName + "  Lv" + std::to_string(merit->level));
        contribution_->setHtmlText(captioned("帮贡：", std::to_string(merit->unNeedProff), colours::green));
        supplies_->setHtmlText(captioned("物资：", std::to_string(merit->unNeedGood)));
    }

    void raiseLevel() {
        // The merit is looked up again at the press, so the request carries the level the store
        // holds now, not the one last drawn.
        const net::UnityMeritVo* const merit = unityStore().merits.get(int32_t(data()));
        if (!merit) return;
        // A press during the waiting time is dropped before the merit is examined and sends
        // nothing.
        if (isThrottled(UnityData::UNITY_MERIT_UPLEV_CD)) return;
        if (UnityLogic::isUnityMeritUpLev(merit))
            UnityNetLogic::requestUnityMeritUpLev(merit->type, merit->level);
    }

    Ref<SkillIcon> icon_;
    Ref<UiLabel> name_, contribution_, supplies_;
};

// Scrolls its cells in two columns.
class MeritList : public ScrollList {
public:
    // Two cells and the gap between them fill the width: 610 with a gap of 10 gives cells of 300.
    // Rounding down keeps the pair from growing wider than the area.
    explicit MeritList(const Area& area)
        : ScrollList(area, cells<MeritItem>(std::floor((area.width - gap()) / 2))) {
        setGrid(2, gap());
        itemSelected = isSelectFirst = isMiddle = false;
    }
};

} // namespace

void MeritPage::construct() {
    BuildPage::construct();
    Area rest = area().inset(gap());
    addHead(rest, "帮派功法");
    addFoot(rest, "捐  献");
    list_ = add<MeritList>(rest);

    startThrottle(UnityData::UNITY_MERIT_UPLEV_CD);
    // Levels and costs come with the first signal, the funds with the second; refresh redraws both
    // parts for either.
    follow(stores::UnityLinkManage::updateUnityMerit, stores::UnityLinkManage::updateUnityData);
    // The merits stay in the store, so they are requested just when it has none, and a page opened
    // later shows them at once.
    if (unityStore().merits.size() == 0) UnityNetLogic::requestUnityMeritInfo();
}

void MeritPage::refresh() {
    const auto& guild = unityRecord();
    list_->setData(Ids(unityStore().getMeritIds()));
    showFunds(captioned("帮派物资：", outOf(guild.unityMoney, UnityMathLogic::getStoreGoodMax(guild))),
              captioned("我的帮贡：", outOf(guild.proffer, guild.historyProffer), colours::green));
}

} // namespace modules::guild
