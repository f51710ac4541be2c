/*
 * Shows a box with two tabs of possible helpers and hands the ticked ids to the caller. The box
 * owns one Picks object and lends it by pointer to both tabs and their rows, so the limit and the
 * order of ticks hold across the tabs. A tap on a row changes Picks, and the row then reads its
 * tick back from there. The candidates live in the caller's store, which is emptied when the box
 * is set up and when it is disposed of, so the lists have to be requested after that.
 */
#include "modules/djinni/HelperPicker.h"

#include "modules/mount/PageParts.h"
#include "stores/DreamLinkManage.h"
#include "stores/SupportCandidates.h"
#include "widgets/AlertPage.h"
#include "widgets/Alerts.h"
#include "widgets/CheckBoxes.h"
#include "widgets/FittedImage.h"
#include "widgets/Panels.h"
#include "widgets/Portraits.h"

#include <algorithm>

namespace modules::djinni {

namespace {

enum class Group { friends, guild };

// The ticks of both tabs. A player who stands in both is ticked only where he was chosen.
class Picks {
public:
    explicit Picks(HelperChoice choice) : choice(std::move(choice)) {}

    const std::vector<int32_t>& ids() const { return ids_; }
    // The id alone is not enough: a player ticked under friends must stay unticked in the guild
    // tab.
    bool has(int32_t id, Group group) const { return groups_.contains(id) && groups_.at(id) == group; }

    // Unticks, refuses with a hint, or ticks. With a limit of 5, the fifth tick finds four ids and
    // passes; a sixth finds five and is refused.
    void toggle(int32_t id, Group group) {
        // Tested before the limit, so that a tick can be taken back when the list is full.
        if (has(id, group)) {
            groups_.erase(id);
            std::erase(ids_, id);
            return;
        }
        // The check above has ruled out this tab, so here the player is ticked in the other one.
        if (groups_.contains(id)) return hint("已选择了该玩家");
        if (ids_.size() >= choice.limit) return hint("求援人数已满");
        groups_[id] = group;
        ids_.push_back(id);
    }

    const HelperChoice choice;

private:
    // Holds the same ids as the map below, which has no order of ticking; toggle() must change
    // both together.
    std::vector<int32_t> ids_;
    std::map<int32_t, Group> groups_;
};

class HelperRow final : public ListCell {
public:
    HelperRow(double width, Picks* picks, Group group)
        : ListCell(width, Layout("djinni", "help").number("rowH"), "SubBg9"), picks_(*picks), group_(group) {}

    void construct() override {
        ListCell::construct();
        constexpr double margin = 4, veilOpacity = 0.2;
        Area rest = area().inset(margin);
        face_ = add<FittedImage>(rest.cutLeft(rest.height, 2 * margin));
        box_ = add<AutoCheckBox>();
        // The box only displays the tick. The row takes the tap and asks Picks whether the tick
        // may change.
        box_->setTouchable(false);
        place(box_).centre(rest.cutRight(box_->width() + 2 * margin, margin));
        name_ = add<UiLabel>(" ", colours::title, fontSize(14));
        level_ = add<UiLabel>(" ", colours::white, fontSize(14));
        score_ = add<UiLabel>(" ", colours::yellow, fontSize(14));
        Area upper = rest.cutTop(rest.height / 2);
        place(level_).right(upper).centreY(upper);
        // Keeps room for the level, already placed at the right edge, so that a long name cannot
        // run into it.
        upper.cutRight(4 * fontSize(14)); // "LV 119"
        place(name_).left(upper).centreY(upper).within(upper);
        place(score_).left(rest).centreY(rest).within(rest);

        // Added last so that it tints everything else in the row; show() turns it on for players
        // who are offline.
        veil_ = add<platform::Shape>();
        veil_->graphics().beginFill(colours::red, veilOpacity);
        veil_->graphics().drawRect(0, 0, getWidth(), getHeight());
        on(CANCEL_SELECTED, this, &HelperRow::toggle);
    }

private:
    void toggle() {
        picks_.toggle(int32_t(data()), group_);
        // Read back rather than flipped, since Picks may have refused the tick.
        box_->setChecked(picks_.has(int32_t(data()), group_));
    }

