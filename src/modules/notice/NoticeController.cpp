// Shows the notices of the static table that server scripts ask for.
#include "config/StaticRecords.h"
#include "config/events/HintEventList.h"
#include "framework/Application.h"
#include "modules/notice/Notices.h"
#include "net/messages/ChatMessages.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/CustomPools.h"

#include <algorithm>

namespace modules::notice {

using net::ChannelType;

namespace {

// Each text that is not empty takes the place of the next "&". The texts may be players' names.
std::string fillIn(std::string markup, std::initializer_list<std::string_view> texts) {
    size_t at = 0;
    for (const std::string_view text : texts) {
        if (text.empty()) continue;
        at = markup.find('&', at);
        if (at == markup.npos) break;
        const std::string escaped = platform::escapeMarkup(text);
        markup.replace(at, 1, escaped);
        at += escaped.size();
    }
    return markup;
}

void showScriptNotice(const net::GameHintVo& hint) {
    const config::NoticeVo* const row = stores::CustomPools::staticData().notice.find(hint.param1);
    if (!row) return;
    const std::string markup = fillIn(row->info, {hint.paramStr1, hint.paramStr2});
    const auto displays = platform::StringUtils::split(row->position, "*");
    const auto isFor = [&](int32_t channel) {
        return std::ranges::count(displays, std::to_string(channel)) > 0;
    };
    if (isFor(ChannelType::TXTATR_NOTICE_3SECOND)) NoticeView::show(markup, uint32_t(row->color));
    if (isFor(ChannelType::TXTATR_NOTICE_SCROLL)) ScrollView::show(markup);
}

} // namespace

void addController(framework::Application& application) {
    application.addCommand(config::HintEventList::LUA_NOTICE_COMMAND, showScriptNotice);
}

} // namespace modules::notice
