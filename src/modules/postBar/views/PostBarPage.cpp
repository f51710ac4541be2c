/*
 * Supplies the measures, the path bar, the text with faces and the waiting overlay that the
 * forum's pages are built from. Sizes derive from the font size and the postBar layout. The
 * overlay is started by begin and ended by a send result, by its timeout or by its disposal.
 */
#include "modules/postBar/views/PostBarPage.h"

#include "widgets/Faces.h"
#include "widgets/LoadingView.h"

namespace modules::postBar {

double gap() {
    return Layout("postBar").gap();
}

double lineHeight() {
    // Rounded up to whole pixels: a font size of 20 with barLines at 1.83 would give 37.
    return std::ceil(fontSize() * Layout("postBar").number("barLines"));
}

bool passes(const std::string& refusal) {
    if (!refusal.empty()) hint(refusal);
    return refusal.empty();
}

// NavigationBar

void NavigationBar::construct() {
    UiPage::construct();
    setName("navigation");
    updateBar("");
}

void NavigationBar::updateBar(const std::string& second, const std::string& third,
                              std::function<void()> follow) {
    // The bar is built from nothing on each call, so its background has to be added again before
    // the crumbs.
    disposeChildren();
    place(add<Background>("ForumBar")).fill(area());
    double x = gap();
    const auto append = [&](const Ref<DisplayObject>& crumb) {
        place(crumb).at(x, 0).centreY(area());
        x += crumb->width();
    };
    const auto addCrumb = [&](const std::string& text, std::function<void()> action) {
        // The link's text is escaped because its label takes markup; the plain label gets the text
        // as it is.
        if (action) {
            const auto link = add<LinkLabelButton>(escapeMarkup(text), colours::title, fontSize());
            link->onClick(this, std::move(action));
            return append(link);
        }
        const auto label = add<UiLabel>(text, colours::white, fontSize());
        // Limits the label to what is left of the bar, so a long title doesn't run past its right
        // edge.
        label->setRoom(area().width - x - gap());
        append(label);
    };
    addCrumb("岚渊论坛", PostBarLogic::openMain);
    // A third crumb is shown only behind a second one.
    if (second.empty()) return;
    addCrumb(" > ", {});
    addCrumb(second, std::move(follow));
    if (third.empty()) return;
    addCrumb(" > ", {});
    addCrumb(third, {});
}

// FaceText

static platform::TextFormat textFormat(bool underlined) {
    platform::TextFormat format;
    format.size = fontSize();
    format.underline = underlined;
    return format;
}

FaceText::FaceText(double width, std::string text, bool underlined)
    : UiRichTextField(width, textFormat(underlined), 0, 1), words_(std::move(text)) {}

void FaceText::construct() {
    UiRichTextField::construct();
    useChatSprites(*this);
    const PostBarLogic::RichText rich = PostBarLogic::richText(words_);
    append(rich.markup, Sprites(rich.faces.begin(), rich.faces.end()));
}

// Waiting

void Waiting::construct() {
    UiPage::construct();
    PostBarManager::updateSendMsgResult.on(this, &Waiting::end);
}

void Waiting::dispose(bool flag) {
    // Ends the wait before the page goes, or the loading view would stay up with nobody to hide
    // it.
    end();
    UiPage::dispose(flag);
}

void Waiting::begin() {
    // A second begin first ends the running wait, so each show is matched by one hide and the
    // timeout starts anew.
    end();
    LoadingView2::show();
    timer_ = platform::clock().after(ANSWER_TIMEOUT, this, [this] {
        hint(timeoutHint_);
        end();
    });
}

void Waiting::end() {
    if (timer_ == 0) return;
    platform::clock().cancel(timer_);
    LoadingView2::hide();
}

} // namespace modules::postBar
