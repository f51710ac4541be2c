/*
 * Keeps a list of buffs for each role in roles_, where nId tells the buffs of one role apart. The
 * queries build on getBuffsById() and getBuffIndex(), so a role without a list comes out as null,
 * -1, false or an empty result. The two hooks are called from clearSelfBuff(), which dispose()
 * also runs. Pointers that the queries return belong to the store, so a caller must not keep them
 * past a change to the role's list.
 */
#include "stores/BuffRoles.h"

#include "config/StaticRecords.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"

namespace stores {

BuffRoles& CustomPools::buffRoles() {
    return theStore<BuffRoles>();
}

// A buff without a row counts as shown; only a row whose isShowed is 0 hides it.
static bool isShown(const BuffVo& buff) {
    const config::BuffConfigVo* info = buff.getInfo();
    return !info || info->isShowed != 0;
}

void BuffRoles::add(Ref<BuffVo> buff) {
    List& list = roles_[buff->idUser];
    // With buffs 5 and 7 stored, a new 5 takes place 0 again instead of going behind 7.
    const int32_t index = getBuffIndex(buff->nId, list);
    if (index < 0)
        list.push_back(std::move(buff));
    else
        list[index] = std::move(buff);
}

void BuffRoles::remove(const BuffVo& buff) {
    const auto role = roles_.find(buff.idUser);
    if (role == roles_.end()) return;
    const uint32_t id = buff.nId;
    // The list stays in roles_ even when this empties it, so getBuffsById() then gives an empty
    // list and not null.
    std::erase_if(role->second, [id](const Ref<BuffVo>& entry) { return entry->nId == id; });
}

void BuffRoles::append(const BuffVo& buff) {
    BuffVo* entry = getBuff(buff.idUser, buff.nId);
    if (!entry) return;
    if (buff.nPower > 0)
        entry->setCompValue(buff.nParam1, buff.nPower);
    else
        entry->isComped = true;
}

void BuffRoles::clearSelfBuff() {
    const int32_t heroid = stores::heroId();
    if (const auto own = roles_.find(heroid); own != roles_.end()) {
        // The list leaves the store before the hook runs: a hook that asks the store finds the
        // hero without buffs, and one that changes roles_ cannot disturb this loop.
        const List list = std::move(own->second);
        roles_.erase(own);
        for (const Ref<BuffVo>& buff : list) {
            buff->nAction = BuffVo::ACTION_DELETE;
            if (endEffect) endEffect(*buff);
        }
    }
    // The views are told even when the hero had no list. The news is a fresh record with just the
    // role and the action filled in, not one of the ended buffs.
    if (!changed) return;
    const auto news = platform::make<BuffVo>();
    news->idUser = heroid;
    news->nAction = BuffVo::ACTION_DELETE;
    changed(*news);
}

void BuffRoles::dispose() {
    // With the lists gone first, clearSelfBuff() finds none to end, so endEffect is not called but
    // changed still is.
    roles_.clear();
    clearSelfBuff();
}

const BuffRoles::List* BuffRoles::getBuffsById(int32_t roleId) const {
    const auto role = roles_.find(roleId);
    return role == roles_.end() ? nullptr : &role->second;
}

BuffVo* BuffRoles::getBuff(int32_t roleId, uint32_t buffId) const {
    const List* list = getBuffsById(roleId);
    const int32_t index = list ? getBuffIndex(buffId, *list) : -1;
    return index < 0 ? nullptr : (*list)[index].get();
}

int32_t BuffRoles::getBuffIndex(uint32_t buffId, const List& list) {
    const auto found = std::find_if(list.begin(), list.end(),
                                    [buffId](const Ref<BuffVo>& buff) { return buff->nId == buffId; });
    return found == list.end() ? -1 : static_cast<int32_t>(found - list.begin());
}

BuffVo* BuffRoles::getMinBuffByTime(int32_t roleId, bool shownOnly) const {
    // The strict comparison below lets the buff that comes first in the list win a tie.
    BuffVo* first = nullptr;
    if (const List* list = getBuffsById(roleId))
        for (const Ref<BuffVo>& buff : *list)
            if ((!shownOnly || isShown(*buff)) && (!first || buff->nTime < first->nTime)) first = buff.get();
    return first;
}

std::vector<uint32_t> BuffRoles::getBuffIds(int32_t roleId, bool shownOnly) const {
    std::vector<uint32_t> ids;
    if (const List* list = getBuffsById(roleId))
        for (auto buff = list->rbegin(); buff != list->rend(); ++buff)
            if (!shownOnly || isShown(**buff)) ids.push_back((*buff)->nId);
    return ids;
}

// Unlike in isShown(), a buff without a row counts for nothing here.
bool BuffRoles::hasBuffEffect(int32_t roleId, int32_t effectType) const {
    const List* list = getBuffsById(roleId);
    return list && std::any_of(list->begin(), list->end(), [effectType](const Ref<BuffVo>& buff) {
               const config::BuffConfigVo* info = buff->getInfo();
               return info && std::find(info->buffTypes.begin(), info->buffTypes.end(), effectType) !=
                                  info->buffTypes.end();
           });
}

} // namespace stores
