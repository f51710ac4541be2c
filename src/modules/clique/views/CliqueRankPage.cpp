// The boss damage board. It starts empty and asks for its figures every other second.

#include "modules/cityWar/CityWarNetLogic.h"
#include "modules/clique/CliqueController.h"
#include "modules/clique/CliqueLogic.h"
#include "modules/scene/SceneLogic.h"
#include "net/messages/SmallActionType.h"
#include "widgets/LinkManagers.h"
#include "widgets/PanelLines.h"

namespace modules::clique {

using scene::SceneLogic;

namespace {

// The interval counts updateTime signals. rowsInView sets the height of a row, while rowsAskedFor
// goes into the request, so ten entries fill two views of the list.
constexpr int32_t REFRESHINTERVAL = 2, rowsInView = 5, rowsAskedFor = 10;

uint32_t colourOf(std::string_view name) {
    return Layout("contests", "clique").colour(name);
}

// One player's row on the board. The list hands it only the player's id; damage, name and rank are
// looked up in the latest reply whenever the row is shown.
class CliqueListItem final : public ListCell {
public:
    CliqueListItem(double width, double height, double size) : ListCell(width, height), textSize_(size) {}

    void construct() override {
        ListCell::construct();
        name_ = add<LinkLabelButton>(" ", colours::white, textSize_);
        damage_ = add<UiLabel>(" ", colours::white, textSize_);
        Area half = area(); // the name needs the rest
        // The damage may use the right 55 percent of the row at most; the name gets its place
        // later, in show.
        half.cutLeft(half.width * 0.45);
        place(damage_).right(half).centreY(half).within(half);
        name_->onClick(this, [this] { net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, player_); });
    }

private:
    void show(uint32_t player) override {
        constexpr std::string_view podium[] = {"fstColor", "secColor", "thdColor"};
        const auto& reply = CliqueData::getInstance().cliqueInfo;
        // With no reply, or with one that lacks this player, the row keeps the texts it had.
        if (!reply) return;
        const auto& board = *reply;
        const auto found = std::ranges::find(board.othersDamage, int32_t(player), &net::CliqueDamageVo::id);
        if (found == board.othersDamage.end()) return;
        const net::CliqueDamageVo& entry = *found;
        // The rank is the position in the reply, counted from 0, so the board relies on the order
        // in which the entries arrive. Positions 0 to 2 take the podium colours; position 3 takes
        // infoColor and is labelled "4、".
        const auto rank = size_t(found - board.othersDamage.begin());
        const uint32_t colour = colourOf(rank < std::size(podium) ? podium[rank] : "infoColor");
        player_ = entry.id;
        damage_->setTextColor(colour);
        damage_->setText(CliqueLogic::damageText(entry.damage, board.totalBossHp));
        name_->setLabel(inColour(colour, std::to_string(rank + 1) + "、" + entry.name));
        // The name comes last, because the room left for it depends on the width of the damage
        // text set above.
        Area rest = area();
        rest.cutRight(damage_->width());
        place(name_).left(rest).centreY(rest).within(rest);
    }

    double textSize_;
    int32_t player_ = 0;
    Ref<UiButton> name_;
    Ref<UiLabel> damage_;
};

// The page works in a loop: timeUpdate sends a query, the reply is kept in CliqueData, and its
// changed signal brings showData to fill in the lines and the list.
class CliqueRankPage final : public PanelLines {
public:
    void construct() override {
        PanelLines::construct();
        players_ = addLine("参与人数：", colourOf("infoColor"));
        const double size = Layout("contests").fontSize("noteSize");
        own_ = addLine("您造成的伤害", colourOf("selfColor"), size);
        addDivider(*this, addRoom(0.2));
        const Area rows = addRoom(rowsInView);
        list_ =
            addPlainList(*this, rows, cells<CliqueListItem>(rows.width, rows.height / rowsInView, size), 0);
        list_->setName("damageRanks");
        TimeUpdateLinkManager::updateTime.on(this, &CliqueRankPage::timeUpdate);
        CliqueData::getInstance().changed.on(this, &CliqueRankPage::showData);
    }

private:
    void timeUpdate() {
        // The count goes up before the test, so with an interval of 2 the first query leaves at
        // the second tick and the next at the fourth.
        if (++ticks_ % REFRESHINTERVAL != 0) return;
        if (SceneLogic::isFbCityWar())
            cityWar::CityWarNetLogic::queryCityWarFbInfo();
        else
            net::smallAction(net::PlayerSmallActionType::MSG_CLIQUE_RANK, {1, rowsAskedFor});
    }

    // Needs cliqueInfo to be set, which keepDamages does before it raises changed.
    void showData() {
        const auto& board = *CliqueData::getInstance().cliqueInfo;
        players_->setHtmlText("参与人数：" + std::to_string(board.joinAmount));
        own_->setHtmlText("您造成的伤害 " + CliqueLogic::damageText(board.damage, board.totalBossHp));
        Ids players;
        for (const auto& entry : board.othersDamage) players->push_back(entry.id);
        list_->setData(players);
    }

    int32_t ticks_ = 0;
    Ref<MarkupLabel> players_, own_;
    Ref<ScrollList> list_;
};

} // namespace

// The title is chosen once, from the scene at the time of the call, whereas timeUpdate checks the
// scene again before each query.
Ref<UiPage> makeCliqueRankPanel() {
    const auto panel = make<CatapultPage>();
    panel->setTitle(SceneLogic::isFbCityWar() ? "城战副本" : "邪影重生");
    panel->render(kind<CliqueRankPage, CatapultRender>());
    return panel;
}

} // namespace modules::clique
