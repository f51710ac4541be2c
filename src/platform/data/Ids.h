// A list of ids that everybody who holds it shares: what one of them adds or takes out, all see. Stores hand
// theirs out, and lists on the screen show them.
#pragma once

#include <cstdint>
#include <memory>
#include <vector>

namespace platform {

class Ids {
public:
    using List = std::vector<int32_t>;

    Ids() : list_(std::make_shared<List>()) {}
    Ids(List ids) : list_(std::make_shared<List>(std::move(ids))) {}
    Ids(std::initializer_list<int32_t> ids) : Ids(List(ids)) {}

    List& operator*() const { return *list_; }
    List* operator->() const { return list_.get(); }
    int size() const { return static_cast<int>(list_->size()); }
    int32_t operator[](int position) const { return (*list_)[position]; }
    List::const_iterator begin() const { return list_->begin(); }
    List::const_iterator end() const { return list_->end(); }
    // The same list, not only equal ones.
    bool operator==(const Ids&) const = default;

private:
    std::shared_ptr<List> list_;
};

} // namespace platform
