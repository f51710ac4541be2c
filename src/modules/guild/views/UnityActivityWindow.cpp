/*
 * Shows the guild's activities as cards, four to a page. The grid carries nothing but kind
 * numbers: each card looks up its own static row and reads the live state from the shared guild
 * store. The page asks the server for that state when it is built and on a new day, and the
 * store's signals then redraw the cards. The page itself decides just how many kinds are listed.
 */
#include "modules/guild/views/UnityActivityWindow.h"

#include "config/FeatureRecords.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "modules/guild/ContestLogic.h"
#include "modules/guild/views/UnityView.h"
#include "stores/CustomPools.h"
#include "widgets/Formats.h"
#include "widgets/NewDay.h"

namespace modules::guild {

namespace {

constexpr double padding = 10;
constexpr uint32_t valueGreen = 0x88cc22;
// Goes with the cell size in construct(), which halves the page both ways; change the two
// together.
constexpr size_t cardsOnPage = 4;

class UnityActivityItemCell final : public ListCell {
public:
    UnityActivityItemCell(double width, double height) : ListCell(width, height) {}

    void construct() override {
        ListCell::construct();
        setTouchable(false);
        setTouchChildren(true);
        card_ = add<Section>(area(), " ");
        card_->setTouchable(false);
        text_ = card_->body();
        const Area foot = text_.cutBottom(Section::buttonRow(), gap());
        // The negative inset grows the area by half a gap above and below, so its lower edge falls
        // midway between the text and the foot.
        addDivider(*this, text_.inset(0, -gap() / 2));
        // The icon is a square no wider than a quarter of the text: 400 wide and 80 high gives 80,
        // 400 wide and 150 high gives 100.
        const double side = std::min(text_.height, std::floor(text_.width / 4));
        emblem_ = add<BaseIcon>();
        emblem_->setSize(side, side);
        emblem_->setTouchable(false);
        emblem_->moveTo(text_.x, text_.y);
        text_.cutLeft(side, gap());

        gate_ = add<UiLabel>(" ", 0xff5040, Section::textSize());
        controls_ = add<UiPage>();
        controls_->setTouchable(false); // so that the grid hands taps on to its buttons
        const double size = Layout("contests").fontSize("noteSize");
        count_ = controls_->add<MarkupLabel>(" ", colours::white, size);
        time_ = controls_->add<MarkupLabel>(" ", colours::white, size);
        start_ = controls_->add<BlueButton2>("开启活动", Section::textSize());
        enter_ = controls_->add<YellowButton>("进入活动", Section::textSize());
        place(gate_).centre(foot);
        placeColumn({count_, time_}, 0).left(foot).centreY(foot);
        // Both buttons take the same spot, as updateUnityActivity() shows one or the other.
        for (const auto& button : {start_, enter_}) place(button).right(foot).centreY(foot);

        start_->onClick(this, [this] { UnityActivityLogic::start(int32_t(kind_)); });
        enter_->onClick(this, [] { UnityNetLogic::JionUnityActivity(); });
        // The clock is among the signals so that the remaining time moves on without news from the
        // server.
        for (auto* changed : {&stores::UnityLinkManage::updateUnityActivity,
                              &stores::UnityLinkManage::updateUnityInfo, &TimeUpdateLinkManager::updateTime})
            changed->on(this, &UnityActivityItemCell::updateUnityActivity);
    }

private:
    // The description is built anew for each kind in the area that construct() left in text_. A
    // kind without a static row gets a stock title and no description.
    void show(uint32_t kind) override {
        kind_ = kind;
        setName("unityActivity" + std::to_string(kind));
        const auto* const row = stores::CustomPools::staticData().unityActivity.find(int32_t(kind));
        card_->setTitle(row ? row->title : "活动名称");
        emblem_->setIcon(imageUrl("uiIcon/UnityActivity" + std::to_string(kind)));
        drop(description_);
        description_ = addSectionText(*this, text_, row ? row->des : "");
        updateUnityActivity();
    }

    // The gate text and the controls share the foot of the card: a text hides the controls, an
    // empty one brings them back.
    void updateUnityActivity() {
        const std::string gate = UnityActivityLogic::gateText(int32_t(kind_));
        gate_->setText(gate);
        controls_->setVisible(gate.empty());

        const auto& info = unityStore().unityActivityInfo;
        // Kinds count from 1, amounts from 0. A signal may come before show(), while kind_ is 0;
        // the unsigned subtraction then wraps to a huge number, fails the size check and gives
        // null.
        const auto starts = info && kind_ - 1 < info->amounts.size() ? info->amounts[kind_ - 1] : nullptr;
        const bool running = info && kind_ == UnityActivityLogic::runningKind();
        const int64_t left = running ? config::UtcUtil::getSeconds(info->endSecond) : 0;
        count_->setHtmlText(starts ? "今日开启次数：" +
                                         inColour(valueGreen, outOf(starts->useAmount, starts->maxAmount))
                                   : "");
        time_->setHtmlText("活动剩余时间：" + inColour(valueGreen, running ? clockText(left) : "未开启"));
        // With no count at hand the button stays enabled. Otherwise 2 of 3 starts used leaves it
        // on, 3 of 3 turns it off.
        const bool startsLeft = !starts || starts->useAmount < starts->maxAmount;
        if (start_->enabled() != startsLeft) start_->setEnabled(startsLeft);
        start_->setVisible(!running);
        enter_->setVisible(running);
    }

    uint32_t kind_ = 0;
    Area text_;
    Ref<Section> card_;
    Ref<BaseIcon> emblem_;
    Ref<UiPage> description_, controls_;
    Ref<UiLabel> gate_, count_, time_;
    Ref<UiButton> start_, enter_;
};

} // namespace

void UnityActivityWindow::construct() {
    LivePage::construct();
    Area inside = area().inset(padding);
    inside.cutBottom(skin("PageFirst")->height());
    // Leaves room for one padding between two cells: 610 gives 300 for each.
    const auto half = [](double length) { return std::floor((length - padding) / 2); };
    cards_ = add<PagedGrid>(inside, cells<UnityActivityItemCell>(half(inside.width), half(inside.height)),
                            GridOptions{.showEmptyCells = false});
    cards_->setName("unityActivities");
    cards_->setSelectable(false);
    cards_->setPageIconSkin(skin("PageFirst"), skin("PageLast"));
    follow(stores::UnityLinkManage::updateUnityActivity);
    UnityNetLogic::requestAllInfo();
    onNewDay(this, UnityNetLogic::requestAllInfo);
}

void UnityActivityWindow::refresh() {
    const auto& info = unityStore().unityActivityInfo;
    const auto offered =
        info ? std::ranges::count_if(info->amounts, [](const auto& starts) { return starts->maxAmount > 0; })
             : 0;
    // Whole pages are listed: up to four offered kinds, or no data yet, give 4 cards, and five
    // give 8.
    const size_t kinds = size_t(offered) > cardsOnPage ? 2 * cardsOnPage : cardsOnPage;
    // Stores the new number and compares the old one, so an unchanged number leaves the grid
    // alone. As kinds_ starts at 0, the first call fills it.
    if (std::exchange(kinds_, kinds) == kinds) return;
    Ids ids;
    for (size_t kind = 1; kind <= kinds; ++kind) ids->push_back(int32_t(kind));
    cards_->setData(ids);
}

} // namespace modules::guild
