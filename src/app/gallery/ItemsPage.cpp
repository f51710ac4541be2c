// The gallery's pages of item icons and of detail boxes.
#include "app/Gallery.h"
#include "config/StaticLookups.h"
#include "stores/RankItems.h"
#include "widgets/InsertItem.h"
#include "widgets/ItemIcon.h"
#include "widgets/PrizeItems.h"
#include "widgets/View.h"

namespace app {

using namespace modules;
using config::ItemConfig;
using config::ItemVo;

namespace {

// unknownType is used for the "no row" examples on both pages, so it must stay a type that the
// item table lacks.
constexpr int32_t sword = 144205, ring = 214205, ruby = 400103, pearl = 674201, peach = 600001,
                  unknownType = 1;

// The box type is stored on the icon, not on the item, so the same kind of item can be shown with
// different boxes. ItemsPage uses the default, while BoxesPage mostly names its own.
Ref<ItemIcon> iconOf(Ref<ItemVo> item, uint32_t boxType = SuspendeBoxType::STORE_ITEM) {
    const auto icon = make<ItemIcon>();
    icon->showGoods(std::move(item));
    icon->itemPosType = boxType;
    return icon;
}

// A bound sword with everything that its box can show.
Ref<ItemVo> ownedSword() {
    const auto item = itemOfType(sword, 1);
    item->ownerid = item->isBind = 1;
    item->level = 12;
    item->score = 386;
    item->baseAttType = 1;
    item->baseAttValue = 2160;
    item->equipEffect1 = 103;
    item->equipEffect2 = 202;
    // Two stones, then an open and a closed socket, so one box shows each of these cases.
    item->stones = {ruby, 410302, ItemConfig::OPEN_STONE, ItemConfig::CLOSE_STONE};
    item->lifeTime = 1'900'000'000;
    return item;
}

Ref<ItemVo> strengthenedRing() {
    const auto item = itemOfType(ring, 1);
    item->baseAttType = 1;
    item->baseAttValue = 468;
    item->dwJewelryStrengthCount = 1005;
    // Written in binary because the pattern counts: of the five lowest bits all but the second are
    // set, so the box has a gap to show.
    item->dwJewelryStrengthInfo = 0b11101;
    return item;
}

// Shows item icons in rows parted by newRow(): qualities and missing data first, then kinds of
// goods, then the widgets that are built from icons.
struct ItemsPage final : Sheet {
    void fill() override {
        // The caption is computed from the type, so it follows itemQuality() when a type in this
        // list is exchanged.
        for (const int32_t type : {141001, 144202, 124203, 134204, 174205, 144216})
            put("quality " + std::to_string(itemQuality(type)), iconOf(itemOfType(type)));
        // An icon that has been given no goods at all, unlike the next one, which has an item
        // without a row.
        put("empty", make<ItemIcon>());
        put("no row", iconOf(itemOfType(unknownType, 3)));
        newRow();
        put("bound, +12", iconOf(ownedSword()));
        put("stack", iconOf(itemOfType(504201, 99)));
        put("gem", iconOf(itemOfType(ruby, 20)));
        put("pearl", iconOf(itemOfType(pearl)));
        put("money", iconOf(itemOfType(ItemVo::ITEM_CASH_TYPE, 500)));
        put("experience", iconOf(itemOfType(ItemVo::ITEM_EXP_TYPE, 8000)));
        const auto disabled = iconOf(itemOfType(164204));
        disabled->setEnabled(false);
        put("disabled", disabled);
        newRow();
        const auto prizes = make<PrizeItems>();
        // Each entry is a type, a star and a count: "600001*5" is five of the item called peach
        // above.
        prizes->showData({"350004*2500000", "600001*5", "624202*12", "234205*1"});
        put("PrizeItems", prizes);
        // Two filled sockets and an open one without a stone.
        for (const int32_t socket : {ruby, pearl, ItemConfig::OPEN_STONE}) {
            const auto row = make<InsertItem>();
            row->showData(socket);
            put("InsertItem", row);
        }
    }
};

// One widget for each kind of box, around the edges of the page.
struct BoxesPage final : Sheet {
    void fill() override {
        // Narrower and lower than the stage, and all widgets are placed against this rectangle.
        const Area area(0, 0, Config::STAGEWIDTH - 60, Config::STAGEHEIGHT * 0.58);
        // The board must exist before the first named() or button(), since both add to it.
        board_ = make<UiPage>(area);
        const auto goods = make<config::NpcShopItemVo>();
        goods->type = 124204;
        goods->buyPrice = 30;
        // The currency is itself an item type: the sword costs 30 peaches.
        goods->moneyType = peach;
        const auto coins = itemOfType(ItemVo::ITEM_COINS_TYPE, 2'500'000);

        // Nine widgets form three rows of three at the edges and in the middle. That way boxes are
        // opened from each side and corner, where the room around their anchor differs.
        place(named("swordBox", iconOf(ownedSword(), SuspendeBoxType::BAG))).left(area).top(area);
        place(named("stackBox", iconOf(itemOfType(peach, 20), SuspendeBoxType::BAG))).centreX(area).top(area);
        place(named("ringBox", iconOf(strengthenedRing(), SuspendeBoxType::ROLE_EQUIP)))
            .right(area)
            .top(area);
        place(named("shopBox", iconOf(goods, SuspendeBoxType::NPC_SHOP))).left(area).bottom(area);
        place(named("mailBox", iconOf(coins, SuspendeBoxType::ITEM_MAIL))).centreX(area).bottom(area);
        place(named("noRowBox", iconOf(itemOfType(unknownType)))).right(area).bottom(area);
        place(button("技能", skillRequest)).left(area).centreY(area);
        place(button("菜单", menuRequest)).centre(area);
        place(button("排行", rankingRequest)).right(area).centreY(area);
        // Only the board is put on the sheet; the widgets are its children already.
        put("", board_, area.width, area.height);
    }

