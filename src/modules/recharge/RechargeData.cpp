/*
 * Holds the fixed table of card kinds and the texts for order states, and searches both. The table
 * answers which kinds accept an amount and what belongs to an id. A state from the gateway passes
 * through statusCode() and then statusText(); both fall back to unknownStatus, so odd input still
 * ends in a readable text. The search in the history works on the orders held by the shared
 * instance.
 */
#include "modules/recharge/RechargeData.h"

#include "platform/core/Numbers.h"
#include "platform/utils/StringUtils.h"

#include <algorithm>
#include <map>

namespace modules::recharge {

namespace {

// Must stay a key of the texts in statusText(), whose at() would throw without it.
constexpr int32_t unknownStatus = 10000;

const std::vector<RechargeVo>& cardKinds() {
    const std::string exact = "※请使用与所选金额面值相同的卡。面值较高的卡只按所选金额充值，余额不予退还。";
    const std::string notSpecial = "<br>※不支持该品牌的矩阵卡和专区卡。";
    // Built once, on the first call, and never changed, so pointers to its entries stay valid
    // while the program runs. Two rules hold for the rows. Their ids ascend, because
    // getShowCards() returns them in this order. At least one has no face values, as JUNNET does,
    // so that every amount finds a kind; IconPage takes the first result without checking.
    static const std::vector<RechargeVo> kinds = {
        {1,
         "SZX",
         {10, 20, 30, 50, 100, 300, 500, 1000},
         exact + "<br>※不支持彩铃卡和短信卡，误用不予退还。"},
        {2,
         "SNDACARD",
         {5, 10, 30, 35, 45, 100, 350, 1000},
         "请使用卡号以CSC5、CS、S、CA、CSB、YA、YB、YC、YD开头的“盛大互动娱乐卡”进行支付。"},
        {3, "JUNNET", {}, "※不支持特定游戏的专用卡。<br>※卡内剩余的点数只能在支付平台的合作商家使用。"},
        {4,
         "ZHENGTU",
         {5, 10, 15, 18, 20, 25, 30, 50, 60, 68, 100, 120, 180, 208, 250, 300, 468, 500},
         exact},
        {5, "UNICOM", {20, 30, 50, 100, 300, 500}, exact + "<br>※面值较低的卡会充值失败，且不予退还。"},
        {6, "QQCARD", {5, 10, 15, 20, 30, 60, 100, 200}, exact + "<br>※只接受卡号和密码，不能使用账户余额。"},
        {7, "JIUYOU", {5, 10, 30, 50}, exact + notSpecial},
        {8, "YPCARD", {2, 5, 10, 15, 20, 25, 30, 50, 100}, "※卡号12或17位，卡密10位或18位阿拉伯数字 "},
        {9, "NETEASE", {15, 30, 10, 20, 50}, exact},
        {10, "WANMEI", {15, 30, 50, 100}, exact},
        {11, "SOHU", {5, 10, 15, 30, 40, 100}, exact + notSpecial},
        {12,
         "TELECOM",
         {50, 100},
         "※请务必使用与您所选择的面额相同的电信卡进行支付,否则引起的交易失败或交易金额丢失，我方不予承担！ "
         " "},
        {13,
         "TIANXIA",
         {5, 6, 10, 15, 30, 50, 100},
         "※卡与卡之间可以转移余额。<br>※少数虚拟卡只能为指定的游戏充值。"},
        {14, "ZONGYOU", {5, 10, 15, 30, 50, 100}, "※此卡可分多次支付，直至余额用完，并可用于多款游戏。"},
        {15,
         "TIANHONG",
         {5, 10, 15, 20, 30, 50, 100},
         "※天宏一卡通所有实卡的自发行日起，两年内有效。可多次充值，直至卡内余额为零。 "},
    };
    return kinds;
}

} // namespace

std::vector<int32_t> RechargeData::getShowCards(int32_t amount) {
    // For 1000 the result is 1, 2 and 3: two kinds list that value and the third takes any amount.
    // For 7, which no kind lists, only 3 remains.
    std::vector<int32_t> ids;
    for (const RechargeVo& kind : cardKinds())
        if (kind.supportValue.empty() || std::ranges::count(kind.supportValue, amount))
            ids.push_back(kind.id);
    return ids;
}

// Returns null for an id that is not in the table. The entry belongs to the table and must not be
// deleted.
const RechargeVo* RechargeData::getRechargeVoById(int32_t id) {
    const auto found = std::ranges::find(cardKinds(), id, &RechargeVo::id);
    return found == cardKinds().end() ? nullptr : &*found;
}

// Blank text is ruled out by its own test, so the result does not depend on how parseNumber()
// reads it. The text 1007 gives 1007; blank text, or text without a finite number, gives 10000.
int32_t RechargeData::statusCode(const platform::Value& status) {
    const std::string text = status.text();
    const double code = platform::parseNumber(text);
    return platform::StringUtils::trim(text).empty() || !std::isfinite(code) ? unknownStatus
                                                                             : platform::toInt(code);
}

std::string RechargeData::statusText(int32_t code) {
    static const std::map<int32_t, std::string> texts = {{-1, "正在处理中，请稍等"},
                                                         {0, "使用成功，充值成功"},
                                                         {1, "充值失败，请重试"},
                                                         {7, "卡信息不符合规则"},
                                                         {1002, "提交过于频繁，请稍等"},
                                                         {1003, "不支持的卡类型"},
                                                         {1004, "密码错误或卡无效"},
                                                         {1006, "充值卡无效"},
                                                         {1007, "卡内余额不足"},
                                                         {1008, "卡过期（有效期1个月）"},
                                                         {1010, "正在处理，请稍等"},
                                                         {unknownStatus, "未知错误"},
                                                         {2005, "此卡已使用"},
                                                         {2006, "卡密在系统处理中"},
                                                         {2007, "该卡为假卡"},
                                                         {2008, "该卡种正在维护"},
                                                         {2009, "浙江省移动维护"},
                                                         {2010, "江苏省移动维护"},
                                                         {2011, "福建省移动维护"},
                                                         {2012, "辽宁省移动维护"},
                                                         {2013, "该卡已被锁定"},
                                                         {2014, "系统繁忙，请稍后再试"},
                                                         {3001, "卡不存在"},
                                                         {3002, "卡已使用过"},
                                                         {3003, "卡已作废"},
                                                         {3004, "卡已冻结"},
                                                         {3005, "卡未激活"},
                                                         {3006, "密码不正确"},
                                                         {3007, "卡正在处理中"},
                                                         {3101, "系统错误"},
                                                         {3102, "卡已过期"}};
    // A code without an entry, such as 1005, gets the text of unknownStatus.
    return texts.at(texts.contains(code) ? code : unknownStatus);
}

// The pointer leads into historyArr and is no longer valid once that is cleared or refilled, which
// happens with each new answer to the history request. Use it at once and do not keep it. Null
// means that no order has this id.
const RechargeHistoryVo* RechargeData::getHistory(int32_t id) const {
    const auto found = std::ranges::find(historyArr, id, &RechargeHistoryVo::id);
    return found == historyArr.end() ? nullptr : &*found;
}

} // namespace modules::recharge
