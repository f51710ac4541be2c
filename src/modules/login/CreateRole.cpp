/*
 * Lays out the page on which a player picks a sex and a name, and sends the request for the new
 * role. The tabs hold the choice: a swipe merely flips their index, and their SELECTED event leads
 * to sexChanged(), which moves the portraits, switches the effects and draws a new name. The order
 * in construct() counts, as later parts lie above earlier ones and several are placed by the tabs.
 * The page reports to its owner by BACK and CREATE.
 */
#include "modules/login/CreateRole.h"

#include "modules/login/LoginLogic.h"
#include "modules/login/LoginNetLogic.h"
#include "platform/Runtime.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/display/Stage.h"
#include "widgets/LoadingView.h"

namespace modules::login {

using namespace platform;

// The window over the portraits begins at x 25, so at -500 a portrait up to 525 pixels wide is out
// of sight.
static constexpr double shownX = 25, hiddenX = -500; // of the portraits
static constexpr double backX = 725;
static constexpr double swipe = 10; // pixels; a longer way changes the sex

void CreateRole::construct() {
    UiPage::construct();
    place(add<Background>("SubBg30")).fill(area().inset(4));
    const auto picture = add<Picture>(skin("CreateRoleBg"));
    addPortraits();
    addTabs();
    // Added before the portraits to lie beneath them, but placed only now, because its position
    // depends on the tabs.
    place(picture).centreX(area()).below(tabs_);

    const auto tip = add<UiLabel>("左右滑动选择性别", colours::white, 18);
    tip->setFilters(UiUtils::stroke());
    // With a width of 800 the distance is 800 - 725 + 10 = 85, so the text ends at 715, 10 pixels
    // short of the back button.
    place(tip).right(area(), getWidth() - backX + 10).centreY(area().cutTop(picture->y() + 5));

    addFrame();
    addSwipes();
    addNameRow();
    addButtons();
    takeRandomName();
}

void CreateRole::addTabs() {
    std::vector<Ref<UiTabButton>> tabs;
    for (const std::string key : {"SexTab1", "SexTab2"}) {
        const auto normal = skin(key + "Normal"), down = skin(key + "Down");
        tabs.push_back(make<UiTabButton>(normal, down, nullptr, down));
        tabs.back()->setName(key);
    }
    tabs_ = add<UiTabButtons>(std::move(tabs));
    place(tabs_).centreX(area()).top(area(), 5);
    // The index of a tab is the sex itself and the index into sexes_: 0 is the man, 1 the woman.
    tabs_->on(UiItem::SELECTED, this, &CreateRole::sexChanged);
}

// One corner picture serves all four, mirrored.
void CreateRole::addFrame() {
    place(add<Background>("Frame1")).fill(area());
    for (const double x : {0, 1})
        for (const double y : {0, 1}) {
            const auto corner = add<Background>("ItemCorner");
            corner->moveTo(x * getWidth(), y * getHeight());
            // The factor is 1 for x = 0 and -1 for x = 1, so a corner at the right edge extends to
            // the left, into the page. The same holds for y.
            corner->setScaleX(1 - 2 * x);
            corner->setScaleY(1 - 2 * y);
        }
}

void CreateRole::addPortraits() {
    const auto window = UiUtils::getSpriteRect(500, 360);
    window->moveTo(shownX, 28);
    const auto portraits = add<Container>();
    // Cuts the portraits at the window's edges while they slide. The effects are children of the
    // page and are not cut.
    portraits->setMask(window);
    addChild(window);
    for (int sex : {0, 1}) {
        Sex& shown = sexes_[sex];
        shown.portrait = make<Picture>(skin(sex == 0 ? "Man" : "Woman"));
        shown.portrait->moveTo(sex == 0 ? shownX : hiddenX, 28);
        portraits->addChild(shown.portrait);
        shown.effect = add<BaseEffect>(sex == 0 ? 2000011 : 2000012, Point{575, 290});
    }
    sexes_[0].effect->play();
}

void CreateRole::addSwipes() {
    const auto area = UiUtils::getBaseSpriteRec(getWidth() - 120, 360, 0, 0);
    area->moveTo(4, tabs_->y() + tabs_->height());
    area->setName("swipeArea");
    area->on(events::MOUSE_DOWN, this, [this](Event& event) {
        const auto& touch = static_cast<PointerEvent&>(event);
        touched_ = {touch.stageX, touch.stageY};
    });
    // A click comes only from a touch that both began and ended on the area, however far it moved.
    area->on(events::CLICK, this, [this](Event& event) {
        const auto& touch = static_cast<PointerEvent&>(event);
        const Point from = fromStage(touched_), to = touch.in(*this);
        // Both points are in the page's own coordinates, so the limit does not depend on the
        // stage's scale. A move from x 300 to 311 changes the sex, one to 310 does not; the
        // direction makes no difference.
        if (std::abs(to.x - from.x) > swipe || std::abs(to.y - from.y) > swipe)
            tabs_->setSelectIndex(1 - tabs_->selectIndex());
    });
    // Takes the index of the tabs and so lies just beneath them: above the portraits, but not in
    // the way of the tabs or of the parts added later.
    addChildAt(area, getChildIndex(tabs_.get()));
}

void CreateRole::addNameRow() {
    constexpr double top = 410, gap = 10, captionWidth = 130;
    const auto caption = add<Background>("GetNameBg");
    const auto field = add<Background>("InputBg", 200, 40);
    name_ = add<UiInput>(180, colours::white, 24);
    name_->setName("roleName");
    name_->setMaxChars(10);
    const auto random = add<UiButton>(skin("RandomNormal"), skin("RandomDown"));
    random->setName("randomName");

    // Centres the input and the random button as one group. With a button 50 pixels wide the input
    // starts at (800 - 180 - 10 - 50) / 2 = 280.
    place(name_).at(halved(getWidth() - name_->width() - gap - random->width()), top);
    place(random).rightOf(name_, gap).centreY(name_);
    place(caption).left(name_, -captionWidth).centreY(name_);
    place(field).centre(name_);

    random->onClick(this, &CreateRole::takeRandomName);
}

void CreateRole::addButtons() {
    enterButton_ = add<UiButton>(skin("EnterGameNormal"), skin("EnterGameDown"));
    const auto back = add<UiButton>(skin("BackNormal"), skin("BackDown"));
    enterButton_->setName("createRole");
    back->setName("leaveCreation");

    place(enterButton_).at(700, 380);
    place(back).at(backX, 12);

    enterButton_->onClick(this, &CreateRole::enter);
    back->onClick(this, [this] { dispatch(BACK); });
}

void CreateRole::sexChanged() {
    const auto sex = static_cast<int32_t>(tabs_->selectIndex());
    // Without this, choosing the shown tab again would slide one portrait both out and in, and
    // replace the name.
    if (sex == sex_) return;
    Sex &leaving = sexes_[sex_], &coming = sexes_[sex];
    sex_ = sex;
    const auto slide = [](Picture& portrait, double x, std::string_view easing, double delay) {
        // A quick change back finds the earlier slide still running; two of them would pull at the
        // same x.
        juggler().removeTweens(&portrait);
        const auto tween = make<Tween>(&portrait, 0.3, easing);
        tween->animate("x", x);
        tween->setDelay(delay);
        juggler().add(tween);
    };
    slide(*leaving.portrait, hiddenX, Transitions::SINE_IN, 0);
    // The old portrait is gone after 0.3 seconds; the new one starts at 0.5 and arrives at 0.8.
    slide(*coming.portrait, shownX, Transitions::SINE_OUT, 0.5);
    leaving.effect->stop();
    coming.effect->play();
    takeRandomName();
}

void CreateRole::takeRandomName() {
    name_->setText(LoginLogic::getRandomName(sex_));
}

void CreateRole::enter() {
    const std::string name = StringUtils::trim(name_->text());
    if (!LoginLogic::createNameLimit(name)) return;
    // Keeps a second click from sending a second request. LoginController enables the button
    // again.
    enterButton_->setEnabled(false);
    LoginNetLogic::createRoleSend(name, sex_);
    dispatch(CREATE);
}

void CreateRole::dispose(bool flag) {
    // A second call must not bring the loading view back after someone has hidden it.
    if (disposed()) return;
    UiPage::dispose(flag);
    LoadingView::show();
}

} // namespace modules::login
