// The gallery's page of skills, buffs, team members and side panels.
#include "app/Gallery.h"
#include "config/CommonData.h"
#include "widgets/BuffIcon.h"
#include "widgets/CatapultPage.h"
#include "widgets/ExitButton.h"
#include "widgets/SkillIcons.h"
#include "widgets/TeamPlayerInfo.h"

namespace app {

using namespace platform;
using namespace widgets;
using config::SkillVo;

namespace {

constexpr double coolDown = 12'000;

Ref<SkillVo> skill(int32_t id, int32_t level, int32_t pet = 0) {
    const auto record = make<SkillVo>();
    record->id = id;
    record->level = level;
    record->bindPetId = pet;
    return record;
}

struct Scores final : CatapultRender {
    void construct() override {
        CatapultRender::construct();
        add<ui::UiLabel>("青云帮　1280分\n天音寺　960分\n剩余时间　12:30", 0xffffff, font(14))->moveTo(12, 6);
        // Comes after the label is added, since height() has to include it. The extra 6 leaves as
        // much room below the text as moveTo left above.
        setExtent(scaled(190), height() + 6);
    }
};

struct MainScreenPage final : Sheet {
    void fill() override {
        const auto panel = make<CatapultPage>();
        panel->setTitle("战况");
        panel->render(ui::kind<Scores, CatapultRender>());
        put("CatapultPage", panel);
        addSkills();
        newRow();
        addBuffs();
        putStates("ExitButton", [] {
            const auto exit = make<ExitButton>(config::UiConfig::getStyle());
            exit->setTime(3725);
            return exit;
        });
        newRow();
        addTeam();
    }

    void addSkills() {
        const std::pair<const char*, Ref<SkillVo>> skills[] = {{"SkillIcon", skill(1001, 12)},
                                                               {"not learned", skill(1002, 0)},
                                                               {"a pet's", skill(1003, 3, 1)},
                                                               {"unknown", skill(1, 1)}};
        for (const auto& [name, record] : skills) {
            const auto icon = make<SkillIcon>();
            icon->showIcon(record);
            put(name, icon);
        }

        const auto cell = make<SkillRectCDIcon>();
        cell->setName("coolingSkill");
        cell->setSkillVo(skill(1004, 1));
        // The callback holds a plain pointer, because a Ref in it would make the cell own itself
        // and never be released. The skill is looked up at the time of the call, so a later
        // setSkillVo counts here too.
        cell->callBackFun = {this, [cell = cell.get()] { cell->showCd(cell->skillVo()->id, coolDown); }};
        put("SkillRectCDIcon", cell);

        const auto disc = make<UiPage>();
        // The picture is added first and so lies under the sweep. Half its width serves as the
        // sweep's centre in both directions, which takes a picture as high as it is wide, and a
        // radius smaller by 3 leaves its rim uncovered.
        const double radius = disc->add<Picture>(skin("CommonRoundBtn1Normal"))->width() / 2;
        const auto sweep = disc->add<CoolTimer>(radius - 3);
        sweep->moveTo(radius, radius);
        // The values are 12,000 and 4,000. The pause that follows at once keeps the sweep still,
        // as a sample of a cooldown under way.
        sweep->play(coolDown, coolDown / 3);
        sweep->pause();
        put("CoolTimer", disc);
    }

    void addBuffs() {
        // There is no server whose clock they could follow.
        config::CommonData::systemDate = platform::clock().epoch();
        const std::pair<uint32_t, uint32_t> buffs[] = {{20002, 90}, {20005, 7200}, {20003, 0}};
        for (const auto& [id, seconds] : buffs) {
            const auto buff = make<config::BuffVo>();
            buff->nId = id;
            // The clock counts milliseconds and nTime seconds. Dividing before the cast matters,
            // as the milliseconds do not fit into 32 bits. At 1,700,000,000,000 the first buff
            // gets 1,700,000,000 + 90 = 1,700,000,090; the last, with 0 seconds, ends at the
            // present moment.
            buff->nTime = uint32_t(platform::clock().epoch() / 1000) + seconds;
            const auto icon = make<BuffIcon>();
            icon->setBuffVo(buff);
            put("BuffIcon", icon);
        }
    }

    void addTeam() {
        // One flag chooses between two samples: a leader of level 45 who is online, and a member
        // of level 8 who is not.
        for (const bool online : {true, false}) {
            const auto member = make<TeamPlayerInfo>();
            member->setPlayerName(online ? "令狐少侠" : "任女侠");
            member->setIsLeader(online);
            member->updateLevel(online ? 45 : 8);
            member->updateHp(70, 100);
            member->updateMp(40, 100);
            member->updateStaus(online);
            put(online ? "TeamPlayerInfo" : "offline", member);
        }
    }
};

const AddGalleryPage added("战斗", [] { return make<MainScreenPage>(); });

} // namespace
} // namespace app
