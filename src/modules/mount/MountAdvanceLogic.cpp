/*
 * Decides whether the current mount can take another bless of either kind, and lets each server
 * answer continue or end the matching automatic loop. Both checks look up the cost of the next
 * level and share canPay. The loops live in mountData, so the answer handler and the cancel
 * functions act on the same state.
 */
#include "modules/mount/MountAdvanceLogic.h"

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "framework/Application.h"
#include "modules/mount/MountData.h"
#include "modules/mount/MountForms.h"
#include "modules/mount/MountNetAction.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/BagLinks.h"
#include "stores/MountCustomRoles.h"
#include "stores/Queries.h"
#include "widgets/Ask.h"
#include "widgets/Price.h"
#include "widgets/Refuse.h"

namespace modules::mount {

using config::MriageStaticConfig;
using config::MriageStaticVo;
using stores::CustomPools;
using widgets::Price;

namespace {

bool canPay(const MriageStaticVo* row, Price (*inMoney)(int64_t), bool showHint) {
    const config::ShopVo* const goods =
        row ? config::GoodsConfig::getShopVoByType(int32_t(row->itemType)) : nullptr;
    if (!goods) return false;
    // Only what the bag lacks has to be bought: 10 needed, 7 held and a price of 5 mean 3 missing
    // and a cost of 15. The 64-bit type also keeps that product from overflowing. With nothing
    // missing, money is not looked at.
    const int64_t missing = int64_t(row->amount) - stores::countInBag(goods->itemtype);
    return missing <= 0 || inMoney(goods->price * missing).affordable() ||
           widgets::refuse("元宝不足", showHint);
}

void cancel(net::AutoRepeat& loop, std::string_view notice) {
    // An idle loop gives neither hint nor redraw, so leaving a tab stays silent then.
    if (!loop.running()) return;
    loop.stop();
    if (!notice.empty()) widgets::hint(notice);
    stores::AnimalLinkManage::updateMount();
}

void onBlessed(const net::PlayerSmallActionReceiveVo& answer) {
    using namespace MountAdvanceLogic;
    const bool advances = BlessKind(answer.params[0]) == BlessKind::advance;
    net::AutoRepeat& loop = advances ? mountData().autoBlessing : mountData().autoImmortal;
    // The check runs again before each repeat, as the last bless has changed level, items or
    // money. It is asked without a hint, so a loop that can go no further ends quietly.
    if (answer.result == 0 && (advances ? isCanMountBless() : isCanMountImmortal()))
        loop.repeat(advances ? MountNetAction::requestMountBless : MountNetAction::requestMountImmortal);
    else
        cancel(loop, {});
    if (answer.result == 1) widgets::hint(advances ? "坐骑进阶失败" : "坐骑飞升失败");
}

} // namespace

bool MountAdvanceLogic::isCanMountBless(bool showHint) {
    const auto& mount = CustomPools::mountCustomRols().curMount;
    if (!mount) return false;
    if (mount->understand >= int32_t(MriageStaticConfig::getMaxLevel()))
        return widgets::refuse("祝福已达上限", showHint);
    return canPay(formOfLevel(mount->understand + 1), Price::giftThenIngots, showHint);
}

bool MountAdvanceLogic::isCanMountImmortal(bool showHint) {
    const auto& mount = CustomPools::mountCustomRols().curMount;
    if (!mount) return false;
    // The fly-up level may not pass the advance level: with both at 5 this refuses, and with 4
    // against 5 the cost of level 5 is looked up.
    if (mount->djinni >= mount->understand) return widgets::refuse("飞升等级达上限", showHint);
    const MriageStaticVo* const next = formOfLevel(mount->djinni + 1);
    return next &&
           canPay(CustomPools::staticData().immortalCfg.find(int32_t(next->id)), Price::ingots, showHint);
}

void MountAdvanceLogic::cancelAutoBlessing() {
    cancel(mountData().autoBlessing, "取消自动进阶");
}

void MountAdvanceLogic::cancelAutoImmortal() {
    cancel(mountData().autoImmortal, "取消自动飞升");
}

void addCommands(framework::Application& application) {
    net::SmallActions::handlers[net::PlayerSmallActionType::MOUNT_ADVANCE_BLESS].on(&application, onBlessed);
}

} // namespace modules::mount
