/*
 * Builds a table with a row for each configured right and a column for each of the four highest
 * jobs. The list carries positions in the configuration; a row takes the right from there and uses
 * its name as the field to read from each job's record. Nothing here asks the server or changes
 * later.
 */
#include "modules/guild/views/UnityJurisdiction.h"

#include "config/StaticRecords.h"

namespace modules::guild {

namespace {

// The columns after the first are those of the highest jobs.
constexpr Column rightColumns[] = {
    {"帮派权限", 0.4}, {"帮主", 0.15}, {"副帮主", 0.15}, {"长老", 0.15}, {"精英", 0.15}};

enum ValueType : int32_t { NUMBER = 0, FLAG = 2 }; // any other is a percentage

class UnityJurisdictionListItem : public ColumnRow {
public:
    explicit UnityJurisdictionListItem(const Columns& columns)
        : ColumnRow(columns, ListHeader::usualHeight() - gap() / 2, "SubBg9", {}) {}

    void construct() override {
        ColumnRow::construct();
        // Starts at 1 because the first column holds the right's description. So marks_[0] lies in
        // column 1 and belongs to JOB[0].
        for (size_t column = 1; column < std::size(rightColumns); ++column) marks_.push_back(add<Picture>());
    }

private:
    void show(uint32_t index) override {
        const config::VipDesVo& right = *stores::UnityCustonRoles::unityJurisdictionConfigData().at(index);
        setTexts({right.des});
        for (size_t job = 0; job < marks_.size(); ++job) {
            const config::RankPowerVo* const rights = UnityLogic::getUnityJurisdiction(UnityData::JOB[job]);
            // A job without a record, or without this field, gets neither picture nor number,
            // which keeps it apart from a value of 0.
            const bool known = rights && rights->hasField(right.name);
            const int32_t value = known ? toInt(rights->field(right.name).number()) : 0;
            // A value of 5 shows as the "Valid" picture for a FLAG, "5" for a NUMBER and "5%" for
            // other types. Null takes the picture away where there is none to show.
            marks_[job]->setBitmap(known && right.type == FLAG ? skin(value > 0 ? "Valid" : "Invalid")
                                                               : nullptr);
            // Done after the bitmap is set, since its size decides where the centre falls.
            place(marks_[job]).centre(cell(job + 1));
            if (known && right.type != FLAG)
                label(job + 1).setText(std::to_string(value) + (right.type == NUMBER ? "" : "%"));
        }
    }

    std::vector<Ref<Picture>> marks_;
};

} // namespace

void UnityJurisdiction::construct() {
    constexpr uint32_t rowGap = 2;
    Overlay::construct();
    Area rest = body();
    const Columns columns(rightColumns, rest.width);
    add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), rowGap), columns);
    const auto list = add<ScrollList>(rest, cells<UnityJurisdictionListItem>(columns), rowGap);
    list->setName("rights");
    list->itemSelected = false;
    list->isSelectFirst = false;

    Ids rows;
    for (size_t i = 0; i < stores::UnityCustonRoles::unityJurisdictionConfigData().size(); ++i)
        rows->push_back(int32_t(i));
    list->setData(rows);
}

} // namespace modules::guild
