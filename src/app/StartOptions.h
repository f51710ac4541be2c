// Fills in the settings of this run: the settings file in the install folder, then the command line, which
// wins. What is wrong with either is an std::invalid_argument whose text is one clear sentence.
#pragma once

#include <string>
#include <vector>

namespace app {

// `--name value` or `--name=value`; `--name` alone is a yes.
void readCommandLine(const std::vector<std::string>& arguments);
// Lines of `name = value`; empty ones and those that begin with # say nothing. A missing file is an empty
// one.
void readSettingsFile(const std::string& path);

// Both, in the order that counts.
void readStartOptions(const std::vector<std::string>& arguments);

// All options, with what holds where nothing else is said.
std::string helpText();

} // namespace app
