/*
 * Shows a region's NPCs, monsters or gates as rows under the chosen tab. Both setData and a click
 * on another tab end in select, which lays out the tabs, turns the region into a vector of entries
 * and builds a new list from it. The rows and the list's change handler share that vector.
 * Choosing a row raises an event with the entry's cell, and the walk itself is started elsewhere.
 */
#include "modules/map/views/MapTabList.h"

#include "config/StaticRecords.h"
#include "config/events/MapEvent.h"
#include "modules/map/CurrentMapLogic.h"
#include "widgets/Portraits.h"

namespace modules::map {

namespace {

constexpr const char* tabLabels[] = {"功能NPC", "怪物信息", "传送点列表"};
// These follow the order of tabLabels, since a tab's index picks both its label and its entries.
enum { npcTab, monsterTab, gateTab };
constexpr double tabGap = 5;

struct Entry {
    std::string kind, name; // markup
    std::optional<int32_t> face;
    int32_t cellX, cellY;
};
using Entries = std::vector<Entry>;

std::string levelText(int32_t level) {
    return "Lv." + std::to_string(level);
}

Entries entriesOf(const config::ItemConfig::Region& region, size_t tab) {
    Entries entries;
    if (tab == npcTab)
        for (const auto& npc : region.npcs)
            entries.push_back({npc->role, npc->name, npc->lookface, npc->cellx, npc->celly});
    if (tab == monsterTab)
        for (const auto& monster : region.monsters)
            entries.push_back({monster->title, levelText(monster->level), monster->lookface, monster->cellx,
                               monster->celly});
    if (tab == gateTab)
        for (const auto& gate : region.transferPoints) {
            const auto levels = CurrentMapLogic::getLevelRange(gate.id);
            const std::string range = levelText(levels.min) + "-" + levelText(levels.max);
            // A gate has no face, so its row leaves out the icon and gives the text the whole
            // width.
            entries.push_back({CurrentMapLogic::getName(gate.id), range, {}, gate.cellx, gate.celly});
        }
    return entries;
}

// The measures of a row, which follow from its two lines of up to seven characters.
struct ItemMeasures {
    Layout layout{"map", "item"};
    double pad = layout.number("pad");
    double face = std::round(2.9 * layout.fontSize());
    // The five pads are the two ends of the row, the gap after the face and the two ends of the
    // text. With pad 4 and font size 20 the face is 58, the width 20 + 58 + 146 = 224 and the
    // height 66. The fields initialise in this order, so each must stand after those it uses.
    double width = std::round(5 * pad + face + 7.3 * layout.fontSize());
    double height = 2 * pad + face;
};

// Its id is the position of its entry, from 1.
class MapItem final : public ListCell {
public:
    MapItem(std::shared_ptr<const Entries> entries, const ItemMeasures& measures)
        : ListCell(measures.width, measures.height, "LinkButtonNormal", "SubBg8"),
          entries_(std::move(entries)),
          measures_(measures) {}

private:
    // Ids start at 1 and the vector at 0; an id outside the entries makes at() throw.
    const Entry& entry() const { return entries_->at(data() - 1); }

    // The list is made anew for other entries, so a cell shows only one.
    void show(uint32_t) override {
        const Layout& layout = measures_.layout;
        Area rest = area().inset(measures_.pad);
        // Each cut takes its strip out of rest, so the order of these steps decides what is left
        // for the text.
        if (entry().face) addFace(rest.cutLeft(measures_.face, measures_.pad), *entry().face);
        place(add<Background>("SubBg9")).fill(rest);
        rest = rest.inset(measures_.pad, 0);
        addLine(entry().kind, layout.colour("typeColor"), rest.cutTop(rest.height / 2));
        addLine(entry().name, layout.colour("nameColor"), rest);
    }

    void addFace(const Area& where, int32_t face) {
        const auto icon = add<BaseIcon>(2);
        icon->setSize(where.width, where.height);
        icon->setTouchable(false);
        icon->setTouchChildren(false);
        icon->setIcon(portraitUrl(face));
        icon->moveTo(where.x, where.y);
    }

    void addLine(const std::string& markup, uint32_t colour, const Area& where) {
        const auto label = add<MarkupLabel>(markup, colour, measures_.layout.fontSize());
        place(label).left(where).centreY(where).within(where);
    }

    std::shared_ptr<const Entries> entries_;
    ItemMeasures measures_;
};

} // namespace

double MapTabList::usualWidth() {
    // Needs no list to exist, so the window can reserve the column before it makes one.
    return ItemMeasures().width;
}

void MapTabList::construct() {
    UiPage::construct();
    place(add<Background>("SubBg3")).fill(area());
    for (const char* label : tabLabels) {
        const auto tab = add<SkinTabButton>(SkinTabButton::Skins{"SubBg7", "SubBg14", "SubBg14"}, label,
                                            fontSize(20), colours::title);
        tab->setIsAutoSize(false);
        tab->setSize(getWidth(), 2 * fontSize(20));
        // The index is read before push_back and is therefore this tab's own. A click on the open
        // tab is ignored, as select would throw away the list and its scroll position.
        tab->onClick(this, [this, index = tabs_.size()] {
            if (index != selected_) select(index);
        });
        tabs_.push_back(tab);
    }
}

void MapTabList::setData(config::ItemConfig::Region region) {
    region_ = std::move(region);
    // Keeps the open tab across maps. The tabs must exist by now, so construct has to come first.
    select(selected_);
}

void MapTabList::select(size_t tab) {
    selected_ = tab;
    Area rest = area();
    // Tabs up to the chosen one are stacked from the top and the later ones from the bottom, which
    // leaves rest between them for the list. With tab 1 chosen, 0 and 1 stand above it and 2
    // below.
    for (size_t i = 0; i <= tab; ++i) place(tabs_[i]).top(rest.cutTop(tabs_[i]->height(), tabGap));
    for (size_t i = tabs_.size() - 1; i > tab; --i)
        place(tabs_[i]).top(rest.cutBottom(tabs_[i]->height(), tabGap));
    for (size_t i = 0; i < tabs_.size(); ++i) tabs_[i]->setSelected(i == tab);
    // With the last tab open nothing was cut from the bottom, so the gap there is taken by hand.
    if (tab + 1 == tabs_.size()) rest.cutBottom(tabGap);

    const auto entries = std::make_shared<const Entries>(entriesOf(region_, tab));
    Ids ids;
    for (size_t id = 1; id <= entries->size(); ++id) ids->push_back(int32_t(id));
    drop(list_);
    list_ = add<ScrollList>(rest, cells<MapItem>(entries, ItemMeasures()));
    list_->setName("mapEntries");
    // Selecting a row sends the hero off, so opening a tab must not select one by itself.
    list_->isSelectFirst = false;
    list_->setData(ids);
    // The handler holds its own share of the entries. Here selectIndex counts from 0, unlike the
    // ids of the rows.
    list_->on(events::CHANGE, this, [this, entries](Event&) {
        const Entry& entry = entries->at(size_t(list_->selectIndex()));
        hint("开始寻路");
        net::raise(config::MapEvent::GO_TO_CLICK_ITEM, entry.cellX, entry.cellY);
    });
}

} // namespace modules::map
