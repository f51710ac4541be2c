// The friends tab with its lists of friends and enemies, and the search for a player by name.

#include "config/events/ChatEventList.h"
#include "config/events/FriendEventList.h"
#include "modules/map/CurrentMapLogic.h"
#include "modules/social/FriendData.h"
#include "modules/social/views/Pages.h"
#include "stores/FriendCustomRoles.h"
#include "widgets/LinkManagers.h"

namespace modules::social {

using config::FriendEventList;
using stores::FriendCustomRoles;
using stores::FriendTypes;

namespace {

// Looked up at each call, so the page holds no reference to the store across taps and timers.
FriendCustomRoles& contacts() {
    return CustomPools::friendCustomRoles();
}

// A contact with his whereabouts, a button for his details and a second one of the subclass.
class ContactRow : public FaceRow {
protected:
    using FaceRow::FaceRow;

    // Places the two buttons and wires the first one. The handler reads data() at the tap, not
    // now, so a row that has since been given another id opens the player it shows. The second
    // button comes back without an action, and the subclass has to attach one.
    Ref<UiButton> addButtons(const SkinButton::Skins& secondSkins, std::string secondName) {
        const auto details = add<SkinButton>(SkinButton::Skins{"FriendFindBtnNormal", "FriendFindBtnDown"});
        const auto second = add<SkinButton>(secondSkins);
        details->setName("lookAt");
        second->setName(std::move(secondName));
        placeButtons({details, second});
        details->onClick(this, [this] { net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, int32_t(data())); });
        return second;
    }

    // A null player leaves the row as it stands. The note needs both a player online and a map:
    // isOnline 1 with mapId 0 still reads 离线, and the map's name is looked up only when neither is
    // 0.
    void showPlayerData(const config::FriendVo* player) {
        if (!player) return;
        showContact(*player);
        const bool isAway = player->isOnline == 0 || player->mapId == 0;
        note_->setText("[" + (isAway ? "离线" : map::CurrentMapLogic::getName(player->mapId)) + "]");
    }
};

class FriendItem final : public ContactRow {
public:
    explicit FriendItem(double width) : ContactRow(width) {}

    void construct() override {
        ContactRow::construct();
        addButtons({"FriendTalkBtnNormal", "FriendTalkBtnDown"}, "talkTo")->onClick(this, [this] {
            // The row keeps an id, not the record, so the contact is fetched again at the tap for
            // his present name. If the store no longer has him, no chat opens.
            if (const auto* const contact = contacts().getFriendInAllById(int32_t(data())))
                net::raise(config::ChatEventList::OPEN_PRIVATE_CHAT, contact->name);
        });
    }

private:
    void show(uint32_t id) override { showPlayerData(contacts().getFriendById(int32_t(id))); }
};

class FriendFindItem final : public ContactRow {
public:
    explicit FriendFindItem(double width) : ContactRow(width) {}

    void construct() override {
        ContactRow::construct();
        setTouchChildren(true); // no list hands it the taps
        // Raises the wish to add the player; the row itself changes nothing in the store.
        addButtons({"FriendAddBtnNormal", "FriendAddBtnDown"}, "addFriend")->onClick(this, [this] {
            net::raise(FriendEventList::FRIEND_ADD_ROLE, int32_t(data()), int32_t(FriendTypes::FRIEND));
        });
    }

private:
    // The id is ignored here, because the player found need not be a contact: his record is the
    // one in FriendData. The buttons still depend on the id, which they read through data(), so
    // setData has to be given the id of that same record.
    void show(uint32_t) override { showPlayerData(FriendData::getInstance().resFindPlayer.get()); }
};

// What sets one contact list apart from another: the group asked of the store, the maximum shown
// beside the count, and the noun used in the texts. The page displays the limit but does not
// enforce it.
struct ContactGroup {
    int32_t id, limit;
    const char* noun;
};

// Serves friends and enemies alike; group_ decides which contacts are read and which news counts.
class ContactListPage final : public LivePage {
public:
    ContactListPage(const Area& area, const ContactGroup& group) : LivePage(area), group_(group) {}

    void construct() override {
        LivePage::construct();
        const auto find = add<YellowButton>("查找玩家", fontSize());
        const auto remove = add<RedButton>("删除玩家", fontSize());
        count_ = add<UiLabel>("", colours::title, fontSize());
        Area rest = area();
        // The foot is cut off before the recess is made, since cutBottom shrinks rest and the list
        // then fills what remains.
        const Area foot = rest.cutBottom(find->height(), gap());
        placeRow({find, remove}, 2 * gap()).left(foot).centreY(foot);
        place(count_).right(foot, gap()).centreY(foot);

        const Area inside = addRecess(*this, rest);
        list_ = add<PagedGrid>(inside, cells<FriendItem>(inside.width), spacedList());
        list_->setName("contacts");
        list_->setSelectable(true);
        // The prompt lies over the same area as the list; refresh() shows it just when there are
        // no contacts.
        nobody_ = addPrompt(*this, inside, std::string("你还没有") + group_.noun);

        find->onClick(this, [] { net::raise(FriendEventList::FRIEND_OPEN_FINDPLAYER); });
        remove->onClick(this, &ContactListPage::askToDelete);
        SocialLinkManage::updateFriendList.on(this, &ContactListPage::updateSoon);
        follow(RenameLinkMange::updateRename);
    }

private:
    // The whole list comes as one answer for each contact; such a burst is drawn once.
    void updateSoon(int32_t group) {
        constexpr int64_t pause = 100;
        const bool ofEnemies = group == FriendTypes::ENEMY;
        // Group 0 concerns both lists. Otherwise news of enemies goes to the enemies' page and
        // news of any other group to the friends' page. For example, ENEMY arriving at the
        // friends' page compares true with false, which differ, so it returns.
        if (group != 0 && ofEnemies != (group_.id == FriendTypes::ENEMY)) return;
        // Each new answer cancels the waiting redraw and starts the pause again. Answers at 0, 40
        // and 80 thus lead to one redraw, at 180.
        platform::clock().cancel(redraw_);
        redraw_ = platform::clock().after(pause, this, [this] { refresh(); });
    }

