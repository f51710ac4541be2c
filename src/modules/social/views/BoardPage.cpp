// The board of masters who take disciples, and that of disciples who look for a master.

#include "modules/chat/MenuLogic.h"
#include "modules/social/views/MentorView.h"
#include "platform/utils/TimerUtils.h"

namespace modules::social {

namespace {

using Menu = chat::MenuLogic::MentorList;

// Everything in which the two boards differ, so that one page class and one row class serve both.
// The pointers to members select the list and the registration counter within the store.
struct Board {
    MentorList list;
    Menu menu;
    int32_t registerKind;
    const char *valueTitle, *registerLabel, *rules;
    stores::PagedList<net::MentorListVo> stores::MentorPools::*entries;
    int32_t stores::MentorPools::*registered;
};

constexpr Board masters{MentorList::teachers,
                        Menu::teachers,
                        Operation::REGISTERMASTER,
                        "师德点数",
                        "登记收徒",
                        "1.师傅≥70级且只能收比自身低20级（含20级）的玩家。<br>2.最多只能同时收2名徒弟。",
                        &stores::MentorPools::teachers,
                        &stores::MentorPools::hasRegisterMaster};
constexpr Board disciples{
    MentorList::students,
    Menu::disciples,
    Operation::REGISTERDISCIPLE,
    "战斗力",
    "登记拜师",
    "1.徒弟需≥20级，并且＜70级<br>2.只能同时拜1位师傅<br>3.玩家叛师，需1天后才能重新拜师",
    &stores::MentorPools::students,
    &stores::MentorPools::hasRegisterDisciple};

class BoardItem final : public MentorRow {
public:
    // The row keeps a reference, so the board must outlive it. Both boards are constants of this
    // file, which ensures that.
    BoardItem(Columns columns, const Board* board) : MentorRow(std::move(columns)), board_(*board) {}

    void clicked() override {
        // A row without a player ignores the click.
        if (const net::MentorListVo* const player = entry())
            chat::MenuLogic::showMentorMiniMenu({player->id, player->name}, &label(1), "操作", board_.menu);
    }

private:
    // Looks the player up by the row's index on each call instead of keeping a pointer, so a click
    // uses the entry the store holds at that moment.
    const net::MentorListVo* entry() const { return (mentorship().*board_.entries).get(int32_t(data())); }

    void show(uint32_t) override {
        const net::MentorListVo* const player = entry();
        // Clears the texts, or the row would go on showing an earlier player.
        if (!player) return setTexts({});
        const bool online = player->isOnline == 1;
        // The texts follow the order of the columns in construct. The factor 1000.0 makes the
        // product a double: 1700000000 becomes 1700000000000, too large for 32 bits.
        setTexts({player->name, levelText(player->level), player->unityName, std::to_string(player->data),
                  online ? "在线" : platform::TimerUtils::getDateTime(player->leaveTime * 1000.0)});
        // Set in both cases, so that a row that showed somebody online does not stay green.
        label(actionColumn).setTextColor(online ? colours::green : colours::grey);
    }

    const Board& board_;
};

class BoardPage final : public LivePage {
public:
    BoardPage(const Area& area, const Board* board) : LivePage(area), board_(*board) {}

    void construct() override {
        LivePage::construct();
        Area rest = area();
        // Room for four lines of the small font; the longer of the two rules has three.
        Area foot = addFoot(*this, rest, 4 * fontSize(13));
        register_ = add<YellowButton>(board_.registerLabel, fontSize());
        // Cuts the button's part off first, so that foot.width below is what remains for the
        // rules.
        place(register_).centre(foot.cutRight(register_->width(), gap()));
        place(add<Paragraph>(foot.width, board_.rules, paleYellow, fontSize(13))).centre(foot);

        // The shares add up to 1.
        const Column columns[] = {{"名字", 0.23},
                                  {"等级", 0.11},
                                  {"所在帮派", 0.22},
                                  {board_.valueTitle, 0.19},
                                  {"当前状态", 0.25}};
        // Captures the address of the constant board, not the page, so the function does not
        // depend on the page's life.
        add<MentorTable>(rest, board_.list, std::span(columns), [board = &board_](const Columns& shares) {
            return cells<BoardItem>(shares, board);
        });

        register_->subject = [this] { return uint32_t(isRegistered()); };
        // The state is read at the time of the click, and the same button registers or cancels.
        // Both operations send the kind of register.
        register_->onClick(this, [this] {
            SocialNetAction::mentorOperate(
                isRegistered() ? Operation::CANCELREGISTER : Operation::REGISTERRANK, board_.registerKind);
        });
        follow(MentorShipManager::updateInfo);
    }

private:
    bool isRegistered() const { return mentorship().*board_.registered > 0; }
    // The label changes only here, not with the click itself, which merely sends the request.
    void refresh() override { register_->setLabel(isRegistered() ? "取消登记" : board_.registerLabel); }

    const Board& board_;
    Ref<UiButton> register_;
};

} // namespace

Ref<UiPage> makeBoardPage(const Area& area, MentorList board) {
    return make<BoardPage>(area, board == MentorList::teachers ? &masters : &disciples);
}

} // namespace modules::social
