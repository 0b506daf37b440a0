/*
 * Advances the spring by sampling four slopes, each at a state moved along the slope before it,
 * and moving the start by their weighted mean.
 */
#include "foundation/helpers/RK4.hpp"

namespace Kestrune::Common {

RK4::Derivative RK4::evaluate(const State& initial, float dt, const Derivative& d) const {
    const State moved{initial.x + d.dx * dt, initial.v + d.dv * dt};
    return {moved.v, acceleration(moved)};
}

RK4::State RK4::integrate(const State& from, float dt) const {
    // A step of 0 cancels the empty derivative, so this is the slope at the start.
    const Derivative a = evaluate(from, 0, {});
    const Derivative b = evaluate(from, dt * 0.5f, a);
    const Derivative c = evaluate(from, dt * 0.5f, b);
    const Derivative d = evaluate(from, dt, c);
    const auto average = [](float a, float b, float c, float d) { return (a + 2 * (b + c) + d) * (1 / 6.0f); };
    return {from.x + average(a.dx, b.dx, c.dx, d.dx) * dt, from.v + average(a.dv, b.dv, c.dv, d.dv) * dt};
}

}  // namespace Kestrune::Common
