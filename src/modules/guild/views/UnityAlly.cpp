/*
 * Lists the other guilds and lets those who may decide on alliances ask for one, withdraw the
 * request or break the alliance from the row itself. A row holds just a guild id and draws from
 * the record that UnityLogic has for it; its buttons send requests and leave the new state to the
 * next redraw. The same members get a button over the header with the number of requests waiting,
 * which opens the panel where these are answered.
 */
#include "modules/guild/views/UnityAlly.h"

#include "modules/guild/views/ServerGrid.h"
#include "widgets/TipsNumber.h"

namespace modules::guild {

namespace {

// The last column has no caption and gets no text, since the buttons and the state label lie at
// that end of the row.
constexpr Column allyColumns[] = {{"名称", 0.25},   {"等级", 0.1}, {"帮主", 0.25},
                                  {"战斗力", 0.14}, {"人数", 0.1}, {"", 0.21}};
constexpr size_t nameColumn = 0;

// A pressed button stays hidden until the answer redraws the list.
class UnityAllyListItem : public ColumnRow {
public:
    explicit UnityAllyListItem(const Columns& columns)
        : ColumnRow(columns, buttonRowHeight(), "SubBg9", {}) {}

    void construct() override {
        ColumnRow::construct();
        break_ = add<RedButton>("解除联盟", fontSize());
        cancel_ = add<RedButton>("取消申请", fontSize());
        ask_ = add<YellowButton>("申请联盟", fontSize());
        state_ = add<UiLabel>("", colours::white, fontSize());
        // All four may share one spot because show() leaves one button visible, or none and a text
        // in state_.
        for (const auto& control : Widgets{break_, cancel_, ask_, state_})
            place(control).right(area(), gap()).centreY(area());

        break_->onClick(this, [this] {
            // The id is taken when the question opens, as the row may show another guild by the
            // time it is answered. The request still goes to the guild that was asked about, and
            // the button is hidden just if the row still shows that one.
            ask(this, "你确定要解除联盟吗?", [this, id = data()] {
                if (id == data()) break_->setVisible(false);
                UnityNetLogic::unityAllyBreak(int32_t(id));
            });
        });
        cancel_->onClick(this, [this] {
            cancel_->setVisible(false);
            UnityNetLogic::requestUnityAllyCancel(int32_t(data()));
        });
        ask_->onClick(this, [this] {
            if (!UnityLogic::isCanAllySendRequest()) return hint("请求不能超过5个");
            ask_->setVisible(false);
            UnityNetLogic::requestUnityAlly(int32_t(data()));
        });
    }

private:
    void show(uint32_t id) override {
        const net::UnityListItemVo* const guild = UnityLogic::getUnityInfo(int32_t(id));
        if (!guild) return setTexts({});
        setTexts({guild->unityName, std::to_string(guild->level), guild->leaderName,
                  std::to_string(guild->power), std::to_string(guild->num)});
        const bool decides = UnityLogic::isCanAllyRequest();
        const bool allied = guild->isAlly == 1, asked = guild->isRequestAlly == 1;
        label(nameColumn).setTextColor(allied ? colours::green : colours::title);
        // An alliance outweighs a pending request: a guild with both flags set offers the break
        // button alone.
        break_->setVisible(decides && allied);
        cancel_->setVisible(decides && !allied && asked);
        ask_->setVisible(decides && !allied && !asked);
        state_->setText(decides ? "" : allied ? "已联盟" : "未联盟");
    }

    Ref<UiButton> break_, cancel_, ask_;
    Ref<UiLabel> state_;
};

uint32_t requestCount() {
    // A total that is not known yet counts as no requests.
    return UnityPages::allyRequests.totalCount().value_or(0);
}

} // namespace

void UnityAlly::construct() {
    ModalWindow::construct();
    Area rest = area().inset(gap());
    const Columns columns(allyColumns, rest.width);
    const auto header = add<ListHeader>(rest.cutTop(buttonRowHeight(), gap() / 2), columns);
    if (UnityLogic::isCanAllyRequest()) addRequestButton(header);
    add<ServerGrid>(rest, UnityPages::allies, cells<UnityAllyListItem>(columns),
                    ServerGridOptions{.reloadsAround = true})
        ->setName("allyList");
}

void UnityAlly::addRequestButton(const Area& header) {
    const auto button = add<BlueButton2>("联盟申请", fontSize());
    const auto count = add<TipsNumber>();
    place(button).right(header, gap()).centreY(header);
    count->setName("allyRequestCount");
    count->moveTo(button->x(), button->y());

    button->onClick(this, &UnityAlly::showRequests);
    // The listener is in place before the count is asked for, so the first answer already reaches
    // the badge.
    UnityPages::allyRequests.changed.on(this, [count] { count->setNum(requestCount()); });
    UnityPages::allyRequests.requestCount();
}

void UnityAlly::showRequests() {
    if (requestCount() == 0) return hint("当前没有申请");
    Overlay::show(*this, requests_);
}

} // namespace modules::guild
