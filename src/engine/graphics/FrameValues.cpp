/*
 * Gathers what shaders need for a view and sends it to the graphics card as one uniform block. Of
 * builds on Flat, which sets the matrix and both times and leaves the rest zero.
 */
#include "engine/graphics/FrameValues.hpp"

#include "engine/core/Time.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/graphics/GpuObject.hpp"
#include "engine/graphics/OpenGl.hpp"

namespace Engine {

namespace {

Vector4 ToVector(Color color, float w) { return {color.r, color.g, color.b, w}; }

}  // namespace

FrameValues FrameValues::Flat(const Matrix4& worldToClip) {
    FrameValues values{};
    // Textures count their rows from the top, so everything is drawn upside down.
    values.worldToClip = worldToClip;
    // Negates the y row of the matrix; glm's first index is the column.
    for (int column = 0; column < 4; ++column) values.worldToClip[column][1] *= -1;
    // Starts over each hour, since a float gets coarser as it grows: 3601.5 becomes 1.5.
    values.eye.w = float(std::fmod(Time::time(), 3600));
    values.toSun.w = float(std::fmod(Time::unscaledTime(), 3600));
    return values;
}

FrameValues FrameValues::Of(const View& view) {
    const Environment& environment = Environment::Current();
    const Light* sun = Light::Sun();
    static const Light defaultSun;
    FrameValues values = Flat(view.worldToClip);
    // Flat has put the time into w, so it is carried over.
    values.eye = Vector4(view.position, values.eye.w);
    values.toSun = Vector4(-Light::SunDirection(), values.toSun.w);
    const Light& shining = sun ? *sun : defaultSun;
    values.sunColor = ToVector(shining.color, 1) * shining.intensity;
    values.fromAbove = ToVector(environment.lightFromAbove, 1);
    values.fromBelow = ToVector(environment.lightFromBelow, 1);
    values.ground = ToVector(environment.groundTint, environment.groundPull);
    values.fog = ToVector(environment.fogColor, environment.fog ? 1.0f : 0.0f);
    // Fog from 40 to 120 gives 1 / 80 = 0.0125. The lower limit covers an end at or before the
    // start.
    values.fogAndShadow = {environment.fogStart, 1 / std::max(environment.fogEnd - environment.fogStart, 0.001f), environment.shadowDepth, environment.shadowStrength};
    return values;
}

void FrameValues::Send() const {
    static GpuObject buffer(GpuObject::Kind::Buffer);
    // Must be asked before Make, which creates the buffer. A new one has no storage until
    // glBufferData reserves it.
    const bool isNew = !buffer.get();
    glBindBuffer(GL_UNIFORM_BUFFER, buffer.Make());
    if (isNew) glBufferData(GL_UNIFORM_BUFFER, sizeof *this, nullptr, GL_DYNAMIC_DRAW);
    glBufferSubData(GL_UNIFORM_BUFFER, 0, sizeof *this, this);
    glBindBufferBase(GL_UNIFORM_BUFFER, 0, buffer.get());
}

}  // namespace Engine
