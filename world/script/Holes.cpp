/*
 * Takes table rows, cut scenes and picture files away from the client at random. Reading the step
 * builds a Holes from its fields; running it waits until the tables are loaded and calls make(),
 * which goes through the tables, the cut scenes and the files in turn. All three ask takes(),
 * which draws from one random sequence, so the order of the visits decides what goes.
 */
#include "world/script/Holes.h"

#include "config/Pools.h"
#include "config/Settings.h"
#include "modules/update/EnvironmentLog.h"
#include "platform/script/Steps.h"
#include "stores/CustomPools.h"
#include "stores/Scripts.h"
#include "world/OwnTables.h"

#include <filesystem>
#include <random>

namespace world {

using namespace platform::script;
namespace fs = std::filesystem;

namespace {

// The client refuses to enter a map without a row, so those on which heroes start keep theirs.
bool isStartMap(std::string_view table, std::string_view key) {
    return table == "mapConfig" && (key == "1001" || key == "1003");
}

// What has holes beside the static tables.
constexpr std::string_view pictures = "pictures", cutScenes = "cutScenes";

class Holes final : public platform::Fields {
public:
    // Without fields all but the start maps goes, since the share starts at 100 and no kind is
    // named. Of a key given twice the last one counts.
    explicit Holes(Line& line) {
        for (const Word& field : line.fields()) {
            if (field.key == "share")
                percent_ = field.number();
            else if (field.key == "seed")
                chance_.seed(uint32_t(field.number()));
            else if (field.key == "only")
                only_ = knownKind(field);
            else if (field.key == "except")
                except_ = knownKind(field);
            else
                throw Failure(field.shown() + " is none of share, seed, only and except");
        }
    }

    void make() {
        // Must come first, while the tables are still whole: the servers keep the rows that the
        // client loses.
        OwnTables::keep();
        config::Pools::staticData().fields(*this);
        std::erase_if(stores::CustomPools::scripts().scripts, [&](const auto&) { return takes(cutScenes); });
        for (const fs::path& file : pictureFiles())
            if (takes(pictures)) fs::remove(file);
        platform::logInfo("holes: " + std::to_string(taken_) + " rows and files are gone");
    }

private:
    // Checked while the script is read: with a misspelt kind, `only` would take nothing and
    // `except` would spare nothing.
    static std::string knownKind(const Word& field) {
        const std::string& kind = field.text;
        if (kind == pictures || kind == cutScenes || config::Pools::staticData().hasField(kind)) return kind;
        throw Failure("there is no table " + kind);
    }

    // Sorted, since the order of a folder differs from machine to machine.
    static std::set<fs::path> pictureFiles() {
        static const std::set<fs::path> kinds{".img", ".swf", ".wk"};
        std::set<fs::path> files;
        const fs::path resources = modules::update::EnvironmentLog::root().path("resource");
        for (const auto& entry : fs::recursive_directory_iterator(resources))
            if (kinds.contains(entry.path().extension())) files.insert(entry.path());
        return files;
    }

    bool takes(std::string_view kind) {
        // A kind that is left out returns before a number is drawn, so it does not shift the
        // sequence for the others. `except` wins over `only`.
        if (kind == except_ || (!only_.empty() && kind != only_)) return false;
        // With a share of 30, the draws 0 to 29 take the row and 30 to 99 spare it.
        const bool taken = int64_t(chance_() % 100) < percent_;
        taken_ += taken;
        return taken;
    }

    void visit(std::string_view table, platform::Field& field) override {
        const platform::Value rows = field.get();
        std::erase_if(rows.record()->members,
                      [&](const auto& row) { return !isStartMap(table, row.first) && takes(table); });
        field.set(rows);
    }

    int64_t percent_ = 100;
    // Without a seed it starts from the library's fixed default, so the draws are still the same
    // in each run.
    std::mt19937 chance_;
    std::string only_, except_;
    int taken_ = 0;
};

Step readHoles(Line& line) {
    // A script's own device has copies of the resources, and is new in each run.
    if (!config::settings().documentsFolder.empty() || config::settings().gateway.empty())
        throw Failure("holes are made only in the resources of a script's own device");
    return [holes = std::make_shared<Holes>(line)](Player& player) {
        player.play("wait for loginButton within 1min"); // the tables are loaded
        holes->make();
        // The client is right to log what it misses.
        player.errors.acceptAll();
        // Logged errors no longer count, but an exception that a handler lets out still fails the
        // script.
        addCheck("exceptions", [] {
            if (platform::uncaughtErrors() > 0) throw Failure("a handler has thrown an exception");
        });
    };
}

} // namespace

void addHoleStep() {
    addStep("holes", readHoles);
}

} // namespace world
