// The player's own character. He finds his way on the map, tells the server each of his steps, and has his
// pet and his escort cart near him. There is a new one for every map; SceneController knows him.
#pragma once

#include "modules/scene/roles/Player.h"

namespace modules::scene {

class Pet;
class Transporter;

class Hero final : public Player {
public:
    using Cell = engine::Cell;

    using Player::Player;
    void construct() override;

    // Runs to a point of the map, round whatever is in the way. False when he cannot or may not.
    bool doRun(Point target);
    bool doRun(Cell target);
    std::optional<Cell> heading() const; // where his way ends, while he is on one
    bool standing() const;
    // Jumps towards a point, eight cells at most.
    bool doJump(Point target, uint32_t height = JUMP_HEIGHT) override;
    // Takes a road that somebody else has found. Nothing happens while he may not walk or has another one.
    void setRoads(std::vector<Cell> road, uint32_t speed, std::string action = "run") override;
    // Gives up the rest of his way, but for a jump, which has to come down on solid ground.
    void leaveRoad() {
        goal_.reset();
        if (!jumping()) clearRoad();
    }
    // Which of the cells on his way he tells the server: every second one.
    platform::TimerUtils walkRate{2};

    void doAttack(platform::Callback<> callback, uint32_t dir, int motion = 0) override;
    void kickBack(int x, int y) override; // the server has put him there
    void doDead() override;
    void reborn() override;

    Cell cell() const;
    Pet* pet() const;         // null unless it is in view
    Transporter* car() const; // likewise

protected:
    void idel(uint32_t dir, engine::StateVars vars) override;
    void moveComplete(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep) override;
    void syncServer(const std::string& action) override;
    void updatePosition(const std::string& action, uint32_t dir, bool hasStep = true) override;
    void endTile(const std::string& action) override;
    void endRoad(const std::string& action) override;
    void attackScrpit() override;

private:
    // Ends what holds him up: gathering, a blow. False when he may not move as asked.
    bool setOut(std::string_view deed);
    void arrive();

    platform::TimerUtils petRate_{3};
    std::optional<Cell> landing_; // of the jump that the server knows of
    std::optional<Cell> goal_;    // of the run that a blow has interrupted
};

} // namespace modules::scene
