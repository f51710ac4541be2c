// The quiz: the question with its four answers and the two aids, beside the ranking.
#pragma once

#include "widgets/Labels.h"
#include "widgets/Ticker.h"
#include "widgets/View.h"

namespace modules::quiz {

// Defined in the .cpp file; the declarations here need only its name.
class AnswerItem;

class QuizWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "QuizWindow";

    QuizWindow();
    void construct() override;
    // Defined in the .cpp file, where AnswerItem is a complete type when answers_ is destroyed.
    ~QuizWindow() override;

private:
    void addQuestion(Area column);
    void addAids(const Area& bar);
    void addRanking(Area column);
    Ref<InfoLabel> addInfo(const std::string& caption, const std::string& name);

    void updateQuestion();
    void updateStatus();
    void updateRank();
    void showMarks();
    void choose(AnswerItem& row);
    void sureHit();
    void showRightAnswer(int32_t given, int32_t right);

    Ref<Paragraph> question_;
    double questionHeight_ = 0; // of its room
    // In the order of the store's answerIds(): row i shows the answer with index i.
    std::vector<Ref<AnswerItem>> answers_;
    // countdown_ writes time_ as it runs; updateStatus() writes the other three.
    Ref<InfoLabel> time_, questionsLeft_, score_, rank_;
    Ref<DisplayObject> sureMark_, doubleMark_;
    Ref<ScrollList> ranking_;
    Ref<Ticker> countdown_;
};

} // namespace modules::quiz
