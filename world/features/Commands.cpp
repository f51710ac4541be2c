// Commands that bring about what a player cannot: broken connections, hints, blows, time, updates.

#include "engine/Package.h"
#include "world/Feature.h"

namespace world {

namespace {

// "update 新" offers new resources in which nothing but these notes is new.
void offerUpdate(World& world, const std::string& notes) {
    // The new version is one above the gateway's present one, so at version 41 the file is
    // update_42.wk. The package is stored before the version is raised, so a client that reads the
    // new number finds its file.
    const auto news = make<engine::PackageVersion>();
    news->version = (*world.gateway->versions)["resourceVersion"].integer() + 1;
    news->log = notes;
    const platform::Bytes package = engine::packVersion(*news);
    world.files->files["update_" + std::to_string(news->version) + ".wk"].assign(package.begin(),
                                                                                 package.end());
    world.gateway->versions->set("resourceVersion", news->version);
}

// "clock 23:59:50", "clock 2020-09-14 20:00", "clock tomorrow 12:00" or "clock forward 90min".
void setClock(World& world, const std::string& text) {
    Line line(text);
    // The duration comes in milliseconds and the server clock runs in seconds: "forward 90min"
    // adds 5,400,000 / 1000 = 5400.
    if (line.take("forward")) return setServerTime(world, serverTime(world) + line.duration() / 1000);
    platform::LocalDate date = serverDate(world);
    if (line.take("tomorrow")) ++date.day;
    std::string time = line.word("a time of day").text;
    // A word with a dash that does not yield three numbers stays in `time` and fails as a time of
    // day below. After a full date the next word is read as the time.
    if (time.find('-') != time.npos &&
        std::sscanf(time.c_str(), "%d-%d-%d", &date.year, &date.month, &date.day) == 3) {
        // LocalDate counts months from zero, so the 09 of "2020-09-14" becomes 8.
        --date.month;
        time = line.word("a time of day").text;
    }
    // Seconds are optional in the text. Without this, "20:00" would keep the seconds of the
    // current time.
    date.seconds = 0;
    if (std::sscanf(time.c_str(), "%d:%d:%d", &date.hours, &date.minutes, &date.seconds) < 2)
        throw platform::script::Failure(time + " is no time of day such as 20:00");
    setServerTime(world, platform::epochOf(date) / 1000);
}

// These commands also reach clients that have not picked a role yet.
void addConnectionCommand(World& world, const std::string& name, void (*handler)(Guest&, Line&)) {
    world.addServerCommand(name, [&world, handler](const std::string& text) {
        // The loop runs over a copy of the list, because a handler may close connections while it
        // is under way. Each guest gets a fresh Line, since a handler uses up the words that it
        // reads.
        for (const auto& guest : std::vector(world.game->guests())) {
            Line arguments(text);
            handler(*guest, arguments);
        }
    });
}

} // namespace

void addCommands(World& world) {
    addConnectionCommand(world, "kick",
                         [](Guest& guest, Line& line) { guest.kick(int32_t(line.number("a reason"))); });
    addConnectionCommand(world, "close", [](Guest& guest, Line&) { guest.close(); });
    addConnectionCommand(world, "drip", [](Guest& guest, Line&) { guest.dripNext(); });
    addConnectionCommand(world, "break", [](Guest& guest, Line& line) {
        line.require("off");
        guest.breakOff();
    });
    addConnectionCommand(world, "bad", [](Guest& guest, Line& line) {
        if (line.take("length")) return guest.sendBadLength();
        line.require("body");
        guest.sendBrokenBody();
    });

    world.addCommand("strike", [](Player& player, Line& line) {
        player.world.scene->strike(0, player, int32_t(line.number("the damage")));
    });
    world.addCommand("monster", [](Player& player, Line& line) {
        const auto id = int32_t(line.number("an id")), type = int32_t(line.number("a monster's type"));
        // The type is looked up before the scene is touched, so an unknown one fails without
        // adding anything. The row also supplies the name and level of the new figure, which
        // stands two tiles from the player along tileX.
        const auto* const row = config::Pools::staticData().monsterInfo.find(type);
        if (!row) throw platform::script::Failure("there is no monster of the type " + std::to_string(type));
        Place beside = placeOf(player);
        beside.tileX += 2;
        player.world.scene->add(
            {.id = id, .type = type, .place = beside, .name = row->title, .level = row->level});
    });
    world.addCommand("hint", [](Player& player, Line& line) {
        const auto code = int32_t(line.number("a hint's code"));
        Params params;
        while (!line.atEnd()) params.push_back(int32_t(line.number("a parameter")));
        hint(player, code, params);
    });
    world.addServerCommand("role", [&world](const std::string& text) {
        Line line(text);
        // The account is read in a statement of its own because C++ does not fix the order in
        // which a call's arguments are evaluated. The words left after the role's name are
        // options, applied in the order given.
        const std::string account = line.word("an account").text;
        const auto player = world.game->addRole(account, line.word("a role's name").text);
        for (const Word& option : line.fields()) world.applyOption(*player, option);
    });
    world.addServerCommand("clock", [&world](const std::string& text) { setClock(world, text); });
    world.addServerCommand("update", [&world](const std::string& notes) { offerUpdate(world, notes); });
}

} // namespace world
