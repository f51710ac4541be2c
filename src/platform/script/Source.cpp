/*
 * Turns a script into its scenes. Lines before the first "scene" form the opening, which each
 * scene gets a copy of as its first lines. An include is read at its place into the same reader,
 * so the file can add to the current scene or begin new ones. Every line keeps its file and number
 * for messages.
 */
#include "platform/script/Source.h"

#include "platform/script/Line.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace platform::script {

namespace {

namespace fs = std::filesystem;

constexpr int deepestInclude = 8;

std::string textOfFile(const std::string& path) {
    std::ifstream file(path);
    // Opening a directory succeeds on some systems, so that is tested separately.
    if (!file || fs::is_directory(path)) throw Failure(path + " cannot be read");
    return {std::istreambuf_iterator<char>(file), {}};
}

class SceneReader {
public:
    void read(std::string_view script, const std::string& path, int depth) {
        std::istringstream stream{std::string(script)};
        SourceLine source{path, 1, ""};
        for (; std::getline(stream, source.text); ++source.number) {
            try {
                readLine(source, depth);
            } catch (const Failure& failure) {
                // Each include on the way adds its own place in front, so the message leads from
                // the outermost script to the faulty line.
                throw Failure(source.where() + ": " + failure.what());
            }
        }
    }
    // A script without any "scene" is a single scene made of the opening.
    std::vector<Scene> scenes() const { return scenes_.empty() ? std::vector{opening_} : scenes_; }

private:
    void readLine(const SourceLine& source, int depth) {
        Line line(source.text);
        if (line.take("include")) {
            // Relative to the folder of the including file; an absolute path replaces that folder.
            const fs::path file = fs::path(source.file).parent_path() / line.word("a file").text;
            line.requireEnd();
            // The script itself has depth 0, so includes can be nested eight deep. Without the
            // limit, files that include each other would be read without end.
            if (depth == deepestInclude) throw Failure("the files include each other");
            read(textOfFile(file), file.lexically_normal(), depth + 1);
        } else if (line.take("scene")) {
            const std::string name = line.word("the scene's name").text;
            const bool keepsDevice = line.take("on the same device");
            line.requireEnd();
            if (std::ranges::count(scenes_, name, &Scene::name))
                throw Failure("two scenes are named " + name);
            // The opening is complete by now, since later lines go to the last scene.
            scenes_.push_back({name, opening_.lines, keepsDevice});
        } else if (!line.atEnd()) {
            (scenes_.empty() ? opening_ : scenes_.back()).lines.push_back(source);
        }
    }

    Scene opening_;
    std::vector<Scene> scenes_;
};

} // namespace

std::vector<Scene> readScenes(std::string_view script, const std::string& path) {
    SceneReader reader;
    reader.read(script, path, 0);
    return reader.scenes();
}

std::vector<Scene> readScenesOfFile(const std::string& path) {
    return readScenes(textOfFile(path), path);
}

} // namespace platform::script
