/*
 * Runs the room tab as a set of views: show() stores the current one and decides from it which
 * buttons are visible and whether the room list or the seats appear. Buttons send requests through
 * Net, while updateRoomList(), updateRoomInfo() and quitInfo() bring the page in line with the
 * shared pools. The chosen dungeon also lives in those pools, so a change to it must be followed
 * by selectMapChange(), which redraws the details and asks for a new list.
 */
#include "modules/challenge/views/rooms/MultiplayerPage.h"

#include "config/StaticRecords.h"
#include "modules/challenge/MultiplayerNetLogic.h"
#include "stores/MultiplayerPools.h"
#include "widgets/Formats.h"
#include "widgets/NewDay.h"
#include "widgets/Panels.h"
#include "widgets/Refuse.h"
#include "widgets/Throttle.h"

namespace modules::challenge {

namespace Net = MultiplayerNetLogic;
using std::to_string;

namespace {

Layout layout() {
    return Layout("challenge", "multiplayer");
}

stores::MultiplayerPools& pools() {
    return stores::CustomPools::multiplayerPools();
}

int64_t entriesLeft() {
    // The subtraction is done in a signed type. With 2 entries allowed and 3 used the result is
    // -1, which mayEnter() refuses just like 0.
    return int64_t(pools().roomEnterMax) - pools().roomEnterCount;
}

bool mayEnter() {
    // The test for a current dungeon also protects the callers, which dereference it right after
    // this returns true.
    return (entriesLeft() > 0 && pools().getCurrentVo()) || refuse("次数不足");
}

} // namespace

void MultiplayerPage::construct() {
    UiPage::construct();
    pools().init();
    const double gap = layout().gap();
    Area rest = area().inset(gap);
    addActions(rest.cutBottom(std::floor(rest.height * layout().number("bottomScale")), gap));
    addDungeon(rest.cutLeft(std::floor(rest.width * layout().number("mapScale")), gap));
    addRooms(rest);
    // Has to follow the three sections, because it uses the list, the seats, the title and the
    // controls that they create.
    show(LIST);
    selectMapChange();
    onNewDay(this, [this] { list_->refresh(); }); // brings the entries left
    // The hero may already be in a room when the page is built; then the room replaces the list at
    // once.
    if (pools().roomInfoId > 0) updateRoomInfo();
}

void MultiplayerPage::dispose(bool flag) {
    if (disposed()) return;
    // The view is set back to LIST before the request. If disposal then takes the page off the
    // stage, onStageChanged() finds no room to leave and does not quit a second time.
    if (std::exchange(view_, LIST) != LIST) Net::quitRoom();
    UiPage::dispose(flag);
}

void MultiplayerPage::addDungeon(Area section) {
    const double gap = layout().gap(), line = fontSize(16) + gap / 2;
    addTitleBar(*this, section.cutTop(ListHeader::usualHeight(), gap), "选择副本");

    // Five lines and two gaps: the inset takes one gap and the three facts take a line each, which
    // leaves two lines and a gap for the prize text.
    Area facts = section.cutBottom(5 * line + 2 * gap, gap);
    place(add<Background>("SubBg7")).fill(facts);
    facts = facts.inset(gap, gap / 2);
    // Each call cuts the next row off the same area, so the order of the calls is the order on the
    // screen.
    const auto addFact = [&](std::string text) {
        const Area row = facts.cutTop(line);
        const auto caption = add<UiLabel>(std::move(text), colours::title, fontSize(16));
        const auto value = add<UiLabel>("", colours::white, fontSize(16));
        place(caption).left(row).top(row);
        place(value).rightOf(caption).top(row);
        return value;
    };
    levels_ = addFact("需求等级：");
    entries_ = addFact("剩余次数：");
    entries_->setName("roomEntries");
    addFact("副本奖励：");
    prize_ = addScrollText(*this, facts, 16);

    const auto change = add<BlueButton2>("点\n击\n更\n换", fontSize(14));
    change->setName("changeDungeon");
    place(change).fill(section.cutRight(2.5 * fontSize(16), gap));
    change->onClick(this, &MultiplayerPage::askForDungeon);
    picture_ = add<FittedImage>(section);
    name_ = add<MarkupLabel>(" ", colours::title, fontSize(20));
    place(name_).bottom(section, gap / 2).centreX(section);
}

void MultiplayerPage::addRooms(Area section) {
    Area head = section.cutTop(ListHeader::usualHeight(), layout().gap());
    title_ = addTitleBar(*this, head, "");
    title_->setName("roomTitle");
    // The list and the seats are given the same area; show() keeps one of them hidden.
    list_ = add<MultiplayerRoomTurnPage>(section);
    list_->setName("roomList");
    seats_ = add<MultiplayerRoomInfo>(section);
    addControl(add<GreenButton>("刷新", fontSize(16)), head.cutRight(4 * fontSize()), LIST,
               {"MULTIPLAYER_REFRESH_CD", 5000, "刷新过于频繁"}, [this] { list_->refresh(); });
}

void MultiplayerPage::addActions(Area strip) {
    const double gap = layout().gap();
    Area bottom = strip.cutRight(layout().number("buttonWidth"), gap);
    // Three rows are separated by two half gaps, which make one gap together. A height of 130 with
    // a gap of 10 gives 40 a row, and 3 * 40 + 2 * 5 = 130.
    const double height = std::floor((bottom.height - gap) / 3);
    const Area top = bottom.cutTop(height, gap / 2), middle = bottom.cutTop(height, gap / 2);
    const Area call = strip.cutRight(3.5 * fontSize(), gap);
    chat_ = add<chat::ChatPane>(strip);

    const auto yellow = [this](const char* label) { return add<YellowButton>(label, fontSize()); };
    const auto blue = [this](const char* label) { return add<BlueButton2>(label, fontSize()); };
    // Several buttons below are placed on the same spot, so those that share one must belong to
    // different views, or they would cover each other.
    addControl(yellow("快速加入"), top, LIST, {"MULTIPLAYER_FASTJOIN_CD"}, [] {
        if (mayEnter()) Net::fastJoinRoom(*pools().getCurrentVo());
    });
    addControl(blue("加入房间"), middle, LIST, {"MULTIPLAYER_JOIN_CD"}, [this] { join(); });
    addControl(blue("创建房间"), bottom, LIST, {"MULTIPLAYER_CREATE_CD"}, [] {
        if (mayEnter()) Net::createRoom(*pools().getCurrentVo());
    });
    addControl(yellow("开始副本"), top, LEADER, {"MULTIPLAYER_START_CD"},
               [] { pools().isAllReady() ? Net::start() : hint("还有队员没有准备"); });
    addControl(blue("踢出房间"), middle, LEADER, {"MULTIPLAYER_REMOVE_CD"}, [this] { removePlayer(); });
    addControl(blue("离开房间"), bottom, ROOM, {"MULTIPLAYER_QUIT_CD"}, [this] { leave(); });
    addControl(yellow("　准备　"), top, MEMBER, {"MULTIPLAYER_READY_CD"}, [this] {
        Net::ready();
        // The view changes without waiting for an answer. Later room updates do not tell it
        // whether the hero is ready, so updateRoomInfo() keeps this view as it finds it.
        show(READY_MEMBER);
    });
    addControl(blue("取消准备"), top, READY_MEMBER, {"MULTIPLAYER_CANCEL_READY_CD"}, [this] {
        Net::cancelReady();
        show(MEMBER);
    });
    const auto shout = add<GreenButton>("队长\n喊话", fontSize());
    shout->setName("callPlayers");
    addControl(shout, call, LEADER, {"MULTIPLAYER_LEADER_CD", 60'000, "喊话太频繁"}, Net::callPlayers);
}

void MultiplayerPage::addControl(Ref<UiButton> button, const Area& where, uint32_t views, Throttle throttle,
                                 std::function<void()> action) {
    place(button).fill(where);
    startThrottle(throttle.key, throttle.milliseconds);
    // The throttle and the action are copied into the handler, since it outlives this call. A
    // throttled click ends in isThrottled(), which is given the refusal text, and the action does
    // not run.
    button->onClick(this, [throttle, action] {
        if (!isThrottled(throttle.key, throttle.refusal)) action();
    });
    // The button is moved into the list last, after it has been placed and given its handler.
    controls_.push_back({std::move(button), views});
}

void MultiplayerPage::updateRoomList() {
    list_->updateList();
    entries_->setText(outOf(entriesLeft(), pools().roomEnterMax));
}

void MultiplayerPage::updateRoomInfo() {
    const Ids& seats = pools().roomInfoPlayerIds;
    // The first seat is the leader's. An empty room gives false, so the index is not used on an
    // empty list.
    const bool leads = seats.size() > 0 && seats[0] == stores::heroId(); // whatever he is called by now
    // The dungeon picker may still be open when the room's answer arrives, and a dungeon cannot be
    // changed from inside a room.
    if (choice_) choice_->setVisible(false);
    // A room dungeon of 0 names none and leaves the current choice as it is.
    if (pools().roomDungeonId != 0 && pools().roomDungeonId != pools().currentId) {
        pools().currentId = pools().roomDungeonId; // another was chosen before the answer
        selectMapChange();
    }
    seats_->refresh();
    // A leader gets his own view. For others a ready state survives the update, and whatever else
    // was shown, the list included, becomes the plain member's view.
    show(leads ? LEADER : view_ == READY_MEMBER ? READY_MEMBER : MEMBER);
}

void MultiplayerPage::quitInfo() {
    show(LIST);
    list_->getList();
}

void MultiplayerPage::enterRoom(uint32_t roomId, uint32_t dungeonId) {
    // A dungeon that the table does not hold ends the attempt here, before the current choice is
    // touched.
    if (!stores::CustomPools::staticData().fbConfig.find(int32_t(dungeonId))) return;
    if (pools().roomInfoId == 0) { // who is in a room is refused, and stays in its dungeon
        pools().currentId = dungeonId;
        selectMapChange();
    }
    Net::joinRoom(roomId);
}

void MultiplayerPage::onStageChanged(bool onStage) {
    UiPage::onStageChanged(onStage);
    // Going to another page while in a room gives up the seat. With the list in view there is
    // nothing to quit.
    if (!onStage && view_ != LIST) leave();
}

void MultiplayerPage::show(View view) {
    view_ = view;
    // The views of a control are bits, so one button can serve several views; it shows if the
    // current one is among them.
    for (const Control& control : controls_) control.button->setVisible((control.views & view) != 0);
    list_->setVisible(view == LIST);
    seats_->setVisible(view != LIST);
    title_->setText(view == LIST ? "选择房间" : to_string(pools().roomInfoId) + "房间");
}

void MultiplayerPage::selectMapChange() {
    const config::FbStaticVo* const dungeon = pools().getCurrentVo();
    // Without a known dungeon the earlier details stay as they are and no list is requested.
    if (!dungeon) return;
    picture_->showFile(dungeon->icon);
    name_->setHtmlText(dungeon->name);
    levels_->setText(to_string(dungeon->startLevel) + "-" + to_string(dungeon->endLevel));
    prize_->setText(dungeon->prize);
    list_->getList();
}

void MultiplayerPage::askForDungeon() {
    if (view_ != LIST) return hint("请离开房间后再更换副本");
    // The picker is built on the first use and afterwards just shown again, so its handler is
    // attached once.
    if (choice_) return choice_->setVisible(true);
    choice_ = add<MultiplayerSelectMap>(area());
    choice_->on(events::CHANGE, this, [this](Event&) { selectMapChange(); });
}

void MultiplayerPage::join() {
    if (!mayEnter()) return;
    const uint32_t room = list_->selectedRoom();
    // A selection of 0 means that no room has been picked.
    room ? Net::joinRoom(room) : hint("请选择房间");
}

void MultiplayerPage::leave() {
    Net::quitRoom();
    // Goes back to the list at once instead of waiting for the server to confirm.
    quitInfo();
}

void MultiplayerPage::removePlayer() {
    const uint32_t player = seats_->selectedPlayer();
    if (player == 0) return hint("请选择玩家");
    if (int32_t(player) == stores::heroId()) return hint("不能踢出自己");
    Net::removePlayer(player);
}

} // namespace modules::challenge
