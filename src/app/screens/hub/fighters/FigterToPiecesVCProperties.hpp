// A fighter that was won but is owned already, and the pieces that it has become.
#pragma once
#include "config/tables/Bundles.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct FigterToPiecesVCProperties : WindowProperties {
    ItemViewInfo fighterItemVI;
    ItemViewInfo pieceItemVI;
    Callback<> onClickCloseBtn;  // goes on to the rewards
};

}  // namespace Kestrune
