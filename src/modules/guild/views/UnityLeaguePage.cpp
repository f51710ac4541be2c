/*
 * Builds the league page once and redraws it from the guild store whenever refresh() runs.
 * construct() cuts its area piece by piece: the rules with the button that enters on the right,
 * the period with two buttons at the top, and the standings in what is left. The request for the
 * data is its last step. refresh() then gives the list the ids of the store's entries, and each
 * row looks its own entry up by id.
 */
#include "modules/guild/views/UnityLeaguePage.h"

#include "config/StaticLookups.h"
#include "config/TimeHelpers.h"
#include "modules/guild/ContestLogic.h"
#include "modules/guild/views/LeagueMatches.h"
#include "widgets/Throttle.h"
#include "widgets/WindowManagers.h"

namespace modules::guild {

using config::UtcUtil;
using std::to_string;

namespace {

// The shares add up to 1. show() gives its texts in this same order, so the two must be changed
// together.
constexpr Column standingColumns[] = {
    {"战绩排名", 0.24}, {"帮派", 0.28}, {"战力", 0.19}, {"人数", 0.12}, {"组别", 0.17}};

struct UnityLeagueItem final : LeagueRow {
    explicit UnityLeagueItem(const Columns& columns) : LeagueRow(columns, ListHeader::usualHeight()) {}

    void show(uint32_t id) override {
        const auto* const entry = unityStore().leagueSigns.get(int32_t(id));
        if (!entry) return setCells({});
        // Without a hero the test ends at the null pointer, and no row is marked as his own.
        const bool isOwn = stores::hero() && int32_t(id) == stores::hero()->unityId;
        // Rank 0 stands for no rank and is shown as a word.
        setCells({entry->nRank == 0 ? "无" : to_string(entry->nRank),
                  inColour(isOwn ? colours::green : colours::white, entry->szSynName),
                  to_string(entry->nWarScore), to_string(entry->sMemberCount),
                  LeagueLogic::groupText(entry->sGroup)});
    }
};

} // namespace

void UnityLeaguePage::construct() {
    LivePage::construct();
    Area left = area().inset(gap());
    const auto rules = add<Section>(left.cutRight(std::floor(left.width * 0.28), gap()), "联赛规则");
    Area text = rules->body();
    const auto enter = rules->add<YellowButton>("进   入", fontSize());
    // The button takes its strip from the bottom first, so that the text below gets only the room
    // that remains.
    place(enter).centre(text.cutBottom(Section::buttonRow(), gap()));
    addSectionText(*rules, text, config::TextConfig::getTextById(config::TextCfgType::UNITY_LEAGUE_INFO));

    addHead(left.cutTop(Section::buttonRow(), gap()));
    standings_ = add<Section>(left, "联赛战况");
    Area table = standings_->body();
    constexpr double barRoom = 8; // beside the rows, for the scroll bar
    // The header is inset by barRoom on both sides, so the columns must be measured without these
    // 16 units to stand under their titles. A table 616 wide leaves 600 for them.
    const Columns columns(standingColumns, table.width - 2 * barRoom);
    standings_->add<ListHeader>(table.cutTop(ListHeader::usualHeight(), 2).inset(barRoom, 0), columns);
    list_ = addPlainList(*standings_, table, cells<UnityLeagueItem>(columns));
    list_->setName("standings");

    startThrottle(LeagueLogic::LEAGUE_ENTER_CD);
    enter->onClick(this, [] { LeagueLogic::enter(); });
    follow(stores::UnityLinkManage::updateUnityLeague);
    UnityNetLogic::reqLeagueSignInfo();
}

void UnityLeaguePage::addHead(const Area& head) {
    const auto caption = add<UiLabel>("开启时间：", colours::title, Section::textSize());
    period_ = add<UiLabel>(" ", colours::green, Section::textSize());
    const auto all = add<BlueButton2>("赛　　程", Section::textSize());
    const auto own = add<BlueButton2>("本帮战绩", Section::textSize());
    const Area buttons = placeRow({all, own}, gap()).right(head).centreY(head);
    placeColumn({caption, period_}, 0).left(head).centreY(head);
    // The buttons are placed before this, since their left edge limits the period. With head.x at
    // 0, buttons.x at 400 and a gap of 10, the text gets a width of 390.
    place(period_).within({head.x, head.y, buttons.x - gap() - head.x, head.height});

    all->onClick(this, [this] {
        if (UnityLogic::isInLeagueTime()) allMatches_.open();
    });
    // The two buttons have different conditions, so one may open its window while the other does
    // not.
    own->onClick(this, [this] {
        if (UnityLogic::isCanEnterLeague()) ownMatches_.open();
    });
}

void UnityLeaguePage::refresh() {
    list_->setData(unityStore().leagueSigns.ids());
    const auto& league = unityStore().leagueSignInfoVo;
    // The list is filled even without this record. Until it arrives, the period stays blank and
    // the title keeps the plain form from construct().
    if (!league) return;
    period_->setText(LeagueLogic::periodText(league->nStartTime, league->nEndTime));
    standings_->setTitle("联赛战况（" + UtcUtil::getDateStr(league->nStartTime, "MM.DD") + "-" +
                         UtcUtil::getDateStr(league->nEndTime, "MM.DD") + "）");
}

} // namespace modules::guild
