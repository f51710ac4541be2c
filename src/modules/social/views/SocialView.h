// What the social views have in common: measures, texts, the tabs at a page's right edge, and rows with a
// face.
#pragma once

#include "modules/social/SocialLinkManage.h"
#include "modules/social/SocialNetAction.h"
#include "stores/CustomPools.h"
#include "widgets/Formats.h"
#include "widgets/FreeTabView.h"
#include "widgets/ServerPages.h"
#include "widgets/View.h"

namespace config {
struct FriendVo;
}

namespace modules::social {

using stores::CustomPools;

inline constexpr uint32_t orange = 0xff9c00, paleYellow = 0xfff0a8;

double gap();
uint32_t smallFont();
// Markup for a caption with its value. Both are plain texts.
std::string captioned(std::string_view caption, std::string_view value);
// The name of a map, or `unknown`.
std::string mapName(int32_t mapId, std::string unknown);

// These add to a page, and cut the room that they take off an area.
void addHeading(UiPage& page, Area& rest, std::string title);
Area addFoot(UiPage& page, Area& rest, double height); // a dark strip; returns its inside
// Puts a dark ground under an area, and returns its inside.
Area addRecess(UiPage& page, const Area& area);
// A notice for an area that has nothing else to show.
Ref<UiPage> addPrompt(UiPage& page, const Area& area, std::string text);

// A tab whose button is a picture. `id` is also its name.
Tab pictureTab(Tab tab, std::string id, std::string normal, std::string down, int32_t badge = 0);
// Fills a page with tabs whose buttons stand at its right edge.
Ref<FreeTabView> addSideTabs(UiPage& page, std::vector<Tab> tabs);

// A row with a picture at its left, a name, and below that a detail and a note.
class FaceRow : public ListCell {
public:
    explicit FaceRow(double width);
    void construct() override;

protected:
    void showPlayer(const std::string& name, int32_t face, bool online);
    // Also writes the level as the detail.
    void showContact(const config::FriendVo& contact);
    // Puts buttons at the right end.
    void placeButtons(Widgets buttons);

    Ref<BaseIcon> icon_;
    Ref<UiLabel> name_, detail_, note_;
};

// The list of a mailbox or of a mentorship table.
class SocialPages : public ServerPages {
public:
    using Request = std::function<void(int32_t page, int32_t rows)>;
    SocialPages(const Area& area, Kind<UiItem> rows, const GridOptions& options, Request request)
        : ServerPages(area, std::move(rows), options), request_(std::move(request)) {}

    void requestPage(int32_t page) override { request_(page, int32_t(row())); }
    // Requests the page in view and the next one again.
    void reload();
    // Shows all ids that are held, after a page has arrived.
    void pageArrived(const Ids& ids, int32_t page);

private:
    Request request_;
    bool hadFullPage_ = false;
};

} // namespace modules::social
