#include "config/GameConfig.h"
#include "config/Layers.h"
#include "config/Settings.h"
#include "engine/Package.h"
#include "engine/ResourceFixture.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/update/EnvironmentLog.h"
#include "modules/update/PackageSteps.h"
#include "modules/update/UpdateFecade.h"
#include "platform/Frames.h"
#include "platform/data/Crypto.h"
#include "support/ExpectedError.h"
#include "ui/UiText.h"
#include "world/World.h"

#include <gmock/gmock.h>

#include <csignal>
#include <dlfcn.h>
#include <fcntl.h>
#include <spawn.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

// Every change of a file goes through here, so that a run can be killed at any of them.
namespace {
std::atomic<int> changesLeft = INT_MAX;
void beforeChange() {
    if (--changesLeft == 0) kill(getpid(), SIGKILL);
}
template <class... Args>
int pass(long call, Args... args) {
    beforeChange();
    return static_cast<int>(syscall(call, args...));
}
} // namespace
extern "C" {
ssize_t write(int file, const void* data, size_t size) {
    struct stat info {};
    if (fstat(file, &info) == 0 && S_ISREG(info.st_mode)) beforeChange();
    return syscall(SYS_write, file, data, size);
}
int rename(const char* from, const char* to) noexcept {
    return pass(SYS_renameat2, AT_FDCWD, from, AT_FDCWD, to, 0);
}
int unlinkat(int folder, const char* name, int flags) noexcept {
    return pass(SYS_unlinkat, folder, name, flags);
}
int unlink(const char* name) noexcept {
    return pass(SYS_unlinkat, AT_FDCWD, name, 0);
}
int mkdir(const char* name, mode_t mode) noexcept {
    return pass(SYS_mkdirat, AT_FDCWD, name, mode);
}
int syncfs(int) noexcept { // the other programs of this machine need not wait, too
    return 0;
}
}

namespace modules::update {

using namespace platform;
using config::GameConfig;

struct Device final : config::NativeApplication {
    // The layer that the loading screen needs.
    Ref<Container> game = make<Container>();
    Device() {
        for (int i = 0; i <= config::Layers::MASK; ++i) game->addChild(make<Container>());
        config::Common::game = game.get();
        config::Common::nativeAppExtentions = this;
    }
    ~Device() {
        config::Common::game = nullptr;
        config::Common::nativeAppExtentions = nullptr;
    }

    std::vector<std::string> fatal;
    bool ended = false;

    void exit() override { ended = true; }
    void alertExit(std::string_view text) override { fatal.emplace_back(text); }
    bool isWifi() const override { return true; }
};

// The files of version n of the resources: one that is new, one that changes, one that stays.
using Files = std::map<std::string, std::string>;
Files filesOf(int version) {
    Files files{{"resource/stays", "always"}, {"resource/in/changes", "version " + std::to_string(version)}};
    for (int i = 1; i <= version; ++i) files["resource/new" + std::to_string(i)] = std::to_string(i);
    return files;
}

std::string packageOf(int version, const Files& files) {
    const auto told = make<engine::PackageVersion>();
    told->version = version;
    told->filescount = int32_t(files.size());
    told->log = "news of " + std::to_string(version);
    Bytes package = engine::packVersion(*told);
    for (const auto& [name, content] : files) {
        const Bytes file =
            engine::packFile(name, {reinterpret_cast<const uint8_t*>(content.data()), content.size()});
        package.insert(package.end(), file.begin(), file.end());
    }
    return {package.begin(), package.end()};
}

struct UpdateTest : engine::ResourceFixture {
    world::World world;
    Device device;
    Folder documents = root.folder("documents"), program = root.folder("program");

    UpdateTest() {
        EXPECT_TRUE(world.listen());
        world.invite();
        login::LoginNetLogic::getInstance().dispose(); // it may know the gateway of an earlier test
        folders().documents = documents;
        folders().install = program;
        EnvironmentLog::create();
        UpdateFecade::resUrl = world.files->url();
    }
    ~UpdateTest() override { folders() = {}; }

