/*
 * Runs a visit to the forum: the rules come first, their acceptance requests the login key, and
 * the window's end disconnects. Pages are swapped through testShow, which also records the current
 * and the last page in the forum's store. The column of buttons stays beside them and asks for a
 * login before it leads to another page. One timer watches over the requests and is cancelled by
 * an answer.
 */
#include "modules/postBar/views/PostBarWindow.h"

#include "config/StaticLookups.h"
#include "modules/postBar/views/MainPage.h"
#include "modules/postBar/views/PersonalPage.h"
#include "modules/postBar/views/PostListPage.h"
#include "modules/postBar/views/PostbarRechWindow.h"
#include "modules/postBar/views/ReplyPage.h"
#include "modules/postBar/views/SendMsgPage.h"
#include "stores/MsgInfoItems.h"
#include "widgets/Badge.h"
#include "widgets/TextAreas.h"

namespace modules::postBar {

namespace {

class RulesPage final : public IAlertRender {
public:
    void construct() override {
        IAlertRender::construct();
        const auto text = add<UiVScrollTextArea>(renderWidth(), renderHeight() - gap(), 18);
        text->setY(gap()); // keeps the scroll bar clear of the close button
        text->setText(config::TextConfig::getTextById(config::TextCfgType::POSTBAR_RULES));
    }
    double renderWidth() const override { return std::floor(Config::STAGEWIDTH * 2.0 / 3); }
    double renderHeight() const override { return std::floor(Config::STAGEHEIGHT * 3.0 / 5); }
    void render(const Value&) override {}
};

} // namespace

void PostBarWindow::construct() {
    NormalWindow::construct();
    closeButton_->setName("closeForum");
    pageArea_ = area().inset(gap() / 2);
    // Takes the column's width out of pageArea_, so it must run before the first page is made with
    // that area.
    addButtons(pageArea_);
    pageLayer_ = add<UiPage>();
    // The main page already stands behind the rules, empty or with the content of the last visit.
    testShow(PostBarPageId::MAINPAGE);
    PostBarManager::requested.on(this, &PostBarWindow::watchForAnswer);
    PostBarManager::answered.on(this, [this] { platform::clock().cancel(silence_); });
    showRules();
}

void PostBarWindow::dispose(bool flag) {
    // A second call must not disconnect again, as that could hit a newer visit's connection.
    if (disposed()) return;
    NormalWindow::dispose(flag);
    // The rules are a box of their own and not a child of this window, so they are removed here.
    Ref<Alert> rules = rules_.lock();
    drop(rules);
    PostBarNetAction::disconnect();
}

void PostBarWindow::addButtons(Area& rest) {
    const auto home = add<YellowButton>("  首 页  ", fontSize());
    const auto personal = add<YellowButton>("  个 人  ", fontSize());
    const auto exchange = add<YellowButton>("  兑 换  ", fontSize());
    const auto top = add<YellowButton>("  顶 部  ", fontSize());
    const auto back = add<RedButton>("  返 回  ", fontSize());
    const auto badge = make<Badge>(Badge::END, -gap());
    personal->addChild(badge);
    badge->setNumId(stores::MsgInfoItems::INFO_POSTBAR_PERSONAL);

    // The home button's width sets the column's; the other buttons are aligned to its left edge.
    const Area column = rest.cutRight(home->width(), gap());
    place(add<Background>("LineVertical")).fill(rest.cutRight(2, gap()));
    place(home).left(column).top(column, gap());
    personal->moveTo(home->x(), Area(home).bottom() + 3 * gap());
    // Repeats the distance between the first two: with home at 10 and personal at 60, exchange
    // stands at 110.
    exchange->moveTo(home->x(), 2 * personal->y() - home->y());
    placeColumn({top, back}, 3 * gap()).left(column).bottom(column);

    home->onClick(this, [this] {
        if (checkLogin() && forum().currentShowPage != PostBarPageId::MAINPAGE) PostBarLogic::openMain();
    });
    personal->onClick(this, [this] {
        if (checkLogin() && forum().currentShowPage != PostBarPageId::PERSONALPAGE)
            PostBarLogic::openMyPosts();
    });
    exchange->onClick(this, &PostBarWindow::showExchange);
    top->onClick(this, [this] { page_->toTop(); });
    // The copied Ref keeps the page alive while its goBack runs, since that may replace page_.
    back->onClick(this, [this] { Ref<PostBarPage>(page_)->goBack(); });
}

Ref<PostBarPage> PostBarWindow::makePage(int32_t pageId, int32_t index) const {
    switch (pageId) {
    case PostBarPageId::MAINPAGE:
        return make<MainPage>(pageArea_);
    case PostBarPageId::POSTPAGE:
        return make<PostListPage>(pageArea_, index);
    case PostBarPageId::REPLYPAGE:
        return make<ReplyPage>(pageArea_);
    case PostBarPageId::PERSONALPAGE:
        return make<PersonalPage>(pageArea_, index);
    case PostBarPageId::SENDPOSTPAGE:
    case PostBarPageId::SENDREPLYPAGE:
    case PostBarPageId::SENDPRIVATEPAGE:
        // The three send pages share one class and need a prepared message. Without one no page is
        // made.
        if (forum().readyToSend) return make<SendMsgPage>(pageArea_, *forum().readyToSend);
    }
    return nullptr;
}

void PostBarWindow::testShow(int32_t pageId, int32_t index) {
    // A page that is already open is kept, even if the index differs.
    if (page_ && pageId == forum().currentShowPage) return;
    const Ref<PostBarPage> page = makePage(pageId, index);
    // The new page is made before the old one goes, so a failure leaves the window as it was and
    // page_ stays set for the buttons that use it.
    if (!page) return;
    drop(page_);
    page_ = page;
    pageLayer_->addChild(page_);
    // Going from the main page to a post list leaves POSTPAGE as current and MAINPAGE as last.
    forum().lastShowPage = std::exchange(forum().currentShowPage, pageId);
}

void PostBarWindow::showRules() {
    // Accepting asks the game server for the key; any other answer closes the window.
    const auto answered = [this](CloseEvent& answer) {
        rules_ = {};
        if (answer.buttonType == Alert::OK) return PostBarNetAction::getLoginKey();
        close();
    };
    const Ref<Alert> box =
        Alert::show("论坛守则", kind<RulesPage, IAlertRender>(), OK_CANCEL, {this, answered});
    // Without a box rules_ stays empty, and checkLogin can put the rules up later while the visit
    // is still at that stage.
    if (!box) return;
    box->resetBtnLbl(Alert::OK, "  接受  ");
    box->resetBtnLbl(Alert::CANCEL, "  拒绝  ");
    rules_ = box;
}

bool PostBarWindow::checkLogin() {
    if (PostBarNetAction::isLoggedIn()) return true;
    if (forum().stage == PostBarVisit::Stage::rules)
        showRules(); // another box has replaced them
    else
        hint("帖吧尚未连接，请稍后再试");
    return false;
}

void PostBarWindow::showExchange() {
    // The weak reference is empty once the exchange window is gone, so at most one is open at a
    // time.
    if (!exchange_.lock()) exchange_ = add<PostbarRechWindow>().get();
}

void PostBarWindow::watchForAnswer() {
    // A running timer is left alone: further requests don't postpone the moment at which silence
    // is noticed.
    if (platform::clock().pending(silence_)) return;
    silence_ = platform::clock().after(ANSWER_TIMEOUT, this, [this] { onSilence(); });
}

void PostBarWindow::onSilence() {
    // After the login a lost answer costs only that request and the window stays. Before it there
    // is nothing to show, so the visit ends.
    if (PostBarNetAction::isLoggedIn()) return hint("操作超时，请重试");
    hint("帖吧服务器连接失败");
    close();
}

} // namespace modules::postBar
