/*
 * Lists the looks open to the current mount and lets the player put one on or take it off. The
 * selected id is kept in the shared mount store as curMriage, not in the page: onSelected() writes
 * it, and showDetails() and onMriageClick() read it back. Both buttons only send requests, so
 * which of them is visible follows from the look found on the mount at the next showDetails().
 */
#include "modules/mount/views/MirageBuild.h"

#include "config/FeatureLookups.h"
#include "config/LiteHandler.h"
#include "config/StaticLookups.h"
#include "modules/mount/views/AdvanceBuild.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/pet/PetNetLogic.h"
#include "stores/BagLinks.h"
#include "stores/MountCustomRoles.h"
#include "widgets/FittedImage.h"
#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::mount {

using config::MriageStaticConfig;
using stores::AnimalLinkManage;
using stores::MountCustomRoles;

namespace {

// Two keys, so that putting a look on does not hold up taking one off.
constexpr std::string_view putOnThrottle = "mriage_mount_CD", takeOffThrottle = "cancel_mriage_mount_CD";

MountCustomRoles& mounts() {
    return stores::CustomPools::mountCustomRols();
}

class MountItemCell final : public ListCell {
public:
    MountItemCell(double width, double height) : ListCell(width, height, "SubBg9", "SubBg8") {}

    void construct() override {
        ListCell::construct();
        constexpr double margin = 5;
        Area rest = area().inset(margin);
        // The label is made before the picture because its height decides how much is cut from the
        // bottom. The picture gets what remains.
        date_ = add<MarkupLabel>(" ", colours::white, Layout("mount", "mirage").fontSize("dateSize"));
        place(date_).centre(rest.cutBottom(date_->height()));
        picture_ = add<FittedImage>(rest, FittedImage::keepShape);
    }

private:
    // An id without an item hides the picture but still gets a caption: not activated, expired in
    // red, or running in green.
    void show(uint32_t id) override {
        const auto* const item = config::ItemConfig::getItemStaticData(int32_t(id));
        picture_->setVisible(item != nullptr);
        if (item) picture_->show("mountIcon", config::LiteHandler::mountInstead(item->icon));
        const net::MriageVo* const card = mounts().getMriageByType(int32_t(id));
        if (!card) return date_->setHtmlText("未被激活");
        const bool expired = MountCustomRoles::isMriageOutTime(*card);
        date_->setHtmlText(inColour(expired ? colours::red : colours::green, expiryText(card->endTime)));
    }

    Ref<FittedImage> picture_;
    Ref<MarkupLabel> date_;
};

} // namespace

void MirageBuild::construct() {
    LivePage::construct();
    const double gap = layout_.gap();
    Area rest = area();
    const Area left = addPanel(*this, rest.cutLeft(rest.width * layout_.number("scale"), gap)).inset(gap);
    list_ =
        add<ScrollList>(left, cells<MountItemCell>(left.width - gap, layout_.number("cellH")), uint32_t(gap));
    list_->setName("appearances");
    addDetails(addPanel(*this, rest));

    startThrottle(putOnThrottle);
    startThrottle(takeOffThrottle);
    list_->on(events::CHANGE, this, &MirageBuild::onSelected);
    putOn_->onClick(this, &MirageBuild::onMriageClick);
    takeOff_->onClick(this, &MirageBuild::onCancelMriageClick);
    follow(AnimalLinkManage::updateMount, AnimalLinkManage::updateMriage);
}

void MirageBuild::addDetails(Area rest) {
    const double gap = 2 * layout_.gap(), size = layout_.fontSize();
    name_ = addHeading(*this, rest, " ", "TitleBgRed");
    name_->setName("appearanceName");
    const Area top = rest.cutTop(rest.height * layout_.number("prcent")).inset(gap);
    introduction_ = addScrollText(*this, top, uint32_t(layout_.number("fontSize")));

    addHeading(*this, rest, "幻化后获得技能");
    rest = rest.inset(gap);
    skill_ = add<SkillIcon>();
    skill_->setLevelFlag(false);
    place(skill_).top(rest).centreX(rest);
    skillName_ = add<UiLabel>(" ", colours::yellow, size);
    place(skillName_).below(skill_).centreX(rest);

    putOn_ = add<BlueButton2>("  幻 化  ", fontSize());
    takeOff_ = add<BlueButton2>("  取 消  ", fontSize());
    // Both buttons take the same spot. showDetails() never shows the two together, and shows
    // neither when no form is selected.
    for (const auto& button : {putOn_, takeOff_}) place(button).right(rest).bottom(rest);
    rest.cutBottom(putOn_->height(), layout_.gap());
    // Cuts away everything down to the lower edge of the skill's name. With rest.y at 100 and a
    // name 20 high at y 160, that is 80.
    rest.cutTop(skillName_->y() + skillName_->height() - rest.y, layout_.gap());
    skillText_ = addScrollText(*this, rest, uint32_t(layout_.number("fontSize")));
}

void MirageBuild::refresh() {
    // Without a mount the list keeps its entries, while the details are still redrawn.
    if (const config::PetVo* const mount = curMount())
        list_->setData(MriageStaticConfig::getAdvanceUpOneIds(uint32_t(mount->understand)));
    showDetails();
}

void MirageBuild::onSelected() {
    if (list_->selectedData <= 0) return;
    mounts().curMriage = uint32_t(list_->selectedData);
    showDetails();
}

void MirageBuild::showDetails() {
    const auto id = int32_t(mounts().curMriage);
    // An id of 0 stands for no selection, and the details then show their placeholder texts.
    const config::MriageStaticVo* const form =
        id ? MriageStaticConfig::getMriageById(uint32_t(id), openSystem::OpenSystemLogic::isOpenDjinni())
           : nullptr;
    const int32_t worn = curMount() ? curMount()->dwLookface : 0;
    // A form is worn under its own id or its immortalId. For a form 12 with immortalId 34, a worn
    // 12 or 34 offers taking off, and a worn 56 offers putting on. The test for 0 keeps a bare
    // mount from matching an immortalId of 0.
    const bool inEffect = form && worn != 0 && (worn == id || worn == form->immortalId);
    putOn_->setVisible(form && !inEffect);
    takeOff_->setVisible(inEffect);

    name_->setText(form ? form->name : "坐骑名称：无  ");
    // The coloured caption makes this text markup, so the introduction is escaped lest its own
    // characters be read as tags.
    introduction_->setText(inColour(colours::yellow, "坐骑介绍：") +
                           escapeMarkup(form ? form->introduce : "无"));
    const auto skill = skillOfForm(form);
    skill_->showIcon(skill);
    skillName_->setText(skill ? skill->getSkillName() : "");
    skillText_->setText(form ? form->getMode : "");
}

void MirageBuild::onMriageClick() {
    if (!curMount() || isThrottled(putOnThrottle)) return;
    const auto id = int32_t(mounts().curMriage);
    const net::MriageVo* const card = mounts().getMriageByType(id);
    // A missing or expired card ends in a hint, and no request is sent.
    if (!card) return hint("幻化卡未被激活");
    if (MountCustomRoles::isMriageOutTime(*card)) return hint("幻化卡已过期");
    MountNetAction::doMountMirage(curMount()->id, id);
}

void MirageBuild::onCancelMriageClick() {
    // Only the mount's id is sent. The selected form matters just for whether this button is
    // visible.
    if (curMount() && !isThrottled(takeOffThrottle)) pet::PetNetLogic::requestCancelCard(curMount()->id);
}

} // namespace modules::mount
