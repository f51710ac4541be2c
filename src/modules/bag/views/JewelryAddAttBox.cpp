/*
 * Builds the detail box of one jewelry bonus: its picture and condition, the number of pieces
 * still missing, and the reward below a dividing line. The request supplies what varies: its id
 * selects the bonus, its title the picture, and its type whose jewelry is counted. Callers get the
 * box from makeJewelryAddAttBox as a plain SuspendedBox.
 */
#include "config/StaticRecords.h"
#include "modules/bag/JewelryLogic.h"
#include "modules/bag/RoleBoxes.h"
#include "widgets/View.h"

namespace modules::bag {

namespace {

class JewelryAddAttBox final : public widgets::SuspendedBox {
public:
    using SuspendedBox::SuspendedBox;

    void construct() override {
        constexpr double margin = 15, gap = 10, indent = 10;
        constexpr int32_t iconSize = 54;
        SuspendedBox::construct();
        const auto bonusId = int32_t(request_->id);
        const double size = fontSize(15), width = boxWidth() - 2 * margin;
        const auto content = make<UiPage>();

        const auto icon = content->add<ImageBtnIcon>(iconSize, iconSize);
        place(icon).at(margin, 0);
        icon->setUrl(imageUrl("uiIcon/" + request_->title + std::string(UiConfig::MAIN_UI_LARGE)));
        const auto condition = content->add<Paragraph>(
            width - iconSize - gap, JewelryLogic::conditionText(bonusId), colours::yellow, size);
        place(condition).at(margin + iconSize + gap, 0);
        const auto missing = content->add<MarkupLabel>(
            "待激活装备：" + platform::coloured("#00fe00", "(" + std::to_string(missingPieces()) + ")"),
            colours::white, size);
        place(missing).below(condition, gap / 2).left(condition);

        const auto divider = content->add<Background>(DivLine1, width);
        // The line goes below the taller of icon and text: if the text ends at 40, the icon's 54
        // decides and the line lies at 64.
        place(divider).at(margin, std::max<double>(iconSize, Area(missing).bottom()) + gap);
        const auto heading = content->add<UiLabel>("激活奖励：", colours::cyan, size);
        place(heading).below(divider, gap).left(divider);
        // A bonus without a static record still gets its box, with an empty description.
        const auto* const bonus = stores::CustomPools::staticData().jewelryAddAttCfg.find(bonusId);
        place(content->add<Paragraph>(width - indent, bonus ? bonus->des : "", colours::white, size))
            .below(heading, gap / 2)
            .left(heading, indent);
        setContent(content);
    }

private:
    int32_t missingPieces() const {
        using JewelryLogic::Wearer;
        // A request of any other type counts the pieces of the inspected player.
        const bool isHeros = request_->type == SuspendeBoxType::JEWELRYADDATT_BOX;
        return JewelryLogic::missingPieces(int32_t(request_->id),
                                           isHeros ? Wearer::hero : Wearer::inspectedPlayer);
    }
};

} // namespace

Ref<widgets::SuspendedBox> makeJewelryAddAttBox(Ref<SuspendeBoxVo> request) {
    return make<JewelryAddAttBox>(std::move(request));
}

} // namespace modules::bag
