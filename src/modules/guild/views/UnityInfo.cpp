/*
 * Builds the guild's overview, with its record and notice on the left and the building tiles on
 * the right, and swaps it for a building's page on demand. Everything permanent hangs on
 * overview_, so showPart() can hide it in one step and bring it back unchanged when the page
 * signals that it was left. The texts come from the shared guild record, redrawn on the store's
 * signal, and the server is asked again when a new day or a new name makes that record stale.
 */
#include "modules/guild/views/UnityInfo.h"

#include "config/StaticLookups.h"
#include "modules/guild/UnityMathLogic.h"
#include "modules/guild/views/DepotPage.h"
#include "modules/guild/views/MeritPage.h"
#include "modules/guild/views/NoticeBoard.h"
#include "modules/guild/views/StorePage.h"
#include "modules/guild/views/UnityBuildItem.h"
#include "widgets/LinkManagers.h"
#include "widgets/NewDay.h"
#include "widgets/Panels.h"

namespace modules::guild {

namespace {

using Record = net::GetUnityInfoReceiveVo;

// A hall of level 3 thus allows 23 members.
constexpr int64_t BASE_MEMBERS = 20; // each level of the main hall adds one

// Each line of the record with the function that reads its value. addRecord() makes the labels in
// this order and refresh() fills them by index, so a new line needs an entry here and nothing
// else.
const struct {
    const char* caption;
    uint32_t colour;
    std::string (*value)(const Record&);
} recordRows[] = {
    {"帮　　主:", orange, [](const Record& guild) { return guild.leaderName; }},
    {"帮派等级:", colours::white, [](const Record& guild) { return std::to_string(guild.unityLevel); }},
    {"帮派建设:", colours::white,
     [](const Record& guild) {
         return outOf(guild.unityGrow, config::LevelExpConfig::getUnityLevelUp(int32_t(guild.unityLevel)));
     }},
    {"帮派物资:", colours::white,
     [](const Record& guild) { return outOf(guild.unityMoney, UnityMathLogic::getStoreGoodMax(guild)); }},
    {"帮派人数:", colours::white,
     [](const Record& guild) { return outOf(guild.memberAmount, BASE_MEMBERS + guild.buildBaseLevel); }},
    {"帮派战力:", colours::yellow, [](const Record& guild) { return std::to_string(guild.warScore); }},
    {"我的帮贡:", colours::green,
     [](const Record& guild) { return outOf(guild.proffer, guild.historyProffer); }},
};

// A storage that is exactly full gives no warning, as nothing would be cut from it.
void warnOfFullStorage() {
    if (unityRecord().unityMoney > UnityMathLogic::getStoreGoodMax(unityRecord()))
        hint("帮派物资超过仓库储量，如不及时处理将在明日0点清除超出部分");
}

} // namespace

void UnityInfo::construct() {
    LivePage::construct();
    overview_ = add<UiPage>(area());
    Area right = area().inset(gap());
    Area left = right.cutLeft(std::round(right.width * Layout("unity").number("infoShare")), gap());
    // Takes its lines off the top of the column, so it must come before the notice board, which
    // gets what is left.
    addRecord(left);
    overview_->add<NoticeBoard>(left);
    addBuildings(right);

    stores::UnityLinkManage::updateUnityInfo.on(this, warnOfFullStorage);
    follow(stores::UnityLinkManage::updateUnityData);
    UnityNetLogic::requestAllInfo();
    // Reads the guild's id when it runs, not when it is connected.
    const auto askAgain = [] { UnityNetLogic::getUnityInfo(unityStore().guildId); };
    onNewDay(this, askAgain); // the server cuts the supplies to what the storage holds
    RenameLinkMange::updateRename.on(this, askAgain); // of the guild, or of its leader
}

void UnityInfo::addRecord(Area& column) {
    name_ = addTitleBar(*overview_, column.cutTop(ListHeader::usualHeight(), gap() / 2), "",
                        {.colour = colours::yellow, .size = fontSize(22)});
    const uint32_t size = Layout("unity").fontSize("infoSize");
    // The rows share half of the column's height: 420 left under the title gives each of the seven
    // rows 30. Below, a caption taller than that gets its own height, so that lines don't overlap.
    const double lineHeight = std::floor(column.height / 2 / double(std::size(recordRows)));
    for (const auto& row : recordRows) {
        const auto caption = overview_->add<UiLabel>(row.caption, colours::title, size);
        const auto value = values_.emplace_back(overview_->add<UiLabel>("", row.colour, size));
        const Area line = column.cutTop(std::max(caption->height(), lineHeight));
        place(caption).left(line, gap()).top(line);
        place(value).rightOf(caption, gap()).top(line).within(line);
    }
    column.cutTop(gap() / 2);
}

void UnityInfo::addBuildings(Area column) {
    addTitleBar(*overview_, column.cutTop(ListHeader::usualHeight(), gap()), "帮派建筑",
                {.size = fontSize(20)});
    // Gives the tiles their size alone; placeGrid() sets their positions once all of them exist.
    const Area tile(0, 0, std::floor((column.width - gap()) / 2), std::floor((column.height - gap()) / 2));
    std::vector<Ref<UnityBuildItem>> tiles;
    for (const Building building : BUILDINGS) {
        tiles.push_back(overview_->add<UnityBuildItem>(tile, building));
        tiles.back()->entered.on(this, &UnityInfo::enter);
    }
    placeGrid(tiles, 2, gap(), gap()).centre(column);
}

void UnityInfo::refresh() {
    name_->setText(unityRecord().unityName);
    for (size_t i = 0; i < values_.size(); ++i) values_[i]->setText(recordRows[i].value(unityRecord()));
}

// The hall has no page here: it raises an event for the donation window, and the overview stays in
// place. The other three open a page over the tab's whole area.
void UnityInfo::enter(Building building) {
    switch (building) {
    case Building::hall:
        return net::raise(UiEvent::UNITY_DONATE_WINDOW_DISPLAY);
    case Building::library:
        return showPart(make<MeritPage>(area()));
    case Building::store:
        return showPart(make<StorePage>(area()));
    case Building::storage:
        return showPart(make<DepotPage>(area()));
    }
}

// Null brings the overview back.
void UnityInfo::showPart(Ref<BuildPage> part) {
    // The page before goes first, so there is one at most, whichever way showPart() is called.
    drop(part_);
    part_ = std::move(part);
    overview_->setVisible(!part_);
    if (!part_) return;
    addChild(part_);
    part_->left.on(this, [this] { showPart(nullptr); });
}

} // namespace modules::guild
