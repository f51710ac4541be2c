// The requests of teams, friends, mail and mentorship. Pages count from 1.
#pragma once

#include <cstdint>
#include <string>

namespace modules::social {

enum class Mailbox : uint8_t { normal, vip };

namespace SocialNetAction {

// Teams.
void createTeam(); // refused with a hint in a dungeon
void leaveTeam();
void killoutTeam(int32_t memberId);
void changeLeader(int32_t memberId);
void requestTeamInfo(int32_t teamId = 0); // 0 is the hero's own team
void requestTeamAttInit(int32_t memberId = 0);
void requestTeamsMapPos(); // asks for the map of each member
// Invites a player, and says so in the team channel.
void addTeam(int32_t playerId, const std::string& playerName);
// The leader accepts or refuses an applicant.
void acceptTeam(int32_t applicantId);
void seasonTeam(int32_t applicantId);
// Accepting an invitation forgets all of them, refusing only that one. Both forget the inviter's team.
void acceptInvite(int32_t inviterId);
void denyInvite(int32_t inviterId);

// Friends. `group` is one of stores::FriendTypes.
void addFriend(int32_t playerId, int32_t group);
void deleteFriend(int32_t playerId, const std::string& name);
void findPlayer(const std::string& name);
void getFriendData();

// Mail.
void getMailsList(int32_t page, int32_t pageSize, Mailbox box = Mailbox::normal);
void sendNewMail(const std::string& targetName, const std::string& subject, const std::string& body,
                 Mailbox box = Mailbox::normal);
void requestMailDetail(int32_t mailId, Mailbox box = Mailbox::normal);
void requestGetAttachment(int32_t mailId, Mailbox box = Mailbox::normal);
void deleteMail(int32_t mailId, Mailbox box = Mailbox::normal);
void deleteMailAll(Mailbox box = Mailbox::normal);

// Mentorship.
void requestMentorShip(int32_t page, int32_t count);
void requestShipInvite(int32_t page, int32_t count);
void requestTeacherList(int32_t page, int32_t count);
void requestStudentList(int32_t page, int32_t count);
// Runs a mentorship script. The argument is a player's id, or the kind of a register.
void mentorOperate(int32_t operation, int32_t argument = 0);

} // namespace SocialNetAction

} // namespace modules::social
