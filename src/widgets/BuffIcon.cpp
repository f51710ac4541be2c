/*
 * Adds a strip with a running time below an icon cell. setBuffVo() stores the buff, loads the
 * picture named by its row and decides whether strip and time are visible. The text is renewed by
 * timeUpdate(), called once for a new buff and then at every updateTime signal. All measures come
 * from one of two size sets, chosen at construction.
 */
#include "widgets/BuffIcon.h"

#include "config/LiteHandler.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "config/UiConfig.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"
#include "widgets/Formats.h"
#include "widgets/LinkManagers.h"

namespace widgets {

using namespace platform;

namespace {

// The side of the square cell, the height of the strip and the size of the time's font.
struct Sizes {
    double cell, strip, font;
};
constexpr Sizes smallSizes{48, 24, 12}, largeSizes{64, 32, 16};
constexpr double stripGap = 2;
constexpr uint32_t secondsPerHour = 3600;

// Values of a buff row's `isShowed`. Any other leaves the strip as it is.
constexpr uint32_t timeShown = 1, timeHidden = 2;

} // namespace

BuffIcon::BuffIcon() : BaseIcon(4, skin("BagItemBgNormal"), skin("BagItemBgDown")) {}

void BuffIcon::construct() {
    BaseIcon::construct();
    const Sizes& sizes = config::UiConfig::isLarge() ? largeSizes : smallSizes;
    setSize(sizes.cell, sizes.cell);
    strip_ = make<Background>("SubBg9", sizes.cell, sizes.strip);
    // With the small sizes the strip begins at 48 + 2 = 50, with the large ones at 64 + 2 = 66.
    strip_->setY(sizes.cell + stripGap);
    time_ = make<ui::UiLabel>("00:00:00", 0xffffff, sizes.font, TextAlign::center);
    time_->setWidth(sizes.cell);
    // Centres the text on the strip: with the large sizes a label 20 high lies at 66 + (32 - 20) /
    // 2 = 72.
    time_->setY(strip_->y() + ui::halved(sizes.strip - time_->height()));
    addChild(strip_);
    addChild(time_);
    TimeUpdateLinkManager::updateTime.on(this, &BuffIcon::timeUpdate);
}

void BuffIcon::setBuffVo(Ref<config::BuffVo> buff) {
    buff_ = std::move(buff);
    const config::BuffConfigVo* row = buff_ ? buff_->getInfo() : nullptr;
    setIcon(row ? imageUrl("buffIcon/" + std::to_string(config::LiteHandler::buffInstead(row->icon))) : "");
    // Shows the new buff's time at once instead of at the next signal. It reads buff_, which is
    // therefore set first.
    timeUpdate();
    if (!row || (row->isShowed != timeShown && row->isShowed != timeHidden)) return;
    strip_->setVisible(row->isShowed == timeShown);
    time_->setVisible(row->isShowed == timeShown);
}

void BuffIcon::timeUpdate() {
    // The signal also comes while no buff is set; the text then stays as it was.
    if (!buff_) return;
    const uint32_t seconds = config::UtcUtil::getSeconds(buff_->nTime);
    // 3600 seconds already take the long form, 3599 still the short one.
    time_->setText(seconds >= secondsPerHour ? clockText(seconds) : shortClockText(seconds));
}

} // namespace widgets
