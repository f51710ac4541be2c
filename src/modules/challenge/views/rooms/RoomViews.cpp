/*
 * Draws the list of rooms, the seats of one room and the dungeon picker from data held in the
 * multiplayer pools. Rows and seats keep an id or a seat number and look the rest up whenever they
 * redraw, so the pools must be up to date before updateList or refresh is called. A tap goes into
 * a shared Selection, whose signal makes the rows or seats redraw their frames. The list asks for
 * its pages through MultiplayerNetLogic, and the picker writes the chosen dungeon into the pools
 * that those requests read.
 */
#include "modules/challenge/views/rooms/RoomViews.h"

#include "config/StaticRecords.h"
#include "modules/challenge/MultiplayerNetLogic.h"
#include "modules/challenge/views/Parts.h"
#include "stores/MultiplayerPools.h"
#include "ui/Input.h"
#include "ui/UiUtils.h"
#include "widgets/Formats.h"
#include "widgets/Portraits.h"

namespace modules::challenge {

using std::to_string;
using stores::CustomPools;

namespace {

constexpr int32_t seats = 3;
constexpr double gap = 6;
constexpr Column roomColumns[] = {{"", 0.3}, {"", 0.45}, {"", 0.25}};

stores::MultiplayerPools& pools() {
    return CustomPools::multiplayerPools();
}

class MultiplayerRoomListItem final : public ColumnRow {
public:
    MultiplayerRoomListItem(double width, Ref<Selection> selection)
        : ColumnRow(Columns(roomColumns, width), ListHeader::usualHeight() + gap, "SubBg7", ""),
          selection_(std::move(selection)) {}

    void construct() override {
        ColumnRow::construct();
        frame_ = add<Background>("StorySelected");
        place(frame_).fill(area());
        // A new selection redraws the row that loses the frame as well as the row that gains it.
        selection_->changed.on(this, [this] { show(data()); });
    }

    void clicked() override { selection_->select(data()); }

private:
    void show(uint32_t id) override {
        const auto* const room = pools().getRoomItem(int32_t(id));
        // The room is tested first, so an id that has left the pool loses its frame along with its
        // texts.
        frame_->setVisible(room && id == selection_->id);
        if (!room) return setTexts({});
        setTexts({to_string(id) + "房间", room->loaderName, outOf(room->currentNum, room->totalNum)});
    }

    Ref<Selection> selection_;
    Ref<Background> frame_;
};

// A seat is bound to an index in roomInfoPlayerIds and not to a player. Its occupant can change
// between two redraws, which is why the id is looked up afresh instead of being stored.
class MultiplayerRoomInfoItem final : public UiPage {
public:
    MultiplayerRoomInfoItem(const Area& area, int32_t seat, Ref<Selection> selection)
        : UiPage(area), seat_(seat), selection_(std::move(selection)) {}

    void construct() override {
        UiPage::construct();
        setName("seat");
        place(add<Background>("SubBg7")).fill(area());
        frame_ = add<Background>("StorySelected");
        place(frame_).fill(area());
        Area rest = area().inset(gap);
        // The cut is as wide as the row is high, which makes the portrait's place square.
        const Area face = rest.cutLeft(rest.height, gap);
        place(add<Background>("SubBg8")).fill(face);
        portrait_ = add<FittedImage>(face);
        name_ = add<UiLabel>(" ", colours::title, fontSize());
        standing_ = add<UiLabel>(" ", colours::white, fontSize(16));
        leader_ = add<UiLabel>("房主", colours::yellow, fontSize());
        ready_ = add<UiLabel>("已准备", colours::green, fontSize());
        Area words = rest;
        // Reserves the width of the ready mark with a gap on either side, so that a long name or
        // map stops before the marks at the right edge.
        words.cutRight(ready_->width() + 2 * gap);
        placeColumn({name_, standing_}, gap).left(words).centreY(words).within(words);
        place(leader_).right(rest, gap).centreY(name_);
        place(ready_).right(rest, gap).centreY(standing_);

        on(Input::press(), this, [this](Event&) { touched_ = playerId(); });
        on(events::CLICK, this, [this](Event&) {
            // Selects only if the player who was pressed still sits here. When the seats shift
            // between press and release, the tap is dropped instead of landing on whoever moved
            // in.
            if (playerId() == touched_) selection_->select(touched_);
        });
        selection_->changed.on(this, &MultiplayerRoomInfoItem::refresh);
    }

private:
    bool exists() const { return seat_ < pools().roomInfoPlayerIds.size(); }
    uint32_t playerId() const { return exists() ? uint32_t(pools().roomInfoPlayerIds[seat_]) : 0; }

