// The steps that fetch packages and unpack them.
#pragma once

#include "modules/update/BaseUpdate.h"
#include "modules/update/LoadZip.h"
#include "modules/update/ReadZip.h"

#include <functional>

namespace modules::update {

class PackageStep : public BaseUpdate {
public:
    void dispose(bool flag = false) override;

protected:
    // Asks whether packages may be fetched over a network that costs money. Declining ends the program.
    void askForNetwork(std::string_view question, std::function<void()> goOn);
    // Asks without Wi-Fi only, and once a run.
    void askOnce(std::function<void()> goOn);
    void load(std::string_view address, std::string_view file, std::string_view text,
              LoadZip::Content content = LoadZip::Content::resources);
    void read(const platform::Folder& folder, const std::string& file);
    virtual void loaded() = 0;
    virtual void unpacked() {}

private:
    platform::Ref<LoadZip> loading_;
    platform::Ref<ReadZip> reading_;
};

// The whole resources: from the package that came with the program, else from the network.
class Setup final : public PackageStep {
public:
    void start() override;

private:
    void loaded() override;
    void unpacked() override;
};

// One package for each version that the installed resources are behind.
class Update final : public PackageStep {
public:
    void start() override;

private:
    void next();
    void loaded() override;
    void unpacked() override;

    int32_t version_ = 0; // that is under way
};

// What a small installation lacks.
class Fix final : public PackageStep {
public:
    void start() override;

private:
    void loaded() override;
    void unpacked() override;
};

// The program itself. Its package is fetched now and installed when the resources are up to date.
class UpdateGame final : public PackageStep {
public:
    enum Statu {
        NOMAL,
        SKIP,    // the player wants no update in this run
        UPDATED, // the package waits for intall()
    };
    inline static Statu statu = NOMAL;

    void start() override;
    // Offers the update, or insists on it for every kind but 2.
    void update(uint32_t kind);
    // Hands the package to the system and ends the program.
    void intall();

private:
    void download(bool optional);
    void skip();
    void loaded() override;
};

} // namespace modules::update
