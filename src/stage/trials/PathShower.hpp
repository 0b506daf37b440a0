// Smooths a path that was placed by hand, shows and prints it:
//   ./play --scene PathEdit
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/Record.hpp"
#include "engine/graphics/LineRenderer.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune {

class PathShower : public Component {
public:
    struct JsonPath {
        std::vector<Vector3> root;
        FIELDS(root)
    };

    std::vector<Vector3> path;
    int32_t smooth = 1;  // points for each of the path's
    Ref<LineRenderer> line;
    FIELDS(path, smooth, line)
    OPTIONAL(line)

    void Start() override;

    void SetDefPath(std::string_view json);
    std::string GetDefPath() const;
    void DeletPath(int32_t index);
    void RefreshSmoothPath();

    std::vector<Vector3> pathSmooth;
    std::string output;
    std::string tempPoint;  // the last one printed
};

}  // namespace Kestrune
