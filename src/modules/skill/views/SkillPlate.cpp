/*
 * Draws the selected skill in the middle of a square plate and places its open slots around it.
 * The stage and the plate picture are made once, while the icons live in a layer of their own that
 * showSkill() empties and fills again at every call. Tapping a slot opens the pop-up for choosing
 * a book, with the slot's data as it was when drawn.
 */
#include "modules/skill/views/SkillPlate.h"

#include "modules/skill/SkillLogic.h"
#include "modules/skill/views/SelectCheatsAlert.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"
#include "widgets/Alerts.h"

namespace modules::skill {

using stores::CustomPools;

void SkillPlate::construct() {
    UiPage::construct();
    place(add<Background>("RoleStage")).fill(area());
    const Area room = area().inset(Layout("skill").gap());
    // The plate is limited by the shorter side of the room and by plateSize: a room of 500 by 400
    // with a plateSize of 450 gives a square of 400.
    const double side = std::min({room.width, room.height, Layout("skill", "martial").number("plateSize")});
    plate_ = room.centred(side, side);
    const auto picture = add<Image>();
    // The picture is fitted to the plate once it has loaded.
    picture->completeFun = [this, image = picture.get()] { place(image).fill(plate_); };
    picture->setUrl(imageUrl("uiIcon/SkillPlate"));
    icons_ = add<UiPage>();
}

void SkillPlate::showSkill(int32_t skillId) {
    // Cleared before the checks, so that an unknown skill leaves the plate empty and not with the
    // icons of the last one.
    icons_->disposeChildren();
    if (!CustomPools::skills().getSkill(skillId)) return;
    const auto centre = icons_->add<CheatsIcon>();
    centre->setTouchable(false);
    centre->showPicture(skillId);
    place(centre).centre(plate_);

    const auto slots = CustomPools::skills().slots.find(skillId);
    if (slots == CustomPools::skills().slots.end()) return;
    std::vector<int32_t> open;
    // Slots are numbered from 1, and one with colour 0 is closed and left out. Colours 3, 0 and 1
    // give the open slots 1 and 3.
    for (int32_t index = 1; index <= std::ssize(slots->second); ++index)
        if (slots->second[index - 1]->color > 0) open.push_back(index);
    // Half the difference keeps the outer icons within the plate: (400 - 60) / 2 = 170 from the
    // centre, plus an icon's half width of 30, is 200.
    const auto offsets = SkillLogic::getPoints(int32_t(open.size()), (plate_.width - CheatsIcon::size()) / 2);
    for (size_t i = 0; i < open.size(); ++i) addSlot(skillId, open[i], offsets[i]);
}

void SkillPlate::addSlot(int32_t skillId, int32_t index, Point offset) {
    const config::CheatsSlotVo& slot = *CustomPools::skills().slots.at(skillId)[index - 1];
    const config::CheatsInfoVo* const owned = CustomPools::skills().getCheatsById(slot.cheatsId);
    // A slot without an owned book leaves this null, and the icon then shows the invitation to put
    // one in, inside a ring of the slot's colour.
    const config::CheatsCfgVo* const book = owned ? bookRow(owned->type) : nullptr;

    const auto icon = icons_->add<CheatsIcon>();
    icon->setName("bookSlot" + std::to_string(index));
    icon->setColor(slot.color);
    if (book)
        icon->showPicture(book->icon);
    else
        place(icon->add<UiLabel>("放入\n秘籍", colours::white, fontSize(14))).centre(icon->area());
    place(icon).centre(plate_).shift(std::round(offset.x), std::round(offset.y));

    // Holds the slot's own number and not its place in the ring, since closed slots are skipped
    // there. Type 0 tells the pop-up that the slot is empty.
    const SelectCheatsAlert::Slot choice{skillId, index, slot.color, owned ? owned->type : 0};
    icon->on(UiItem::CANCEL_SELECTED, this, [choice](Event&) { showAlert<SelectCheatsAlert>(choice); });
}

} // namespace modules::skill
