// What cameras draw, looked at pixel by pixel: the tests' window is hidden, but its card is real.
#include <gtest/gtest.h>

#include "PassTime.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/graphics/MeshRenderer.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

const Color red{1, 0, 0}, green{0, 1, 0}, blue{0, 0, 1};

// A screen of 100 x 100 pixels that shows 10 x 10 units from above.
class RenderingTest : public testing::Test {
protected:
    // One window serves the whole suite; each test then builds and clears its own scene.
    static void SetUpTestSuite() { ASSERT_TRUE(Window::Open("test", {100, 100}, true, 0)); }
    static void TearDownTestSuite() { Window::Close(); }

    RenderingTest() { camera = &AddCamera(); }
    ~RenderingTest() override {
        // The body runs before the members go, so log still holds what the test logged; an error
        // told while drawing fails a test even if its pixels are right.
        Scene::UnloadAll();
        FreeDestroyed();
        EXPECT_EQ(log.errors(), "");
    }

    // Looks straight down with z up on the screen. orthographicSize keeps its default, which must
    // be 5 for At to find its pixels.
    static Camera& AddCamera() {
        SceneObject& object = SceneObject::Create("Camera");
        object.transform().SetPosition({0, 10, 0});
        object.transform().SetEuler({90, 0, 0});
        Camera& camera = object.Add<Camera>();
        camera.orthographic = true;
        camera.background = Color::black;
        return camera;
    }

    static SpriteRenderer& AddSprite(Color color, SortingLayer layer, Vector3 place = Vector3(0)) {
        SceneObject& object = SceneObject::Create("Sprite");
        object.transform().SetPosition(place);
        SpriteRenderer& renderer = object.Add<SpriteRenderer>();
        renderer.sprite = Sprite::Whole(Texture::White());
        renderer.size = {2, 2};
        renderer.color = color;
        renderer.sortingLayer = layer;
        return renderer;
    }

    // A plate of 2 x 2 units that shines by itself.
    static MeshRenderer& AddPlate(std::array<uint8_t, 4> color, SortingLayer layer, Vector3 place = Vector3(0)) {
        std::vector<MeshVertex> corners;
        // The corners run clockwise seen from above, so the cross product of a triangle's sides
        // points up, like the normal.
        for (const Vector3 corner : {Vector3(-1, 0, -1), Vector3(-1, 0, 1), Vector3(1, 0, 1), Vector3(1, 0, -1)}) corners.push_back({corner, {0, 127, 0, 0}, color});
        SceneObject& object = SceneObject::Create("Plate");
        object.transform().SetPosition(place);
        MeshRenderer& renderer = object.Add<MeshRenderer>();
        renderer.mesh = Mesh::Create("plate", corners, {0, 1, 2, 0, 2, 3});
        renderer.sortingLayer = layer;
        renderer.castsShadow = false;
        return renderer;
    }

    // "r", "g", "b", "w" or "." for black, at a place of the world.
    static char At(float x, float z, RenderTexture* texture = nullptr) {
        RenderTexture& seen = texture ? *texture : *Graphics::frame();
        const std::vector<uint8_t> pixels = seen.ReadPixels();
        // Ten pixels make a unit and row 0 is the top: (3, 3) is column 80 in row 20, at four
        // bytes a pixel. x = 5 and z = -5 already lie outside, and a texture given here must be
        // 100 wide too.
        const uint8_t* pixel = &pixels[(size_t(50 - z * 10) * 100 + size_t(50 + x * 10)) * 4];
        // Red counts 1, green 2 and blue 4, so red and green together give 3, the y below. A
        // channel up to 100 counts as dark, so a shade needn't be exact.
        const int bits = (pixel[0] > 100) | (pixel[1] > 100) << 1 | (pixel[2] > 100) << 2;
        return ".rgybmcw"[bits];
    }

    Ref<Camera> camera;
    LogCapture log;
};

TEST_F(RenderingTest, TheWorldIsTheRightWayRound) {
    AddSprite(red, SortingLayer::Units, {-3, 0, 3});
    AddPlate({0, 255, 0, 0}, SortingLayer::Units, {3, 0, 3});
    FrameLoop::Step();
    EXPECT_EQ(std::string({At(-3, 3), At(3, 3), At(-3, -3), At(3, -3)}), "rg..");
}

