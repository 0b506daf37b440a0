#include "foundation/helpers/ObjExtensions.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

Engine::Transform* ObjExtensions::FindAChild(const Engine::Transform& transform, std::string_view name) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::FindAChild");
}
Engine::Component* ObjExtensions::FindAChildByType(const Engine::Transform& transform, std::string_view name, std::string_view componentType) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::FindAChildByType");
}
void ObjExtensions::DestroyAllChildren(Engine::Transform& transform) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::DestroyAllChildren");
}
void ObjExtensions::SetToBeginSimple(Engine::Animation* animation) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::SetToBeginSimple");
}
void ObjExtensions::SetToEndSimple(Engine::Animation* animation) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::SetToEndSimple");
}
void ObjExtensions::Replay(Engine::Animation* animation) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::Replay");
}
void ObjExtensions::ResetAnimtorTriggers(Engine::Selectable& selectable) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::ResetAnimtorTriggers");
}
std::vector<const KRConfig::StageData::Template*> ObjExtensions::GetStageTemplatesByMode(const std::vector<const KRConfig::StageData::Template*>& stageTemplates,
                                                                                         KRConfig::LevelMode levelMode) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::GetStageTemplatesByMode");
}
std::string ObjExtensions::Dump(const Engine::JsonValue& value, std::string_view separator) { /* NOT BUILT YET */
    throw std::logic_error("ObjExtensions::Dump");
}
