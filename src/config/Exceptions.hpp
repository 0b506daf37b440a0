// What the tables' holders throw.
#pragma once
#include <stdexcept>

namespace Kestrune {

// Two rows of a table have the same id.
struct DuplicatedIdException : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Somebody asked for a row that isn't there and that the game can't do without.
struct UndefinedException : std::runtime_error {
    using std::runtime_error::runtime_error;
};

}  // namespace Kestrune
