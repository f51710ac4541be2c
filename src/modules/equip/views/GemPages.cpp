// Setting gems into an item's sockets, and taking them out.

#include "modules/equip/views/ForgePages.h"
#include "stores/ItemHelpers.h"
#include "stores/Queries.h"
#include "widgets/InlayFlight.h"
#include "widgets/InsertSelectItem.h"

namespace modules::equip {

namespace {

using config::ItemConfig;

// What both pages have: the slot for the item, and a row for each of its sockets.
class SocketPage : public ForgePage {
protected:
    // The subclass supplies the filter for the equipment shelf, while the gem shelf is the same on
    // both pages.
    SocketPage(const Area& area, std::string_view title, bool (*accepts)(const ItemVo&))
        : ForgePage(area, title,
                    {{"可操作装备", EquipFilterLogic::getSocketData, accepts},
                     {"可操作宝石", EquipFilterLogic::getStoneArr, EquipFilterLogic::isCanXQ,
                      SuspendeBoxType::EQUIP_STRONG}}) {}

    // Call this from the subclass's construct(), before anything can reach clear(), which uses
    // both members made here. The button is not made here: the subclass must assign button_
    // itself, as clear() uses that too.
    void addSockets(double hearthRows, double socketRows) {
        slot_ = addSlot(nextHearth(hearthRows));
        sockets_ = add<UiPage>(nextPanel(socketRows));
        slot_->onClicked = [this] { clear(); };
    }

    // Calls `added` with each row and its socket's number, counted from 1. Closed sockets leave a gap.
    template <class Row, class Added>
    void showSockets(const ItemVo& item, Added added) {
        // Rows are sized for at least six sockets, so an item with 4 gets rows a sixth of the
        // panel high, and one with 8 gets rows an eighth high.
        constexpr size_t usualSockets = 6;
        sockets_->disposeChildren();
        Area rest = sockets_->area();
        const double height = rest.height / double(std::max(item.stones.size(), usualSockets));
        for (size_t i = 0; i < item.stones.size(); ++i) {
            // The strip is cut before the test below, because a skipped socket must still use up
            // its place.
            const Area line = rest.cutTop(height);
            if (item.stones[i] == 0 || item.stones[i] == ItemConfig::CLOSE_STONE) continue;
            const Ref<Row> row = sockets_->add<Row>();
            row->showData(item.stones[i]);
            place(row).left(line).centreY(line);
            added(row, int32_t(i) + 1);
        }
    }

    // Looks the item up again by id, so the page shows its present sockets, or empties if the hero
    // no longer has it.
    void reread() override {
        if (const ItemVo* const item = stores::ownItem(id_)) return addItem(*item);
        clear();
    }

    void shown() override { clear(); }

    // An id_ of 0 stands for an empty page. Subclasses extend this to drop what they hold besides,
    // and every path that empties the page goes through the override.
    virtual void clear() {
        id_ = 0;
        slot_->clear();
        sockets_->disposeChildren();
        button_->setEnabled(false);
    }

    Ref<EquipTarget> slot_;
    // Made by each subclass in construct(); this class just switches it off.
    Ref<UiButton> button_;

private:
    // Parent of the socket rows, which are disposed of and built anew for each item shown.
    Ref<UiPage> sockets_;
};

class AddGem final : public SocketPage {
public:
    explicit AddGem(const Area& area) : SocketPage(area, "宝石镶嵌", EquipFilterLogic::isEquipCanXQ) {}

    void construct() override {
        SocketPage::construct();
        addSockets(5.2, 10);
        Area panel = nextPanel(4.8);
        gemSlot_ = addSlot(panel.cutLeft(itemIconSize(), Layout("equip").gap()), "gemSlot");
        gemName_ = addLine(panel.cutTop(panel.height / 2), Align::left);
        gemValue_ = addLine(panel, Align::left, " ", colours::green, noteSize());
        button_ = addButton("　镶　嵌　", [this] { embed(); });
    }

    // Ends by dropping the chosen gem, so a gem has to be picked after the item, and again after
    // each reread.
    void addItem(const ItemVo& item) override {
        id_ = item.id;
        slot_->showType(item.type, item.isBind == 1);
        showSockets<InsertItem>(item, [](const auto&, int32_t) {});
        clearStone();
    }

    // The gem is stored after all three tests have passed, so a refused gem leaves an earlier
    // choice in place.
    void addStone(const ItemVo& gem) override {
        const ItemVo* const item = stores::ownItem(id_);
        if (!item) return hint("请先选择装备");
        if (item->getNullStone() == 0) return hint("没有孔可以镶嵌");
        if (Formula::isHasSameStone(id_, gem.type)) return hint("已经镶有同种类型的宝石");
        gemId_ = gem.id;
        gemSlot_->showType(gem.type, gem.isBind == 1);
        gemName_->setHtmlText(inQualityColour(int32_t(gem.color), itemName(gem.type)));
        gemValue_->setHtmlText("（" + gemAttributeText(gem.type) + "）");
        button_->setEnabled(true);
    }

private:
    // The gem flies at the first sign that it was set: the item's record, or the reply.
    void reread() override {
        // A gem lies in its slot with the button off once embed() has sent it. This must come
        // before the base's reread, which empties the gem slot and with it the picture that is to
        // fly. At a later sign the slot is empty and nothing flies.
        if (!button_->enabled()) flyGemIn();
        SocketPage::reread();
    }

