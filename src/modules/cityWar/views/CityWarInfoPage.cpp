// The siege on the main screen: the side panel with the figures of the running phase, and the seal's button.

#include "config/CommonData.h"
#include "config/events/UnityEventLists.h"
#include "modules/cityWar/CityWarLogic.h"
#include "modules/cityWar/CityWarNetLogic.h"
#include "modules/cityWar/CityWarViews.h"
#include "modules/escort/CarSkillPage.h"
#include "modules/scene/SceneLogic.h"
#include "net/messages/ContestMessages.h"
#include "platform/utils/TimerUtils.h"
#include "stores/ActivityMask.h"
#include "stores/CityWarCustomData.h"
#include "widgets/ExitButton.h"
#include "widgets/Formats.h"
#include "widgets/LinkManagers.h"
#include "widgets/PanelLines.h"

namespace modules::cityWar {

using CityWarLogic::nameOr;
using net::CityWarReceiveVo;
using War = stores::CityWarCustomData;

namespace {

constexpr int64_t pollInterval = 2000;
constexpr std::string_view outerTitle = "外城争夺", innerTitle = "内城争夺";

// Green for what is in the hero's favour, red for the rest.
std::string judged(bool good, const std::string& text) {
    return inColour(good ? colours::green : colours::red, text);
}

// Without a hero no guild is his own, so lines judged by this turn red.
bool isOwnGuild(int32_t id) {
    return stores::hero() && stores::hero()->unityId == id;
}

// The figures that the replies of one action bring, above the guild's score.
class Figures : public PanelLines {
public:
    // The derived class names the one action whose fields it knows how to read.
    explicit Figures(Reply action) : action_(action) {}

    // The derived class adds its lines first, so the divider and the score end up below them. This
    // happens here and not in the constructor, where a virtual call would not reach the derived
    // class.
    void construct() override {
        PanelLines::construct();
        addFigures();
        addDivider(*this, addRoom(0.3));
        score_ = addLine("", colours::white, layout().fontSize() + 2);
    }

    void refresh(const CityWarReceiveVo& reply) {
        // The same fields mean different things in other replies: param3 is a number of guards for
        // OUTER_CITY but a time in seconds for PALACE and ALTARS. A foreign reply therefore leaves
        // the lines as they are.
        if (reply.action != action_) return;
        showFigures(reply);
        const int32_t guildScore = reply.param2;
        score_->setHtmlText("本帮积分：" + std::to_string(guildScore));
    }

protected:
    virtual void addFigures() = 0;
    virtual void showFigures(const CityWarReceiveVo& reply) = 0;

    // A line that follows the store's guard time.
    void addGuardTime(uint32_t colour) {
        // The line redraws as time passes and also when a reply comes in. Both subscriptions are
        // made under the line itself, because the function holds a bare pointer to it.
        MarkupLabel* const line = addLine("守城时间", colour).get();
        const auto show = [line] { line->setHtmlText(CityWarLogic::guardTimeLine()); };
        TimeUpdateLinkManager::updateTime.on(line, show);
        CityWarManager::refresh.on(line, show);
    }

private:
    Reply action_;
    Ref<MarkupLabel> score_;
};

class CityWarRender final : public Figures {
public:
    CityWarRender() : Figures(OUTER_CITY) {}

private:
    void addFigures() override {
        // The list holds addresses, since a list of the references themselves would fill copies
        // and leave the members empty. Its order is the order on the panel.
        for (auto* line : {&defenders_, &guards_, &left_, &right_, &gate_}) *line = addLine();
    }

    struct Health {
        int32_t left, most; // no most: fallen
    };
    // A maximum of 0 means fallen and is caught before healthPercent, which must not divide by it.
    // Fallen is green and standing is red at any percentage: 2500 of 10000 gives a red 25%.
    static std::string judgedHealth(const std::string& caption, const std::string& fallen, Health health) {
        if (health.most == 0) return judged(true, fallen);
        const int64_t percent = CityWarLogic::healthPercent(uint32_t(health.left), uint32_t(health.most));
        return judged(false, caption + std::to_string(percent) + "%");
    }

