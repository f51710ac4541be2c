/*
 * Builds the page where a player types in a gift code and claims its reward. The layout cuts
 * strips off one shrinking area, so the order of the cuts decides where each part lands. A signal
 * then leads to updateData, which replaces the empty frames with the awards held by NewCardData.
 */
#include "modules/hall/Awards.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/NewCardNetLogic.h"
#include "modules/hall/views/Pages.h"
#include "widgets/FittedImage.h"
#include "widgets/PictureTitles.h"
#include "widgets/PrizeStrip.h"

namespace modules::hall {

namespace {

constexpr double gap = 16;

class NewCardPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        constexpr size_t emptyFrames = 5;
        UiPage::construct();
        Area rest = area().inset(gap);
        const Area band = rest.cutTop(3 * fontSize());
        place(add<Background>("TitleBgRed")).fill(band);
        place(add<SerialTitle>()).centre(band);
        place(add<Background>(DivLine1)).fill(rest.cutTop(2, gap));

        prizes_ = add<PrizeStrip>(rest.cutBottom(itemIconSize() + 2 * gap), PrizeStrip::CENTRE);
        // Five default items keep a row of frames on show until updateData has real ones.
        prizes_->show(PrizeStrip::Items(emptyFrames));
        const auto heading = add<UiLabel>("活动奖励：", colours::yellow, fontSize());
        place(heading).left(rest).centreY(rest.cutBottom(heading->height(), gap));
        place(add<Background>(DivLine1)).fill(rest.cutBottom(2, gap));

        add<FittedImage>(rest.cutRight(rest.width / 4, gap), "uiIcon/GiftCode");
        const auto text = add<Paragraph>(
            rest.width, inColour(colours::yellow, "活动时间：") + inColour(colours::green, "永久活动") +
                            "<br>" + inColour(colours::yellow, "活动内容：") +
                            "开服咯，赶紧点击下方的【领取】来获取精美的奖励吧！");
        place(text).centre(rest.cutTop(text->height()));
        addInput(rest);

        // The page listens before it asks, so an answer cannot arrive unheard.
        NewCardManage::updateData.on(this, &NewCardPage::updateData);
        NewCardNetLogic::askAwardInfo();
    }

private:
    void addInput(const Area& where) {
        const auto field = add<Background>("SubBg8");
        const auto input = add<HintInput>(where.width * 0.6, "在此输入激活码", fontSize());
        const auto claim = add<YellowButton>(" 领 取 ", fontSize());
        input->setName("giftCode");
        placeRow({input, claim}, 2 * gap).centre(where);
        // A negative inset enlarges the area, so the field reaches 8 beyond the input on each
        // side. It needs the input's final place, hence it comes after placeRow, yet it was added
        // first and so lies behind the text.
        place(field).fill(Area(input).inset(-gap / 2));
        // The text is read at the click, not when the handler is made. The bare pointer relies on
        // the input staying a child of the page.
        claim->onClick(this, [code = input.get()] { NewCardNetLogic::getNewCardAward(code->written()); });
    }

    void updateData() {
        PrizeStrip::Items items;
        for (const auto& award : NewCardData::getInstance().itemVec) items.push_back(itemOf(award));
        prizes_->show(items);
    }

    Ref<PrizeStrip> prizes_;
};

} // namespace

Ref<UiPage> makeNewCardPage(const Area& area) {
    return make<NewCardPage>(area);
}

} // namespace modules::hall