TEST_F(RenderingTest, LaterLayersCoverEarlierOnesWhateverTheirHeight) {
    AddPlate({0, 0, 255, 0}, SortingLayer::Fighter, {0, 5, 0});
    SpriteRenderer& bullet = AddSprite(red, SortingLayer::EnemyBullets, {0, -5, 0});
    AddSprite(green, SortingLayer::Explosions, {0, 8, 0});
    FrameLoop::Step();
    // The three lie in the order Explosions, Fighter, EnemyBullets: the bullet covers both though
    // it is lowest, and without it the plate covers the higher green sprite.
    EXPECT_EQ(At(0, 0), 'r');
    bullet.SetEnabled(false);
    FrameLoop::Step();
    EXPECT_EQ(At(0, 0), 'b');

    // Within a layer meshes cover by height, and the sprites' order decides between them.
    AddPlate({255, 0, 0, 0}, SortingLayer::Fighter, {0, 6, 0});
    FrameLoop::Step();
    EXPECT_EQ(At(0, 0), 'r');
    AddSprite(green, SortingLayer::EnemyBullets).sortingOrder = 1;
    AddSprite(blue, SortingLayer::EnemyBullets, {0, 1, 0});
    FrameLoop::Step();
    EXPECT_EQ(At(0, 0), 'g');
}

TEST_F(RenderingTest, ThousandsOfBulletsTakeOneCallAndEachMeshOneMore) {
    for (int i = 0; i < 3000; ++i) AddSprite(red, SortingLayer::EnemyBullets, {float(i % 100) * 0.1f - 5, 0, float(i / 100) * 0.1f});
    const MeshRenderer& first = AddPlate({255, 0, 0, 0}, SortingLayer::Units);
    for (int i = 0; i < 20; ++i) {
        MeshRenderer& other = AddPlate({0, 0, 0, 0}, SortingLayer::Units, {float(i) * 0.1f, 0, 0});
        // AddPlate gave each its own mesh, and different meshes would not go into one call.
        other.mesh = first.mesh;
        other.material = Material::Load("flash");
        other.OwnMaterial().SetColor("_EmissionColor", {float(i) * 0.05f, 0, 0});
        other.overrides.SetColor("_TintColor", {1, 1, float(i) * 0.05f});
    }
    AddSprite(red, SortingLayer::EnemyBullets, {50, 0, 0});  // out of sight
    FrameLoop::Step();
    EXPECT_EQ(Graphics::statistics().drawCalls, 3) << "bullets; the first plate; the others, whose own materials differ only in colour";
    EXPECT_EQ(Graphics::statistics().quads, 3000);
}

TEST_F(RenderingTest, APictureRunsOverAMesh) {
    const std::array<uint8_t, 8> redThenGreen{255, 0, 0, 255, 0, 255, 0, 255};
    const std::shared_ptr<Texture> picture = Texture::Create(2, 1);
    picture->SetPixels(0, 0, 2, 1, redThenGreen.data(), redThenGreen.size());
    picture->SetRepeats(true);
    MeshRenderer& plate = AddPlate({255, 255, 255, 0}, SortingLayer::Ground);
    plate.material = Material::Load("flat")->Copy();
    plate.material->SetKeyword("PICTURE", true);
    plate.material->SetTexture(ValueName::mainTexture, picture);
    // The corners carry no texture coordinates, so the place decides: x = 0.5 gives 0.25, the red
    // half, and x = -0.5 gives -0.25, which repeats as 0.75, the green one. An offset of 0.5 swaps
    // them.
    plate.material->SetTextureScale(ValueName::mainTexture, {0.5f, 0.5f});
    FrameLoop::Step();
    EXPECT_EQ(At(0.5f, 0), 'r');
    EXPECT_EQ(At(-0.5f, 0), 'g');
    plate.material->SetTextureOffset(ValueName::mainTexture, {0.5f, 0});
    FrameLoop::Step();
    EXPECT_EQ(At(0.5f, 0), 'g');
    EXPECT_EQ(At(-0.5f, 0), 'r');
}

TEST_F(RenderingTest, CamerasDrawOverEachOtherAndIntoTextures) {
    AddSprite(red, SortingLayer::Units, {-3, 0, 0});
    AddSprite(green, SortingLayer::Units, {3, 0, 0}).object().layer = 7;
    // Bit 7 stands for layer 7: this camera sees all but the green sprite, the overlay nothing
    // else.
    camera->layerMask = ~(1u << 7);
    Camera& overlay = AddCamera();
    overlay.order = 1;
    overlay.layerMask = 1u << 7;
    overlay.clearing = Camera::Clearing::Depth;
    FrameLoop::Step();
    EXPECT_EQ(std::string({At(-3, 0), At(3, 0)}), "rg");

    overlay.clearing = Camera::Clearing::Color;
    FrameLoop::Step();
    EXPECT_EQ(std::string({At(-3, 0), At(3, 0)}), ".g");

    overlay.target = RenderTexture::Create(100, 100, 4);
    // A disabled camera is left out by Step, so Render has to draw it by hand.
    overlay.SetEnabled(false);
    FrameLoop::Step();
    overlay.Render();
    EXPECT_EQ(std::string({At(-3, 0), At(3, 0)}), "r.");
    EXPECT_EQ(std::string({At(-3, 0, overlay.target.get()), At(3, 0, overlay.target.get())}), ".g");
    // It covers the whole screen and lies on a layer that the first camera sees, so green can only
    // get there through the texture.
    SpriteRenderer& mirror = AddSprite(Color::white, SortingLayer::Units);
    mirror.sprite = Sprite::Whole(overlay.target);
    mirror.size = {10, 10};
    FrameLoop::Step();
    EXPECT_EQ(At(3, 0), 'g') << "a texture shows what was drawn into it, the right way round";
}

