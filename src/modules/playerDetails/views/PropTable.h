// Attributes with their values, row by row in equal columns on a panel.
#pragma once

#include "widgets/View.h"

namespace modules::playerDetails {

class PropTable final : public UiPage {
public:
    PropTable(const Area& area, std::vector<std::string> titles, size_t columns = 2)
        : UiPage(area), titles_(std::move(titles)), columns_(columns) {}
    void construct() override;

    // Markup, in the order of the titles. Attributes without a value are emptied.
    void setValues(const std::vector<std::string>& values);

    static std::string attack(int64_t value);
    static std::string rate(int64_t hundredths); // 1234 is "12.34%"

private:
    std::vector<std::string> titles_;
    size_t columns_;
    std::vector<Ref<UiLabel>> values_;
};

} // namespace modules::playerDetails
