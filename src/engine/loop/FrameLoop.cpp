#include "engine/loop/FrameLoop.hpp"

#include <utility>

#include "engine/animation/Animation.hpp"
#include "engine/animation/StateMachine.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Routine.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/graphics/HitBoxes.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/graphics/TrailRenderer.hpp"
#include "engine/input/Input.hpp"
#include "engine/net/HttpClient.hpp"
#include "engine/physics/Physics.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/storage/Preferences.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Pointer.hpp"

namespace Engine {

Event<bool> FrameLoop::onPause;
Event<> FrameLoop::onQuit;
int FrameLoop::targetFrameRate = 60;

namespace {

bool drawing = true;
bool quitting = false;

void Draw() {
    Graphics::BeginFrame();
    Graphics::DrawCameras();
    if (HitBoxes::isShown) HitBoxes::Draw();
    Graphics::Draw(Canvas::Draw(), Canvas::worldToClip());
    Graphics::EndFrame();
}

}  // namespace

void FrameLoop::Step(double seconds) {
    Time::Advance(seconds);
    Input::Update();
    Pointer::Update();
    ComponentLists::RunStarts();
    if (Time::deltaTime() > 0) ComponentLists::Run(Hook::PhysicsStep, "PhysicsStep", [](Component& c) { c.PhysicsStep(); });
    ComponentLists::Run(Hook::Update, "Update", [](Component& c) { c.Update(); });
    HttpClient::Poll();
    Scheduler::StepFrame();
    Tween::UpdateAll();
    Animation::UpdateAll();
    StateMachine::UpdateAll();
    ComponentLists::Run(Hook::LateUpdate, "LateUpdate", [](Component& c) { c.LateUpdate(); });
    Physics::DeliverTriggers();
    FreeDestroyed();
    ParticleSystem::StepAll(Time::deltaTime());
    TrailRenderer::StepAll();
    Canvas::Prepare();
    if (drawing && Graphics::isOpen()) Draw();
    Scheduler::StepEndOfFrame();
    Preferences::Flush();
}

void FrameLoop::SetDrawing(bool on) { drawing = on; }

bool FrameLoop::SaveScreenshot(const std::filesystem::path& file) {
    if (!drawing && Graphics::isOpen()) Draw();
    return Graphics::SaveScreenshot(file);
}

void FrameLoop::NotifyPause(bool paused) {
    ComponentLists::Run(Hook::OnAppPause, "OnAppPause", [paused](Component& c) { c.OnAppPause(paused); });
    onPause.Invoke(paused);
    Preferences::Settle();
}

void FrameLoop::NotifyQuit() {
    quitting = true;
    ComponentLists::Run(Hook::OnAppQuit, "OnAppQuit", [](Component& c) { c.OnAppQuit(); });
    onQuit.Invoke();
    Preferences::Settle();
}

bool FrameLoop::isQuitting() { return quitting; }

}  // namespace Engine
