/*
 * Sends files of every supported format through a load queue and checks both the events told and
 * the content produced; types guessed from names and the parts of an address are tested on their
 * own. The fixture's run appends the addresses, starts the queue, delivers background work and
 * returns the events in order. Content and messages stay behind in the fixture for the test to
 * look at. Well-formed input is built in code by sheet, png, encodeClip and dataFile, and the
 * damaged input is mostly cut short or plain text.
 */
#include "../Seeds.h"
#include "ResourceFixture.h"
#include "config/TableFile.h"
#include "engine/FileContents.h"
#include "engine/LoadTypes.h"
#include "platform/data/Amf3.h"
#include "platform/display/Clip.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

using namespace engine;
using namespace platform;
using testing::ElementsAre;

namespace {

struct LoaderTest : ResourceFixture {
    // Notes what a queue tells, as "type url" or "type url message".
    std::vector<std::string> run(const std::vector<std::string>& urls) {
        std::vector<std::string> told;
        auto queue = make<LoaderMax>();
        // Events about the whole batch carry no item, so they are noted by their bare type. The
        // cast throws if the queue sends another kind of event.
        const auto note = [&](Event& event) {
            auto& e = dynamic_cast<LoaderEvent&>(event);
            told.push_back(std::string(e.type) + (e.item ? " " + e.item->url() : ""));
            if (e.item) contents[e.item->url()] = e.item->content();
            messages += e.message;
        };
        for (auto type : {LoaderEvent::CHILD_COMPLETE, LoaderEvent::COMPLETE, LoaderEvent::ERROR_})
            queue->on(type, queue.get(), note);
        for (const std::string& url : urls) queue->append(url);
        queue->load();
        queue->load(); // ignored
        // The number of rounds is fixed, so a queue that stalls shows up as missing events instead
        // of an endless loop.
        for (int i = 0; i < 20; ++i) deliverBackgroundWork();
        return told;
    }
    template <class T>
    Ref<T> content(const std::string& url) {
        // An address that was never loaded gets an empty Value here, because the map inserts one.
        return contents[url].object<T>();
    }

