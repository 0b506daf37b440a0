// What the merge of gems works with.
#pragma once
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct GemMergeProperties : WindowProperties {
    GemModel* gemModel = nullptr;
    IUserDataProxy* userDataProxy = nullptr;
};

}  // namespace Kestrune
