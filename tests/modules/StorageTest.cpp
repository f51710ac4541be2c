#include "engine/ResourceFixture.h"
#include "modules/sound/SoundManager.h"
#include "modules/storage/LocalStorageManager.h"
#include "platform/data/Amf3.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/CustomPools.h"
#include "stores/SetupData.h"

#include <gmock/gmock.h>

#include <optional>

namespace modules::storage {

using platform::Value;
using stores::SetupData;

struct StorageTest : engine::ResourceFixture {
    std::optional<LocalStorageManager> storage{root};

    void restart() {
        storage.reset();
        SetupData::dispose();
        storage.emplace(root);
    }
    Value file(std::string_view name) const { return platform::decodeAmf3(root.read(name).value()); }
};

TEST_F(StorageTest, SettingsOutliveTheRunAndALogout) {
    storage->init();
    EXPECT_TRUE(SetupData::isBgSound && SetupData::isSound && SetupData::isAutoAgreeTeam);
    auto& autoPlay = *stores::AutoPlayCustomObj::getInstance().saveVo;
    EXPECT_EQ(autoPlay.rangeNum, 15);
    EXPECT_TRUE(file("setupShareObj")["displayData"].isRecord());
    EXPECT_TRUE(file("setupShareObj")["autoPlayData"].isNull()) << "comes with the next save";

    SetupData::bgSoundVolume = 0.2;
    SetupData::isBgSound = SetupData::isSound = SetupData::isAutoAgreeTeam = false;
    SetupData::isHideRole = SetupData::isHideMount = SetupData::isHideMonster = SetupData::isHidePet = true;
    SetupData::isHideSceneAnimation = true;
    autoPlay.rangeNum = 20;
    autoPlay.skill2 = false;
    storage->init(); // the hero comes back after a lost connection
    EXPECT_EQ(SetupData::bgSoundVolume, 0.2);
    storage->savaData();

    // A logout clears everything; what is saved on the login screen must not be that.
    stores::CustomPools::clearResetData();
    EXPECT_EQ(SetupData::bgSoundVolume, 0);
    storage->savaData();
    storage->saveAutoData();
    restart();
    storage->init();
    EXPECT_EQ(SetupData::bgSoundVolume, 0.2);
    EXPECT_EQ(sound::SoundManager::getInstance().sceneSoundVolume(), 0.2);
    EXPECT_FALSE(sound::SoundManager::getInstance().sceneSoundSwitch());
    EXPECT_FALSE(SetupData::isSound || SetupData::isAutoAgreeTeam);
    EXPECT_TRUE(SetupData::isHideSceneAnimation);
    EXPECT_FALSE(SetupData::isHideRole || SetupData::isHideMount || SetupData::isHideMonster ||
                 SetupData::isHidePet)
        << "shown again at every start";
    EXPECT_EQ(autoPlay.rangeNum, 20);
    EXPECT_FALSE(autoPlay.skill2);
    EXPECT_TRUE(autoPlay.skill3);
}

TEST_F(StorageTest, AccountsAreFewAndTheirPasswordsSecret) {
    const auto old = platform::make<platform::Record>();
    old->set("name", "old");
    old->set("pwd", "plain words");
    const auto all = platform::make<platform::Record>();
    all->set("accounts", platform::List{old});
    root.write("nameShareObj", platform::encodeAmf3(all));
    restart();
    EXPECT_EQ(storage->accounts().at(0).password, "plain words");

    for (const std::string name : {"a", "b", "c", "d", "a"}) storage->saveAccount(name, "secret of " + name);
    restart();
    std::string names;
    for (const auto& account : storage->accounts()) {
        names += account.name + " ";
        EXPECT_EQ(account.password, account.name == "old" ? "plain words" : "secret of " + account.name);
    }
    EXPECT_EQ(names, "a d c b old ");
    const auto bytes = root.read("nameShareObj").value();
    const std::string kept(bytes.begin(), bytes.end());
    EXPECT_EQ(kept.find("secret"), kept.npos);
    EXPECT_EQ(kept.find("plain"), kept.npos);
    storage->saveAccount("e", "");
    EXPECT_EQ(storage->accounts().size(), 5u);
    EXPECT_EQ(storage->accounts().back().name, "b");
}

TEST_F(StorageTest, ServersAndValuesOfFeatures) {
    for (int id : {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 3, 11}) storage->saveLoginedServer(id);
    storage->setClientData("poker_att_speed", 3);
    restart();
    EXPECT_THAT(storage->historyServerIds(), testing::ElementsAre(11, 3, 10, 9, 8, 7, 6, 5, 4, 2));
    EXPECT_EQ(storage->getClientData("poker_att_speed").integer(), 3);
    EXPECT_TRUE(storage->getClientData("poker_att_simple").isNull());
}

} // namespace modules::storage
