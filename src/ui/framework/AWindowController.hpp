// The base of all windows. The smallest one is a record, a controller and a template, here without the namespace Kestrune and the
// includes (this file, engine/ui/Button.hpp, engine/ui/Text.hpp):
//
//   // GreetingProperties.hpp: whoever opens the window includes only this
//   struct GreetingProperties : WindowProperties {
//       std::string name;
//       Callback<> onWave;
//   };
//
//   // GreetingVC.hpp and .cpp
//   class GreetingVC : public AWindowController<GreetingProperties> {
//       void AddListeners() override { m_WaveBtn->onClick.AddListener(this, &GreetingVC::Wave); }
//       void OnPropertiesSet() override { m_Name->text = Properties().name; }
//       void Wave();
//
//       Ref<Button> m_WaveBtn;
//       Ref<Text> m_Name;
//       FIELDS_OF(AWindowController, m_WaveBtn, m_Name)
//   };
//   COMPONENT(GreetingVC, WindowController)
//   void GreetingVC::Wave() {
//       UI_Close();
//       Properties().onWave();
//   }
//
//   // assets/prefabs/screens/GreetingView.jsonc: its name is the screen's id
//   { "use": "ui/Popup", "title": "tips_title", "GreetingVC": { "properties": { "isPopup": true } },
//     "/Box/Name": "ui/Value", "/Box/WaveBtn": { "use": "ui/MainButton", "at": "bottom", "pos": [0, 44], "key": "confirm" } }
//
//   // whoever opens it, with app/hub/ScreenOpener.hpp
//   Open<GreetingProperties>("GreetingView", [](auto& greeting) { greeting.name = "Ada"; });
//
// To look at it: ./play --screen GreetingView --shot greeting.png (with a SampleRecord, if it needs one). To test it:
// tests/ScreenTest.hpp; and tests/app/EveryScreenTest.cpp taps each of its buttons.
#pragma once
#include "ui/framework/AUIScreenController.hpp"
#include "ui/framework/WindowController.hpp"

namespace Quillmere::UIFramework {

template <class TProps = WindowProperties>
class AWindowController : public AUIScreenController<TProps, WindowController> {};

}  // namespace Quillmere::UIFramework
