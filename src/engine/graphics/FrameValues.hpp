// What all shaders know of the view and its light: the block "Frame" in assets/shaders/common.glsl.
#pragma once
#include "engine/core/Math.hpp"

namespace Engine {

struct View;

struct FrameValues {
    Matrix4 worldToClip;
    Vector4 eye;    // w: scaled time in seconds
    Vector4 toSun;  // w: unscaled time in seconds
    Vector4 sunColor;
    Vector4 fromAbove, fromBelow;
    Vector4 ground;        // w: how far the ground's colours are pulled towards this one
    Vector4 fog;           // w: 1 if there is fog
    Vector4 fogAndShadow;  // where fog begins, 1 / its depth; depth and strength of shadows

    static FrameValues Of(const View& view);
    static FrameValues Flat(const Matrix4& worldToClip);  // for the interface
    void Send() const;
};

}  // namespace Engine
