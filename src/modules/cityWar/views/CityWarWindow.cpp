// The guild window's page of the city war: its rules, who holds the city, and what the holders get.

#include "config/StaticLookups.h"
#include "modules/cityWar/CityWarLogic.h"
#include "modules/cityWar/CityWarNetLogic.h"
#include "modules/cityWar/CityWarViews.h"
#include "modules/cityWar/views/CityWelfare.h"
#include "stores/CityWarCustomData.h"
#include "widgets/LinkManagers.h"
#include "widgets/Sections.h"
#include "widgets/WindowManagers.h"

namespace modules::cityWar {

using config::TextConfig;
using War = stores::CityWarCustomData;

namespace {

// These are ids of entries in TextConfig, looked up when a section is built.
constexpr uint32_t rulesText = 10, winningText = 11, privilegesText = 12;

// Opened by showPrivileges, which has already checked that the hero is the lord of the city.
struct CityPersonPri final : PopUp {
    using Manager = NormalWindowManager;
    static constexpr std::string_view NAME = "CityPersonPri";

    CityPersonPri() : PopUp("城主特权", stageShare(0.7, 0.4)) {}

    void construct() override {
        PopUp::construct();
        dimStage();
        addSectionText(*this, area().inset(2 * Section::gap()), TextConfig::getTextById(privilegesText));
    }
};

// Two exchangeable sections stand beside a fixed column with the holder's figures. Coming onto the
// stage sends a request, keepReply stores the answer and signals it, and refresh copies the stored
// values into the column.
class CityWarWindow final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        const double gap = Section::gap();
        // The button row and then the info column are cut from this area, and what remains belongs
        // to the two sections. Both cuts must come before the first change, which divides that
        // remainder.
        columns_ = area().inset(gap);
        const auto rules = add<BlueButton2>(" 城战玩法介绍 ", Section::textSize());
        const auto welfare = add<BlueButton2>(" 我的城战福利 ", Section::textSize());
        const auto privileges = add<BlueButton2>(" 查看城主特权 ", Section::textSize());
        placeRow({rules, welfare, privileges}, 20).centre(columns_.cutBottom(Section::buttonRow(), gap));
        addInfoColumn(columns_.cutRight(std::floor(columns_.width * 0.24), gap));
        change(Kind::instructions);

        rules->onClick(this, [this] { change(Kind::instructions); });
        // A hero whose guild does not hold the city gets a hint and keeps the sections he is
        // looking at.
        welfare->onClick(this, [this] {
            CityWarLogic::holdsCity() ? change(Kind::welfare) : hint("仅占城帮派可以查看城战福利");
        });
        privileges->onClick(this, &CityWarWindow::showPrivileges);
        // Asked on coming onto the stage and not once in construct, so a page that is shown again
        // also gets new figures.
        on(events::ADDED_TO_STAGE, this, [](Event&) { CityWarNetLogic::openCityWarPanel(); });
        follow(CityWarManager::refresh);
    }

private:
    // none is only the starting value. It makes the first change differ from the current kind, so
    // that the sections are built.
    enum class Kind { none, instructions, welfare };

    void addInfoColumn(Area column) {
        constexpr const char* titles[] = {"当前占领帮派", "现任帮主", "挑战开启时间", "我的荣誉值"};
        place(add<Background>("SubBg9")).fill(column);
        const auto enter = add<YellowButton>("　进入　", fontSize());
        // The button's room is cut off first, so the cells below share only the height that is
        // left.
        place(enter).centre(column.cutBottom(Section::buttonRow() + Section::gap()));
        enter->onClick(this, [] { CityWarLogic::enterWar(); });

        // With four titles a column 403 high gives cells of 100, and the odd 3 stay unused at the
        // bottom.
        const double height = std::floor(column.height / std::size(titles));
        for (const char* const title : titles) {
            Area cell = column.cutTop(height);
            addDivider(*this, cell);
            cell = cell.inset(Section::gap());
            place(add<UiLabel>(title, colours::title, Section::textSize()))
                .centre(cell.cutTop(cell.height / 2));
            // refresh fills these labels by index, so their order has to stay that of the titles.
            // A blank stands in until there are figures.
            values_.push_back(add<UiLabel>(" ", colours::green, Section::textSize()));
            place(values_.back()).centre(cell).within(cell);
        }
    }

    void change(Kind kind) {
        // Pressing the button of the kind already shown does nothing, so its sections are not torn
        // down and built again.
        if (std::exchange(kind_, kind) == kind) return;
        drop(left_);
        drop(middle_);
        const bool welfare = kind == Kind::welfare;
        // The cut below shrinks this copy. columns_ has to stay whole, or each change would start
        // from a smaller area.
        Area rest = columns_;
        left_ = add<Section>(rest.cutLeft(std::floor(rest.width / 2), Section::gap()),
                             welfare ? "占城帮派任务" : "长安争夺战玩法介绍");
        middle_ = add<Section>(rest, welfare ? "皇宫禁地副本" : "胜负判定及占城福利");
        if (welfare) {
            // The contents are added to the sections and not to the page, so dropping a section
            // takes them along.
            left_->add<CityTask>(left_->body());
            middle_->add<CityFbPage>(middle_->body());
        } else {
            addSectionText(*left_, left_->body(), TextConfig::getTextById(rulesText));
            addSectionText(*middle_, middle_->body(), TextConfig::getTextById(winningText));
        }
    }

    // The names need no check for NOBODY, because keepPanel has already replaced it by a readable
    // text. The opening time is empty for an unknown day code.
    void refresh() override {
        const War& war = War::getInstance();
        values_[0]->setText(war.preSeizeUnityName);
        values_[1]->setText(war.preSeizeUnityPersonName);
        values_[2]->setText(CityWarLogic::openingTime(war.startWeekly, war.startTime));
        values_[3]->setText(std::to_string(war.cityWarValue));
    }

    void showPrivileges() {
        if (!stores::hero()) return;
        // The lord is recognised by name, since the id stored beside it is that of his guild.
        if (stores::hero()->name != War::getInstance().preSeizeUnityPersonName)
            return hint("仅城主可以查看城主特权");
        privileges_.open();
    }

    Area columns_;
    Kind kind_ = Kind::none;
    Ref<Section> left_, middle_;
    std::vector<Ref<UiLabel>> values_;
    WindowSlot<CityPersonPri> privileges_;
};

} // namespace

Ref<UiPage> makeCityWarWindow(const Area& area) {
    return make<CityWarWindow>(area);
}

} // namespace modules::cityWar
