#include "engine/graphics/TrailRenderer.hpp"

#include <algorithm>

#include "engine/core/Time.hpp"
#include "engine/graphics/Camera.hpp"

namespace Engine {

COMPONENT(TrailRenderer, Renderer)

namespace {

std::vector<TrailRenderer*> trails;

}  // namespace

void TrailRenderer::StepAll() {
    for (TrailRenderer* trail : trails) trail->Step(Time::time());
}

void TrailRenderer::OnEnable() {
    Renderer::OnEnable();
    Clear();
    trails.push_back(this);
}

void TrailRenderer::OnDisable() {
    Renderer::OnDisable();
    std::erase(trails, this);
}

void TrailRenderer::Clear() { corners_.clear(); }

void TrailRenderer::Step(double now) {
    // The newest expired corner stays: Draw cuts the trail off between this corner and the next one.
    const auto isExpired = [&](const Corner& corner) { return now - corner.made >= double(time); };
    size_t expired = 0;
    while (expired < corners_.size() && isExpired(corners_[expired])) ++expired;
    if (expired > 1) corners_.erase(corners_.begin(), corners_.begin() + std::ptrdiff_t(expired - 1));
    const Vector3 place = transform().position();
    if (corners_.empty() || glm::distance(corners_.back().position, place) >= pointDistance) corners_.push_back({place, now});
}

Sphere TrailRenderer::Bounds() const {
    if (corners_.empty()) return {{}, -1};
    Vector3 low = transform().position(), high = low;
    for (const Corner& corner : corners_) {
        low = glm::min(low, corner.position);
        high = glm::max(high, corner.position);
    }
    const Vector3 middle = (low + high) * 0.5f;
    return {middle, glm::distance(high, middle) + look.width};
}

void TrailRenderer::Draw(DrawList& list, const View& view) {
    points_.clear();
    for (const Corner& corner : corners_) points_.push_back(corner.position);
    const double end = Time::time() - double(time);
    if (corners_.size() > 1 && corners_[0].made < end && corners_[1].made > end)
        points_[0] = Lerp(corners_[0].position, corners_[1].position, float((end - corners_[0].made) / (corners_[1].made - corners_[0].made)));
    const Vector3 place = transform().position();
    if (!points_.empty() && glm::distance(points_.back(), place) > 0.001f) points_.push_back(place);
    look.Draw(list, view, points_, 1, Tint());
}

const std::shared_ptr<const Texture>& TrailRenderer::texture() const { return look.sprite ? look.sprite->texture : Renderer::texture(); }

}  // namespace Engine
