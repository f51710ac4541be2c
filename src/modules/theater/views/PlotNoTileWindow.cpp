/*
 * Lays out a portrait and a line that types itself, in a window as wide as the stage and standing
 * on its bottom edge. The constructor fixes the size, construct() fills it from the record, and
 * from then on the click handler asks the line whether it is still typing.
 */
#include "modules/theater/views/PlotNoTileWindow.h"

#include "embedded/Embedded.h"
#include "modules/npcChat/FacePage.h"

namespace modules::theater {

PlotNoTileWindow::PlotNoTileWindow(config::ScriptVo& record, bool heroSpeaks)
    : NoTileWindow(Config::STAGEWIDTH, toInt(Config::STAGEHEIGHT * Layout("plotWindow").number("bgHeight")),
                   make<UiPage>(), skin("SubBg31"), embedded::skinGrid("SubBg31")),
      record_(&record),
      heroSpeaks_(heroSpeaks) {}

void PlotNoTileWindow::construct() {
    constexpr int64_t millisecondsEach = 10;
    constexpr double faceLift = 10;
    NoTileWindow::construct();
    setName("talkWindow");
    const Layout layout("plotWindow");
    const double padding = layout["textArea"].number("textPadding");
    const auto face = add<npcChat::FacePage>();
    // A record whose name is the text "null" speaks for the hero and shows his name, provided
    // there is a hero.
    const bool namesHero = record_->playername == "null" && stores::hero();
    face->showData(int32_t(record_->face), namesHero ? stores::hero()->name : record_->playername);

    Area rest = area().inset(layout["plotFacePage"].number("padding"), padding);
    // The face's strip must be cut before the line is made, because the line wraps at the width
    // that is left in rest.
    const Area side =
        heroSpeaks_ ? rest.cutLeft(face->getWidth(), padding) : rest.cutRight(face->getWidth(), padding);
    place(face).left(side).bottom(area(), faceLift);
    line_ = add<TypedText>(rest.width, record_->talk, millisecondsEach);
    line_->moveTo(rest.x, rest.y);
    setY(Config::STAGEHEIGHT - getHeight());

    on(events::CLICK, this, [this](Event&) { line_->isTyping() ? line_->complete() : close(); });
}

} // namespace modules::theater
