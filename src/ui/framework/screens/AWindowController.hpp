// The base of all windows. The smallest one, in three files:
//
//   ui/meta/daily/GreetingProperties.hpp          struct GreetingProperties : WindowProperties {
//                                                     std::string name;
//                                                     Callback<> onWave;
//                                                 };
//
//   ui/meta/daily/GreetingVC.hpp, .cpp            class GreetingVC : public AWindowController<GreetingProperties> {
//                                                     void AddListeners() override { m_WaveBtn->onClick.AddListener(this, &GreetingVC::Wave); }
//                                                     void OnPropertiesSet() override { m_Name->text = Properties().name;  }
//                                                     void Wave();
//
//                                                     Ref<Button> m_WaveBtn;
//                                                     Ref<Text> m_Name;
//                                                     FIELDS_OF(AWindowController, m_WaveBtn, m_Name)
//                                                 };
//                                                 COMPONENT(GreetingVC, WindowController)
//                                                 void GreetingVC::Wave() {
//                                                     UI_Close();
//                                                     Properties().onWave();
//                                                 }
//
//   assets/prefabs/screens/GreetingView.jsonc     { "use": "ui/Popup", "GreetingVC": { "properties": { "isPopup": true } },
//                                                   "/Box/Name": "ui/Value", "/Box/WaveBtn": "ui/MainButton" }
//
// The template's name is the screen's id. Whoever opens it:
//   auto greeting = std::make_shared<GreetingProperties>();
//   greeting->name = "Ada";
//   UIFrame::Main()->OpenWindow("GreetingView", greeting);
#pragma once
#include "ui/framework/screens/AUIScreenController.hpp"
#include "ui/framework/screens/WindowController.hpp"

namespace Quillmere::UIFramework {

template <class TProps = WindowProperties>
class AWindowController : public AUIScreenController<TProps, WindowController> {};

}  // namespace Quillmere::UIFramework
