/*
 * Shows the cart, its rewards and the rules of the escort in three columns. construct() builds the
 * widgets once and follows the cart and guild updates; refresh() then fills them from the award
 * record in the guild store, whose params hold colour, rewards, kind and health by position. What
 * depends on the kind of cart, such as its figure and the rules, is left to showKind(), which
 * works only when the kind changes. The buttons hand over to UnityCarLogic and change nothing here
 * themselves.
 */
#include "modules/escort/views/CarWindow.h"

#include "engine/Actions.h"
#include "engine/Body.h"
#include "engine/Dir.h"
#include "modules/escort/UnityCarLogic.h"
#include "modules/guild/UnityLogic.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/FittedImage.h"
#include "widgets/Formats.h"
#include "widgets/Throttle.h"

namespace modules::escort {

namespace {

// The parameters of the award record.
enum : size_t { COLOUR, FIRST_REWARD, KIND = 6, HEALTH };
// topColour is also the last index of cartColours, so both have to change together.
constexpr int32_t personalKind = 1, topColour = 5;
constexpr uint32_t personalBody = 5000001, guildBody = 5000002;
constexpr double guildCartRise = 30;
constexpr double cartSink = 0.2; // below the picture's middle, as a share of its height

// Indexed by the colour number of the award record. Entry 0 also stands in for numbers out of
// range.
constexpr struct {
    std::string_view name;
    uint32_t rgb;
} cartColours[] = {{"无", 0xffffff},   {"白色", 0xffffff}, {"绿色", 0x00ff00},
                   {"蓝色", 0x0098ff}, {"紫色", 0xcc00ff}, {"橙色", 0xff7800}};
// The five captions belong to params 1 to 5, from FIRST_REWARD on. A sixth would read the slot of
// KIND.
constexpr std::string_view rewardCaptions[] = {"奖励铜币：", "奖励经验：", "奖励帮贡：", "奖励物资：",
                                               "额外物资："};

// The rules differ by GameConfig::isUnlimited and by the kind of cart. The views may be returned
// because they point to string literals, which outlive the call.
std::vector<std::string_view> rulesOf(bool personal) {
    constexpr std::string_view colours = "领取前可刷新镖车颜色，由低到高为白、绿、蓝、紫、橙。",
                               noLimit = "活动期间运镖次数不限。", tracker = "点击任务追踪可自动跟随镖车。",
                               elders = "长老及以上职位才能领取帮派镖车，每次活动限一次。",
                               goods = "成员个人运镖积累的物资越多，帮派镖车的物资奖励越高。",
                               nearby = "交镖时，附近的本帮成员都能获得大量帮贡、铜币和经验。",
                               broken = "镖车被击破后名字变灰，不再受到攻击，送达仍有少量补偿。",
                               worn = "镖车血量为0时名字变灰，送达仍可获得部分奖励。",
                               deliver = "领取任务后，把镖车护送到目的地的指定位置。";
    if (GameConfig::isUnlimited) {
        if (personal)
            return {deliver, colours, noLimit, "玩家可以攻击他人的镖车，每次攻击都能获得铜币。",
                    tracker, broken};
        return {elders, goods, nearby, "击破镖车时，附近的同帮成员都能获得劫镖奖励。", broken};
    }
    if (personal) return {deliver, colours, noLimit, tracker, "活动期间下线，镖车不会消失。", worn};
    return {elders, goods, nearby, worn};
}

std::string numbered(const std::vector<std::string_view>& rules) {
    std::string text;
    for (size_t i = 0; i < rules.size(); ++i)
        text += inColour(colours::title, std::to_string(i + 1) + "、") + std::string(rules[i]) + "<br>";
    return text;
}

// Cuts the line's height off rest, which is the caller's area, so repeated calls stack their lines
// downwards. The height is read while the label still holds its blank; the real text comes later,
// from refresh().
Ref<MarkupLabel> addLine(Section& section, Area& rest) {
    const auto label = section.add<MarkupLabel>(" ", colours::title, Section::textSize());
    place(label).left(rest, Section::gap()).top(rest.cutTop(label->height(), Section::gap()));
    return label;
}

} // namespace

void CarWindow::construct() {
    Live::construct();
    const double gap = Section::gap();
    Area rest = area().inset(gap);
    // With a width of 900 the two columns take 270 each, and the notes get the remaining 360 less
    // the two gaps.
    const double column = std::floor(rest.width * 0.3);
    addCartColumn(rest.cutLeft(column, gap));
    addRewardColumn(rest.cutLeft(column, gap));
    notes_ = add<Section>(rest, "镖车说明");

    startThrottle(UnityCarLogic::REFRESH_COOL_DOWN);
    take_->onClick(this, [] { UnityCarLogic::takeCart(); });
    refresh_->onClick(this, [] { UnityCarLogic::refreshColour(); });
    claim_->onClick(this, [] { UnityCarLogic::claimReward(); });
    // refresh() writes to nearly all the widgets, so the updates are followed only after all of
    // them exist.
    follow(stores::UnityLinkManage::updateUnityCar, stores::UnityLinkManage::updateUnityData);
}

// The area is taken by value: cutting the values section off its bottom leaves the upper part for
// the cart without touching the caller's copy.
void CarWindow::addCartColumn(Area column) {
    const double gap = Section::gap();
    const double valuesHeight = ListHeader::usualHeight() + 3 * (Section::textSize() + gap);
    const auto values = add<Section>(column.cutBottom(valuesHeight, gap), "镖车属性");
    Area lines = values->body();
    colour_ = addLine(*values, lines);
    health_ = addLine(*values, lines);

    place(add<Background>("SubBg7")).fill(column);
    add<FittedImage>(column.inset(2), FittedImage::cover)->show("uiDny/CarYard");
    cart_ = add<AnimationIcon>();
    cart_->setBgFlag(false);
    cart_->setSize(column.width, column.height);
    // With a column 300 high the cart sits 60 lower than its yard. Its box therefore reaches below
    // the column, and it is made untouchable so that it takes no clicks.
    cart_->moveTo(column.x, column.y + std::floor(column.height * cartSink));
    cart_->setTouchable(false);
    name_ = add<MarkupLabel>("帮派大镖车");
    take_ = add<BlueButton2>("领取镖车", fontSize());
    place(name_).top(column, gap).centreX(column);
    place(take_).bottom(column, gap).centreX(column);
}

void CarWindow::addRewardColumn(const Area& column) {
    const auto section = add<Section>(column, "镖车奖励");
    Area rest = section->body();
    while (rewards_.size() < std::size(rewardCaptions)) rewards_.push_back(addLine(*section, rest));

    refresh_ = section->add<YellowButton>("刷新镖车", fontSize());
    claim_ = section->add<YellowButton>("领取奖励", fontSize());
    price_ = section->add<MarkupLabel>("元宝：", colours::white, Section::textSize());
    // Both buttons take the same spot. refresh() shows the one only before the arrival and the
    // other only after it, so they never appear together.
    for (const auto& button : {refresh_, claim_}) place(button).bottom(rest).centreX(rest);
    place(price_).above(refresh_, Section::gap()).centreX(rest);
}

void CarWindow::refresh() {
    // Stays true while there is no award record, so the refresh button can appear before the
    // server's data does.
    bool refreshable = true;
    if (const auto& award = guild::unityStore().unityCarAwardVo) {
        const auto& values = award->params;
        const bool personal = values[KIND] == personalKind, hasGuild = bool(guild::unityStore().unityInfo);
        // The number comes from the record and is checked before it is used as an index: 3 gives
        // blue, while -1 or 6 falls back to entry 0.
        const auto& colour =
            cartColours[values[COLOUR] >= 0 && values[COLOUR] <= topColour ? values[COLOUR] : 0];
        showKind(personal);
        for (size_t i = 0; i < rewards_.size(); ++i)
            rewards_[i]->setHtmlText(std::string(rewardCaptions[i]) +
                                     inColour(colours::white, values[FIRST_REWARD + i]));
        colour_->setHtmlText("镖车颜色：" + inColour(colour.rgb, colour.name));
        // Without a guild record the health reads 0 and the name below stays empty, whatever the
        // award says.
        health_->setHtmlText("镖车血量：" + inColour(colours::white, hasGuild ? values[HEALTH] : 0));
        name_->setHtmlText(inColour(colour.rgb, !hasGuild ? "" : personal ? "个人镖车" : "帮派大镖车"));
        // Only a personal cart can be refreshed, and only until it has the top colour.
        refreshable = personal && values[COLOUR] != topColour;
    }
    // Without a price the label is hidden, but the refresh button keeps its own rule and may still
    // be shown.
    const auto price = UnityCarLogic::refreshPrice();
    if (price) price_->setHtmlText("元宝：" + inColour(colours::yellow, *price));

    // On arrival the claim button replaces both refreshing and taking.
    const bool arrived = stores::TaskCommonData::getInstance().isCarTaskFinish();
    refresh_->setVisible(refreshable && !arrived);
    price_->setVisible(price && refresh_->visible());
    claim_->setVisible(arrived);
    if (arrived) take_->setVisible(false);
}

// refresh() calls this at every update. The body number kept in animationType tells which kind is
// on screen, so an unchanged kind returns early and neither restarts the animation nor rebuilds
// the rules. Anything that can change while the kind stays the same belongs in refresh().
void CarWindow::showKind(bool personal) {
    const uint32_t body = personal ? personalBody : guildBody;
    if (cart_->animationType == body) return;
    cart_->setAnimationUnit(make<engine::Body>(int32_t(body)));
    cart_->animationType = body;
    // A negative y lifts the guild's cart; a personal one stays at its place.
    cart_->setOffsetPoint({0, personal ? 0 : -guildCartRise});
    cart_->activate(engine::Actions::IDEL, engine::Dir::NULL_, true); // a cart has no directions
    // The last line, for extra goods, applies to the guild's cart alone.
    rewards_.back()->setVisible(!personal);
    // The former rules go first, or the new text would lie over them.
    ui::drop(rules_);
    rules_ = addSectionText(*notes_, notes_->body(), numbered(rulesOf(personal)));
}

} // namespace modules::escort
