// How often memory was taken so far: a steady frame takes none.
#pragma once
#include <cstddef>

size_t AllocationCount();
