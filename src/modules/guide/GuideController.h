// Keeps the tutorial's steps, performs what each step begins with, and shows the first picture.
#pragma once

namespace framework {
class Application;
}

namespace modules::guide {

void addController(framework::Application& application);

} // namespace modules::guide
