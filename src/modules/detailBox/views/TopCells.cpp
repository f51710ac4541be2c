#include "modules/detailBox/views/TopCells.h"

#include "config/StaticRecords.h"
#include "modules/detailBox/BoxTexts.h"
#include "stores/ItemHelpers.h"
#include "widgets/ItemLooks.h"
#include "widgets/SkillIcons.h"

namespace modules::detailBox {

static constexpr double lineGap = 5, gap = 10, wordGap = 20;

static Ref<BaseIcon> makeIcon(const std::string& url) {
    const auto icon = make<BaseIcon>();
    icon->setIcon(url);
    icon->setTouchable(false);
    return icon;
}

void TopBaseSuspendedCell::construct() {
    RequestCell::construct();
    const Layout layout("suspendeBox");
    const BoxTexts::Head head = BoxTexts::head(item(), source());
    const double left = layout.number("leftX");

    const auto title = stack(
        make<MarkupLabel>(head.title, GameConfig::noticeColor(head.quality), layout["title"].fontSize()));
    place(title).centreX(area());
    skip(gap);
    const auto icon = stack(makeIcon(itemIconUrl(item().type)), left);
    const Area frame = icon;
    icon->setColorFrame(head.quality);
    icon->setLock(item().isBind == 1 && stores::ItemSortUtil::isEquip(item().type));

    const auto level = label("level", head.level), sex = label("sex", head.sex);
    const auto bind = label("bind", head.bind), score = label("score", head.score);
    for (const auto& text : {level, sex, bind, score}) addChild(text);
    place(level).rightOf(frame, gap).top(frame);
    place(sex).rightOf(level, wordGap).top(frame);
    place(bind).rightOf(head.sex.empty() ? level : sex, wordGap).top(frame);
    place(score).left(level).below(level, lineGap);
    if (!head.bind.empty() && Area(bind).right() >= getWidth()) {
        place(bind).left(level).below(level, lineGap);
        growTo(Area(bind).bottom());
        place(score).left(frame).below(area(), lineGap);
    }
    if (!head.score.empty()) growTo(Area(score).bottom());
    if (!head.expiry.empty()) {
        skip(lineGap);
        stack(label("lifeTime", head.expiry), left);
    }
    skip(gap);
}

void SkillTopSuspendedCell::construct() {
    RequestCell::construct();
    constexpr int32_t activeSort = 1;
    const config::SkillVo& skill = *request_->skillVo;
    const config::SkillCfgVo* const row = skill.getInfo();

    const auto icon = stack(makeIcon(skillIconUrl(skill)), Layout("suspendeBox").number("leftX"));
    const auto name = label("score", row ? escapeMarkup(row->skillName) : "");
    const auto level = label("level", "Lv" + std::to_string(skill.level));
    const auto kind = label("bind", !row ? "" : row->skillSort == activeSort ? "主动" : "被动");
    for (const auto& text : {name, level, kind}) addChild(text);
    place(name).rightOf(icon, gap).top(icon);
    place(level).rightOf(name, gap).top(icon);
    place(kind).left(name).below(name, lineGap);
    growTo(Area(kind).bottom());
    skip(gap);
}

} // namespace modules::detailBox
