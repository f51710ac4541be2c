#include "modules/login/SelectServer.h"

#include "config/CommonData.h"
#include "config/Config.h"
#include "config/UiConfig.h"
#include "config/events/LoginEvent.h"
#include "embedded/Embedded.h"
#include "modules/login/LoginLogic.h"
#include "modules/storage/LocalStorageManager.h"
#include "net/Hint.h"
#include "net/MessageTable.h"
#include "platform/text/Markup.h"
#include "widgets/Background.h"
#include "widgets/LoadingView.h"
#include "widgets/Tabs.h"

namespace modules::login {

using namespace platform;
using config::CommonData;
using config::Config;
using config::UiConfig;
using storage::LocalStorageManager;
using ui::halved;
using ui::UiLabel;
using widgets::Background;
using widgets::skin;

namespace {

constexpr int64_t refreshTime = 300'000, retryTime = 30'000; // milliseconds
constexpr double rowGap = 3;

// Colours of the loads that are known.
uint32_t statusColour(std::string_view status, uint32_t otherwise) {
    constexpr std::pair<std::string_view, uint32_t> colours[] = {
        {"流畅", 0x00ff00}, {"正常", 0xffe400}, {"繁忙", 0xff7800}, {"火爆", 0xff0000}, {"维护中", 0x666666}};
    for (const auto& [name, colour] : colours)
        if (name == status) return colour;
    return otherwise;
}

bool holds(const std::vector<int32_t>& ids, int32_t id) {
    return std::ranges::find(ids, id) != ids.end();
}

std::vector<int32_t> enteredServers() {
    return LocalStorageManager::getInstance().historyServerIds();
}

} // namespace

// A row

ServerListItem::ServerListItem() : UiItem(Bitmap::create(183, 34), nullptr, embedded::skinGrid("SubBg27")) {}

double ServerListItem::rowHeight() {
    return make<UiLabel>(" ", 0xffffff, UiConfig::getFontSize(26))->height() + 4;
}

void ServerListItem::initUi() {
    UiItem::initUi();
    for (Ref<UiLabel>* label : {&number_, &name_, &status_}) {
        *label = make<UiLabel>(" ", 0xffffff, UiConfig::getFontSize(26));
        addChild(*label);
    }
    suggested_ = make<Picture>(skin("SELECT_ICON2"));
    entered_ = make<Picture>(skin("SELECT_ICON1"));
    addChild(suggested_);
    addChild(entered_);
}

void ServerListItem::setData(uint32_t id) {
    UiItem::setData(id);
    if (const ServerEntry* server = LoginLogic::getServer(int32_t(id))) showData(*server);
}

void ServerListItem::showData(const ServerEntry& server) {
    name_->setText(server.name);
    number_->setText(std::to_string(server.id) + "服");
    number_->setTextColor(0x00ff00);
    entered_->setVisible(holds(enteredServers(), server.id));
    suggested_->setVisible(server.isSuggestion);
    showStatus(server.status);
    updateSize();
}

void ServerListItem::showStatus(const std::string& status) {
    status_->setText(status);
    status_->setTextColor(statusColour(status, status_->format().colour));
}

void ServerListItem::refreshStatus() {
    if (const ServerEntry* server = LoginLogic::getServer(int32_t(data()))) showStatus(server->status);
}

void ServerListItem::updateSize() {
    UiItem::updateSize();
    if (!status_) return;
    number_->moveTo(0.05 * bgWidth_, 2);
    status_->moveTo(0.8 * bgWidth_, 2);
    // A long name begins further left, so that it and its mark end before the status.
    const double nameWidth = name_->width() + (entered_->visible() ? entered_->width() : 0) + rowGap;
    name_->moveTo(std::min(0.3 * bgWidth_, status_->x() - nameWidth), 2);
    const auto mark = [](Picture& picture, const UiLabel& label) {
        picture.moveTo(label.x() + label.width(), label.y() + halved(label.height() - picture.height()));
    };
    mark(*suggested_, *number_);
    mark(*entered_, *name_);
}

// While the row is selected, a glow from above and one from below frame it.
void ServerListItem::setIsSelected(bool flag) {
    UiItem::setIsSelected(flag);
    if (flag == (glow_ != nullptr)) return;
    if (!flag) {
        glow_->removeFromParent();
        glow_ = nullptr;
        return;
    }
    glow_ = make<ui::UiPage>();
    const auto above = make<Background>("SubBg29", bgWidth_, bgHeight_);
    const auto below = make<Background>("SubBg29", bgWidth_, bgHeight_);
    below->setRotation(180);
    below->moveTo(bgWidth_, bgHeight_);
    glow_->addChild(above);
    glow_->addChild(below);
    addChildAt(glow_, 1);
}

// The list

ServerList::ServerList(double width, double height)
    : UiVList(ui::kind<ServerListItem, ui::UiItem>(), width, height) {}

void ServerList::renderer() {
    const double height = ServerListItem::rowHeight();
    for (size_t i = 0; i < items_.size(); ++i) items_[i]->setBgSize(width(), height);
    UiVList::renderer();
    for (size_t i = 0; i < items_.size(); ++i) items_[i]->setY(double(i) * (height + rowGap));
    setSliderPos(0);
}

void ServerList::renderStatus() {
    for (const auto& item : items_) static_cast<ServerListItem&>(*item).refreshStatus();
}

// The page

void SelectServer::construct() {
    UiPage::construct();
    const double width = toInt(0.7 * Config::STAGEWIDTH), height = toInt(0.8 * Config::STAGEHEIGHT);
    frame_ = make<ui::UiPage>();
    const auto title = make<Background>("TitleBg", width - 2);
    title->moveTo(1, 1);
    const auto name = make<UiLabel>("请选择服务器", 0xffffff, 22);
    name->moveTo(halved(width - name->width()), 1 + halved(title->height() - name->height()));
    list_ = make<ServerList>(width - 20, height - title->height() - 20);
    list_->moveTo(10, title->height() + 5);
    // A stripe for each row of the list.
    const double stripe = (ServerListItem::rowHeight() + rowGap) / widgets::RowGroupBg::rowHeight();
    const double top = list_->y() - 2;
    const auto stripes = make<widgets::RowGroupMaskBg>(width, (height - top) / stripe);
    stripes->setScaleY(stripe);
    stripes->setY(top);
    title->setHeight(top - 1);
    for (const Ref<DisplayObject>& part :
         {Ref<DisplayObject>(stripes), Ref<DisplayObject>(make<Background>("WindowsBg", width, height)),
          Ref<DisplayObject>(title), Ref<DisplayObject>(name), Ref<DisplayObject>(list_)})
        frame_->addChild(part);
    enterButton_ = make<widgets::YellowButton>("进入游戏", UiConfig::getFontSize(25));
    enterButton_->on(ui::UiButton::CLICKED, this, &SelectServer::enter);

    addTabs();
    constexpr double overlap = 5;
    const double tabWidth = tabs_->width() - overlap;
    frame_->moveTo(tabWidth + halved(Config::STAGEWIDTH - width - tabWidth),
                   halved(Config::STAGEHEIGHT - height - 10 - enterButton_->height()));
    tabs_->moveTo(frame_->x() - tabWidth, frame_->y() + list_->y());
    enterButton_->moveTo(frame_->x() + halved(width - enterButton_->width()), frame_->y() + height + 10);
    addChild(tabs_);
    addChild(frame_);
    addChild(enterButton_);

    fillList();
    refresh_ = platform::clock().every(refreshTime, this, [this] { refreshList(); });
}

void SelectServer::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    platform::clock().cancel(refresh_);
    platform::clock().cancel(retry_);
    if (refresher_) refresher_->dispose();
}

