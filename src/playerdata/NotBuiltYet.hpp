// For operations whose header stands and whose body doesn't.
#pragma once
#include <stdexcept>

[[noreturn]] inline void NotBuiltYet() { throw std::logic_error("NOT BUILT YET"); }
