// The base of the pages that hold one piece of jewelry in one slot. They empty whenever they are shown.
#pragma once

#include "modules/equip/JewelryLogic.h"
#include "modules/equip/views/ForgePages.h"
#include "net/messages/ItemMessages.h"
#include "stores/Queries.h"
#include "widgets/Formats.h"

namespace modules::equip {

class JewelryPage : public ForgePage {
protected:
    JewelryPage(const Area& area, std::string_view title, const Shelf& shelf)
        : ForgePage(area, title, {shelf}), boxType_(shelf.boxType) {}

    // Adds the slot, and starts listening for the pieces and replies that are meant for this page.
    void addJewelSlot(const Area& area) {
        slot_ = addSlot(area);
        slot_->onClicked = [this] { slot_->showBox(SuspendeBoxType::JEWELRY, jewel()); };
        slot_->onDoubleClicked = [this] { putIn(0); };
        EquipLinkManager::addSuspendItem.on(this, [this](const Ref<ItemVo>& chosen, uint32_t page) {
            if (page == boxType_) putIn(chosen->id);
        });
        // A late reply leaves the piece that the player has put in meanwhile.
        const auto respond = [this](const net::BuildEquipReceiveVo& reply, uint32_t page) {
            if (page == boxType_ && (!jewel() || reply.eId == id_)) respondJewelry(reply.eId);
        };
        EquipLinkManager::respondJewelry.on(this, respond);
    }

    // An id that the hero does not have empties the page.
    void putIn(int32_t id) {
        id_ = id;
        slot_->setItemVo(jewel());
        redraw(jewel());
    }
    ItemVo* jewel() const { return stores::ownItem(id_); }
    static std::string attemptsText(const ItemVo& jewel) {
        return outOf(jewel.getJewelryCurLevel(), jewel.getJewelryTotalLevel());
    }

    virtual void redraw(const ItemVo* jewel) = 0; // null: the page is empty
    virtual void respondJewelry(int32_t itemId) = 0;

private:
    void shown() override { putIn(0); }
    void reread() override { putIn(id_); }

    uint32_t boxType_;
    Ref<EquipTarget> slot_;
};

} // namespace modules::equip
