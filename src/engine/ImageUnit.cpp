#include "engine/ImageUnit.h"

#include "config/Config.h"
#include "config/Pools.h"
#include "embedded/Embedded.h"
#include "engine/AutoRelease.h"
#include "engine/Resource.h"

#include <map>

namespace engine {

using config::Config;
using config::Pools;
using platform::Bitmap;
using platform::Ref;

void ImageUnit::construct() {
    GameUnit::construct();
    if (id() == 0 || !Pools::resource) return;
    const std::string url = std::string(Config::CONTENTROOT) + type() + '/' + std::to_string(id()) +
                            std::string(Config::IMAGEEXTENSION);
    Pools::resource->addResListener(url, {this, &ImageUnit::onPicture}, {this, &ImageUnit::onFault});
}

void ImageUnit::onPicture(LoaderEvent& event) {
    const auto picture = Pools::resource->cache.getCache<Bitmap>(event.name);
    if (!picture) return onLoadFault(event.name + " is no picture");
    setCurrentBitmapData(picture);
    onLoadComplete(event.name);
    if (size_.width) setWidth(size_.width);
    if (size_.height) setHeight(size_.height);
}

void ImageUnit::onLoadComplete(const std::string& url) {
    AutoRelease::getInstance().addCount(url, life);
    isReady_ = true;
    initlized();
}

void ImageUnit::onFault(LoaderEvent& event) {
    onLoadFault(event.message);
}

void Shadow::construct() {
    ImageUnit::construct();
    setStyle(1);
    const double width = bitmap() ? bitmap()->width() : 0, height = bitmap() ? bitmap()->height() : 0;
    place(std::floor(-width / 2), std::floor(-height / 2));
}

void Shadow::setStyle(int style) {
    static std::map<int, Ref<Bitmap>> pictures; // one for all figures
    const auto [picture, isNew] = pictures.try_emplace(style);
    if (isNew) picture->second = Bitmap::decode(embedded::file("shadow_" + std::to_string(style)));
    setCurrentBitmapData(picture->second);
}

} // namespace engine
