#include "modules/chat/ChatContent.h"

#include "config/GameConfig.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "modules/voice/EncorderExtension.h"
#include "platform/text/Markup.h"
#include "platform/text/Utf8.h"
#include "platform/utils/StringUtils.h"
#include "stores/ChatLink.h"
#include "widgets/Faces.h"
#include "widgets/ItemLooks.h"

#include <algorithm>

namespace modules::chat {

using config::GameConfig;
using platform::escapeMarkup;
using platform::StringUtils;
using platform::Value;
using stores::ChatLink;
using stores::LinkConstType;

namespace {

constexpr std::string_view spriteMark = "{f}";
constexpr uint32_t white = 0xffffff;
constexpr size_t maxNameCharacters = 32, maxMarkupBytes = 4096;
constexpr double maxSoundTime = 60'000;

// The start of a text, with at most `room` characters. `room` shrinks by those that were taken.
std::string_view take(std::string_view text, size_t& room) {
    text = platform::cutToUnits(text, room);
    room -= platform::unitsOf(text);
    return text;
}

// Blanks of any width, breaks of lines, and signs that turn the direction of a text.
bool isLayout(uint32_t character) {
    constexpr std::pair<uint32_t, uint32_t> ranges[] = {
        {0, ' '},         {0x7f, 0xa0},     {0x115f, 0x1160}, {0x2000, 0x200f}, {0x2028, 0x202f},
        {0x205f, 0x206f}, {0x2800, 0x2800}, {0x3000, 0x3000}, {0x3164, 0x3164}, {0xffa0, 0xffa0}};
    return std::ranges::any_of(
        ranges, [character](const auto& r) { return r.first <= character && character <= r.second; });
}

std::string plainName(std::string_view name) {
    size_t room = maxNameCharacters;
    return withoutLayout(take(name, room));
}

// The name of the type that a link to an item or a card ends with. Empty when the tables lack it.
std::string nameOfType(const ChatLink& link) {
    const int32_t type = link.numbers.back();
    if (link.kind == LinkConstType::ITEM_LINK_TYPE) return widgets::itemName(type);
    const auto* const card = config::Pools::staticData().pokerTypeCfg.find(type);
    return card ? card->name : "";
}

bool isFace(const Value& sprite) {
    return sprite.isNumber() && sprite.number() >= 0 && sprite.number() < widgets::FaceFactory::COUNT;
}

bool isClip(const Value& sprite) {
    return sprite.isText() && voice::EncorderExtension::isClipId(sprite.text());
}

// Writes the markup and the sprites of a content, piece by piece.
class Writer {
public:
    Writer(ChatContent& content, const platform::List& offered) : content_(content), offered_(offered) {}

    void addText(std::string_view text) {
        const auto pieces = StringUtils::split(text, spriteMark);
        for (size_t i = 0; i < pieces.size(); ++i) {
            if (i > 0) addSprite();
            std::string shown = withoutLayout(take(pieces[i], room_));
            if (endsInBlank_ && shown.starts_with(' ')) shown.erase(0, 1);
            if (shown.empty()) continue;
            endsInBlank_ = shown.ends_with(' ');
            // Every piece has a tag of its own, so that two of them never join into a sprite's mark.
            content_.markup += StringUtils::htmlColor(escapeMarkup(shown), white);
        }
    }

    // The label is made from the link, so it cannot promise something else. False for a link that no honest
    // client writes: one to a player, to the belongings of another than the sender, or to an unknown thing.
    bool addLink(std::string_view event, uint32_t colour) {
        auto link = ChatLink::parse(event);
        if (!link) return false;
        const bool toRoom = link->kind == LinkConstType::MULTIPLAYER_LINK_TYPE;
        const bool toBelonging =
            link->kind == LinkConstType::ITEM_LINK_TYPE || link->kind == LinkConstType::PET_LINK_TYPE;
        if (!toRoom && !(toBelonging && content_.id != 0 && link->numbers[0] == content_.id)) return false;
        if (toBelonging && (link->name = nameOfType(*link)).empty()) return false;
        if (std::ranges::find(GameConfig::NOTICE_COLORS, colour) == GameConfig::NOTICE_COLORS.end())
            colour = white;
        const std::string label = toRoom ? "(点击进入)" : "【" + link->name + "】";
        if (take(label, room_).size() == label.size()) {
            content_.markup += StringUtils::htmlLink(escapeMarkup(label), colour, link->text());
            endsInBlank_ = false;
        }
        return true;
    }

private:
    void addSprite() {
        if (next_ >= std::min(offered_.size(), ChatContent::MAX_SPRITES)) return;
        const Value& sprite = offered_[next_++];
        if (isFace(sprite)) {
            content_.sprites.emplace_back(sprite.integer());
        } else if (isClip(sprite) && content_.soundId.empty()) {
            content_.soundId = sprite.text();
            content_.sprites.push_back(sprite);
        } else {
            return;
        }
        content_.markup += spriteMark;
        endsInBlank_ = false;
    }

    ChatContent& content_;
    const platform::List& offered_;
    size_t next_ = 0, room_ = ChatContent::MAX_CHARACTERS;
    bool endsInBlank_ = false;
};

} // namespace

std::string withoutLayout(std::string_view text) {
    std::string result;
    for (size_t at = 0; at < text.size();) {
        const size_t begin = at;
        const bool isMark = text.substr(at).starts_with(spriteMark);
        if (isMark)
            at += spriteMark.size();
        else if (!isLayout(platform::nextCharacter(text, at))) {
            result += text.substr(begin, at - begin);
            continue;
        }
        if (!result.ends_with(' ')) result += ' ';
    }
    return result;
}

ChatContent::ChatContent(const Value& record) {
    const auto textOf = [&](std::string_view key) { return record[key].isText() ? record[key].text() : ""; };
    name = plainName(textOf("name"));
    if (record["id"].isNumber()) id = record["id"].integer();

    const auto shown =
        platform::parseMarkup(platform::cutToBytes(textOf("des"), maxMarkupBytes), {.colour = white});
    Writer writer(*this, record["sprites"].list());
    size_t begin = 0;
    int writtenLink = -1;
    for (const auto& run : shown.runs) {
        const std::string_view text = std::string_view(shown.text).substr(begin, run.end - begin);
        begin = run.end;
        if (run.link >= 0 && run.link == writtenLink) continue;
        if (run.link >= 0 && writer.addLink(shown.links[size_t(run.link)], run.style.colour))
            writtenLink = run.link;
        else
            writer.addText(text);
    }

    if (soundId.empty()) return;
    markup += '\n'; // the clip's button is two lines high
    if (const double length = record["soundTime"].number(); length > 0)
        soundTime = uint32_t(std::min(length, maxSoundTime));
}

} // namespace modules::chat
