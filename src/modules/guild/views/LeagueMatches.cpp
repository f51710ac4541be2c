/*
 * Two windows show the league's matches as tables whose header and rows are laid out from one set
 * of column shares. Each window builds its table, follows the match signal and then asks the
 * server for its list; refresh hands the stored ids to the list, and every row looks its match up
 * in the stored reply. The row base class makes one markup label per column, and the derived rows
 * fill them in column order. Rows of the betting table also carry two buttons that bet on the
 * match last shown in them.
 */
#include "modules/guild/views/LeagueMatches.h"

#include "config/StaticLookups.h"
#include "modules/guild/ContestLogic.h"
#include "widgets/Formats.h"
#include "widgets/Throttle.h"

namespace modules::guild {

using net::LeagueProcessVo;
using namespace LeagueLogic;

namespace {

constexpr uint32_t titleYellow = 0xffef00;
constexpr int32_t betCoolDown = 2000;
// Counted from 0, this is the last of the six record columns. It holds the two buttons, so a
// record row passes texts for columns 0 to 4 and leaves this one blank.
constexpr size_t betColumn = 5;

// The shares add up to 1, so the columns fill the table's width. Their order must match the order
// of the texts in UnityRecordItem::show.
constexpr Column recordColumns[] = {{"日期", 0.13}, {"组别", 0.1},  {"红队", 0.18},
                                    {"蓝队", 0.18}, {"战报", 0.11}, {"猜胜负", 0.3}};
constexpr Column scheduleColumns[] = {{"场次", 0.08}, {"组别", 0.12}, {"时间", 0.22},
                                      {"红队", 0.22}, {"蓝队", 0.22}, {"战报", 0.14}};

// Gives null while no reply has come and for an index past its end, for example index 3 in a reply
// of 3 matches.
Ref<LeagueProcessVo> matchAt(const Ref<net::LeagueProcessReceVo>& reply, uint32_t index) {
    return reply && index < reply->vos.size() ? reply->vos[index] : nullptr;
}

// The header and the list. The teams' titles have the teams' colours.
template <class Row>
Ref<ScrollList> addTable(UiPage& page, Area table, std::span<const Column> titles) {
    // The same columns serve the titles and the rows, which keeps each title above its cells.
    const Columns columns(titles, table.width);
    const Area head = table.cutTop(ListHeader::usualHeight(), 2);
    place(page.add<Background>("TitleBg")).fill(head);
    for (size_t i = 0; i < titles.size(); ++i) {
        const std::string title(titles[i].title);
        const uint32_t colour = title == "红队" ? RED : title == "蓝队" ? BLUE : colours::title;
        // A column's cell is measured from the corner of the header, so the label is moved by the
        // header's own position on the page.
        place(page.add<UiLabel>(title, colour, fontSize()))
            .centre(columns.cell(i, head.height))
            .shift(head.x, head.y);
    }
    const auto list = addPlainList(page, table, cells<Row>(columns));
    list->setName("matches");
    return list;
}

class UnityRecordItem final : public LeagueRow {
public:
    explicit UnityRecordItem(const Columns& columns) : LeagueRow(columns, Section::buttonRow()) {}

    void construct() override {
        LeagueRow::construct();
        red_ = add<RedButton>("红队胜", Section::textSize());
        blue_ = add<BlueButton2>("蓝队胜", Section::textSize());
        red_->setName("betRed");
        blue_->setName("betBlue");
        placeRow({red_, blue_}, gap()).centre(cell(betColumn));
        // The side is read when the button is pressed, not when it is made, because show may have
        // put another match into the row by then.
        red_->subject = [this] { return match_->idMasterSyn; };
        blue_->subject = [this] { return match_->idViceSyn; };
        // The handler is kept by the button, so it captures a plain pointer; a Ref would make the
        // button own itself.
        for (const auto& button : {red_, blue_})
            button->onClick(this, [this, button = button.get()] { bet(*match_, button->subject()); });
    }

private:
    void show(uint32_t index) override {
        const auto match = matchAt(unityStore().leagueRecordVo, index);
        // Without a match the row keeps what it showed before, and match_ still fits those texts.
        if (!match) return;
        match_ = match;
        setCells({dayText(match->nDate), groupText(match->sGroup), inColour(RED, match->szMasterSynName),
                  inColour(BLUE, match->szViceSynName), resultText(match->cResult)});
        red_->setEnabled(offersBet(*match, match->idMasterSyn));
        blue_->setEnabled(offersBet(*match, match->idViceSyn));
    }

