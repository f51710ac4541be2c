/*
 * Tests the file layer on a real temporary folder: confined access, reads in the background, the
 * settings store and the device's key. The fixture opens a Folder on "docs" inside a private base
 * folder, so there is a real outside to escape to. Refused names give false, an empty optional or
 * -1 rather than exceptions. Stores and keys work through the same Folder, which is why a test can
 * damage or remove their files behind their backs.
 */
#include "platform/core/Clock.h"
#include "platform/core/Log.h"
#include "platform/io/DeviceKey.h"
#include "platform/io/Store.h"
#include "platform/io/Workers.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using namespace platform;
namespace fs = std::filesystem;

namespace {

class FilesTest : public testing::Test {
protected:
    FilesTest() {
        std::string pattern = (fs::temp_directory_path() / "files-XXXXXX").string();
        // mkdtemp writes the final name over the X's, so it needs a string that can be changed.
        base = mkdtemp(pattern.data());
        fs::create_directories(base / "docs");
        folder = Folder(base / "docs");
    }
    ~FilesTest() override {
        fs::remove_all(base);
        // The sink belongs to the whole process and has to be put back for the tests that follow.
        setLogSink(log);
    }

    std::string text(std::string_view name) {
        const auto data = folder.read(name);
        // The dash tells a file that cannot be read from an empty one.
        return data ? std::string(data->begin(), data->end()) : "-";
    }
    static Bytes bytes(std::string_view text) { return Bytes(text.begin(), text.end()); }

    fs::path base;
    Folder folder;
    LogSink log = setLogSink(nullptr); // refusals are what is tested
};

} // namespace

TEST_F(FilesTest, WritesReadsCopiesAndRemoves) {
    EXPECT_TRUE(folder.write("a/b/c.txt", bytes("hello")));
    EXPECT_TRUE(folder.append("a/b/c.txt", bytes("!")));
    EXPECT_TRUE(folder.write("a/new.txt", bytes("new")));
    EXPECT_EQ(text("a/b/c.txt"), "hello!");
    EXPECT_EQ(folder.size("a/new.txt"), 3);
    // Reading starts at byte 4 and stops at the end, though 99 were asked for. Starting behind the
    // end gives empty data, not a failure.
    EXPECT_EQ(folder.read("a/b/c.txt", 4, 99), bytes("o!"));
    EXPECT_EQ(folder.read("a/b/c.txt", 99, 1), Bytes());
    EXPECT_TRUE(folder.copy("a", folder, "z"));
    EXPECT_EQ(text("z/b/c.txt"), "hello!");
    EXPECT_TRUE(folder.write("old.txt", bytes("old")));
    // The first move replaces a file that exists; the second has to create the folder z/d.
    EXPECT_TRUE(folder.move("a/new.txt", "old.txt") && folder.move("old.txt", "z/d/e.txt"));
    EXPECT_EQ(folder.size("z/d/e.txt"), 3);
    EXPECT_FALSE(folder.move("a/new.txt", "z/f") || folder.move("z/b", "../b"));
    EXPECT_TRUE(folder.settle());
    EXPECT_TRUE(folder.remove("a"));
    EXPECT_FALSE(folder.exists("a/b/c.txt"));
    EXPECT_EQ(folder.size("a/b/c.txt"), -1);
    EXPECT_FALSE(folder.read("z"));
    ASSERT_EQ(folder.list().size(), 1u);
    EXPECT_EQ(folder.list("z")[0].name, "b");

    const Folder readOnly(base / "docs", false);
    EXPECT_TRUE(readOnly.exists("z/new.txt"));
    EXPECT_FALSE(readOnly.write("z/new.txt", {}) || readOnly.remove("z") || readOnly.makeFolder("y"));
}

TEST_F(FilesTest, NothingOutsideIsReached) {
    Folder(base).write("secret.txt", bytes("secret"));
    folder.write("in.txt", bytes("in"));
    fs::create_symlink(base / "secret.txt", base / "docs/out");
    fs::create_symlink(base, base / "docs/outFolder");
    // Writing through this link would create the missing file outside. The last check of the test
    // looks for it.
    fs::create_symlink(base / "missing", base / "docs/dangling");
    fs::create_symlink("in.txt", base / "docs/inner");
    // Neither x nor a folder of that name exists, so the dots are resolved in the name before the
    // disk is asked. A link that stays inside is allowed.
    EXPECT_EQ(text("x/../inner"), "in");
    const std::string absolute = (base / "secret.txt").string();
    // "../docs2" begins like the folder's own path, so comparing beginnings without the separator
    // would let it in.
    for (std::string_view name : {"../secret.txt", "a/../../secret.txt", "out", "outFolder/secret.txt",
                                  "dangling", absolute.c_str(), "../docs2", ""}) {
        EXPECT_FALSE(folder.read(name)) << name;
        EXPECT_FALSE(folder.write(name, bytes("x"))) << name;
        // The empty name is exempt, as it means the folder itself.
        EXPECT_TRUE(name.empty() || !folder.exists(name)) << name;
    }
    EXPECT_FALSE(folder.remove("../secret.txt"));
    EXPECT_FALSE(folder.remove("."));
    // Only the link goes. Following it would empty the base folder, secret.txt included.
    EXPECT_TRUE(folder.remove("outFolder"));
    EXPECT_EQ(Folder(base).read("secret.txt"), bytes("secret"));
    EXPECT_FALSE(fs::exists(base / "missing"));
}

