/*
 * Shows one tree beside a list of friends, and opens the fruit and record pop-ups over them. The
 * window sends requests and waits: the answers come back through the controller, which calls the
 * update methods, and these read CoinsTreeData. Clicking a friend asks for his tree, and clicking
 * his water button also locks the list. The lock ends with the updated friend list, with a failed
 * answer or when its timer runs out.
 */
#include "modules/coinsTree/views/CoinsTreeWindow.h"

#include "modules/coinsTree/CoinsTreeData.h"
#include "modules/coinsTree/CoinsTreeLogic.h"
#include "modules/coinsTree/CoinsTreeNetLogic.h"
#include "modules/vip/VipLogic.h"
#include "net/Handlers.h"
#include "net/messages/CharacterMessages.h"
#include "stores/FriendCustomRoles.h"
#include "stores/MsgInfoItems.h"
#include "widgets/NewDay.h"
#include "widgets/Panels.h"
#include "widgets/Portraits.h"

namespace modules::coinsTree {

using stores::CustomPools;

namespace {

constexpr double gap = 8;

// A friend's row, whose data() is the friend's id. The row and its water button take clicks
// separately.
class FriendItem final : public ListCell {
public:
    explicit FriendItem(double width) : ListCell(width, 2 * fontSize() + 3 * gap, "SubBg9", "SubBg8") {}

    void construct() override {
        ListCell::construct();
        Area rest = area().inset(gap / 2);
        face_ = add<FittedImage>(rest.cutLeft(rest.height, gap));
        const Area square = rest.cutRight(rest.height);
        // The button's own bitmap fills the square at the end of the row, so its size does not
        // depend on the water picture centred on it.
        water_ = add<UiButton>(platform::Bitmap::create(toInt(square.width), toInt(square.height)));
        water_->setName("water");
        place(water_->add<Picture>(skin("Water"))).centre({0, 0, square.width, square.height});
        water_->moveTo(square.x, square.y);
        name_ = add<UiLabel>("", colours::title, fontSize());
        level_ = add<UiLabel>("", colours::white, fontSize(16));
        placeColumn({name_, level_}, 0).left(rest).centreY(rest).within(rest);
        water_->onClick(this, [this] {
            CoinsTreeNetLogic::watering(int32_t(data()));
            net::raise(UiEvent::LOCK_FRIEND_WATERING, false);
        });
    }

    // This only sends a request; the tree at the left changes when the answer arrives through
    // updateExpLevel.
    void clicked() override { CoinsTreeNetLogic::getExpLevel(int32_t(data())); }

private:
    void show(uint32_t id) override {
        // An id without a contact still gets a usable row: friendName falls back to the number,
        // the level is blank and the portrait is hidden.
        const auto* const contact = CustomPools::friendCustomRoles().getFriendById(int32_t(id));
        name_->setText(friendName(int32_t(id)));
        level_->setText(contact ? "Lv." + std::to_string(contact->level) : "");
        face_->setVisible(contact);
        if (contact) face_->show(portraitName(contact->face));
        // A friend already in friendWatering loses the button, so a tree watered today cannot be
        // watered again from its row.
        water_->setVisible(std::ranges::count(coinsTreeData().friendWatering, int32_t(id)) == 0);
    }

    Ref<FittedImage> face_;
    Ref<UiLabel> name_, level_;
    Ref<UiButton> water_;
};

void waterAll() {
    constexpr int32_t neededVip = 4;
    // Below VIP 4 the player gets a hint and no request is sent.
    if (vip::VipLogic::vip() < neededVip) return hint("VIP4开启此功能");
    CoinsTreeNetLogic::watering(CoinsTreeNetLogic::ALL_FRIENDS);
}

} // namespace

void CoinsTreeWindow::construct() {
    constexpr double treeShare = 0.55;
    NormalWindow::construct();
    Area rest = area();
    tree_ = add<Watering>(rest.cutLeft(std::round(rest.width * treeShare), gap));
    addFriendColumn(rest);
    tree_->on(Watering::OPEN_FRUIT, this, [this](Event&) { fruit_ = add<FruitWindow>(); });
    tree_->on(Watering::OPEN_RECORD, this, [this](Event&) {
        // A friendId of 0 means that no friend's tree is on show, so the hero's own records are
        // opened.
        record_ = add<CoinsTreeRecord>(tree_->friendId ? tree_->friendId : stores::heroId());
    });
    // The requests come after the widgets are built, because their answers are passed to tree_ and
    // friends_.
    CoinsTreeNetLogic::getExpLevel(stores::heroId());
    const auto requestCounts = [] {
        CoinsTreeNetLogic::getSelfInfo();
        CoinsTreeNetLogic::getFriendWateringInfo();
    };
    requestCounts();
    // The counts are per day, so both are asked for again when the day changes.
    onNewDay(this, requestCounts);
    for (const auto points : {net::UserAttType::RECHARGE_VIP, net::UserAttType::DAY_VIP}) // bring more shakes
        net::Attributes::handlers[points].on(this, CoinsTreeNetLogic::getSelfInfo);
}

void CoinsTreeWindow::addFriendColumn(Area column) {
    place(add<Background>("SubBg8")).fill(column);
    column = column.inset(gap);
    addTitleBar(*this, column.cutTop(ListHeader::usualHeight(), gap), "好友列表");
    const auto all = add<YellowButton>("一键浇水", fontSize());
    // The button and then the divider are cut from the bottom, and the list takes the height that
    // remains.
    place(all).centre(column.cutBottom(all->height(), gap));
    place(add<Background>(DivLine1)).fill(column.cutBottom(2, gap));
    friends_ = add<PagedGrid>(column, cells<FriendItem>(column.width), PagedGrid::LIST);
    friends_->setName("treeFriends");
    all->onClick(this, waterAll);
}

void CoinsTreeWindow::updateSelfInfo() {
    using stores::MsgInfoItems;
    tree_->updateSelfInfo();
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_PRIZE_YQS, CoinsTreeLogic::shakesLeft());
    // Nothing in this class clears fruit_ when the pop-up closes, so one that is closing has to be
    // ruled out as well as null.
    if (fruit_ && !fruit_->closing()) fruit_->updateData();
}

void CoinsTreeWindow::updateFriendWatering() {
    // Setting the whole friend list again makes the rows take their water buttons from the new
    // friendWatering.
    friends_->setData(Ids(*CustomPools::friendCustomRoles().allList(stores::FriendTypes::FRIEND)));
    lockFriendWatering(true);
    // The hero's own tree is skipped, since endWatering asks for it itself.
    const auto shown = tree_->friendId;
    if (shown != 0 && shown != stores::heroId()) CoinsTreeNetLogic::getExpLevel(shown); // it has grown
}

void CoinsTreeWindow::updateRecord() {
    if (record_ && !record_->closing()) record_->updateRecord();
}

void CoinsTreeWindow::lockFriendWatering(bool takesTouches) {
    constexpr int64_t longestLock = 5000; // the answer may be lost with the connection
    friends_->setTouchable(takesTouches);
    friends_->setTouchChildren(takesTouches);
    // The old timer goes first, or it could end a newer lock too early. Locked at 0, answered at
    // 1000 and locked again at 3000, the list is freed by the timer at 8000, not at 5000.
    platform::clock().cancel(unlock_);
    if (!takesTouches)
        unlock_ = platform::clock().after(longestLock, this, [this] { lockFriendWatering(true); });
}

} // namespace modules::coinsTree
