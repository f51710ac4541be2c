// The pages of the social window that need no calls from outside.
#pragma once

#include "config/FeatureRecords.h"
#include "modules/social/views/SocialView.h"

namespace modules::social {

Ref<UiPage> makeTeamPage(const Area& area);
Ref<UiPage> makeFriendPage(const Area& area);
// Its close button only hides it, so it keeps the last search.
Ref<UiPage> makeFindPlayerPage(const Area& area);
// The couple's page, or for a hero without a spouse the instructions for a wedding.
Ref<UiPage> makeSpousePage(const Area& area);
Ref<UiPage> makeInboxPage(const Area& area, Mailbox box, std::function<void(const config::MailVo&)> reply);
Ref<UiPage> makeMentorShipPage(const Area& area);
Ref<UiPage> makeRankPage(const Area& area);

} // namespace modules::social
