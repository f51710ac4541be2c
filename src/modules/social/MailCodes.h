// The states and kinds of mails. An answer carries its result and its kind in the same two fields.
#pragma once

#include <cstdint>

namespace modules::social {

struct MailStatus {
    enum : int32_t {
        MSDELETED = 1,
        MSNEWMAIL = 2,
        MSRESULTOK = 101,
        MSRESULTFAIL = 103,
        MSNOTFOUNDRECEIVER = 104,
        MSRECEIVERMAILBOXFULL = 106,
        MSINSUFFICIENTMONEY = 107,
        MSBLACKLIST = 110,
    };
};

struct MailTypes {
    enum : int32_t {
        SYSTEMMAIL = 3,
        SENDRESULT = 14,
        DELETERESULT = 16,
        DELETEALLRESULT = 18,
        DELETEALLRESULT_VIP = 19,
        SENDRESULT_VIP = 20,
        DELETERESULT_VIP = 22,
    };
};

} // namespace modules::social
