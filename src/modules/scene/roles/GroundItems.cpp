/*
 * Draws things on the ground and writes their names from the static tables. A dropped item is
 * first placed at the point it fell from; construct() then locks its record and starts a short
 * tween to the record's own position, and the end of the tween lifts the lock. Money is told from
 * other items by its skin, and this decides both picture and text.
 */
#include "modules/scene/roles/GroundItems.h"

#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "modules/scene/roles/RoleParts.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/text/Markup.h"

namespace modules::scene {

using config::PickItemVo;
using config::Pools;
using platform::make;

Ref<platform::DisplayObject> CollectionItem::createImage(int skin, const std::string& type) {
    return make<CustomImageUnit>(skin, type);
}

std::string CollectionItem::showname() const {
    const config::BaseVo* const record = data();
    const auto* const info = record ? Pools::staticData().monsterInfo.find(record->type) : nullptr;
    return info ? platform::escapeMarkup(info->title) : "";
}

void MapPickItem::construct() {
    ImageObject::construct();
    removeChild(shadow());
    auto* const record = dynamic_cast<PickItemVo*>(data());
    if (!record) return;
    const platform::Point rest{double(record->posX), double(record->posY)};
    // Without a way to fly there is no tween, and so nothing that would take a lock off again; the
    // return has to come before setLock().
    if (from_ == rest) return;
    record->setLock();
    auto flight = make<platform::Tween>(this, 0.2, platform::Transitions::EASE_OUT_ELASTIC);
    flight->moveTo(rest.x, rest.y);
    // The record is asked for again when the flight ends, as it may no longer be the one that was
    // locked.
    flight->setOnComplete({this, [this] {
                               if (auto* const landed = dynamic_cast<PickItemVo*>(data()))
                                   landed->lock = false;
                           }});
    platform::juggler().add(flight);
}

Ref<platform::DisplayObject> MapPickItem::createImage(int skin, const std::string& type) {
    const bool money = skin == int(PickItemVo::MONEY);
    const auto* const item = money ? nullptr : config::ItemConfig::getItemStaticData(skin);
    // Money is its own picture number, while an item goes by its icon, or 0 when the table does
    // not know it.
    const auto image = make<engine::ImageUnit>(money ? skin : item ? item->icon : 0, type);
    if (!money) {
        image->setScaleX(0.5);
        image->setScaleY(0.5);
    }
    image->setX(-16);
    image->setY(-16);
    return image;
}

void MapPickItem::setPostion() {
    nameLabel_->setY(-32);
    // Not the record's position: starting from there would leave the tween nothing to cross.
    move(int(from_.x), int(from_.y));
}

std::string MapPickItem::showname() const {
    const auto* const record = dynamic_cast<PickItemVo*>(data());
    if (!record) return "";
    // For money the type field is printed as a plain number; for the rest it is the key into the
    // item table.
    if (record->skin() == int32_t(PickItemVo::MONEY)) return std::to_string(record->type);
    const auto* const item = config::ItemConfig::getItemStaticData(record->type);
    if (!item) return "";
    return platform::coloured(config::GameConfig::channelColor(int32_t(record->color)),
                              platform::escapeMarkup(item->name));
}

} // namespace modules::scene
