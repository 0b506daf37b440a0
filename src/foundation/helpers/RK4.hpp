// A damped spring: pulls a value to its target, with some swing. The fighter banks by it.
#pragma once

namespace Kestrune::Common {

class RK4 {
public:
    struct State {
        float x = 0;  // where it is
        float v = 0;  // how fast it moves
    };

    float Target = 0;
    float k = 46;  // stiffness
    float b = 3;   // damping
    State state;

    void setTarget(float target) { Target = target; }
    float getValue() const { return state.x; }
    void Update(float deltaTime) {
        if (deltaTime > 0) state = integrate(state, deltaTime);
    }
    void FixedUpdate() { state = integrate(state, 0.02f); }

private:
    struct Derivative {
        float dx = 0, dv = 0;
    };
    float acceleration(const State& at) const { return -k * (at.x - Target) - b * at.v; }
    Derivative evaluate(const State& initial, float dt, const Derivative& d) const;
    State integrate(const State& from, float dt) const;  // one fourth-order step
};

}  // namespace Kestrune::Common
