// Connects the stores to the rooms below them.
#pragma once

namespace stores {

// Fills the hooks through which messages and static lookups reach a store. Start-up calls it once.
void connectStores();

} // namespace stores
