// The forum's rules: who may read and write, the limits of a text, how entries read, and the ways between
// pages.
#pragma once

#include "modules/postBar/PostBarCommon.h"

namespace modules::postBar::PostBarLogic {

// Each refusal is the hint for the player, or empty when he may go on.

std::string viewRefusal();
// The level gate for writing; `type` is a PostbarSendMsgType.
std::string levelRefusal(int32_t type);

struct Draft {
    int32_t type = 0; // a PostbarSendMsgType
    std::string title, text;
    int64_t money = 0;
};
std::string draftRefusal(const Draft& draft);
int32_t leastMoney(int32_t type);
// Sends an accepted draft, without forbidden words and outer blanks.
void sendDraft(const Draft& draft, const ComposeTarget& target);

// The list for a PostListType, or null.
PostList* postsOf(int32_t action);

struct PostInfo {
    std::string_view flagStr;
    uint32_t color;
};
// An unknown flag looks like an ordinary post.
PostInfo getPostInfo(int32_t type);
std::string titleLine(const net::PostbarPostVo& post);
// What a reminder of a reply quotes of the player's own words.
std::string quoteOf(const net::PostbarTipsVo& tip);

// Markup for a rich text that shows a player's words as written. Only face codes become faces.
struct RichText {
    std::string markup;
    std::vector<int32_t> faces;
};
RichText richText(std::string_view text);

// The number on the first of the page bar's number buttons.
inline constexpr int32_t MOST_PAGE_BUTTONS = 6, FEW_PAGE_BUTTONS = 4;
int32_t firstPageButton(int32_t count, int32_t current);

void showPage(int32_t pageId, int32_t index = 0);
// These ask for a page's content and show the page.
void openMain();
void openSection(int32_t section, int32_t kind = PostStaticType::POST_ALL, int32_t page = 1);
void openThread(int32_t post, int32_t floor);
void openMyPosts(int32_t page = 1);
// Shows the composing page for a target, which leads back to the current page.
void compose(ComposeTarget target);

} // namespace modules::postBar::PostBarLogic
