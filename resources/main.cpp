#include "Makers.h"

#include <cstdio>

int main(int argc, char** argv) {
    using namespace art;
    Tree tree(argc > 1 ? argv[1] : "resource");
    makeMaps(tree);
    makeFigures(tree);
    makeEffects(tree);
    makeAtlases(tree);
    tree.run();
    std::printf("%zu files\n", tree.written().size());
}
