// The forum's connection and requests. Requests to the forum are dropped until its login is answered.
#pragma once

#include "modules/postBar/PostBarCommon.h"

namespace modules::postBar::PostBarNetAction {

// To the game server.
void getLoginKey();
void requestRechKey(int32_t amount);

// Replaces the forum's connection by one that logs in with this key.
void connect(const net::PostBarKeyReceVo& key);
// Ends the visit: drops the connection and clears the store.
void disconnect();
bool isLoggedIn();

void requestSection();
void requestPost(int32_t section, int32_t kind, int32_t page);
void requestHotPost();
void requestMyPost(int32_t page);
void requestReplyByPage(int32_t post, int32_t page);
void requestReplyByFloor(int32_t post, int32_t floor);
void requestTips(int32_t page);
void requestNotice(int32_t page);

void sendPost(int32_t section, int32_t money, const std::string& title, const std::string& content);
void sendReply(int32_t post, int32_t money, int32_t floor, const std::string& content);
void sendPrivate(int32_t player, const std::string& content);
void deleteReply(int32_t post, int32_t floor);
void reportReply(int32_t post, int32_t floor);
void deleteTips(int32_t id, int32_t type); // a reminder or a notice

void rech(const PostBarCommon::RechKey& key);

} // namespace modules::postBar::PostBarNetAction