    // Existence and player are separate tests. A seat past the end of the id list is hidden, while
    // a listed id whose record is absent keeps its seat visible with blank texts and no marks.
    void refresh() {
        const auto* const player = playerId() ? pools().getRoomInfoItem(int32_t(playerId())) : nullptr;
        setVisible(exists());
        frame_->setVisible(player && player->id == selection_->id);
        portrait_->show(player ? portraitName(player->lookFace) : "");
        name_->setText(player ? player->userName : "");
        standing_->setText(player ? "Lv." + to_string(player->level) + "  [" + player->mapName + "]" : "");
        // The first id in the list is shown as the room's leader, so the order of
        // roomInfoPlayerIds matters.
        leader_->setVisible(player && seat_ == 0);
        ready_->setVisible(player && player->isReady == 1);
    }

    int32_t seat_;
    uint32_t touched_ = 0; // who sat here when the finger came down
    Ref<Selection> selection_;
    Ref<Background> frame_;
    Ref<FittedImage> portrait_;
    Ref<UiLabel> name_, standing_, leader_, ready_;
};

class MultiplayerSelectMapItem final : public ListCell {
public:
    explicit MultiplayerSelectMapItem(double width)
        : ListCell(width, 2 * ListHeader::usualHeight(), "SubBg7") {}

    void construct() override {
        ListCell::construct();
        Area rest = area().inset(gap);
        picture_ = add<FittedImage>(rest.cutLeft(2 * rest.height, gap));
        name_ = add<MarkupLabel>(" ", colours::title);
        levels_ = add<UiLabel>(" ", colours::white, fontSize(16));
        placeColumn({name_, levels_}, 0).left(rest).centreY(rest);
    }

private:
    void show(uint32_t id) override {
        const config::FbStaticVo* const dungeon = CustomPools::staticData().fbConfig.find(int32_t(id));
        if (!dungeon) return;
        picture_->showFile(dungeon->icon);
        name_->setHtmlText(dungeon->name);
        levels_->setText("等级限制：" + to_string(dungeon->startLevel) + " - " +
                         to_string(dungeon->endLevel));
    }

