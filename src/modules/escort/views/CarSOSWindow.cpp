/*
 * Shows the calls for help held in the guild store's helps as rows with a countdown and two
 * buttons. The store is the shared state: a row keeps only a member id and looks the request up
 * again whenever it needs it, so an entry may vanish while its row is still on screen. On
 * updateTime the rows renew their countdown, while the window drops the expired requests and
 * rebuilds the list if the number has changed. A teleport only notes the member in answered_, and
 * the window takes those members out of the store when it closes.
 */
#include "modules/escort/views/CarSOSWindow.h"

#include "config/events/UnityEventLists.h"
#include "modules/escort/UnityCarLogic.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/scene/ShieldOperateManager.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/LinkManagers.h"
#include "widgets/Portraits.h"
#include "widgets/Sections.h"

namespace modules::escort {

using config::UnityEventLists;
using guild::unityStore;

namespace {

// Both stamps are taken modulo 2^32, so the difference stays right when the clock passes that
// limit: a start at 4294967291 and a clock at 5 give 10 ms.
int32_t secondsLeft(const net::UnityHelpVo& request) {
    return UnityCarLogic::helpSecondsLeft(uint32_t(platform::clock().now()) - request.startTime);
}

class CarSOSItem final : public ListCell {
public:
    // The vector belongs to the window; the row keeps a bare pointer to it, so the window must
    // outlive its rows.
    CarSOSItem(double width, std::vector<int32_t>* answered)
        : ListCell(width, Layout("contests", "carSOS").number("itemHeight"), "SubBg9"), answered_(answered) {}

    void construct() override {
        ListCell::construct();
        const double gap = Section::gap();
        Area inside = area().inset(gap);
        face_ = add<BaseIcon>();
        face_->setSize(inside.height, inside.height);
        name_ = add<UiLabel>(" ", colours::title, fontSize());
        level_ = add<UiLabel>(" ", colours::white, Section::textSize());
        const auto ignore = add<RedButton>(" 忽 略 ", fontSize());
        const auto teleport = add<YellowButton>(" 传 送 ", fontSize());
        seconds_ = add<UiLabel>("20", colours::green, fontSize());

        face_->moveTo(inside.x, inside.y);
        placeRow({teleport, ignore}, gap).right(inside).centreY(inside);
        place(seconds_).leftOf(teleport, 10).centreY(inside);
        inside.cutLeft(inside.height, gap);
        // The name and level get what lies between the portrait and the countdown, so seconds_ has
        // to be placed before its x is read here.
        inside.cutRight(inside.right() - seconds_->x(), gap);
        placeColumn({name_, level_}, 2).left(inside).centreY(inside).within(inside);

        ignore->onClick(this, [this] {
            unityStore().helps.remove(member_);
            net::raise(UnityEventLists::CHECK_UNITY_HELP);
        });
        teleport->onClick(this, [this] {
            // The request may have expired since the row was drawn; then the click does nothing.
            const auto* const request = unityStore().helps.get(member_);
            if (!request || !scene::ShieldOperateManager::allows(scene::ShieldType::CAR)) return;
            guild::UnityNetLogic::helpOtherCar(int32_t(request->carId));
            // The entry is noted, not removed, so the row stays in the list until the window
            // closes or the time runs out.
            answered_->push_back(member_);
        });
        TimeUpdateLinkManager::updateTime.on(this, &CarSOSItem::timeUpdate);
    }

private:
    void show(uint32_t id) override {
        member_ = int32_t(id);
        const auto* const request = unityStore().helps.get(member_);
        if (!request) return;
        face_->setIcon(portraitUrl(request->nLookface));
        name_->setText(request->strArray[0]);
        level_->setText("Lv：" + std::to_string(request->nLev));
        // Sets the countdown at once; otherwise the label would show its former text until the
        // next updateTime.
        timeUpdate();
    }

    void timeUpdate() {
        // A request already below 0 reads as 0 until keepCurrent() removes it.
        if (const auto* const request = unityStore().helps.get(member_))
            seconds_->setText(std::to_string(std::max(secondsLeft(*request), 0)));
    }

    std::vector<int32_t>* answered_;
    int32_t member_ = 0;
    Ref<BaseIcon> face_;
    Ref<UiLabel> name_, level_, seconds_;
};

} // namespace

void CarSOSWindow::construct() {
    PopUp::construct();
    Area rest = area().inset(Section::gap());
    const Area band = rest.cutTop(Section::buttonRow(), Section::gap());
    const char* const plea = GameConfig::isUnlimited ? "有帮派兄弟的镖车被人打劫了，速速前往求援！"
                                                     : "有帮派兄弟运镖求援，速速前往救援！";
    place(add<UiLabel>(plea, colours::yellow, Section::textSize())).centre(band);
    addDivider(*this, band);
    place(add<Background>("SubBg29")).fillX(rest).below(band);
    list_ = addPlainList(*this, rest, cells<CarSOSItem>(rest.width, &answered_), uint32_t(Section::gap()));
    TimeUpdateLinkManager::updateTime.on(this, &CarSOSWindow::refreshTime);
    on(events::CLOSE, this, [this](Event&) {
        for (const int32_t member : answered_) unityStore().helps.remove(member);
    });
}

void CarSOSWindow::refresh() {
    const std::vector<int32_t> members(unityStore().helps.ids().begin(), unityStore().helps.ids().end());
    list_->setData(members);
    if (members.empty()) net::raise(UnityEventLists::CLOSE_UNITYCAR_SOS_WINDOW);
}

bool CarSOSWindow::keepCurrent() {
    auto& helps = unityStore().helps;
    // The ids are copied because remove() changes the collection that is being walked.
    const std::vector<int32_t> members(helps.ids().begin(), helps.ids().end());
    for (const int32_t member : members)
        if (secondsLeft(*helps.get(member)) < 0) helps.remove(member);
    return helps.size() > 0;
}

void CarSOSWindow::refreshTime() {
    keepCurrent();
    // An ordinary tick leaves the counts equal, so the rows are not rebuilt and only their
    // countdown changes.
    if (unityStore().helps.ids().size() != list_->data().size()) refresh();
}

} // namespace modules::escort
