/*
 * Shows the guild's log as a grid of rows in a window that dims the stage. Each row fetches its
 * entry from UnityLogic when it is shown and writes the time in one fixed colour and the text in a
 * colour chosen by the entry's type.
 */
#include "modules/guild/views/UnityLogWindow.h"

#include "modules/guild/views/ServerGrid.h"
#include "platform/utils/TimerUtils.h"

namespace modules::guild {

namespace {

// Each range is given by its last type, and the first that fits wins, so the table must stay in
// ascending order. Type 4 passes 0, 2 and 3 and takes the colour of 5; types from 23 up match
// nothing and become black.
uint32_t colourOf(uint32_t type) {
    constexpr struct {
        uint32_t lastType, colour;
    } ranges[] = {{0, 0x000000}, {2, 0x00ffff},  {3, 0xffff00},  {5, 0x00ff00},
                  {8, 0xffcc00}, {11, 0xffff00}, {21, 0x00ff00}, {22, 0xff8a00}};
    for (const auto& range : ranges)
        if (type <= range.lastType) return range.colour;
    return colours::black;
}

class UnityLogsItem : public ListCell {
public:
    explicit UnityLogsItem(double width) : ListCell(width, ListHeader::usualHeight(), "SubBg9") {}

    void construct() override {
        ListCell::construct();
        line_ = add<MarkupLabel>();
        place(line_).left(area(), gap()).centreY(area()).within(area().inset(gap(), 0));
    }

private:
    void show(uint32_t index) override {
        constexpr uint32_t timeColour = 0x2aff00;
        const config::UnityLogsVo* const entry = UnityLogic::getUnityLog(int32_t(index));
        // Clears the line, so that the row does not go on showing an earlier entry.
        if (!entry) return line_->setText("");
        line_->setHtmlText(inColour(timeColour, platform::TimerUtils::getFullDateTime(entry->time * 1000)) +
                           " " + inColour(colourOf(entry->type), entry->context));
    }

    Ref<MarkupLabel> line_;
};

} // namespace

void UnityLogWindow::construct() {
    constexpr uint32_t mostRows = 12;
    ModalWindow::construct();
    const Area inside = area().inset(gap());
    add<ServerGrid>(inside, UnityPages::logs, cells<UnityLogsItem>(inside.width),
                    ServerGridOptions{.maxRows = mostRows})
        ->setName("logList");
}

} // namespace modules::guild
