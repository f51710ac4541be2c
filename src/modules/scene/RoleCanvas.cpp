#include "modules/scene/RoleCanvas.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/UiEvent.h"
#include "modules/scene/roles/GroundItems.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/Monster.h"
#include "modules/scene/roles/Transporter.h"
#include "net/MessageTable.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"

namespace modules::scene {

using config::Pools;
using engine::GameObject;
using platform::DisplayObject;
using stores::CustomPools;

RoleCanvas* RoleCanvas::current() {
    return dynamic_cast<RoleCanvas*>(Pools::roleCanvas);
}

void RoleCanvas::advanceTime(double) {
    if (numChildren() > 0 && rate_.hasArrival()) sortByDepth();
}

void RoleCanvas::sortByDepth() {
    const auto* const hero = getObject<Player>(Pools::roles ? Pools::roles->heroid : 0);
    const bool heroRides = hero && hero->mount().state == MountConfig::RIDERING;
    const auto isLifted = [&](const DisplayObject* child) {
        if (const auto* player = dynamic_cast<const Player*>(child)) return player->isMounted();
        if (const auto* monster = dynamic_cast<const Monster*>(child)) return heroRides && monster->isBig();
        return dynamic_cast<const Transporter*>(child) != nullptr;
    };
    struct Place {
        bool lifted;
        double y;
        Ref<DisplayObject> child;
    };
    std::vector<Place> places;
    places.reserve(children().size());
    for (const auto& child : children()) places.push_back({isLifted(child.get()), child->y(), child});
    const auto behind = [](const Place& a, const Place& b) {
        return std::pair(a.lifted, a.y) < std::pair(b.lifted, b.y);
    };
    if (std::ranges::is_sorted(places, behind)) return;
    std::ranges::stable_sort(places, behind);
    std::vector<Ref<DisplayObject>> order;
    order.reserve(places.size());
    for (Place& place : places) order.push_back(std::move(place.child));
    reorder(std::move(order));
}

void RoleCanvas::setSelectRole(GameObject* object) {
    if (dynamic_cast<MapPickItem*>(object) || object == curObject_) return;
    const Ref<GameObject> before = std::exchange(curObject_, Ref<GameObject>(object));
    if (before && !before->disposed()) before->selected(false);
    const int32_t id = object ? object->id() : 0;
    if (Pools::roles) Pools::roles->selectedID = id;
    if (object) object->selected(true);
    net::raise(config::UiEvent::ROLE_SELECTED, id);
}

bool RoleCanvas::isSelectedObj(int32_t id) const {
    return curObject_ && curObject_->id() == id;
}

void RoleCanvas::selectNearMonster() {
    const auto monsters = CustomPools::customRoles().search({config::RoleTypesConfig::MOUNST});
    if (!monsters.empty()) setSelectRole(getObject<GameObject>(monsters.front()));
}

void RoleCanvas::removeChildByID(int32_t id) {
    if (auto* object = getObject<DisplayObject>(id)) removeChild(object);
}

} // namespace modules::scene
