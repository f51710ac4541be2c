// Starts every test of the program without an account, connections or static tables, whatever ran before.
#include "config/CommonData.h"
#include "config/StaticData.h"
#include "net/CommonNet.h"
#include "stores/CustomPools.h"
#include "stores/SetupData.h"

#include <gtest/gtest.h>

namespace support {
namespace {

class FreshState final : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        net::CommonNet::dropSession();
        net::CommonNet::drop(net::CommonNet::POSTBAR_SOCKET);
        net::CommonNet::dispose();
        stores::CustomPools::clearResetData();
        config::CommonData::dispose();

        // These survive a logout.
        config::Pools::staticData().copyFieldsFrom(*platform::make<config::StaticData>());
        config::CommonData::nameFilter.clear();
        config::CommonData::isLoginOut = config::CommonData::isTransing = false;
        stores::SetupData::isBgSound = true;
        stores::SetupData::isLowFlow = false;
    }
};

[[maybe_unused]] const bool installed = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new FreshState);
    return true;
}();

} // namespace
} // namespace support
