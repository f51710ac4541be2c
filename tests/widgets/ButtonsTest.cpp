/*
 * Checks the ready-made buttons: which skin each state shows, that the skin keys written in the
 * sources exist, and that badges follow the message counters. Skins are compared as pointers,
 * which relies on widgets::skin giving the same bitmap each time for a key. The search through the
 * sources reads them as text from the src folder, so the tests depend on the working directory.
 */
#include "widgets/Buttons.h"

#include "WidgetsTest.h"
#include "embedded/Embedded.h"
#include "stores/MsgInfoItems.h"
#include "widgets/Background.h"
#include "widgets/Tabs.h"

#include <filesystem>
#include <fstream>
#include <regex>

namespace widgets {

using stores::MsgInfoItems;

struct ButtonsTest : WidgetsTest {
    static platform::Bitmap* shown(const Container& button) {
        return dynamic_cast<platform::NineSlice&>(*button.getChildAt(0)).bitmap();
    }
};

TEST_F(ButtonsTest, SkinsTellTheState) {
    const auto green = make<GreenButton>("开始");
    EXPECT_EQ(shown(*green), widgets::skin("GreenBtnSkinNormal").get());
    green->setEnabled(false);
    EXPECT_EQ(shown(*green), widgets::skin("GreenBtnSkinDown").get());
    const auto yes = make<YesButton>();
    yes->setEnabled(false);
    // This button has no look of its own for the disabled state and keeps the normal skin.
    EXPECT_EQ(shown(*yes), widgets::skin("OkNormal").get());
    // The style is set against the button's name both times, to show that these two have a fixed
    // size and ignore it.
    UiConfig::MAIN_UI_SYTLE = UiConfig::MAIN_UI_LARGE;
    EXPECT_EQ(shown(*make<ArrowBtnSmall>()), widgets::skin("ArrowBtnNormalSmall").get());
    UiConfig::MAIN_UI_SYTLE = UiConfig::MAIN_UI_SMALL;
    EXPECT_EQ(shown(*make<ArrowBtnLarge>()), widgets::skin("ArrowBtnNormalLarge").get());

    const auto link = make<LinkLabelButton>("甲", 0xffffff, 20);
    const double one = link->width();
    link->setLabel("甲乙");
    // The tolerance leaves room for a fixed margin, which doubling the first width counts twice.
    EXPECT_NEAR(link->width(), 2 * one, 4);
}

// A key that the table of skins does not know would show as a striped rectangle.
TEST(SkinsTest, EveryKeyInTheCodeHasASkin) {
    // The first pattern finds calls whose first argument is a quoted key and takes the text up to
    // the closing bracket; the second picks the keys out of it. A call that passes a variable is
    // not found.
    const std::regex use(R"re((skin\(|Background>?\(|Button\(\{|Skins\{)("[^;]*?)[)}])re"),
        key(R"re("(\w+)"( \+ (std::)?to_string)?)re");
    int keys = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {
        if (!entry.is_regular_file()) continue;
        std::ifstream stream(entry.path());
        const std::string text(std::istreambuf_iterator<char>(stream), {});
        for (std::sregex_iterator i(text.begin(), text.end(), use), end; i != end; ++i) {
            // A named copy is needed, since the inner iterators point into this string while they
            // run.
            const std::string list = (*i)[2];
            for (std::sregex_iterator k(list.begin(), list.end(), key); k != end; ++k, ++keys) {
                if ((*k)[2].matched) continue; // a numbered key: the scripts' pictures check those
                const std::string name = (*k)[1];
                // A key may also stand for a styled pair, and then both the Small and the Large
                // skin have to exist.
                EXPECT_TRUE(embedded::isSkin(name) ||
                            (embedded::isSkin(name + "Small") && embedded::isSkin(name + "Large")))
                    << name << " in " << entry.path();
            }
        }
    }
    // Without a lower limit the test would pass with nothing checked if the patterns no longer
    // matched the sources.
    EXPECT_GT(keys, 80) << "run the tests from the project's root";
}

TEST_F(ButtonsTest, BadgesFollowTheirCounter) {
    MsgInfoItems& counters = MsgInfoItems::getInstance();
    const auto tab = make<BlueTabButton1>("队伍");
    const auto badge = [&] {
        return static_cast<Container*>(tab->getChildAt(tab->numChildren() - 1))->numChildren() > 0;
    };
    counters.setMsgNum(MsgInfoItems::INFO_SOCIAL_TEAM, 3);
    EXPECT_FALSE(badge());
    // The count of 3 was set before the tab had an id, so linking has to read the present value
    // and not wait for the next change.
    tab->setNumId(MsgInfoItems::INFO_SOCIAL_TEAM);
    EXPECT_TRUE(badge());
    counters.setMsgNum(MsgInfoItems::INFO_SOCIAL_TEAM, 0);
    EXPECT_FALSE(badge());
    counters.setMsgNum(MsgInfoItems::INFO_SOCIAL_TEAM, 5);
    EXPECT_TRUE(badge());
    // The counters outlive the test as a single instance; disposing of them clears the badge and
    // leaves no counts behind.
    counters.dispose();
    EXPECT_FALSE(badge());
}

} // namespace widgets
