#include "world/World.h"

#include "config/GameConfig.h"
#include "config/Settings.h"
#include "engine/Package.h"
#include "platform/core/Numbers.h"
#include "world/Bag.h"
#include "world/Registrar.h"
#include "world/Session.h"

#include <sstream>

namespace world {

World::World()
    : game(platform::make<GameServer>()),
      scene(platform::make<Scene>(*game)),
      talk(platform::make<Talk>(*game, *scene)),
      account(platform::make<AccountServer>(game)),
      forum(platform::make<ForumServer>(*game)),
      gateway(platform::make<Gateway>(account)),
      files(platform::make<FileServer>()) {
    Bag::attach(*game);
    Registrar::attach(*game, *scene);
    answerSession(*game);
}

bool World::listen(Ports ports, const std::string& address) {
    if (!game->listen(0, address) || !account->listen(ports.account, address) ||
        !forum->listen(ports.forum, address) || !gateway->listen(ports.gateway, address) ||
        !files->listen(0, address))
        return false;
    for (const char* use : {"clientUrl", "resourceUrl", "download_url"})
        gateway->versions->set(use, files->url());
    gateway->versions->set("upload_url", files->uploadUrl());
    return true;
}

void World::invite() const {
    config::GameConfig::httpUrl = gateway->url();
    config::settings().packageKey = files->publicKey();
    config::GameConfig::accSocketIp = account->address();
    config::GameConfig::accSocketPort = account->port();
    config::GameConfig::postBarIp = forum->address();
    config::GameConfig::postBarPort = forum->port();
}

void World::furnish() {
    scene->populate();
    game->outfit = [](Player& player) {
        constexpr int32_t peach = 600'001, clothes = 120'001, sword = 141'001, staff = 142'001;
        const int32_t weapon = player.role->sex == 0 ? sword : staff;
        Bag::give(player, peach, 5);
        Bag::give(player, clothes);
        Bag::give(player, weapon, 1, weapon / 10'000 - 10); // in its slot
        for (const int32_t id : {1001, 1002, 1003}) {
            const auto skill = platform::make<config::SkillVo>();
            skill->id = id;
            skill->level = 1;
            player.skills.push_back(skill);
        }
    };
}

bool World::command(std::string_view line) {
    const std::string_view word = line.substr(0, line.find(' '));
    const std::string rest(line.substr(std::min(word.size() + 1, line.size())));
    const int32_t number = platform::toInt(platform::parseNumber(rest));
    const auto each = [&](auto trouble) {
        for (const auto& guest : std::vector(game->guests())) trouble(*guest);
        return true;
    };
    if (word == "kick") return each([&](Guest& guest) { guest.kick(number); });
    if (word == "strike") {
        for (const auto& player : game->players())
            if (player->guest && player->inScene) scene->strike(0, *player, number);
        return true;
    }
    if (word == "hint") {
        std::istringstream numbers(rest);
        int32_t code = 0, first = 0, second = 0;
        numbers >> code >> first >> second;
        return each([&](Guest& guest) {
            guest.send<net::GameHintVo>(net::Protocol::MSG_GAMEHINT, [&](auto& vo) {
                vo.action = code;
                vo.param1 = first;
                vo.param2 = second;
            });
        });
    }
    if (word == "role") {
        const size_t end = std::min(rest.find(' '), rest.size());
        if (end + 1 >= rest.size()) return false;
        game->addRole(rest.substr(0, end), rest.substr(end + 1));
        return true;
    }
    if (word == "update") {
        // Nothing but its notes is new in it.
        const auto news = platform::make<engine::PackageVersion>();
        news->version = (*gateway->versions)["resourceVersion"].integer() + 1;
        news->log = rest;
        const platform::Bytes package = engine::packVersion(*news);
        files->files["update_" + std::to_string(news->version) + ".wk"].assign(package.begin(),
                                                                               package.end());
        gateway->versions->set("resourceVersion", news->version);
        return true;
    }
    if (line == "close") return each([](Guest& guest) { guest.close(); });
    if (line == "break off") return each([](Guest& guest) { guest.breakOff(); });
    if (line == "drip") return each([](Guest& guest) { guest.dripNext(); });
    if (line == "bad length") return each([](Guest& guest) { guest.sendBadLength(); });
    if (line == "bad body") return each([](Guest& guest) { guest.sendBrokenBody(); });
    return false;
}

} // namespace world