    // Begins as an empty record, so the buttons' handlers have something to dereference before the
    // first show.
    Ref<LeagueProcessVo> match_ = make<LeagueProcessVo>();
    Ref<UiButton> red_, blue_;
};

struct UnityScheduleItem final : LeagueRow {
    explicit UnityScheduleItem(const Columns& columns) : LeagueRow(columns, Section::buttonRow()) {}

    void show(uint32_t index) override {
        if (const auto match = matchAt(unityStore().leagueScheduleVo, index))
            setCells({std::to_string(match->cTurns), groupText(match->sGroup), dayText(match->nDate),
                      inColour(RED, match->szMasterSynName), inColour(BLUE, match->szViceSynName),
                      resultText(match->cResult)});
    }
};

Area popUpArea() {
    return stageShare(0.94, 0.92);
}

} // namespace

void LeagueRow::construct() {
    ListCell::construct();
    // The labels must exist before setCells is called, since it fills just the labels it finds.
    for (size_t column = 0; column < columns_.count(); ++column) {
        labels_.push_back(add<MarkupLabel>(" ", colours::white, Section::textSize()));
        place(labels_.back()).centre(cell(column)).within(cell(column).inset(2, 0));
    }
}

// A record row passes 5 texts for 6 labels, so the label at index 5 becomes empty; texts beyond
// the last label would be ignored.
void LeagueRow::setCells(const std::vector<std::string>& markup) {
    for (size_t i = 0; i < labels_.size(); ++i) labels_[i]->setHtmlText(i < markup.size() ? markup[i] : "");
}

UnityRecordAlertRender::UnityRecordAlertRender() : Live(inColour(titleYellow, "帮派联赛赛程"), popUpArea()) {}

void UnityRecordAlertRender::construct() {
    Live::construct();
    Area rest = area().inset(gap());
    // The foot takes a fifth of the height in whole units: 503 gives 100. The table gets what is
    // left above it.
    Area foot = rest.cutBottom(std::floor(rest.height / 5), gap());
    list_ = addTable<UnityRecordItem>(*this, rest, recordColumns);
    place(add<Background>("SubBg9")).fill(foot);
    guessed_ = add<MarkupLabel>("已猜中场次数：", colours::title, Section::textSize());
    place(guessed_).top(foot, gap()).centreX(foot.cutRight(std::floor(foot.width * 0.3)));
    addSectionText(*this, foot.inset(gap()),
                   config::TextConfig::getTextById(config::TextCfgType::UNITY_LEAGUE_RECORD));

    startThrottle(UnityData::UNITY_LEAGUE_VOTE_CD, betCoolDown);
    // Refresh uses the list and the label unchecked, so both are made before the signal is
    // followed, and the request goes out last so that its answer finds the window listening.
    follow(ContestLinks::updateMatches);
    UnityNetLogic::reqLeagueRecord();
}

void UnityRecordAlertRender::refresh() {
    list_->setData(unityStore().getRecordIds());
    // The list can be set without a reply, but the count of right guesses and the dates in the
    // title come from the reply itself and wait for it.
    const auto& reply = unityStore().leagueRecordVo;
    if (!reply) return;
    guessed_->setHtmlText("已猜中场次数：" + inColour(colours::green, reply->cVoteWinCount));
    setTitle(dayText(reply->nGameStartTime) + "-" + dayText(reply->nGameEndTime) +
             inColour(titleYellow, "帮派联赛赛程"));
}

UnityScheduleAlertRender::UnityScheduleAlertRender() : Live(inColour(titleYellow, "本帮战绩"), popUpArea()) {}

void UnityScheduleAlertRender::construct() {
    Live::construct();
    list_ = addTable<UnityScheduleItem>(*this, area().inset(gap()), scheduleColumns);
    follow(ContestLinks::updateMatches);
    UnityNetLogic::reqLeagueSchedule();
}

// The ids reach UnityScheduleItem::show as indexes into the schedule's reply.
void UnityScheduleAlertRender::refresh() {
    list_->setData(unityStore().getScheduleIds());
}

} // namespace modules::guild
