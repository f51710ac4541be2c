/*
 * Shows the ranking activities as a scrolling grid of cards. The page subscribes to the list
 * signal and then sends the query, and builds nothing until the signal comes. A card joins two
 * sources by its id: the static row gives the texts, the fetched record the deadline. Details are
 * fetched on a tap; their signal goes to all cards, and the one that asked opens the box.
 */
#include "modules/activity/views/RankPage.h"

#include "config/StaticRecords.h"
#include "modules/activity/ActivityNetAction.h"
#include "modules/activity/RankActivityCommands.h"
#include "platform/utils/TimerUtils.h"
#include "stores/CustomPools.h"
#include "stores/RankItems.h"
#include "widgets/Panels.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::activity {

using stores::RankActivityData;

namespace {

class RankItem final : public UiPage {
public:
    RankItem(const Area& area, int32_t id) : UiPage(area), id_(id) {}

    void construct() override {
        UiPage::construct();
        place(add<Background>("SubBg8")).fill(area());
        Area rest = area().inset(margin);
        const Area header = rest.cutTop(fontSize() + 2 * margin, margin);
        place(add<Background>("TitleBgRed")).fill(header);
        button_ = add<YellowButton>("查看详情", fontSize(16));
        place(button_).centre(rest.cutBottom(button_->height(), margin));
        button_->onClick(this, &RankItem::askForDetails);
        RankActivityLinkManage::updateDetail.on(this, &RankItem::updateDetail);

        const auto* const row = stores::CustomPools::staticData().rank.find(id_);
        const auto* const record = RankActivityData::getInstance().getItemById(id_);
        // If either source lacks the id, the card keeps its frame and button but has no text.
        if (!row || !record) return;
        place(add<UiLabel>(row->title, colours::title, fontSize())).centre(header);
        constexpr double descriptionShare = 0.66;
        // The description takes 66% of the height left, and the prizes the rest. The time is
        // multiplied as a floating-point number, because a value such as 1,700,000,000 times 1000
        // does not fit in 32 bits.
        addText(rest.cutTop(std::floor(rest.height * descriptionShare), margin),
                inColour(0xdbf1b8, platform::TimerUtils::getDateTime(record->endTime * 1000.0) + "截止") +
                    "<br/>" + row->des);
        addText(rest, row->prizeDes);
    }

private:
    static constexpr double margin = 4;

    void addText(const Area& area, const std::string& markup) {
        addScrollText(*this, area.inset(margin, 0), uint32_t(Layout("activity", "rank").number("textSize")))
            ->setText(markup);
        place(add<Background>(LineHorizontal)).fillX(area).below(area);
    }

    void askForDetails() {
        // Records the latest card asked about, in the shared store and before the query goes out,
        // so that updateDetail() can tell a current answer from an outdated one.
        RankActivityData::getInstance().curTipType = id_;
        ActivityNetAction::queryRankActivityDetail(id_);
    }

    void updateDetail(int32_t id) {
        // Ignores answers for other cards, answers overtaken by a tap on another card, and those
        // that arrive when this card is no longer on the stage.
        if (id != id_ || RankActivityData::getInstance().curTipType != id_ || !stage()) return;
        const auto request = make<SuspendeBoxVo>(SuspendeBoxType::RANKACTIVITY_BOX, button_.get());
        request->id = uint32_t(id_);
        showSuspendedBox(request);
    }

    int32_t id_;
    Ref<YellowButton> button_;
};

} // namespace

void RankPage::construct() {
    UiPage::construct();
    RankActivityLinkManage::updateList.on(this, &RankPage::updateList);
    ActivityNetAction::queryRankActivity();
}

void RankPage::dispose(bool flag) {
    // The store is shared, so it is cleared on the first disposal only; a repeated call must not
    // wipe data that has been loaded since.
    if (!disposed()) RankActivityData::getInstance().clearAllData();
    UiPage::dispose(flag);
}

void RankPage::updateList() {
    constexpr uint32_t columns = 3, rowsInView = 2;
    const double gap = Layout("activity", "rank").gap();
    const Area room = area().inset(gap);
    const Area size(0, 0, std::floor((room.width + gap) / columns - gap),
                    std::floor((room.height + gap) / rowsInView - gap));
    const auto ids = RankActivityData::getInstance().ids();
    // Seven activities in three columns need three rows. Their height has one gap fewer than rows;
    // with no activities that would be minus one gap, hence the lower bound of 0.
    const double rows = std::ceil(double(ids.size()) / columns);
    const auto content =
        make<UiPage>(Area(0, 0, room.width, std::max(rows * (size.height + gap) - gap, 0.0)));
    std::vector<Ref<RankItem>> cards;
    for (const int32_t id : ids) cards.push_back(content->add<RankItem>(size, id));
    if (!cards.empty()) placeGrid(cards, columns, gap, gap);

    // Each update replaces the whole list, so the former scroller goes before the new one is
    // added.
    drop(scroll_);
    scroll_ = add<UiVScroll>(content, room.width, room.height);
    scroll_->setName("rankCards");
    scroll_->moveTo(room.x, room.y);
    scroll_->adjustMaximumSlide();
}

} // namespace modules::activity
