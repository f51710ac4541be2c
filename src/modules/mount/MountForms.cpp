/*
 * Turns a mount's levels into the figures and texts of its bless pages. The same steps in
 * blessProgress serve advancing and flying up, with the kind choosing the level, the cap and the
 * item whose bonuses count. Those bonuses come from item records, slot by slot, and are decoded
 * and formatted by summedBonus and bonusText.
 */
#include "modules/mount/MountForms.h"

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "platform/core/Clock.h"
#include "platform/core/Numbers.h"
#include "stores/ItemHelpers.h"
#include "stores/MountCustomRoles.h"
#include "widgets/Formats.h"

namespace modules::mount {

using config::MriageStaticConfig;
using config::MriageStaticVo;
using stores::CustomPools;
using stores::EquipUtil;

namespace {

// The initialiser in bonusWords lists five values, so fewer names than that would not compile.
constexpr size_t slots = bonusNames.size();

// Each is an attribute's type and value in one number, or 0.
std::array<int32_t, slots> bonusWords(int32_t itemType) {
    const auto* const item = config::ItemConfig::getItemStaticData(itemType);
    if (!item) return {};
    return {item->itemAddition1, item->itemAddition2, item->itemAddition3, item->itemAddition4,
            item->itemAddition5};
}

std::string summedBonus(const std::vector<uint32_t>& items, size_t slot) {
    std::string_view name;
    int64_t sum = 0;
    for (const uint32_t item : items) {
        const auto word = uint32_t(bonusWords(int32_t(item))[slot]);
        if (word == 0) continue;
        const auto [type, value] = EquipUtil::getEquipTypeValue(word);
        // The last item with a bonus in this slot gives the name, while the values of all are
        // added, so a slot should hold the same attribute throughout.
        name = EquipUtil::getEquipAttString(int32_t(type));
        sum += value;
    }
    if (name.empty()) return std::string(bonusNames[slot]) + "：0";
    return std::string(name) + "：" + bonusText(slot, sum);
}

} // namespace

const config::PetVo* curMount() {
    // Borrowed from the store and null without a mount, so it should not be kept.
    return CustomPools::mountCustomRols().curMount.get();
}

std::string bonusText(size_t slot, int64_t value) {
    // The last slot counts hundredths of a percent, so 250 stands for 2.5%; the others are plain
    // numbers.
    return slot == slots - 1 ? platform::numberText(double(value) / 100) + "%" : std::to_string(value);
}

BlessProgress blessProgress(const config::PetVo* mount, BlessKind kind) {
    BlessProgress progress;
    // Summing no items gives each name with a 0, so the texts are complete even without a mount.
    for (size_t slot = 0; slot < slots; ++slot) progress.currentBonuses[slot] = summedBonus({}, slot);
    if (!mount) return progress;

    const bool advances = kind == BlessKind::advance;
    const auto itemOf = [&](const MriageStaticVo* form) {
        return !form ? 0 : advances ? int32_t(form->id) : form->immortalId;
    };
    const int32_t level = advances ? mount->understand : mount->djinni;
    const int32_t cap = advances ? int32_t(MriageStaticConfig::getMaxLevel()) : mount->understand;
    progress.level = level;
    progress.capped = level >= cap;
    progress.value = advances ? mount->bone : mount->djBone;
    progress.maximum = advances ? mount->maxBone : mount->djMaxBone;
    progress.threshold = advances ? mount->curBoneThreshold : mount->djBoneThreshold;
    // At the cap the target stays on the present level: level 4 of 10 aims at 5, level 10 at 10.
    progress.target = formOfLevel(std::min(level + 1, cap));
    // A fly-up has its own cost row under the same id, and from here on the target is that row.
    if (!advances && progress.target)
        progress.target = CustomPools::staticData().immortalCfg.find(int32_t(progress.target->id));
    progress.targetItem = itemOf(progress.target);

    const auto reached = advances ? MriageStaticConfig::getLowLevelIds(uint32_t(level))
                                  : MriageStaticConfig::getLowImmortalIds(uint32_t(level));
    // This is not held at the cap as the target is, and it holds one form's own bonus, not a sum.
    // A slot without one keeps its text empty.
    const auto next = bonusWords(itemOf(formOfLevel(level + 1)));
    for (size_t slot = 0; slot < slots; ++slot) {
        progress.currentBonuses[slot] = summedBonus(reached, slot);
        if (next[slot] != 0)
            progress.nextBonuses[slot] =
                "+" + bonusText(slot, EquipUtil::getEquipTypeValue(uint32_t(next[slot])).second);
    }
    return progress;
}

const MriageStaticVo* formOfLevel(int32_t level) {
    return MriageStaticConfig::getMriageByLevel(uint32_t(level), openSystem::OpenSystemLogic::isOpenDjinni());
}

std::string expiryText(uint32_t endTime) {
    constexpr uint32_t never = 2'000'000'000;
    // End times from this value up count as permanent and are not shown as a date.
    if (endTime >= never) return "永久";
    // Widened before multiplying, as seconds times 1000 would overflow 32 bits. Months count from
    // 0, hence the + 1 below: month 0 is printed as 01.
    const platform::LocalDate date = platform::localDate(int64_t{endTime} * 1000);
    return "过期时间：" + std::to_string(date.year) + "年" + widgets::twoDigits(date.month + 1) + "月" +
           std::to_string(date.day) + "日" + widgets::twoDigits(date.hours) + "点" +
           widgets::twoDigits(date.minutes) + "分";
}

} // namespace modules::mount
