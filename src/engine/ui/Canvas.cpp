#include "engine/ui/Canvas.hpp"

#include <algorithm>

#include "engine/platform/Screen.hpp"
#include "engine/ui/CanvasPainter.hpp"
#include "engine/ui/CanvasTree.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Layout.hpp"
#include "engine/ui/Selectable.hpp"

namespace Engine {

COMPONENT(Canvas, Component)

namespace {

std::vector<Canvas*> canvases;

}  // namespace

// --- The shared space --------------------------------------------------------------------------

float Canvas::unitsPerPixel() { return std::max(referenceSize.x / Screen::width(), referenceSize.y / Screen::height()); }
Vector2 Canvas::size() { return Screen::size() * unitsPerPixel(); }
Vector2 Canvas::ScreenToCanvas(Vector2 pixels) { return (pixels - Screen::size() * 0.5f) * unitsPerPixel(); }
Vector2 Canvas::CanvasToScreen(Vector2 point) { return point / unitsPerPixel() + Screen::size() * 0.5f; }

Matrix4 Canvas::worldToClip() {
    const Vector2 scale = 2.0f / size();
    return {scale.x, 0, 0, 0, 0, scale.y, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1};
}

Rect Canvas::safeArea() {
    const Rect pixels = Screen::safeArea();  // y runs down there
    const Vector2 low = ScreenToCanvas({pixels.x, Screen::height() - pixels.yMax()});
    return {low.x, low.y, pixels.width * unitsPerPixel(), pixels.height * unitsPerPixel()};
}

// --- Canvases ------------------------------------------------------------------------------------

const std::vector<Canvas*>& Canvas::All() { return canvases; }

Canvas* Canvas::Main() {
    for (Canvas* canvas : canvases)
        if (canvas->isActiveAndEnabled() && canvas->isRoot()) return canvas;
    return nullptr;
}

bool Canvas::isRoot() const { return !transform().parent() || !transform().parent()->FindAbove<Canvas>(); }

Canvas& Canvas::root() {
    Canvas* root = this;
    while (Transform* parent = root->transform().parent()) {
        Canvas* above = parent->FindAbove<Canvas>();
        if (!above) break;
        root = above;
    }
    return *root;
}

void Canvas::Awake() {
    [[maybe_unused]] static const ListenerToken listening = Screen::onChanged.AddListener(&Canvas::FitAll);
    canvases.push_back(this);
    Fit();
}

void Canvas::OnDestroy() { std::erase(canvases, this); }

void Canvas::OnParentChanged() { Fit(); }

void Canvas::Fit() {
    RectTransform* rect = transform().asRect();
    if (!rect || !isRoot()) return;
    rect->ResetLocal();
    rect->SetPivot(Vector2(0.5f));
    rect->SetSize(size());
    rect->SetPosition(Vector3(0));
    if (!camera) return;
    camera->orthographic = true;
    camera->orthographicSize = size().y / 2;
    camera->transform().SetPositionAndRotation({0, 0, -planeDistance}, noRotation);
}

void Canvas::FitAll() {
    for (Canvas* canvas : canvases) canvas->Fit();
}

// --- Each frame ------------------------------------------------------------------------------------

void Canvas::Prepare() {
    const CanvasTree* tree = &CanvasTree::Current();
    for (size_t i = 0; i < tree->selectables().size(); ++i) {
        tree->selectables()[i]->Refresh();
        if (tree->IsStale()) tree = &CanvasTree::Current();  // a button's look may switch objects
    }
    Layout::Update();
    for (const CanvasTree::Item& item : CanvasTree::Current().items())
        if (item.graphic) item.graphic->StepFade();
}

const DrawList& Canvas::Draw() {
    static CanvasPainter painter;
    return painter.Paint(CanvasTree::Current());
}

}  // namespace Engine
