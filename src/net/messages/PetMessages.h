// Pets and mounts: which ones the hero has, the full record of one, changes of its attributes, the horoscope,
// and the appearances that they can take on.
#pragma once

#include "config/FeatureRecords.h"
#include "config/RoleRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

#include <unordered_map>

namespace net {

// A draw of beast souls in five colours, and the board where they lie.
struct PetHoroScope {
    // Requests are odd, their answers follow.
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_QUERY_MAIN_INTERFACE = 1;
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_RETURN_MAIN_INTERFACE = 2;
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_REQUEST_HOROSCOPE = 3;
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_RETURN_HOROSCOPE = 4;
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_REQUEST_SELL_GHOST = 5; // param1: the soul
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_RETURN_SELL_GHOST = 6;
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_REQUEST_PICK_GHOST =
        7; // params: tens and units of the place
    static constexpr int32_t MSGEUDEMONHOROSCOPE_ACTION_RETURN_PICK_GHOST = 8;

    int32_t action = 0;
    int32_t errorCode = 0;          // 0 success, 1 failure
    int32_t param1 = 0, param2 = 0; // of an answer: the score, the active position
    int32_t param3 = 0, param4 = 0;
    int32_t nEudemonGhostWhite = 0, nEudemonGhostGreen = 0, nEudemonGhostBlue = 0;
    int32_t nEudemonGhostPurple = 0, nEudemonGhostGold = 0;
    std::vector<platform::Ref<config::TempPetHoroItemVo>> horoItems;

protected:
    void payload(Wire& w);
};
struct PetHoroSendVo : SendVo, PetHoroScope {
    PetHoroSendVo() : SendVo(Protocol::MSG_PET_HORO) {}
    void layout(Wire& w) override { payload(w); }
};
struct PetHoroScopeReceVo : ReceiveVo, PetHoroScope {
    void layout(Wire& w) override;
};

// The hero's pets, with their ids and types alone.
struct PetEudemonAction : ReceiveVo {
    std::vector<platform::Ref<config::PetVo>> pets;
    void layout(Wire& w) override;
};

// All about one pet or mount.
struct PetDetailRece : RecordVo<config::PetVo> {
    void layout(Wire& w) override;
};

// Changed attributes of a pet or mount.
struct PetAttVo : ReceiveVo {
    static constexpr uint32_t life = 1;
    static constexpr uint32_t happy = 2;
    static constexpr uint32_t exp = 3;
    static constexpr uint32_t level = 4;
    static constexpr uint32_t addPoint = 5;
    static constexpr uint32_t dwStr = 6;
    static constexpr uint32_t dwInt = 7;
    static constexpr uint32_t dwSta = 8;
    static constexpr uint32_t dwSpi = 9;
    static constexpr uint32_t dwAgi = 10;
    static constexpr uint32_t maxLife = 11;
    static constexpr uint32_t atk = 12;
    static constexpr uint32_t magicAtk = 13;
    static constexpr uint32_t def = 14;
    static constexpr uint32_t magicDef = 15;
    static constexpr uint32_t hit = 16;
    static constexpr uint32_t doge = 17;
    static constexpr uint32_t crit = 18;
    static constexpr uint32_t tough = 19;
    static constexpr uint32_t lifeSpan = 20;
    static constexpr uint32_t state = 21;
    static constexpr uint32_t type = 22;
    static constexpr uint32_t underStand = 23;
    static constexpr uint32_t grow = 24;
    static constexpr uint32_t ownId = 25;
    static constexpr uint32_t ownerWeapon = 26;
    static constexpr uint32_t speed = 27;
    static constexpr uint32_t expAdd = 28;
    static constexpr uint32_t pk = 29;
    static constexpr uint32_t getType = 30;
    static constexpr uint32_t petBaby = 31;
    static constexpr uint32_t kindnap = 32;
    static constexpr uint32_t trainTime = 33;
    static constexpr uint32_t trainState = 34;
    static constexpr uint32_t lookface = 35;
    static constexpr uint32_t sfLookFace = 36;
    static constexpr uint32_t bone = 37;
    static constexpr uint32_t curBoneThreshold = 38;
    static constexpr uint32_t maxBone = 39;
    static constexpr uint32_t djBone = 40;
    static constexpr uint32_t djBoneThreshold = 41;
    static constexpr uint32_t djMaxBone = 42;

    uint32_t id = 0;

    void setValue(uint32_t key, uint32_t value) { values_[key] = value; }
    // Whether the message carries the key. A value of 0 is a change too; an absent key is none.
    bool hasValue(uint32_t key) const { return values_.contains(key); }
    // 0 for an absent key.
    uint32_t getValue(uint32_t key) const {
        const auto found = values_.find(key);
        return found == values_.end() ? 0 : found->second;
    }

    void layout(Wire& w) override;

private:
    std::unordered_map<uint32_t, uint32_t> values_;
};

// An appearance that the hero owns.
struct MriageVo : platform::Object {
    // The first three digits of `type` say whose it is.
    static constexpr uint32_t PET = 660;
    static constexpr uint32_t MOUNT = 661;

    uint32_t owenerId = 0;
    uint32_t type = 0;
    uint32_t endTime = 0; // in seconds since 1970; from 2000000000 on, never
    uint32_t param1 = 0, param2 = 0;
};
struct MriageReceiveVo : ReceiveVo {
    static constexpr uint32_t MRIAGE_INFO = 1;
    static constexpr uint32_t MRIAGE_REFRESH = 2; // all have come
    static constexpr uint32_t MRIAGE_UPDATE = 3;

    uint32_t action = 0;
    uint32_t ownerId = 0;
    uint32_t param1 = 0, param2 = 0, param3 = 0;
    std::vector<platform::Ref<MriageVo>> mriages;

    void layout(Wire& w) override;
};

} // namespace net
