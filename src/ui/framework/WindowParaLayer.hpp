// Where popups lie. What is below the newest one is darkened and can't be touched.
#pragma once
#include "engine/ui/CanvasGroup.hpp"
#include "ui/framework/ScreenController.hpp"

namespace Quillmere::UIFramework {

class WindowParaLayer : public Component {
public:
    static constexpr bool needsRect = true;

    void AddScreen(Transform& screen) { screen.SetParent(&transform(), Transform::Keep::Local); }
    void RefreshDarken();  // after a popup has come, gone or changed its place

    void Update() override;  // fades the darkening in and out

private:
    const Transform* NewestPopup() const;

    Ref<CanvasGroup> darkenBgObject;  // a child of this object
    bool isDark_ = false;
    FIELDS(darkenBgObject)
};

}  // namespace Quillmere::UIFramework
