// The rules of mail, and the commands for its answers.
#pragma once

#include <cstdint>
#include <string>

namespace config {
struct ItemVo;
struct MailVo;
} // namespace config
namespace framework {
class Application;
}

namespace modules::social::MailLogic {

inline constexpr size_t subjectBytes = 21; // at most

// Whether a new mail may be sent. A refusal shows its reason.
bool checkMail(const std::string& recipient, const std::string& subject, const std::string& body);
int32_t vipMailLevel(); // the VIP level that opens the VIP mailbox
bool isOpenVipMail();
// Whether an attachment stands for an amount of money, points or experience. The server has no record of it.
bool isAmount(const config::ItemVo& attachment);
// Whether the bag has a slot for each attachment that needs one.
bool fitsIntoBag(const config::MailVo& mail);
// "剩余时间:1天1时1分", or the warning for a mail whose time is up.
std::string timeLeftText(int32_t minutes);

void addCommands(framework::Application& application);

} // namespace modules::social::MailLogic
