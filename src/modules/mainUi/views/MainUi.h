// The main screen, which lies over the world while the player is in the game. Touches between its pieces
// reach the world.
#pragma once

#include "modules/mainUi/views/BottomBar.h"
#include "modules/mainUi/views/ChallengeInfo.h"
#include "modules/mainUi/views/Joystick.h"
#include "modules/mainUi/views/MapFrame.h"
#include "modules/mainUi/views/OtherPlayerInfo.h"
#include "modules/mainUi/views/SelfPlayerInfo.h"
#include "modules/mainUi/views/SidePanels.h"
#include "modules/mainUi/views/SkillButtons.h"
#include "modules/mainUi/views/TeamMainList.h"

namespace modules::mainUi {

class MainUi final : public UiPage {
public:
    MainUi();
    void construct() override;

    Ref<SidePanels> panels;
    Ref<BottomBar> bottomBar;
    Ref<Joystick> joystick;
    Ref<SkillButtons> skillButtons;
    Ref<TeamMainList> teamList;
    Ref<MapFrame> mapFrame;
    Ref<SelfPlayerInfo> selfInfo;
    Ref<OtherPlayerInfo> otherInfo;

    void initHeroInfo();
    void show(bool flag) { setVisible(flag); }
    void enterScene(int32_t map, int32_t previousMap);
    // A role's level, experience, health or mana has changed.
    void updateRole(int32_t roleId);

    void updateLowFlow();

    // In a duel the fighters' bars replace the top of the screen.
    void challengeShow(bool flag, int32_t opponentId);
    // Names the opponent. With 0 he is looked for among the roles in view.
    void searchTarget(int32_t opponentId);

    // A picture flies from a point of the stage to the button of what it stands for.
    void addSkillToMain(Ref<platform::Bitmap> icon, double x, double y, int32_t skillId);
    void addItemToMainButton(Ref<platform::Bitmap> icon, double x, double y, int32_t index);

    void showJumpGuide();
    void hideJumpGuide();

private:
    void placePieces();
    void placeBadges();
    void setAutoPlay(bool on);
    void flyIn(Ref<platform::Bitmap> icon, Point from, const Rect& target);

    Ref<UiPage> topGroup_, jumpGuide_;
    Ref<Picture> autoPlayBadge_, lowFlowBadge_;
    Ref<ChallengeInfo> challengeInfo_;
};

} // namespace modules::mainUi
