/*
 * Copies settings between variables in memory and named records on the device. Each Group lists
 * its fields once, and a Reader or a Writer walks that list in the direction needed. init() resets
 * and loads the groups, savaData() writes them back, and loaded_ blocks saving until init() has
 * run. Accounts, servers and client values have stores of their own, which are saved at each
 * change.
 */
#include "modules/storage/LocalStorageManager.h"

#include "modules/sound/SoundManager.h"
#include "net/messages/CharacterMessages.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/SetupData.h"

#include <algorithm>

namespace modules::storage {

using namespace platform;
using stores::AutoPlayCustomObj;
using stores::SetupData;

namespace {

constexpr size_t mostAccounts = 5, mostServers = 10;

// The settings by the groups in which they are kept.
struct Group {
    const char* name;
    // The names given here are the keys in the record. A renamed field no longer finds its saved
    // value and starts from the reset value.
    void (*fields)(Fields& f);
    void (*reset)(); // to what holds on a new device
    bool atOnce;     // written as soon as it is made, not with the next save
};

stores::AutoPlayDataVo& autoPlay() {
    return *AutoPlayCustomObj::getInstance().saveVo;
}

constexpr Group groups[] = {
    {"soundData",
     [](Fields& f) {
         f("isBgSound", SetupData::isBgSound);
         f("isSound", SetupData::isSound);
         f("bgSoundVolume", SetupData::bgSoundVolume);
         f("soundVolume", SetupData::soundVolume);
     },
     [] {
         SetupData::isBgSound = SetupData::isSound = true;
         SetupData::bgSoundVolume = SetupData::soundVolume = 0.5;
     },
     true},
    {"loginData", [](Fields& f) { f("lastServerId", LocalStorageManager::lastServerId); },
     [] { LocalStorageManager::lastServerId = 0; }, true},
    {"displayData",
     [](Fields& f) {
         f("isHideRole", SetupData::isHideRole);
         f("isHideMount", SetupData::isHideMount);
         f("isHideMonster", SetupData::isHideMonster);
         f("isHidePet", SetupData::isHidePet);
         f("isHideSceneAnimation", SetupData::isHideSceneAnimation);
     },
     [] { SetupData::isHideSceneAnimation = false; }, true},
    {"socialData", [](Fields& f) { f("isAutoAgreeTeam", SetupData::isAutoAgreeTeam); },
     [] { SetupData::isAutoAgreeTeam = true; }, false},
    {"autoPlayData",
     [](Fields& f) {
         auto& vo = autoPlay();
         f("param4", vo.rangeNum);
         f("param5", vo.redNum);
         f("param6", vo.blueNum);
         f("param7", vo.reliveNum);
         f("param8", vo.propNum);
         f("param9", vo.autoReliveNum);
         f("param10", vo.skill1);
         f("param11", vo.skill2);
         f("param12", vo.skill3);
         f("param13", vo.unAttWorldBoss);
     },
     [] {
         auto& vo = autoPlay();
         vo.rangeNum = 15;
         vo.redNum = vo.blueNum = 1;
         vo.reliveNum = vo.propNum = vo.autoReliveNum = 1;
         vo.skill1 = vo.skill2 = vo.skill3 = vo.unAttWorldBoss = true;
     },
     false},
};
// The index counts the rows above from 0, so a group inserted before this one must change it.
const Group& autoPlayGroup = groups[4];

struct Reader final : Fields {
    const Record& from;
    explicit Reader(const Record& from) : from(from) {}
    void visit(std::string_view name, Field& field) override {
        // A name missing from the record leaves the field alone, so it keeps what reset() gave it.
        if (from.has(name)) field.set(from[name]);
    }
};

struct Writer final : Fields {
    Record& to;
    explicit Writer(Record& to) : to(to) {}
    void visit(std::string_view name, Field& field) override { to.set(name, field.get()); }
};

void write(Store& store, const Group& group) {
    const Ref<Record> kept = store.get(group.name).record();
    // A group without a record is skipped; init() creates the record first. This changes the
    // record in memory, and the caller has to save the store.
    if (!kept) return;
    Writer writer(*kept);
    group.fields(writer);
}

// Puts an entry first in a list that only grows so long.
template <class Same>
void putFirst(List& list, Value entry, size_t most, Same same) {
    // Removing the equal entry first turns a repeat into a move to the front. With a limit of 3,
    // adding b to a, b, c gives b, a, c, and adding d to a, b, c gives d, a, b.
    std::erase_if(list, same);
    list.insert(list.begin(), std::move(entry));
    if (list.size() > most) list.resize(most);
}

} // namespace

static std::unique_ptr<LocalStorageManager>& running() {
    static std::unique_ptr<LocalStorageManager> storage;
    return storage;
}

LocalStorageManager& LocalStorageManager::getInstance() {
    auto& storage = running();
    if (!storage) {
        storage = std::make_unique<LocalStorageManager>(folders().documents);
        // The handler asks getInstance() when it runs, so it holds no pointer to an object that
        // close() has destroyed.
        net::initLocalStorage = {nullptr, [] { getInstance().init(); }};
    }
    return *storage;
}

void LocalStorageManager::close() {
    running() = nullptr;
    net::initLocalStorage = nullptr;
}

LocalStorageManager::LocalStorageManager(const Folder& folder)
    : key_(folder),
      setup_(make<platform::Store>(folder, "setupShareObj")),
      names_(make<platform::Store>(folder, "nameShareObj")),
      servers_(make<platform::Store>(folder, "serverShareObj")),
      client_(make<platform::Store>(folder, "clientShareObj")) {}

// The save has to precede the loop, whose resets overwrite the settings in memory. On the first
// run and after dispose() it does nothing, because loaded_ is false.
void LocalStorageManager::init() {
    savaData(); // a hero who comes back finds what was changed meanwhile
    for (const Group& group : groups) {
        // Without the reset, a field that the record lacks would keep the value of the hero
        // before.
        group.reset();
        if (const Ref<Record> kept = setup_->get(group.name).record()) {
            Reader reader(*kept);
            group.fields(reader);
            continue;
        }
        // The record must be set before write(), which gives up without one. It takes the values
        // just reset.
        setup_->set(group.name, make<Record>());
        write(*setup_, group);
        if (group.atOnce) setup_->save();
    }
    // Cleared after loading, whatever the record held; of this group only isHideSceneAnimation
    // keeps its saved value.
    SetupData::isHideRole = SetupData::isHideMount = SetupData::isHideMonster = SetupData::isHidePet = false;
    // Set after the loop, since an earlier save could write values that are not yet the player's
    // over his own.
    loaded_ = true;

    auto& sound = sound::SoundManager::getInstance();
    // A changed switch can start the music at the old volume; the next call corrects it on the
    // running track.
    sound.setSceneSoundSwitch(SetupData::isBgSound);
    sound.setSceneSoundVolume(SetupData::bgSoundVolume);
    sound.skillSoundVolume = SetupData::soundVolume;
}

void LocalStorageManager::savaData() {
    if (!loaded_) return;
    for (const Group& group : groups) write(*setup_, group);
    setup_->save();
}

bool LocalStorageManager::saveAutoData() {
    // Having nothing to write does not count as a failure. Changes to other groups that are not
    // yet in their records are not saved here.
    if (!loaded_) return true;
    write(*setup_, autoPlayGroup);
    return setup_->save();
}

// A password that the key cannot reveal comes back empty, and its account stays in the list.
std::vector<LocalStorageManager::Account> LocalStorageManager::accounts() {
    std::vector<Account> all;
    const Value accounts = names_->get("accounts");
    for (const Value& kept : accounts.list()) {
        const Value& password = kept["pwd"]; // text comes from old versions
        all.push_back({kept["name"].text(),
                       password.isText() ? password.text() : key_.reveal(password.bytes()).value_or("")});
    }
    return all;
}

void LocalStorageManager::saveAccount(const std::string& name, const std::string& password) {
    List all = names_->get("accounts").list();
    const auto account = make<Record>();
    account->set("name", name);
    account->set("pwd", password);
    putFirst(all, account, mostAccounts, [&](const Value& kept) { return kept["name"].text() == name; });
    // Goes through the whole list, so entries still kept as text are encrypted along with the new
    // one. Passwords already held as bytes are passed over and not encrypted twice.
    for (const Value& kept : all)
        if (kept["pwd"].isText()) kept.record()->set("pwd", key_.protect(kept["pwd"].text()));
    names_->set("accounts", std::move(all));
    names_->save();
}

std::vector<int32_t> LocalStorageManager::historyServerIds() const {
    std::vector<int32_t> ids;
    FieldType<std::vector<int32_t>>::set(ids, servers_->get("historyServerList"));
    return ids;
}

void LocalStorageManager::saveLoginedServer(int32_t serverId) {
    List all = servers_->get("historyServerList").list();
    // Entering server 7 after 3, 7, 9 gives 7, 3, 9; an eleventh id pushes out the last.
    putFirst(all, serverId, mostServers, [&](const Value& kept) { return kept.integer() == serverId; });
    servers_->set("historyServerList", std::move(all));
    servers_->save();
}

void LocalStorageManager::setClientData(std::string_view key, Value value) {
    client_->set(key, std::move(value));
    // Saved right here, because savaData() does not touch this store.
    client_->save();
}

} // namespace modules::storage
