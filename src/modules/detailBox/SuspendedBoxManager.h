// Shows the detail box that a view asks for (widgets/SuspendeBoxVo.h), one at a time, and removes it again.
#pragma once

namespace framework {
class Application;
}

namespace modules::detailBox {

void addController(framework::Application& application);

} // namespace modules::detailBox