TEST_F(FilesTest, LaterReadsArriveBetweenFrames) {
    folder.write("a", bytes("1"));
    const auto owner = make<Record>(), gone = make<Record>();
    std::vector<std::string> seen;
    const auto receiver = [&](std::string name) {
        // The name is copied because the inner function outlives this call.
        return [&seen, name](std::optional<Bytes> data) { seen.push_back(name + (data ? "+" : "-")); };
    };
    folder.readLater("a", owner.get(), receiver("a"));
    folder.readLater("a", gone.get(), receiver("gone"));
    folder.readLater("missing", owner.get(), receiver("missing"));
    // The owner is gone before its data is delivered, so its receiver must not be called.
    gone->dispose();
    EXPECT_TRUE(seen.empty());
    for (int i = 0; i < 2000 && seen.size() < 2; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        if (platform::clock().drivenByHand()) platform::clock().advance(5);
        // Results are handed over here, on the test's own thread. A clock driven by hand has to be
        // moved on first, or nothing falls due.
        platform::clock().runTimers();
    }
    EXPECT_THAT(seen, testing::UnorderedElementsAre("a+", "missing-"));
}

TEST_F(FilesTest, StoresKeepEveryKindOfValue) {
    const auto store = make<Store>(folder, "setup.store");
    EXPECT_TRUE(store->get("accounts").isNull());
    auto account = make<Record>();
    account->set("name", "小明");
    account->set("pwd", Bytes{0, 255});
    store->set("accounts", List{account});
    store->set("volume", 0.2);
    store->set("last", 4'000'000'000u);
    EXPECT_TRUE(store->save());
    // Changed after saving: reload must bring back what was written, not what memory holds.
    account->set("name", "not saved");
    store->reload();
    EXPECT_EQ(store->get("accounts")[0]["name"], Value("小明"));
    EXPECT_EQ(store->get("accounts")[0]["pwd"], Value(Bytes{0, 255}));
    EXPECT_EQ(store->get("last"), Value(4e9));

    folder.write("setup.store", bytes("damaged"));
    // A damaged file leaves an empty store that can be saved again, instead of an error that would
    // last.
    store->reload();
    EXPECT_FALSE(store->has("volume"));
    EXPECT_TRUE(store->save());
}

// The program is killed again and again while it saves: the file always holds one whole state.
TEST_F(FilesTest, StoresSurviveBeingKilled) {
    const auto store = make<Store>(folder, "killed.store");
    const auto fill = [&](int state) {
        // All 200 keys get the same number, so a file mixed from two states would give itself
        // away.
        for (int i = 0; i < 200; ++i) store->set("key" + std::to_string(i), state);
    };
    fill(0);
    store->save();
    int last = 0;
    for (int round = 0; round < 15; ++round) {
        const pid_t child = fork();
        ASSERT_GE(child, 0);
        if (child == 0) {
            // The child never leaves this loop. It saves ever higher states until it is killed, so
            // it cannot run on into the rest of the test.
            for (int state = last + 1;; ++state) fill(state), store->save();
        }
        int state = last;
        for (int i = 0; i < 2000 && state == last; ++i) {
            // The pause grows from 1 to 5.2 ms over the rounds, so that the kill meets different
            // moments of a save.
            usleep(1000 + round * 300);
            store->reload();
            state = store->get("key0").integer();
        }
        kill(child, SIGKILL);
        // Waiting makes sure the child has ended. It may have saved more since the last look, so
        // the store is read again afterwards.
        waitpid(child, nullptr, 0);
        EXPECT_GT(state, last);
        store->reload();
        state = store->get("key0").integer();
        for (int i = 0; i < 200; ++i) ASSERT_EQ(store->get("key" + std::to_string(i)), Value(state));
        last = state;
    }
}

TEST_F(FilesTest, SecretsOpenOnlyWithTheDevicesKey) {
    const Bytes secret = DeviceKey(folder).protect("密码");
    // A second object has to find the key that the first one left in the folder.
    EXPECT_EQ(DeviceKey(folder).reveal(secret), "密码");
    EXPECT_EQ(fs::status(base / "docs/device.key").permissions(), fs::perms(0600));
    folder.remove("device.key");
    EXPECT_FALSE(DeviceKey(folder).reveal(secret));
    // Without a folder the key could not be kept, so nothing is sealed that could never be opened
    // again.
    EXPECT_TRUE(DeviceKey(Folder()).protect("x").empty());
}
