// The lines of a script, with the files that it includes, divided into its scenes.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace platform::script {

struct SourceLine {
    std::string file;
    int number;
    std::string text;

    std::string where() const { return file + ", line " + std::to_string(number); }
};

struct Scene {
    std::string name; // empty in a script without scenes
    // The lines above the script's first scene, then its own.
    std::vector<SourceLine> lines;
    bool keepsDevice = false; // it finds the files that the scene before it has saved
};

// There is at least one scene. Included files are found from the folder of `path`. Throws a Failure that
// names the line when the script makes no sense.
std::vector<Scene> readScenes(std::string_view script, const std::string& path);
std::vector<Scene> readScenesOfFile(const std::string& path);

} // namespace platform::script
