// The net of facets that the sea's waves move. Its pattern repeats every two rows along z, so that it can move on with the ground.
#include "World.hpp"

namespace Art {

using glm::vec3;

Node MakeSea() {
    constexpr float reach = 11, from = -2, rowDepth = .46f, columnWidth = .56f;
    constexpr int columns = int(2 * reach / columnWidth), rows = 58;
    const auto corner = [](int column, int row) {
        const int pattern = row % 2;
        Dice dice(SeedOf("Sea") + uint32_t(column * 2 + pattern));
        const float x = (float(column) + .5f * float(pattern)) * columnWidth - reach;
        return vec3(x + dice.Between(-.17f, .17f), 0, from + float(row) * rowDepth + dice.Between(-.13f, .13f));
    };
    Node sea{.name = "Sea"};
    const Paint blue = Rgb(0x2b7590);
    for (int row = 0; row < rows; row++)
        for (int column = 0; column < columns; column++) {
            const vec3 a = corner(column, row), b = corner(column + 1, row), c = corner(column, row + 1), d = corner(column + 1, row + 1);
            sea.mesh.Facet(a, row % 2 ? d : c, b, blue);
            sea.mesh.Facet(row % 2 ? a : b, c, d, blue);
        }
    return sea;
}

}  // namespace Art
