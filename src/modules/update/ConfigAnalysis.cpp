/*
 * Reads the data files through one loader queue and hands each to the function named beside it in
 * the table of files. A DataError is caught and logged per file in onFile(), so the others are
 * still taken. The queue's end leads to finish(), by COMPLETE or by an error without an item, and
 * there the map table decides whether the game starts or the resources are reported as damaged.
 */
#include "modules/update/ConfigAnalysis.h"

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/Config.h"
#include "config/Pools.h"
#include "config/TableFile.h"
#include "config/events/Messages.h"
#include "engine/FileContents.h"
#include "framework/Application.h"
#include "modules/update/BaseUpdate.h"
#include "platform/core/Log.h"
#include "stores/CustomPools.h"
#include "stores/Scripts.h"

namespace modules::update {

using namespace platform;
using config::Common;
using config::CommonData;
using engine::LoaderEvent;

namespace {

// The span is a view into the section, so it may be used only while the content lives. Content
// without a section throws, which onFile() turns into a log entry.
std::span<const uint8_t> entriesOf(const Value& content) {
    const auto section = content.object<engine::DataSection>();
    if (!section) throw DataError("no tables");
    return section->entries();
}

void takeTables(const Value& content) {
    config::loadStaticData(entriesOf(content));
}

void takeScripts(const Value& content) {
    stores::CustomPools::scripts().load(entriesOf(content));
}

void takeWords(const Value& content) {
    const List& parts = content.list();
    CommonData::nameFilter.clear();
    // The words are in the second part; with fewer than two parts the filter stays empty.
    if (parts.size() > 1)
        for (const Value& word : parts[1].list()) CommonData::nameFilter.push_back(word.text());
}

// In the order of reading: tables of the activities replace others of the same name.
struct DataFile {
    std::string_view name;
    void (*take)(const Value& content);
};
constexpr DataFile files[] = {{"datas/database.cfg", takeTables},
                              {"datas/script.cfg", takeScripts},
                              {"datas/activity.cfg", takeTables},
                              {"datas/nameDic.cfg", takeWords}};

} // namespace

void ConfigAnalysis::load() {
    queue_ = make<engine::LoaderMax>();
    queue_->on(LoaderEvent::CHILD_COMPLETE, this, &ConfigAnalysis::onFile);
    queue_->on(LoaderEvent::COMPLETE, this, &ConfigAnalysis::finish);
    queue_->on(LoaderEvent::ERROR_, this, &ConfigAnalysis::onError);
    for (const DataFile& file : files)
        queue_->append(std::string(config::Config::CONTENTROOT) + std::string(file.name));
    queue_->load();
}

void ConfigAnalysis::onFile(LoaderEvent& event) {
    for (const DataFile& file : files)
        if (event.item->url().ends_with(file.name)) try {
                file.take(event.item->content());
            } catch (const DataError& error) {
                logError(event.item->url() + ": " + error.what());
            }
}

// Each file that failed is told with its item; the queue's end is told without one when that was the last.
void ConfigAnalysis::onError(LoaderEvent& event) {
    if (!event.item) finish();
}

void ConfigAnalysis::finish() {
    const Ref<engine::LoaderMax> done = std::move(queue_); // and what it has read
    // The maps stand for the tables as a whole: if database.cfg failed and nothing filled them,
    // the game must not start. A lost script.cfg or nameDic.cfg does not show here and stops
    // nothing.
    if (config::Pools::staticData().mapConfig.empty()) {
        logError("the game's tables are missing");
        return resourcesDamaged("游戏数据已损坏");
    }
    if (Common::app) Common::app->localDispatch(config::Messages::APPSTART);
}

} // namespace modules::update
