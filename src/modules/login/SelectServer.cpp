/*
 * Shows the servers in tabs and signs the account in to the one chosen. The selected tab decides
 * which ids fillList() gives to the list, and each row looks its server up in LoginLogic. enter()
 * starts an attempt that is repeated on a timer until onLogin() accepts the first answer, which
 * either leads on to the login or gives the page back. Until enter() is called, another timer
 * keeps asking for a fresh list.
 */
#include "modules/login/SelectServer.h"

#include "config/CommonData.h"
#include "config/events/LoginEvent.h"
#include "embedded/Embedded.h"
#include "modules/login/LoginLogic.h"
#include "modules/storage/LocalStorageManager.h"
#include "net/Hint.h"
#include "widgets/LoadingView.h"
#include "widgets/Panels.h"

namespace modules::login {

using namespace platform;
using config::CommonData;
using storage::LocalStorageManager;

namespace {

// The list is renewed every five minutes, and a login without an answer is repeated every half
// minute.
constexpr int64_t refreshTime = 300'000, retryTime = 30'000; // milliseconds
constexpr double rowGap = 3;

// Colours of the loads that are known.
uint32_t statusColour(std::string_view status, uint32_t otherwise) {
    constexpr std::pair<std::string_view, uint32_t> colours[] = {
        {"流畅", 0x00ff00}, {"正常", 0xffe400}, {"繁忙", 0xff7800}, {"火爆", 0xff0000}, {"维护中", 0x666666}};
    for (const auto& [name, colour] : colours)
        if (name == status) return colour;
    // A load that is not in the table keeps the colour that the caller gives.
    return otherwise;
}

std::vector<int32_t> enteredServers() {
    return LocalStorageManager::getInstance().historyServerIds();
}

} // namespace

// A row

ServerListItem::ServerListItem() : UiItem(Bitmap::create(183, 34), nullptr, embedded::skinGrid("SubBg27")) {}

double ServerListItem::rowHeight() {
    // Measures a label made only for this, so its font size has to match that of the labels in
    // initUi().
    return make<UiLabel>(" ", colours::white, fontSize(26))->height() + 4;
}

void ServerListItem::initUi() {
    UiItem::initUi();
    for (Ref<UiLabel>* label : {&number_, &name_, &status_})
        *label = add<UiLabel>(" ", colours::white, fontSize(26));
    suggested_ = add<Picture>(skin("SELECT_ICON2"));
    entered_ = add<Picture>(skin("SELECT_ICON1"));
}

void ServerListItem::setData(uint32_t id) {
    UiItem::setData(id);
    if (const ServerEntry* server = LoginLogic::getServer(int32_t(id))) showData(*server);
}

void ServerListItem::showData(const ServerEntry& server) {
    // The name is set as markup, while number and status are plain text.
    name_->setHtmlText(server.name);
    number_->setText(std::to_string(server.id) + "服");
    number_->setTextColor(0x00ff00);
    entered_->setVisible(std::ranges::count(enteredServers(), server.id) > 0);
    suggested_->setVisible(server.isSuggestion);
    showStatus(server.status);
    // Follows the changes of visibility, because the room for the name depends on whether the
    // entered mark is shown.
    updateSize();
}

void ServerListItem::showStatus(const std::string& status) {
    status_->setText(status);
    status_->setTextColor(statusColour(status, status_->format().colour));
}

// Renews only the load; name and marks stay as they were.
void ServerListItem::refreshStatus() {
    if (const ServerEntry* server = LoginLogic::getServer(int32_t(data()))) showStatus(server->status);
}

void ServerListItem::updateSize() {
    UiItem::updateSize();
    // There is nothing to lay out before initUi() has made the labels.
    if (!status_) return;
    number_->moveTo(0.05 * bgWidth_, 2);
    status_->moveTo(0.8 * bgWidth_, 2);
    // The name stands between the marks, which may lie beside it.
    name_->moveTo(0.3 * bgWidth_, 2);
    // In a row 500 wide the name starts at 150 and the status at 400. With an entered mark 30 wide
    // the name gets 400 - 150 - 30 - 3 = 217.
    name_->setRoom(status_->x() - name_->x() - (entered_->visible() ? entered_->width() : 0) - rowGap);
    const auto mark = [](Picture& picture, const UiLabel& label) {
        picture.moveTo(label.x() + label.width(), label.y() + halved(label.height() - picture.height()));
    };
    // The marks come last, because they stand at the ends of labels that must have their final
    // place and width.
    mark(*suggested_, *number_);
    mark(*entered_, *name_);
}

// While the row is selected, a glow from above and one from below frame it.
void ServerListItem::setIsSelected(bool flag) {
    UiItem::setIsSelected(flag);
    // A glow exists exactly while the row is selected, so a repeated call neither adds a second
    // nor drops one twice.
    if (flag == (glow_ != nullptr)) return;
    if (!flag) return drop(glow_);
    glow_ = make<UiPage>();
    glow_->add<Background>("SubBg29", bgWidth_, bgHeight_);
    const auto below = glow_->add<Background>("SubBg29", bgWidth_, bgHeight_);
    below->setRotation(180);
    // The half turn swings the picture up and to the left of its origin, and this move brings it
    // back over the row.
    below->moveTo(bgWidth_, bgHeight_);
    // Index 1 puts the glow above the lowest child and behind the rest, so it does not cover the
    // texts.
    addChildAt(glow_, 1);
}

// The list

ServerList::ServerList(double width, double height) : UiVList(kind<ServerListItem, UiItem>(), width, height) {
    setGrid(1, rowGap);
}

void ServerList::renderer() {
    // A new set of servers is shown from its start, not from where the last one was scrolled to.
    toTop();
    UiVList::renderer();
}

void ServerList::renderItem(UiItem& item, uint32_t id) {
    // The same height goes into the stretch of the stripes in addFrame(), so both have to change
    // together.
    item.setBgSize(width(), ServerListItem::rowHeight());
    UiVList::renderItem(item, id);
}

void ServerList::renderStatus() {
    // The cast holds because the constructor makes every row a ServerListItem. Unlike renderer(),
    // this leaves the scroll position alone.
    for (const auto& [place, item] : items_) static_cast<ServerListItem&>(*item).refreshStatus();
}

// The page

void SelectServer::construct() {
    constexpr double overlap = 5, buttonGap = 10;
    UiPage::construct();
    addTabs();
    addFrame();
    enterButton_ = add<YellowButton>("进入游戏", fontSize(25));

    place(enterButton_).below(frame_, buttonGap).centreX(frame_);
    Place({frame_, enterButton_}).centreY(stageArea());
    place(tabs_).leftOf(frame_, -overlap).top(frame_, list_->y());
    // Centres all three together once their places relative to each other are settled.
    Place({tabs_, frame_, enterButton_}).centreX(stageArea());

    enterButton_->onClick(this, &SelectServer::enter);
    // Needs both the tabs and the list, so it comes after addTabs() and addFrame().
    fillList();
    refresh_ = platform::clock().every(refreshTime, this, [this] { refreshList(); });
}

void SelectServer::addFrame() {
    const double width = toInt(0.7 * Config::STAGEWIDTH), height = toInt(0.8 * Config::STAGEHEIGHT);
    const double titleHeight = skin("TitleBg")->height(), listTop = titleHeight + 5, stripesTop = listTop - 2;
    frame_ = add<UiPage>(Area(0, 0, width, height));

    // The stripes are stretched so that each lies behind one row of the list.
    const double stretch = (ServerListItem::rowHeight() + rowGap) / RowGroupBg::rowHeight();
    // The height is divided by the stretch that setScaleY() then applies. With a stretch of 1.5,
    // an area of 300 is built 200 high and scaled back to 300.
    const auto stripes = frame_->add<RowGroupMaskBg>(width, (height - stripesTop) / stretch);
    stripes->setScaleY(stretch);
    stripes->setY(stripesTop);

    addPanel(*frame_, frame_->area(), "WindowsBg");
    addPanel(*frame_, {1, 1, width - 2, stripesTop - 1}, "TitleBg");
    place(frame_->add<UiLabel>("请选择服务器", colours::white, 22)).centre({0, 1, width, titleHeight});
    list_ = frame_->add<ServerList>(width - 20, height - titleHeight - 20);
    list_->moveTo(10, listTop);
}

void SelectServer::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    // The page made this object for itself, so it also has to end it.
    if (refresher_) refresher_->dispose();
}

