#include "engine/Animal.h"

#include "config/BaseVo.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "engine/Dir.h"
#include "engine/ImageUnit.h"
#include "platform/text/Markup.h"

namespace engine {

using namespace platform;
using config::BaseVo;
using config::RoleVo;

namespace {

int heightOf(int skin) {
    const config::ModelInfoVo* model = config::Pools::staticData().modelInfo.find(skin);
    return model ? model->tall : 0;
}

std::string nameOf(const GameObject& object) {
    const BaseVo* record = object.data();
    return record ? escapeMarkup(record->name) : "";
}

} // namespace

void Animal::construct() {
    GameObject::construct();
    regState(Actions::IDEL, &Animal::idel);
    regState(Actions::DEAD, &Animal::dead);
    const BaseVo* record = data();
    const int skin = record ? record->skin() : 0;
    body_ = make<Body>(skin);
    body_->play();
    addElementAt(body_, 2);
    nameLabel_ = make<TitleField>();
    nameLabel_->setHtmlText(showname());
    nameLabel_->setY(-heightOf(skin));
    addElementAt(nameLabel_, 3);
    putOnItsCell();
}

RoleVo* Animal::role() const {
    return dynamic_cast<RoleVo*>(data());
}

void Animal::initilize() {
    const RoleVo* record = role();
    const uint32_t dir = record ? static_cast<uint32_t>(record->dir) : Dir::BOTTOM;
    if (record && record->hp == 0)
        setState(Actions::DEAD, dir, {.initDeath = true});
    else
        setState(Actions::IDEL, dir);
}

void Animal::setState(std::string_view action, uint32_t dir, StateVars vars) {
    if (disposed()) return;
    if (RoleVo* record = role()) record->dir = static_cast<int32_t>(dir);
    states_.active(action, mappingDir(dir), vars);
}

uint32_t Animal::mappingDir(uint32_t dir) const {
    return dir < Dir::DIRMAPPING.size() ? Dir::DIRMAPPING[dir] : Dir::BOTTOM;
}

void Animal::idel(uint32_t dir, StateVars) {
    body_->activate(std::string(state()), static_cast<int>(dir), true);
}

void Animal::dead(uint32_t dir, StateVars vars) {
    if (vars.initDeath)
        body_->shouDeath(static_cast<int>(dir));
    else
        body_->activate(Actions::DEAD, static_cast<int>(dir), true);
}

std::string Animal::showname() const {
    return nameOf(*this);
}

void Animal::updateName() {
    nameLabel_->setHtmlText(showname());
}

void Animal::hideable(bool visible) {
    body_->hideable(visible);
    setTouchable(visible);
}

bool Animal::hasEffect(int effectId) const {
    return std::ranges::find(effects_, effectId) != effects_.end();
}

DisplayObject* Animal::addChild(Ref<DisplayObject> child) {
    const auto* effect = dynamic_cast<SimpleEffect*>(child.get());
    if (effect && effect->parent() != this) effects_.push_back(effect->id());
    return GameObject::addChild(std::move(child));
}

void Animal::removeChild(DisplayObject* child) {
    if (const auto* effect = dynamic_cast<SimpleEffect*>(child); effect && effect->parent() == this) {
        const auto known = std::ranges::find(effects_, effect->id());
        if (known != effects_.end()) effects_.erase(known);
    }
    GameObject::removeChild(child);
}

void ImageObject::construct() {
    GameObject::construct();
    const BaseVo* record = data();
    if (auto image = createImage(record ? record->skin() : 0, type_)) addElement(image);
    nameLabel_ = make<TitleField>();
    nameLabel_->setHtmlText(showname());
    addElement(nameLabel_);
    setPostion();
}

Ref<DisplayObject> ImageObject::createImage(int skin, const std::string& type) {
    return make<ImageUnit>(skin, type);
}

void ImageObject::setPostion() {
    if (const BaseVo* record = data()) nameLabel_->setY(-heightOf(record->skin()));
    putOnItsCell();
}

std::string ImageObject::showname() const {
    return nameOf(*this);
}

} // namespace engine
