/*
 * Turns a role's record into a figure on the map and undoes this again. Creation looks up the
 * record, writes the skin into it, makes the object that fits the kind of the id, applies the
 * hiding settings and then adds the figure to the canvas. Removal takes the figure from the canvas
 * first, then drops the selection and the lock that refer to it, disposes of it and deletes its
 * record. Both directions share the current RoleCanvas and the role store.
 */
#include "modules/scene/CreateRole.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneTaskLogic.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/PickHandler.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/GroundItems.h"
#include "modules/scene/roles/Monster.h"
#include "modules/scene/roles/Npc.h"
#include "modules/scene/roles/Pet.h"
#include "modules/scene/roles/Player.h"
#include "modules/scene/roles/Transporter.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Queries.h"

namespace modules::scene {

using config::PlayerVo;
using config::Pools;
using config::RoleTypesConfig;
using engine::GameObject;
using platform::make;
using platform::Ref;
using stores::CustomPools;

namespace {

// Of a row of a table, or -1.
template <class Row>
int32_t modelOf(const Row* row) {
    return row ? row->model : -1;
}

Ref<GameObject> makeFigure(int32_t id) {
    PlayerVo* const record = stores::roleInView(id);
    if (!record) return nullptr;
    const config::StaticData& tables = Pools::staticData();
    switch (RoleTypesConfig::anislsy(id)) {
    case RoleTypesConfig::PK_PLAYER:
        // Ids of this kind cover two sorts of figure, and the record's type tells them apart: 401
        // is shown as a pet with its face as the skin, the rest as players.
        if (record->type == 401) {
            record->setSkin(record->face);
            return make<Pet>(id);
        }
        record->setSkin(RoleTypesConfig::plainSkin(record->sex));
        return make<Player>(id);
    case RoleTypesConfig::PLAYER:
        // A skin that is already set is kept here, and only -1 is replaced by the plain one. The
        // case above overwrites the skin whatever it was.
        if (record->skin() == -1) record->setSkin(RoleTypesConfig::plainSkin(record->sex));
        return make<Player>(id);
    case RoleTypesConfig::NPC:
        // A type that the table lacks gives the skin -1, but the figure is still made. A monster
        // without a row gets no figure at all.
        record->setSkin(modelOf(tables.npcInfo.find(record->type)));
        return make<NPC>(id);
    case RoleTypesConfig::PORTRAIT:
        record->setSkin(modelOf(tables.npcInfo.find(record->type)));
        return make<Portrait>(id);
    case RoleTypesConfig::MOUNST:
    case RoleTypesConfig::COLLECTIONITEM: {
        const auto* const row = tables.monsterInfo.find(record->type);
        if (!row) return nullptr;
        record->setSkin(row->model);
        // Both kinds of id read the same table, so the job decides the class: 0 makes a monster,
        // another value something to collect.
        if (record->job == 0) return make<Monster>(id);
        return make<CollectionItem>(id);
    }
    case RoleTypesConfig::PET:
        record->setSkin(AnimalLogic::getPetFaceById(id));
        return make<Pet>(id);
    case RoleTypesConfig::TRANSPORTER:
        // Type 1 gets the skin 5000001 and type 2 gets 5000002; other types keep the skin they
        // have.
        if (record->type == 1 || record->type == 2) record->setSkin(5'000'000 + record->type);
        return make<Transporter>(id);
    default:
        return make<GameObject>(id);
    }
}

// As the player's settings ask.
void hide(GameObject& figure) {
    const int32_t id = figure.id();
    auto* const animal = dynamic_cast<engine::Animal*>(&figure);
    switch (RoleTypesConfig::anislsy(id)) {
    case RoleTypesConfig::PLAYER:
        // The query for pets is used because it heeds both settings: it hides a player when all
        // players are hidden, and a friendly one when only pets are.
        return animal->hideable(Hideable::getHideablePet(id));
    case RoleTypesConfig::MOUNST:
        return animal->hideable(Hideable::getHideableMonster(id));
    case RoleTypesConfig::PET:
        // The hero's own pet is passed over here since getHideablePet() makes no exception for it.
        if (!Hideable::isOwnPet(id)) animal->body().setVisible(Hideable::getHideablePet(id));
        return;
    default:
        return;
    }
}

} // namespace

Ref<GameObject> CreateRole::create(int32_t id) {
    RoleCanvas* const canvas = RoleCanvas::current();
    // Without a canvas makeFigure() is not called, so the record's skin stays untouched as well.
    const Ref<GameObject> figure = canvas ? makeFigure(id) : nullptr;
    if (!figure) return nullptr;
    hide(*figure);
    canvas->addChild(figure);
    figure->initilize();
    if (dynamic_cast<NPC*>(figure.get())) SceneTaskLogic::setNpcTaskStatus(id);
    return figure;
}

void ClearRole::removeRole(int32_t id) {
    // This reference keeps the figure alive after the canvas has let go of it, as dispose() is
    // still to come.
    const Ref<GameObject> figure(RoleCanvas::figure<GameObject>(id));
    if (!figure) return;
    RoleCanvas* const canvas = RoleCanvas::current();
    canvas->removeChild(figure.get());
    // A selection or lock left in place would go on naming a figure that is gone.
    if (canvas->isSelectedObj(id)) canvas->setSelectRole(nullptr);
    if (LockSearch::lockID == id) LockSearch::clearLock();
    figure->dispose();
    CustomPools::customRoles().remove(id);
}

void ClearRole::removeAll() {
    PickHandler::breakPick();
    // The loop runs over a copy of the ids because removeRole() deletes from the store on the way.
    for (const int32_t id : platform::Ids::List(*CustomPools::customRoles().getIds())) removeRole(id);
    // removeRole() leaves a record without a figure alone, so the rest is emptied here.
    CustomPools::customRoles().removeAll();
}

} // namespace modules::scene
