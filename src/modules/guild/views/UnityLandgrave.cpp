/*
 * Shows the territories with their holders, the number that the hero's guild holds, the opening
 * time and the rules. The data is asked for when the page comes onto the stage, and the signal for
 * the lands then refreshes list and counters. Rows receive positions in the store's list of lands,
 * and each keeps the land it finds there for its button to fly to.
 */
#include "modules/guild/views/UnityLandgrave.h"

#include "config/StaticRecords.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/guild/ContestLogic.h"
#include "modules/guild/views/UnityView.h"

namespace modules::guild {

namespace {

constexpr Column landColumns[] = {{"地图", 0.19}, {"帮派", 0.23}, {"等级", 0.14}, {"生命", 0.16}, {"", 0.28}};
// Also the number of text labels in a row, as the columns before this one hold text.
constexpr size_t buttonColumn = 4;

// The headings bring their own line break, and the last line before a heading has to end in one
// too.
std::string rules() {
    const auto heading = [](std::string_view text) { return inColour(orange, text) + "<br>"; };
    return heading("争夺祭坛阶段") +
           "1、击破祭坛后，祭坛归击破者的帮派所有，并回满生命。<br>2、争夺时间内，祭坛可被反复抢夺。<br>"
           "3、时间结束后祭坛不可再被攻击，归最后夺得它的帮派。<br>" +
           heading("守护祭坛阶段") +
           "1、怪物会出现在祭坛周围并攻击祭坛，不击退它们祭坛就会被毁。<br>"
           "2、被怪物击破的祭坛在活动结束后变为无主。<br>" +
           heading("活动奖励") +
           "1、击破祭坛、击杀怪物都有丰厚奖励。<br>"
           "2、领地战结束时占有祭坛的帮派获得活动奖励，祭坛越多奖励越多。<br>"
           "3、拥有领地的帮派获得领地加成。<br>4、独占全部领地的帮派，帮主获得称号“岚渊霸主”。";
}

class UnityLandGraveCell final : public ListCell {
public:
    explicit UnityLandGraveCell(Columns columns)
        : ListCell(columns.width(), Layout("contests", "land").number("rowHeight"), "SubBg8"),
          columns_(std::move(columns)) {}

    void construct() override {
        ListCell::construct();
        Area lower = area();
        // The upper part takes the table's cells, the rest the description: a row 90 high is split
        // into 55 and 35.
        const Area upper = lower.cutTop(std::floor(lower.height * 0.62));
        for (size_t column = 0; column < buttonColumn; ++column) {
            labels_.push_back(add<UiLabel>(" ", colours::white, Section::textSize()));
            const Area cell = columns_.cell(column, upper.height);
            // Centred in the whole cell but kept 2 clear of its sides, so that long names don't
            // touch their neighbours.
            place(labels_.back()).centre(cell).within(cell.inset(2, 0));
        }
        addDivider(*this, upper);
        const auto fly = add<YellowButton>("前往祭坛", Section::textSize());
        description_ = add<UiLabel>(" ", orange, Layout("contests").fontSize("noteSize"));
        place(fly).centre(columns_.cell(buttonColumn, upper.height));
        place(description_).left(lower, gap()).centreY(lower).within(lower);
        fly->onClick(this, [this] {
            // Looks at land_ when tapped, so it flies to the land shown then, and does nothing
            // while there is none.
            if (land_) flyToAltar(*land_);
        });
    }

private:
    void show(uint32_t index) override {
        // The store's list may have become shorter than the index; land_ is then null.
        land_ = index < unityStore().lands.size() ? unityStore().lands[index] : nullptr;
        if (!land_) return;
        labels_[0]->setText(land_->getMapName());
        // "#*#" stands in the name's place when no guild holds the land.
        labels_[1]->setText(land_->unityName == "#*#" ? "无" : land_->unityName);
        labels_[2]->setText(std::to_string(land_->unityLevel));
        labels_[3]->setText(std::to_string(land_->landLife) + "%");
        description_->setText(land_->getStaticVo() ? land_->getStaticVo()->des : "");
    }

    Columns columns_;
    // Shares ownership, so the land stays valid for the button even if the store replaces its
    // list.
    Ref<net::UnityLandVo> land_;
    std::vector<Ref<UiLabel>> labels_;
    Ref<UiLabel> description_;
};

} // namespace

void UnityLandgrave::construct() {
    LivePage::construct();
    Area rest = area().inset(gap());
    const auto overview = add<Section>(rest.cutLeft(std::floor(rest.width * 0.64), gap()), "领地一览");
    Area table = overview->body();
    const Columns columns(landColumns, table.width);
    // Header and rows are built from the same columns, which keeps captions and values in line.
    overview->add<ListHeader>(table.cutTop(ListHeader::usualHeight(), 2), columns);
    list_ = addPlainList(*overview, table, cells<UnityLandGraveCell>(columns));
    list_->setName("lands");

    const auto own = add<Section>(rest.cutBottom(2 * ListHeader::usualHeight(), gap()), "本帮领地");
    count_ = own->add<MarkupLabel>(" ", colours::white, Section::textSize());
    place(count_).centre(own->body());
    const auto notes = add<Section>(rest, "领地规则");
    Area text = notes->body();
    // Made before the rules, because its height has to be cut from the text area before they are
    // laid out in the remainder.
    opening_ = notes->add<MarkupLabel>(" ", colours::white, Section::textSize());
    place(opening_).centre(text.cutBottom(opening_->height(), gap()));
    addSectionText(*notes, text, rules());

    // Tied to the stage rather than to construct(), so that coming back to the page asks for the
    // lands again.
    on(events::ADDED_TO_STAGE, this, [](Event&) { UnityNetLogic::requestUnityLandData(); });
    follow(ContestLinks::updateLands);
}

void UnityLandgrave::refresh() {
    // The rows get indexes, not lands, so show() finds the current entry in the store.
    list_->setData(positions(unityStore().lands.size()));
    count_->setHtmlText(captioned("数量:", std::to_string(unityStore().getMyLandNum()), colours::green));
    opening_->setHtmlText(
        captioned("开启时间:", activity::ActivityLogic::getActivityUnityTime(), colours::green));
}

} // namespace modules::guild