    void showFigures(const CityWarReceiveVo& reply) override {
        const auto& city = reply.cells[0];
        const int32_t guards = reply.param3, mostGuards = reply.param4;
        // Most of these fields serve as health here, whatever they are called: unityId is what the
        // left general has left, not a guild. The defenders are therefore known by name alone.
        const Health left = {city.unityId, city.param4}, right = {city.param2, city.param5},
                     gate = {city.param3, city.param6};
        // A city that nobody holds counts as friendly, just like one held by the hero's own guild.
        const bool friendly =
            city.unityName == NOBODY || (stores::hero() && city.unityName == stores::hero()->unityName);
        defenders_->setHtmlText(judged(friendly, "守城帮派：" + nameOr(city.unityName, "无")));
        guards_->setHtmlText(judged(guards == 0, "禁卫数量：" + outOf(guards, mostGuards)));
        left_->setHtmlText(judgedHealth("左将军血量：", "左将军已阵亡", left));
        right_->setHtmlText(judgedHealth("右将军血量：", "右将军已阵亡", right));
        gate_->setHtmlText(judgedHealth("大门血量：", "皇宫大门已破", gate));
    }

    Ref<MarkupLabel> defenders_, guards_, left_, right_, gate_;
};

class CityWarInRender final : public Figures {
public:
    CityWarInRender() : Figures(PALACE) {}

private:
    void addFigures() override {
        constexpr uint32_t blue = 0x3ca0d0;
        defenders_ = addLine();
        seal_ = addLine("", blue);
        addGuardTime(colours::red);
        // This line states the fixed winning rule, so no reference to it is kept.
        addLine("守护玉玺10:00守方获胜", colours::title);
    }

    void showFigures(const CityWarReceiveVo& reply) override {
        constexpr uint32_t green = 0x75ee3b, yellow = 0xffff40;
        const auto& palace = reply.cells[0];
        // At 0 somebody holds the seal, and userName in the same cell says who.
        const bool sealIsFree = reply.param5 != 0;
        // The name goes straight into markup, so characters with a meaning there are escaped
        // first.
        defenders_->setHtmlText("守城帮派：" + escapeMarkup(nameOr(palace.unityName, "无")));
        seal_->setHtmlText(sealIsFree ? inColour(green, "帝王玉玺可被抢夺")
                                      : "玉玺由" + inColour(yellow, "[" + palace.userName + "]") + "持有");
    }

    Ref<MarkupLabel> defenders_, seal_;
};

class CityWarOutRender final : public Figures {
public:
    CityWarOutRender() : Figures(ALTARS) {}

private:
    static constexpr const char* altarNames[] = {"天", "地", "人"};

    void addFigures() override {
        // The lines are stored in the order of altarNames, because showFigures pairs both by
        // index.
        for (const std::string name : altarNames) altars_.push_back(addLine("祭坛·" + name));
        defenders_ = addLine("守城帮派");
        addGuardTime(colours::white);
    }

    void showFigures(const CityWarReceiveVo& reply) override {
        for (size_t i = 0; i < altars_.size(); ++i) {
            // Cell 0 is the palace and the altars follow it: 天 reads cell 1 and 人 reads cell 3, so
            // the reply must bring at least four cells.
            const auto& holder = reply.cells[i + 1];
            altars_[i]->setHtmlText(
                judged(isOwnGuild(holder.unityId),
                       std::string("祭坛*") + altarNames[i] + "：" + nameOr(holder.unityName, "无人占领")));
        }
        // The cells of this reply do carry guild ids, so the defenders can be judged by id and not
        // by name.
        const auto& palace = reply.cells[0];
        defenders_->setHtmlText(
            judged(isOwnGuild(palace.unityId), "守城帮派：" + nameOr(palace.unityName, "无")));
    }

    std::vector<Ref<MarkupLabel>> altars_;
    Ref<MarkupLabel> defenders_;
};

// The line that stands in the panel between the fights.
class StateLine final : public PanelLines {
public:
    void construct() override {
        PanelLines::construct();
        addRoom(0.5);
        label_ = addLine("状态", colours::title);
        // The line follows the clock by itself, since the countdown must go on between replies.
        TimeUpdateLinkManager::updateTime.on(this, &StateLine::refresh);
    }

