/*
 * Builds the page for callers that know it as a UiPage.
 */
#include "modules/pearl/PearlPages.h"

#include "modules/pearl/views/SubCardsPage.h"

namespace modules::pearl {

Ref<UiPage> makeSubCardsPage(const Area& area) {
    return make<SubCardsPage>(area);
}

} // namespace modules::pearl
