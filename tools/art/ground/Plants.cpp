#include "Plants.hpp"

#include <cmath>
#include <numbers>

namespace Art {

using glm::vec3;

Mesh MakePine(Dice& dice, Paint needles) {
    const float height = dice.Between(1.3f, 2.2f), radius = dice.Between(.42f, .62f);
    needles = needles * dice.Between(.85f, 1.15f);
    Mesh pine;
    pine.Lathe({{0, height * .72f}, {radius, .1f}}, 5, Plain(needles * .86f));
    pine.Lathe({{0, height}, {radius * .68f, height * .42f}}, 5, Plain(needles));
    return pine;
}

Mesh MakeTree(Dice& dice, Paint leaves) {
    const float height = dice.Between(.8f, 1.2f), radius = dice.Between(.45f, .65f);
    leaves = leaves * dice.Between(.85f, 1.15f);
    Mesh tree;
    tree.Lathe({{0, height}, {radius, height * .6f}, {radius * .7f, .1f}}, 5, [&](int part, int side) { return leaves * (part ? .8f : side % 2 ? 1.0f : 1.08f); });
    return tree;
}

Mesh MakePalm(Dice& dice) {
    const Paint leaf = Mix(Rgb(0x4f8a45), Rgb(0x7d9a48), dice.Between(0, 1));
    const float height = dice.Between(1.1f, 1.6f);
    constexpr int leaves = 6;
    Mesh palm;
    palm.Sweep({{{.0f, 0, 0}, .08f, .08f}, {{.12f, height, .05f}, .05f, .05f}}, Plain(Rgb(0x8a7355)));
    palm.middle = {0, -1e5f, 0};
    const vec3 crown(.12f, height, .05f);
    for (int i = 0; i < leaves; i++) {
        const float angle = (float(i) + dice.Between(-.2f, .2f)) * 2 * std::numbers::pi_v<float> / leaves, length = dice.Between(.65f, .9f);
        const vec3 along(std::sin(angle), 0, std::cos(angle)), aside(along.z, 0, -along.x), bend = crown + along * (length * .6f) + vec3(0, .08f, 0);
        palm.Tri(crown, bend + aside * .17f, bend - aside * .17f, leaf);
        palm.Tri(bend + aside * .17f, bend - aside * .17f, crown + along * length - vec3(0, .3f, 0), leaf * .85f);
    }
    return palm;
}

Mesh MakeRock(Dice& dice, Paint stone, float height) {
    stone = stone * dice.Between(.9f, 1.1f);
    const float radius = height * dice.Between(.8f, 1.2f);
    Mesh round, rock;
    round.Lathe({{0, height}, {radius * .6f, height * .85f}, {radius, -.1f}}, 5,
                [&](int part, int side) { return stone * (part ? 1.0f - .06f * float(side % 3) : 1.08f); });
    rock.Add(round, Placed(vec3(0), {dice.Between(-12, 12), 0, dice.Between(-12, 12)}, {dice.Between(.7f, 1.1f), 1, dice.Between(.9f, 1.4f)}));
    return rock;
}

Mesh MakeShrub(Dice& dice, Paint leaves) {
    const float radius = dice.Between(.22f, .4f);
    Mesh shrub;
    shrub.Lathe({{0, radius * 1.2f}, {radius, 0}}, 5, Plain(leaves * dice.Between(.85f, 1.15f)));
    return shrub;
}

}  // namespace Art
