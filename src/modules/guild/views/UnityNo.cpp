/*
 * Lists the guilds for a hero who has none and lets him apply to one, withdraw or found his own.
 * The rows take their data from UnityLogic by id and their rank from the order of
 * UnityPages::guilds. A click sends a request and locks the button, and the next drawing of the
 * row unlocks it. The founding panel is made on demand and kept in founding_.
 */
#include "modules/guild/views/UnityNo.h"

#include "modules/guild/views/CreateUnity.h"
#include "modules/guild/views/ServerGrid.h"

namespace modules::guild {

namespace {

// The last column has no title, and show() gives no text for it: the buttons stand at that end of
// the row.
constexpr Column guildColumns[] = {{"排名", 0.1}, {"名称", 0.25}, {"等级", 0.1}, {"帮主", 0.25},
                                   {"战力", 0.2}, {"人数", 0.1},  {"", 0.2}};
constexpr size_t rankColumn = 0, nameColumn = 1;

class UnityNoItem : public ColumnRow {
public:
    explicit UnityNoItem(const Columns& columns) : ColumnRow(columns, buttonRowHeight(), "SubBg9", {}) {}

    void construct() override {
        ColumnRow::construct();
        label(nameColumn).setTextColor(colours::title);
        // Both buttons have the same place at the right edge, and show() leaves only one of them
        // visible.
        apply_ = addButton<YellowButton>("申请加入", UnityNetLogic::requestJoin);
        cancel_ = addButton<RedButton>("取消申请", UnityNetLogic::cancelRequestJoin);
    }

private:
    template <class Button>
    Ref<UiButton> addButton(const char* text, void (*request)(int32_t)) {
        const auto button = add<Button>(text, fontSize());
        place(button).right(area(), gap()).centreY(area());
        // The id is read at the click and not captured, so a row that now shows another guild
        // sends that guild's id. The raw pointer gives the handler no ownership of the button.
        button->onClick(this, [this, request, pressed = button.get()] {
            pressed->setEnabled(false); // until the answer redraws the list
            request(int32_t(data()));
        });
        return button;
    }

    void show(uint32_t id) override {
        constexpr int64_t podium = 3;
        const net::UnityListItemVo* const guild = UnityLogic::getUnityInfo(int32_t(id));
        if (!guild) return setTexts({});
        const Ids& ranking = UnityPages::guilds.ids;
        // The rank is the place in the list, counted from 1. The guild at index 2 gets rank 3 and
        // is still orange, while the next one is white.
        const int64_t rank = std::ranges::find(*ranking, int32_t(id)) - ranking->begin() + 1;
        setTexts({std::to_string(rank), guild->unityName, std::to_string(guild->level), guild->leaderName,
                  std::to_string(guild->power), std::to_string(guild->num)});
        label(rankColumn).setTextColor(rank <= podium ? orange : colours::white);
        apply_->setVisible(guild->isRequest != 1);
        cancel_->setVisible(guild->isRequest == 1);
        // Undoes the lock set by a click. Without this the button would stay disabled after the
        // answer.
        apply_->setEnabled(true);
        cancel_->setEnabled(true);
    }

    Ref<UiButton> apply_, cancel_;
};

} // namespace

UnityNo::UnityNo(const Area& area) : UiPage(area) {}
// Defined here, where the type of founding_ is complete; the header only declares CreateUnity.
UnityNo::~UnityNo() = default;

void UnityNo::construct() {
    UiPage::construct();
    place(add<Background>("SubBg3")).fill(area());
    Area rest = area().inset(gap());
    const Columns columns(guildColumns, rest.width);
    const auto header = add<ListHeader>(rest.cutTop(buttonRowHeight(), gap()), columns);
    const auto create = add<BlueButton2>("创建帮派", fontSize());
    add<ServerGrid>(rest, UnityPages::guilds, cells<UnityNoItem>(columns))->setName("guildList");
    const auto empty = add<UiLabel>("当前还没有帮派,赶快成为第一个帮主吧!", colours::title, fontSize(22));

    place(create).right(header, gap()).centreY(header);
    place(empty).centre(rest);
    empty->setVisible(false);

    create->onClick(this, &UnityNo::found);
    // An unknown total is not equal to 0, so the invitation stays hidden until the list is known
    // to be empty.
    UnityPages::guilds.changed.on(this,
                                  [empty] { empty->setVisible(UnityPages::guilds.totalCount() == 0u); });
}

void UnityNo::found() {
    if (!stores::hero()) return; // the window stays open during a reconnection
    // The hint spells the level out, so it must be changed together with FOUNDING_LEVEL.
    if (stores::hero()->level < UnityLogic::FOUNDING_LEVEL) return hint("达到32级可以创建帮派");
    // This fills founding_, which is null before the first time, so it has to precede showCoins().
    Overlay::show(*this, founding_);
    founding_->showCoins();
}

} // namespace modules::guild
