// The rankings tab: six tables, each with the hero's own line below it.

#include "modules/social/RankLogic.h"
#include "modules/social/RankTurnPages.h"
#include "modules/social/views/Pages.h"
#include "stores/BagCustomItems.h"
#include "stores/MountCustomRoles.h"
#include "stores/PetCustomRoles.h"
#include "stores/RankItems.h"
#include "widgets/Sections.h"
#include "widgets/TreeStructManager.h"

namespace modules::social {

using config::RankVo;
using std::to_string;
using stores::RankItems;

namespace {

// The numbers are shares of the list's width: at a width of 400 the name column of LEVEL, 0.3,
// takes 120. The order must match the texts that RankItem::show() sets for the same kind. Kinds
// without a case of their own get the guild columns.
std::vector<Column> columnsOf(int32_t kind) {
    switch (kind) {
    case RankItems::LEVEL:
        return {{"排名", 0.15}, {"名字", 0.3}, {"等级", 0.2}, {"经验", 0.3}};
    case RankItems::SCORE:
        return {{"排名", 0.2}, {"名字", 0.4}, {"战斗力", 0.4}};
    case RankItems::PET:
        return {{"排名", 0.15}, {"主梦灵", 0.3}, {"战斗力", 0.2}, {"主人", 0.3}};
    case RankItems::MOUNT:
        return {{"排名", 0.15}, {"坐骑名字", 0.3}, {"战斗力", 0.2}, {"主人", 0.3}};
    case RankItems::EQUIP:
        return {{"排名", 0.2}, {"主人", 0.4}, {"装备总评分", 0.4}};
    default:
        return {{"排名", 0.12}, {"帮派名", 0.26}, {"帮主名", 0.26}, {"帮派等级", 0.18}, {"帮派战力", 0.18}};
    }
}

// The hero's own line, as markup for each of its parts.
std::vector<std::string> ownLine(int32_t kind, const config::PlayerVo& hero) {
    const auto& store = RankItems::getInstance();
    const bool open = RankLogic::ifOpenRank();
    // A number is printed only when the rankings are open and it is not negative; otherwise the
    // part reads 无. Zero is a real value and is printed, so callers pass -1 for "nothing to show".
    const auto value = [open](const char* caption, int64_t number) {
        return captioned(caption, open && number >= 0 ? to_string(number) : "无");
    };
    // While the rankings are closed the store's rank is not used, whatever it holds.
    const std::string rank = open ? store.getMyRank(kind) : "未上榜";
    const std::string myRank = captioned("我的排名:", rank);
    const auto& mount = CustomPools::mountCustomRols().curMount;
    switch (kind) {
    case RankItems::LEVEL:
        return {myRank, value("等级:", hero.level), value("经验:", int64_t(hero.exp))};
    case RankItems::SCORE:
        return {myRank, value("战斗力:", hero.score)};
    case RankItems::PET:
        return {myRank, value("梦灵战斗力:", CustomPools::petCustomRoles().getMaxScore())};
    case RankItems::MOUNT:
        // Without a current mount, -1 makes value() print 无.
        return {myRank, value("坐骑战斗力:", mount ? mount->dwScore : -1)};
    case RankItems::EQUIP:
        return {myRank, value("装备总评分:", CustomPools::roleCustomsItmes().getTotalScore())};
    default:
        // A hero outside a guild, with unityId 0, gets 无 instead of a rank. Level and power come
        // from the ranking store here, not from the hero.
        return {captioned("我的帮派排名:", hero.unityId > 0 ? rank : "无"), value("等级:", store.unityLevel),
                value("战斗力:", store.unityAttack)};
    }
}

// Its id is its place in the ranking.
class RankItem final : public ColumnRow {
public:
    RankItem(Columns columns, double height, int32_t kind)
        : ColumnRow(std::move(columns), height, "SubBg27", "SubBg28"), kind_(kind) {}

    void construct() override {
        ColumnRow::construct();
        medal_ = make<Picture>();
        addChildAt(medal_, 1); // between the background and the texts
    }

