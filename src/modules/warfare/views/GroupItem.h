// One pairing of the tournament: a row for each player, with a button to vote for him, and the result.
#pragma once

#include "widgets/FittedImage.h"
#include "widgets/View.h"

namespace net {
struct WarfarePlayerVo;
}

namespace modules::warfare {

class GroupItem final : public ListCell {
public:
    GroupItem(double width, double height) : ListCell(width, height) {}
    void construct() override;

    // For a list of this width. The first column holds the picture.
    static Columns columns(double width);
    static double usualHeight();

private:
    struct Row {
        std::vector<Ref<UiLabel>> labels;
        Ref<YellowButton> vote;
        int32_t userId = 0;
    };

    void addRow(Row& row, const Area& area);
    void show(uint32_t warId) override;
    static void showPlayer(Row& row, const net::WarfarePlayerVo* player);
    void showResult(int32_t result);

    std::array<Row, 2> rows_;
    Ref<FittedImage> mark_;
    double upperMarkY_ = 0;
};

} // namespace modules::warfare
