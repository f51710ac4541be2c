// The gallery's page of check boxes, switches and chat faces.
#include "app/Gallery.h"
#include "stores/ChatCommonData.h"
#include "widgets/Background.h"
#include "widgets/CheckBoxes.h"
#include "widgets/Faces.h"
#include "widgets/Switches.h"

namespace app {

using namespace platform;
using namespace widgets;

namespace {

struct SwitchesPage final : Sheet {
    void fill() override {
        const auto line = make<stores::ChatOutputVo>();
        line->sprite = {clip};
        line->soundTime = 12'500;
        // Stored before the sound switch and the rich text are made, as both refer to this line
        // only by the key clip.
        stores::ChatCommonData::getInstance().addChatVo(0, line);
        inStates("AutoCheckBox", [] { return make<AutoCheckBox>(); });
        inStates("CustomCheckBox", [] { return make<CustomCheckBox>(skin("SubBg27"), skin("SubBg27")); });
        newRow();
        inStates("ChatSwitch", [] { return make<ChatSwitchIconButton>(); });
        inStates("SoundSwitch", [] { return make<SoundSwitchIconButton>(clip); });
        put("CurrentTask", make<CurrentTask>());
        newRow();
        addFaces();
        newRow();
        addRichTexts();
    }

    // Calls the maker three times, because each state needs an object of its own: one left as
    // made, one switched by setIsFirst, and one sent the SELECTED event as if someone had chosen
    // it.
    template <class Make>
    void inStates(std::string_view name, Make makeSwitch) {
        put(name, makeSwitch());
        const auto switched = makeSwitch();
        switched->setIsFirst(true);
        put("switched", switched);
        const auto pressed = makeSwitch();
        pressed->dispatch(ui::UiItem::SELECTED);
        put("pressed", pressed);
    }

    void addFaces() {
        constexpr int32_t columns = 16, step = BaseFace::SIZE + 6;
        const auto faces = make<UiPage>();
        for (int32_t number = 0; number < FaceFactory::COUNT; ++number) {
            const auto face = faces->add<BaseFace>(number);
            // Fills the rows from the left: number 18 goes to column 18 % 16 = 2 of row 18 / 16 =
            // 1. The step leaves a gap of 6 between neighbouring faces.
            face->moveTo(number % columns * step, number / columns * step);
            face->play();
        }
        put("BaseFace", faces);
    }

    void addRichTexts() {
        const TextFormat format{{font(16), 0xffffff}};
        const auto chat = make<ui::UiRichTextField>(scaled(330), format, 0.4, 4);
        useChatSprites(*chat);
        // The values belong to the {f} marks in order, 5 to the first and 12 to the second. The
        // next line gives clip instead, the key of the chat line stored in fill().
        chat->append("<font color='#8fd0ff'>令狐少侠</font>: 你好{f}再见{f}", {5, 12});
        chat->append("<font color='#8fd0ff'>任女侠</font>: {f}\n", {clip});
        chat->append("<font color='#8fd0ff'>令狐少侠</font>: 好的");
        put("useChatSprites", chat);

        const auto log = make<ui::UiRichTextField>(scaled(220), format, 0.4, PuzzleBase::COUNT);
        usePuzzleSprites(*log);
        int number = 0;
        for (const char* line : {"{f}获得宝箱", "{f}遇到强敌", "{f}回答问题", "{f}幸运之星"})
            log->append(line, {number++});
        put("usePuzzleSprites", log);
    }

    // Has to be the same key wherever the stored chat line is meant. Being a static constant, it
    // can be used in the lambda of the sound switch without a capture.
    static constexpr const char* clip = "gallery";
};

const AddGalleryPage added("开关", [] { return make<SwitchesPage>(); });

} // namespace
} // namespace app
