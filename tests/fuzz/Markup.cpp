// Marked-up texts come from other players and from servers.
#include "platform/text/TextField.h"

#include <cstdlib>

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    using namespace platform;
    const std::string markup(reinterpret_cast<const char*>(data), size);
    const StyledText text = parseMarkup(soundText(markup), {});
    if (text.runs.back().end != text.text.size()) std::abort();
    if (parseMarkup(escapeMarkup(soundText(markup)), {}).text != soundText(markup)) std::abort();
    // Laid out and measured, too.
    static const Ref<TextField> field = make<TextField>();
    field->setWordWrap(true);
    field->setHtmlText(markup);
    field->characterBox(size / 2);
    field->followLink({double(size % 100), 10});
    return 0;
}
