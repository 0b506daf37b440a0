/*
 * Turns screen templates into live screens under the frame. Each name from the template folder is
 * checked for a controller, cloned beneath the frame, registered under its id and switched off,
 * with a frame's wait after it. A screen that the frame already knows is passed over, so one made
 * early isn't made twice.
 */
#include "ui/framework/UISettings.hpp"

#include "engine/assets/Assets.hpp"
#include "engine/templates/Template.hpp"

namespace Quillmere::UIFramework {

UIFrame& UISettings::CreateUIInstance(Transform* parent) { return Clone(*Template::Find<UIFrame>("ui/UIRoot"), parent); }

ScreenController* UISettings::InstantiateScreen(UIFrame& uiFrame, const std::string& screenId) {
    const ScreenController* screen = Template::Find<ScreenController>("screens/" + screenId);
    if (!screen) return nullptr;
    ScreenController& made = Clone(*screen, &uiFrame.transform());
    Template::Release("screens/" + screenId);  // each screen is made only once
    uiFrame.RegisterScreen(screenId, made);
    made.object().SetActive(false);
    return &made;
}

namespace {

// Also names the templates of cells and rows, which lie beside those of the screens.
std::vector<std::string> TemplateNames() { return Assets::List("prefabs/screens/", ".jsonc"); }

bool IsScreen(const std::string& name) { return Template::Find<ScreenController>("screens/" + name) != nullptr; }

}  // namespace

std::vector<std::string> UISettings::ScreenIds() {
    std::vector<std::string> names = TemplateNames();
    std::erase_if(names, [](const std::string& name) { return !IsScreen(name); });
    return names;
}

Routine UISettings::InstantiateScreens(Ref<UIFrame> uiFrame, Kestrune::Common::IProgressCollection* progressColl, int32_t progressSegment) {
    const std::vector<std::string> names = TemplateNames();
    for (size_t i = 0; i < names.size(); ++i) {
        // Skips the wait below too, so cells and rows cost no frame.
        if (!IsScreen(names[i])) continue;
        if (!uiFrame->Find(names[i])) InstantiateScreen(*uiFrame, names[i]);
        // Counts names, not screens: with four names of which the second is a row, it reports
        // 0.25, 0.75 and 1.
        if (progressColl) progressColl->SetProgress(progressSegment, float(i + 1) / float(names.size()));
        co_await NextFrame();
    }
    Template::ReleaseTexts();
    // Needed when the last names aren't screens, or when there are no names.
    if (progressColl) progressColl->SetProgress(progressSegment, 1);
}

}  // namespace Quillmere::UIFramework
