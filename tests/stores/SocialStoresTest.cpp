// The rules in the stores of team, contacts, mentorship, mail and guild.
#include "stores/FriendCustomRoles.h"
#include "stores/MailPools.h"
#include "stores/MentorPools.h"
#include "stores/StoreFixture.h"
#include "stores/TeamCustomRoles.h"
#include "stores/UnityCustonRoles.h"

#include <climits>

namespace stores {
namespace {

using config::ItemVo;
using Amounts = std::vector<std::pair<int32_t, int32_t>>; // item types and amounts

// Reduces the records to values that can be compared, and keeps their order, which the tests rely
// on.
Amounts amountsOf(const std::vector<Ref<ItemVo>>& items) {
    Amounts amounts;
    for (const auto& item : items) amounts.emplace_back(item->type, item->amount);
    return amounts;
}

Ref<ItemVo> stack(int32_t type, int32_t amount) {
    return record<ItemVo>([&](ItemVo& item) { item.type = type, item.amount = amount; });
}

using SocialTest = StoreFixture;

TEST_F(SocialTest, TheTeamBadgeCountsInvitationsOrALeadersApplicants) {
    using Team = TeamCustomRoles;
    // In the third row player 5 leads a team that the hero is not in, so he still counts as having
    // no team and sees his invitation. In the fourth he is a plain member, and neither invitations
    // nor applicants concern him.
    const struct {
        List members, inviters;
        int32_t leader, status, badge;
    } cases[] = {
        {{}, {}, 0, Team::STATUS_NO_TEAM, 0},
        {{}, {5, 6, 5}, 0, Team::STATUS_NO_IN_TEAM, 2},
        {{5}, {5}, 5, Team::STATUS_NO_IN_TEAM, 1},
        {{5, HERO}, {6}, 5, Team::STATUS_NO_LEADER, 0},
        {{5, HERO}, {6}, HERO, Team::STATUS_TEAM_LEADER, 3},
    };
    Team& team = CustomPools::teamCustomRoles();
    for (const auto& c : cases) {
        // Invitations and members are kept in different places, so both must be emptied before the
        // next case.
        TeamLogic::removeTeam();
        team.clear();
        for (const int32_t id : c.members)
            team.add(record<TeamVo>([&](TeamVo& vo) { vo.id = id, vo.isLeader = id == c.leader; }));
        // A second invitation from the same player is not counted: 5, 6, 5 makes 2.
        for (const int32_t id : c.inviters) TeamLogic::addTeam(id, "Ann");
        // Four applications from three players give the leader a badge of 3.
        for (const int32_t id : {7, 8, 9, 7}) team.addAppTeam(withId<TeamVo>(id));
        EXPECT_EQ(team.getTeamStatus(), c.status);
        EXPECT_EQ(badge(MsgInfoItems::INFO_SOCIAL_TEAM), c.badge);
        // This relies on the order of the status numbers, where both states inside a team come
        // after both states outside one. Player 5 is listed in the third case too, but the answer
        // is no because the hero is not with him.
        EXPECT_EQ(team.isInTeamPk(5), c.status >= Team::STATUS_NO_LEADER);
        EXPECT_FALSE(team.isInTeam(7));
    }
}

Ref<FriendVo> contact(int32_t id, int32_t group, int32_t online = 0, int32_t level = 1,
                      int32_t friendship = 0) {
    return record<FriendVo>([&](FriendVo& vo) {
        vo.id = id, vo.groupID = group, vo.isOnline = online, vo.level = level, vo.friendShip = friendship;
    });
}

TEST_F(SocialTest, FriendsAreSortedWhenOneIsAdded) {
    auto& contacts = CustomPools::friendCustomRoles();
    // The list is taken once, and the later changes of order must show through it.
    const Ids friends = contacts.allList(FriendTypes::FRIEND);
    contacts.addRole(contact(1, FriendTypes::FRIEND, 1, 30));
    contacts.addRole(contact(2, FriendTypes::FRIEND, 0, 50));
    contacts.addRole(contact(3, FriendTypes::FRIEND, 1, 40));
    // Player 2 comes online with the highest level but stays last, since an update does not sort
    // the list.
    contacts.update(2, "isOnline", 1);
    EXPECT_THAT(*friends, ElementsAre(3, 1, 2));
    // Adding a known friend replaces him and sorts anew. All are online now, so level decides, 50
    // before 40, and friendship 9 puts player 1 ahead of player 3 at the same level.
    contacts.addRole(contact(1, FriendTypes::FRIEND, 1, 40, 9));
    EXPECT_THAT(*friends, ElementsAre(2, 1, 3));
    // Nearby players are listed by arrival, the newest first. The second 5 moves to the front: 6,
    // 5, 4 becomes 5, 6, 4.
    for (const int32_t id : {4, 5, 6, 5}) contacts.addRole(contact(id, FriendTypes::NEAR));
    EXPECT_THAT(*contacts.allList(FriendTypes::NEAR), ElementsAre(5, 6, 4));
    // addRole has no list for these group numbers, so the contact must not turn up in a search
    // through all groups.
    for (const int32_t group : {-1, 0, 3, 5}) contacts.addRole(contact(7, group));
    EXPECT_FALSE(contacts.getFriendInAllById(7));
}

TEST_F(SocialTest, ARemovedFriendFallsBackToAnotherGroupThatListsHim) {
    using T = FriendTypes;
    // Stands for no record left.
    constexpr int32_t gone = 0;
    const std::pair<List, int32_t> cases[] = {
        {{}, gone}, {{T::TEMP}, T::TEMP}, {{T::TEMP, T::NEAR}, T::NEAR}, {{T::ENEMY}, T::ENEMY}};
    for (const auto& [others, expected] : cases) {
        // A store of its own for every case, so no contact is carried over from the one before.
        FriendCustomRoles contacts;
        for (const int32_t group : others)
            group == T::TEMP ? contacts.addTmp(contact(1, group)) : contacts.addRole(contact(1, group));
        contacts.addRole(contact(1, T::FRIEND));
        // The record passed in is a new one with the same id and group, so the removal must go by
        // these and not by the pointer.
        contacts.removeRole(*contact(1, T::FRIEND));
        const FriendVo* const left = contacts.getFriendInAllById(1);
        EXPECT_EQ(left ? left->groupID : gone, expected);
        // This lookup finds an enemy but neither temporary nor nearby players, unlike the search
        // through all groups above.
        EXPECT_EQ(bool(contacts.getFriendById(1)), expected == T::ENEMY);
    }
}

TEST_F(SocialTest, ABondIsFiledUnderTheOtherPlayer) {
    MentorPools& mentor = CustomPools::mentorPools();
    // The hero is the student in the first bond and the teacher in the second, so they are filed
    // under 5 and 6. The third repeats the first and adds no row.
    for (const auto& bond : {std::pair(5, HERO), {HERO, 6}, {5, HERO}})
        mentor.addShip(
            record<net::MentorShipVo>([&](auto& vo) { std::tie(vo.teacherId, vo.studentId) = bond; }));
    EXPECT_THAT(*mentor.ships.ids(), ElementsAre(5, 6));
}

TEST_F(SocialTest, AMailsMoneyAndExperienceLeadItsAttachments) {
    MailPools& mails = MailPools::getInstance();
    const auto mail = [](std::vector<Ref<ItemVo>> items) {
        return record<MailVo>([&](MailVo& vo) {
            vo.mailID = 1, vo.exp = 100, vo.moneyAmount = 500, vo.monetaryType = 5, vo.monetaryValue = 10;
            vo.items = items, vo.itemCount = int32_t(items.size());
        });
    };
    mails.addSimpleMail(mail({}), MailPools::VIP);
    // No item is attached, but the ingots, the coins and the experience count as one each. The
    // items themselves stay empty until the full mail arrives.
    EXPECT_EQ(mails.getMailById(1)->itemCount, 3);
    EXPECT_THAT(mails.getMailById(1)->items, IsEmpty());

    mails.addMail(mail({stack(7, 1)}), MailPools::VIP);
    // A summary that comes after the full mail must not wipe its items, and dropping the summaries
    // must not remove it either.
    mails.addSimpleMail(mail({}), MailPools::VIP);
    mails.removeSimpleMail(MailPools::VIP);
    EXPECT_EQ(amountsOf(mails.getMailById(1)->items),
              (Amounts{{350006, 10}, {350004, 500}, {350010, 100}, {7, 1}}));
    // One attachment plus ingots and experience makes 3; a second entry for the coins would make
    // it 4.
    mails.addMail(mail({stack(350004, 2)}), MailPools::VIP);
    EXPECT_EQ(mails.getMailById(1)->itemCount, 3) << "it has its coins already";

    mails.vipNum = 4;
    // Drops the mails but keeps the count of VIP mails, which the reset at logout sets to 0.
    mails.clear();
    EXPECT_FALSE(mails.getMailById(1));
    EXPECT_EQ(mails.vipNum, 4);
}

TEST_F(SocialTest, InvitationsOutlastTheGuildThatTheHeroLeaves) {
    UnityCustonRoles& guild = CustomPools::unityCustomRoles();
    // Guild 4 invites twice and both invitations are kept, which matters for the removal below.
    for (const uint32_t id : {4, 5, 4})
        guild.addInvite(record<UnityInviteVo>([&](auto& invite) { invite.unityId = id; }));
    // Holder 0 is a land that nobody owns.
    for (const int32_t holder : {0, 7, 8})
        guild.lands.push_back(record<net::UnityLandVo>([&](auto& land) { land.unityId = holder; }));
    guild.myUnityJoinList = {8};
    hero()->unityId = 7;
    guild.followHero();
    // The hero's own guild 7 counts as joined, and so does 8, to which he has applied.
    EXPECT_TRUE(guild.isMyUnityJoin(7) && guild.isMyUnityJoin(8));
    EXPECT_EQ(guild.getMyLandNum(), 1u);

    // Without a guild his id equals the holder of the free land, yet that land must not count as
    // his, nor guild 0 as joined. His applications are dropped too.
    hero()->unityId = 0;
    EXPECT_TRUE(guild.followHero());
    EXPECT_FALSE(guild.isMyUnityJoin(0) || guild.isMyUnityJoin(7) || guild.isMyUnityJoin(8));
    EXPECT_EQ(guild.getMyLandNum(), 0u);
    // Removes one of the two invitations from 4. Guild 6 sent none, and removeJoinData deals with
    // applications, so the invitation from 5 stays.
    guild.removeInviteData(4);
    guild.removeInviteData(6);
    guild.removeJoinData(5);
    EXPECT_THAT(*guild.inviteJoinUnityData, ElementsAre(5, 4));
    // The ids and the records are kept side by side and must stay in step.
    EXPECT_THAT(keysOf(guild.inviteJoinUnity, &UnityInviteVo::unityId), ElementsAre(5, 4));
}

struct DepotTest : testing::Test {
    UnityDepot depot;

