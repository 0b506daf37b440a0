/*
 * Draws the current frame once more, shrinks it into a texture of its own and shows that, then
 * blurs this texture in place over several frames. CaptureTexture has to come before the blur
 * routine's first step, because the routine ends when it finds no capture. Both draw through Pass,
 * which covers the whole target.
 */
#include "toolkit/views/BlurRTGraphic.hpp"

#include <cmath>
#include <numbers>

#include "engine/graphics/Graphics.hpp"
#include "engine/graphics/Shader.hpp"
#include "engine/ui/Canvas.hpp"

namespace Tillgrove::UI {

COMPONENT(BlurRTGraphic, QuadGraphic)

void BlurRTGraphic::Pass(const std::shared_ptr<const Texture>& from, RenderTexture& to, const std::shared_ptr<Material>& with) {
    DrawList list;
    list.Use(from, with);
    const auto corner = [](float x, float y) { return DrawVertex{{x, y, 0}, {x / 2 + 0.5f, 0.5f - y / 2}, {}}; };
    list.AddQuad(corner(-1, -1), corner(-1, 1), corner(1, 1), corner(1, -1));
    Graphics::Draw(list, Matrix4(1), &to);
}

// The picture is small enough for a phone to blur. It is freed with this graphic or at the next capture.
void BlurRTGraphic::CaptureTexture() {
    constexpr float height = 960;
    if (!Graphics::isOpen()) return;
    Graphics::BeginFrame();
    Graphics::DrawCameras();
    Graphics::Draw(Canvas::Draw(), Canvas::worldToClip());
    Graphics::EndFrame();
    const std::shared_ptr<RenderTexture>& frame = Graphics::frame();
    if (!frame) return;
    // The width follows the frame's shape: 1920 by 1080 gives 1706 by 960.
    capture_ = RenderTexture::Create(int(height * frame->size().x / frame->size().y), int(height));
    Pass(frame, *capture_, nullptr);
    OverrideTexture = capture_;
}

Routine BlurRTGraphic::AnimBlurIn() {
    co_await NextFrame();
    // This copy keeps the texture alive during the waits. A new capture makes capture_ differ from
    // it, which ends the loop below.
    const std::shared_ptr<RenderTexture> capture = capture_;
    if (!capture || iterations <= 0 || !(radius > 0)) co_return;
    const Vector2 size = capture->size();
    // Makes a step equally long in pixels both ways: at 1920 by 960 the vertical share is doubled.
    const Vector2 square = size.x > size.y ? Vector2(1, size.x / size.y) : Vector2(size.y / size.x, 1);
    const std::shared_ptr<RenderTexture> work = RenderTexture::Create(int(size.x), int(size.y));
    const auto blur = std::make_shared<Material>(Shader::Load("blur"));
    for (int i = 0; i < iterations && capture == capture_; ++i) {
        // Each round reaches three times as far as the one before, up to radius / 300 in the last,
        // while the direction turns from 0 towards 45 degrees.
        const float reach = radius / 300 * std::pow(3.0f, float(i + 1 - iterations)), angle = std::numbers::pi_v<float> / 4 * float(i) / float(iterations);
        const Vector2 way = Vector2(std::sin(angle), std::cos(angle)) * reach;
        const Vector2 along = way * square, across = Vector2(way.y, -way.x) * square;
        blur->SetVector("_Parameter", {along, -along});
        Pass(capture, *work, blur);
        blur->SetVector("_Parameter", {across, -across});
        Pass(work, *capture, blur);
        co_await NextFrame();
    }
}

}  // namespace Tillgrove::UI
