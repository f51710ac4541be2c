// Values and small records that the views of the guild and of its contests share.
#pragma once

#include "config/UnityJobType.h"
#include "net/messages/GuildServiceMessages.h"
#include "stores/Store.h"

#include <array>

namespace modules::guild {

using config::UnityJobType;

// In the order of their tiles.
enum class Building : uint8_t { hall, library, store, storage };
inline constexpr std::array BUILDINGS = {Building::hall, Building::library, Building::store,
                                         Building::storage};
// Messages number the buildings from here.
inline constexpr uint32_t FIRST_BUILDING_TYPE = 9;

// The values are those of the request.
enum class Donation : uint8_t { coins = 1, ingots = 2, item = 3 };

struct UnityData {
    // The ladder of jobs, highest first.
    static constexpr std::array<int32_t, 5> JOB = {UnityJobType::LEADER, UnityJobType::SUB_LEADER,
                                                   UnityJobType::ELDER, UnityJobType::ELITE,
                                                   UnityJobType::NORMAL};

    // Keys of throttles.
    static constexpr char UNITY_MERIT_UPLEV_CD[] = "unity_merit_uplev_cd";
    static constexpr char UNITY_LEAGUE_VOTE_CD[] = "unity_league_vote_cd";
};

} // namespace modules::guild
