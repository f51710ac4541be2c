// The gallery's page of labels and titles.
#include "app/Gallery.h"
#include "embedded/Embedded.h"
#include "widgets/ButtonHD.h"
#include "widgets/Labels.h"
#include "widgets/PictureTitles.h"

namespace app {

using namespace platform;
using namespace widgets;

namespace {

// Everything on the sheet is made in fill(), row by row, and addProperties() fills the first row
// before the first newRow().
struct LabelsPage final : Sheet {
    void fill() override {
        addProperties();
        newRow();
        put("InfoLabel", make<InfoLabel>("攻击：", "1280", font(16), 0xffe9b0, 0x7be35a));
        put("upright", make<InfoLabel>("战斗力", "52000", font(16), 0xffe9b0, 0xffffff, 0,
                                       ui::UiFrameworkConfig::DIR_V));
        put("TitleLabel", make<TitleLabel>("每日礼包", 0xffe9b0, font(16), scaled(200)));
        put("TitleLabel1", make<TitleLabel1>("附近队伍", 0xffe9b0, font(16), scaled(200)));
        newRow();
        const auto grid = make<TitleGrid>(scaled(400), scaled(32));
        const auto size = uint32_t(font(16));
        // Each column gives its caption, a share and a letter size; the shares add up to the
        // whole, 0.2 + 0.5 + 0.3 = 1. The last caption carries its own colour as markup.
        grid->setDatas(
            {{"排名", 0.2, size}, {"帮派名称", 0.5, size}, {"<font color='#ffd24a'>积分</font>", 0.3, size}});
        // Index 0 puts the background below the grid's other children, which are drawn in order;
        // added at the end it would cover the captions.
        grid->addChildAt(make<Background>("SubBg9", grid->width(), grid->height()), 0);
        put("TitleGrid", grid);
        putStates("ButtonHD", [] {
            return make<ButtonHD>(skin("YellowBtnNormal"), skin("YellowBtnDown"), skin("BtnDisabled"),
                                  " 强化石 ", 0xffffff, font(16), embedded::skinGrid("YellowBtnNormal"));
        });
        newRow();
        put("OnlineTitle1", make<OnlineTitle1>());
        put("OnlineTitle2", make<OnlineTitle2>());
        put("SerialTitle", make<SerialTitle>());
    }

    // Apart from their texts, the four labels differ in what is switched on after they are made:
    // nothing, a background for the value, one for the whole, and an input with a value background
    // of set width.
    void addProperties() {
        put("PropertyLabel", make<PropertyLabel>("经验：", "12800", font(16)));
        const auto value = make<PropertyLabel>("铜币：", "35000", font(16));
        value->setShowValueBg(true);
        put("value background", value);
        const auto whole = make<PropertyLabel>("贡献：", "960", font(16));
        whole->setShowAllBg(true);
        put("whole background", whole);
        const auto input = make<PropertyLabel>("收件人：", "令狐少侠", font(16));
        input->setValueType(PropertyLabel::INPUT);
        input->setShowValueBg(true);
        input->setBgWidth(scaled(160));
        put("input", input);
    }
};

// Its constructor runs when the program's static objects are set up, so the page is entered
// without anyone naming it. The maker puts off building the sheet until it is called.
const AddGalleryPage added("标签", [] { return make<LabelsPage>(); });

} // namespace
} // namespace app