    Ref<FittedImage> picture_;
    Ref<UiLabel> name_, levels_;
};

} // namespace

// The base is built before the member, so the cells receive their share of the selection before it
// is moved away.
MultiplayerRoomTurnPage::MultiplayerRoomTurnPage(const Area& area, Ref<Selection> selection)
    : ServerPages(area, cells<MultiplayerRoomListItem>(area.width, selection), LIST),
      selection_(std::move(selection)) {}

void MultiplayerRoomTurnPage::getList() {
    gotoPage(0);
    // Id 0 stands for no room, so selectedRoom gives 0 until a row is tapped.
    selection_->select(0);
    prefetched_ = false;
    const config::FbStaticVo* const dungeon = pools().getCurrentVo();
    // If type and mode both match, the rooms already held stay on view while the request is under
    // way. A difference in either empties the list at once.
    if (dungeon &&
        (uint32_t(dungeon->type) != pools().roomMapType || uint32_t(dungeon->sort) != pools().roomMapMode)) {
        pools().rooms.clear(); // they are another dungeon's
        setData({});
    }
    requestPage(1);
}

void MultiplayerRoomTurnPage::updateList() {
    const Ids ids = *pools().rooms.ids();
    setData(ids);
    // The total is compared with a number of ids, so it counts rooms. With 30 in total and 10
    // held, the first call prepares the data behind and sets the flag; later calls skip that until
    // getList clears it. While the ids reach the total, the flag stays untouched.
    if (int64_t(pools().roomTotlePage) > ids.size() && !std::exchange(prefetched_, true)) prepareDataBehind();
}

// The selection can outlive its room, so the id is checked against the pool before it is handed
// out.
uint32_t MultiplayerRoomTurnPage::selectedRoom() const {
    return pools().getRoomItem(int32_t(selection_->id)) ? selection_->id : 0;
}

bool MultiplayerRoomTurnPage::hasPageAfter(int32_t page) const {
    return page <= int64_t(pools().roomTotlePage / row());
}

void MultiplayerRoomTurnPage::requestPage(int32_t page) {
    // Without a current dungeon there is nothing to ask for, and no request is sent.
    if (const auto* const dungeon = pools().getCurrentVo())
        MultiplayerNetLogic::getRoomList(*dungeon, uint32_t(page), row());
}

void MultiplayerRoomInfo::construct() {
    UiPage::construct();
    Area rest = area();
    // Adding one gap before dividing makes up for the last seat having none below it. For a height
    // of 300, 306 / 3 - 6 gives 96, and three seats with two gaps fill 300 again.
    const double height = std::floor((rest.height + gap) / seats - gap);
    for (int32_t seat = 0; seat < seats; ++seat)
        add<MultiplayerRoomInfoItem>(rest.cutTop(height, gap), seat, selection_);
}

// Selecting raises the signal even when the id stays the same, and that is what redraws the seats.
// A selected player whose record is gone is replaced by 0.
void MultiplayerRoomInfo::refresh() {
    selection_->select(pools().getRoomInfoItem(int32_t(selection_->id)) ? selection_->id : 0);
}

void MultiplayerSelectMap::construct() {
    UiPage::construct();
    addChild(UiUtils::getBaseSpriteRec(getWidth(), getHeight(), colours::black, 0.8));
    Area rest = area().centred(std::floor(getWidth() / 2), std::floor(getHeight() * 0.84));
    place(add<Background>("BorderBg")).fill(rest);
    rest = rest.inset(2 * gap);
    const auto close = add<CloseButton>();
    const Area strip = rest.cutTop(close->height(), gap);
    place(add<UiLabel>("选择副本", colours::title, fontSize(20))).centre(strip);
    place(close).right(strip).top(strip);
    const auto list = add<ScrollList>(rest, cells<MultiplayerSelectMapItem>(rest.width), uint32_t(gap));
    list->setName("dungeonChoice");
    // Set before the data goes in, so that filling the list does not pick a dungeon by itself.
    list->isSelectFirst = false;
    list->setData(pools().ids);

    // The list is captured as a plain pointer, because a Ref held by its own listener would make
    // the list keep itself alive.
    list->on(events::CHANGE, this, [this, chosen = list.get()](Event&) { choose(chosen->selectedData); });
    close->onClick(this, [this] { setVisible(false); });
}

// Both ends of the level range are allowed: for 20 to 40, a hero of level 40 passes, while one of
// level 41 gets the hint and the window stays open.
void MultiplayerSelectMap::choose(int32_t id) {
    const config::FbStaticVo* const dungeon = CustomPools::staticData().fbConfig.find(id);
    if (!dungeon || !stores::hero()) return;
    const auto level = int32_t(stores::hero()->level);
    if (level < dungeon->startLevel || level > dungeon->endLevel) return hint("当前等级不满足进入条件");
    // Stored before CHANGE is raised, so that listeners reading the pools already find the new
    // dungeon.
    pools().currentId = uint32_t(id);
    setVisible(false);
    dispatch(events::CHANGE);
}

} // namespace modules::challenge
