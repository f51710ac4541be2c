/*
 * Builds one icon for each jewelry bonus that has a threshold and keeps its picture in step with
 * the worn pieces. The icons store only the bonus's id and the wearer; JewelryLogic works out the
 * rest at each refresh or tap. After a change of jewelry, refresh() has to be called.
 */
#include "modules/bag/JewelryBonuses.h"

#include "widgets/SuspendeBoxVo.h"
#include "widgets/View.h"

namespace modules::bag {

using namespace JewelryLogic;

namespace {

class AddAttSprite final : public ImageBtnIcon {
public:
    AddAttSprite(int32_t bonusId, Wearer wearer, int32_t size)
        : ImageBtnIcon(size, size), bonusId_(bonusId), wearer_(wearer) {}

    void construct() override {
        ImageBtnIcon::construct();
        setName("bonus" + std::to_string(bonusId_));
        on(events::CLICK, this, &AddAttSprite::showBox);
    }

    void refresh() { setUrl(imageUrl("uiIcon/" + skinOf(bonusId_, wearer_) + UiConfig::getStyle())); }

private:
    void showBox() {
        // The wearer picks the kind of box. The title is worked out at the tap, so it names the
        // lit or unlit picture that holds then.
        const auto request =
            make<SuspendeBoxVo>(wearer_ == Wearer::hero ? SuspendeBoxType::JEWELRYADDATT_BOX
                                                        : SuspendeBoxType::OTHERJEWELRYADDATT_BOX,
                                this);
        request->id = uint32_t(bonusId_);
        request->title = skinOf(bonusId_, wearer_);
        showSuspendedBox(request);
    }

    int32_t bonusId_;
    Wearer wearer_;
};

} // namespace

void JewelryBonuses::construct() {
    UiPage::construct();
    const double size = Layout("role", "jewelry").number("iconSize");
    // Five icons have four steps between them. With a height of 480 and icons of 80 the step is
    // 100, and the last icon ends exactly at the lower edge.
    const double step = (getHeight() - size) / (BONUS_COUNT - 1);
    for (const int32_t group : {STRENGTH_GROUP, COLOUR_GROUP})
        for (int32_t row = 0; row < BONUS_COUNT; ++row)
            if (const int32_t bonusId = group + row + 1; threshold(bonusId) > 0)
                add<AddAttSprite>(bonusId, wearer_, toInt(size))
                    ->moveTo(group == STRENGTH_GROUP ? 0 : getWidth() - size, std::round(row * step));
    refresh();
}

void JewelryBonuses::refresh() {
    for (const auto& child : children())
        if (auto* const icon = dynamic_cast<AddAttSprite*>(child.get())) icon->refresh();
}

} // namespace modules::bag
