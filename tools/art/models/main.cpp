// Writes all models into <assets>/art/models, and Contents.txt, which lists their parts and points for whoever builds
// units from them.
#include <cstdio>
#include <exception>
#include <fstream>
#include <iomanip>

#include "Models.hpp"

namespace Art {
namespace {

void ListNodes(std::ostream& out, const Node& node, const glm::mat4& placed) {
    for (const Node& child : node.children) {
        const glm::mat4 matrix = placed * child.Matrix();
        const glm::vec3 at(matrix[3]);
        out << "    " << (child.mesh.empty() ? "point " : "part  ") << std::left << std::setw(22) << child.name << at.x << ' ' << at.y << ' ' << at.z << '\n';
        ListNodes(out, child, matrix);
    }
}

void ListModel(std::ostream& out, const Node& model) {
    const glm::vec3 extent = model.Merged().Measure().size();
    out << '\n' << model.name << ": " << extent.x << " wide, " << extent.z << " long, " << extent.y << " high\n";
    ListNodes(out, model, glm::mat4(1));
}

void WriteModels(const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    std::ofstream contents(folder / "Contents.txt");
    contents << std::fixed << std::setprecision(2);
    contents << "Written by make-models. Parts can be shown alone (\"Tank/Turret\"); places are relative to the model: x right, y up, z ahead.\n";
    size_t models = 0, triangles = 0;
    for (const ModelGroup& group : MakeAllModels())
        for (const Node& model : group.models) {
            SaveModel(folder / (model.name + ".glb"), model);
            ListModel(contents, model);
            models++;
            triangles += CountTriangles(model);
        }
    std::printf("%zu models, %zu triangles\n", models, triangles);
}

}  // namespace
}  // namespace Art

int main(int count, char** arguments) {
    if (count != 2) {
        std::fprintf(stderr, "usage: make-models ASSETS\n");
        return 2;
    }
    try {
        Art::WriteModels(std::filesystem::path(arguments[1]) / "art/models");
    } catch (const std::exception& error) {
        std::fprintf(stderr, "make-models: %s\n", error.what());
        return 1;
    }
}
