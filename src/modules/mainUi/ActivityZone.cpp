/*
 * Fills a drop-down box with icon buttons, one for each table row whose icon ActivityData reports
 * as shown. construct() first refreshes two of those flags, then walks the table, sets the icons
 * in a grid and sizes the background from it. layoutContent() hangs the finished box on the widget
 * named in the request. A tap on an icon hides the box and runs the row's function, which raises
 * an event or calls another module directly.
 */
#include "modules/mainUi/ActivityZone.h"

#include "config/events/HallEvents.h"
#include "config/events/PostBarEventList.h"
#include "modules/announcement/UpdateTips.h"
#include "modules/hall/RechAwardNetLogic.h"
#include "modules/mainUi/views/Helpers.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/ActivityData.h"
#include "widgets/BadgeButtons.h"

namespace modules::mainUi {

using stores::ActivityData;
using stores::MsgInfoItems;

namespace {

constexpr uint32_t columns = 5;
constexpr double margin = 23;        // the frame's border
constexpr uint32_t forumSwitch = 64; // in the channel mask

// The numbers go out as the event's argument, so their order is part of the message: topUpTab is
// sent as 3.
enum HallTab : int32_t { signInTab, onlineTab, newCardTab, topUpTab };

// The arguments are fixed in the template, so that each use is a plain function without state and
// fits Entry::open. openHall<topUpTab, 1> raises the event with 3 and 1.
template <int32_t... Indexes>
void openHall() {
    net::raise(config::HallEvents::OPEN_HALL_TO_INDEX, Indexes...);
}

using enum ActivityData::Icon;

struct Entry {
    ActivityData::Icon icon;
    std::string name, picture;
    int32_t badge; // 0: none
    void (*open)();
};

// In the order in which they are shown.
const Entry entries[] = {
    {ACTIVITY_YAOQIAN_INDEX, "coinsTreeIcon", "GetMoneyNormal", MsgInfoItems::INFO_PRIZE_YQS,
     [] { net::raise(UiEvent::COINS_TREE_SHOW); }},
    {ACTIVITY_QUANDAO_INDEX, "signInIcon", "SignInNormal", MsgInfoItems::INFO_PRIZE_QD, openHall<signInTab>},
    {ACTIVITY_LINE_INDEX, "onlineIcon", "OnlineNormal", MsgInfoItems::INFO_PRIZE_LINE, openHall<onlineTab>},
    {ACTIVITY_NEWCARD_INDEX, "newCardIcon", "NewCardNormal", 0, openHall<newCardTab>},
    {ACTIVITY_RECHAWARD_FIRST, "firstRechIcon", "FristRechNormal", MsgInfoItems::INFO_RECHARGE_ONE,
     openHall<topUpTab>},
    {ACTIVITY_RECHAWARD_RECH, "otherRechIcon", "OtherRechNormal", MsgInfoItems::INFO_RECHARGE_AWARD,
     openHall<topUpTab, 1>},
    {ACTIVITY_VIPICON_INDEX, "vipIcon", "VIPMainBtnNormal", 0, [] { net::raise(UiEvent::VIP_SHOW); }},
    {ACTIVITY_NOTICE_INDEX, "noticeIcon", "NoticeBtnNormal", 0, announcement::UpdateTipLogic::showUpdateTip},
    {ACTIVITY_LOGIN_PRIZE, "loginPrizeIcon", "LoginPrizeIcon", 0,
     [] { net::raise(UiEvent::SHOW_LOGIN_PRIZE); }},
    {ACTIVITY_POSTBAR, "postbarIcon", "PostbarIcon", 0,
     [] { net::raise(config::PostBarEventList::POSTBAR_DISPLAY); }},
};

class ActivityIcon final : public UiNumButton {
public:
    ActivityIcon(const Entry& entry, Skin blank) : UiNumButton(std::move(blank)), entry_(entry) {}

    void construct() override {
        UiNumButton::construct();
        setName(entry_.name);
        setNumId(entry_.badge);
        const auto picture = make<Image>();
        addChildAt(picture, 0); // below the badge
        picture->setUrl(imageUrl("uiIcon/" + entry_.picture + UiConfig::getStyle()));
        // Hiding the box disposes this icon, so the handler holds nothing of it.
        onClick(this, [open = entry_.open] {
            hideSuspendedBox();
            open();
        });
    }

private:
    // Refers to a row of the constant table, which lives until the program ends. A temporary Entry
    // must not be passed in.
    const Entry& entry_;
};

} // namespace

void ActivityZone::construct() {
    SuspendedBox::construct();
    ActivityData& data = ActivityData::getInstance();
    // Both flags must be set before the loop below asks isShown().
    data.setShown(ActivityData::ACTIVITY_YAOQIAN_INDEX, openSystem::OpenSystemLogic::isOpenCoinsTree());
    // A mask of 65 contains the bit for 64 and shows the icon; 63 does not.
    data.setShown(ActivityData::ACTIVITY_POSTBAR, GameConfig::CHANNELMASK & forumSwitch);

    const Layout layout = Layout("mainUi")["activityZone"];
    const auto blank =
        platform::Bitmap::create(toInt(layout.number("iconWidth")), toInt(layout.number("iconHeight")));
    Widgets icons{};
    // Skipped rows leave no hole, since the grid sees only the icons that were made.
    for (const Entry& entry : entries)
        if (data.isShown(entry.icon)) icons.push_back(add<ActivityIcon>(entry, blank));
    const Area grid = placeGrid(icons, columns, layout.gap(), layout.gap()).at(margin, margin);
    // The margin is added again behind the grid: one that is 300 wide starts at 23, ends at 323
    // and gets a panel of 346.
    setPanel("SuspendedBg", grid.right() + margin, grid.bottom() + margin);
    arrow_ = add<Picture>(skin("SuspendedArrow"));
    arrow_->setRotation(270);

    on(events::ADDED_TO_STAGE, this, [&data](Event&) { data.isShowExpand = true; });
    on(events::REMOVED_FROM_STAGE, this, [&data](Event&) { data.isShowExpand = false; });
    hall::RechAwardNetLogic::requestRechList(1, net::RechAwardSendVo::REQUEST_FIRSTRECH);
}

void ActivityZone::layoutContent() {
    constexpr double gap = 10, arrowOverlap = 0.3;
    // The request does not keep its widget alive. If it is gone, an area of height 0 at the top of
    // the stage takes its place.
    const auto widget = request_->display.lock();
    const Rect button = widget ? stageRect(*widget) : Rect(stageArea().cutTop(0));
    const double size = arrow_->width();
    // A box 400 wide under a button that ends at 900 starts at 500.
    moveTo(std::round(button.right() - getWidth()), std::round(button.bottom() + gap + size * arrowOverlap));
    // Turned upwards, the arrow's origin is its lower left corner.
    arrow_->moveTo(std::round(getWidth() - (button.width + size) / 2), std::round(size * arrowOverlap));
}

} // namespace modules::mainUi
