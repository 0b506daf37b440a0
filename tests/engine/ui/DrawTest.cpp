// What the interface hands to the graphics card.
#include "InterfaceTest.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/LineGraphic.hpp"
#include "engine/ui/RectMask.hpp"
#include "engine/ui/Text.hpp"

using namespace Engine;

namespace {

// Builds small trees of graphics, lets Canvas::Draw() turn them into a DrawList, and checks its
// batches, quads and vertices. No frames need to pass, as each call to Draw takes up the current
// state of the tree. The order of the quads follows the tree, except where graphics that don't
// overlap are gathered into a common batch. MakeSprite supplies pictures with a texture of their
// own, and BoundsOf and AreaOf measure the result, counting on four vertices for each quad.
class DrawTest : public InterfaceTest {
protected:
    static std::shared_ptr<const Sprite> MakeSprite(int size = 100) {
        auto sprite = std::make_shared<Sprite>();
        // Each call makes a new texture, so two sprites from here can't share a batch.
        sprite->texture = Texture::Create(size, size);
        sprite->rect = {0, 0, float(size), float(size)};
        return sprite;
    }
    static Rect BoundsOf(const DrawList& list, size_t quad = 0) {
        // The start values lie far outside any place used here, so the first corner replaces them.
        // The quad has to exist, as the index isn't checked.
        Vector2 low(1e9f), high(-1e9f);
        for (size_t i = quad * 4; i < quad * 4 + 4; ++i) {
            low = glm::min(low, Vector2(list.vertices()[i].position));
            high = glm::max(high, Vector2(list.vertices()[i].position));
        }
        return {low.x, low.y, high.x - low.x, high.y - low.y};
    }
};

TEST_F(DrawTest, ALongListTakesOneBatchForEachPicture) {
    const std::shared_ptr<const Sprite> panel = MakeSprite(), icon = MakeSprite();
    for (int i = 0; i < 10; ++i) {
        // The rows are 110 apart and 100 high, so they don't overlap. That allows all panels to be
        // drawn first, then all icons, then all names: 30 graphics in three batches.
        Image& row = AddImage("Row", {900, 100}, {0, 500.0f - i * 110});
        row.sprite = panel;
        AddImage("Icon", {80, 80}, {-300, 0}, &row.transform()).sprite = icon;
        Add("Name", {300, 50}, {0, 0}, &row.transform()).object().Add<Text>().text = "脉冲机炮";
    }
    EXPECT_EQ(Canvas::Draw().batches().size(), 3u);
    // It has the texture of the rows, yet joining their batch would put it below the icons and
    // names.
    AddImage("Cover", {900, 900}).sprite = panel;
    const DrawList& list = Canvas::Draw();
    ASSERT_EQ(list.batches().size(), 4u) << "what lies over the others has to come last";
    EXPECT_EQ(list.batches().back().quadCount, 1u);
}

TEST_F(DrawTest, GroupsFadeWhatIsBelowThem) {
    RectTransform& outer = Add("Outer", {500, 500});
    CanvasGroup& group = outer.object().Add<CanvasGroup>();
    RectTransform& inner = Add("Inner", {500, 500}, {0, 0}, &outer);
    CanvasGroup& own = inner.object().Add<CanvasGroup>();
    Image& image = AddImage("Image", {100, 100}, {0, 0}, &inner);
    image.color = {1, 1, 1, 0.5f};
    // Alpha is a byte from 0 to 255 in the vertices, so -1 can stand for an empty list.
    const auto alpha = [] { return Canvas::Draw().vertices().empty() ? -1 : Canvas::Draw().vertices()[0].color.a; };
    EXPECT_EQ(alpha(), 128);
    // The colour and both groups multiply: 0.5 x 0.5 x 0.5 x 255 = 31.9, rounded to 32. Without
    // the outer group it is 63.75, rounded to 64.
    group.alpha = own.alpha = 0.5f;
    EXPECT_EQ(alpha(), 32);
    own.SetIgnoreParentGroups(true);
    EXPECT_EQ(alpha(), 64);
    own.alpha = 7;
    EXPECT_EQ(alpha(), 128) << "more than 1 counts as 1";
    own.alpha = 0;
    EXPECT_EQ(alpha(), -1) << "nothing is drawn at all";
}

TEST_F(DrawTest, OnlyWhatSticksOutIsClipped) {
    RectTransform& view = Add("View", {200, 200});
    view.object().Add<RectMask>();
    AddImage("Inside", {100, 100}, {0, 0}, &view);
    // It reaches from 50 to 150 while the view ends at 100, so it needs clipping and thereby a
    // batch of its own. The image inside is drawn unclipped, and the one from 250 to 350 isn't
    // drawn at all.
    RectTransform& across = AddImage("Across", {100, 100}, {0, 100}, &view).rectTransform();
    AddImage("Outside", {100, 100}, {0, 300}, &view);
    const DrawList& list = Canvas::Draw();
    ASSERT_EQ(list.batches().size(), 2u);
    EXPECT_FALSE(list.batches()[0].isClipped);
    EXPECT_EQ(list.batches()[1].clip, Rect(-100, -100, 200, 200));
    // Now it lies from 350 to 450, wholly outside, and only the image inside is left.
    across.SetAnchoredPosition({0, 400});
    EXPECT_EQ(Canvas::Draw().quadCount(), 1u);
}

TEST_F(DrawTest, ImagesAreStretchedSlicedAndFilled) {
    Image& image = AddImage("Image", {200, 100});
    // MakeSprite returns a const sprite, so a copy is made to give it a border.
    auto sprite = std::make_shared<Sprite>(*MakeSprite());
    sprite->border = Vector4(30);
    image.sprite = sprite;
    EXPECT_EQ(BoundsOf(Canvas::Draw()), Rect(-100, -50, 200, 100));

    image.preserveAspect = true;
    // The square picture fits into 200 x 100 as 100 x 100, in the middle.
    EXPECT_EQ(BoundsOf(Canvas::Draw()), Rect(-50, -50, 100, 100));
    image.preserveAspect = false;

    image.type = Image::Type::Sliced;
    EXPECT_EQ(Canvas::Draw().quadCount(), 9u);
    EXPECT_EQ(BoundsOf(Canvas::Draw()), Rect(-100, -50, 30, 30)) << "corners keep their size";
    // Two borders of 30 need 60 units but the height is 30, so the corners are halved in both
    // directions, to 15 x 15.
    image.rectTransform().SetSize({200, 30});
    EXPECT_EQ(BoundsOf(Canvas::Draw()), Rect(-100, -15, 15, 15)) << "they shrink where there is no room, and keep their shape";

    image.type = Image::Type::Filled;
    image.fillAmount = 0.25f;
    EXPECT_EQ(BoundsOf(Canvas::Draw()), Rect(-100, -15, 50, 30));
    // A quarter of the height of 30 is 7.5, which leaves the strip from 7.5 up to the upper edge
    // at 15.
    image.fillMethod = Image::FillMethod::FromTop;
    EXPECT_EQ(BoundsOf(Canvas::Draw()), Rect(-100, 7.5f, 200, 7.5f));
    image.fillAmount = 0;
    EXPECT_EQ(Canvas::Draw().quadCount(), 0u);

    image.SetNativeSize();
    EXPECT_EQ(image.rect().size(), Vector2(100, 100));
    image.overrideSprite = MakeSprite(40);
    EXPECT_EQ(image.nativeSize(), Vector2(40, 40));
    image.overrideSprite = nullptr;
    EXPECT_EQ(image.nativeSize(), Vector2(100, 100));
}

// The part of the picture that a fan covers.
float AreaOf(const DrawList& list) {
    float area = 0;
    for (size_t i = 0; i < list.vertices().size(); i += 4) {
        // Three corners of each quad are measured, as half the cross product of two sides. This
        // holds for a fan whose quads are single triangles with a fourth corner that adds no area.
        const Vector2 a = list.vertices()[i].position, b = list.vertices()[i + 1].position, c = list.vertices()[i + 2].position;
        area += std::abs((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y)) / 2;
    }
    return area;
}

TEST_F(DrawTest, RoundFillsTurnFromTheTop) {
    Image& image = AddImage("Cooldown", {100, 100});
    image.type = Image::Type::Filled;
    image.fillMethod = Image::FillMethod::Clockwise;
    // The amounts are whole eighths because the area of a square only grows evenly with the angle
    // in steps of 45 degrees: each eighth is a triangle of 50 x 50 / 2 = 1250.
    for (const auto& [amount, area] : {std::pair(0.125f, 1250.0f), {0.25f, 2500.0f}, {0.5f, 5000.0f}, {0.75f, 7500.0f}, {0.875f, 8750.0f}}) {
        image.fillAmount = amount;
        EXPECT_NEAR(AreaOf(Canvas::Draw()), area, 1) << amount;
    }
    image.fillAmount = 0.25f;
    EXPECT_GT(BoundsOf(Canvas::Draw()).xMax(), 40) << "to the right first";
    image.fillMethod = Image::FillMethod::Counterclockwise;
    EXPECT_LT(BoundsOf(Canvas::Draw()).x, -40);
}

TEST_F(DrawTest, SpritesAndParticlesTakeTheirPlaceInTheTree) {
    AddImage("Below", {400, 400});
    SceneObject& effect = SceneObject::Create("Effect", &Add("Place", {1, 1}, {100, 50}).object().transform());
    // The sprite of 100 pixels is one unit wide, so this scale makes it 200 x 200 around (100,
    // 50), with its lower left corner at (0, -50).
    effect.transform().SetLocalScale(Vector3(200));
    SpriteRenderer& sprite = effect.Add<SpriteRenderer>();
    sprite.sprite = MakeSprite();
    sprite.facing = SpriteRenderer::Facing::Own;
    CanvasGroup& group = effect.parent()->Add<CanvasGroup>();
    group.alpha = 0.5f;
    // It could share a batch with the image below, but the sprite between them keeps the two
    // apart, which makes three.
    AddImage("Above", {400, 400});
    const DrawList& list = Canvas::Draw();
    ASSERT_EQ(list.batches().size(), 3u);
    EXPECT_EQ(list.batches()[1].texture, sprite.sprite->texture);
    EXPECT_EQ(BoundsOf(list, 1), Rect(0, -50, 200, 200));
    // Vertex 4 is the first of the second quad, the sprite's. Half of 255 is 127.5, which becomes
    // 127 for a sprite, while the image in the test of the groups gets 128.
    EXPECT_EQ(list.vertices()[4].color.a, 127);
    EXPECT_TRUE(sprite.isDrawnByCanvas) << "cameras leave it alone";
    // Outside the canvas the sprite is no longer its business; the flag is checked after the next
    // Draw, which leaves the two images.
    effect.transform().SetParent(nullptr);
    EXPECT_EQ(Canvas::Draw().quadCount(), 2u);
    EXPECT_FALSE(sprite.isDrawnByCanvas);
}

// Fails on purpose, to show that an exception in one Fill costs neither the graphics before it nor
// those after it.
struct Torn : Graphic {
    void Fill(DrawList&) override { throw std::runtime_error("torn"); }
};
COMPONENT(Torn, Graphic)

TEST_F(DrawTest, AGraphicThatFailsIsLeftOut) {
    AddImage("Below", {400, 400});
    Add("Flag", {100, 100}).object().Add<Torn>();
    AddImage("Above", {400, 400});
    EXPECT_EQ(Canvas::Draw().quadCount(), 2u);
    EXPECT_EQ(log.errors(), "Torn of \"Flag\", Fill: torn\n");
    // The fixture expects an empty log at its end, so the wanted error has to be cleared.
    log.Clear();
}

TEST_F(DrawTest, LinesKeepTheirWidthInCorners) {
    LineGraphic& line = Add("Line", {10, 10}).object().Add<LineGraphic>();
    line.width = 10;
    line.points = {{0, 0}, {100, 0}, {100, 100}};
    const DrawList& list = Canvas::Draw();
    ASSERT_EQ(list.quadCount(), 6u) << "each part fades on both sides, within a pixel";
    // Quads 1 and 4 are the solid middles of the two parts. Each is 9 wide, as half a unit on
    // either side of the 10 belongs to the fading edges, and each goes 4.5 beyond the corner so
    // that the two fill it together.
    EXPECT_EQ(BoundsOf(list, 1), Rect(0, -4.5f, 104.5f, 9));
    EXPECT_EQ(BoundsOf(list, 4), Rect(95.5f, -4.5f, 9, 104.5f));
    // A single point has no part to draw.
    line.points.resize(1);
    EXPECT_EQ(Canvas::Draw().quadCount(), 0u);
}

}  // namespace
