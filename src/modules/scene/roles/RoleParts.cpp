/*
 * Supplies the parts that figures wear: a centred row of buff icons, a move with a fixed jump
 * direction, a speech bubble on a timer and a centred picture. Heights and offsets come from the
 * model table, and a skin without a row counts as 0. The buff manager also reaches back into its
 * role, to flash the name or hide the mount.
 */
#include "modules/scene/roles/RoleParts.h"

#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "config/UiConfig.h"
#include "engine/Actions.h"
#include "engine/Resource.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/roles/Player.h"
#include "platform/display/Picture.h"
#include "platform/text/TextField.h"
#include "ui/AssetsManager.h"

namespace modules::scene {

using platform::make;

namespace {

const config::ModelInfoVo* modelOf(int32_t skin) {
    return config::Pools::staticData().modelInfo.find(skin);
}

} // namespace

void AdvanceBuffManager::addHandler(int buffId) {
    // A buff that is already there must not start its side effect twice.
    if (buffs().hasKey(buffId)) return;
    BuffManager::addHandler(buffId);
    if (buffId == FLASHING_NAME) role()->nameLabel()->flashName(true);
    if (buffId == HIDE_MOUNT) MountAction::hide(role()->id(), true);
}

void AdvanceBuffManager::removeHandler(int buffId) {
    // Without this test, removing a buff he never had could bring back a mount that was hidden for
    // another reason.
    if (!buffs().hasKey(buffId)) return;
    if (buffId == FLASHING_NAME) {
        role()->nameLabel()->flashName(false);
        // Draws the name afresh once the flashing has ended.
        role()->updateName();
    }
    BuffManager::removeHandler(buffId);
    if (buffId == HIDE_MOUNT) MountAction::hide(role()->id(), false);
}

Ref<engine::GameUnit> AdvanceBuffManager::createBuff(int buffId) {
    const config::BuffConfigVo* const buff = config::BuffConfig::getBuffCfgVo(buffId);
    // A buff without a row in the table uses its own id as the icon number.
    return make<engine::ImageUnit>(buff ? buff->icon : buffId, "buffIcon", engine::ImageSize{WIDTH, WIDTH});
}

void AdvanceBuffManager::sortBuff() {
    const config::BaseVo* const record = role()->data();
    const auto* const player = dynamic_cast<const Player*>(role());
    const auto* const model = modelOf(player ? player->body().id() : record ? record->skin() : 0);
    // For anyone but a player, a model 120 tall puts the row at 20 - 120 = -100. A player's row
    // also moves with his mount.
    const int y = (player ? player->mount().offsetY() + 23 : 20) - (model ? model->tall : 0);
    const int count = buffs().length();
    // Three icons take 3 * 19 - 3 = 54 pixels, so they start at -27, -8 and 11 and the row ends at
    // 27.
    int x = -((count * (WIDTH + GAP) - GAP) / 2);
    for (const auto& [id, icon] : buffs()) {
        icon->setX(x);
        icon->setY(y);
        x += WIDTH + GAP;
    }
}

void AdvanceMove::countJumpDir(platform::Point from, platform::Point to) {
    jumpDir_ = engine::Vector2::directionByTan(from.x, from.y, to.x, to.y);
}

uint32_t AdvanceMove::getDir() const {
    // Outside a jump the base direction holds, so an old jump direction does no harm.
    return action() == engine::Actions::JUMP ? jumpDir_ : Move::getDir();
}

void ChatBubble::construct() {
    Container::construct();
    setTouchable(false);
    setTouchChildren(false);
}

void ChatBubble::showText(std::string_view text, int64_t milliseconds) {
    // An empty text leaves the present bubble and its timer as they are.
    if (text.empty() || disposed()) return;
    removeChildren();
    const double size = config::UiConfig::isLarge() ? config::UiConfig::getFontSize(16) : 16;
    platform::TextFormat format{{size, 0xffffff}};
    const auto words = make<platform::TextField>(format);
    words->setHtmlText(text);
    // Only text wider than 200 pixels is wrapped, so short words keep a narrow bubble.
    if (words->textWidth() > 200) {
        words->setWordWrap(true);
        words->setWidth(200);
    }
    const auto skin = make<platform::NineSlice>(
        ui::AssetsManager::getInstane().getEmbedInstance("ChatBubble"), platform::Rect{8, 8, 12, 25});
    // Measured after wrapping: words 100 wide get a background of 118. It is added first so that
    // the words lie on top.
    skin->setWidth(int(words->textWidth()) + 18);
    skin->setHeight(int(words->height()) + 8);
    addChild(skin);
    words->moveTo(4, 4);
    addChild(words);
    // The timer of the text before would otherwise clear this one too early.
    platform::clock().cancel(timer_);
    timer_ = platform::clock().after(milliseconds, this, [this] { onTimeout(); });
}

void ChatBubble::onTimeout() {
    // Reset before timeOut runs, so showing() is already false for the listener, who may also
    // start a new text.
    timer_ = 0;
    removeChildren();
    timeOut();
}

void ChatBubble::dispose(bool flag) {
    // A timer left running would call into a bubble that is gone.
    platform::clock().cancel(timer_);
    timeOut = nullptr;
    Container::dispose(flag);
}

void CustomImageUnit::onLoadComplete(const std::string& url) {
    const config::ModelInfoVo* const model = modelOf(id());
    // A picture 100 wide with an offset of 5 starts at -50 + 5 = -45.
    setX(std::floor(-width() / 2) + (model ? model->offsetX : 0));
    setY(std::floor(-height() / 2) + (model ? model->offsetY : 0));
    url_ = url;
    ImageUnit::onLoadComplete(url);
}

void CustomImageUnit::dispose(bool flag) {
    if (disposed()) return;
    // The address is known only after loading; before that there is nothing to drop from the
    // cache.
    if (flag && !url_.empty()) config::Pools::resource->gc(url_);
    ImageUnit::dispose(flag);
}

} // namespace modules::scene
