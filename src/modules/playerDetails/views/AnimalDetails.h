// The pages for another player's pet card and for his mount.
#pragma once

#include "modules/mount/MountPanels.h"
#include "modules/petCard/CardIcon.h"
#include "modules/petCard/PetCardIcon.h"
#include "modules/playerDetails/views/PropTable.h"

namespace modules::playerDetails {

// A stage above a table of battle bonuses, all covered while the player's animal is not known.
class AnimalDetail : public LivePage {
protected:
    using LivePage::LivePage;

    // Builds the page around what fillStage() adds.
    void build(const std::string& heading, std::vector<std::string> titles);
    virtual void fillStage(const Area& stage) = 0;
    virtual const config::PetVo* stored() const = 0;
    virtual void show(const config::PetVo& animal) = 0;
    // Null unless the stored record is of the player who is looked at.
    const config::PetVo* animal() const;

    Ref<UiPage> content_;
    Ref<UiLabel> name_;
    Ref<PropTable> bonuses_;

private:
    void refresh() override;

    Ref<UiLabel> score_, remindAlert_;
};

class PetDetail final : public AnimalDetail {
public:
    explicit PetDetail(const Area& area) : AnimalDetail(area) {}
    void construct() override;

private:
    void fillStage(const Area& stage) override;
    const config::PetVo* stored() const override;
    void show(const config::PetVo& pet) override;

    Ref<petCard::CardIcon> face_;
    std::vector<Ref<petCard::PetCardIcon>> viceCards_;
};

class MountDetail final : public AnimalDetail {
public:
    explicit MountDetail(const Area& area) : AnimalDetail(area) {}
    void construct() override;

private:
    void fillStage(const Area& stage) override;
    const config::PetVo* stored() const override;
    void show(const config::PetVo& mount) override;

    Ref<mount::MountPortrait> picture_;
    Ref<UiLabel> level_;
};

} // namespace modules::playerDetails