    void doubleClicked() override {
        constexpr int32_t petLook = 2, mountLook = 3;
        const RankVo* const row = entry();
        // Nothing opens for a row whose record is missing, nor for a guild, which is not a player.
        if (!row || kind_ == RankItems::UNITY) return;
        const bool ofEquipment = kind_ == RankItems::EQUIP;
        const auto equipmentOwner = int32_t(row->exData2);
        const bool own = (ofEquipment ? equipmentOwner : row->id) == stores::heroId();
        if (kind_ == RankItems::PET || kind_ == RankItems::MOUNT) {
            const bool pet = kind_ == RankItems::PET;
            const int32_t animalId = row->prop2;
            // The hero's own entry leads to the hero's own page; only other players' entries raise
            // the details event.
            if (own) return TreeStructManager::gotoElement(pet ? "PetPropertyPage" : "HostBuild");
            return net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, row->id, pet ? petLook : mountLook, animalId);
        }
        if (own) return TreeStructManager::gotoElement("RoleBasePage");
        net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS,
                   ofEquipment ? row->level : row->id); // `level` is the owner there
    }

private:
    // Looked up anew on each call from the row's place, so the row keeps no pointer into a store
    // that may be refilled. The result can be null.
    const RankVo* entry() const { return RankItems::getInstance().getDataByRank(kind_, int32_t(data())); }

    void show(uint32_t rank) override {
        // The medal is set before the record is checked, so a row reused for place 4 loses the
        // medal it had at place 1 even if its record is missing.
        showMedal(rank);
        const RankVo* const row = entry();
        if (!row) return setTexts({});
        // Experience is read as unsigned: a prop2 of -1 prints as 4294967295, so values beyond the
        // signed range do not show a minus sign. Power is in prop2 for SCORE and in prop1 for the
        // other kinds that show it.
        const std::string first = to_string(rank), experience = to_string(uint32_t(row->prop2)),
                          power = to_string(kind_ == RankItems::SCORE ? row->prop2 : row->prop1);
        switch (kind_) {
        case RankItems::LEVEL:
            return setTexts({first, row->playerName, to_string(row->level), experience});
        case RankItems::SCORE:
        case RankItems::EQUIP:
            return setTexts({first, row->playerName, power});
        case RankItems::UNITY:
            return setTexts({first, row->propName, row->playerName, to_string(row->level), power});
        // Pets and mounts share this order: the creature's name, its power, then its owner.
        default:
            return setTexts({first, row->propName, power, row->playerName});
        }
    }

    void showMedal(uint32_t rank) {
        constexpr uint32_t medals = 3;
        medal_->setVisible(rank <= medals);
        if (rank > medals) return;
        medal_->setBitmap(skin("RankMedal" + to_string(rank)));
        // A square two units less than the row's height, centred in the rank column: a row 30 high
        // gets a medal of 28 by 28.
        place(medal_).fill(cell(0).centred(getHeight() - 2, getHeight() - 2));
    }

    int32_t kind_;
    Ref<Picture> medal_;
};

// One ranking of a fixed kind. construct() only lays out the page and connects the signals; rows
// are first filled when the page reaches the stage.
class RankView final : public UiPage {
public:
    RankView(const Area& area, int32_t kind) : UiPage(area), kind_(kind) {}

