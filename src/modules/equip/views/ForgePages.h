// The forge's pages. Each class is private to its file.
#pragma once

#include "modules/equip/views/ForgePage.h"

namespace modules::equip {

// Each factory hands back its page as a plain ForgePage, so a caller works through that base class
// alone.
Ref<ForgePage> makeStrengthen(const Area& area);
Ref<ForgePage> makeUpgrade(const Area& area);
// Built from the same class as makeUpgrade(); the two differ in the table of texts and functions
// they pass to it.
Ref<ForgePage> makeUplevelPage(const Area& area);
Ref<ForgePage> makeExtends(const Area& area);
Ref<ForgePage> makeWashPage(const Area& area);
Ref<ForgePage> makeMakeView(const Area& area);
Ref<ForgePage> makeAddGem(const Area& area);
Ref<ForgePage> makeRemoveGem(const Area& area);
Ref<ForgePage> makeAssemble(const Area& area);
Ref<ForgePage> makeJewelryStrongPage(const Area& area);
Ref<ForgePage> makeJewelryRecionPage(const Area& area);
Ref<ForgePage> makeJewelryResolvePage(const Area& area);

} // namespace modules::equip
