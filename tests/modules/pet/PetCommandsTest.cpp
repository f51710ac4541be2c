/*
 * Feeds server messages about pets, mounts, cards and souls to the registered handlers and checks
 * what they leave in the shared stores. The fixture adds those handlers first, since the simulated
 * messages reach the stores through them. Messages about pet 7 build on each other within a test:
 * a detail creates its record, and later details or attribute changes are measured against it. The
 * wash test also follows the requests that go out in between.
 */
#include "app/Features.h"
#include "config/events/UiEvent.h"
#include "modules/ItemTest.h"
#include "modules/pet/PetWashData.h"
#include "modules/pet/PetWashLogic.h"
#include "net/messages/SmallActionType.h"
#include "stores/MountCustomRoles.h"

namespace modules::pet {
namespace {

using config::PetVo;
using net::PetAttVo;
using net::Protocol;
using stores::CustomPools;
using testing::ElementsAre;
using testing::IsEmpty;

struct PetTest : ItemTest {
    PetTest() { addCommands(*app); }

    static stores::PetCustomRoles& pets() { return CustomPools::petCustomRoles(); }
    // Delivers a full record of pet 7. The fill function runs last, so a test can override the
    // action or any other default set here.
    static void detail(
        int32_t sort, const std::function<void(PetVo&)>& fill = [](PetVo&) {}) {
        receive<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL, [&](auto& vo) {
            vo.record->id = 7;
            vo.record->action = PetVo::ACTION_NORMAL;
            vo.record->sortType = sort;
            fill(*vo.record);
        });
    }
    static void change(const std::map<uint32_t, uint32_t>& values) {
        receive<PetAttVo>(Protocol::MSG_PET_ATT, [&](PetAttVo& vo) {
            vo.id = 7;
            for (const auto& [key, value] : values) vo.setValue(key, value);
        });
    }
};

TEST_F(PetTest, AttributesChangeOnlyTheHerosOwnPet) {
    detail(PetVo::PET_SORT_TYPE);
    // Without an ownId the change is dropped: the level stays 0 and no experience hint appears,
    // which the single hint checked below confirms.
    change({{PetAttVo::type, 401}, {PetAttVo::level, 9}, {PetAttVo::expAdd, 5}});
    EXPECT_EQ(pets().curPet->level, 0);
    change({{PetAttVo::type, 401},
            {PetAttVo::ownId, HERO},
            {PetAttVo::level, 9},
            {PetAttVo::expAdd, 5},
            {PetAttVo::state, 1},
            {PetAttVo::pk, 3},
            {PetAttVo::sfLookFace, 4},
            {PetAttVo::trainState, 1}});
    EXPECT_EQ(pets().get(7)->level, 9);
    // State 1 takes the pet out of curPet but leaves it in the store, where get(7) still finds it.
    EXPECT_FALSE(pets().curPet);
    EXPECT_THAT(hints(), ElementsAre("宠物经验+5"));

    // With a different pet in curPet, the same state for pet 7 must not clear it.
    pets().curPet = platform::make<PetVo>();
    change({{PetAttVo::type, 401}, {PetAttVo::ownId, HERO}, {PetAttVo::state, 1}});
    EXPECT_TRUE(pets().curPet) << "another one is out";
}

TEST_F(PetTest, AMountsFirstAdvanceIsAnnouncedOnce) {
    const auto log =
        platform::make<EventLog>(std::vector<std::string_view>{config::UiEvent::OPEN_SYSTEM_SHOW});
    app->addObserver(log);
    for (const int32_t level : {0, 1, 2})
        detail(PetVo::MOUNT_SORT_TYPE, [&](PetVo& mount) { mount.understand = level; });
    // The level rises twice, from 0 to 1 and from 1 to 2, but only one event may come of it.
    EXPECT_EQ(log->take().size(), 1u);
}

TEST_F(PetTest, FilesAppearancesAndSouls) {
    receive<net::MriageReceiveVo>(Protocol::MSG_MRIAGE, [](auto& vo) {
        vo.action = net::MriageReceiveVo::MRIAGE_INFO;
        // One message carries types for different stores: 660010 lands in hasCards, 661090 with
        // the mounts, and 662000 must not turn up among the cards.
        for (const uint32_t type : {660010, 661090, 662000})
            vo.mriages.emplace_back(platform::make<net::MriageVo>())->type = type;
    });
    EXPECT_THAT(*pets().hasCards.ids(), ElementsAre(660010));
    EXPECT_TRUE(CustomPools::mountCustomRols().getMriageByType(661090));

    receive<net::PetHoroScopeReceVo>(Protocol::MSG_PET_HORO, [](auto& vo) {
        vo.action = net::PetHoroScope::MSGEUDEMONHOROSCOPE_ACTION_RETURN_HOROSCOPE;
        vo.nEudemonGhostWhite = 3;
        vo.nEudemonGhostGold = 1;
    });
    // The list has one id for each kind with a count above zero, so three white souls still make a
    // single entry.
    EXPECT_THAT(*pets().horoItems.ids(), ElementsAre(640002, 640006));
}

TEST_F(PetTest, WashesWhileItCanBePaidAndIsNotFull) {
    detail(PetVo::PET_SORT_TYPE, [](PetVo& pet) { pet.dwStaChg = 50; });
    hero().cash = 60;
    hero().ticket = 40;
    PetWashLogic::wash(10, true);
    PetWashLogic::wash(10, true); // not before the answer
    // The answer reports a failure, which shows a hint but also ends the wait, so the next wash is
    // judged afresh. That one is refused for want of coins until item 610003 is carried.
    answerSmallAction(net::PlayerSmallActionType::PET_WASH, {}, 1);
    PetWashLogic::wash(1, false);
    carry(1, 610003);
    PetWashLogic::wash(1, false);
    EXPECT_THAT(sent(), ElementsAre("small 15 7 5 10", "small 15 7 2 1"));

    detail(PetVo::PET_SORT_TYPE, [](PetVo& pet) {
        pet.action = PetVo::ACTION_WASH_RES;
        // All four values at 1200 count as full growth, which is why the last wash below is
        // refused with a hint.
        pet.firstr = pet.firint = pet.firsta = pet.firspi = 1200;
        pet.dwStaChg = 48;
    });
    // The changes are taken against the record before the wash: 48 - 50 gives -2 in third place,
    // and the untouched values give 0.
    EXPECT_THAT(*petWashData().propChangeArr, ElementsAre(0, 0, -2, 0));
    answerSmallAction(net::PlayerSmallActionType::GET_DATA_AFTER_WASH, {0, 7, 1, 2, 3, 4});
    EXPECT_THAT(petWashData().washPropArr, ElementsAre(1, 2, 3, 4)); // he keeps or discards them by these
    PetWashLogic::wash(1, true);
    // sent() begins anew after each reading, so this covers only what followed the two requests
    // above.
    EXPECT_THAT(sent(), IsEmpty());
    EXPECT_THAT(hints(), ElementsAre("洗炼失败", "铜币不足", "成长值已满"));
}

} // namespace
} // namespace modules::pet
