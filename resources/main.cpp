#include "Makers.h"

#include <cstdio>
#include <exception>

int main(int argc, char** argv) try {
    using namespace art;
    Tree tree(argc > 1 ? argv[1] : "resource");
    makeSounds(tree);
    makeMaps(tree);
    makeFigures(tree);
    makeEffects(tree);
    makeAtlases(tree);
    makePictures(tree);
    makeTables(tree);
    tree.run();
    checkTree(tree);
    std::printf("%zu files\n", tree.written().size());
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
