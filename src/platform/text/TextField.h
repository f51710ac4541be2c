// Shows text, plain or with the small markup of Markup.h: sized by itself, fixed in width, or wrapped. It can
// be made editable. Measures are known as soon as a text is set.
//
//     auto label = make<TextField>(TextFormat{{24, 0xffffff}});
//     label->setHtmlText("<font color='#ff0000'>" + escapeMarkup(name) + "</font>");
#pragma once

#include "platform/display/DisplayObject.h"
#include "platform/text/Paragraphs.h"
#include "platform/text/Utf8.h"

#include <memory>

namespace platform {

namespace events {
inline constexpr std::string_view LINK = "link"; // bubbles: a link in a text was tapped
}

struct LinkEvent : Event {
    explicit LinkEvent(std::string text) : Event(events::LINK, true), text(std::move(text)) {}
    std::string text; // what follows "event:" in the markup; may be empty
};

struct TextFormat : TextStyle {
    TextAlign align = TextAlign::left;
    double leading = 0; // between lines
};

class TextEditor;

class TextField : public DisplayObject {
public:
    explicit TextField(const TextFormat& format = {});
    ~TextField() override;

    // The text as it reads, without markup.
    const std::string& text() const { return content_.text; }
    virtual void setText(std::string_view text);
    virtual void setHtmlText(std::string_view markup);
    // In 16-bit units.
    size_t length() const { return unitsOf(content_.text); }

    // Looks of texts that are set from now on; alignment and leading hold at once.
    const TextFormat& format() const { return format_; }
    void setFormat(const TextFormat& format);
    // Gives the text that is shown now the looks of the format, too.
    void applyFormat(const TextFormat& format);
    // The format with whatever the whole text that is shown now has in common.
    TextFormat commonFormat() const;
    // One colour for the whole text, now and later, whatever its markup says.
    void setColour(uint32_t rgb);

    // By itself a field is as wide as its text. With a width, which is never a scale, its text is aligned in
    // it, or wrapped. Its height follows the text unless one is set.
    void setAutoSize(bool flag);
    bool autoSize() const { return autoSize_; }
    void setWordWrap(bool flag);
    bool wordWrap() const { return wrap_; }
    void setWidth(double width) override; // without effect on a field that sizes itself on one line
    void setHeight(double height) override;
    // The greatest width of a field whose text is not wrapped; 0: any. A longer text is shown smaller, down
    // to 70 %, and what is still too long then is cut and ends with "…". text() stays whole, and the height
    // as it is.
    virtual void setRoom(double width);

    double textWidth() const { return layout().width(); }
    double textHeight() const;
    bool hasLinks() const { return !content_.links.empty(); }
    // The box of the character at a byte offset of text(); null when there is none.
    std::optional<Rect> characterBox(size_t offset) const;
    // Raises LINK for the link at a point, as a tap does.
    void followLink(Point own);
    // The text stands this far inside the field's edges, so that an outline has room.
    static constexpr double margin = 2;

    // Lets the player edit. Raises CHANGE at each edit of his; FOCUS_IN when the keyboard comes up, FOCUS_OUT
    // when he has finished.
    void setEditable(bool flag);
    bool editable() const;
    // Of an editable field; each may be set at any time.
    void setMasked(bool flag); // shows a sign in place of every character
    bool masked() const { return masked_; }
    void setMultiline(bool flag);        // the return key begins a new line; else it ends editing
    void setMaxChars(size_t units);      // for typing only; 0: no limit
    void setAllowed(std::string ranges); // for typing only, such as "0-9A-Za-z_"; "": everything
    void setCaret(size_t offset);        // also takes the focus

    // Plain colours behind the text and around the field; null: none.
    void setBackground(std::optional<uint32_t> rgb);
    void setBorder(std::optional<uint32_t> rgb);

    Rect contentBounds() const override;
    bool hits(Point own) const override { return contentBounds().contains(own); }
    void dispose(bool flag = false) override;

protected:
    void draw(Painter& painter) override;

private:
    friend class TextEditor;

    void set(StyledText content);
    void changed(); // the text or what its layout hangs on
    const Paragraphs& layout() const;
    void squeeze(double room) const;
    Point origin() const; // of the layout in the field
    TextEditor& editor();

    TextFormat format_;
    StyledText content_;
    bool autoSize_ = true, wrap_ = false, masked_ = false;
    double width_ = 100, height_ = -1; // height -1: as the text
    double room_ = 0;
    mutable double drop_ = 0; // keeps a text that is shown smaller in the middle of its line
    mutable bool laidOut_ = false;
    mutable Paragraphs layout_;
    std::optional<uint32_t> background_, border_;
    Filter glow_;
    bool hasGlow_ = false;
    bool linksTaken_ = false; // listens to taps
    Point pressedAt_;
    std::unique_ptr<TextEditor> editor_;
};

} // namespace platform
