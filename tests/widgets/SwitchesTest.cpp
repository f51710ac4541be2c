/*
 * Checks check boxes and the voice button by the events they send and by what a tap does to them.
 * record() collects the events in order, so a list can tell both what was sent and what was left
 * out.
 */
#include "widgets/Switches.h"

#include "WidgetsTest.h"
#include "stores/ChatCommonData.h"
#include "widgets/CheckBoxes.h"

namespace widgets {

using testing::ElementsAre;
using ui::UiItem;
using ui::UiSwitchButton;

using SwitchesTest = WidgetsTest;

TEST_F(SwitchesTest, ADisabledCheckBoxKeepsItsStateButReportsTaps) {
    const auto box = make<AutoCheckBox>();
    stage.addChild(box);
    const auto heard = record(*box, {UiSwitchButton::FIRST_CLICKED, UiItem::CANCEL_SELECTED});
    tap(10, 10);
    EXPECT_TRUE(box->checked());
    EXPECT_THAT(*heard, ElementsAre(UiSwitchButton::FIRST_CLICKED, UiItem::CANCEL_SELECTED));

    box->setEnabled(false);
    // Without canSelect, disabling takes the tick away and setChecked() is refused until the box
    // is enabled again.
    EXPECT_FALSE(box->checked());
    heard->clear();
    tap(10, 10);
    box->setChecked(true);
    EXPECT_FALSE(box->checked());
    EXPECT_THAT(*heard, ElementsAre(UiItem::CANCEL_SELECTED));

    box->setEnabled(true);
    box->setChecked(true);
    box->canSelect = true;
    box->setEnabled(false);
    EXPECT_TRUE(box->checked());
}

TEST_F(SwitchesTest, TheTickLiesInTheMiddleOrInTheCorner) {
    const auto plain = make<AutoCheckBox>(nullptr, nullptr, skin(20, 10));
    plain->setChecked(true);
    EXPECT_EQ(plain->getIcon().bounds(), (platform::Rect{20, 20, 20, 10}));
    const auto custom = make<CustomCheckBox>(skin(5, 5), skin(5, 5), skin(20, 10));
    custom->setChecked(true);
    custom->setBgSize(100, 80);
    // The tick ends at the lower right corner: 100 - 20 = 80 and 80 - 10 = 70.
    EXPECT_EQ(custom->getIcon().bounds(), (platform::Rect{80, 70, 20, 10}));
}

TEST_F(SwitchesTest, AVoiceButtonIsBusyUntilItsOwnClipEnds) {
    const auto line = make<stores::ChatOutputVo>();
    line->sprite = {"a"};
    line->soundTime = 2500;
    stores::ChatCommonData::getInstance().addChatVo(0, line);
    const auto button = make<SoundSwitchIconButton>("a");
    EXPECT_EQ(dynamic_cast<ui::UiLabel&>(*button->children().back()).text(), "3''");

    std::vector<std::string> played;
    // The hook is static, so the old one is kept and put back once the tap is sent.
    const auto before = std::exchange(SoundSwitchIconButton::playClip,
                                      [&](const std::string& clip) { played.push_back(clip); });
    button->dispatch(UiItem::CANCEL_SELECTED);
    SoundSwitchIconButton::playClip = before;
    EXPECT_THAT(played, ElementsAre("a"));

    // refresh() tells which clip has ended. Only the button's own clip, a, makes it first and
    // touchable again.
    ChatSoundLinkManager::refresh("b");
    EXPECT_FALSE(button->isFirst() || button->touchable());
    ChatSoundLinkManager::refresh("a");
    EXPECT_TRUE(button->isFirst() && button->touchable());
}

} // namespace widgets
