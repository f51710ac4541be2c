/*
 * Shows the advanced attributes of one role in a scrolling list. construct draws the panel with
 * its title and asks for the attributes of the requested role; the list appears once fill receives
 * the reply. Each matching reply builds the whole list anew in place of the last.
 */
#include "modules/bag/RoleBoxes.h"
#include "modules/bag/RoleLogic.h"
#include "net/messages/SmallActionType.h"
#include "stores/BagLinks.h"
#include "widgets/Panels.h"
#include "widgets/View.h"

namespace modules::bag {

namespace {

class RoleAdvanceBox final : public widgets::SuspendedBox {
public:
    using SuspendedBox::SuspendedBox;

    void construct() override {
        SuspendedBox::construct();
        setPanel("SubBg31", boxWidth(), maxHeight());
        listArea_ = Area(0, 0, boxWidth(), maxHeight()).inset(margin);
        // What this cut leaves of listArea_ is the room that fill gives to the list.
        addTitleBar(*this, listArea_.cutTop(ListHeader::usualHeight(), rowGap), "主角高级属性");

        // Listening begins before the request goes out, so that its reply finds a listener.
        stores::RoleLinkManager::updateRoleAdvanceProp.on(this, &RoleAdvanceBox::fill);
        net::smallAction(net::PlayerSmallActionType::MSG_REQUEST_ROLE_ADVANCE_PROP, {request_->id});
    }

private:
    static constexpr double margin = 10, padding = 5, rowGap = 3;

    void fill(const net::PlayerSmallActionReceiveVo& reply) {
        const auto roleId = uint32_t(reply.params[0]);
        // A reply about another role leaves the list as it is.
        if (roleId != request_->id) return;
        const auto rows = make<UiPage>();
        double y = 0;
        for (const RoleLogic::Attribute& attribute : RoleLogic::advancedAttributes(reply)) {
            const auto stripe = rows->add<Background>("SubBg9");
            const auto text =
                rows->add<Paragraph>(listArea_.width - 2 * padding,
                                     attribute.title + "：" + platform::coloured("#00ff00", attribute.value),
                                     colours::white, fontSize(16));
            place(text).at(padding, y + padding);
            // The stripe is added before the text but sized after it, since the text sets the
            // height: a text 20 high gives a stripe of 30, and the next row starts 33 lower.
            place(stripe).fill(Area(text).inset(-padding));
            y += stripe->height() + rowGap;
        }
        drop(list_);
        list_ = add<UiVScroll>(rows, listArea_.width, listArea_.height);
        list_->setName("advancedList");
        list_->moveTo(listArea_.x, listArea_.y);
    }

    Area listArea_;
    Ref<UiVScroll> list_;
};

} // namespace

Ref<widgets::SuspendedBox> makeRoleAdvanceBox(Ref<SuspendeBoxVo> request) {
    return make<RoleAdvanceBox>(std::move(request));
}

} // namespace modules::bag
