/*
 * Shows what a lottery draw brought, either one card in a framed pop-up or several on a full-width
 * page. The single card reuses the layout of CardButtonPopUp and adds a backdrop, corners and a
 * title; its button also finishes the tutorial step. The page for several begins with the faces
 * alone and moves on to a list of details, at a press or after five seconds. Cards are looked up
 * by id when they are drawn.
 */
#include "modules/petCard/views/DrawResults.h"

#include "modules/petCard/CardTexts.h"
#include "modules/petCard/PetGuide.h"
#include "modules/petCard/views/CardFace.h"

namespace modules::petCard {

namespace {

constexpr std::string_view guideName = "LotteryCardDetail";

void confirm() {
    finishPetStep({Step::GUIDE_PET_TWO, Step::GUIDE_PET_NINE}, guideName);
}

// Covers the whole screen, wherever the pop-up stands on it.
void addBackdrop(UiPage& page, const Area& popUp) {
    const auto backdrop = make<Background>("MainBg");
    page.addChildAt(backdrop, 0);
    place(backdrop).fill(popUp.centred(1.2 * stageArea().width, 1.4 * stageArea().height));
}

// An ornament at each corner of an area, mirrored to face it.
void addCorners(UiPage& page, const Area& area) {
    for (const bool right : {false, true})
        for (const bool bottom : {false, true}) {
            const auto corner = page.add<Picture>(skin("ItemCorner"));
            // A negative scale mirrors the picture about its origin, so at the right and bottom
            // edges it still reaches into the area.
            corner->setScaleX(right ? -1 : 1);
            corner->setScaleY(bottom ? -1 : 1);
            corner->moveTo(right ? area.right() : area.x, bottom ? area.bottom() : area.y);
        }
}

class LotteryDetailItem final : public ListCell {
public:
    using ListCell::ListCell;

    void construct() override {
        ListCell::construct();
        const PetLayout layout;
        const double gap = layout.gap();
        Area rest = area();
        face_ =
            addCardFace(*this, rest.cutLeft(rest.height * CardIcon::CARD_WIDTH / CardIcon::CARD_HEIGHT, gap));
        face_->setTouchable(false);
        rest = rest.inset(0, rest.height / 8);
        place(add<Background>("SubBg9")).fill(rest);
        rest = rest.inset(2 * gap, gap);

        // A third, then half of the rest, makes three equal lines: a height of 90 is split into
        // 30, 30 and 30.
        const Area head = rest.cutTop(rest.height / 3), upper = rest.cutTop(rest.height / 2);
        addLineAbove(*this, upper);
        const auto label = [&](const Area& line, double share, uint32_t colour) {
            const auto made = add<MarkupLabel>("", colour, layout.infoSize);
            place(made).left(line, line.width * share).centreY(line);
            return made;
        };
        name_ = label(head, 0, colours::white);
        level_ = label(head, 0.33, colours::yellow);
        values_ = {label(upper, 0, colours::white), label(upper, 0.33, colours::white),
                   label(rest, 0, colours::white), label(rest, 0.33, colours::white)};
        skill_ = label(rest, 0.66, colours::cyan);
        // Replaces the placement made by label: the skill stands at the right edge, centred on the
        // border between the two lines of values.
        place(skill_).right(rest).centreY({rest.x, rest.y, 0, 0});
    }

private:
    void show(uint32_t cardId) override {
        const PetCardVo* const card = PetCardLogic::card(int32_t(cardId));
        const auto* const type = card ? card->getStaticInfo() : nullptr;
        showOnFace(*face_, card);
        if (!type) return;
        name_->setHtmlText(platform::coloured(GameConfig::channelColor(card->star), type->name));
        level_->setHtmlText(CardTexts::levelLine(*card));
        const auto texts = CardTexts::values(*card, false);
        // values_ has four places, so CardTexts::values may return at most four texts here.
        for (size_t i = 0; i < texts.size(); ++i) values_[i]->setHtmlText(texts[i]);
        const std::string skill = CardTexts::skillName(*card);
        skill_->setHtmlText(skill.empty() ? "" : "技能：" + skill);
    }

