/*
 * Shows another player's pet or mount from the records in detailsCommon. The base class builds the
 * common frame and decides whether a record may be shown; the subclasses supply the record, the
 * stage in the middle and the values. Their construct calls build, which calls back into
 * fillStage, and each update of the details leads through refresh to show. Without a fitting
 * record the content gives way to a short notice.
 */
#include "modules/playerDetails/views/AnimalDetails.h"

#include "config/FeatureLookups.h"
#include "modules/petCard/CardPopUps.h"
#include "stores/DetailsCommon.h"

namespace modules::playerDetails {

using config::PetVo;
using std::to_string;

void AnimalDetail::build(const std::string& heading, std::vector<std::string> titles) {
    constexpr double bonusShare = 0.26;
    const double gap = Layout("playerDetails").gap();
    place(add<Background>("RoleStage")).fill(area());
    // All that depends on a record goes into this page, so refresh can hide it as a whole. The
    // background and the notice stay outside.
    content_ = add<UiPage>(area());
    Area rest = area().inset(gap);
    // The page is filled from the bottom up: the table takes 26 percent of the height, the heading
    // stands above it, and the name and score are cut from the top. What remains is the stage.
    bonuses_ = content_->add<PropTable>(rest.cutBottom(std::floor(rest.height * bonusShare), gap / 2),
                                        std::move(titles));
    const auto caption = content_->add<UiLabel>(heading, colours::title, fontSize(16));
    place(caption).left(bonuses_).above(bonuses_, gap / 2);
    rest.cutBottom(caption->height(), gap);

    name_ = content_->add<MarkupLabel>("名字");
    score_ = content_->add<UiLabel>("战斗力：", colours::yellow, fontSize());
    Area left = rest.cutTop(name_->height(), gap);
    const Area right = left.cutRight(left.width / 2, gap);
    place(name_).left(left).top(left).within(left);
    place(score_).right(right).top(right).within(right);
    fillStage(rest);

    remindAlert_ = add<UiLabel>("暂无信息", colours::white, fontSize(20));
    place(remindAlert_).centre(area());
    follow(stores::DetailsLinkManage::updateDetail);
}

const PetVo* AnimalDetail::animal() const {
    const PetVo* const record = stored();
    // An id of 0 means that there is no record. The owner is compared because a late answer about
    // another player may still be stored, and it must not appear under this one's name.
    return record && record->id != 0 && uint32_t(record->ownerId) == stores::detailsCommon().ownerId
               ? record
               : nullptr;
}

void AnimalDetail::refresh() {
    const PetVo* const record = animal();
    content_->setVisible(record != nullptr);
    remindAlert_->setVisible(!record);
    if (!record) return;
    score_->setText("战斗力：" + to_string(record->dwScore));
    show(*record);
}

// The main card's values stand in the pet's record under the same names as in a vice card's.
template <class Poker>
static Ref<net::PetCardVo> cardOf(const Poker& poker) {
    // A type of 0 marks an empty place. The null result leaves a vice cell empty and keeps a tap
    // on the main face from opening anything.
    if (poker.pokerType == 0) return nullptr;
    const auto card = make<net::PetCardVo>();
    card->cardId = int32_t(poker.pokerId);
    card->cardType = int32_t(poker.pokerType);
    card->level = int32_t(poker.pokerLev);
    card->star = int32_t(poker.pokerStar);
    card->exp = int32_t(poker.pokerExp);
    card->hp = int32_t(poker.pokerHp);
    card->mp = int32_t(poker.pokerMp);
    card->att = int32_t(poker.pokerAtk);
    card->def = int32_t(poker.pokerDef);
    return card;
}

void PetDetail::construct() {
    AnimalDetail::construct();
    // The titles must stay in the order in which show passes its values.
    build("主梦灵出战属性加成：", {"生命", "法力", "攻击", "防御", "暴击", "防暴", "命中", "闪避"});
}

void PetDetail::fillStage(const Area& stage) {
    using petCard::CardIcon;
    constexpr uint32_t columns = 2, rows = 4;
    // Shrinks the face to fit but never enlarges it: a stage three quarters as high as the card
    // gives 0.75.
    face_ = content_->add<CardIcon>(std::min(1.0, stage.height / CardIcon::CARD_HEIGHT));
    face_->setName("mainCard");
    place(face_).centre(stage);
    face_->on(CardIcon::CARD_CLICK, this, [this](Event&) {
        // The record is read at the time of the tap, so the details match the latest answer.
        if (const auto card = animal() ? cardOf(*animal()) : nullptr) petCard::showForeignCard(card);
    });

    const double step = std::floor(stage.height / rows);
    for (uint32_t i = 0; i < columns * rows; ++i) {
        const auto& cell = viceCards_.emplace_back(
            content_->add<petCard::PetCardIcon>(petCard::CardCellRules{.onTap = petCard::showForeignCard}));
        // Leaves two units between the rows: a step of 50 and a cell 60 high give 48 / 60 = 0.8.
        const double scale = std::min(1.0, (step - 2) / cell->getHeight());
        const double size = cell->getWidth() * scale;
        cell->setScaleX(scale);
        cell->setScaleY(scale);
        // Centres each column in the free space beside the face. With a stage of 400, a face of
        // 160 and cells of 40, that is 240 / 4 - 20 = 40 from either edge.
        const double aside = std::round((stage.width - face_->width()) / 4 - size / 2);
        // Cells fill row by row: index 5 goes to the right column of the third row.
        cell->moveTo(i % columns == 0 ? stage.x + aside : stage.right() - aside - size,
                     stage.y + i / columns * step);
    }
}

const PetVo* PetDetail::stored() const {
    return stores::detailsCommon().pet.get();
}

void PetDetail::show(const PetVo& pet) {
    name_->setHtmlText(inColour(GameConfig::noticeColor(int32_t(pet.pokerStar)), pet.name) + "  " +
                       inColour(colours::green, "LV " + to_string(pet.pokerLev)));
    // Cleared first, so that nothing from the record shown before remains on the face.
    face_->clear();
    face_->setType(int32_t(pet.pokerType));
    face_->setStar(int32_t(pet.pokerStar));
    // Cells beyond the end of the list are emptied, and cards beyond the last cell are left out.
    for (size_t i = 0; i < viceCards_.size(); ++i)
        viceCards_[i]->showCard(i < pet.pokers.size() ? cardOf(*pet.pokers[i]) : nullptr);
    // Values are matched to the titles by position, not by field name: dwStrChg stands under the
    // first title, 生命, and dwStaChg under the third, 攻击.
    bonuses_->setValues({to_string(pet.dwStrChg), to_string(pet.dwIntChg), PropTable::attack(pet.dwStaChg),
                         to_string(pet.dwSpiChg), PropTable::rate(pet.dwCrit), PropTable::rate(pet.dwTough),
                         PropTable::rate(pet.dwhit), PropTable::rate(pet.dwDoge)});
}

void MountDetail::construct() {
    AnimalDetail::construct();
    build("坐骑出战属性加成：", {"生命", "法力", "攻击", "防御", "攻击强化"});
}

void MountDetail::fillStage(const Area& stage) {
    place(content_->add<Background>("SubBg30")).fill(stage);
    picture_ = content_->add<mount::MountPortrait>(stage);
    level_ = content_->add<UiLabel>("LV.", colours::green, fontSize());
    const Area inside = stage.inset(Layout("playerDetails").gap());
    place(level_).left(inside).top(inside);
}

const PetVo* MountDetail::stored() const {
    return stores::detailsCommon().mount.get();
}

void MountDetail::show(const PetVo& mount) {
    constexpr int32_t firstCardItem = 100'000, stepsInStage = 1000;
    picture_->show(mount.sfLookFace);
    const auto& owner = stores::detailsCommon().player;
    // The player's record may not have arrived yet, which counts as not flown. Otherwise a fly of
    // 999 gives false and 1000 gives true.
    const bool hasFlown = owner && owner->fly >= stepsInStage;
    // A look below 100,000 shows the mount's own name; from that number on, the name is looked up
    // in the configuration and marked as a card.
    name_->setHtmlText(mount.sfLookFace < firstCardItem
                           ? escapeMarkup(mount.name)
                           : "幻化卡：" + config::MriageStaticConfig::getNameById(uint32_t(mount.sfLookFace),
                                                                                  hasFlown, &mount));
    level_->setText("LV." + to_string(mount.level));
    bonuses_->setValues({to_string(mount.dwStrChg), to_string(mount.dwIntChg),
                         PropTable::attack(mount.dwStaChg), to_string(mount.dwSpiChg),
                         PropTable::rate(mount.dwPhyAtt)});
}

} // namespace modules::playerDetails
