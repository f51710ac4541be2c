#include "app/Program.h"

#include <SDL_main.h>

#include <cstdlib>

int main(int argc, char** argv) {
    const int status = app::runProgram({argv + 1, argv + argc});
#if defined(__ANDROID__) || defined(__IPHONEOS__)
    // SDL keeps a phone's process alive. An iPhone would go on showing the last picture, and on Android the
    // next start would end at once, as this run did.
    std::_Exit(status);
#endif
    return status;
}
