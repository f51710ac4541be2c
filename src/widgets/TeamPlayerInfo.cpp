/*
 * Lays out a team member's cell from the "teamInfo" entry of the window configuration; the setters
 * then only change the parts made here. initUi() has to run before them, and before the size is
 * asked for, since that is the panel's.
 */
#include "widgets/TeamPlayerInfo.h"

#include "config/UiConfig.h"
#include "widgets/Background.h"

namespace widgets {

using namespace platform;
using config::Element;

void TeamPlayerInfo::initUi() {
    UiItem::initUi();
    const Element layout = config::WindowsConfig::configXML()["teamInfo"];
    const Element level = layout.styled("level"), name = layout.styled("name");
    const Element life = layout.styled("bar1"), mana = layout.styled("bar2");

    panel_ = make<PlayerInfo>(skin("TeamPlayerInfoBg"), level.number("fontSize"));
    panel_->moveLevel(level.number("x"), level.number("y"));
    panel_->setBar1Size(life.number("width"), life.number("height"));
    panel_->moveBar1(life.number("x"), life.number("y"));
    panel_->setBar2Size(mana.number("width"), mana.number("height"));
    panel_->moveBar2(mana.number("x"), mana.number("y"));
    addChild(panel_);

    name_ = make<ui::UiLabel>("", name.colour(), name.number("fontSize"));
    name_->moveTo(name.number("x"), name.number("y"));
    // The name may run from its own left edge to the right edge of the panel.
    name_->setRoom(getWidth() - name_->x());
    addChild(name_);
    // Added after the panel and the name, so it is drawn over both.
    addChild(make<Picture>(skin("TeamPlayerInfoBg1")));

    flag_ = make<Picture>(skin("TeamFlag1"));
    flag_->setX(getWidth() - flag_->width());
    addChild(flag_);
}

void TeamPlayerInfo::setPlayerName(std::string_view name) {
    if (name != name_->text()) name_->setText(name);
}

// Takes the level and the grey look of an offline member off the cell, so that neither shows on
// the next one.
void TeamPlayerInfo::clear() {
    UiItem::clear();
    panel_->levelLabel().setText("");
    panel_->setGrey(false);
}

} // namespace widgets