    // The rows, the prompt and the count are taken from one reading of the store, so they cannot
    // disagree.
    void refresh() override {
        const Ids ids = contacts().allList(group_.id);
        list_->setData(ids);
        nobody_->setVisible(ids->empty());
        count_->setText(group_.noun + ("：" + outOf(ids.size(), group_.limit)));
    }

    void askToDelete() {
        // The id is copied before the question is put, so the answer applies to the contact
        // selected then, even if the selection moves meanwhile. 0 stands for no selection.
        const auto id = int32_t(list_->selectedData);
        if (id == 0) return inform("请点击选中联系人");
        ask(this, "确定要删除该联系人？", [id] {
            // He may have left the list while the question was open, so he is looked up again. The
            // row stays until a later refresh() reads the store without him.
            if (const auto* const contact = contacts().getFriendById(id))
                SocialNetAction::deleteFriend(id, contact->name);
        });
    }

    ContactGroup group_;
    Ref<PagedGrid> list_;
    Ref<UiPage> nobody_;
    Ref<UiLabel> count_;
    platform::Clock::Timer redraw_ = 0;
};

// A search runs in two halves: search() sends the name, and resPlayer() later takes the result
// from FriendData when findPlayerRes fires. Closing merely hides the page, so the typed name and
// the last result are still there when it is shown again.
class FriendQueryPlayerPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        place(add<Background>("BorderBg")).fill(area());
        Area rest = area().inset(2 * gap());
        addHeading(*this, rest, "查找玩家");
        const auto close = add<CloseButton>();
        close->setName("closeSearch");
        place(close).right(area(), gap()).top(area(), gap());

        const auto search = add<YellowButton>("搜索", fontSize());
        rest.cutTop(2 * gap());
        // The line is as tall as the button. The button takes its right end, and cutRight then
        // leaves the remainder for the input's recess, so the button must be placed before that
        // cut.
        Area line = rest.cutTop(search->height(), gap());
        place(search).right(line).top(line);
        line.cutRight(search->width(), gap());
        const Area box = addRecess(*this, line);
        name_ = add<UiInput>(box.width, colours::white, fontSize());
        name_->setName("searchName");
        place(name_).centre(box);
        result_ = add<FriendFindItem>(rest.width);
        result_->setName("searchResult");
        // Hidden until an answer brings a player to show.
        result_->setVisible(false);
        place(result_).centre(rest);

        close->onClick(this, [this] { setVisible(false); });
        search->onClick(this, &FriendQueryPlayerPage::search);
        SocialLinkManage::findPlayerRes.on(this, &FriendQueryPlayerPage::resPlayer);
    }

private:
    void search() {
        if (name_->text().empty()) return inform("请输入玩家名字");
        SocialNetAction::findPlayer(name_->text());
    }

    // An answer without a player hides the row, which would otherwise go on showing the previous
    // find. The id is passed on only after the null test.
    void resPlayer() {
        const auto& found = FriendData::getInstance().resFindPlayer;
        result_->setVisible(found != nullptr);
        if (found) result_->setData(uint32_t(found->id));
    }

    Ref<UiInput> name_;
    Ref<FriendFindItem> result_;
};

} // namespace

Ref<UiPage> makeFriendPage(const Area& area) {
    constexpr ContactGroup friends{FriendTypes::FRIEND, FriendCustomRoles::MAXFRIENDNUM, "好友"};
    constexpr ContactGroup enemies{FriendTypes::ENEMY, FriendCustomRoles::MAXENEMYNUM, "仇人"};
    const auto page = make<UiPage>(area);
    // The tabs carry pictures, so their captions are empty. The two lists share a page class and
    // differ by their group; the spouse tab is made by makeSpousePage, which chooses its page
    // itself.
    addSideTabs(
        *page,
        {pictureTab(tab<ContactListPage>("", friends), "friendsTab", "FriendBtnNormal1", "FriendBtnDown1"),
         pictureTab(tab<ContactListPage>("", enemies), "enemiesTab", "FriendBtnNormal4", "FriendBtnDown4"),
         pictureTab({"", makeSpousePage}, "spouseTab", "FriendBtnNormal2", "FriendBtnDown2")});
    return page;
}

Ref<UiPage> makeFindPlayerPage(const Area& area) {
    return make<FriendQueryPlayerPage>(area);
}

} // namespace modules::social
