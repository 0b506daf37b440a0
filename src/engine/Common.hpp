// What nearly every source file includes; compiled once before all others.
#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/core/Callback.hpp"
#include "engine/core/Event.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Record.hpp"
#include "engine/core/Ref.hpp"
#include "engine/core/Routine.hpp"
