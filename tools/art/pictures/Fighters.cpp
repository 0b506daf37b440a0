// Sheet "FighterUI": portraits of the player's fighters, photographed from their models.
#include <algorithm>

#include "Pictures.hpp"
#include "models/Models.hpp"

namespace Art {

namespace {

// The model's mesh parts in one, its nose up and its back towards the viewer.
void Collect(Solid& solid, const Node& node, const glm::mat4& placed) {
    if (node.name.ends_with("Wreck")) return;
    glm::mat4 matrix = placed * node.Matrix();
    solid.Mesh::Add(node.mesh, matrix);
    for (const Node& child : node.children) Collect(solid, child, matrix);
}

const std::vector<Node>& Models() {
    static const std::vector<Node> models = MakeFighters();
    return models;
}

Solid FromModel(const Node& model) {
    const glm::mat4 upright({1, 0, 0, 0}, {0, 0, 1, 0}, {0, 1, 0, 0}, {0, 0, 0, 1});
    Solid solid;
    Collect(solid, model, upright);
    Solid bright;  // an icon is small: its hull has to be lighter than in the battle
    bright.Add(solid.Repainted([](const Mesh::Triangle& triangle) { return triangle.paint.glow > 0 ? triangle.paint : triangle.paint * 1.25f; }));
    return bright;
}

}  // namespace

Solid Fighter(int number) {
    std::string name = "Fighter0" + std::to_string(number);
    auto model = std::ranges::find(Models(), name, &Node::name);
    if (model == Models().end()) throw std::runtime_error("no fighter is called " + name);
    return FromModel(*model);
}

Solid Boss(int number) { return FromModel(MakeBosses().at(size_t(number - 1))); }

void DrawFighters(Sheet& sheet) {
    for (const Node& model : Models()) sheet.Add(model.name, Portrait(FromModel(model), {.size = 240, .turn = {-28, 0, -26}, .margin = 0.02f}));
    sheet.Add("poster", Portrait(Fighter(4), {.size = 760, .turn = {52, 10, 142}, .margin = 0.01f, .rim = 0.008f}));  // large, for the window that presents it
}

}  // namespace Art
