/*
 * Builds a side panel whose title comes from the last wave result and whose body lists the
 * monsters of the wave. The title is read once, when the panel is made; the body is rewritten from
 * the store on each refreshSimpleFbProcess signal.
 */
#include "modules/challenge/SimpleFbPanel.h"

#include "config/StaticRecords.h"
#include "modules/challenge/StoryFbManage.h"
#include "stores/EctypeRoles.h"
#include "widgets/CatapultPage.h"
#include "widgets/Formats.h"
#include "widgets/View.h"

namespace modules::challenge {

using stores::CustomPools;

namespace {

class SimpleFbRender final : public CatapultRender {
public:
    void construct() override {
        CatapultRender::construct();
        constexpr double margin = 10, lines = 3;
        const double width = Layout("challenge", "simpleFb").number("panelWidth");
        setTouchable(false);
        setTouchChildren(false);
        setExtent(width, lines * fontSize(16) + margin);
        rows_ = add<Paragraph>(width - margin, "", colours::white, fontSize(16));
        rows_->moveTo(margin, margin);
        StoryFbManage::refreshSimpleFbProcess.on(this, &SimpleFbRender::refresh);
    }

private:
    // Here passNum is what is left of a kind: with time 10 and passNum 3 the line shows 7 out of
    // 10. Kinds without a row in the static data get no line. CHANGE is dispatched last, when the
    // new text is in place.
    void refresh() {
        std::string text;
        for (const auto& kind : CustomPools::simpleFb().monsters.records())
            if (const auto* const monster = CustomPools::staticData().monsterInfo.find(kind->id))
                text += monster->title + ":" + outOf(int64_t(kind->time) - kind->passNum, kind->time) + "\n";
        rows_->setHtmlText(text);
        dispatch(events::CHANGE);
    }

    Ref<Paragraph> rows_;
};

} // namespace

Ref<UiPage> makeSimpleFbPanel() {
    const auto panel = make<CatapultPage>();
    // Without a stored result there is no wave to name, and the title falls back to a general one.
    const auto& step = CustomPools::simpleFb().curStepVo;
    panel->setTitle(step ? "第" + inColour(colours::red, step->infos.front()->passNum) + "关" : "闯关详情");
    panel->render(kind<SimpleFbRender, CatapultRender>());
    return panel;
}

} // namespace modules::challenge
