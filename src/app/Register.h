// What the running game consists of: its display layers and the controllers of its features.
#pragma once

namespace app {

class Main;

struct Register {
    Register() = delete;

    static void initilize(Main& game);
};

} // namespace app
