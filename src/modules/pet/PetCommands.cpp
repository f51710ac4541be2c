// Keeps the hero's pets and mounts, their appearance cards and the pet horoscope in step with the server, and
// tells the scene of new looks.
#include "config/LiteHandler.h"
#include "config/events/MriageEventList.h"
#include "config/events/PetEventList.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/pet/PetNetLogic.h"
#include "modules/pet/PetWashData.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/BagLinks.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/MountCustomRoles.h"
#include "widgets/Ask.h"

namespace modules::pet {

using config::AvatorVo;
using config::PetVo;
using net::PetAttVo;
using platform::make;
using platform::Ref;
using stores::AnimalLinkManage;
using stores::AnimalState;
using stores::CustomPools;

namespace {

// Asks for the full record of each listed pet. The list itself is not stored: the pets enter the
// store one by one as the answers reach onDetail().
void onPetList(const std::vector<Ref<PetVo>>& pets) {
    for (const Ref<PetVo>& pet : pets) PetNetLogic::requestPetDetail(pet->id, stores::heroId());
}

// Makes the new record the current pet. The growth difference is worked out first, because it
// needs the record that curPet still holds.
void takePet(const Ref<PetVo>& pet) {
    auto& pets = CustomPools::petCustomRoles();
    // Only the answer to a wash sets the change, and only if there is an older record to compare
    // with. The subtraction runs in 64 bits, so that a loss comes out negative: 120 after 150
    // gives -30.
    if (const Ref<PetVo> old = pets.curPet; old && pet->action == PetVo::ACTION_WASH_RES)
        petWashData().propChangeArr = std::array{
            int32_t(int64_t(pet->dwStrChg) - old->dwStrChg), int32_t(int64_t(pet->dwIntChg) - old->dwIntChg),
            int32_t(int64_t(pet->dwStaChg) - old->dwStaChg), int32_t(int64_t(pet->dwSpiChg) - old->dwSpiChg)};
    pets.add(pet);
    pets.curPet = pet;
    AnimalLinkManage::updatePet(pet->id);
}

// Announces the mount looks only when `understand` passes from below 1 to 1 or more. A step from 1
// to 2 is silent, and so is the first record after the start, which has no current mount to
// compare with. The old mount is therefore examined before the new one is added.
void takeMount(const Ref<PetVo>& mount) {
    auto& mounts = CustomPools::mountCustomRols();
    if (mounts.curMount && mounts.curMount->understand < 1 && mount->understand >= 1)
        openSystem::OpenSystemLogic::announce({openSystem::Feature::mountLooks});
    mounts.add(mount);
    AnimalLinkManage::updateMount();
}

// Sorts a full record into the pet or the mount store. The answer to a wash counts as a pet
// whatever its sortType; other records of neither sort are dropped, as is null.
void onDetail(Ref<PetVo> animal) {
    if (!animal) return;
    if (animal->action == PetVo::ACTION_WASH_RES || animal->sortType == PetVo::PET_SORT_TYPE)
        takePet(animal);
    else if (animal->sortType == PetVo::MOUNT_SORT_TYPE)
        takeMount(animal);
}

// Copies into the record just those attributes that the change carries, so the rest keep their
// values. The strings are the field names that update() is given, so a renamed field has to be
// renamed here too. expAdd is a gain that is only shown as a hint; the stored experience is set
// from exp.
void applyAttributes(const PetAttVo& change, PetVo& animal, std::string_view kind) {
    static constexpr std::pair<uint32_t, std::string_view> fields[] = {
        {PetAttVo::happy, "happy"},
        {PetAttVo::exp, "exp"},
        {PetAttVo::level, "level"},
        {PetAttVo::state, "dwState"},
        {PetAttVo::ownId, "ownerId"},
        {PetAttVo::pk, "pk"},
        {PetAttVo::trainTime, "trainTime"},
        {PetAttVo::trainState, "trainState"},
        {PetAttVo::lookface, "dwLookface"},
        {PetAttVo::sfLookFace, "sfLookFace"},
        {PetAttVo::bone, "bone"},
        {PetAttVo::curBoneThreshold, "curBoneThreshold"},
        {PetAttVo::maxBone, "maxBone"},
        {PetAttVo::djBone, "djBone"},
        {PetAttVo::djBoneThreshold, "djBoneThreshold"},
        {PetAttVo::djMaxBone, "djMaxBone"},
    };
    // Asking hasValue() rather than testing for 0 lets an attribute that was sent as 0 overwrite
    // the old value.
    for (const auto& [key, field] : fields)
        if (change.hasValue(key)) animal.update(field, change.getValue(key));
    if (change.hasValue(PetAttVo::expAdd))
        widgets::hint(std::string(kind) + "经验+" + std::to_string(change.getValue(PetAttVo::expAdd)));
}

int32_t ownerOf(const PetAttVo& change) {
    return int32_t(change.getValue(PetAttVo::ownId));
}

// `skin` is shown only while the animal is out. `figureId` is the figure that wears the look.
void showLook(const PetAttVo& change, AvatorVo::Part part, int32_t figureId, int32_t skin) {
    // An animal that is not out still raises the event, with skin 0, so that its look can be taken
    // off. Nothing is raised without an id, with state 0, or while the figure is not on the
    // canvas.
    const uint32_t state = change.getValue(PetAttVo::state);
    if (change.id == 0 || state == 0 || !scene::RoleCanvas::figure<engine::GameObject>(figureId)) return;
    const auto look = make<AvatorVo>();
    look->type = part;
    look->id = change.id;
    look->ownerID = ownerOf(change);
    look->skin = state == AnimalState::OUT ? uint32_t(skin) : 0;
    net::raise(config::PlayerActionEvents::AVATOR, look);
}

// Handles the pets of other players as well: the face and the look are updated for any owner, the
// pet's record only when the hero owns it. The skin is asked for by id at the end, after the
// stores have been updated.
void changePet(const PetAttVo& change) {
    const auto id = int32_t(change.id);
    if (const uint32_t face = change.getValue(PetAttVo::lookface))
        CustomPools::customRoles().update(id, "face", face);
    auto& pets = CustomPools::petCustomRoles();
    if (const Ref<PetVo> pet(pets.getPetVoById(id)); pet && ownerOf(change) == stores::heroId()) {
        applyAttributes(change, *pet, "宠物");
        // dwState already holds the new state here. A resting pet clears curPet only if it is the
        // current one, so sending one pet to rest does not displace another that is out.
        if (pet->dwState == AnimalState::OUT) pets.curPet = pet;
        if (pet->dwState == AnimalState::RESTING && pets.curPet == pet) pets.curPet = nullptr;
        AnimalLinkManage::updatePet(id);
    }
    showLook(change, AvatorVo::PET, id,
             config::LiteHandler::roleInstead(scene::AnimalLogic::getPetFaceById(id)));
}

// Follows changePet(), but a mount has no figure of its own: its look is stored as the mountType
// of the owner and raised for the owner's figure. A lookface of 0 leaves the stored mountType
// alone.
void changeMount(const PetAttVo& change) {
    const int32_t owner = ownerOf(change);
    const auto look = int32_t(change.getValue(PetAttVo::lookface));
    if (look != 0) CustomPools::customRoles().update(owner, "mountType", look);
    auto& mounts = CustomPools::mountCustomRols();
    if (const Ref<PetVo> mount(mounts.getMountById(int32_t(change.id))); mount && owner == stores::heroId()) {
        applyAttributes(change, *mount, "坐骑");
        mounts.add(mount);
        AnimalLinkManage::updateMount();
    }
    showLook(change, AvatorVo::MOUNT, owner, scene::AnimalLogic::getMountFace(look));
}

void onAttributes(const PetAttVo& change) {
    // Integer division keeps the hundreds of the type: 412 gives 4 and goes to changePet(), 905
    // gives 9 and goes to changeMount(). Other kinds are ignored.
    constexpr uint32_t petKind = 4, mountKind = 9;
    const uint32_t kind = change.getValue(PetAttVo::type) / 100;
    if (kind == petKind) changePet(change);
    if (kind == mountKind) changeMount(change);
}

void takeHoroscope(const net::PetHoroScopeReceVo& answer) {
    auto& pets = CustomPools::petCustomRoles();
    // The exchange stores the new score before updateMoney() runs, and the money is refreshed only
    // if the score differs from the last one.
    if (std::exchange(pets.horoScopeScore, answer.param1) != answer.param1)
        stores::RoleLinkManager::updateMoney();
    pets.activeIndex = answer.param2;

    // The order of the counts must match the ids, which run from 640002 for white to 640006 for
    // gold. Three blue souls stand at index 2 and become an item 640004 with amount 3. The list is
    // rebuilt with each answer, and a colour with a count of 0 gets no entry.
    constexpr int32_t whiteSoul = 640002; // the other colours follow
    const int32_t counts[] = {answer.nEudemonGhostWhite, answer.nEudemonGhostGreen, answer.nEudemonGhostBlue,
                              answer.nEudemonGhostPurple, answer.nEudemonGhostGold};
    pets.horoItems.clear();
    for (int32_t colour = 0; colour < std::ssize(counts); ++colour) {
        if (counts[colour] <= 0) continue;
        const auto souls = make<config::ItemVo>();
        souls->id = souls->type = whiteSoul + colour;
        souls->amount = counts[colour];
        pets.horoItems.add(souls);
    }
    pets.tempHoroItems.clear();
    for (const auto& drawn : answer.horoItems) pets.tempHoroItems.add(drawn);
}

// The table serves both as the list of accepted actions and as their failure texts; an answer with
// another action is ignored. Error code 0 updates the store, 1 shows the text, and other codes
// pass silently.
void onHoroscope(const net::PetHoroScopeReceVo& answer) {
    using net::PetHoroScope;
    static constexpr std::pair<int32_t, std::string_view> failures[] = {
        {PetHoroScope::MSGEUDEMONHOROSCOPE_ACTION_RETURN_MAIN_INTERFACE, "请求占宠数据失败"},
        {PetHoroScope::MSGEUDEMONHOROSCOPE_ACTION_RETURN_HOROSCOPE, "占宠失败"},
        {PetHoroScope::MSGEUDEMONHOROSCOPE_ACTION_RETURN_SELL_GHOST, "卖出兽魂失败"},
        {PetHoroScope::MSGEUDEMONHOROSCOPE_ACTION_RETURN_PICK_GHOST, "拾取兽魂失败"},
    };
    for (const auto& [action, failure] : failures) {
        if (action != answer.action) continue;
        if (answer.errorCode == 0) takeHoroscope(answer);
        if (answer.errorCode == 1) widgets::hint(failure);
    }
}

// Only stores the cards. The refresh waits for onAppearancesComplete(), so it runs once however
// many cards came before.
void onAppearances(const net::MriageReceiveVo& answer) {
    for (const auto& card : answer.mriages) {
        // Dividing by ten until fewer than four digits remain turns 1234567 into 123. A type below
        // 1000 stays as it is.
        uint32_t kind = card->type; // its first three digits
        while (kind >= 1000) kind /= 10;
        if (kind == net::MriageVo::PET) CustomPools::petCustomRoles().hasCards.add(card);
        if (kind == net::MriageVo::MOUNT) CustomPools::mountCustomRols().addMriage(card);
    }
}

void onAppearancesComplete() {
    AnimalLinkManage::updateMriage();
}

// Both fields are filled before the signal is raised, so its listeners read the values of this
// wash and not those of the last.
void onWashed(const net::PlayerSmallActionReceiveVo& answer) {
    petWashData().washedPetId = answer.params[1];
    petWashData().washPropArr = {answer.params[2], answer.params[3], answer.params[4], answer.params[5]};
    petWashData().washed();
}

void onReleased(const net::PlayerSmallActionReceiveVo& answer) {
    if (answer.result != 1) CustomPools::petCustomRoles().remove(answer.params[0]);
}

} // namespace

// Ties each message to its handler. The last two arrive as small actions, which share one
// protocol, so they are told apart by action type in the handler table.
void addCommands(framework::Application& application) {
    using config::MriageEventList;
    using config::PetEventList;
    application.addCommand(PetEventList::MSG_PET_EDU, onPetList);
    application.addCommand(PetEventList::MSG_PET_DETAIL, onDetail);
    application.addCommand(PetEventList::MSG_PET_ATT, onAttributes);
    application.addCommand(PetEventList::MSG_HORO_SCOPE, onHoroscope);
    application.addCommand(MriageEventList::MSG_MRIAGE_INFO, onAppearances);
    application.addCommand(MriageEventList::MSG_MRIAGE_REFRESH, onAppearancesComplete);
    net::SmallActions::handlers[net::PlayerSmallActionType::GET_DATA_AFTER_WASH].on(&application, onWashed);
    net::SmallActions::handlers[net::PlayerSmallActionType::PET_RELEASE].on(&application, onReleased);
}

} // namespace modules::pet
