/*
 * Lists the players who have applied to the guild, with a portrait, a name, a level and a power in
 * each row. The base row receives the two requests, to accept and to reject, and this one only
 * draws the player it finds by id.
 */
#include "modules/guild/views/UnityRequestJoin.h"

#include "modules/guild/views/AnswerRow.h"
#include "modules/guild/views/ServerGrid.h"
#include "widgets/Portraits.h"

namespace modules::guild {

namespace {

class UnityRequestJoinListItem : public AnswerRow {
public:
    explicit UnityRequestJoinListItem(double width)
        : AnswerRow(width, Layout("unity").number("requestHeight"), "接受", UnityNetLogic::acceptRequest,
                    UnityNetLogic::rejectRequest) {}

    void construct() override {
        AnswerRow::construct();
        face_ = add<BaseIcon>(2);
        face_->setTouchable(false);
        // The portrait is a square as high as the row's room. It is placed first, because the
        // texts are set to its right.
        face_->setSize(room().height, room().height);
        name_ = add<UiLabel>("", colours::white, fontSize());
        figures_ = add<MarkupLabel>("", orange);
        place(face_).left(room()).top(room());
        placeColumn({name_, figures_}, 0).rightOf(face_, gap()).centreY(room()).within(room());
    }

private:
    void show(uint32_t id) override {
        const auto* const player = UnityLogic::getUnityRequestListInfo(int32_t(id));
        if (!player) return;
        // Portrait numbers are one above the stored value: sex 0 asks for portraitUrl(1).
        face_->setIcon(portraitUrl(player->sex + 1));
        // The name goes to the plain label and only numbers go into the markup, so that signs in a
        // name are not read as tags.
        name_->setText(player->name);
        figures_->setHtmlText(inColour(colours::green, "Lv." + std::to_string(player->level)) +
                              "  战力:" + std::to_string(player->power));
    }

    Ref<BaseIcon> face_;
    Ref<UiLabel> name_, figures_;
};

} // namespace

void UnityRequestJoin::construct() {
    Overlay::construct();
    add<ServerGrid>(body(), UnityPages::joinRequests, cells<UnityRequestJoinListItem>(body().width),
                    ServerGridOptions{.reloadsAround = true})
        ->setName("applicants");
}

} // namespace modules::guild