    Ref<CardIcon> face_;
    Ref<MarkupLabel> name_, level_, skill_;
    std::array<Ref<MarkupLabel>, 4> values_;
};

} // namespace

SingleCardAlertRender::SingleCardAlertRender(CardRef card)
    : CardButtonPopUp(std::move(card), " 确 定 ", confirm) {}

// Replaces the default frame, so this pop-up gets no close button and is left through press.
void SingleCardAlertRender::addFrame(const PetLayout& layout, Area& rest) {
    addBackdrop(*this, rest);
    addCorners(*this, rest.inset(-layout.gap()));
    rest.cutTop(layout.gap());
    layout.addTitle(*this, rest, "恭喜你获得卡牌", true);
    // Growing both ends by a gap and cutting the lower one off again raises only the top edge,
    // which takes back the gap below the title.
    rest = rest.inset(0, -layout.gap());
    rest.cutBottom(layout.gap());

    // button_ is still empty here, since addButtons runs after addFrame; executeGuide reads it
    // only when the signal fires.
    GuideManager::execute.on(this, &SingleCardAlertRender::executeGuide);
    GuideManager::nextGuide.on(this, [this] {
        if (atPetStep(Step::GUIDE_PET_TWO) || atPetStep(Step::GUIDE_PET_NINE)) press();
    });
}

void SingleCardAlertRender::executeGuide() {
    if (atPetStep(Step::GUIDE_PET_TWO)) GuideView::show(*button_, "现在就去让卡牌上阵吧", guideName);
    if (atPetStep(Step::GUIDE_PET_NINE)) GuideView::show(*button_, "点击确定", guideName);
}

void TenCardAlertRender::initUi() {
    constexpr int64_t facesMilliseconds = 5000;
    IAlertRender::initUi();
    const PetLayout layout;
    const double gap = layout.gap();
    pageWidth_ = stageArea().width;
    pageHeight_ = stageArea().height - 3 * gap;
    band_ = {0, 0, pageWidth_, pageHeight_};
    addBackdrop(*this, band_);

    Area head = band_.inset(pageWidth_ / 4, 0);
    title_ = layout.addTitle(*this, head, "恭喜你获得梦灵", true);
    // head.y has moved past the title bar and its gap, so head.y - gap is the bar's lower edge:
    // with a title size of 20 and a gap of 5, 35 - 5 = 30.
    addCorners(*this, band_.cutTop(head.y - gap, 2 * gap).inset(pageWidth_ / 4, 0));
    const auto ok = add<YellowButton>(" 确 定 ", layout.titleSize);
    place(ok).centre(band_.cutBottom(layout.barHeight, gap));
    place(add<Background>("SubBg9")).fill(band_.inset(-gap, 0));
    addLineAbove(*this, band_);
    addLineAbove(*this, {0, band_.bottom(), pageWidth_, 0});
    band_ = band_.inset(gap);
    showFaces();

    ok->onClick(this, [this] { faces_ ? showDetails() : closeRender(); });
    // If the player was faster, faces_ is empty by then and showDetails returns at once.
    platform::clock().after(facesMilliseconds, this, [this] { showDetails(); });
}

void TenCardAlertRender::showFaces() {
    constexpr size_t perLine = 5;
    faces_ = add<UiPage>(band_);
    faces_->setName("drawnFaces");
    // Rounds up: 10 cards make 14 / 5 = 2 lines, 11 make 3.
    const size_t lines = (cardIds_.size() + perLine - 1) / perLine;
    const double width = band_.width / perLine, height = band_.height / double(lines);
    for (size_t i = 0; i < cardIds_.size(); ++i) {
        const size_t line = i / perLine;
        const Area cell{double(i % perLine) * width, double(line) * height, width, height};
        showOnFace(*addCardFace(*faces_, cell.inset(2)), PetCardLogic::card(cardIds_[i]));
    }
}

void TenCardAlertRender::showDetails() {
    constexpr uint32_t rowGap = 15;
    constexpr double rowWidth = 0.8, rowsInView = 2.3;
    if (!faces_) return;
    // With faces_ gone, the next press of the button closes the page.
    drop(faces_);
    title_->setText("梦灵详细信息");
    // A band 460 high gives rows of 200, so the third is cut off and shows that the list goes on.
    const auto rows = cells<LotteryDetailItem>(band_.width * rowWidth, std::round(band_.height / rowsInView));
    const auto list = add<ScrollList>(band_, rows, rowGap);
    list->setName("drawnDetails");
    list->itemSelected = false;
    list->setData(cardIds_);
}

} // namespace modules::petCard
