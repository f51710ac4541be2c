/*
 * Runs the window for paying by card: a page to choose the method, and the form with its order
 * history. The amount comes from RechargeData::currentValue; IconPage offers the kinds that accept
 * it and reports the selected one, whose notice the form shows. pay() joins that kind with the two
 * entered texts and leaves the rest to CardPayment. The history is stored in RechargeData first
 * and then listed by id. The window holds one page at a time and builds a new one on each change.
 */
#include "modules/recharge/views/SelectRechargeWindow.h"

#include "modules/login/LoginNetLogic.h"
#include "modules/recharge/CardPayment.h"
#include "modules/recharge/RechargeData.h"
#include "widgets/Formats.h"
#include "widgets/Throttle.h"

namespace modules::recharge {

namespace {

constexpr double gap = 10;

struct SelectRechargePage final : UiPage {
    using UiPage::UiPage;

    void construct() override {
        constexpr double sideMargins = 200, padding = 30;
        UiPage::construct();
        const auto wallet = add<YellowButton>("支付宝支付", fontSize(24));
        const auto card = add<YellowButton>("手机充值卡支付", fontSize(24));
        for (const auto& button : {wallet, card})
            place(button).size(getWidth() - sideMargins, fontSize(24) + padding);
        placeColumn({wallet, card}, Layout("recharge").number("methodGap")).centre(area());
        // The page does not switch by itself: RechargeController handles the event and calls
        // showRechargeDetail(), which replaces this page.
        card->onClick(this, [] { net::raise(UiEvent::SHOW_CARD_RECHARGE); });
    }
};

constexpr Column historyColumns[] = {{"时间", 0.3}, {"卡号", 0.3}, {"状态", 0.4}};

struct RechargeHistoryCell final : ColumnRow {
    using ColumnRow::ColumnRow;

    void construct() override {
        ColumnRow::construct();
        for (size_t column = 0; column < std::size(historyColumns); ++column)
            label(column).setTextSize(fontSize(16));
        place(add<Background>(DivLine1)).fillX(area()).bottom(area());
    }

    void show(uint32_t id) override {
        if (const auto* const order = RechargeData::getInstance().getHistory(int32_t(id)))
            setTexts({order->createData, order->orderId, order->orderStaus});
    }
};

// The account's card orders. construct() builds an empty list; the owner sets cancelFun for the
// way back and calls request() whenever the orders should be loaded.
class RechargeHistoryPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        Area rest = area();
        const auto back = add<YellowButton>(" 　返　回　 ", fontSize(22));
        place(back).centre(rest.cutBottom(back->height(), gap));
        const Columns columns(historyColumns, rest.width);
        add<ListHeader>(rest.cutTop(ListHeader::usualHeight()), columns);
        list_ = add<ScrollList>(rest, cells<RechargeHistoryCell>(columns));
        list_->setName("orders");
        list_->isSelectFirst = list_->itemSelected = false;
        back->onClick(this, [this] { cancelFun(); });
    }

    void request() {
        login::LoginNetLogic::getInstance().getHistory(
            {this, &RechargeHistoryPage::showOrders},
            {this, [](const Value&) { RechargeData::getInstance().historyArr.clear(); }});
    }

    Callback<> cancelFun;

private:
    // Replaces the stored orders with those of the answer. The state is turned into its text here,
    // so the cells only copy strings.
    void showOrders(const Value& answer) {
        auto& orders = RechargeData::getInstance().historyArr;
        orders.clear();
        Ids ids;
        for (const Value& order : answer.list()) {
            orders.push_back({order["id"].integer(), order["card_num"].text(), order["create_date"].text(),
                              RechargeData::statusText(RechargeData::statusCode(order["order_status"]))});
            ids->push_back(orders.back().id);
        }
        // Comes last, because the cells look up their orders in historyArr by these ids.
        list_->setData(ids);
    }

    Ref<ScrollList> list_;
};

// The card kinds that accept an amount, of which one is always selected.
class IconPage final : public UiPage {
public:
    IconPage(int32_t amount, Callback<int32_t> selected)
        : amount_(amount), selectedFun_(std::move(selected)) {}

    void construct() override {
        constexpr uint32_t columns = 5;
        UiPage::construct();
        for (const int32_t id : RechargeData::getShowCards(amount_)) {
            const auto face = skin("RECHARGE_" + std::to_string(id));
            // Both states use the same picture, so only the hook shows which kind is selected.
            const auto box = add<CustomCheckBox>(face, face, skin("HookSkin"));
            box->setBgSize(face->width(), face->height());
            box->setName("cardKind");
            box->selectedType = id;
            // Whatever the tap did to this box, select() ticks it and unticks the others. Tapping
            // the selected kind again therefore cannot leave the page without one.
            box->on(UiItem::CANCEL_SELECTED, this, [this, id](Event&) { select(id); });
            boxes_.push_back(box);
        }
        const double boxGap = Layout("recharge").number("cardGap");
        placeGrid(boxes_, columns, boxGap, boxGap);
        // Already calls selectedFun_ during construction, so whatever the callback uses must exist
        // before this page is added.
        select(boxes_.front()->selectedType);
    }

    int32_t selectedId = 0;

private:
    void select(int32_t id) {
        for (const auto& box : boxes_) box->setChecked(box->selectedType == id);
        // selectedId is set before the callback runs, so both agree on the kind.
        selectedFun_(selectedId = id);
    }

    int32_t amount_;
    Callback<int32_t> selectedFun_;
    std::vector<Ref<CustomCheckBox>> boxes_;
};

