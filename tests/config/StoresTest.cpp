/*
 * Checks that records can be set, converted and copied by field, and that the Roles store keeps
 * them in order of arrival while the id list it hands out follows later removals.
 */
#include "config/Items.h"
#include "config/Roles.h"

#include <gmock/gmock.h>

using namespace config;
using platform::make;
using testing::ElementsAre;

static Ref<BaseVo> role(int32_t id, std::string name = "") {
    auto vo = make<RoleVo>();
    vo->id = id;
    vo->name = std::move(name);
    return vo;
}

TEST(Records, FieldsAreSetByNameAndConverted) {
    auto vo = make<RoleVo>();
    EXPECT_EQ(vo->describe().substr(0, 42), "id=-1 type=-1 name= skin=-1 ownerid=0 dir=");
    EXPECT_EQ(vo->dir, 2);

    // Values are converted, not refused: -1 wraps round in the unsigned hp.
    vo->update("hp", -1);
    EXPECT_EQ(vo->hp, 4294967295u);
    vo->update("tileX", 7.9);
    EXPECT_EQ(vo->tileX, 7);
    vo->update("skin", "230001");
    EXPECT_EQ(vo->skin(), 230001);
    EXPECT_THROW(vo->update("colour", 1), std::invalid_argument);
}

TEST(Records, CloneIsOfTheSameClassAndIndependent) {
    auto vo = make<RoleVo>();
    vo->setSkin(5);
    vo->level = 12;
    const Ref<BaseVo> copy = vo->clone();
    ASSERT_TRUE(dynamic_cast<RoleVo*>(copy.get()));
    EXPECT_TRUE(copy->sameFields(*vo));
    copy->setSkin(6);
    EXPECT_EQ(vo->skin(), 5);
}

TEST(Roles, KeepsTheOrderOfFirstAdding) {
    Roles roles;
    for (int id : {3, 1, 2}) roles.add(role(id));
    // Adding id 1 again swaps the record but keeps its place in the middle.
    roles.add(role(1, "new"));
    EXPECT_THAT(*roles.getIds(), ElementsAre(3, 1, 2));
    EXPECT_EQ(roles.getObject(1)->name, "new");
    EXPECT_EQ(roles.getObject<BaseItemVo>(1), nullptr);

    roles.update(2, "level", 4);
    roles.update(99, "level", 4);
    EXPECT_EQ(roles.getObject<RoleVo>(2)->level, 4);

    roles.remove(99);
    EXPECT_EQ(roles.length(), 3);
    // Whoever shows the ids sees what comes and goes, until the store is emptied.
    const platform::Ids shown = roles.getIds();
    roles.remove(2);
    EXPECT_THAT(*shown, ElementsAre(3, 1));
    // removeAll() keeps the id it is given and starts a new list, so shown stays at 3, 1. With -1
    // no record is kept.
    roles.removeAll(1);
    EXPECT_THAT(*shown, ElementsAre(3, 1));
    EXPECT_THAT(*roles.getIds(), ElementsAre(1));
    roles.removeAll(-1);
    EXPECT_EQ(roles.length(), 0);
}
