// The choice of a server: tabs for those entered before and for ranges of numbers, a list, and a button.
#pragma once

#include "modules/login/LoginNetLogic.h"
#include "widgets/View.h"

namespace modules::login {

struct ServerEntry;

// A server's number, name and load. The data is its id.
class ServerListItem final : public UiItem {
public:
    ServerListItem();
    void initUi() override;
    void setData(uint32_t id) override;
    void setIsSelected(bool flag) override;
    void refreshStatus();

    static double rowHeight();

protected:
    void updateSize() override;

private:
    void showData(const ServerEntry& server);
    void showStatus(const std::string& status);

    Ref<UiLabel> number_, name_, status_;
    Ref<Picture> suggested_, entered_; // marks
    Ref<UiPage> glow_;
};

class ServerList final : public UiVList {
public:
    ServerList(double width, double height);
    void renderStatus();

protected:
    void renderer() override;
    void renderItem(ui::UiItem& item, uint32_t id) override;
};

class SelectServer final : public UiPage {
public:
    void construct() override;
    void dispose(bool flag = false) override;

    ServerList& serverList() const { return *list_; }
    // The page keeps its tabs. One that was built without servers can show none.
    bool hasServers() const { return ranges_ > 0; }
    // With true the page is back and the player may choose; with false it waits for an answer.
    void setEnterGameEnable(bool enabled);

private:
    void addTabs();
    void addFrame();
    void fillList();
    void refreshList();
    void enter();
    void login(const ServerEntry& server);
    void onLogin(const ServerEntry& server, const Value& answer);

    Ref<UiPage> frame_;
    Ref<YellowButton> enterButton_;
    Ref<ServerList> list_;
    Ref<UiTabButtons> tabs_;
    int32_t ranges_ = 0;    // how many tabs there are for them
    int64_t pageCount_ = 0; // the numbers in each
    uint32_t attempt_ = 0;  // to enter; answers to earlier ones do not count
    platform::Clock::Timer refresh_ = 0, retry_ = 0;
    Ref<LoginNetLogic> refresher_;
};

} // namespace modules::login
