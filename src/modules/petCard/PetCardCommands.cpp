// Keeps the card store in step with the server, and tells the player and the pages how requests ended.
#include "config/events/PetCardEvents.h"
#include "framework/Application.h"
#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetCardLogic.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/DreamLinkManage.h"
#include "stores/PearlData.h"
#include "stores/PetCardRoles.h"
#include "stores/PokerDreamRoles.h"
#include "widgets/Ask.h"

namespace modules::petCard {

using platform::Ref;
using stores::CustomPools;
using widgets::hint;
using Answer = net::PetCardOperateReceVo;
using Links = PetCardLinkManager;

namespace {

stores::PetCardRoles& cards() {
    return CustomPools::petCardsPools();
}

// Moves a vice card's entry in the working map along with its record. The old position must be
// read before addCard puts the new record in place, or the stale entry could not be found.
void updateCard(const Ref<PetCardVo>& card) {
    if (!PetCardLogic::checkIsMainCard(card->cardType)) {
        auto& working = cards().workViceCards;
        if (const PetCardVo* const old = cards().getCardById(card->cardId)) {
            const auto slot = working.find(old->position);
            // The slot is freed only if it still names this card. When A and B swap 11 and 12 in
            // one message, A is handled first and takes 12; B's old position is 12 too, and
            // erasing it unchecked would drop A.
            if (slot != working.end() && slot->second == card->cardId) working.erase(slot);
        }
        if (card->position > 0) working[card->position] = card->cardId;
    }
    cards().addCard(card);
}

void onCardList(const net::PetCardListReceVo& list) {
    using List = net::PetCardListReceVo;
    // The two initial lists fill the store without a signal, and the pages are told once by the
    // matching end message. Later changes signal at once.
    switch (list.action) {
    case List::MSG_MAINCARDLIST:
        for (const auto& card : list.cards) {
            cards().addMainCard(card);
            // Position 1 marks the main card that is at work; other main cards are only stored.
            if (card->position == 1) cards().workMainCard = card->cardId;
        }
        return;
    case List::MSG_OTHERCARDLIST:
        for (const auto& card : list.cards) {
            cards().addViceCard(card);
            if (card->position > 0) cards().workViceCards[card->position] = card->cardId;
        }
        return;
    case List::MSG_UPDATECARD:
        for (const auto& card : list.cards) updateCard(card);
        // One signal goes out for the whole message, with the first card's id, so listeners cannot
        // count on hearing of the others.
        if (!list.cards.empty()) Links::updateCard(list.cards.front()->cardId);
        return;
    case List::MSG_ADDCARD:
        for (const auto& card : list.cards) cards().addCard(card);
        return Links::updateCardList();
    case List::MSG_DELETECARD:
        // In a deletion, userId carries the id of the card to remove.
        cards().removeCard(list.userId);
        return Links::updateCardList();
    case List::MSG_MAINCARDEND:
    case List::MSG_OTHERCARDEND:
        return Links::updateCardList();
    }
}

// Card id 0 means that no main card is at work.
void setMainCard(int32_t cardId) {
    cards().workMainCard = cardId;
    Links::updateCardList();
}

// Card id 0 empties the position. The map is changed before the duplicates are counted, because
// getHasWork looks only at cards listed there.
void setViceCard(int32_t position, int32_t cardId) {
    if (cardId != 0)
        cards().workViceCards[position] = cardId;
    else
        cards().workViceCards.erase(position);
    Links::updateCardList();
    // The count includes the card itself, so a warning needs at least 2. Three of one type give a
    // cut of 20%.
    if (const int32_t count = PetCardLogic::getHasWork(cardId); count > 1)
        hint("提示你有" + std::to_string(count) + "张重复梦灵上阵，属性衰减" +
             std::to_string(PetCardLogic::getPropCut(count)) + "%");
}

// Ends a level-up or star-up. A failure keeps the chosen materials, so the player can try again; a
// success paid with cards drops their ids from the selection, while the target stays chosen.
void endStrengthening(const Answer& answer) {
    const std::string what = answer.action == Answer::MSG_UPLEVBYCARD ? "升级" : "升星";
    const bool byCards = answer.action != Answer::MSG_UPSTARBYITEM;
    if (answer.result != 0) {
        hint(what + "失败");
        return Links::updateCardList();
    }
    hint(what + "成功");
    if (byCards) petCardData().materialIds.clear();
    // The id 0 tells the pages that the selection as a whole changed, not one card.
    Links::putOutStreng(0);
}

void endDraw(const Answer& answer) {
    if (answer.result != 0) return;
    // The previous draw is cleared first, so the result shows this answer's cards alone, in the
    // order the server sent them.
    cards().clearLottery();
    for (const int32_t cardId : answer.params) cards().addLottery(cardId);
    Links::showLotteryResult();
}

// Result codes start at 2 and follow the order of the texts: 3 shows the second one, about a full
// bag. A text added or removed in the middle would shift the meaning of those after it. Codes
// outside the table show nothing.
void showBeadError(int32_t result) {
    constexpr int32_t firstResult = 2;
    static constexpr std::string_view texts[] = {
        "玩家不在线",
        "背包已满",
        "灵珠只能由副卡转换",
        "使用灵珠失败",
        "背包中没有灵珠",
        "错误的玩家ID",
        "卡牌上只能镶嵌有组合关系的灵珠",
        "卡牌上已经镶嵌了相同类型的灵珠",
        "卡牌上已镶满灵珠",
        "主卡上不能镶嵌",
        "卡牌镶嵌失败",
        "灵珠摘取失败",
        "灵珠摘取后放入背包失败",
        "主卡上不能摘取",
        "要摘除的灵珠列表不能为空",
        "卡牌星级不够无法熔炼",
        "卡牌等级不够无法熔炼",
        "上阵卡牌无法熔炼",
        "卡牌熔炼时销毁卡牌失败",
        "卡牌熔炼后生成灵珠失败",
        "不能熔炼镶嵌了灵珠的卡牌",
        "升级的灵珠种类不同",
        "升级的灵珠级别不同",
        "灵珠等级已经最大, 无法升级",
        "该类型的卡牌不能进行熔炼",
    };
    if (result >= firstResult && result - firstResult < std::ssize(texts)) hint(texts[result - firstResult]);
}

// The pearl pages are signalled only on success; a failure ends with its hint.
void endPearlRequest(const Answer& answer, std::string_view success) {
    if (answer.result != 0) return showBeadError(answer.result);
    hint(success);
    stores::PearlLinkManager::returnBeadAction(answer);
}

// The answers whose failure is not shown.
void takeSuccess(const Ref<Answer>& answer) {
    switch (answer->action) {
    case Answer::MSG_MAINCARDREST:
        return setMainCard(0);
    case Answer::MSG_OTHERCARDREST:
        return setViceCard(answer->data1, 0);
    case Answer::MSG_MYCARDS:
        // The types are added to those already known, and only when data1 is 1.
        if (answer->data1 == 1) cards().myCardTypes.insert(answer->params.begin(), answer->params.end());
        return;
    case Answer::MSG_LOTTERY_INFO:
        // The store keeps a handle to the whole answer, and LotteryLogic reads its fields from
        // there. It is set before the signal, so listeners find the new values.
        cards().lotteryInfoVo = answer;
        return Links::updateLottery();
    case Answer::MSG_DREAM_EXPLAIN:
        CustomPools::pokerDreamRoles().explainIds =
            std::vector<int32_t>(answer->params.begin(), answer->params.end());
        return stores::DreamLinkManage::updateDreamExplain();
    }
}

void onOperation(Ref<Answer> answer) {
    if (!answer) return;
    const bool failed = answer->result != 0;
    switch (answer->action) {
    case Answer::MSG_MAINCARDWORK:
        // Both branches return void, which lets one return either show the failure or apply the
        // change.
        return failed ? hint("更换主位卡失败") : setMainCard(answer->data1);
    case Answer::MSG_OTHERCARDWORK:
        return failed ? hint("更换辅位卡失败") : setViceCard(answer->data2, answer->data1);
    case Answer::MSG_CHANGECARD:
        // The signal takes the old position before the new one, hence data3 before data2.
        return failed ? hint("更换阵型失败") : Links::updateWorkList(answer->data3, answer->data2);
    case Answer::MSG_UPLEVBYCARD:
    case Answer::MSG_UPSTARBYCARD:
    case Answer::MSG_UPSTARBYITEM:
        return endStrengthening(*answer);
    case Answer::MSG_LOTTERY_DRAW:
        return endDraw(*answer);
    case Answer::MSG_RETURN_SMELTBEAD:
        return endPearlRequest(*answer, "梦灵炼灵成功");
    case Answer::MSG_RETURN_EMBEDBEAD:
        return endPearlRequest(*answer, "灵珠镶嵌成功");
    case Answer::MSG_RETURN_TAKEOUTBEAD:
        return endPearlRequest(*answer, "灵珠摘取成功");
    case Answer::MSG_RETURN_BEADUPLEV:
        return endPearlRequest(*answer, "灵珠合成成功");
    case Answer::MSG_TEAM_INDEX:
        cards().currentTeamIndex = answer->data1;
        return Links::updateTeamIndex();
    default:
        // Failures of these requests end silently.
        if (!failed) takeSuccess(answer);
    }
}

void onCapacity(const net::PlayerSmallActionReceiveVo& answer) {
    // Replaces the default of 80 that isCardBagFull compares with.
    petCardData().CARDBAGMAX = answer.params[1];
}

} // namespace

void addCommands(framework::Application& application) {
    // endDraw only raises this signal; the pop-up opens because it is connected here.
    Links::showLotteryResult.on(&application, showLotteryResult);
    application.addCommand(config::PetCardEvents::MSG_PET_CARD_LIST, onCardList);
    application.addCommand(config::PetCardEvents::MSG_PET_CARD_OPERATE, onOperation);
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_PETCARD_MAXBAG].on(&application, onCapacity);
}

} // namespace modules::petCard
