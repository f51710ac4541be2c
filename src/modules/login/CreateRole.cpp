#include "modules/login/CreateRole.h"

#include "modules/login/LoginLogic.h"
#include "modules/login/LoginNetLogic.h"
#include "platform/Runtime.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/display/Stage.h"
#include "platform/utils/StringUtils.h"
#include "widgets/LoadingView.h"

namespace modules::login {

using namespace platform;
using ui::halved;
using ui::UiButton;
using widgets::Background;
using widgets::skin;

static constexpr double shownX = 25, hiddenX = -500; // of the portraits
static constexpr double backX = 725;
static constexpr double swipe = 10; // pixels; a longer way changes the sex

void CreateRole::construct() {
    UiPage::construct();
    const auto ground = make<Background>("SubBg30", getWidth() - 8, getHeight() - 8);
    ground->moveTo(4, 4);
    addChild(ground);
    const auto picture = make<Picture>(skin("CreateRoleBg"));
    addChild(picture);

    std::vector<Ref<ui::UiTabButton>> tabs;
    for (const std::string key : {"SexTab1", "SexTab2"}) {
        const auto normal = skin(key + "Normal"), down = skin(key + "Down");
        tabs.push_back(make<ui::UiTabButton>(normal, down, nullptr, down));
        tabs.back()->setName(key);
    }
    tabs_ = make<ui::UiTabButtons>(std::move(tabs));
    tabs_->moveTo(halved(getWidth() - tabs_->width()), 5);
    picture->moveTo(halved(getWidth() - picture->width()), tabs_->y() + tabs_->height());
    addPortraits();
    addChild(tabs_);
    tabs_->on(ui::UiItem::SELECTED, this, &CreateRole::sexChanged);

    const auto tip = make<ui::UiLabel>("左右滑动选择性别", 0xffffff, 18);
    tip->setFilters(ui::UiUtils::stroke());
    tip->moveTo(backX - tip->width() - 10, halved(picture->y() + 5 - tip->height()));
    addChild(tip);

    addChild(make<Background>("Frame1", getWidth(), getHeight()));
    for (const double x : {0, 1})
        for (const double y : {0, 1}) {
            const auto corner = make<Background>("ItemCorner");
            corner->moveTo(x * getWidth(), y * getHeight());
            corner->setScaleX(1 - 2 * x);
            corner->setScaleY(1 - 2 * y);
            addChild(corner);
        }
    addSwipes();
    initUi();
}

void CreateRole::addPortraits() {
    const auto window = ui::UiUtils::getSpriteRect(500, 360);
    window->moveTo(shownX, 28);
    const auto portraits = make<Container>();
    portraits->setMask(window);
    addChild(portraits);
    addChild(window);
    for (int sex : {0, 1}) {
        Sex& shown = sexes_[sex];
        shown.portrait = make<Picture>(skin(sex == 0 ? "Man" : "Woman"));
        shown.portrait->moveTo(sex == 0 ? shownX : hiddenX, 28);
        portraits->addChild(shown.portrait);
        shown.effect = make<widgets::BaseEffect>(sex == 0 ? 2000011 : 2000012, Point{575, 290});
        addChild(shown.effect);
    }
    sexes_[0].effect->play();
}

void CreateRole::addSwipes() {
    const auto area = ui::UiUtils::getBaseSpriteRec(getWidth() - 120, 360, 0, 0);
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
        if (std::abs(to.x - from.x) > swipe || std::abs(to.y - from.y) > swipe)
            tabs_->setSelectIndex(1 - tabs_->selectIndex());
    });
    addChildAt(area, getChildIndex(tabs_.get()));
}

void CreateRole::initUi() {
    if (isInit()) return;
    nameGround_ = make<Background>("GetNameBg");
    addChild(nameGround_);
    nameField_ = make<Background>("InputBg", 200, 40);
    addChild(nameField_);
    name_ = make<ui::UiInput>(180, 0xffffff, 24);
    name_->setName("roleName");
    name_->setMaxChars(10);
    addChild(name_);
    randomButton_ = make<UiButton>(skin("RandomNormal"), skin("RandomDown"));
    randomButton_->setName("randomName");
    randomButton_->on(UiButton::CLICKED, this, &CreateRole::takeRandomName);
    addChild(randomButton_);
    enterButton_ = make<UiButton>(skin("EnterGameNormal"), skin("EnterGameDown"));
    enterButton_->setName("createRole");
    enterButton_->moveTo(700, 380);
    enterButton_->on(UiButton::CLICKED, this, &CreateRole::enter);
    addChild(enterButton_);
    const auto back = make<UiButton>(skin("BackNormal"), skin("BackDown"));
    back->setName("leaveCreation");
    back->moveTo(backX, 12);
    back->on(UiButton::CLICKED, this, [this](Event&) { dispatch(BACK); });
    addChild(back);
    updateSize();
    takeRandomName();
    UiPage::initUi();
}

void CreateRole::updateSize() {
    constexpr double top = 410, gap = 10;
    name_->moveTo(halved(getWidth() - name_->width() - gap - randomButton_->width()), top);
    randomButton_->moveTo(name_->x() + name_->width() + gap,
                          top + halved(name_->height() - randomButton_->height()));
    nameGround_->moveTo(name_->x() - 130, top + halved(name_->height() - nameGround_->height()));
    nameField_->moveTo(name_->x() - 10, top + halved(name_->height() - nameField_->height()));
}

void CreateRole::sexChanged() {
    const auto sex = static_cast<int32_t>(tabs_->selectIndex());
    if (sex == sex_) return;
    Sex &leaving = sexes_[sex_], &coming = sexes_[sex];
    sex_ = sex;
    const auto slide = [](Picture& portrait, double x, std::string_view easing, double delay) {
        juggler().removeTweens(&portrait);
        const auto tween = make<Tween>(&portrait, 0.3, easing);
        tween->animate("x", x);
        tween->setDelay(delay);
        juggler().add(tween);
    };
    slide(*leaving.portrait, hiddenX, Transitions::SINE_IN, 0);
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
    enterButton_->setEnabled(false);
    LoginNetLogic::createRoleSend(name, sex_);
    dispatch(CREATE);
}

void CreateRole::dispose(bool flag) {
    if (disposed()) return;
    for (const Sex& sex : sexes_) {
        juggler().removeTweens(sex.portrait.get());
        sex.effect->dispose();
    }
    UiPage::dispose(flag);
    widgets::LoadingView::show();
}

} // namespace modules::login
