// A fighter to be upgraded.
#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"
#include "ui/graphics/PreviewGenerator.hpp"

namespace Kestrune {

struct FighterDetailProperties : WindowProperties {
    int32_t fighterId = 0;
    IUserDataProxy* userData = nullptr;
    Ref<PreviewGenerator> previewGenerator;
    Callback<std::string_view> ShowTipsTextAction;  // a key, or a finished text
};

}  // namespace Kestrune
