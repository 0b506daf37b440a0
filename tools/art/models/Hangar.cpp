// Where the fighters are shown outside the battle: a landing pad that floats in the evening sky.
#include "Models.hpp"
#include "Parts.hpp"

namespace Art {

namespace {

Node MakeStand() {
    constexpr int kCorners = 24;
    const Paint steel = Rgb(0x5663ab), dark = Rgb(0x2f3874), deep = Rgb(0x222858), lamp = Rgb(0xffc45a, 1), jet = Rgb(0x7fe4ff, 1);
    Node root{.name = "Stand"};
    Mesh& pad = root.Add({.name = "Pad"}).mesh;
    pad.Lathe(
        {{0, 0}, {1.46f, 0}, {1.5f, .02f}, {1.6f, .02f}, {1.66f, 0}, {2.16f, -.02f}, {2.3f, -.14f}, {2.3f, -.34f}, {1.9f, -.52f}, {.9f, -.78f}, {.62f, -.8f}, {0, -.8f}},
        kCorners, [=](int part, int side) {
            const bool odd = side % 2;
            switch (part) {
                case 0: return side % 4 < 2 ? dark : dark * 1.12f;
                case 1:
                case 2:
                case 3: return lamp;
                case 4: return steel * (odd ? 1 : .93f);
                case 5: return steel * 1.15f;
                case 6: return side % 4 == 0 ? lamp : steel * .8f;
                case 7: return odd ? dark : dark * .86f;
                case 8: return odd ? deep : deep * .84f;
                default: return jet;
            }
        });
    for (int i = 0; i < 4; i++) {  // arrows that lead the eye to the middle
        pad.Add(Built([&](Mesh& mark) {
                    mark.Slab({{-.22f, 1.3f}, {0, 1.12f}, {.22f, 1.3f}, {.22f, 1.2f}, {0, 1.02f}, {-.22f, 1.2f}}, 0, .02f, 0, Plain(Rgb(0x6f7ee0)));
                }),
                Placed({0, 0, 0}, {0, 90 * float(i) + 45, 0}));
    }
    return root;
}

}  // namespace

std::vector<Node> MakeHangar() { return {MakeStand()}; }

}  // namespace Art
