// Clouds that drift between the ground and the battle: a few flat-bottomed heaps each, a little lit from within.
// The veils of a sandstorm, which blows across right in front of the camera.
#include <cmath>

#include "World.hpp"

namespace Art {

using glm::vec3;

namespace {

struct Heap {
    vec3 at;
    float radius, height;
};

// Half a ball, white above and in its own shadow below. The light goes through it: its facets hardly show.
void AddDome(Mesh& mesh, vec3 at, float radius, float height, int corners, Dice& dice) {
    constexpr float lucid = .55f;
    const Paint white = Rgb(0xd3dae6, lucid), shade = Rgb(0x8b99b2, lucid);
    Mesh dome;
    dome.Lathe({{0, height}, {radius * .62f, height * .8f}, {radius, height * .15f}}, corners,
               [&](int part, int) { return Mix(white, shade, glm::clamp(.6f * float(part) - at.y * .2f + dice.Between(-.04f, .04f), 0.f, 1.f)); });
    mesh.Add(dome, Placed(at, {0, dice.Between(0, 360), 0}, {1, 1, dice.Between(.85f, 1)}));
}

// A cloud bulges all round, or it would look like a boulder.
Mesh MakeHeap(const Heap& heap, Dice& dice) {
    const float r = heap.radius, h = heap.height;
    Mesh mesh;
    AddDome(mesh, heap.at, r * .78f, h, 10, dice);
    const int bulges = r > 1.4f ? 6 : 4;
    for (int i = 0; i < bulges; i++) {
        const float angle = 6.2832f * (float(i) + dice.Between(-.2f, .2f)) / float(bulges), out = r * dice.Between(.5f, .66f), size = r * dice.Between(.4f, .56f);
        AddDome(mesh, heap.at + vec3(out * std::sin(angle), h * dice.Between(0, .3f), out * std::cos(angle)), size, size * .9f, 8, dice);
    }
    return mesh;
}

Node MakeCloud(const char* name, std::initializer_list<Heap> heaps) {
    Dice dice(SeedOf(name));
    Node cloud{.name = name};
    for (const Heap& heap : heaps) cloud.mesh.Add(MakeHeap(heap, dice));
    return cloud;
}

// Ten units wide and seven high; another of the same may follow on either side.
Node MakeSandstorm() {
    Dice dice(SeedOf("Sandstorm"));
    Node veils{.name = "Sandstorm"};
    for (int i = 0; i < 60; i++) {
        const float length = dice.Between(1.4f, 4.2f), width = length * dice.Between(.014f, .036f), slope = dice.Between(-.1f, -.03f);
        const vec3 from(dice.Between(-5, 5), dice.Between(0, .8f), dice.Between(-3.5f, 3.5f));
        const auto at = [&](float way) { return from + vec3(length * way, 0, length * slope * way + width * std::sin(way * 5)); };
        const Paint sand = Mix(Rgb(0xd8b074, .5f), Rgb(0xf2d8a4, .5f), dice.Between(0, 1));
        veils.mesh.Sweep({{at(0), .01f, .005f}, {at(.3f), width, .02f}, {at(.7f), width * .8f, .02f}, {at(1), .01f, .005f}}, Plain(sand));
    }
    return veils;
}

// Clouds on both sides of a lane, the same again every three rows, which are 16 units.
Node MakeCloudBank(const char* name, int rows, const std::vector<Node>& clouds) {
    Node bank{.name = name};
    for (int row = 0; row < rows; row++) {
        const float side = 3.5f + .5f * float(row % 3), ahead = 16.0f / 3 * float(row);
        for (float sign : {-1.0f, 1.0f}) {
            const Node& cloud = clouds[size_t(row + (sign > 0)) % clouds.size()];
            bank.mesh.Add(cloud.mesh, Placed({sign * side, -.4f * float(row % 3), ahead + sign}, {0, sign * 70, 0}, vec3(.85f)));
        }
    }
    return bank;
}

}  // namespace

std::vector<Node> MakeWeather() {
    const std::vector<Node> clouds{
        MakeCloud("CloudWide", {{{0, 0, 0}, 2.4f, 1.7f},
                                {{2.6f, .1f, .5f}, 1.7f, 1.2f},
                                {{-2.7f, .1f, -.3f}, 1.9f, 1.3f},
                                {{4.3f, .2f, .2f}, 1, .7f},
                                {{-4.6f, .2f, .2f}, 1.1f, .7f},
                                {{.8f, .1f, -1.7f}, 1.3f, .9f}}),
        MakeCloud("CloudRound", {{{0, 0, 0}, 2.1f, 1.8f}, {{1.7f, .1f, 1}, 1.5f, 1.2f}, {{-1.5f, .1f, 1.1f}, 1.4f, 1}, {{.3f, .1f, -1.7f}, 1.5f, 1}}),
        MakeCloud("CloudSmall", {{{0, 0, 0}, 1.3f, 1}, {{1.4f, .1f, .3f}, .9f, .7f}, {{-1.2f, .1f, .2f}, .8f, .6f}}),
    };
    // The long bank, for bosses, goes on and on; the short one comes into view and is left behind within four seconds.
    return {MakeCloudBank("CloudBank", 9, clouds), MakeCloudBank("CloudPatch", 2, clouds), MakeSandstorm()};
}

}  // namespace Art