    void construct() override {
        UiPage::construct();
        Area rest = area();
        foot_ = addFoot(*this, rest, smallFont());
        counter_ = add<UiLabel>("1/0", colours::title, fontSize(14));
        counter_->setName("rankPage");
        counter_->setVisible(RankLogic::ifOpenRank());
        place(counter_).centre(rest.cutBottom(counter_->height() - gap() / 2, gap() / 2));
        // The header and the rows are given the same columns, so they line up.
        const Columns columns(columnsOf(kind_), rest.width);
        add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), gap() / 2), columns);
        addList(rest, columns);
        // The list is built even while the rankings are closed, and the prompt is added after it.
        // The level in the prompt is fixed text, while ifOpenRank() decides, so the two must be
        // kept in step.
        if (!RankLogic::ifOpenRank()) addPrompt(*this, rest, "排行榜35级开启");

        SocialLinkManage::updateRankInfo.on(this, [this](int32_t kind) {
            // The signal is shared by all the rankings; only the table of the announced kind
            // redraws.
            if (kind == kind_) showRows();
        });
        // Runs on each arrival on stage, not once. The rows are drawn at once from what the store
        // holds, and again when updateRankInfo reports this kind.
        on(events::ADDED_TO_STAGE, this, [this](Event&) {
            RankLogic::openDataHandler(kind_);
            showRows();
        });
    }

private:
    void addList(const Area& where, const Columns& columns) {
        constexpr double rowGap = 2;
        GridOptions options = PagedGrid::LIST;
        options.maxRows = RankLogic::ROWS;
        // Rounding down before taking off the gap keeps all rows and gaps within the area. With 10
        // rows in a height of 305, each row is 28 high, and 10 times 28 plus 2 is 300.
        const double rowHeight = std::floor(where.height / RankLogic::ROWS) - rowGap;
        list_ = add<RankTurnPages>(where, cells<RankItem>(columns, rowHeight, kind_), options);
        list_->kind = kind_;
        list_->setName("ranking");
        list_->setSelectable(true);
        list_->setIsCanDoubleClick(true);
        list_->turnComplete = {this, &RankView::showCounter};
    }

    void showRows() {
        // The grid gets places counted from 1, not records: three entries give 1, 2 and 3, and
        // each row fetches its own record in entry().
        list_->setData(positions(size_t(RankItems::getInstance().getNumToType(kind_)), 1));
        showCounter();
        showRoot();
    }

    void showCounter() { counter_->setText(outOf(list_->shownPage(), RankLogic::pageCount(kind_))); }

    void showRoot() {
        // Without a hero the line at the foot stays as it was.
        if (!stores::hero()) return;
        const std::vector<std::string> parts = ownLine(kind_, *stores::hero());
        // Labels are created on the first call and reused later, since the number of parts depends
        // only on the kind.
        while (ownLabels_.size() < parts.size())
            ownLabels_.push_back(add<MarkupLabel>("", colours::white, smallFont()));
        for (size_t i = 0; i < parts.size(); ++i) ownLabels_[i]->setHtmlText(parts[i]);
        // Spread after the texts are set, because their widths may have changed.
        spread(ownLabels_, foot_.inset(4 * gap(), 0));
    }

    int32_t kind_;
    Area foot_;
    Ref<RankTurnPages> list_;
    Ref<UiLabel> counter_;
    std::vector<Ref<MarkupLabel>> ownLabels_;
};

Tab rankTab(int32_t kind, std::string name, std::string normal, std::string down) {
    return pictureTab(tab<RankView>("", kind), std::move(name), std::move(normal), std::move(down));
}

} // namespace

Ref<UiPage> makeRankPage(const Area& area) {
    const auto page = make<UiPage>(area);
    // The tabs differ in their kind and pictures. A new ranking also needs its cases in
    // columnsOf(), ownLine() and RankItem::show(); otherwise the first two treat it as a guild and
    // the last lays it out like a pet.
    addSideTabs(*page, {rankTab(RankItems::LEVEL, "levelRank", "LevelNormal", "LevelDown"),
                        rankTab(RankItems::SCORE, "powerRank", "PowerNormal", "PowerDown"),
                        rankTab(RankItems::PET, "petRank", "PetNormal", "PetDown"),
                        rankTab(RankItems::MOUNT, "mountRank", "MountNormal", "MountDown"),
                        rankTab(RankItems::EQUIP, "equipRank", "BagTabNormal1", "BagTabDown1"),
                        // The two pictures of this tab have each other's names.
                        rankTab(RankItems::UNITY, "guildRank", "UnityDown", "UnityNormal")});
    return page;
}

} // namespace modules::social
