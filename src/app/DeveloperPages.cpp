/*
 * Maps a page name to a factory for a one-shot command. When the command executes, it hides the
 * loading view and registers a new page as an observer. A name without a match gives nullptr.
 */
#include "app/DeveloperPages.h"

#include "app/Gallery.h"
#include "app/Sampler.h"
#include "widgets/LoadingView.h"

namespace app {

using platform::make;
using platform::Ref;

namespace {

template <class Page>
struct OpenPage final : framework::SimpleCommand {
    void execute(const platform::Value&) override {
        widgets::LoadingView::hide();
        app()->addObserver(make<Page>());
    }
};

template <class Page>
Ref<framework::ICommand> open() {
    return make<OpenPage<Page>>();
}

} // namespace

framework::Application::CommandKind developerPage(std::string_view name) {
    if (name == "widgets") return open<Sampler>;
    if (name == "gallery") return open<Gallery>;
    return nullptr;
}

} // namespace app
