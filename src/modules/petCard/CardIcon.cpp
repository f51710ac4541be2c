/*
 * Draws a card from a picture, a name and two star columns. construct() makes the picture and the
 * label and shows the back; the columns exist only after setType(), which picks the initial stars
 * and loads the face. Changes of scale, stars or name all end in layOut(). While type_ is 0,
 * setStar() and setCardName() do nothing.
 */
#include "modules/petCard/CardIcon.h"

#include "config/FeatureLookups.h"
#include "config/LiteHandler.h"
#include "config/StaticRecords.h"
#include "modules/petCard/PetCardLogic.h"
#include "widgets/Stars.h"
#include "widgets/View.h"

namespace modules::petCard {

CardIcon::CardIcon(double scale) : scale_(scale) {}

CardIcon::~CardIcon() = default;

void CardIcon::construct() {
    UiItem::construct();
    setVisible(false);
    picture_ = add<Image>();
    // The card stays hidden until its first picture, that of the back included, has arrived. Later
    // pictures replace it without hiding the card again.
    picture_->completeFun = [this, first = true]() mutable {
        layOut();
        if (std::exchange(first, false)) setVisible(true);
        if (callbackFun) callbackFun();
    };
    label_ = add<MarkupLabel>();
    on(events::CLICK, this, &CardIcon::tapped);
    reset();
}

void CardIcon::setScaleXY(double scale) {
    scale_ = scale;
    layOut();
}

// type_ and both columns must be set before setStar(), which reads all three and also writes the
// name.
void CardIcon::setType(int32_t type) {
    const auto* const row = config::PokerConfig::getPokerTypeVo(type);
    if (type == type_ || !row) return;
    type_ = type;
    drop(stars_);
    drop(flyStars_);
    stars_ = addStarColumn(int32_t(row->star_limit));
    flyStars_ = addStarColumn(row->maxImmortal);
    flyStars_->setSkin("StarRed");
    setStar(int32_t(row->star_init));
    showPicture(config::LiteHandler::cardInstand(int32_t(row->icon)));
}

// Clamping before the cast keeps a negative limit from turning into a huge unsigned count: -1
// gives 0, and 12 gives 10.
Ref<StarGroup> CardIcon::addStarColumn(int32_t stars) {
    constexpr int32_t mostStars = 10; // a longer column would not fit the card
    const auto column = add<StarGroup>(uint32_t(std::clamp(stars, 0, mostStars)));
    column->setDirection(StarGroup::VERTICAL);
    column->setLayoutType(StarGroup::LEFT_OR_TOP);
    return column;
}

int32_t CardIcon::star() const {
    return stars_ ? int32_t(stars_->value()) : 0;
}

// Splits the stars over the columns: 7 stars of which 2 are flown show as 5 and 2. The name is
// rebuilt too, so a text from setCardName() has to be set afterwards.
void CardIcon::setStar(int32_t star) {
    constexpr int32_t flownColour = 8;
    if (type_ == 0) return;
    const int32_t flown = PetCardLogic::getFlyCardStar(type_, star);
    stars_->setValue(uint32_t(std::max(star - flown, 0)));
    flyStars_->setValue(uint32_t(flown));
    flyStars_->setVisible(flown > 0);
    const uint32_t colour = platform::parseColour(GameConfig::channelColor(flown > 0 ? flownColour : star));
    setCardName(inColour(colour, PetCardLogic::cardName(type_, star)));
}

std::string CardIcon::cardName() const {
    return label_->text();
}

void CardIcon::setCardName(std::string markup) {
    if (type_ == 0) return;
    name_ = std::move(markup);
    layOut();
}

void CardIcon::showPicture(int32_t id) {
    picture_->clear();
    picture_->setUrl(imageUrl("npcFace/" + std::to_string(id)));
}

// The fractions are those of the name band and the frame that all card pictures have.
void CardIcon::layOut() {
    constexpr double gap = 3;
    picture_->setScaleX(scale_);
    picture_->setScaleY(scale_);
    label_->setTextSize(scale_ >= 0.7 ? 18 : scale_ >= 0.5 ? 16 : 12);
    label_->setHtmlText(name_);
    place(label_).centre({0, 0.84 * height(), width(), 0.12 * height()});

    // Places the columns from right to left. At scale 1 the first ends at 0.93 * 240 = 223.2, and
    // the next ends 3 to the left of it.
    double right = 0.93 * width();
    for (const auto& column : {stars_, flyStars_}) {
        if (!column) return;
        column->setScaleX(scale_ >= 0.8 ? 1 : 0.8);
        column->setScaleY(column->scaleX());
        place(column).at(right - column->width(), 0.84 * height() - gap - column->height());
        right = column->x() - gap;
    }
}

// The first tap waits 200 ms before it counts as a click; a second one within that time cancels it
// and raises the double click instead.
void CardIcon::tapped() {
    constexpr int64_t doubleTapTime = 200;
    if (pendingTap_) {
        platform::clock().cancel(pendingTap_);
        dispatch(CARD_DOUBLECLICK);
        return;
    }
    pendingTap_ = platform::clock().after(doubleTapTime, this, [this] {
        pendingTap_ = 0;
        dispatch(CARD_CLICK);
    });
}

// Cancelling the tap keeps a click on the old content from being raised later. With type_ back at
// 0, setType() accepts the same type again.
void CardIcon::clear() {
    UiItem::clear();
    platform::clock().cancel(pendingTap_);
    type_ = 0;
    name_.clear();
    drop(stars_);
    drop(flyStars_);
    label_->setText("");
    picture_->clear();
}

void CardIcon::reset() {
    clear();
    name_ = "梦灵";
    layOut();
    showPicture(0);
}

} // namespace modules::petCard
