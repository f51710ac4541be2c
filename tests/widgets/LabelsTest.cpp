/*
 * Checks the widths inside a property label and the places of column titles.
 */
#include "widgets/Labels.h"

#include "WidgetsTest.h"

namespace widgets {

using LabelsTest = WidgetsTest;

TEST_F(LabelsTest, AnInputFillsItsFixedBackground) {
    const auto label = make<PropertyLabel>("名字：", "甲", 18, 0xffffff, 0xffffff, 6);
    label->setValueType(PropertyLabel::INPUT);
    label->setShowValueBg(true);
    label->setBgWidth(200);
    EXPECT_EQ(label->valueUI().width(), 196);

    label->setShowValueBg(false);
    EXPECT_EQ(label->bgWidth(), 0);
    label->setShowAllBg(true);
    label->setBgWidth(300);
    // The background of 300 leaves 296 inside, from which the name's width and the gap of 6 are
    // taken.
    EXPECT_EQ(label->valueUI().width(), 296 - label->labelUI().width() - 6);
    EXPECT_EQ(label->width(), 300);
}

TEST_F(LabelsTest, ColumnTitlesAreCentredInTheirShare) {
    const auto grid = make<TitleGrid>(100, 40);
    grid->setDatas({{"甲", 0.2}, {"乙", 0.5}, {"丙", 0.3}});
    grid->setSize(200, 40);
    std::vector<double> centres;
    for (const auto& title : grid->children()) centres.push_back(title->x() + title->width() / 2);
    // Shares of 0.2, 0.5 and 0.3 of 200 are 40, 100 and 60 wide, so their centres lie at 20, 90
    // and 170.
    EXPECT_THAT(centres, testing::Pointwise(testing::DoubleNear(1), std::vector<double>{20, 90, 170}));
}

} // namespace widgets
