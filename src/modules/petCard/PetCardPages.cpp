/*
 * Creates the PuppetPage and returns it as a plain UiPage.
 */
#include "modules/petCard/PetCardPages.h"

#include "modules/petCard/views/PuppetPage.h"

namespace modules::petCard {

Ref<UiPage> makePuppetPage(const Area& area) {
    return make<PuppetPage>(area);
}

} // namespace modules::petCard
