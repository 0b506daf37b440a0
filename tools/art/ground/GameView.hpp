// A picture of the ground as the game's camera sees it: in perspective, pulled towards dark blue, with bullets above it.
#pragma once
#include <glm/glm.hpp>
#include <vector>

#include "Model.hpp"
#include "Picture.hpp"

namespace Art {

class GameView {
public:
    GameView(int width, int height);

    void Draw(const Node& model, glm::vec3 at);
    void DrawBullet(glm::vec2 at, float radius, Paint ring);
    Picture Finish() const;

private:
    struct Sample {
        glm::vec3 colour{0};
        float nearness = 0;
    };
    glm::vec3 Project(glm::vec3 at) const;  // in samples; z is 1 / distance
    void Fill(glm::vec3 a, glm::vec3 b, glm::vec3 c, glm::vec3 colour);

    int width_, height_;
    std::vector<Sample> samples_;
};

}  // namespace Art