    // Three phases have a fixed text and READY has a countdown. In the other phases the text
    // stays, until the page puts a fight's figures in its place.
    void refresh() {
        const War& war = War::getInstance();
        if (war.warState == War::CLOSE) label_->setHtmlText("城战活动已经关闭");
        if (war.warState == War::CITY_IN_WAR_READY) label_->setHtmlText("城内战准备阶段");
        if (war.warState == War::CITY_WAR_END) label_->setHtmlText("城战活动结束");
        if (war.warState != War::READY) return;
        // Once the end has passed the countdown stays at 00:00. With 65000 milliseconds left it
        // shows 01:05. An endDate of 0 means that no end is known, and then the caption stands
        // alone.
        const int64_t left = std::max<int64_t>(war.endDate - config::CommonData::systemDate, 0);
        label_->setHtmlText("准备时间：" +
                            (war.endDate ? platform::TimerUtils::showTime(left, "mm:ss") : ""));
    }

private:
    Ref<MarkupLabel> label_;
};

// Shows one content at a time, chosen by the stored phase and, in the palace phase, by the map the
// hero is on. The inner city gets the seal's figures, the outer one the altars.
class CityWarInfoPage final : public CatapultPage {
public:
    void construct() override {
        CatapultPage::construct();
        setName("cityWarPanel");
        // Before the first reply only the map can decide the title. refresh later sets it by the
        // phase.
        setTitle(scene::SceneLogic::isInCityWar() ? innerTitle : outerTitle);
        content<StateLine>();
        CityWarManager::refresh.on(this, &CityWarInfoPage::refresh);
    }

private:
    // The content of this class, which replaces one of another.
    template <class Content>
    Content& content() {
        // The cast also gives null when there is no content yet, so the first call makes one.
        // Content of the right class is kept, so a poll rewrites its lines without building them
        // again.
        if (!dynamic_cast<Content*>(content_.get())) {
            drop(content_);
            render(kind<Content, CatapultRender>());
        }
        // This relies on render having put the new object into content_.
        return static_cast<Content&>(*content_);
    }

    void refresh(const CityWarReceiveVo& reply) {
        // The phase comes from the store and not from the reply, so a reply may not fit the
        // content chosen here. Figures::refresh then ignores it, and the lines wait for one that
        // does.
        const int32_t state = War::getInstance().warState;
        if (state != War::CITY_OUT_WAR && state != War::CITY_IN_WAR) return content<StateLine>().refresh();
        setTitle(state == War::CITY_OUT_WAR ? outerTitle : innerTitle);
        if (state == War::CITY_OUT_WAR)
            content<CityWarRender>().refresh(reply);
        else if (scene::SceneLogic::isInCityWar())
            content<CityWarInRender>().refresh(reply);
        else
            content<CityWarOutRender>().refresh(reply);

        // From the first fight on the panel keeps asking, also between the fights.
        if (!std::exchange(polling_, true))
            platform::clock().every(pollInterval, this, CityWarNetLogic::queryWarState);
    }

    // It stays true once set, so a page starts its timer only once however many replies come in.
    bool polling_ = false;
};

// The base class is given the event that the controller answers by toggling the skill page, and
// the activity that the button belongs to.
class CityWarEctypeInfo final : public escort::SkillsButton {
public:
    CityWarEctypeInfo()
        : SkillsButton(config::UnityEventLists::SHOW_CITY_WAR_SKILL_WINDOW,
                       {stores::ActivityConstType::ACTIVITY_CITY_WAR}) {}

    void construct() override {
        SkillsButton::construct();
        exitBtn_->setName("sealButton");
        // The button is usable before its picture arrives. One picture then serves as both skins.
        picture_.load(this, imageUrl("uiIcon/kingSkillIcon" + std::string(UiConfig::getStyle())),
                      [this](const Ref<platform::Bitmap>& seal) { setSkins(seal, seal); });
        updateEctype();
    }

private:
    // A member, because the load outlasts construct.
    LoadedPicture picture_;
};

} // namespace

Ref<UiPage> makeCityWarInfoPage() {
    return make<CityWarInfoPage>();
}

Ref<UiPage> makeCityWarEctypeInfo() {
    return make<CityWarEctypeInfo>();
}

} // namespace modules::cityWar
