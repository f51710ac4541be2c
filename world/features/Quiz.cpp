// The quiz. Each player who joins gets the questions from the first on, and is ranked among the others.

#include "net/messages/QuizMessages.h"
#include "world/Feature.h"
#include "world/features/Activities.h"

namespace world {

namespace {

using Reply = net::QuizMainReceVo;

constexpr int32_t quizActivity = 2100, questionSeconds = 15, reportSeconds = 4, points = 10;
// enterPhase sends these numbers to the client, so they must keep their values.
enum Phase { closed = 1, ready, question, report, over };

// The field right is one of the keys 1 to 4, not an index into answers.
constexpr struct Question {
    const char* text;
    std::array<const char*, 4> answers; // their keys are 1 to 4
    int32_t right;
} questions[] = {
    {"“床前明月光”的下一句是什么？", {"低头思故乡", "疑是地上霜", "举头望明月", "对影成三人"}, 2},
    {"二十四节气中，排在立春之后的是哪一个？", {"惊蛰", "春分", "雨水", "清明"}, 3},
    {"五岳之中，被称为“东岳”的是哪一座山？", {"泰山", "华山", "衡山", "嵩山"}, 1},
    {"下列哪一样不属于“文房四宝”？", {"笔", "墨", "砚", "琴"}, 4},
    {"十二生肖中，排在第五位的是什么？", {"虎", "龙", "蛇", "马"}, 2},
};

// Kept with player.today, so a new day starts again at closed with full doubles and sure hits,
// even if a timer of the old day is still running. An answer of 0 means that none has been taken
// yet.
struct Candidate {
    Phase phase = closed;
    int32_t asked = 0, score = 0, doubles = 3, sureHits = 2;
    int32_t answer = 0, gain = 0; // for the open question
};

// The best first. Three scholars take part besides the players, and miss every few questions.
std::vector<Ref<net::QuizRankPlayerReceVo>> ranking(Player& viewer) {
    std::vector<Ref<net::QuizRankPlayerReceVo>> list;
    const auto enter = [&](int32_t id, const std::string& name, int32_t score) {
        const auto& entry = list.emplace_back(make<net::QuizRankPlayerReceVo>());
        entry->id = id;
        entry->name = name;
        entry->score = score;
    };
    // Players who have not joined today are still closed and left out, so enterPhase sets the
    // phase before it calls this.
    for (const auto& player : viewer.world.game->players())
        if (const Candidate& other = player->today<Candidate>(); other.phase != closed)
            enter(player->id(), player->role->name, other.score);
    const Candidate& own = viewer.today<Candidate>();
    // Only finished questions count for the scholars: while the third is open, done is 2. Their
    // scores thus move when the players' do.
    const int32_t done = own.asked - (own.phase == question);
    int32_t id = 0;
    for (const char* const name : {"柳秀才", "苏举人", "杜翰林"}) {
        ++id;
        // The scholar with id n misses every (n + 1)th question. After five questions the first
        // has missed two and stands at 30 points, the other two have missed one each and stand at
        // 40.
        enter(id, name, (done - done / (id + 1)) * points);
    }
    // The stable sort keeps the order of entry on equal scores, so players stand before the
    // scholars they tie with.
    std::ranges::stable_sort(list, std::greater(), [](const auto& entry) { return entry->score; });
    return list;
}

void enterPhase(Player& player, Phase phase, int32_t seconds) {
    constexpr size_t placesSent = 20;
    Candidate& candidate = player.today<Candidate>();
    candidate.phase = phase;
    auto list = ranking(player);
    player.send<Reply>(Protocol::MSG_QUIZ, [&](Reply& vo) {
        vo.action = Reply::QUIZ_STATUS;
        vo.param2 = phase;
        vo.param3 = candidate.asked;
        vo.param4 = int32_t(std::size(questions));
        vo.param7 = candidate.doubles;
        vo.param8 = candidate.sureHits;
        vo.param9 = candidate.score;
        // The place counts from 1 and is looked up in the full list, where the player is present
        // because his phase is no longer closed.
        vo.param10 =
            int32_t(std::ranges::find(list, player.id(), [](const auto& entry) { return entry->id; }) -
                    list.begin() + 1);
        // The end of the phase is sent as a server time, not as the seconds left.
        vo.param11 = serverTime(player.world) + seconds;
    });
    // Cut only now, after the player's own place has been read, as it may lie beyond the 20 places
    // sent.
    list.resize(std::min(list.size(), placesSent));
    player.send<net::QuizRankRece>(Protocol::MSG_QUIZ_RANK, [&](auto& vo) { vo.players = list; });
}

void askNext(Player& player);

void reportAnswer(Player& player) {
    Candidate& candidate = player.today<Candidate>();
    if (candidate.phase != question) return; // a new day has begun
    // The gain joins the score only when the time is up, so the ranking does not give away during
    // a question who was right.
    candidate.score += candidate.gain;
    player.send<Reply>(Protocol::MSG_QUIZ, [&](Reply& vo) {
        vo.action = Reply::RIGHT_ANSWER;
        vo.param5 = candidate.answer;
        // asked already includes the open question, so its index is one less.
        vo.param6 = questions[candidate.asked - 1].right;
    });
    enterPhase(player, report, reportSeconds);
    after(player, reportSeconds * 1000, askNext);
}

// Each player has his own chain of timers: askNext opens a question for 15 seconds, reportAnswer
// shows the result for 4 and calls askNext again. It ends when the questions run out, the activity
// stops or a new day has reset the candidate.
void askNext(Player& player) {
    constexpr int32_t coinsPerPoint = 100;
    Candidate& candidate = player.today<Candidate>();
    if (candidate.phase == closed || candidate.asked == std::ssize(questions) ||
        !isActivityRunning(player.world, quizActivity)) {
        // A score of 40 brings 4000 coins. This branch starts no timer, so the chain ends and the
        // coins are given once. After a reset by a new day the score is 0.
        give(player, Money::coins, candidate.score * coinsPerPoint);
        return enterPhase(player, over, 0);
    }
    // Takes the question at the old count and raises the count, which is then the question's
    // number from 1.
    const Question& next = questions[candidate.asked++];
    candidate.answer = candidate.gain = 0;
    player.send<net::QuizQuestionReceVo>(Protocol::MSG_QUIZ_QUESTION, [&](auto& vo) {
        vo.num = candidate.asked;
        vo.title = next.text;
        // tuple_cat makes a tuple of the array, because tie can be assigned only from a tuple.
        std::tie(vo.answer1, vo.answer2, vo.answer3, vo.answer4) = std::tuple_cat(next.answers);
        std::tie(vo.key1, vo.key2, vo.key3, vo.key4) = std::tuple(1, 2, 3, 4);
    });
    enterPhase(player, question, questionSeconds);
    // The time runs out in full even when the answer comes early, since takeAnswer does not touch
    // the timer.
    after(player, questionSeconds * 1000, reportAnswer);
}

void join(Player& player) {
    constexpr int32_t readySeconds = 2;
    // A player who has finished is in the phase over, not closed, so he can join once a day. This
    // also keeps a second chain of timers from starting beside the first.
    const bool isNew = player.today<Candidate>().phase == closed;
    player.send<Reply>(Protocol::MSG_QUIZ, [&](Reply& vo) {
        vo.action = Reply::JOIN_RESULT;
        vo.result = !isNew;
    });
    if (!isNew) return;
    enterPhase(player, ready, readySeconds);
    after(player, readySeconds * 1000, askNext);
}

void takeAnswer(Player& player, const net::QuizMainSendVo& request) {
    Candidate& candidate = player.today<Candidate>();
    const bool doubled = request.param2 != 0, sure = request.param3 != 0;
    // Only the first answer to an open question is taken. Each comparison asks for one use left if
    // the player wants that help, and for 0 if not.
    const bool taken = candidate.phase == question && candidate.answer == 0 &&
                       candidate.doubles >= int(doubled) && candidate.sureHits >= int(sure);
    if (taken) {
        const int32_t right = questions[candidate.asked - 1].right;
        candidate.doubles -= doubled;
        candidate.sureHits -= sure;
        // A sure hit puts the right key in place of the one sent. It can be combined with a double
        // and then brings 20 points.
        candidate.answer = sure ? right : request.param1;
        candidate.gain = candidate.answer != right ? 0 : doubled ? 2 * points : points;
    }
    player.send<Reply>(Protocol::MSG_QUIZ, [&](Reply& vo) {
        vo.action = Reply::ANSWER_RESULT;
        // A result of 0 means taken. After a refusal param1 still holds the answer taken earlier,
        // or 0 if there was none.
        vo.result = !taken;
        vo.param1 = candidate.answer;
    });
}

} // namespace

void addQuiz(World& world) {
    // Uses the same id that askNext checks, so stopping the activity ends the quiz at each
    // player's next question.
    defineActivity(world, quizActivity, {.join = join});
    world.answer<net::QuizMainSendVo>(Protocol::MSG_QUIZ, net::QuizMainSendVo::QUESTION_ANSWER, takeAnswer);
}

} // namespace world
