/*
 * Fills the panel with the guilds that ask for an alliance, a row for each. The two server calls
 * go to the base row, which ties them to its buttons, so the rows here merely fill the room left
 * beside these with the guild's data. The list draws on the same source as the count in UnityAlly.
 */
#include "modules/guild/views/UnityAllyRequestJoin.h"

#include "modules/guild/views/AnswerRow.h"
#include "modules/guild/views/ServerGrid.h"

namespace modules::guild {

namespace {

class UnityAllyRequestListItem : public AnswerRow {
public:
    explicit UnityAllyRequestListItem(double width)
        : AnswerRow(width, Layout("unity").number("requestHeight"), "同意", UnityNetLogic::acceptAllyRequest,
                    UnityNetLogic::refuseAllyRequest) {}

    void construct() override {
        AnswerRow::construct();
        name_ = add<UiLabel>("", colours::yellow, fontSize());
        leader_ = add<UiLabel>("", colours::white, fontSize());
        level_ = add<UiLabel>("", colours::green, fontSize());
        power_ = add<UiLabel>("", orange, fontSize());
        // Name and leader go in the left half, level and power in what cutLeft() leaves of the
        // room.
        Area rest = room();
        const Area names = rest.cutLeft(rest.width / 2, gap());
        placeColumn({name_, leader_}, 0).left(names).centreY(names).within(names);
        placeColumn({level_, power_}, 0).left(rest).centreY(rest).within(rest);
    }

private:
    void show(uint32_t id) override {
        // These guilds have a lookup of their own, apart from getUnityInfo() that the rows of
        // UnityAlly use.
        const net::UnityListItemVo* const guild = UnityLogic::getUnityAllyRequest(int32_t(id));
        if (!guild) return;
        name_->setText(guild->unityName);
        leader_->setText("帮主:" + guild->leaderName);
        level_->setText(std::to_string(guild->level) + "级帮派");
        power_->setText("战力:" + std::to_string(guild->power));
    }

    Ref<UiLabel> name_, leader_, level_, power_;
};

} // namespace

void UnityAllyRequestJoin::construct() {
    Overlay::construct();
    add<ServerGrid>(body(), UnityPages::allyRequests, cells<UnityAllyRequestListItem>(body().width),
                    ServerGridOptions{.reloadsAround = true})
        ->setName("allyRequests");
}

} // namespace modules::guild
