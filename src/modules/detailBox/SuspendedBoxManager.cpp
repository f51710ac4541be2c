// Shows the detail box that a view asks for (widgets/SuspendeBoxVo.h), one at a time, and removes it again.
#include "config/Layers.h"
#include "framework/Application.h"
#include "modules/bag/RoleBoxes.h"
#include "modules/detailBox/views/ItemSusBox.h"
#include "modules/detailBox/views/MiniMenuWindow.h"
#include "modules/detailBox/views/RankActivityBox.h"
#include "modules/equip/JewelryCastBox.h"
#include "modules/mainUi/ActivityZone.h"
#include "stores/ActivityData.h"
#include "stores/ItemHelpers.h"
#include "widgets/View.h"

namespace modules::detailBox {

namespace {

template <class Box>
Ref<widgets::SuspendedBox> makeBox(Ref<SuspendeBoxVo> request) {
    return make<Box>(std::move(request));
}

// The request types that have a box of their own. All others describe an item or a skill.
constexpr struct BoxKind {
    uint32_t type;
    Ref<widgets::SuspendedBox> (*make)(Ref<SuspendeBoxVo>);
} boxKinds[] = {
    {SuspendeBoxType::ACTIVITY, makeBox<mainUi::ActivityZone>},
    {SuspendeBoxType::RANKACTIVITY_BOX, makeBox<RankActivityBox>},
    {SuspendeBoxType::JEWELRY_CAST, equip::makeJewelryCastBox},
    {SuspendeBoxType::SHOW_MENU, makeBox<MiniMenuWindow>},
    {SuspendeBoxType::ROLE_ADNVANE, bag::makeRoleAdvanceBox},
    {SuspendeBoxType::JEWELRYADDATT_BOX, bag::makeJewelryAddAttBox},
    {SuspendeBoxType::OTHERJEWELRYADDATT_BOX, bag::makeJewelryAddAttBox},
};

// Null if the request names nothing to describe.
Ref<widgets::SuspendedBox> getSuspendedBox(const Ref<SuspendeBoxVo>& request) {
    for (const BoxKind& kind : boxKinds)
        if (kind.type == request->type) return kind.make(request);
    const auto& item = request->itemVo;
    if (item && stores::ItemSortUtil::isEquip(item->type)) return make<EquipSusBox>(request);
    if (item && request->type != SuspendeBoxType::SKILL) return make<ItemSusBox>(request);
    if (request->skillVo) return make<SkillSusBox>(request);
    return nullptr;
}

class SuspendedBoxManager final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::SUSPENDED_BOX_SHOW, &SuspendedBoxManager::show),
                handles(UiEvent::SUSPENDED_BOX_HIDE, &SuspendedBoxManager::hide),
                handles(UiEvent::CLOSE_ALL_WINDOW, &SuspendedBoxManager::hide)};
    }

    void show(Ref<SuspendeBoxVo> request) {
        const bool wanted = request && isWanted(*request);
        hide();
        Container* const layer = config::Layers::get(config::Layers::TOOL_TIP);
        const auto box = wanted && layer ? getSuspendedBox(request) : nullptr;
        if (!box) return;
        box->setName("detailBox");
        layer->addChild(box);
        box->layoutContent();
        box_ = box.get();
    }

    void hide() {
        if (const auto box = std::exchange(box_, {}).lock()) box->close();
    }

    // The activity zone toggles. Every other box needs a widget to stand beside, which may have gone from
    // view while the server was asked for the details.
    static bool isWanted(const SuspendeBoxVo& request) {
        if (request.type == SuspendeBoxType::ACTIVITY)
            return !stores::ActivityData::getInstance().isShowExpand;
        const auto widget = request.display.lock();
        return widget && !widget->shownArea().empty();
    }

    Weak<widgets::SuspendedBox> box_; // the layer owns it, and it may close itself
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<SuspendedBoxManager>());
}

} // namespace modules::detailBox
