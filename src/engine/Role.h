// A figure that walks, fights and dies.
#pragma once

#include "engine/Animal.h"
#include "engine/Move.h"
#include "engine/RoleManagers.h"
#include "engine/Vector2.h"

#include <deque>

namespace engine {

class Role : public Animal {
public:
    using Animal::Animal;
    void construct() override;
    void dispose(bool flag = false) override;
    void advanceTime(double seconds) override;

    // Walks from cell to cell. A road that is being walked is not replaced: clearRoad() comes first.
    virtual void setRoads(std::vector<Cell> road, uint32_t speed, std::string action = "run");
    void clearRoad() { road_.clear(); }
    const std::deque<Cell>& roads() const { return road_; }
    // Stops and stands; with reset its clip begins anew.
    virtual void stopMove(bool reset = false);
    // Gives up its road and stands.
    void halt() {
        clearRoad();
        stopMove();
    }
    // Slides straight to a point, leaving after-images.
    void fastMove(platform::Point point, int speed);
    bool isFastMoving() const;
    // Puts the role at a point, where it stands.
    virtual void kickBack(int x, int y);
    void shift(platform::Point by) override; // it walks on there
    // A road, or a single move, has ended.
    platform::Callback<const std::string&> moveCompleteScript;

    // Strikes; the callback runs once, on that frame of the clip (0: the third), or when there is no clip.
    virtual void doAttack(platform::Callback<> callback, uint32_t dir, int motion = 0);
    // In combat for the next five seconds.
    void setCombatState();
    bool attackStatu = false;

    virtual void doDead();
    virtual void reborn(); // stands facing down

    // Only kept here; who moves the role asks for it.
    bool isLock() const { return lock_; }
    void setlock(bool lock) { lock_ = lock; }

    virtual void avator(int skin); // takes another body
    // "add" and "remove" with a buff's id, "hideable" with a flag.
    virtual void buffHandlers(std::string_view op, int argument);
    // "add": of each id there is one. In position 2 it lies behind the body.
    void effectHandler(std::string_view op, platform::Ref<SimpleEffect> effect, int position = 0);
    // "remove"
    void effectHandler(std::string_view op, int effectId);

    void hideable(bool visible) override;
    void hideAllEffect();
    void showAllEffect();

protected:
    // What a derived role builds in its own way.
    virtual platform::Ref<Move> setMove();
    virtual platform::Ref<BuffManager> setBuffManager();
    virtual platform::Ref<EffectManager> setEffectManager();

    // What the mover tells: speed, direction, action, whether a step follows before the end.
    virtual void moveInitilize(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep);
    virtual void moveStep(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep);
    virtual void moveComplete(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep);
    virtual void syncServer(const std::string&) {} // a run towards the next cell begins
    virtual void endTile(const std::string&) {}    // a cell was reached, and there are more
    virtual void endRoad(const std::string&) {}    // the last one was reached; a new road may be given here

    void updateMove() { mover_->update(); }
    virtual void updatePosition(const std::string& action, uint32_t dir, bool hasStep = true);
    // Writes the cell below the role, and its direction, into the record.
    virtual void updatePostionData(uint32_t dir);
    void fadeOn(Cell cell); // half transparent on translucent cells

    virtual void run(uint32_t dir, StateVars vars);
    virtual void attack(uint32_t dir, StateVars vars);
    virtual void attackScrpit(); // runs the callback of the attack
    virtual void movieComplete();

    Move& mover() const { return *mover_; }
    Cell nextCell() const { return next_; }
    // Where the role goes on when the move that comes next has ended.
    void queueCell(Cell cell) { road_.push_back(cell); }
    uint32_t maxAttack = 1;                               // attack clips that take turns
    uint32_t attackCount() const { return attackCount_; } // the latest one, from 1
    uint32_t dir() const;                                 // of the record

private:
    platform::Point takeCell();
    void onLoadFault();

    platform::Ref<Move> mover_;
    platform::Ref<BuffManager> buffManager_;
    platform::Ref<EffectManager> effectManager_;
    std::deque<Cell> road_;
    Cell next_;
    platform::Callback<> attackCallback_;
    std::string attackAction_; // name of the last clip
    uint32_t attackCount_ = 0;
    platform::TimerUtils combat_{150};
    bool lock_ = false;
};

} // namespace engine
