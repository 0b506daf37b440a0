#include "app/screens/hub/navigation/GuideVC.hpp"

#include "engine/core/Time.hpp"
#include "engine/ui/Pointer.hpp"
#include "engine/ui/Text.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune {

COMPONENT(GuideVC, PanelController)

SCREEN_BINDER(GuideProperties& props) {
    props.ShowGuide = &StageController::Instance()->ShowGuide;
    props.HideGuide = &StageController::Instance()->HideGuide;
}

namespace {

// The hand as dots, from its fingertip up, when it comes from above.
constexpr Vector2 handDots[] = {{0, 15},   {0, 38}, {-50, 62}, {-25, 62},  {0, 62},  {25, 62},  {-50, 87},
                                {-25, 87}, {0, 87}, {25, 87},  {-25, 112}, {0, 112}, {25, 112}, {0, 140}};
constexpr Vector2 handReach[] = {{-70, 0}, {70, 0}, {-70, 200}, {70, 200}};  // the corners of the area that the hand needs while it taps
constexpr float turns[] = {-135, -90, 180, -45, 0, 45, 90, 135};             // of equally good ones the first is taken

Vector2 Turned(Vector2 point, float degrees) {
    const float angle = glm::radians(degrees), sine = std::sin(angle), cosine = std::cos(angle);
    return {point.x * cosine - point.y * sine, point.x * sine + point.y * cosine};
}

Rect InCanvas(const RectTransform& place, const Rect& rect) {
    const Vector2 corners[] = {place.PointToWorld(Vector3(rect.x, rect.y, 0)), place.PointToWorld(Vector3(rect.xMax(), rect.yMax(), 0))};
    return Rect::Around(corners);
}

// What the hand should not hide. Below an open pop-up all is dark, and may be hidden.
struct Neighbours {
    std::vector<Rect> words, buttons;

    explicit Neighbours(const Rect& target) {
        const WindowController* top = UIFrame::Main()->CurrentWindows();
        const SceneObject& screens = top && top->IsPopup() ? top->object() : UIFrame::Main()->object();
        for (const Text* text : screens.AllBelow<Text>())
            if (text->isActiveAndEnabled() && !text->text.empty() && text->color.a > 0) words.push_back(InCanvas(text->rectTransform(), text->Bounds()));
        for (ClickHandler* button : screens.AllBelow<ClickHandler>()) {
            const RectTransform& place = *dynamic_cast<const Component*>(button)->transform().asRect();
            if (const Rect rect = InCanvas(place, place.rect()); !rect.Contains(target.center())) buttons.push_back(rect);
        }
    }

    int CountHidden(Vector2 tip, float turn) const {
        constexpr int word = 4, outside = 100;
        const auto has = [](const std::vector<Rect>& rects, Vector2 point) {
            return std::ranges::any_of(rects, [point](const Rect& rect) { return rect.Contains(point); });
        };
        int hidden = 0;
        for (const Vector2 dot : handDots) {
            const Vector2 point = tip + Turned(dot, turn);
            hidden += has(words, point) * word + has(buttons, point);
        }
        for (const Vector2 corner : handReach) hidden += !Canvas::safeArea().Contains(tip + Turned(corner, turn)) * outside;  // the hand is never cut off
        return hidden;
    }
};

Vector2 EdgeOf(const Rect& rect, float turn) {
    const Vector2 way = Turned({0, 1}, turn);
    return rect.center() + way / std::max(std::abs(way.x), std::abs(way.y)) * rect.size() / 2.0f;
}

}  // namespace

void GuideVC::OnPropertiesSet() {
    Properties().ShowGuide->RemoveAllListeners();
    Properties().ShowGuide->AddListener(this, &GuideVC::ShowGuidePoint);
    Properties().HideGuide->RemoveAllListeners();
    Properties().HideGuide->AddListener(this, &GuideVC::HideGuidePoint);
}

void GuideVC::ShowGuidePoint(Vector3 position, Vector3 eulerAngles) {
    m_PointRectTrans->SetPosition(position);
    m_PointRectTrans->SetEuler(eulerAngles);
    isPointing = true;
    untilNextLook = 0;
}

void GuideVC::HideGuidePoint() {
    isPointing = false;
    m_PointRectTrans->object().SetActive(false);
    m_PointParticle->Stop();
}

// Looks for the button again and again: a screen names its point before it has opened, and buttons may move or be covered.
void GuideVC::Update() {
    constexpr float secondsBetween = 0.2f;
    untilNextLook -= Time::unscaledDeltaTime();
    if (!isPointing || untilNextLook > 0) return;
    untilNextLook = secondsBetween;
    const RectTransform* target = FindTarget();
    if (target) Surround(InCanvas(*target, target->rect()));
    if (m_PointRectTrans->object().activeSelf() == (target != nullptr)) return;
    m_PointRectTrans->object().SetActive(target != nullptr);
    if (target) m_PointParticle->Play();
}

// The button that a tap on the point would press. A shade over the whole screen doesn't count.
const RectTransform* GuideVC::FindTarget() const {
    const Graphic* hit = Pointer::Hit(Canvas::CanvasToScreen(m_PointRectTrans->position()));
    const auto* control = dynamic_cast<const Component*>(hit ? hit->FindAbove<ClickHandler>() : nullptr);
    const RectTransform* place = control ? control->transform().asRect() : nullptr;
    return place && place->size().y < Canvas::size().y / 2 ? place : nullptr;
}

void GuideVC::Surround(const Rect& target) {
    constexpr float shine = 24;
    frame->SetPosition(Vector3(target.center(), 0));
    frame->SetSize(target.size() + 2 * shine);
    const Neighbours neighbours(target);
    const float told = m_PointRectTrans->euler().z;
    const auto hiddenFrom = [&](float turn) { return neighbours.CountHidden(EdgeOf(target, told + turn), told + turn); };
    const float best = *std::ranges::min_element(turns, {}, hiddenFrom);
    side->SetPosition(Vector3(EdgeOf(target, told + best), 0));
    side->SetLocalEuler({0, 0, best});
}

}  // namespace Kestrune