    // The name makes an icon findable among its neighbours. It is returned so that place() can
    // take it in the same expression, after it has been added to the board.
    Ref<ItemIcon> named(std::string name, Ref<ItemIcon> icon) {
        icon->setName(std::move(name));
        board_->addChild(icon);
        return icon;
    }

    // fill is a plain function that completes the request. A new request is made at each click, so
    // nothing is left over from an earlier one.
    Ref<UiButton> button(const std::string& label, void (*fill)(SuspendeBoxVo&)) {
        const auto button = board_->add<YellowButton>(label, fontSize());
        // The anchor is captured as a bare pointer: the button holds this handler, and a counted
        // reference in it would make the button keep itself alive.
        button->onClick(this, [anchor = button.get(), fill] {
            // BAG is only a start value; the three fill functions each replace it with their own
            // type.
            const auto request = make<SuspendeBoxVo>(SuspendeBoxType::BAG, anchor);
            fill(*request);
            showSuspendedBox(request);
        });
        return button;
    }

    static void skillRequest(SuspendeBoxVo& request) {
        request.type = SuspendeBoxType::SKILL;
        request.skillVo = make<config::SkillVo>();
        request.skillVo->id = 1003;
        request.skillVo->level = 4;
    }

    static void menuRequest(SuspendeBoxVo& request) {
        request.type = SuspendeBoxType::SHOW_MENU;
        request.title = "令狐少侠";
        // The callback has no owner and captures nothing, so it doesn't depend on the page. It
        // gets the label back because each entry is made with its label as the value too.
        const config::DetailVo::Call tell(nullptr, [](const Value& label) { hint(label.text()); });
        for (const std::string label : {"查看资料", "加为好友", "踢出帮派"}) {
            request.details.push_back(make<config::DetailVo>(label, label, tell));
            // Read after the push, so the entries are numbered 1, 2, 3 and not from 0.
            request.details.back()->btnType = int32_t(request.details.size());
        }
    }

    static void rankingRequest(SuspendeBoxVo& request) {
        const auto ranking = make<config::RankActivityVo>();
        ranking->id = 14201;
        ranking->names = {"令狐少侠", "东方白", "西门雪"};
        // The request carries only the id, so the record has to be in the shared store before the
        // box is shown.
        stores::RankActivityData::getInstance().add(ranking);
        request.type = SuspendeBoxType::RANKACTIVITY_BOX;
        request.id = uint32_t(ranking->id);
    }

    // Made anew by each fill() and used by named() and button().
    Ref<UiPage> board_;
};

const AddGalleryPage items("物品", [] { return make<ItemsPage>(); });
const AddGalleryPage boxes("详情", [] { return make<BoxesPage>(); });

} // namespace
} // namespace app
