/*
 * Builds the money tree's two pop-ups, one for claiming fruits and one that pages through a tree's
 * watering records. The fruit panel draws its figures from CoinsTreeData when built and again on
 * updateData. The record panel requests a page, and updateRecord hands the stored reply to the
 * pager. The pager and its cells share one map of finished texts: the pager writes a text under
 * each record's id, then gives the list the ids, and the cells look the texts up.
 */
#include "modules/coinsTree/views/Panels.h"

#include "modules/coinsTree/CoinsTreeData.h"
#include "modules/coinsTree/CoinsTreeLogic.h"
#include "modules/coinsTree/CoinsTreeNetLogic.h"
#include "modules/vip/VipLogic.h"
#include "stores/FriendCustomRoles.h"
#include "widgets/FittedImage.h"
#include "widgets/Formats.h"
#include "widgets/ServerPages.h"

namespace modules::coinsTree {

namespace {

constexpr double gap = 12;
constexpr int32_t rowsPerPage = 12;

// The markup of each record that has arrived, by its id.
using Lines = std::map<uint32_t, std::string>;

// "你" and "你的" are used only on the hero's own tree. On a friend's tree everybody is named in
// brackets, the hero included.
std::string lineOf(const net::CoinsTreeRecordVo& record, int32_t owner) {
    const auto bracketed = [](const std::string& name) {
        return inColour(colours::yellow, "[" + name + "]");
    };
    const bool ownTree = owner == stores::heroId();
    return (ownTree && int32_t(record.userId) == owner ? "你" : bracketed(record.userName)) +
           "满心欢喜为它浇水," + (ownTree ? "你的" : bracketed(friendName(owner))) + "摇钱树获得了" +
           std::to_string(record.addExp) + "点经验";
}

class RecordItem final : public ListCell {
public:
    RecordItem(double width, double height, std::shared_ptr<const Lines> lines)
        : ListCell(width, height), lines_(std::move(lines)) {}

    void construct() override {
        ListCell::construct();
        text_ = add<MarkupLabel>("", colours::white, fontSize(16));
        place(text_).centreY(area()).within(area());
    }

private:
    // An id with no text in the map gives a blank row; at() alone would throw.
    void show(uint32_t id) override { text_->setHtmlText(lines_->contains(id) ? lines_->at(id) : ""); }

    std::shared_ptr<const Lines> lines_;
    Ref<MarkupLabel> text_;
};

} // namespace

std::string friendName(int32_t id) {
    const auto* const contact = stores::CustomPools::friendCustomRoles().getFriendById(id);
    // An unknown contact is shown by its id, read as unsigned so that no minus sign appears: -1
    // becomes 4294967295.
    return contact ? contact->name : std::to_string(uint32_t(id));
}

void FruitWindow::construct() {
    PopUp::construct();
    dimStage();
    Area rest = area().inset(gap);
    claim_ = add<YellowButton>(" 领 取 ", fontSize());
    place(claim_).centre(rest.cutBottom(claim_->height(), gap));
    add<FittedImage>(rest.cutLeft(rest.width * 0.35, gap), "uiIcon/FruitIcon");
    place(add<Background>("SubBg8")).fill(rest);
    rest = rest.inset(gap);

    // VIP level 0 is worded as an ordinary player, 普通, instead of "VIP0".
    const int32_t vip = vip::VipLogic::vip();
    const auto greeting = add<MarkupLabel>(
        "您是" + inColour(colours::yellow, vip == 0 ? "普通" : "VIP" + std::to_string(vip)) + "玩家可享用:");
    prizes_ = add<Paragraph>(rest.width);
    placeColumn({greeting, prizes_}, gap).left(rest).top(rest);
    place(add<UiLabel>("当前等级:" + std::to_string(coinsTreeData().level), colours::title, fontSize()))
        .centreX(rest)
        .bottom(rest);
    claim_->onClick(this, CoinsTreeNetLogic::getFruit);
    // Fills the texts and sets the button from the stored figures, so the panel does not wait for
    // an answer.
    updateData();
}

void FruitWindow::updateData() {
    const auto value = [](int64_t number) { return inColour(colours::green, number); };
    const CoinsTreeData& data = coinsTreeData();
    prizes_->setHtmlText("当前人参果等级:" + value(data.fruitLevel) +
                         "级<br>铜币:" + value(CoinsTreeLogic::getFruitCoins()) +
                         "<br>经验:" + value(CoinsTreeLogic::getFruitExp()));
    // With the tree at level 5, four claimed fruits leave the button enabled and five disable it.
    claim_->setEnabled(data.fruitLevel < data.level);
}

class RecordTurnPage final : public ServerPages {
public:
    // The base class is initialised before lines_, so the cells get their copy of the pointer
    // before the parameter is moved from.
    RecordTurnPage(const Area& area, int32_t owner, std::shared_ptr<Lines> lines)
        : ServerPages(area, cells<RecordItem>(area.width, std::floor(area.height / rowsPerPage), lines),
                      {.direction = UiFrameworkConfig::DIR_V,
                       .maxRows = rowsPerPage,
                       .maxColumns = 1,
                       .showEmptyCells = false}),
          owner_(owner),
          lines_(std::move(lines)) {}

    // The page size asked of the server equals the rows on a page, so page numbers mean the same
    // on both sides.
    void requestPage(int32_t page) override { CoinsTreeNetLogic::getRecord(owner_, page, rowsPerPage); }

    void updateList(const net::CoinsTreeRecordReceiveVo& reply) {
        // The stored reply may belong to another tree, and its records must not enter this list.
        if (int32_t(reply.id) != owner_) return;
        total_ = reply.total;
        // The reply's last records are those of its own page; others may be left from another tree.
        for (const auto& record : std::span(reply.record).last(size_t(reply.list.size())))
            (*lines_)[record.id] = lineOf(record, owner_);
        // The first page fills an empty list as a whole. A reply that comes when entries exist, or
        // for a later page, is put in by its page number instead.
        if (entryCount() > 0 || reply.currentPage != 1)
            return renderPageData(*reply.list, int32_t(reply.currentPage));
        setData(Ids(*reply.list));
        prepareDataBehind();
    }

private:
    bool hasPageAfter(int32_t page) const override { return page <= total_ / rowsPerPage; }

    int32_t owner_;
    int64_t total_ = 0;
    std::shared_ptr<Lines> lines_;
};

void CoinsTreeRecord::construct() {
    PopUp::construct();
    dimStage();
    // Each pop-up starts with a new map, so texts of a tree viewed earlier cannot turn up in it.
    list_ = add<RecordTurnPage>(area().inset(2 * gap, gap), owner_, std::make_shared<Lines>()).get();
    list_->setName("treeRecords");
    // Page 1 has to be asked for here; the list stays empty until updateRecord brings the reply.
    list_->requestPage(1);
}

void CoinsTreeRecord::updateRecord() {
    // Nothing is drawn while no record reply has been stored.
    if (const auto reply = CoinsTreeData::recordReceiveVo) list_->updateList(*reply);
}

} // namespace modules::coinsTree
