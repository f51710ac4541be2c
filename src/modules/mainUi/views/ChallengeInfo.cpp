/*
 * Shows the vitals of two fighters and a countdown, and takes no touches itself. Role updates
 * reach updatePlayerInfo, which looks the role up in the pool and picks the panel by its id;
 * ectype updates reach updateEctype, which feeds the countdown. The opponent's id comes separately
 * through setOtherId.
 */
#include "modules/mainUi/views/ChallengeInfo.h"

#include "modules/mainUi/views/Helpers.h"
#include "modules/scene/SceneLogic.h"
#include "stores/ChallengeLinks.h"
#include "stores/CustomRoles.h"
#include "stores/EctypeRoles.h"
#include "stores/WarfareCommon.h"
#include "widgets/Digits.h"

namespace modules::mainUi {

using stores::CustomPools;

namespace {

// The remaining seconds in large digits, centred in the page's area.
class EctypeCD final : public map::Countdown {
public:
    using map::Countdown::Countdown;

    void construct() override {
        map::Countdown::construct();
        digits_ = add<Numb>(places);
        digits_->setScaleX(scale);
        digits_->setScaleY(scale);
        digits_->setLayoutType(Numb::CENTER);
        place(digits_).centre(area());
        showTime(0);
    }

private:
    static constexpr uint32_t places = 3, largest = 999;
    static constexpr double scale = 0.5;

    // The cap keeps the number within its three places: 1200 seconds show as 999.
    void showTime(int32_t seconds) override { digits_->setValue(std::min(uint32_t(seconds), largest)); }

    Ref<Numb> digits_;
};

} // namespace

void ChallengeInfo::construct() {
    constexpr double plateWidth = 126, plateHeight = 92;
    UiPage::construct();
    setName("duelPanel");
    setTouchable(false);
    setTouchChildren(false);
    const Layout layout = Layout("mainUi")["duel"];
    own_ = add<PlayerInfo>(skin("ChallengePlayerBg"));
    other_ = add<PlayerInfo>(skin("ChallengePlayerBg"));
    layOutPortrait(*own_, layout["own"]);
    layOutPortrait(*other_, layout["other"]);
    other_->bgReverse();
    // Blank until showVitals writes the opponent's level.
    other_->levelLabel().setText("");
    const auto plate = add<ImageBtnIcon>(plateWidth, plateHeight);
    plate->setUrl(imageUrl("uiIcon/ChallengeTimeBg"));

    place(own_).left(area(), layout.gap()).top(area(), layout.gap());
    place(other_).right(area(), layout.gap()).top(own_);
    place(plate).centreX(area());
    // Made after the plate has been placed, because its area is taken from the plate.
    countdown_ = add<EctypeCD>(Area(plate));

    stores::EctypeLinkManage::updateEctype.on(this, &ChallengeInfo::updateEctype);
    updatePlayerInfo(stores::heroId());
}

// The id is stored first, since updatePlayerInfo compares with it. If the pool does not hold the
// role yet, a later update for the same id fills the panel.
void ChallengeInfo::setOtherId(int32_t roleId) {
    otherId_ = roleId;
    updatePlayerInfo(roleId);
}

void ChallengeInfo::updatePlayerInfo(int32_t roleId) {
    const auto* const role = CustomPools::customRoles().getObject<config::RoleVo>(roleId);
    if (!role) return;
    // MainUi passes on the updates of other roles as well; an id that belongs to neither fighter
    // changes nothing.
    if (roleId == stores::heroId())
        showVitals(*own_, *role);
    else if (roleId == otherId_)
        showVitals(*other_, *role);
}

void ChallengeInfo::updateEctype() {
    // A warfare scene keeps its record in WarfareCommon, other scenes use the current ectype.
    // Without a record the countdown is left alone.
    const net::PlayerSmallActionReceiveVo* const record =
        scene::SceneLogic::isWarfareScene() ? stores::WarfareCommon::getInstance().activityVo.get()
                                            : CustomPools::ectypeRoles().getCurEctype();
    if (record) countdown_->updateTime(record->params[stores::EctypeRoles::SECONDS_LEFT]);
}

} // namespace modules::mainUi
