// A band along the way that its object took: behind wings, missiles and fast bullets.
#pragma once
#include <vector>

#include "engine/graphics/LineRenderer.hpp"

namespace Engine {

class TrailRenderer : public Renderer {
public:
    float time = 0.4f;            // seconds until a piece of the trail is gone
    float pointDistance = 0.15f;  // the trail gets a new corner after this length
    BandLook look;                // from the object back to the trail's end
    FIELDS(time, pointDistance, look, material, sortingLayer, sortingOrder)
    OPTIONAL(material)

    void Clear();  // call it after the object was moved to another place

    static void StepAll();  // called by the frame loop after everything has moved

    Sphere Bounds() const override;
    void Draw(DrawList& list, const View& view) override;
    const std::shared_ptr<const Texture>& texture() const override;
    void OnEnable() override;
    void OnDisable() override;

private:
    struct Corner {
        Vector3 position;
        double made;
    };
    void Step(double now);

    std::vector<Corner> corners_;  // the oldest first
    std::vector<Vector3> points_;
};

}  // namespace Engine
