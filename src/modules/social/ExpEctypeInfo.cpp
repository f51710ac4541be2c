/*
 * Shows the experience bottle as a button with the stored amount in yellow at its bottom, and
 * raises the event for the experience page on a click. The number comes from the mentor store and
 * is read afresh whenever ExpBottleManager signals a change.
 */
#include "modules/social/ExpEctypeInfo.h"

#include "config/events/MentorEvents.h"
#include "modules/social/views/SocialView.h"
#include "stores/MentorPools.h"

namespace modules::social {

namespace {

class ExpEctypeInfo final : public UiPage {
public:
    void construct() override {
        UiPage::construct();
        button_ = add<SkinButton>(SkinButton::Skins{"ExpBottle", "ExpBottle"});
        button_->setName("expBottle");
        amount_ = add<UiLabel>("", colours::yellow, fontSize(14));
        amount_->setName("bottleExp");
        // The signal reports later changes only, so the first amount is read here.
        updateBottleExp();
        place(amount_).centreX(button_).bottom(button_);

        button_->onClick(this, [this] { net::raise(config::MentorEvents::MENTOR_OPEN_EXPPAGE, button_); });
        ExpBottleManager::updateBottleExp.on(this, &ExpEctypeInfo::updateBottleExp);
    }

    double getWidth() const override { return button_->width(); }

private:
    void updateBottleExp() { amount_->setText(std::to_string(CustomPools::mentorPools().curBottleExp)); }

    Ref<UiButton> button_;
    Ref<UiLabel> amount_;
};

} // namespace

Ref<UiPage> makeExpEctypeInfo() {
    return make<ExpEctypeInfo>();
}

} // namespace modules::social