    DepotTest() {
        // The size of a page must be known before the first page arrives, because it decides where
        // the rows go.
        depot.depotMemberRow = 3;
        depot.addDepotItem(stack(1, 9));
        depot.addDepotItem(stack(2, 10));
        page(1, {11, 12, 13});
        // Three members are ticked, so whatever is planned for one member leaves the stock three
        // times.
        for (const int32_t id : {11, 12, 13}) tick(id, true);
    }
    void page(int32_t number, const List& ids) {
        std::vector<Ref<UnityDepot::Member>> members;
        for (const int32_t id : ids) members.push_back(withId<UnityDepot::Member>(id));
        depot.addDepotPageMember(number, members);
    }
    // Setting the mark on the record tells the depot nothing, so the stock has to be counted again
    // by hand.
    void tick(int32_t id, bool ticked) {
        depot.depotMembers.get(id)->isSelect = ticked;
        depot.updateStockNum();
    }
    Amounts left() const { return amountsOf(depot.depotItems().records()); }
};

TEST_F(DepotTest, TheStockFollowsThePlan) {
    // Two entries of one type are merged into 3 for each member. Three members take 9 of the 10
    // pieces of type 2 and all 9 of type 1, which then leaves the list.
    depot.addSelectItem(stack(2, 2));
    depot.addSelectItem(stack(2, 1));
    depot.addSelectItem(stack(1, 3));
    EXPECT_EQ(amountsOf(depot.depotSelectItems().records()), (Amounts{{2, 3}, {1, 3}}));
    EXPECT_EQ(left(), (Amounts{{2, 1}}));
    // With two members the plan takes 6 of each type: 10 - 6 = 4 and 9 - 6 = 3. Type 1 returns at
    // the end of the list and not in its old place.
    tick(12, false);
    EXPECT_EQ(left(), (Amounts{{2, 4}, {1, 3}})) << "the used-up type comes back";
    tick(12, true);
    EXPECT_EQ(left(), (Amounts{{2, 1}})) << "and goes again";
    tick(12, false);
    depot.removeSelectItem(2);
    EXPECT_EQ(left(), (Amounts{{2, 10}, {1, 3}}));
    // Twice INT_MAX does not fit into 32 bits. A wrapped product would leave stock over, but the
    // type must count as used up.
    depot.addSelectItem(stack(2, INT_MAX));
    EXPECT_EQ(left(), (Amounts{{1, 3}}));
    // Drops the plan and restores the full amounts in the order in which they were added.
    depot.resetDepot();
    EXPECT_EQ(left(), (Amounts{{1, 9}, {2, 10}}));
    EXPECT_EQ(depot.getDepotSelectNum(), 0);
}

TEST_F(DepotTest, AMemberKeepsHisTickWhenHeMovesToAnotherPage) {
    // Member 13 falls off the list here and comes back as a new record with page 2. His tick has
    // to be remembered in between, while 10 and 14 arrive without one.
    page(1, {10, 11, 12});
    page(2, {13, 14});
    // Five members fill pages 1 and 2, so page 3 would start at index 6, beyond the end, and is
    // ignored like 0 and INT_MIN.
    for (const int32_t outside : {0, 3, INT_MIN}) page(outside, {20, 21, 22, 23});
    // Page -1 asks for all members at once.
    EXPECT_THAT(*depot.getDepotMemberIds(-1), ElementsAre(10, 11, 12, 13, 14));
    EXPECT_THAT(depot.getDepotSelectIds(), ElementsAre(11, 12, 13));
}

} // namespace
} // namespace stores
