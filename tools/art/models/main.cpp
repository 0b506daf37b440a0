// Writes all models into <assets>/art/models.
#include <cstdio>
#include <exception>

#include "Models.hpp"

int main(int count, char** arguments) {
    if (count != 2) {
        std::fprintf(stderr, "usage: make-models ASSETS\n");
        return 2;
    }
    try {
        const std::filesystem::path folder = std::filesystem::path(arguments[1]) / "art/models";
        std::filesystem::create_directories(folder);
        size_t models = 0, triangles = 0;
        for (const Art::ModelGroup& group : Art::MakeAllModels())
            for (const Art::Node& model : group.models) {
                Art::SaveModel(folder / (model.name + ".glb"), model);
                models++;
                triangles += Art::CountTriangles(model);
            }
        std::printf("%zu models, %zu triangles\n", models, triangles);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "make-models: %s\n", error.what());
        return 1;
    }
}