// The form for a card payment, with the order history in the same area. form_ and history_ take
// turns: showHistory() shows one and hides the other.
class SelectRechargeDetail final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        constexpr int32_t ingotsPerYuan = 10, historyPause = 10'000;
        UiPage::construct();
        form_ = add<UiPage>(area());
        // Made before kinds_, whose first selection already writes into it.
        notice_ = form_->add<Paragraph>(getWidth(), "", colours::title, fontSize(14));
        const int32_t yuan = RechargeData::getInstance().currentValue;
        const auto amount =
            form_->add<MarkupLabel>("充值" + inColour(colours::red, yuan) + "元,可获得" +
                                    inColour(colours::red, int64_t(yuan) * ingotsPerYuan) + "元宝");
        kinds_ = form_->add<IconPage>(yuan, Callback<int32_t>(this, [this](int32_t id) {
                                          // Needs no check for null, since IconPage only offers
                                          // ids from the same table.
                                          notice_->setHtmlText(RechargeData::getRechargeVoById(id)->des);
                                      }));
        const auto request = form_->add<UiLabel>("请输入你的卡号和密码", colours::title, fontSize());
        placeColumn({amount, kinds_, request}, gap);
        number_ = addInput("卡号", "点击输入卡号", false, request);
        // The backgrounds of the inputs reach half a gap beyond them. The area above is therefore
        // counted that much taller, which keeps the two backgrounds apart.
        password_ = addInput("密码", "点击输入密码", true, Area(number_).inset(0, -gap / 2));
        number_->setName("cardNumber");
        password_->setName("cardPassword");
        place(notice_).below(password_, 2 * gap);

        const auto submit = form_->add<YellowButton>("　充　值　", fontSize());
        const auto history = form_->add<YellowButton>("　充值记录　", fontSize());
        submit->setName("submitCard");
        placeRow({submit, history}, gap).rightOf(number_, 2 * gap).centreY(Area(number_).inset(0, -gap));
        history_ = add<RechargeHistoryPage>(area());
        history_->cancelFun = {this, [this] { showHistory(false); }};
        showHistory(false);

        // Uses the key that openHistory() checks, so both must name the same one.
        resumeThrottle(historyKey, historyPause);
        submit->onClick(this, &SelectRechargeDetail::pay);
        history->onClick(this, &SelectRechargeDetail::openHistory);
    }

    void dispose(bool flag = false) override {
        // A second call must stop here, before it reaches the inputs again.
        if (disposed()) return;
        // A payment that still runs is ended with the page, which also takes down its overlay.
        // This stops only the waiting and the queries; it does not withdraw an order already sent.
        if (payment_) payment_->dispose();
        // The card's number and password should not stay in the inputs after the page is gone.
        number_->setText("");
        password_->setText("");
        UiPage::dispose(flag);
    }

private:
    static constexpr const char* historyKey = "CHARGEHISORY_BTN";

    // Adds a caption and an input below `above`. The background is added before the input, so that
    // it lies beneath, but placed after it, because it takes its position from there. It is 5
    // larger on each side: an input of 200 by 30 gets one of 210 by 40.
    Ref<HintInput> addInput(std::string caption, std::string prompt, bool secret, const Area& above) {
        const auto label = form_->add<UiLabel>(std::move(caption), colours::white, fontSize());
        const auto field = form_->add<Background>("SubBg8");
        const auto input = form_->add<HintInput>(Layout("recharge").number("inputWidth"), std::move(prompt),
                                                 fontSize(), secret);
        placeRow({label, input}, 1.5 * gap).below(above, gap);
        place(field).fill(Area(input).inset(-gap / 2));
        return input;
    }

    // The texts are trimmed before the check, so spaces alone count as empty.
    void pay() {
        // A prompt that still stands is checked like any other text, and refused.
        const PrepaidCard card{kinds_->selectedId, std::string(StringUtils::trim(number_->text())),
                               std::string(StringUtils::trim(password_->text()))};
        if (const auto problem = card.problem(); !problem.empty()) return hint(problem);
        // Only one payment runs at a time. One that has ended has disposed itself, and a new
        // object takes its place.
        if (payment_ && !payment_->disposed()) return;
        payment_ = make<CardPayment>();
        payment_->submit(card);
    }

    void openHistory() {
        if (isThrottled(historyKey, "查询冷却中，请稍候")) return;
        // The page opens before the answer is there; showOrders() fills the list when it arrives.
        showHistory(true);
        history_->request();
    }

    void showHistory(bool flag) {
        history_->setVisible(flag);
        form_->setVisible(!flag);
    }

    Ref<UiPage> form_;
    Ref<IconPage> kinds_;
    Ref<HintInput> number_, password_;
    Ref<Paragraph> notice_;
    Ref<RechargeHistoryPage> history_;
    // Stays set after the payment's end, so ask disposed() whether it still runs.
    Ref<CardPayment> payment_;
};

} // namespace

// Builds only the frame. One of the two methods below must follow to put a page into it.
void SelectRechargeWindow::construct() {
    NormalWindow::construct();
    place(add<Background>("Frame1")).fill(area());
}

void SelectRechargeWindow::showRechargePage() {
    drop(page_);
    page_ = add<SelectRechargePage>(area());
}

// The form reads currentValue while it is built, so the amount must be set before this call. A
// later change appears only in a new form.
void SelectRechargeWindow::showRechargeDetail() {
    drop(page_);
    page_ = add<SelectRechargeDetail>(area().inset(2 * gap, gap));
}

} // namespace modules::recharge
