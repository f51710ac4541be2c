// The parts that the mentorship pages share, and those pages.
#pragma once

#include "modules/social/MentorCommands.h"
#include "modules/social/MentorLogic.h"
#include "modules/social/views/SocialView.h"
#include "stores/MentorPools.h"

namespace modules::social {

using Operation = MentorOperateActionType;

inline constexpr Column bondColumns[] = {
    {"名字", 0.22}, {"等级", 0.1}, {"关系", 0.22}, {"战斗力", 0.17}, {"操作", 0.29}};

inline stores::MentorPools& mentorship() {
    return CustomPools::mentorPools();
}

class MentorRow : public ColumnRow {
public:
    explicit MentorRow(Columns columns);
    void construct() override;

protected:
    static std::string levelText(int32_t level) { return std::to_string(level) + "级"; }
    // Asks, and then runs the operation on the row's player.
    void confirm(const std::string& markup, int32_t operation);
    // For the rows of bonds and requests: their texts, and the menu of the other player.
    void showBond(const net::MentorShipVo* bond, const std::string& relation);
    void showBondMenu(const net::MentorShipVo* bond);

    static constexpr size_t actionColumn = 4;
};

// A header above one of the server's lists. The list's store is filled only while the table lives.
class MentorTable final : public UiPage {
public:
    using Rows = std::function<Kind<UiItem>(const Columns&)>;
    MentorTable(const Area& area, MentorList list, std::span<const Column> columns, Rows rows)
        : UiPage(area), which_(list), columns_(columns, area.width), rows_(std::move(rows)) {}
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void requestFirst();
    void request(int32_t page, int32_t rows) const;

    MentorList which_;
    Columns columns_;
    Rows rows_;
    Ref<SocialPages> list_;
};

Ref<UiPage> makeMasterPage(const Area& area);
Ref<UiPage> makeBoardPage(const Area& area, MentorList board);
Ref<UiPage> makeAwardPage(const Area& area);

// "师德点数：12/500".
std::string moralityText();

} // namespace modules::social
