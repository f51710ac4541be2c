#include "app/Program.h"

#include <SDL_main.h>

int main(int argc, char** argv) {
    return app::runProgram({argv + 1, argv + argc});
}
