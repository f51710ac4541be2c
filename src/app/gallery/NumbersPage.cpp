// The gallery's page of digits, stars, badges and number inputs.
#include "app/Gallery.h"
#include "stores/MsgInfoItems.h"
#include "widgets/BadgeButtons.h"
#include "widgets/Digits.h"
#include "widgets/InputLabels.h"
#include "widgets/Stars.h"
#include "widgets/TipsNumber.h"

namespace app {

using namespace platform;
using namespace widgets;
using stores::MsgInfoItems;

namespace {

struct NumbersPage final : Sheet {
    void fill() override {
        addInputs();
        newRow();
        addDigits();
        newRow();
        addStars();
        newRow();
        addBadges();
    }

    void addDigits() {
        // Ten slots take a number of exactly ten digits, so none stays free; three slots with the
        // single digit 7 show what centring does.
        const auto all = make<Numb>(10), centred = make<Numb>(3);
        all->setValue(1234567890);
        centred->setLayoutType(Numb::CENTER);
        centred->setValue(7);
        put("Numb", all);
        put("3 slots, centred", centred);
        const auto digits = make<SmallNumb>();
        // With its sign and ten digits this is as long as a signed 32-bit number can get.
        digits->showNum(-1234567890);
        put("SmallNumb", digits);
    }

    void addStars() {
        // The first row keeps its five places and gets the value 3. The second is made with five
        // and then limited to 3, which leaves room for its alignment to show.
        const auto row = make<StarGroup>(5), fewer = make<StarGroup>(5), column = make<StarGroup>(3);
        row->setValue(3);
        fewer->setMax(3);
        fewer->setLayoutType(StarGroup::RIGHT_OR_BOTTOM);
        column->setDirection(StarGroup::VERTICAL);
        column->setSkin("StarRed");
        column->setValue(2);
        put("StarGroup", row);
        put("3 of 5, right", fewer);
        put("red, upright", column);
        const auto attempts = make<StarNumBar>(6, 2);
        // Positions 1 and 3 succeed and 2 fails, so both outcomes appear side by side; the other
        // positions stay as they were made.
        for (const int32_t position : {1, 3}) attempts->setStarStatus(position, StarNumBar::SUCCEEDED);
        attempts->setStarStatus(2, StarNumBar::FAILED);
        put("StarNumBar", attempts);
        for (const uint32_t count : {5, 1280}) {
            const auto holder = make<UiPage>(); // the tag's origin is its centre
            const auto tag = holder->add<TipsNumber>();
            tag->setNum(count);
            // Moving the tag by half its size brings its upper left corner to the holder's origin.
            // The size is read only after setNum, since 1280 takes more room than 5.
            tag->moveTo(ui::halved(tag->width()), ui::halved(tag->height()));
            put("TipsNumber", holder);
        }
    }

    void addBadges() {
        // The count is set in the shared store, not on the buttons. They are all given the same id
        // below, so this one call supplies the 8 for each of them.
        MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_CHAT_MAIN, 8);
        const auto normal = skin("CommonRoundBtn1Normal"), down = skin("CommonRoundBtn1Down");
        addBadged<UiNumButton>("UiNumButton", normal, down);
        addBadged<ChatButton>("ChatButton");
        addBadged<TaskDetailBtn>("TaskDetailBtn");
        const auto toggle = make<UiSwitchIconButtonNum>(nullptr, nullptr, skin("HideMainButtonIcon"),
                                                        skin("ShowMainButtonIcon"));
        toggle->setNumId(MsgInfoItems::INFO_CHAT_MAIN);
        put("UiSwitchIconButtonNum", toggle);
    }

    template <class Button, class... Arguments>
    void addBadged(std::string_view name, Arguments... arguments) {
        // The maker refers to the parameters of this call, so it may run only until addBadged
        // returns. Each run makes a new button and ties it to the chat count.
        putStates(name, [&] {
            const auto button = make<Button>(arguments...);
            button->setNumId(MsgInfoItems::INFO_CHAT_MAIN);
            return button;
        });
    }

    void addInputs() {
        const NumberStyle style{.size = 20};
        // Only the upper limit is given here; whatever else NumberQuestion holds keeps its
        // default.
        const auto count = make<InputLabel>(scaled(220), "数量:", style, NumberQuestion{.max = 10});
        count->setName("countInput");
        put("InputLabel, 1 to 10", count);
        const auto disabled = make<InputLabel>(scaled(260), "扫荡次数：", style);
        disabled->setEnabled(false);
        put("disabled", disabled);
        put("SimpleInputLabel", make<SimpleInputLabel>(scaled(100), style));
    }
};

const AddGalleryPage added("数字", [] { return make<NumbersPage>(); });

} // namespace
} // namespace app