// All are as wide as the longest label.
static Ref<UiTabButton> makeTab(const std::string& label) {
    // The widest text sets the size, and automatic sizing is turned off before the real label goes
    // in.
    const auto tab = make<BlueTabButton1>("999 --- 999服");
    tab->setIsAutoSize(false);
    tab->setLabel(label);
    return tab;
}

void SelectServer::addTabs() {
    const int64_t last = LoginData::getMaxNum(LoginData::ids);
    // Uses about ten servers to a tab, but at most four ranges, rounding up both times. A last of
    // 25 gives 3 ranges of 9, and a last of 100 gives 4 of 25. With no servers only the first tab
    // remains.
    ranges_ = last < 40 ? int32_t(last + 9) / 10 : 4;
    pageCount_ = ranges_ ? (last + ranges_ - 1) / ranges_ : 0;
    std::vector<Ref<UiTabButton>> tabs{makeTab("公测新服")};
    // The highest range comes first: for a last of 25 the tabs read 19 to 27, 10 to 18 and 1 to 9.
    for (int32_t range = ranges_ - 1; range >= 0; --range)
        tabs.push_back(makeTab(std::to_string(range * pageCount_ + 1) + " --- " +
                               std::to_string((range + 1) * pageCount_) + "服"));
    tabs_ = add<UiTabButtons>(std::move(tabs), 10, UiFrameworkConfig::DIR_V);
    tabs_->on(UiItem::SELECTED, this, &SelectServer::fillList);
}