TEST_F(RenderingTest, ACameraMayLookThroughTheFog) {
    // The camera is 10 above the plate and the fog is full from 2 on, so the white plate turns
    // wholly green. Current outlives the test and gets its old value back at the end.
    const Environment before = std::exchange(Environment::Current(), {.fog = true, .fogColor = green, .fogStart = 1, .fogEnd = 2});
    AddPlate({255, 255, 255, 0}, SortingLayer::Units);
    FrameLoop::Step();
    EXPECT_EQ(At(0, 0), 'g');
    camera->fog = false;
    FrameLoop::Step();
    EXPECT_EQ(At(0, 0), 'w');
    Environment::Current() = before;
}

TEST_F(RenderingTest, ARendererIsToldBeforeACameraDrawsIt) {
    SpriteRenderer& water = AddSprite(red, SortingLayer::Units);
    int drawn = 0;
    // Told before the draw, so the new colour shows in the same frame. The listener holds
    // references to locals, and no frame may run after they are gone.
    water.onBeforeDraw.AddListener([&](Camera&) {
        ++drawn;
        water.color = green;
    });
    FrameLoop::Step();
    EXPECT_EQ(drawn, 1);
    EXPECT_EQ(At(0, 0), 'g');
    water.transform().SetPosition({100, 0, 0});
    FrameLoop::Step();
    EXPECT_EQ(drawn, 1);
}

TEST_F(RenderingTest, ListsAreClippedAndPicturesKeepTheirOpacity) {
    const std::shared_ptr<Texture> half = Texture::Create(2, 1);  // white on the left, clear on the right
    const uint8_t pixels[8] = {255, 255, 255, 255, 255, 255, 255, 0};
    half->SetPixels(0, 0, 2, 1, pixels, 8);
    DrawList list;
    const auto addSquare = [&](float x) {
        const DrawColor white;
        list.AddQuad({{x, -1, 0}, {0, 1}, white}, {{x, 1, 0}, {0, 0}, white}, {{x + 4, 1, 0}, {1, 0}, white}, {{x + 4, -1, 0}, {1, 1}, white});
    };
    list.Use(half);
    addSquare(-5);
    // Holds for what is added from here on: x from 1 to 2. The square already in the list stays
    // whole, white from -5 to -3 and clear from -3 to -1.
    list.Clip({1, -1, 1, 2});
    list.Use(nullptr);
    addSquare(0);
    // The step leaves a black frame to draw on; the matrix then scales 5 units to the edge at 1.
    FrameLoop::Step();
    Graphics::Draw(list, Matrix4(0.2f, 0, 0, 0, 0, 0.2f, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1));
    EXPECT_EQ(std::string({At(-4.5f, 0), At(-1.5f, 0), At(0.5f, 0), At(1.5f, 0), At(2.5f, 0)}), "w..w.");
}

TEST_F(RenderingTest, TheGalleryStaysWithinTheBudget) {
    // Only what the scene brings is to be drawn and counted.
    Destroy(&camera->object());
    LoadScene("GalleryBattle");
    ASSERT_TRUE(Scene::Find("GalleryBattle"));
    Graphics::measuresBlending = true;
    for (int second = 0; second < 7; ++second) {
        // 59 frames without drawing and one with it make a second at 60 frames a second, so seven
        // moments of the battle are measured without drawing all of it.
        FrameLoop::SetDrawing(false);
        PassFrames(59);
        FrameLoop::SetDrawing(true);
        FrameLoop::Step();
        const Graphics::Statistics& drawn = Graphics::statistics();
        EXPECT_GT(drawn.triangles, 10000);
        EXPECT_LE(drawn.drawCalls, 120);
        EXPECT_LE(drawn.blendedScreens, 1.5f);
    }
    // Static, so it would stay on for the tests after this one.
    Graphics::measuresBlending = false;
}

}  // namespace
