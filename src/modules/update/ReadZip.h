// Unpacks a package into the resource folder. Its files wait in a folder of their own until the package has
// proved whole; then they move to their places. Whenever the program may be ended, the next start finds the
// old resources or finishes the move.
#pragma once

#include "engine/Package.h"
#include "platform/core/Callback.h"

namespace modules::update {

class ReadZip final : public platform::Object {
public:
    explicit ReadZip(platform::Callback<> onComplete) : onComplete_(std::move(onComplete)) {}

    // A package that is damaged ends the program with a message.
    void read(const platform::Folder& folder, const std::string& file);

    // Finishes what a run that was ended had begun. Comes before anybody looks at the resources.
    static void finishInterrupted();

private:
    // Works through the package on another thread, a piece at a time.
    struct Unpacker {
        Unpacker(engine::PackageReader from, platform::Folder into)
            : reader(std::move(from)), to(std::move(into)) {}

        engine::PackageReader reader;
        platform::Folder to;
        int64_t count = 0, expected = 0; // records
        bool damaged = false, atEnd = false;
        void goOn();
    };
    void goOn(std::shared_ptr<Unpacker> unpacker);
    void moveFiles();
    void fail();

    platform::Callback<> onComplete_;
    std::string file_;
};

} // namespace modules::update
