// The league's two lists of matches: all of them, with the bets, and those of the hero's guild.
#pragma once

#include "modules/guild/views/UnityView.h"
#include "widgets/Sections.h"

namespace modules::guild {

// A row whose columns hold markup.
class LeagueRow : public ListCell {
public:
    LeagueRow(Columns columns, double height)
        : ListCell(columns.width(), height, "SubBg8"), columns_(std::move(columns)) {}
    void construct() override;

protected:
    // Columns without a text are emptied.
    void setCells(const std::vector<std::string>& markup);
    Area cell(size_t column) const { return columns_.cell(column, getHeight()); }

private:
    Columns columns_;
    std::vector<Ref<MarkupLabel>> labels_;
};

class UnityRecordAlertRender final : public Live<ModalWindow> {
public:
    static constexpr std::string_view NAME = "UnityRecordAlertRender";

    UnityRecordAlertRender();
    void construct() override;

private:
    void refresh() override;

    Ref<ScrollList> list_;
    Ref<MarkupLabel> guessed_;
};

class UnityScheduleAlertRender final : public Live<ModalWindow> {
public:
    static constexpr std::string_view NAME = "UnityScheduleAlertRender";

    UnityScheduleAlertRender();
    void construct() override;

private:
    void refresh() override;

    Ref<ScrollList> list_;
};

} // namespace modules::guild
