// An escort cart. The client of its owner drives it from one point of its route to the next and keeps the
// server informed; everybody else sees it follow. The player can always be led back to his own.
#pragma once

#include "config/FeatureRecords.h"
#include "engine/Role.h"
#include "modules/scene/roles/RoleParts.h"

#include <optional>

namespace config {
struct PlayerVo;
struct TransporterRoadVo;
} // namespace config

namespace modules::scene {

class Transporter final : public engine::Role {
public:
    using Cell = engine::Cell;

    using Role::Role;
    void construct() override;
    void initilize() override;
    void dispose(bool flag = false) override;

    // Asks the server where on its route the cart is; the answer goes on from there.
    void quray();
    void refreshData(const std::vector<int32_t>& answer);

    void doRun(Cell cell); // of somebody else's cart
    void buffHandlers(std::string_view op, int argument) override;
    void doDead() override;
    // It looks the same whatever it does.
    void setState(std::string_view action, uint32_t dir, engine::StateVars vars = {}) override;
    void updateName() override;

    // Where the player's own cart was seen last.
    inline static std::optional<Cell> lastTile;
    inline static int32_t lastSceneID = 0;
    // Leads the hero to his cart, wherever it is.
    static void follow();
    static void followHandler();
    static void endOfActive(); // there is none any more

protected:
    Ref<engine::BuffManager> setBuffManager() override { return platform::make<AdvanceBuffManager>(this); }
    std::string showname() const override;
    void syncServer(const std::string& action) override;
    void endRoad(const std::string& action) override;

private:
    config::PlayerVo* cart() const;
    bool isOwn() const;
    bool isOfGuild() const; // else it is a player's
    uint32_t speed() const { return isOfGuild() ? 2 : 3; }
    const config::TransporterRoadVo* point() const; // of the route, to which it goes now
    void aimAtPoint();                              // writes that into the record, and tells the server
    void drive();

    Ref<config::TransRoadDataVo> road_ = platform::make<config::TransRoadDataVo>();
    int32_t roadId_ = 0;
};

} // namespace modules::scene
