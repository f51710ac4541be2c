/*
 * Draws a mount's name, animation, combat power and bonuses from a PetVo. construct() lays out the
 * labels and must run before show(), which only fills them. MountFace hands the look to its
 * MountPortrait, while MountProp lists its rows in the order of bonusNames. No panel keeps the
 * PetVo, so show() has to be called again when the record changes.
 */
#include "modules/mount/MountPanels.h"

#include "config/LiteHandler.h"
#include "config/RoleRecords.h"
#include "engine/Actions.h"
#include "engine/Dir.h"
#include "modules/mount/MountForms.h"
#include "modules/mount/PageParts.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/Mount.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"
#include "widgets/Panels.h"

namespace modules::mount {

std::string shownName(const config::PetVo& mount) {
    // Looks from 100,000 on are item types, so the item gives the name; below that the mount's own
    // name is used.
    constexpr int32_t firstItem = 100'000;
    return mount.sfLookFace < firstItem ? mount.name : itemName(mount.sfLookFace);
}

void MountPortrait::construct() {
    UiPage::construct();
    setTouchable(false);
    const double side = Layout("mount").number("figureSize");
    // The icon keeps its full size and is scaled to the shorter side: with a side of 400, an area
    // of 300 by 200 gives 0.5 and a centred square of 200.
    const double scale = std::min(getWidth(), getHeight()) / side;
    addPanel(*this, area(), "MountGlow");
    icon_ = add<AnimationIcon>();
    icon_->setBgFlag(false);
    icon_->setSize(side, side);
    icon_->setScaleX(scale);
    icon_->setScaleY(scale);
    const Area square = area().centred(side * scale, side * scale);
    icon_->moveTo(square.x, square.y);
}

void MountPortrait::show(int32_t look) {
    const int32_t model = scene::AnimalLogic::getMountFace(look);
    // A refresh with an unchanged look ends here; building a new unit would start the animation
    // over.
    if (uint32_t(model) == icon_->animationType) return;
    if (model == 0) {
        icon_->clearAnimation();
    } else {
        icon_->setAnimationUnit(make<scene::Mount>(config::LiteHandler::mountInstead(model)));
        icon_->activate(engine::Actions::IDEL, engine::Dir::LBOTTOM, true);
    }
    // Holds the model asked for, not what mountInstead() made of it, because the check above
    // compares the former.
    icon_->animationType = uint32_t(model);
}

void MountFace::construct() {
    UiPage::construct();
    const double gap = Layout("mount").gap();
    Area rest = addPanel(*this, area());
    name_ = addHeading(*this, rest, "坐骑名字", "TitleBgRed");
    name_->setName("mountName");
    portrait_ = add<MountPortrait>(rest);
    score_ = add<MarkupLabel>("战斗力:", colours::yellow);
    place(score_).right(rest, gap).bottom(rest, gap);
}

void MountFace::show(const config::PetVo* mount) {
    name_->setText(mount ? shownName(*mount) : "坐骑名字");
    score_->setHtmlText(mount ? "战斗力：" + inColour(colours::white, mount->dwScore) : "战斗力:");
    portrait_->show(mount ? mount->sfLookFace : 0);
}

void MountProp::construct() {
    UiPage::construct();
    constexpr double margin = 8;
    Area rest = addPanel(*this, area());
    addHeading(*this, rest, "坐骑为主人增加：");
    rest = rest.inset(margin / 2);
    const double rowHeight = rest.height / double(bonusNames.size());
    for (size_t row = 0; row < bonusNames.size(); ++row) {
        const Area strip = addPanel(*this, rest.cutTop(rowHeight).inset(0, 2), "SubBg9");
        rows_.push_back(add<MarkupLabel>("", colours::white, fontSize(16)));
        // Looks the label up in rows_, so it must come after the push_back.
        showValue(row, "");
        place(rows_.back()).left(strip, margin).centreY(strip);
    }
}

void MountProp::show(const config::PetVo& mount) {
    // In the order of bonusNames; a bonus added there needs a pair here too.
    const std::pair<int64_t, int64_t> baseAndTotal[] = {{mount.dwfirStrChg, mount.dwStrChg},
                                                        {mount.dwfirIntChg, mount.dwIntChg},
                                                        {mount.dwfirStaChg, mount.dwStaChg},
                                                        {mount.dwfirSpiChg, mount.dwSpiChg},
                                                        {mount.dwfirAgiChg, mount.dwPhyAtt}};
    for (size_t row = 0; row < rows_.size(); ++row) {
        const auto [base, total] = baseAndTotal[row];
        // A base of 100 and a total of 130 show as the texts for 100 and, in brackets, 30.
        showValue(row, bonusText(row, base) + "（+" + bonusText(row, total - base) + "）");
    }
}

void MountProp::showValue(size_t row, std::string_view value) {
    constexpr size_t attackRow = 2;
    constexpr uint32_t titleColour = 0x06b3fb, attackColour = 0xfb2306;
    rows_[row]->setHtmlText(inColour(titleColour, std::string(bonusNames[row]) + "：") +
                            inColour(row == attackRow ? attackColour : colours::white, value));
}

} // namespace modules::mount