    // Both collect over all runs of a test, while the list that run returns starts afresh each
    // time.
    std::map<std::string, Value> contents;
    std::string messages;
};

// A static data file of the given sections.
template <class Write>
Bytes dataFile(Write write) {
    ByteWriter out(std::endian::big);
    // A name is a 16 bit length, high byte first, followed by its bytes: "swf" becomes 0, 3, s, w,
    // f.
    const auto text = [&](std::string_view name) {
        out.u16(uint16_t(name.size()));
        out.text(name);
    };
    write(out, text);
    // The seed is kept unpacked; the file that the loader reads is packed.
    keepSeed("formats", 'd', out.data());
    return lzmaPack(out.data());
}

TEST(LoadTypesTest, GuessedFromTheName) {
    const std::pair<const char*, std::string_view> cases[] = {
        {"scene/1/config.xml?v=1.png", "xml"},
        {"a/B.PNG", "image"},
        {"icon/1.img", "image"},
        {"role/1/run.wk", "wk"},
        {"data.cfg", "cfg"},
        {"movie/1.swf", "swf"},
        {"a.b/name", ""},
        {"readme.txt", ""},
        {"name.", ""},
    };
    // The query is cut off before the ending is looked for, so config.xml?v=1.png is xml. Case
    // does not matter, a dot in a folder name is no ending, and an unknown or missing ending gives
    // an empty type.
    for (auto [url, type] : cases) EXPECT_EQ(LoadTypes::guessType(url), type) << url;
}

TEST(LoadTypesTest, PartsOfAnAddress) {
    // Without a protocol the address counts as http on port 80, and all of it is path.
    const SmartURL plain("resource/icon/1.img");
    EXPECT_EQ(plain.toString(), "网址 :resource/icon/1.img, 协议: http, 端口: 80, 主机头: , 路径: "
                                "resource/icon/1.img. 查询字符串: ");
    const SmartURL full("https://host:81/a/b?x=1&y=2=3&");
    EXPECT_EQ(full.protocol + " " + full.host + " " + std::to_string(full.port) + " " + full.path,
              "https host 81 /a/b");
    // A value ends at a second equals sign, so y=2=3 gives 2. The & at the end adds a pair with an
    // empty key, which makes three.
    EXPECT_EQ(full.queryObject, (std::map<std::string, std::string>{{"x", "1"}, {"y", "2"}, {"", ""}}));
    EXPECT_EQ(full.queryLength, 3);
}

TEST_F(LoaderTest, ABatchGoesOnPastWhatFails) {
    const support::ExpectedError error("onErrorHandler");
    for (const char* name : {"a.xml", "b.xml"}) root.write(name, bytes("<x/>"));
    // An address appended twice is loaded once. The closing event follows the last file in these
    // runs: complete when it was read, error when it failed, whatever happened before it.
    EXPECT_THAT(run({"a.xml", "a.xml", "missing.xml", "b.xml"}),
                ElementsAre("childComplete a.xml", "error missing.xml", "childComplete b.xml", "complete"));
    EXPECT_EQ(messages, "missing.xml文件找不到");
    EXPECT_THAT(run({"a.xml", "no.type"}), ElementsAre("childComplete a.xml", "error no.type", "error"));
    // A path that climbs out of the root is told as an error like a missing file, whereas an empty
    // address throws.
    EXPECT_THAT(run({"../a.xml"}), ElementsAre("error ../a.xml", "error"));
    EXPECT_THROW(run({""}), std::invalid_argument);
}

TEST_F(LoaderTest, OnIosTextsAreReadAtOnceAndPicturesLater) {
    root.write("a.xml", bytes("<x/>"));
    root.write("b.png", png(2, 2));
    config::Config::os = "ios";
    std::vector<std::string> ready;
    auto queue = make<LoaderMax>();
    queue->on(LoaderEvent::CHILD_COMPLETE, queue.get(),
              [&](Event& event) { ready.push_back(dynamic_cast<LoaderEvent&>(event).item->url()); });
    queue->append("a.xml");
    queue->append("b.png");
    queue->load();
    // Nothing has been delivered yet, so the text must have been read inside load; the picture
    // waits for the delivery below.
    EXPECT_THAT(ready, ElementsAre("a.xml"));
    deliverBackgroundWork();
    EXPECT_THAT(ready, ElementsAre("a.xml", "b.png"));
}

TEST_F(LoaderTest, EachFormatBecomesItsContent) {
    const support::ExpectedError error("table damaged");
    root.write("map.xml", bytes("<map id='7'/>"));
    root.write("icon.img", png(3, 5));
    root.write("run.wk", sheet("player", "run.png", 2));
    keepSeed("formats", 's', sheet("mount0", "idel.png", 2));
    ClipData film;
    film.frames.resize(2);
    root.write("film.swf", encodeClip(film));
    auto row = make<Record>();
    row->set("id", 5);
    const Bytes value = encodeAmf3(row);
    // The swf section is a 32 bit length and that many bytes. The database section runs to the end
    // of the file, and its entries each have a length, a name and a value. A length of 0 means
    // that the value takes all that remains, so such an entry has to be the last.
    root.write("tables.cfg", dataFile([&](ByteWriter& out, auto text) {
                   text("config"), out.bytes(value);
                   text("swf"), out.u32(3), out.text("run");
                   text("database");
                   out.u32(uint32_t(value.size())), text("first"), out.bytes(value);
                   out.u32(2), text("damaged"), out.text("??");
                   out.u32(0), text("last"), out.bytes(value); // to the end
               }));
    // Bytes after the first value are ignored: the list is read and "more" is dropped.
    root.write("words.cfg", dataFile([&](ByteWriter& out, auto text) {
                   text("swf2data"), out.bytes(encodeAmf3(List{1, "word"})), out.text("more");
               }));
    root.write("empty.cfg", lzmaPack({}));
    run({"map.xml", "icon.img", "run.wk", "film.swf", "tables.cfg", "words.cfg", "empty.cfg"});
    EXPECT_EQ(messages, "");
    EXPECT_EQ(content<XmlDocument>("map.xml")->root().attribute("id").as_int(), 7);
    EXPECT_EQ(content<Bitmap>("icon.img")->height(), 5);
    EXPECT_EQ(content<SheetContent>("run.wk")->bitmapdata->width(), 8);
    EXPECT_EQ(content<Clip>("film.swf")->totalFrames(), 2);
    EXPECT_EQ(contents["words.cfg"][1], Value("word"));
    EXPECT_TRUE(contents["empty.cfg"].isRecord());

    const auto section = content<DataSection>("tables.cfg");
    ASSERT_TRUE(section);
    std::vector<std::string> keys;
    // The damaged entry is skipped and reading goes on with the next. Entries are decoded anew, so
    // the comparison with row goes by content.
    config::readTables(section->entries(), [&](const std::string& key, const Value& entry) {
        keys.push_back(key);
        EXPECT_EQ(entry, Value(row));
    });
    EXPECT_THAT(keys, ElementsAre("first", "last"));
}

// Each file breaks in its own way: cut in half, empty, the wrong kind of bytes, an unknown
// section, a length of 99 with nothing behind it, or a folder in place of a file. Each must be
// told once and in order, followed by a single error for the batch.
TEST_F(LoaderTest, DamagedFilesFailAndTheBatchEnds) {
    const support::ExpectedError error("onErrorHandler");
    Bytes cut = sheet("player", "run.png", 2);
    cut.resize(cut.size() / 2);
    root.write("cut.wk", cut);
    root.write("empty.wk", {});
    root.write("text.png", bytes("no picture"));
    root.write("open.xml", bytes("<map>"));
    root.write("film.swf", bytes("no clip"));
    root.write("raw.cfg", bytes("no packed data"));
    root.write("tag.cfg", dataFile([](ByteWriter&, auto text) { text("what"); }));
    root.write("short.cfg", dataFile([](ByteWriter& out, auto text) { text("swf"), out.u32(99); }));
    root.makeFolder("folder.xml");
    const std::vector<std::string> all = {"cut.wk",  "empty.wk", "text.png",  "open.xml",  "film.swf",
                                          "raw.cfg", "tag.cfg",  "short.cfg", "folder.xml"};
    std::vector<std::string> expected;
    for (const std::string& url : all) expected.push_back("error " + url);
    expected.push_back("error");
    EXPECT_EQ(run(all), expected);
    EXPECT_THAT(messages, testing::HasSubstr("empty.wk文件有问题"));
}

} // namespace