    // Fills the row from the candidate with this id. If the store no longer has him, the row is
    // left as it is.
    void show(uint32_t id) override {
        const net::PokerInviteVo* const player = picks_.choice.candidates->getInvite(int32_t(id));
        if (!player) return;
        face_->show(portraitName(player->nLookface));
        name_->setText(player->szName);
        level_->setText("LV " + std::to_string(player->nLev));
        score_->setText("战力：" + std::to_string(player->nWarScore));
        // The tick is looked up by id and tab, so it belongs to the player shown and not to the
        // row.
        box_->setChecked(picks_.has(int32_t(id), group_));
        veil_->setVisible(player->onLine == 0);
    }

    Picks& picks_;
    Group group_;
    Ref<FittedImage> face_;
    Ref<UiLabel> name_, level_, score_;
    Ref<AutoCheckBox> box_;
    Ref<platform::Shape> veil_;
};

class HelperPage final : public LivePage {
public:
    HelperPage(const Area& area, Picks* picks, Group group) : LivePage(area), picks_(picks), group_(group) {}

    void construct() override {
        LivePage::construct();
        constexpr uint32_t gap = 5;
        const Area inner = addPanel(*this, area()).inset(gap);
        list_ = add<ScrollList>(inner, cells<HelperRow>(inner.width - gap, picks_, group_), gap);
        list_->setName("helpers");
        list_->isSelectFirst = false;
        list_->itemSelected = false;
        empty_ = add<UiLabel>(group_ == Group::friends ? "暂无求援好友" : "暂无帮派求援成员", colours::white,
                              fontSize(20));
        place(empty_).centre(area());
        follow(stores::DreamLinkManage::updateInvite);
    }

private:
    // Takes the ids from the list of this tab's group; the rows look up the players themselves.
    // The notice shows only while that list is empty.
    void refresh() override {
        const stores::SupportCandidates& all = *picks_->choice.candidates;
        list_->setData((group_ == Group::friends ? all.friends : all.unityMembers).ids());
        empty_->setVisible(list_->data().size() == 0);
    }

    Picks* picks_;
    Group group_;
    Ref<ScrollList> list_;
    Ref<UiLabel> empty_;
};

class HelperPicker final : public AlertRender {
public:
    explicit HelperPicker(HelperChoice choice) : picks_(std::move(choice)) {
        const Layout layout("djinni", "help");
        pageWidth_ = layout.number("width");
        pageHeight_ = layout.number("height");
        alertRenderId_ = picks_.choice.renderId;
    }

    void initUi() override {
        AlertRender::initUi();
        // Answers are added to this store, so players from an earlier request would otherwise
        // stand among the new ones.
        picks_.choice.candidates->clearInvite();
        const double gap = Layout("djinni", "help").gap();
        Area rest = Area(0, 0, pageWidth_, pageHeight_).inset(gap);
        const auto close = add<CloseButton>();
        const auto title = add<UiLabel>("好友求助", colours::title, fontSize(20));
        const Area bar = rest.cutTop(close->height());
        place(title).centre(bar);
        place(close).right(bar).top(bar);

        const std::string rule = "每次最多可以向" + std::to_string(picks_.choice.limit) + "人求助";
        const auto limit = add<UiLabel>(rule, colours::green, fontSize(14));
        place(limit).centre(rest.cutTop(limit->height(), gap / 2));

        const auto send = add<YellowButton>("求 援", fontSize());
        // One band serves both: the send button is cut from its right end, and what is left goes
        // to the tab buttons.
        Area buttons = rest.cutBottom(send->height(), gap);
        place(send).centre(buttons.cutRight(send->width(), gap));
        add<FreeTabView>(rest, buttons,
                         std::vector{tab<HelperPage>("好 友", &picks_, Group::friends),
                                     tab<HelperPage>("帮 派", &picks_, Group::guild)});

        close->onClick(this, [this] { closeRender(); });
        send->onClick(this, &HelperPicker::requestHelp);
    }

    void dispose(bool flag = false) override {
        picks_.choice.candidates->clearInvite();
        AlertRender::dispose(flag);
    }

private:
    // With no ticks the caller is not asked at all. If the request returns false, the box stays
    // open with its ticks, so the player can try again.
    void requestHelp() {
        if (picks_.ids().empty()) return hint("尚未选择救援");
        const Ref<HelperPicker> alive(this); // the request may close the box itself
        if (picks_.choice.request(picks_.ids())) closeRender();
    }

    Picks picks_;
};

} // namespace

void showHelperPicker(HelperChoice choice) {
    showAlert<HelperPicker>(choice);
}

} // namespace modules::djinni