void SelectServer::fillList() {
    const auto tab = static_cast<int32_t>(tabs_->selectIndex());
    Ids servers;
    if (tab == 0) {
        // The first tab starts with the servers that the player has entered before, leaving out
        // those that are no longer listed.
        for (const int32_t id : enteredServers())
            if (LoginLogic::getServer(id)) servers->push_back(id);
        // Sorts a copy in descending order, so LoginData keeps its own order. The loop below skips
        // servers that are already in the list.
        auto suggested = LoginData::suggestionIds;
        std::sort(suggested.rbegin(), suggested.rend());
        for (const int32_t id : suggested)
            if (std::ranges::count(*servers, id) == 0) servers->push_back(id);
    } else {
        // Undoes the descending order of the tabs: with 3 ranges, tab 1 is range 2 and tab 3 is
        // range 0.
        const int64_t range = ranges_ - tab;
        servers = LoginData::idsBetween(range * pageCount_ + 1, (range + 1) * pageCount_);
        // Suggested servers head each range tab, even those outside its range. Erasing first keeps
        // them from appearing twice, and inserting at the front turns their order round, so 3 and
        // 7 come out as 7 and 3.
        for (const int32_t id : LoginData::suggestionIds) {
            std::erase(*servers, id);
            servers->insert(servers->begin(), id);
        }
    }
    list_->setData(servers);
}

// A new LoginNetLogic is used, because only its first answer updates the list.
void SelectServer::refreshList() {
    // Ends the previous request's object, so there is never more than one refresher.
    if (refresher_) refresher_->dispose();
    refresher_ = make<LoginNetLogic>();
    refresher_->getServer();
}

void SelectServer::setEnterGameEnable(bool enabled) {
    // A successful login hides the page, so enabling it also has to show it again; disabling
    // leaves it in view.
    if (enabled) setVisible(true);
    enterButton_->setEnabled(enabled);
    list_->setTouchable(enabled);
    list_->setTouchChildren(enabled);
    tabs_->setTouchChildren(enabled);
}

void SelectServer::enter() {
    const ServerEntry* const chosen = LoginLogic::getServer(list_->selectedData);
    if (!chosen) return;
    if (chosen->closed()) return net::showHint("服务器正在维护中");
    // The repeats run later, when a new list may have replaced the entry behind the pointer, so
    // they work on a copy.
    const ServerEntry server = *chosen;
    // Makes answers to an earlier choice stale, so they cannot sign the player in to the wrong
    // server.
    ++attempt_;
    setEnterGameEnable(false);
    CommonData::isLoginOut = false;
    platform::clock().cancel(refresh_);
    // A failed call enables the button while the repeats go on, so the timer of an earlier click
    // may still be running.
    platform::clock().cancel(retry_);
    retry_ = platform::clock().every(retryTime, this, [this, server] { login(server); });
    login(server);
}

void SelectServer::login(const ServerEntry& server) {
    // Each request remembers the attempt it belongs to, and its answer is ignored once that number
    // has moved on.
    LoginNetLogic::getInstance().httpLogin(LoginData::ucSid, static_cast<uint32_t>(server.id),
                                           {this,
                                            [this, server, attempt = attempt_](const Value& answer) {
                                                if (attempt == attempt_) onLogin(server, answer);
                                            }},
                                           {this, [this](const Value&) { enterButton_->setEnabled(true); }});
}

void SelectServer::onLogin(const ServerEntry& server, const Value& answer) {
    // Repeats of one attempt share its number. If two requests of attempt 1 are answered, the
    // first answer raises the number to 2 and the second is dropped.
    ++attempt_;
    LoadingView::hide();
    platform::clock().cancel(retry_);
    if (!answer[size_t(0)].truth()) {
        // Of a list only the second entry is for people.
        net::showHint("登录失败:" + escapeMarkup((answer.isList() ? answer[1] : answer).text()));
        return setEnterGameEnable(true);
    }
    setVisible(false);
    // Comes before the event, whose listeners go on to log in to the chosen server.
    LoginLogic::chooseServer(server, answer[1].text(), answer[2].text());
    LocalStorageManager::getInstance().saveLoginedServer(server.id);
    net::raise(config::LoginEvent::MSG_LOGIN_TO_SERVER);
}

} // namespace modules::login
