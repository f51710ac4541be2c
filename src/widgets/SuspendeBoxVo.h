// The request for a detail box or an action menu, which any view can raise.
//
//     showSuspendedBox(make<SuspendeBoxVo>(SuspendeBoxType::STORE_ITEM, this, item));
#pragma once

#include "config/FeatureRecords.h"
#include "config/ItemRecords.h"
#include "config/SkillRecords.h"
#include "platform/display/DisplayObject.h"

namespace widgets {

// Where the player touched. The type selects the box, its cells and its buttons.
struct SuspendeBoxType {
    enum : uint32_t {
        BAG = 0,
        ROLE_EQUIP = 1, // worn by the hero
        CHAT = 2,       // a link in a chat pane, or the chat window's list of items to insert
        NPC_SHOP = 4,
        EQUIP_STRONG = 5, // the forge's bag lists
        EQUIP_QH = 6,
        EQUIP_JH = 7,
        EQUIP_XQ = 8,
        EQUIP_ZQ = 9,
        EQUIP_HC = 10, // the forge's first bag list
        EQUIP_DC = 11,
        EQUIP_JC = 12,
        PLAYERDETAIL = 13, // worn by another player
        ITEM_MAIL = 14,
        STORE_ITEM = 15, // goods and prizes that are shown for information
        ACTIVITY = 16,   // the main screen's award button
        SHOW_MENU = 17,  // a player's name
        UNITY_STOCK = 18,
        UNITY_STOCK_OPERA = 19, // picked in the guild depot for sharing out
        CHAT_ITEM = 21,         // a link in the chat window
        ROLE_ADNVANE = 22,      // the hero's advanced attributes
        UNITY_DEPOTPUTIN = 23,
        RANKACTIVITY_BOX = 24,
        EQUIP_CZ = 25, // a slot of the wash page or the recast page
        PEARL_LL = 26, // the first tab of a card's pearl pages
        PEARL_XQ = 27, // the tab that sets pearls into cards
        JEWELRY_CAST = 28,
        JEWELRY = 29,    // in a workshop slot, or greyed in a list
        JEWELRY_QH = 30, // the workshop's list: strengthening
        JEWELRY_CZ = 31, // recasting
        JEWELRY_FJ = 32, // resolving
        JEWELRYADDATT_BOX = 33,
        CONSIGN_ITEM = 34,
        OTHERJEWELRYADDATT_BOX = 35,
        SKILL = 100,
    };
};

// Made anew for each request. The box keeps it while it is shown.
struct SuspendeBoxVo : platform::Object {
    explicit SuspendeBoxVo(uint32_t type = SuspendeBoxType::BAG, platform::DisplayObject* display = nullptr,
                           platform::Ref<config::ItemVo> itemVo = nullptr)
        : type(type), itemVo(std::move(itemVo)), display(display) {}

    uint32_t type;
    platform::Ref<config::ItemVo> itemVo;
    platform::Ref<config::SkillVo> skillVo;
    // The box is placed beside this widget. The handle is weak, since a request may wait for the server.
    platform::Weak<platform::DisplayObject> display;
    std::vector<platform::Ref<config::DetailVo>> details; // the entries of an action menu
    std::string title;                                    // a menu's heading, or a jewelry bonus's picture
    bool isSell = true;                                   // an NPC shop has the goods in stock
    uint32_t id = 0; // the subject of a box without an item: a ranking, a bonus kind, the hero
};

// Shows the requested box in place of the one on the screen.
void showSuspendedBox(platform::Ref<SuspendeBoxVo> request);
void hideSuspendedBox();

} // namespace widgets
