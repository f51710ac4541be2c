/*
 * Lays out a boss row once and then fills it from the record that a subclass finds for the row's
 * id. show() keeps that record and the end of its countdown and draws the card, title, finder and
 * health; timeUpdate() handles the text boxes alone, at the end of show() and again on the shared
 * timer. The subclass also supplies the end time, the texts and the action of the button.
 */
#include "modules/cardDream/views/DreamItem.h"

#include "config/FeatureLookups.h"
#include "config/StaticRecords.h"
#include "modules/petCard/CardIcon.h"
#include "widgets/Formats.h"
#include "widgets/LinkManagers.h"
#include "widgets/ProgressBars.h"

namespace modules::cardDream {

using petCard::CardIcon;

namespace {

Layout rowLayout() {
    return Layout("cardDream", "bossRow");
}

// A type missing from the configuration falls back to the record's own name, escaped because the
// title reads markup. A known type is coloured by its stars.
std::string nameOf(const DreamItem::Boss& boss) {
    const auto* const type = config::PokerConfig::getPokerTypeVo(boss.idBossType);
    if (!type) return escapeMarkup(boss.szBossName);
    return inColour(platform::parseColour(GameConfig::channelColor(int32_t(type->star_init))), type->name);
}

} // namespace

DreamItem::DreamItem(double width, std::string buttonLabel)
    : ListCell(width, rowLayout().number("height"), "SubBg7"), buttonLabel_(std::move(buttonLabel)) {}

DreamItem::~DreamItem() = default;

void DreamItem::construct() {
    ListCell::construct();
    const Layout layout = rowLayout();
    const double gap = layout.gap(), groove = SkinProgressBar::frameWidth;
    const uint32_t size = layout.fontSize();
    Area rest = area().inset(gap);
    face_ = add<CardIcon>(rest.height / CardIcon::CARD_HEIGHT);
    const Area column = rest.cutLeft(face_->width(), 2 * gap);
    face_->moveTo(column.x, column.y);

    const auto button = add<YellowButton>(buttonLabel_, fontSize());
    const Area top = rest.cutTop(button->height());
    title_ = add<MarkupLabel>("级", colours::title, fontSize(20));
    finder_ = add<UiLabel>("发现者：", colours::cyan, size);
    place(button).right(top).centreY(top);
    place(title_).left(top).centreY(top);
    Area beside = top;
    beside.cutRight(button->width(), gap);
    place(finder_).left(top, top.width * layout.number("finderAt")).centreY(top).within(beside);

    addInfoBoxes(rest.cutBottom(finder_->height() + gap), size);
    const Area bar = rest.centred(rest.width - 2 * groove, layout.number("bar"));
    bar_ = add<HpProgressBar>(bar.width, bar.height);
    bar_->moveTo(bar.x - groove, std::floor(bar.y - groove));
    bar_->setTitleFormat(size, colours::white, platform::TextAlign::center);

    // Looks the record up again at the click, because the store may have dropped it since show()
    // while boss_ still holds it.
    button->onClick(this, [this] {
        if (const Ref<Boss> boss = find(id_)) onOprateHandler(*boss, secondsLeft() == 0);
    });
    TimeUpdateLinkManager::updateTime.on(this, &DreamItem::timeUpdate);
}

void DreamItem::addInfoBoxes(Area band, uint32_t size) {
    // The shares and the two gaps between them add up to 1. A band 500 wide gives boxes of 170,
    // 140 and 180 with gaps of 5.
    constexpr double PRCTS[] = {0.34, 0.28, 0.36}, gapShare = 0.01;
    const double width = band.width;
    for (size_t i = 0; i < boxes_.size(); ++i) {
        const Area box = band.cutLeft(std::floor(width * PRCTS[i]), std::floor(width * gapShare));
        boxes_[i] = {add<Background>("SubBg9"), add<UiLabel>("0", colours::white, size)};
        place(boxes_[i].background).fill(box);
        place(boxes_[i].label).centre(box);
    }
}

void DreamItem::show(uint32_t id) {
    id_ = int32_t(id);
    const Ref<Boss> boss = find(id_);
    if (!boss) return;
    boss_ = boss;
    endsAt_ = endOf(id_);
    if (face_->type() != int32_t(boss->idBossType)) face_->clear();
    face_->setType(int32_t(boss->idBossType));
    title_->setHtmlText(std::to_string(boss->unLev) + "级 " + nameOf(*boss));
    finder_->setText("发现者：" + boss->szMeetName);
    bar_->setTitle("生命：" + outOf(boss->unLeftHP, boss->unMaxHp));
    // A maximum of zero would divide by zero, so it counts as a full bar.
    bar_->setProgress(boss->unMaxHp > 0 ? std::min(1.0, double(boss->unLeftHP) / boss->unMaxHp) : 1);
    timeUpdate();
}

// Rounds up, so that 0 means the end has really come: 1500 ms left gives (1500 + 999) / 1000 = 2,
// and 1 ms still gives 1. An end in the past is held at 0.
int64_t DreamItem::secondsLeft() const {
    return std::max<int64_t>((endsAt_ - platform::clock().now() + 999) / 1000, 0);
}

void DreamItem::timeUpdate() {
    // The timer is connected in construct(), so it can tick before the row has shown a boss.
    if (!boss_) return;
    const auto texts = infoTexts(*boss_, clockText(secondsLeft()));
    for (size_t i = 0; i < boxes_.size(); ++i) {
        boxes_[i].background->setVisible(!texts[i].empty());
        if (boxes_[i].label->text() != texts[i]) boxes_[i].label->setText(texts[i]);
    }
}

Ref<ScrollList> addBossList(UiPage& page, const Area& area, std::function<Ref<UiItem>(double)> makeRow) {
    // The rows are narrower than the list by this much, which leaves the slider its room.
    constexpr double sliderRoom = 15;
    constexpr uint32_t rowGap = 8;
    const auto list = page.add<ScrollList>(
        area, [=] { return makeRow(area.width - sliderRoom); }, rowGap);
    list->isSelectFirst = list->itemSelected = false;
    return list;
}

} // namespace modules::cardDream
