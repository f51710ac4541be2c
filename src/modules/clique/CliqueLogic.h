// The damage that the players have done to a shared boss.
#pragma once

#include "net/messages/ContestMessages.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace modules::clique {

struct CliqueData {
    static CliqueData& getInstance() { return stores::theStore<CliqueData>(); }

    platform::Ref<net::CliqueListReceVo> cliqueInfo; // the latest reply
    platform::Signal<> changed;
};

namespace CliqueLogic {

inline bool isCliqueBoss(int32_t monsterType) {
    constexpr int32_t first = 9001, last = 9006;
    return monsterType >= first && monsterType <= last;
}

// "55388(20%)", with the share cut to a whole number.
inline std::string damageText(uint32_t damage, uint32_t bossHealth) {
    const auto percent = bossHealth == 0 ? 0 : int64_t(double(damage) / bossHealth * 100);
    return std::to_string(damage) + "(" + std::to_string(percent) + "%)";
}

} // namespace CliqueLogic

} // namespace modules::clique
