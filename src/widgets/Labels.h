// Captions with their values, titles on strips, and the column titles of tables.
#pragma once

#include "ui/UiFrameworkConfig.h"
#include "ui/UiText.h"
#include "widgets/Background.h"

namespace widgets {

// A caption and its value, side by side or one under the other. Both are plain text when the label is made,
// and markup when they are set later.
class InfoLabel : public ui::UiPage {
public:
    explicit InfoLabel(std::string caption = "", std::string value = "", double size = 16,
                       uint32_t captionColour = 0xffffff, uint32_t valueColour = 0xffffff, double gap = 0,
                       uint32_t direction = ui::UiFrameworkConfig::DIR_H);
    void construct() override;

    const std::string& label() const { return caption_->text(); }
    virtual void setLabel(std::string_view markup);
    const std::string& value() const { return value_->text(); }
    void setValue(std::string_view markup);
    // For owners that style or measure the two texts.
    ui::UiLabel& labelUI() { return *caption_; }
    ui::UiLabel& valueUI() { return *value_; }

protected:
    virtual void layOut();

    platform::Ref<ui::UiLabel> caption_, value_;
    double gap_;

private:
    uint32_t direction_;
};

// A plain caption and a value that can have a background, or be an input.
class PropertyLabel : public InfoLabel {
public:
    enum ValueType { DYNAMIC, INPUT };

    explicit PropertyLabel(std::string caption = "", std::string value = "", double size = 18,
                           uint32_t captionColour = 0xff8a00, uint32_t valueColour = 0xffffff, double gap = 0)
        : InfoLabel(std::move(caption), std::move(value), size, captionColour, valueColour, gap) {}

    void setLabel(std::string_view text) override;
    void setValueType(ValueType type);

    // A background behind the value, or behind both texts. Removing one also resets the fixed width.
    void setShowValueBg(bool flag) { showBackground(valueBg_, flag); }
    void setShowAllBg(bool flag) { showBackground(allBg_, flag); }
    double bgWidth() const { return bgWidth_; }
    void setBgWidth(double width);               // 0: as wide as the text
    void setBg(const platform::NineSlice& look); // for the backgrounds that are shown now

protected:
    void layOut() override;

private:
    void showBackground(platform::Ref<Background>& slot, bool flag);
    void enclose(Background& background, const ui::UiLabel& first);

    platform::Ref<Background> valueBg_, allBg_;
    double bgWidth_ = 0;
};

// A centred title on a strip, which keeps its size when the title changes.
class TitleStrip : public ui::UiPage {
public:
    void construct() override;

    void setTitle(std::string_view text) { label_->setText(text); }
    void setTitleColor(uint32_t rgb) { label_->setTextColor(rgb); }

protected:
    struct Look {
        std::string_view skin;
        double inset;   // of the strip, at both ends of the label
        double padding; // above and below the label
    };
    TitleStrip(const Look& look, std::string title, uint32_t colour, double size, double width);

private:
    Look look_;
    double width_;
    platform::Ref<ui::UiLabel> label_;
};
struct TitleLabel : TitleStrip {
    TitleLabel(std::string title, uint32_t colour, double size, double width)
        : TitleStrip({TextBg, 10, 5}, std::move(title), colour, size, width) {}
};
struct TitleLabel1 : TitleStrip {
    TitleLabel1(std::string title, uint32_t colour, double size, double width)
        : TitleStrip({"TitleBg", 0, 0}, std::move(title), colour, size, width) {}
};

struct TitleGridVo {
    std::string title;  // markup
    double precent = 0; // the column's share of the width, 0 to 1
    uint32_t fontSize = 16;
    uint32_t fontColor = 0xffffff;
};

// A row of texts, each centred in its column.
class TitleGrid : public ui::UiPage {
public:
    explicit TitleGrid(double width = 100, double height = 40) : size_{width, height} {}

    void setSize(double width, double height);
    void setDatas(std::vector<TitleGridVo> columns);
    void clear();

    double width() const override { return size_.x; }
    double height() const override { return size_.y; }

private:
    platform::Point size_;
    std::vector<TitleGridVo> columns_;
    std::vector<platform::Ref<ui::UiLabel>> labels_;
};

} // namespace widgets