    // Runs a step to its end. What it said in place of one is the result.
    template <class Step>
    std::string run() {
        const auto step = make<Step>();
        bool done = false;
        device.fatal.clear();
        step->onComplete = {nullptr, [&] { done = true; }};
        step->start();
        EXPECT_TRUE(framesUntil([&] { return done || !device.fatal.empty(); }));
        return done ? "" : device.fatal.at(0);
    }
    // Everything below the updater's folder but its own notes.
    static Files tree(const Folder& folder, const std::string& below = "") {
        Files files;
        for (const auto& entry : folder.list(below)) {
            const std::string name = (below.empty() ? "" : below + "/") + entry.name;
            if (entry.size < 0)
                files.merge(tree(folder, name));
            else if (name != "savadata.wk")
                files[name] = contentOf(folder, name);
        }
        return files;
    }
    static std::string contentOf(const Folder& folder, const std::string& name) {
        const Bytes bytes = folder.read(name).value_or(Bytes());
        return {bytes.begin(), bytes.end()};
    }
};

TEST_F(UpdateTest, UnpacksWhatCameWithTheProgramAndFetchesWhatIsNewer) {
    program.write("resource/install.wk", bytes(packageOf(1, filesOf(1))));
    EXPECT_EQ(run<update::Setup>(), "");
    EXPECT_EQ(tree(EnvironmentLog::root()), filesOf(1));
    EXPECT_EQ(EnvironmentLog::getLog("zipversion").integer(), 1);

    Files newIn3 = filesOf(3);
    newIn3.erase("resource/new2");
    world.files->files["update_2.wk"] = packageOf(2, filesOf(2));
    world.files->files["update_3.wk"] = packageOf(3, newIn3);
    GameConfig::RESVARSION = 3;
    EXPECT_EQ(run<Update>(), "");
    EXPECT_EQ(tree(EnvironmentLog::root()), filesOf(3));
    EXPECT_EQ(EnvironmentLog::getLog("resversion").integer(), 3);
    EXPECT_EQ(EnvironmentLog::getLog("log").text(), "news of 3");

    // A file where a folder was, and the other way round.
    const Files turned{{"resource/in", "a file"}, {"resource/stays/below", "a folder"}};
    world.files->files["update_4.wk"] = packageOf(4, turned);
    GameConfig::RESVARSION = 4;
    EXPECT_EQ(run<Update>(), "");
    Files expected = turned;
    for (const char* file : {"resource/new1", "resource/new2", "resource/new3"})
        expected[file] = filesOf(3)[file];
    EXPECT_EQ(tree(EnvironmentLog::root()), expected);
}

TEST_F(UpdateTest, DamagedPackagesLeaveTheResourcesAsTheyWere) {
    const support::ExpectedError error("update package: ");
    program.write("resource/install.wk", bytes(packageOf(1, filesOf(1))));
    EXPECT_EQ(run<update::Setup>(), "");
    GameConfig::RESVARSION = 2;
    const std::string whole = packageOf(2, filesOf(2));
    std::string longName = whole;
    longName[4] = 100; // the version record's name is longer than the record
    for (const std::string& package :
         {whole.substr(0, whole.size() - 1), whole + whole.substr(whole.size() - 30), longName,
          std::string("\0", 1)}) {
        world.files->files["update_2.wk"] = package;
        EXPECT_EQ(run<Update>(), "SD卡空间可能不足了，请检查SD卡");
        EXPECT_EQ(tree(EnvironmentLog::root()), filesOf(1));
        EXPECT_EQ(EnvironmentLog::getLog("resversion").integer(), 1);
    }
    // Files are unpacked two folders below the updater's; these names climb to each folder above that.
    world.files->files["update_2.wk"] = packageOf(2, {{"../../outside", "x"},
                                                      {"../../../outside", "x"},
                                                      {"../../../../outside", "x"},
                                                      {path + "/absolute", "x"}});
    EXPECT_EQ(run<Update>(), "");
    EXPECT_EQ(tree(EnvironmentLog::root()), filesOf(1));
    EXPECT_FALSE(documents.exists("outside"));
    EXPECT_FALSE(root.exists("outside"));
    EXPECT_FALSE(root.exists("absolute"));
}

TEST_F(UpdateTest, PackagesLeaveTheUpdatersOwnFilesAlone) {
    GameConfig::RESVARSION = 2;
    world.files->files["update_2.wk"] = packageOf(2, {{"savadata.wk/x", "1"},
                                                      {"SavaData.wk.new/x", "1"},
                                                      {"resource/../sound", "1"},
                                                      {"unpacked", "1"},
                                                      {"sounds/savadata.wk", "1"}});
    EXPECT_EQ(run<Update>(), "");
    EXPECT_EQ(tree(EnvironmentLog::root()), Files({{"sounds/savadata.wk", "1"}}));
    EXPECT_EQ(EnvironmentLog::getLog("resversion").integer(), 2);
}

TEST_F(UpdateTest, PasswordsOfAddressesStayOutOfTheLog) {
    const std::string address = "http://name:secret@127.0.0.1:1/a@b";
    std::string logged;
    const auto sink = setLogSink([&](LogLevel, std::string_view line) { logged += line; });
    const auto logs = [&](std::string_view text) {
        return framesUntil([&] { return logged.find(text) != logged.npos; });
    };
    GameConfig::httpUrl = address;
    login::LoginNetLogic::getInstance().getAnnouncement({}, {});
    EXPECT_TRUE(logs("127.0.0.1:1/a@b: "));
    const auto loader = make<LoadZip>(Callback<>());
    loader->load(address, "p", "");
    EXPECT_TRUE(logs("127.0.0.1:1/a@b?v="));
    loader->dispose();
    setLogSink(sink);
    EXPECT_THAT(logged, testing::Not(testing::HasSubstr("secret")));
}

TEST_F(UpdateTest, ResourcesAreCheckedOnlyWhenThereIsAKey) {
    const support::ExpectedError noSignature("has no signature"), notSigned("is not signed");
    program.write("resource/install.wk", bytes(packageOf(1, filesOf(1))));
    GameConfig::RESVARSION = 3;
    const struct {
        const char* name;
        bool key;
        std::string signedAs; // the package that is served as update_3.wk
        bool taken;
    } cases[] = {{"no key, no signature", false, "", true},
                 {"a key, but no signature", true, "", false},
                 {"another package with its signature", true, "install.wk", false},
                 {"the signed package", true, "update_3.wk", true}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        EnvironmentLog::root().remove("resource");
        ASSERT_EQ(run<update::Setup>(), "");
        EnvironmentLog::log("resversion", 2);
        config::settings().packageKey = c.key ? world.files->publicKey() : "";
        const std::string& package = world.files->files["update_3.wk"] = packageOf(3, filesOf(3));
        world.files->asked = [&](const HttpQuery& query, std::optional<HttpAnswer>& changed) {
            changed = c.signedAs.empty() ? HttpAnswer{"not found", 404}
                                         : HttpAnswer{world.files->sign(c.signedAs, package)};
            return query.path.find(".sig") != query.path.npos;
        };
        EXPECT_EQ(run<Update>(), c.taken ? "" : "更新包校验失败，请重新进入游戏");
        EXPECT_EQ(tree(EnvironmentLog::root()), filesOf(c.taken ? 3 : 1));
        EXPECT_EQ(EnvironmentLog::getLog("resversion").integer(), c.taken ? 3 : 2);
    }
}

// What the loader makes of servers and of what an earlier run has left. The second part of each package comes
// by a request of its own.
TEST_F(UpdateTest, DownloadsGoOnOrBeginAnew) {
    const std::string content = std::string(LoadZip::partSize + 5'000'000, 'x') + "end";
    world.files->files["p.wk"] = content;
    std::string ranges;
    bool inParts = true;
    world.files->asked = [&](const HttpQuery& query, std::optional<HttpAnswer>& changed) {
        const auto range = query.headers.find("range");
        ranges += range == query.headers.end() ? "" : range->second + " ";
        if (!inParts) changed = HttpAnswer{content, 200, "", {{"ETag", md5Hex(content)}}};
        return !inParts && query.path.find(".sig") == query.path.npos;
    };
    const auto load = [&] {
        ranges.clear();
        device.fatal.clear();
        bool done = false;
        const auto loader = make<LoadZip>(Callback<>(nullptr, [&] { done = true; }));
        loader->load(world.files->url() + "p.wk", "p", "");
        EXPECT_TRUE(framesUntil([&] { return done || !device.fatal.empty(); }));
        return done ? ranges : device.fatal.at(0);
    };
    const Folder folder = EnvironmentLog::root();
    const std::string first = "bytes=0-9999999 ", second = "bytes=9999999-15000002 ";
    EXPECT_EQ(load(), first + second);
    EXPECT_TRUE(contentOf(folder, "p") == content);
    folder.write("p", bytes(content.substr(0, 12'000'000))); // killed on the way
    EXPECT_EQ(load(), second);
    EXPECT_TRUE(contentOf(folder, "p") == content);

    // Longer than the package, or of another one: nothing of it is used.
    folder.append("p", bytes("more"));
    EXPECT_EQ(load(), first + second);
    world.files->files["p.wk"][0] = 'y';
    EXPECT_EQ(load(), first + second);
    EXPECT_TRUE(contentOf(folder, "p") == world.files->files["p.wk"]);

    folder.write("p", bytes(content.substr(0, 12'000'000)));
    world.files->files["p.wk"] = content;
    inParts = false;
    load();
    EXPECT_TRUE(contentOf(folder, "p") == content);
}

// A start of the program, up to the loading of the game.
void startProgram() {
    config::Config::FILEROOT = {};
    UpdateFecade::start();
    EXPECT_TRUE(framesUntil([] { return config::Config::FILEROOT.exists(""); }));
    UpdateFecade::stop();
}

// The same in a process of its own, which is killed at one of its changes. The test below runs it.
TEST(KilledUpdate, DISABLED_Start) {
    const support::MissingFilesAccepted noArt;
    const auto given = [](const char* name) { return std::string(getenv(name)); };
    const Device device;
    folders().install = Folder(given("PROGRAM"), false);
    folders().documents = Folder(given("DOCUMENTS"));
    GameConfig::httpUrl = given("GATEWAY");
    config::settings().packageKey = given("KEY");
    make<ui::UiLabel>("加载")->width(); // the search for the font may write files of its own
    changesLeft = std::stoi(given("CHANGES"));
    startProgram();
    _exit(HasFailure());
}

TEST_F(UpdateTest, KilledAnywhereItEndsWithWholeResources) {
    const support::MissingFilesAccepted noArt;
    program.write("resource/install.wk", bytes(packageOf(1, filesOf(1))));
    world.gateway->versions->set("resourceVersion", 2);
    world.files->files["update_2.wk"] = packageOf(2, filesOf(2));
    setenv("PROGRAM", program.path("").c_str(), 1);
    setenv("GATEWAY", GameConfig::httpUrl.c_str(), 1);
    setenv("KEY", world.files->publicKey().c_str(), 1);
    const char* const arguments[] = {"update", "--gtest_filter=KilledUpdate.*",
                                     "--gtest_also_run_disabled_tests", "--gtest_brief=1", nullptr};
    int status = SIGKILL;
    for (int changes = 1; status == SIGKILL; ++changes) {
        setenv("DOCUMENTS", documents.path(std::to_string(changes)).c_str(), 1);
        setenv("CHANGES", std::to_string(changes).c_str(), 1);
        pid_t process = 0;
        ASSERT_EQ(
            posix_spawn(&process, "/proc/self/exe", nullptr, nullptr, const_cast<char**>(arguments), environ),
            0);
        while (waitpid(process, &status, WNOHANG) == 0) {
            waitForNetwork(1);
            runtime().frame();
        }
    }
    ASSERT_EQ(status, 0);

    const auto runs = documents.list();
    EXPECT_GT(runs.size(), 40u);
    for (const auto& run : runs) {
        folders().documents = documents.folder(run.name);
        startProgram();
        ASSERT_EQ(tree(EnvironmentLog::root()), filesOf(2)) << "killed at change " << run.name;
    }
    frames(3); // files that are still being read arrive here, not in the next test
}

} // namespace modules::update
