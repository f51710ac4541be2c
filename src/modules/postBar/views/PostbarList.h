// The forum's scrolling list, and its rows for posts and for texts of any height.
#pragma once

#include "modules/postBar/views/PostBarPage.h"

namespace modules::postBar {

// Rows of any height in one or more columns. None of them is ever selected, so each takes every tap.
class PostbarList final : public UiVList {
public:
    // The rows are made as Row(width, arguments...).
    template <class Row, class... Args>
    static Ref<PostbarList> of(UiPage& page, const Area& area, int32_t columns, Args... args) {
        return page.add<PostbarList>(area, columns, cells<Row>(rowWidth(area, columns), args...));
    }
    PostbarList(const Area& area, int32_t columns, Kind<UiItem> rows);
    void construct() override;

    // Starts at the top again.
    void setData(const Ids& ids) override;
    void selectedHandler(Event&) override {}

private:
    static double rowWidth(const Area& area, int32_t columns);
    void renderer() override;

    Ref<UiLabel> note_; // in place of the rows, while there are none
};

// A post on one line. A tap opens it.
class PostItem final : public ListCell {
public:
    PostItem(double width, int32_t listType);
    void construct() override;

private:
    void show(uint32_t id) override;
    const net::PostbarPostVo* post() const;

    int32_t listType_; // a PostListType
    Ref<UiLabel> title_, status_;
};

// A row that is built anew for each entry and is as high as its content.
class TextRow : public ListCell {
public:
    explicit TextRow(double width) : ListCell(width, 1) {}

protected:
    // Fills `content` from the top down and returns its height.
    virtual double build(UiPage& content, int32_t id) = 0;
    // Puts a skin behind everything that the content has so far.
    void addGround(UiPage& content, std::string_view key, double height) const;

private:
    void show(uint32_t id) final;

    Ref<UiPage> content_;
};

} // namespace modules::postBar
