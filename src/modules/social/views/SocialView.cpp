/*
 * Supplies the measures, captions, grounds and tabs that the social pages share, and the base of
 * their rows and paged lists. addHeading() and addFoot() shrink the Area they are handed, so the
 * order of calls decides what lies where. A FaceRow makes its widgets in construct(); its show
 * methods and placeButtons() use them and must come later. SocialPages asks through its callback
 * and takes the answers in pageArrived().
 */
#include "modules/social/views/SocialView.h"

#include "config/StaticData.h"
#include "config/StaticRecords.h"
#include "widgets/Panels.h"
#include "widgets/Portraits.h"

namespace modules::social {

double gap() {
    return Layout("social").gap();
}

uint32_t smallFont() {
    return Layout("social").fontSize("smallSize");
}

std::string captioned(std::string_view caption, std::string_view value) {
    return inColour(orange, caption) + escapeMarkup(value);
}

std::string mapName(int32_t mapId, std::string unknown) {
    const auto* const map = CustomPools::staticData().mapConfig.find(mapId);
    return map ? map->name : unknown;
}

void addHeading(UiPage& page, Area& rest, std::string title) {
    addTitleBar(page, rest.cutTop(ListHeader::usualHeight(), gap() / 2), std::move(title));
}

Area addRecess(UiPage& page, const Area& area) {
    place(page.add<Background>("SubBg7")).fill(area);
    return area.inset(gap());
}

// The height is that of the content; the two extra gaps are what addRecess() takes off again at
// its edges.
Area addFoot(UiPage& page, Area& rest, double height) {
    return addRecess(page, rest.cutBottom(height + 2 * gap(), gap()));
}

Ref<UiPage> addPrompt(UiPage& page, const Area& area, std::string text) {
    const auto label = make<UiLabel>(std::move(text), colours::title, fontSize(22));
    const auto prompt =
        page.add<UiPage>(area.centred(label->width() + 10 * gap(), label->height() + 6 * gap()));
    place(prompt->add<Background>("SubBg14")).fill(prompt->area());
    prompt->addChild(label);
    place(label).centre(prompt->area());
    return prompt;
}

Tab pictureTab(Tab tab, std::string id, std::string normal, std::string down, int32_t badge) {
    return std::move(tab).withId(std::move(id)).withButton([=]() -> Ref<UiTabButton> {
        const auto button = make<UINumTabButton>(skin(normal), skin(down), 0, skin(down));
        const Layout layout("social", "sideTab");
        place(button).size(layout.number("width"), layout.number("height"));
        button->setNumId(badge);
        return button;
    });
}

Ref<FreeTabView> addSideTabs(UiPage& page, std::vector<Tab> tabs) {
    Area rest = page.area().inset(gap());
    const Area buttons = rest.cutRight(Layout("social", "sideTab").number("width"), gap());
    return page.add<FreeTabView>(rest, buttons, std::move(tabs));
}

// FaceRow

static constexpr double border = 3;

// Two lines and both borders must fit, whatever the layout says: lines of 30 and 24 need 60, so a
// configured 50 becomes 60, while 70 stays.
FaceRow::FaceRow(double width)
    : ListCell(width,
               std::max(Layout("social").number("rowHeight"),
                        linesHeight(1, fontSize()) + linesHeight(1, smallFont()) + 2 * border),
               "SubBg27", "SubBg28") {}

void FaceRow::construct() {
    ListCell::construct();
    Area rest = area().inset(border);
    const Area picture = rest.cutLeft(rest.height, gap());
    icon_ = add<BaseIcon>(2, nullptr, nullptr, Rect(), true);
    icon_->setSize(picture.width, picture.height);
    icon_->moveTo(picture.x, picture.y);
    icon_->setTouchable(false);
    icon_->setTouchChildren(false);

    name_ = add<UiLabel>("", colours::title, fontSize());
    detail_ = add<UiLabel>("", colours::white, smallFont());
    note_ = add<UiLabel>("", colours::cyan, smallFont());
    // cutTop() leaves the lower half in rest for the other two labels, so the name has to be
    // placed first.
    place(name_).left(rest).centreY(rest.cutTop(rest.height / 2)).within(rest);
    place(detail_).left(rest).centreY(rest);
    place(note_).left(rest, 5 * smallFont()).centreY(rest).within(rest);
}

// The callback is set before setIcon(), so that a picture which loads at once still finds it. It
// holds a plain pointer, since a Ref in the icon's own callback would keep the icon alive.
void FaceRow::showPlayer(const std::string& name, int32_t face, bool online) {
    name_->setText(name);
    // A picture that arrives lifts the veil.
    icon_->loadCompleteFun = [icon = icon_.get(), online] { icon->setEnabled(online); };
    icon_->setIcon(portraitUrl(face));
    icon_->setEnabled(online);
    name_->setTextColor(online ? colours::title : colours::grey);
}

void FaceRow::showContact(const config::FriendVo& contact) {
    showPlayer(contact.name, int32_t(contact.face), contact.isOnline != 0);
    detail_->setText("lv：" + std::to_string(contact.level));
}

// The name and the note end where the buttons begin, so a long name does not run under them.
void FaceRow::placeButtons(Widgets buttons) {
    const Area taken = placeRow(std::move(buttons), gap()).right(area(), gap()).centreY(area());
    Place({name_, note_}).within({0, 0, taken.x, getHeight()});
}

// SocialPages

void SocialPages::reload() {
    requestPage(shownPage());
    requestPage(shownPage() + 1);
}

// Page 2 is requested when the ids held first fill a page. With 8 rows, 8 ids from page 1 request
// it, and a repeated answer with 8 does not; after a drop to 7 the next full page 1 requests it
// again. The exchange stands first in the condition, so the flag is updated whichever page came.
void SocialPages::pageArrived(const Ids& ids, int32_t page) {
    setData(ids);
    const bool isFull = ids.size() >= int32_t(row());
    if (!std::exchange(hadFullPage_, isFull) && isFull && page == 1) requestPage(2);
}

} // namespace modules::social
