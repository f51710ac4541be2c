/*
 * Works out jewelry bonuses from the static rows and the pieces worn by the hero or the inspected
 * player. The id carries both the group and the number within it, and threshold() and
 * missingPieces() take it apart. The picture names and the condition text are built on these two,
 * so nothing is stored here.
 */
#include "modules/bag/JewelryLogic.h"

#include "config/StaticRecords.h"
#include "stores/DetailsCommon.h"
#include "stores/ItemHelpers.h"

namespace modules::bag::JewelryLogic {

using config::ItemVo;

namespace {

int32_t groupOf(int32_t bonusId) {
    // Integer division drops the last digit: 1703 becomes 1700.
    return bonusId / 10 * 10;
}

const config::JewelryAddAttVo* groupRow(int32_t bonusId) {
    return stores::CustomPools::staticData().jewelryAddAttCfg.find(groupOf(bonusId));
}

const ItemVo* pieceAt(int32_t position, Wearer wearer) {
    if (wearer == Wearer::hero) return stores::CustomPools::roleCustomsItmes().getItemVoByPos(position);
    // The other player's pieces are matched by the position that follows from their type. Without
    // his details, every position counts as empty.
    if (const auto& player = stores::detailsCommon().player)
        for (const auto& piece : player->equips)
            if (stores::ItemSortUtil::getEquipPos(piece->type) == position) return piece.get();
    return nullptr;
}

// The details of another player tell the successful steps as the piece's level.
int32_t strengthOf(const ItemVo& piece, Wearer wearer) {
    return wearer == Wearer::hero ? piece.getJewelryStrengthSusLevvel() : int32_t(piece.level);
}

std::string colourName(int32_t colour) {
    constexpr std::array names = {"白色", "绿色", "蓝色", "紫色", "橙色", "红色"};
    // Colours count from 1, so 1 gives the first name and 6 the last. Any other number gives an
    // empty text.
    return colour >= 1 && colour <= std::ssize(names) ? names[colour - 1] : "";
}

} // namespace

int32_t threshold(int32_t bonusId) {
    const auto* const row = groupRow(bonusId);
    const int32_t number = bonusId % 10;
    if (!row || number < 1 || number > BONUS_COUNT) return 0;
    // For 1703 the number is 3, which picks data3 of row 1700. An id such as 1706 has already
    // ended with 0 above.
    return std::array{row->data1, row->data2, row->data3, row->data4, row->data5}[number - 1];
}

int32_t missingPieces(int32_t bonusId, Wearer wearer) {
    return int32_t(std::ranges::count_if(equipType, [&](int32_t position) {
        const ItemVo* const piece = pieceAt(position, wearer);
        if (!piece) return true;
        const bool byStrength = groupOf(bonusId) == STRENGTH_GROUP;
        // With a needed strength of 5, pieces of 5, 7, 5, 4 and 6 and one empty position give 2. A
        // threshold of 0 is met by any worn piece of strength 0 or more, so ask threshold() first
        // whether the bonus exists.
        return (byStrength ? strengthOf(*piece, wearer) : int32_t(piece->color)) < threshold(bonusId);
    }));
}

std::string conditionText(int32_t bonusId) {
    std::string text = groupRow(bonusId) ? groupRow(bonusId)->des : "";
    const int32_t needed = threshold(bonusId);
    // Only the first mark is replaced: by the number for strength, by the colour's name otherwise,
    // so 4 becomes 紫色. A text without a mark stays as it is.
    if (const size_t mark = text.find('&'); mark != text.npos)
        text.replace(mark, 1,
                     groupOf(bonusId) == STRENGTH_GROUP ? std::to_string(needed) : colourName(needed));
    return text;
}

std::string skinOf(int32_t bonusId, Wearer wearer) {
    const std::string needed = std::to_string(threshold(bonusId));
    const bool reached = missingPieces(bonusId, wearer) == 0;
    // An unlit strength picture still carries its number, as in Jewelry7Disabile. All unlit colour
    // bonuses share one picture.
    if (groupOf(bonusId) == STRENGTH_GROUP) return "Jewelry" + needed + (reached ? "" : "Disabile");
    return reached ? "JewelryColor" + needed : "JewelryDisabile";
}

} // namespace modules::bag::JewelryLogic
