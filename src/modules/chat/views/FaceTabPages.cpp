/*
 * Builds a framed pop-up with a strip of tabs on its right and one page beside it. A constant
 * table pairs each tab's label and element name with the function that makes its page. showPage
 * looks that table up by the selected index, drops the old page and adds a new one in the area
 * that construct has measured. A page can be selected only after construct, which creates the tabs
 * and that area. The close button merely hides the pop-up, so its tabs and page stay as they were.
 */
#include "modules/chat/views/FaceTabPages.h"

#include "config/StaticRecords.h"
#include "config/events/ChatEventList.h"
#include "modules/bag/BagLogic.h"
#include "modules/bag/BagTurnPages.h"
#include "modules/chat/FaceTurnPage.h"
#include "modules/petCard/CardBag.h"
#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/PetCardLogic.h"
#include "stores/PetCardRoles.h"
#include "ui/UiUtils.h"

namespace modules::chat {

using stores::CustomPools;

namespace {

// A tap raises the text that the label holds at that moment, so the phrase sent is the one shown
// last.
class UsefulItem final : public ListCell {
public:
    // This height fits a single line and serves only until show has measured the phrase.
    explicit UsefulItem(double width) : ListCell(width, fontSize(15) + margins(), "", "SubBg8") {}

    void construct() override {
        ListCell::construct();
        label_ = add<Paragraph>(getWidth() - 2 * indent, "", colours::white, fontSize(15));
        line_ = add<Background>(DivLine1);
        on(CANCEL_SELECTED, this,
           [this](Event&) { net::raise(config::ChatEventList::CHAT_INSERT_USEFUL, label_->text()); });
    }

private:
    static constexpr double indent = 16;
    static double margins() { return UiConfig::isLarge() ? 40 : 20; }

    // The row is as high as its phrase.
    void show(uint32_t id) override {
        // The ids come from the keys of this same table in makePhrasesPage, so find is expected to
        // hit.
        label_->setText(CustomPools::staticData().usefulWord.find(int32_t(id))->word);
        // A label 45 high gives a row of 65, or of 85 on the large layout. The size is set before
        // the placing, which goes by the row's area.
        setBgSize(getWidth(), label_->height() + margins());
        place(label_).left(area(), indent).centreY(area());
        place(line_).fillX(area(), indent / 2).bottom(area());
    }

    Ref<Paragraph> label_;
    Ref<Background> line_;
};

Ref<UiPage> makeFacesPage(const Area& area) {
    return make<FaceTurnPage>(area);
}

Ref<UiPage> makePhrasesPage(const Area& area) {
    std::vector<int32_t> ids;
    for (const auto& [id, row] : CustomPools::staticData().usefulWord) ids.push_back(id);
    const auto list = make<ScrollList>(area, cells<UsefulItem>(area.width));
    // Turned off before the data goes in, so that it already holds when the list fills.
    list->isSelectFirst = false;
    list->setData(Ids(std::move(ids)));
    return list;
}

Ref<UiPage> makeBagPage(const Area& area) {
    const auto grid = make<bag::BagTurnPages>(area, bag::ItemPosType::CHAT);
    grid->setData(bag::BagLogic::getChatBagDatas());
    return grid;
}

// The main cards, then the vice cards.
std::vector<int32_t> getChatPetSorts() {
    using petCard::PetCardLogic::sortViceCards;
    // Each group is sorted by itself before they are joined. One sort of the joined list could mix
    // them.
    std::vector<int32_t> ids = sortViceCards(*CustomPools::petCardsPools().mainCardIds());
    const std::vector<int32_t> vice = sortViceCards(*CustomPools::petCardsPools().viceCardIds());
    ids.insert(ids.end(), vice.begin(), vice.end());
    return ids;
}

Ref<UiPage> makeCardsPage(const Area& area) {
    const auto grid = make<petCard::CardBag>(area, petCard::CardCellRules{.onTap = petCard::showChatCard});
    grid->setData(getChatPetSorts());
    return grid;
}

// The rows must stand in the order of FaceTabPages::Page, because showPage uses the selected index
// here: cards is 3 and takes the fourth row. The line breaks stack a label's characters for the
// upright strip.
constexpr struct {
    std::string_view label, name;
    Ref<UiPage> (*make)(const Area&);
} pages[] = {
    {"表\n情", "facesTab", makeFacesPage},
    {"常\n用\n语", "phrasesTab", makePhrasesPage},
    {"背\n包", "bagTab", makeBagPage},
    {"梦\n灵", "cardsTab", makeCardsPage},
};

} // namespace

void FaceTabPages::construct() {
    constexpr double tabGap = 2, tabWidening = 1.6; // for a finger
    UiPage::construct();
    setName("chatPopUp");
    const Layout layout("chat");
    std::vector<Ref<UiTabButton>> buttons;
    for (const auto& page : pages) {
        buttons.push_back(
            make<BlueTabButton>(std::string(page.label), layout.fontSize("faceTabButtonFontSize")));
        UiTabButton& button = *buttons.back();
        button.setName(std::string(page.name));
        // The width is rounded down to a whole number: 33 becomes 52.
        place(buttons.back()).size(std::floor(button.width() * tabWidening), button.height());
    }
    Area frame = area();
    // The cut shrinks frame itself, so both backgrounds and the page area below leave the strip
    // free.
    const Area strip = frame.cutRight(buttons[0]->width());
    place(add<Background>("SubBg3")).fill(frame.inset(2));
    place(add<Background>("Frame1")).fill(frame);
    tabs_ = add<UiTabButtons>(buttons, tabGap, UiFrameworkConfig::DIR_V);
    placeColumn(buttons, tabGap); // the strip takes its tabs to be equally high
    place(tabs_).left(strip).top(strip);
    const auto close = add<CloseButton>();
    close->setName("closePopUp");
    place(close).right(area()).above(frame, tabGap);
    pageArea_ = frame.inset(layout.number("popUpMargin"));

    // Subscribed once pageArea_ is set, since showPage makes its page to that size. No page exists
    // until a selection is reported.
    tabs_->on(UiItem::SELECTED, this, &FaceTabPages::showPage);
    close->onClick(this, [this] { setVisible(false); });
}

// A page is made anew at each selection, so the bag and the cards are shown as they are now.
void FaceTabPages::showPage() {
    drop(page_);
    page_ = pages[selected()].make(pageArea_);
    addChild(page_);
}

} // namespace modules::chat
