/*
 * Works on the hero's record alone: picks out the name up for change, the item that pays for it
 * and the first reason to turn a new one down.
 */
#include "modules/rename/RenameLogic.h"

#include "config/TextHelpers.h"
#include "config/UnityJobType.h"

namespace modules::rename::RenameLogic {

Named current(const config::PlayerVo& hero, RenameKind kind) {
    // The clamp turns a negative guild id into 0, the mark for no guild; cast directly, -1 would
    // become 4294967295.
    if (kind == RenameKind::guild) return {uint32_t(std::max(hero.unityId, 0)), hero.unityName};
    return {uint32_t(hero.id), hero.name};
}

int32_t itemType(RenameKind kind) {
    constexpr int32_t ITMETYPE1 = 610013, ITMETYPE2 = 610014;
    return kind == RenameKind::role ? ITMETYPE1 : ITMETYPE2;
}

std::string_view refusal(const config::PlayerVo& hero, RenameKind kind, const std::string& name) {
    if (name.empty()) return "请输入名称!";
    if (name == current(hero, kind).name) return "重名请重新输入！";
    if (!config::TextFilter::isPermitedRoleName(name)) return "输入的字符不合法!";
    if (kind == RenameKind::guild && hero.unityJob != config::UnityJobType::LEADER)
        return "帮主才能进行帮派改名!";
    return {};
}

} // namespace modules::rename::RenameLogic
