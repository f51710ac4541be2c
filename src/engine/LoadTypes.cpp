#include "engine/LoadTypes.h"

#include <algorithm>
#include <charconv>

namespace engine {

std::string_view LoadTypes::guessType(std::string_view url) {
    static const std::map<std::string_view, std::string_view> types = {
        {"wk", TYPE_WK},     {"cfg", TYPE_CFG},    {"bin", TYPE_DATA},  {"dat", TYPE_DATA},
        {"jpg", TYPE_IMAGE}, {"jpeg", TYPE_IMAGE}, {"gif", TYPE_IMAGE}, {"png", TYPE_IMAGE},
        {"img", TYPE_IMAGE}, {"swf", TYPE_SWF},    {"mp3", TYPE_SOUND}, {"f4a", TYPE_SOUND},
        {"f4b", TYPE_SOUND}, {"flv", TYPE_VIDEO},  {"f4v", TYPE_VIDEO}, {"f4p", TYPE_VIDEO},
        {"mp4", TYPE_VIDEO}, {"xml", TYPE_XML},
    };
    url = url.substr(0, url.find('?'));
    const size_t dot = url.rfind('.'), slash = url.rfind('/');
    if (dot == url.npos || (slash != url.npos && dot < slash)) return "";
    std::string extension(url.substr(dot + 1));
    std::transform(extension.begin(), extension.end(), extension.begin(),
                   [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
    const auto found = types.find(extension);
    return found == types.end() ? "" : found->second;
}

SmartURL::SmartURL(std::string text) : url(std::move(text)) {
    std::string_view rest = url;
    const size_t head = rest.find("://");
    const auto letter = [](char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); };
    if (head != rest.npos && head > 0 && std::all_of(rest.begin(), rest.begin() + long(head), letter)) {
        protocol = rest.substr(0, head);
        rest.remove_prefix(head + 3);
        host = rest.substr(0, rest.find_first_of(":/"));
        rest.remove_prefix(host.size());
        int number = 0;
        const char* const digits = rest.data() + 1;
        if (rest.starts_with(':')) {
            const char* const end = std::from_chars(digits, rest.data() + rest.size(), number).ptr;
            if (end != digits) {
                port = number;
                rest.remove_prefix(size_t(end - rest.data()));
            }
        }
    }
    const size_t mark = rest.find('?');
    path = rest.substr(0, mark);
    if (mark == rest.npos) return;
    queryString = rest.substr(mark + 1);
    for (std::string_view query = queryString;; ++queryLength) {
        const size_t end = query.find('&');
        const std::string_view piece = query.substr(0, end);
        const size_t equals = piece.find('=');
        const std::string_view value = equals == piece.npos ? "" : piece.substr(equals + 1);
        queryObject[std::string(piece.substr(0, equals))] = value.substr(0, value.find('='));
        if (end == query.npos) break;
        query.remove_prefix(end + 1);
    }
    ++queryLength;
}

std::string SmartURL::toString() const {
    return "网址 :" + url + ", 协议: " + protocol + ", 端口: " + std::to_string(port) + ", 主机头: " + host +
           ", 路径: " + path + ". 查询字符串: " + queryString;
}

} // namespace engine