// All are as wide as the longest label.
static Ref<ui::UiTabButton> makeTab(const std::string& label) {
    const auto tab = make<widgets::BlueTabButton1>("999 --- 999服");
    tab->setIsAutoSize(false);
    tab->setLabel(label);
    return tab;
}

void SelectServer::addTabs() {
    const int32_t last = LoginData::getMaxNum(LoginData::ids);
    ranges_ = last < 40 ? (last + 9) / 10 : 4;
    pageCount_ = ranges_ ? (last + ranges_ - 1) / ranges_ : 0;
    std::vector<Ref<ui::UiTabButton>> tabs{makeTab("公测新服")};
    for (int32_t range = ranges_ - 1; range >= 0; --range)
        tabs.push_back(makeTab(std::to_string(range * pageCount_ + 1) + " --- " +
                               std::to_string((range + 1) * pageCount_) + "服"));
    tabs_ = make<ui::UiTabButtons>(std::move(tabs), 10, ui::UiFrameworkConfig::DIR_V);
    tabs_->on(ui::UiItem::SELECTED, this, &SelectServer::fillList);
}

void SelectServer::fillList() {
    const auto tab = static_cast<int32_t>(tabs_->selectIndex());
    Ids servers;
    if (tab == 0) {
        for (const int32_t id : enteredServers())
            if (LoginLogic::getServer(id)) servers->push_back(id);
        auto suggested = LoginData::suggestionIds;
        std::sort(suggested.rbegin(), suggested.rend());
        for (const int32_t id : suggested)
            if (!holds(*servers, id)) servers->push_back(id);
    } else {
        const int32_t range = ranges_ - tab;
        servers = LoginData::idsBetween(range * pageCount_ + 1, (range + 1) * pageCount_);
        for (const int32_t id : LoginData::suggestionIds) {
            std::erase(*servers, id);
            servers->insert(servers->begin(), id);
        }
    }
    list_->setData(servers);
}

// An object of its own, whose first answer shows the list again.
void SelectServer::refreshList() {
    if (refresher_) refresher_->dispose();
    refresher_ = make<LoginNetLogic>();
    refresher_->getServer();
}

void SelectServer::setEnterGameEnable(bool enabled) {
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
    const ServerEntry server = *chosen;
    ++attempt_;
    setEnterGameEnable(false);
    CommonData::isLoginOut = false;
    platform::clock().cancel(refresh_);
    platform::clock().cancel(retry_);
    retry_ = platform::clock().every(retryTime, this, [this, server] { login(server); });
    login(server);
}

void SelectServer::login(const ServerEntry& server) {
    LoginNetLogic::getInstance().httpLogin(LoginData::ucSid, static_cast<uint32_t>(server.id),
                                           {this,
                                            [this, server, attempt = attempt_](const Value& answer) {
                                                if (attempt == attempt_) onLogin(server, answer);
                                            }},
                                           {this, [this](const Value&) { enterButton_->setEnabled(true); }});
}

void SelectServer::onLogin(const ServerEntry& server, const Value& answer) {
    ++attempt_;
    widgets::LoadingView::hide();
    platform::clock().cancel(retry_);
    if (!answer[size_t(0)].truth()) {
        // Of a list only the second entry is for people.
        net::showHint("登录失败:" + escapeMarkup((answer.isList() ? answer[1] : answer).text()));
        return setEnterGameEnable(true);
    }
    setVisible(false);
    LoginLogic::chooseServer(server, answer[1].text(), answer[2].text());
    LocalStorageManager::getInstance().saveLoginedServer(server.id);
    net::raise(config::LoginEvent::MSG_LOGIN_TO_SERVER);
}

} // namespace modules::login
