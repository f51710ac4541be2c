/*
 * Reads the gateway's server entries and answers questions about the shared lists of servers and
 * roles. The lists are static and are filled elsewhere, so the results hold for what they contain
 * at the time of the call.
 */
#include "modules/login/LoginData.h"

#include "platform/core/Log.h"
#include "platform/data/Bytes.h"
#include "platform/data/Json.h"

#include <algorithm>

namespace modules::login {

using config::PlayerVo;
using platform::Ids;

ServerEntry::ServerEntry(const platform::Value& entry)
    : id(entry["id"].integer()),
      name(entry["name"].text()),
      status(entry["status"].isNull() ? "流畅" : entry["status"].text()),
      isSuggestion(entry["is_suggestion"].text() == "Y"),
      domain(entry["domain"].text()),
      port(static_cast<uint32_t>(entry["port"].integer())),
      voiceSwitch(entry["voice_switch"].integer()) {
    // ext is a text with JSON of its own. When it cannot be parsed, the server stays usable and
    // forumHost stays empty, which leaves the forum address unchanged in
    // LoginLogic::chooseServer().
    if (!entry["ext"].truth()) return;
    try {
        const platform::Value extra = platform::parseJson(entry["ext"].text());
        forumHost = extra["tip"].text();
        forumPort = extra["tport"].integer();
    } catch (const platform::DataError& error) {
        platform::logWarn("server " + std::to_string(id) + ": " + error.what());
    }
}

Ids LoginData::idsBetween(int64_t first, int64_t last) {
    const Ids page;
    std::copy_if(ids.begin(), ids.end(), std::back_inserter(*page),
                 [&](int32_t id) { return id >= first && id <= last; });
    // Sorting from the back in rising order puts the highest id first.
    std::sort(page->rbegin(), page->rend());
    return page;
}

Ids LoginData::getServerListByIndex(int32_t page, int32_t pageSize) {
    if (pageSize <= 0) return {};
    // Pages are ranges of ids, not counts, so gaps make a page shorter. With a highest id of 23
    // and a page size of 10, page 1 gives 3 - 1 = 2 and so the ids 21 to 30, of which 23, 22 and
    // 21 can exist; page 3 gives 1 to 10.
    const int64_t fromTop = (int64_t(getMaxNum(ids)) + pageSize - 1) / pageSize - page;
    return idsBetween(fromTop * pageSize + 1, (fromTop + 1) * pageSize);
}

int32_t LoginData::getMaxNum(const std::vector<int32_t>& list) {
    return list.empty() ? 0 : std::ranges::max(list);
}

static bool survives(const Ref<PlayerVo>& role) {
    return role->survival > 0;
}

int32_t LoginData::getHadSurvivalNum() {
    return static_cast<int32_t>(std::ranges::count_if(roles, survives));
}

// 0 can also mean that the first role survives; getHadSurvivalNum() tells the two cases apart.
int32_t LoginData::getHadSurvivalIndex() {
    const auto found = std::ranges::find_if(roles, survives);
    return found == roles.end() ? 0 : static_cast<int32_t>(found - roles.begin());
}

// The role still belongs to roles, so the pointer must not be kept beyond a change of that list.
PlayerVo* LoginData::getRoleVoById(int32_t id) {
    const auto found = std::ranges::find(roles, id, &PlayerVo::id);
    return found == roles.end() ? nullptr : found->get();
}

PlayerVo* LoginData::getRoleVoByName(std::string_view name) {
    const auto found = std::ranges::find(roles, name, &PlayerVo::name);
    return found == roles.end() ? nullptr : found->get();
}

} // namespace modules::login
