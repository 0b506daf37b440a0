#include "engine/graphics/LineRenderer.hpp"

#include <cmath>

#include "engine/graphics/Camera.hpp"

namespace Engine {

COMPONENT(LineRenderer, Renderer)

namespace {

constexpr float mostPictures = 1000;  // along one band

// One corner of a band: its two edges, and how far along the line it lies.
struct Station {
    Vector3 left, right;
    float way;
    DrawColor color;
};

Station Between(const Station& a, const Station& b, float way) {
    const float t = b.way > a.way ? (way - a.way) / (b.way - a.way) : 0;
    const auto mix = [t](uint8_t from, uint8_t to) { return uint8_t(float(from) + (float(to) - float(from)) * t + 0.5f); };
    Station station{LerpUnclamped(a.left, b.left, t), LerpUnclamped(a.right, b.right, t), way, {}};
    station.color.r = mix(a.color.r, b.color.r);
    station.color.g = mix(a.color.g, b.color.g);
    station.color.b = mix(a.color.b, b.color.b);
    station.color.a = mix(a.color.a, b.color.a);
    return station;
}

// A piece of the band shows the picture from height u0 to u1.
void AddPiece(DrawList& list, const Station& a, const Station& b, Vector4 uv, float u0, float u1) {
    const float y0 = uv.y + (uv.w - uv.y) * u0, y1 = uv.y + (uv.w - uv.y) * u1;
    DrawVertex* vertex = list.AddQuad();
    vertex[0] = {a.left, {uv.x, y0}, a.color};
    vertex[1] = {b.left, {uv.x, y1}, b.color};
    vertex[2] = {b.right, {uv.z, y1}, b.color};
    vertex[3] = {a.right, {uv.z, y0}, a.color};
}

// Pictures that repeat are cut where one ends and the next begins, since they lie in a sheet.
void AddTiled(DrawList& list, Station a, const Station& b, Vector4 uv, float tileLength, float offset) {
    const auto pictures = [=](float way) { return way / tileLength - offset; };
    for (float tile = std::floor(pictures(a.way) + 1e-4f); a.way < b.way - 1e-5f; ++tile) {
        const float end = std::min((tile + 1 + offset) * tileLength, b.way);
        const Station next = end < b.way ? Between(a, b, end) : b;
        AddPiece(list, a, next, uv, Clamp01(pictures(a.way) - tile), Clamp01(pictures(end) - tile));
        a = next;
    }
}

// Half the band's width at a corner, wider where the line bends, so that both pieces keep theirs.
Vector3 SideOf(std::span<const Vector3> points, size_t i, const View& view) {
    const Vector3 in = Normalize(points[i] - points[i ? i - 1 : 0]), out = Normalize(points[std::min(i + 1, points.size() - 1)] - points[i]);
    const Vector3 along = Normalize(in + out);
    const Vector3 toEye = view.projection[3][3] == 1 ? -view.forward : view.position - points[i];
    const Vector3 side = Normalize(glm::cross(toEye, along));
    const float bend = i && i + 1 < points.size() ? glm::dot(along, out) : 1;
    return side / std::max(bend, 0.5f);
}

}  // namespace

void BandLook::Draw(DrawList& list, const View& view, std::span<const Vector3> points, float scale, Color tint) const {
    if (points.size() < 2) return;
    float length = 0;
    for (size_t i = 1; i < points.size(); ++i) length += glm::distance(points[i - 1], points[i]);
    if (!(length > 0)) return;

    const Vector4 uv = sprite ? sprite->uv() : Vector4(0, 1, 1, 0);
    // Pictures that have run along the line for hours still have exact places, and a tiny tileLength doesn't make millions of them.
    const float offset = tileOffset - std::floor(tileOffset), shownLength = std::max(tileLength, length / mostPictures);
    Station last{};
    float way = 0;
    for (size_t i = 0; i < points.size(); ++i) {
        if (i) way += glm::distance(points[i - 1], points[i]);
        const float t = way / length;
        const Vector3 side = SideOf(points, i, view) * (width * widthOverLength.Evaluate(t) * scale * 0.5f);
        const Station station{points[i] + side, points[i] - side, way, DrawColor(color.Evaluate(t) * tint, glow)};
        if (i && tileLength > 0) AddTiled(list, last, station, uv, shownLength, offset);
        else if (i) AddPiece(list, last, station, uv, last.way / length, t);
        last = station;
    }
}

const std::shared_ptr<const Texture>& LineRenderer::texture() const { return look.sprite ? look.sprite->texture : Renderer::texture(); }

Sphere LineRenderer::Bounds() const {
    if (points.size() < 2) return {{}, -1};
    Vector3 low = points[0], high = points[0];
    for (const Vector3 point : points) {
        low = glm::min(low, point);
        high = glm::max(high, point);
    }
    const Vector3 middle = (low + high) * 0.5f;
    const float radius = glm::distance(high, middle) + look.width * widthMultiplier;
    if (worldSpace) return {middle, radius};
    const Matrix4& place = transform().matrix();
    return {transform().PointToWorld(middle), radius * std::max({glm::length(place[0]), glm::length(place[1]), glm::length(place[2])})};
}

void LineRenderer::Draw(DrawList& list, const View& view) {
    if (!worldSpace) {
        placed_.clear();
        for (const Vector3 point : points) placed_.push_back(transform().PointToWorld(point));
    }
    look.Draw(list, view, worldSpace ? points : placed_, widthMultiplier, Tint());
}

}  // namespace Engine
