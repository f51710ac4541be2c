/*
 * Pops up a list of chance options for the piece of jewelry being strengthened, and records the
 * one picked. The box and the page that opens it meet in jewelryData(): coinItem names the piece,
 * from which each row writes its text, and coinType takes the choice. Then coinBackFun tells the
 * listeners, and the box closes.
 */
#include "modules/equip/JewelryCastBox.h"

#include "modules/equip/JewelryLogic.h"
#include "stores/Queries.h"
#include "widgets/Panels.h"
#include "widgets/View.h"

#include <numeric>

namespace modules::equip {

namespace {

// The option must be stored before the call, since the listener reads it from coinType and may
// replace it there.
void chooseOption(int32_t option) {
    jewelryData().coinType = option;
    jewelryData().coinBackFun();
}

class JewelryCastItem final : public ListCell {
public:
    JewelryCastItem(double width, double height) : ListCell(width, height, "SubBg9", "SubBg8") {}

    void construct() override {
        ListCell::construct();
        label_ = add<MarkupLabel>(" ", colours::white, Layout("equip", "castBox").fontSize());
        place(label_).centre(area());
    }

private:
    // The row's number is the option itself. The row stays blank if the piece is no longer the
    // hero's.
    void show(uint32_t option) override {
        const auto* const jewel = stores::ownItem(jewelryData().coinItem);
        label_->setHtmlText(jewel ? JewelryLogic::getDescStr(*jewel, int32_t(option)) : " ");
    }

    Ref<MarkupLabel> label_;
};

class JewelryCastBox final : public widgets::SuspendedBox {
public:
    using SuspendedBox::SuspendedBox;

    void construct() override {
        SuspendedBox::construct();
        const Layout layout("equip", "castBox");
        Area rest(0, 0, layout.number("width"), layout.number("height"));
        setPanel("SubBg21", rest.width, rest.height);
        rest = rest.inset(2);
        place(add<Background>("SubBg19")).fill(rest);
        addTitleBar(*this, rest.cutTop(layout.number("titleHeight")), "对照表",
                    {.colour = colours::yellow, .size = layout.fontSize()});

        rest = rest.inset(layout.number("margin"));
        const auto list = add<ScrollList>(
            rest, cells<JewelryCastItem>(rest.width, layout.number("rowHeight")), uint32_t(layout.gap()));
        list->setName("chances");
        // Options run from 0 to MAX inclusive, hence the one extra: a MAX of 3 would give the four
        // rows 0, 1, 2 and 3.
        std::vector<int32_t> options(JewelryData::MAX + 1);
        std::iota(options.begin(), options.end(), 0);
        list->setData(options);
        chooseOption(0); // the list has selected its first row
        // Registered after the first selection, so that filling the list does not close the box.
        list->on(events::CHANGE, this, [list = list.get()](Event&) {
            chooseOption(list->selectIndex());
            hideSuspendedBox();
        });
    }
};

} // namespace

Ref<widgets::SuspendedBox> makeJewelryCastBox(Ref<SuspendeBoxVo> request) {
    return make<JewelryCastBox>(std::move(request));
}

} // namespace modules::equip
