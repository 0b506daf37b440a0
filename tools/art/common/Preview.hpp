// Draws models into a picture with the game's light, without a graphics card: for contact sheets.
//     Preview preview(400, 400, Rgb(0x35465c));
//     preview.Draw(model, {.centre = {200, 200}, .scale = 60, .pitch = 70});
//     SavePng("sheet.png", preview.Finish());
#pragma once
#include <functional>
#include <glm/glm.hpp>
#include <vector>

#include "Model.hpp"
#include "Picture.hpp"

namespace Art {

// Where the model's origin lies in the picture, how many pixels a unit takes, and from where one looks:
// pitch 90 is from above with z up, pitch 0 is level; yaw turns the viewer round the model. Degrees.
struct View {
    glm::vec2 centre{0};
    float scale = 1;
    float pitch = 90, yaw = 0;
};

class Preview {
public:
    using Filter = std::function<bool(const Node&)>;  // false hides a node with all below it

    Preview(int width, int height, Paint background);

    void Draw(const Node& model, const View& view, const glm::mat4& placed = glm::mat4(1), const Filter& shown = {});
    // The model's shadow on a plane `below` it: draw it first.
    void DrawShadow(const Node& model, const View& view, float below, const glm::mat4& placed = glm::mat4(1), const Filter& shown = {});
    void Fill(int x, int y, int width, int height, Paint paint);
    Picture Finish() const;

private:
    struct Sample {
        glm::vec3 colour{0};
        float depth = 0;
        bool shaded = false;
    };
    struct Axes {
        glm::vec3 right, up, towards;
    };
    using Plot = std::function<void(Sample&, float depth)>;

    static Axes AxesOf(const View& view);
    void DrawNode(const Node& node, const View& view, const glm::mat4& placed, const Filter& shown);
    void ShadowNode(const Node& node, const View& view, float ground, const glm::mat4& placed, const Filter& shown);
    void Scan(const std::array<glm::vec3, 3>& corners, const View& view, const Plot& plot);

    int width_, height_;  // in samples
    std::vector<Sample> samples_;
};

}  // namespace Art
