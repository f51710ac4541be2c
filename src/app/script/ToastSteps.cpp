#include "app/script/GameSteps.h"
#include "config/Layers.h"
#include "platform/Runtime.h"
#include "platform/script/Steps.h"
#include "platform/script/TextPattern.h"

#include <algorithm>

namespace app {

using namespace platform;
using namespace platform::script;
using config::Layers;

namespace {

// How long `expect no toast` waits for one.
constexpr int64_t quietTime = 1000;

// Keeps the texts of the toasts that came up since the last touch began.
class ToastLog final : public Object {
public:
    void construct() override {
        Stage& stage = runtime().stage();
        stage.on(events::ENTER_FRAME, this, [this](Event&) { look(); });
        // The touch may have raised a toast already, on its way up to the stage; the next look finds that
        // one.
        stage.on(events::TOUCH_BEGIN, this, [this](Event&) { texts_.clear(); });
    }

    // Each toast answers one question only.
    bool take(const TextPattern& pattern) {
        const auto found = std::ranges::find_if(texts_, [&](const auto& text) { return pattern.fits(text); });
        if (found == texts_.end()) return false;
        texts_.erase(found);
        return true;
    }
    std::string listed() const {
        std::string all;
        for (const std::string& text : texts_) all += (all.empty() ? "\"" : ", \"") + text + "\"";
        return all;
    }

private:
    void look() {
        Objects shown;
        if (const Container* const layer = Layers::get(Layers::MASK))
            for (const auto& child : layer->children())
                if (child->name() == "toast") shown.push_back(child.get());
        for (DisplayObject* toast : shown)
            if (std::ranges::count(known_, toast, &Weak<DisplayObject>::get) == 0)
                texts_.push_back(textOf(*toast));
        known_.assign(shown.begin(), shown.end());
    }

    std::vector<Weak<DisplayObject>> known_;
    std::vector<std::string> texts_;
};

} // namespace

void addToastSteps() {
    const auto log = make<ToastLog>();
    addStep("expect toast", [log](Line& line) -> Step {
        const TextPattern pattern(line);
        return [log, pattern, time = line.durationAfter("within", patience)](Player& player) {
            if (player.until([&] { return log->take(pattern); }, time)) return;
            const std::string others = log->listed();
            throw Failure("there was no toast " + pattern.shown() +
                          (others.empty() ? "" : ", but " + others));
        };
    });
    addStep("expect no toast", [log](Line&) -> Step {
        return [log](Player& player) {
            player.pass(quietTime);
            if (!log->listed().empty()) throw Failure("there was the toast " + log->listed());
        };
    });
}

} // namespace app