    void clear() override {
        SocketPage::clear();
        clearStone();
        // Zeroed before refreshNow(), so that the refresh no longer finds an item id there.
        equipData().curEquipId = 0;
        refreshNow();
    }

    // Leaves id_ and the socket rows alone: the item stays, and another gem can be chosen for it.
    void clearStone() {
        gemId_ = 0;
        gemSlot_->clear();
        gemName_->setHtmlText(" ");
        gemValue_->setHtmlText(" ");
        button_->setEnabled(false);
    }

    // Looks up both by id again, since either may have gone since it was chosen. A missing item
    // empties the page, a missing gem just the gem's part.
    void embed() {
        const ItemVo *const item = stores::ownItem(id_), *const gem = stores::ownItem(gemId_);
        if (!item) return clear();
        if (!gem) return clearStone();
        // The ids are copied, so a later answer to the question still concerns the pair it was
        // asked about. Switching the button off stops a second press and is also the mark that
        // reread() looks for.
        const auto send = [this, id = id_, gemId = gemId_] {
            button_->setEnabled(false);
            EquipNetLogic::equipXQ(id, gemId);
        };
        // True just for an unbound item with a bound gem. An item that is already bound loses
        // nothing, so it is sent without a question, and so is jewelry.
        const bool binds = item->isBind != 1 && gem->isBind == 1;
        if (!binds || stores::ItemSortUtil::isItemJewelry(item->type)) return send();
        ask(this, {.text = "宝石是绑定状态，镶嵌后装备将变成绑定状态，是否继续？", .buttons = YES_NO}, send);
    }

    void flyGemIn() {
        const auto picture = gemSlot_->getIcon().bitmap();
        if (!picture) return;
        drop(flying_);
        // The flight gets a Picture of its own, because the gem slot is emptied right after this.
        flying_ = add<InlayFlight>(make<Picture>(picture), gemSlot_, slot_);
    }

    int32_t gemId_ = 0;
    Ref<EquipTarget> gemSlot_;
    Ref<MarkupLabel> gemName_, gemValue_;
    Ref<UiPage> flying_;
};

class RemoveGem final : public SocketPage {
public:
    explicit RemoveGem(const Area& area) : SocketPage(area, "宝石摘取", EquipFilterLogic::isCanZQ) {}

    void construct() override {
        SocketPage::construct();
        addSockets(7, 13);
        button_ = addButton("　摘　取　", [this] { takeOut(); });
    }

    void addItem(const ItemVo& item) override {
        id_ = item.id;
        slot_->showType(item.type);
        // Emptied together with the rows on the panel, so that it never lists rows of the item
        // shown before.
        gemRows_.clear();
        showSockets<InsertSelectItem>(item, [this](const Ref<InsertSelectItem>& row, int32_t number) {
            // A socket whose value has no static item data gets a disabled row. It stays out of
            // gemRows_ and so can't be sent.
            row->setEnabled(ItemConfig::getItemStaticData(row->status()) != nullptr);
            if (!row->enabled()) return;
            row->setIndex(uint32_t(number));
            // Every gem starts out selected, so one press takes them all out. The handler is set
            // after this, and the button is brought up to date once, after the last row.
            row->setItemSelected(true);
            row->onSelect = [this] { updateButton(); };
            gemRows_.push_back(row);
        });
        updateButton();
    }

private:
    void clear() override {
        gemRows_.clear();
        SocketPage::clear();
    }

    void updateButton() {
        button_->setEnabled(
            std::ranges::any_of(gemRows_, [](const auto& row) { return row->itemSelected(); }));
    }

    // Sends socket numbers counted from 1, not positions in gemRows_. With gems in the first and
    // third sockets and the second closed, gemRows_ has two rows and the request carries 1 and 3.
    void takeOut() {
        if (stores::CustomPools::bagCustomItems().isFull()) return hint("您的背包已满！");
        std::vector<int32_t> sockets;
        for (const auto& row : gemRows_)
            if (row->itemSelected()) sockets.push_back(int32_t(row->getIndex()));
        EquipNetLogic::equipDownStone(id_, sockets);
    }

    std::vector<Ref<InsertSelectItem>> gemRows_;
};

} // namespace

Ref<ForgePage> makeAddGem(const Area& area) {
    return make<AddGem>(area);
}

Ref<ForgePage> makeRemoveGem(const Area& area) {
    return make<RemoveGem>(area);
}

} // namespace modules::equip
