#include "ui/UiRichTextField.h"

#include "platform/display/Stage.h"
#include "ui/Alert.h"

namespace ui {

using namespace platform;

namespace {

constexpr std::string_view gap = "\u3000"; // a wide blank, on which a picture stands
constexpr double top = 2;
constexpr int64_t layoutDelay = 50;

std::string replaced(std::string_view text, std::string_view what, std::string_view by) {
    std::string result(text);
    for (size_t at = 0; (at = result.find(what, at)) != result.npos; at += by.size())
        result.replace(at, what.size(), by);
    return result;
}

} // namespace

UiRichTextField::UiRichTextField(double width, const TextFormat& format, double backgroundAlpha,
                                 int displayNum)
    : field_(make<TextField>(format)), width_(width), format_(format), displayNum_(displayNum) {
    const auto sample = make<TextField>(format);
    sample->setText(gap);
    gapWidth_ = sample->characterBox(0)->width;
    background_ = UiUtils::getSpriteRect(width, displayNum * sample->textHeight(), 0, backgroundAlpha);
}

void UiRichTextField::construct() {
    UiPage::construct();
    for (const Ref<DisplayObject>& part :
         {Ref<DisplayObject>(background_), Ref<DisplayObject>(field_), Ref<DisplayObject>(layer_)}) {
        part->setY(top);
        addChild(part);
    }
    setType("");
    field_->on(events::LINK, this, [this](Event& event) {
        event.stopPropagation();
        LinkEvent own(static_cast<LinkEvent&>(event).text);
        dispatch(own);
    });
}

void UiRichTextField::show(std::string markup) {
    markup_ = std::move(markup);
    field_->setHtmlText(markup_);
}

void UiRichTextField::append(std::string_view markup, Sprites sprites, bool layout) {
    lines_.push_back(replaced(markup, "{f}", gap));
    sprites_.push_back(std::move(sprites));
    if (static_cast<int>(lines_.size()) > displayNum_) {
        lines_.pop_front();
        sprites_.pop_front();
    }
    std::string all = lines_.front();
    for (size_t i = 1; i < lines_.size(); ++i) all += "\n" + lines_[i];
    format_.colour = 0xFFFFFF;
    field_->setFormat(format_);
    show(std::move(all));
    if (!layout) return;
    platform::clock().cancel(layout_);
    layout_ = platform::clock().after(layoutDelay, this, [this] {
        placeSprites();
        resetHeight();
    });
}

// Pictures and gaps are matched in order over the whole text.
void UiRichTextField::placeSprites() {
    removeSprites();
    size_t at = 0;
    for (const Sprites& line : sprites_)
        for (const Sprite& sprite : line) {
            at = text().find(gap, at);
            if (at == std::string::npos) return;
            const std::optional<Rect> box = field_->characterBox(at);
            at += gap.size();
            if (!box) continue;
            const auto icon = make<UIFaceAnimateIcon>();
            if (const auto* const clip = std::get_if<std::string>(&sprite)) {
                if (!soundBtnClass) continue;
                const Ref<UiSwitchIconButton> button = soundBtnClass(*clip);
                button->setHeight(2 * gapWidth_);
                icon->type = UIFaceAnimateIcon::VOICE;
                icon->setSoundBtn(button);
                icon->moveTo(box->x, box->y + 4);
                icon->initUi();
            } else {
                icon->type = std::get<int>(sprite);
                icon->faceIcon = faceIcon;
                icon->moveTo(box->x, box->y);
                icon->initUi();
                icon->setWidth(gapWidth_);
                icon->setHeight(gapWidth_);
            }
            layer_->addChild(icon);
        }
}

void UiRichTextField::removeSprites() {
    const auto icons = layer_->children();
    layer_->removeChildren();
    for (const auto& icon : icons) icon->dispose();
}

void UiRichTextField::resetHeight() {
    background_->setHeight(field_->height() + top); // the last line is seen whole, too
    dispatch(events::CHANGE);
}

void UiRichTextField::setHtmlText(std::string_view markup) {
    show(std::string(markup));
    resetHeight();
}

void UiRichTextField::setText(std::string_view text) {
    markup_ = escapeMarkup(text);
    field_->setText(text);
    resetHeight();
}

void UiRichTextField::clear() {
    clearSprites();
    lines_.clear();
    show("");
}

void UiRichTextField::clearSprites() {
    removeSprites();
    sprites_.clear();
}

void UiRichTextField::dispose(bool flag) {
    if (disposed()) return;
    removeSprites();
    UiPage::dispose(flag);
    platform::clock().cancel(layout_);
    if (input_) input_->dispose();
    faceIcon.clear();
    soundBtnClass = nullptr;
}

// Writing

void UiRichTextField::setType(std::string_view type) {
    field_->setWordWrap(true);
    field_->setWidth(width_);
    if (type != "input" || input_) return;
    input_ = make<UiInput>(width_, format_.colour, format_.size);
    input_->on(events::FOCUS_OUT, this, &UiRichTextField::inputDone);
    addChild(input_);
}

bool UiRichTextField::hasRoomFor(size_t units) const {
    if (field_->length() + units < size_t(maxChars)) return true;
    Alert::show("提示", "文字不能超过" + std::to_string(maxChars) + "个!");
    return false;
}

void UiRichTextField::inputDone() {
    if (hasRoomFor(input_->length())) show(markup_ + escapeMarkup(input_->text()));
    input_->setText("");
    resetHeight();
}

void UiRichTextField::insertGraph(int face) {
    if (sprites_.empty()) sprites_.emplace_back();
    if (static_cast<int>(sprites_.front().size()) >= maxFaces) {
        Alert::show("提示", "最多只能插入" + std::to_string(maxFaces) + "个表情!");
        return;
    }
    sprites_.front().emplace_back(face);
    show(markup_ + std::string(gap));
    placeSprites();
    resetHeight();
}

void UiRichTextField::insertItem(std::string_view name, uint32_t colour, std::string_view kind) {
    if (!hasRoomFor(unitsOf(name))) return;
    show(markup_ + " <a href='event:" + escapeMarkup(kind) + "'><font color='#" + hexText(colour) + "'>" +
         escapeMarkup(name) + "</font></a> ");
    resetHeight();
}

std::string UiRichTextField::getOutPutConetnt() const {
    return replaced(input_ && !input_->text().empty() ? escapeMarkup(input_->text()) : markup_, gap, "{f}");
}

UiRichTextField::Sprites UiRichTextField::getOutPutSprite() const {
    return sprites_.empty() ? Sprites{} : sprites_.front();
}

void UiRichTextField::clearInputText() {
    if (input_) input_->setText("");
    show("");
}

void UiRichTextField::setFocus() {
    if (input_) input_->setCaret(input_->text().size());
}

} // namespace ui
