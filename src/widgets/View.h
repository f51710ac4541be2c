// The one header that a feature's view includes: the common widgets and helpers, under their short names.
// Stores and messages of single features do not belong here.
#pragma once

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/UiConfig.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "platform/core/Clock.h"
#include "platform/core/Numbers.h"
#include "platform/core/Signal.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/Hero.h"
#include "ui/Place.h"
#include "ui/UiTile.h"
#include "widgets/Ask.h"
#include "widgets/Background.h"
#include "widgets/Buttons.h"
#include "widgets/CheckBoxes.h"
#include "widgets/HintInput.h"
#include "widgets/Image.h"
#include "widgets/Layout.h"
#include "widgets/ListViews.h"
#include "widgets/LivePage.h"
#include "widgets/Price.h"
#include "widgets/TabView.h"
#include "widgets/Tabs.h"
#include "widgets/Texts.h"
#include "widgets/WindowSlot.h"
#include "widgets/Windows.h"

namespace modules {

using namespace ui;
using namespace widgets;

namespace events = platform::events;

using config::Config;
using config::GameConfig;
using config::UiConfig;
using config::UiEvent;
using platform::Callback;
using platform::Container;
using platform::DisplayObject;
using platform::escapeMarkup;
using platform::Event;
using platform::Ids;
using platform::make;
using platform::Picture;
using platform::Point;
using platform::Rect;
using platform::Ref;
using platform::StringUtils;
using platform::toInt;
using platform::Value;
using platform::Weak;

} // namespace modules
