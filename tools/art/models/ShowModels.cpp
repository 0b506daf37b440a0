// Draws contact sheets of the models: each from above, from ahead and from the side, and as the phone shows it.
//     show-models FOLDER [group or model...]    writes <FOLDER>/<group>.png; "wrecks" shows what is left of broken parts
#include <algorithm>
#include <cstdio>
#include <string_view>

#include "Models.hpp"
#include "Preview.hpp"

namespace Art {
namespace {

constexpr int cell = 230, phoneCell = 190, rowHeight = 230, rowWidth = 3 * cell + phoneCell;
constexpr float phonePixels = 62;  // a unit on a phone that is 780 pixels wide
const glm::mat4 turnedRound = Placed(glm::vec3(0), {0, 180, 0});

bool IsWreck(const Node& node) { return node.name.ends_with("Wreck"); }

struct Bounds {
    glm::vec3 low{1e9f}, high{-1e9f};
};
void Extend(Bounds& bounds, const Node& node, const glm::mat4& placed) {
    const glm::mat4 matrix = placed * node.Matrix();
    for (const Mesh::Triangle& triangle : node.mesh.triangles())
        for (glm::vec3 corner : triangle.corners) {
            const glm::vec3 at(matrix * glm::vec4(corner, 1));
            bounds.low = glm::min(bounds.low, at);
            bounds.high = glm::max(bounds.high, at);
        }
    for (const Node& child : node.children) Extend(bounds, child, matrix);
}

// Darkened coast, desert, ice and city, in patches, so that an outline has to hold on all of them.
void DrawGround(Preview& preview, int left, int top) {
    const uint32_t colours[] = {0x2c5a76, 0x44624f, 0x6f6c62, 0x8796a8, 0x252d42, 0x355069};
    for (int y = 0; y < 3; y++)
        for (int x = 0; x < 2; x++) preview.Fill(left + x * phoneCell / 2, top + y * rowHeight / 3, phoneCell / 2, rowHeight / 3 + 1, Rgb(colours[y * 2 + x]));
}

void DrawRow(Preview& preview, const Node& model, int left, int top, bool isEnemy, bool wrecked) {
    const Preview::Filter shown = [&](const Node& node) {
        if (IsWreck(node)) return wrecked;
        const auto isItsWreck = [&](const Node& other) { return other.name == node.name + "Wreck"; };
        return !wrecked || std::ranges::none_of(model.children, isItsWreck);
    };
    Bounds bounds;
    Extend(bounds, model, glm::mat4(1));
    const glm::vec3 size = bounds.high - bounds.low, middle = (bounds.low + bounds.high) / 2.0f;
    const float scale = .92f * cell / std::max({size.x, size.z, size.y, .3f});
    const glm::mat4 centred = Placed(-middle);
    const auto at = [&](float column) { return glm::vec2(float(left) + (column + .5f) * cell, float(top) + rowHeight / 2.0f); };
    preview.Draw(model, {at(0), scale, 90, 0}, centred, shown);
    preview.Draw(model, {at(1), scale * .95f, 35, 215}, centred, shown);
    preview.Draw(model, {at(2), scale, 8, 90}, centred, shown);

    DrawGround(preview, left + 3 * cell, top);
    const View phone{{float(left + 3 * cell) + phoneCell / 2.0f, at(0).y}, phonePixels, 68, 0};
    const glm::mat4 heading = isEnemy ? turnedRound : glm::mat4(1);
    preview.DrawShadow(model, phone, 1.2f, heading, shown);
    preview.Draw(model, phone, heading, shown);
}

void ShowGroup(const std::filesystem::path& folder, const ModelGroup& group, bool wrecked) {
    const int columns = group.models.size() > 4 ? 2 : 1, rows = (int(group.models.size()) + columns - 1) / columns;
    Preview preview(columns * rowWidth, rows * rowHeight, Rgb(0x35465c));
    const bool isEnemy = group.isEnemy;
    for (int i = 0; i < int(group.models.size()); i++) {
        const Node& model = group.models[size_t(i)];
        DrawRow(preview, model, i % columns * rowWidth, i / columns * rowHeight, isEnemy, wrecked);
        std::printf("%-20s %5zu triangles%s", model.name.c_str(), CountTriangles(model), i % columns == columns - 1 ? "\n" : "    ");
    }
    std::printf("\n");
    SavePng(folder / (std::string(group.name) + (wrecked ? "-wrecks.png" : ".png")), preview.Finish());
}

}  // namespace
}  // namespace Art

int main(int count, char** arguments) {
    if (count < 2) {
        std::fprintf(stderr, "usage: show-models FOLDER [group or model...] [wrecks]\n");
        return 2;
    }
    std::vector<std::string_view> wanted(arguments + 2, arguments + count);
    const bool wrecked = std::erase(wanted, "wrecks") > 0;
    const auto isWanted = [&](std::string_view name) { return wanted.empty() || std::ranges::find(wanted, name) != wanted.end(); };
    for (Art::ModelGroup& group : Art::MakeAllModels()) {
        if (!isWanted(group.name)) std::erase_if(group.models, [&](const Art::Node& model) { return !isWanted(model.name); });
        if (!group.models.empty()) Art::ShowGroup(arguments[1], group, wrecked);
    }
}
